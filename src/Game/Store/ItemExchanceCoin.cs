namespace Zestova.Game.Store;

/// <summary>
/// One thing that the exchange sells: how many, for how much, and how many the player may still have in this world. Some ask for a video before
/// the first one is sold.
/// </summary>
public sealed class ItemExchanceCoin : Node
{
    private const int MinutesOfLives = 30;

    // Seconds until each of them pops up, from the top.
    private static readonly float[] delays = [0.1f, 0.2f, 0.3f, 0.4f, 0.1f, 0.2f, 0.3f, 0.4f];
    private static readonly TextLook small = Looks.Body with { Size = 20, Color = Looks.PaleBrown };

    private readonly ItemExchanceCoinData row;
    private readonly Picture icon, video = new Picture("ui/video") { Position = new Vector2(64, 30) }.Within(48, 40);
    private readonly Label have = new("", small, 220, 28) { Align = 0 }, limit = new("", small, 220, 28) { Align = 0 };
    private readonly Label amount = new("1", Looks.Number with { Size = 34 }, 64, 46) { Position = new Vector2(80, 4) };
    private readonly Label price = new("", Looks.Number with { Size = 29 }, 84, 40) { Hugs = true };
    private readonly Button btnTru, btnCong, btnBuy;

    public ItemExchanceCoin(ItemExchanceCoinData row, int place) : base("ItemExchanceCoin")
    {
        this.row = row;
        Size = new Vector2(674, 112);
        icon = new Picture(RewardCell.Icon(Kind)) { Position = new Vector2(-286, 4) }.Within(86, 86);
        btnTru = new Button("social/minus", width: 46, height: 46) { Position = new Vector2(22, 4), Components = { new HoldToRepeat(ClickTru) } };
        btnCong = new Button("ui/plus", width: 46, height: 46) { Position = new Vector2(138, 4), Components = { new HoldToRepeat(ClickCong) } };
        btnBuy = new Button("ui/button-green", ClickBuy, 156, 76)
        {
            Position = new Vector2(247, 3),
            Children = { new Row { Gap = 6, Y = 5, Children = { new Picture(CoinPicture.In(ExchanceCoinShop.OldWorld), 36, 36), price } }, video },
        };
        Children.Add(
        [
            new Picture("ui/row", 674, 112), icon,
            new Column
            {
                Align = Vector2.Zero, Pivot = Spot.Left, Position = new Vector2(-232, 2), Gap = -1,
                Children = { new Label(Name, Looks.Body with { Size = 25 }, 224, 34) { Align = 0 }, have, limit },
            },
            btnTru, amount, btnCong, btnBuy,
        ]);
        // What was green may cost too much now, and the store that the counters lead to sells the same boosters.
        Follow(() => (ValueAmount, Owned, Bought, NeedsVideo, ExchanceCoinShop.OldCoins), _ => Refresh());
        Zoom = 0;
        this.ScaleTo(1.1f, 0.2f).Delay(delays[Math.Min(place, delays.Length - 1)]).Then(() => this.ScaleTo(1, 0.2f));
    }

    /// <summary>How many are chosen.</summary>
    public int ValueAmount { get; private set; } = 1;

    private REWARD_TYPE Kind => (REWARD_TYPE)row.ID;

    private new string Name => Kind switch
    {
        REWARD_TYPE.HeartIntiny => Texts.Of("ExChanceCoinShop/Exchance4"),
        REWARD_TYPE.Card => Texts.Of("ExChanceCoinShop/Exchance5"),
        REWARD_TYPE.Coins => Texts.Of("ExChanceCoinShop/Exchance6"),
        _ => Texts.Of($"Boost_{row.ID}"),
    };

    private int Owned => Kind switch
    {
        REWARD_TYPE.Card => DataManager.m_DataCurrency.TotalCard,
        REWARD_TYPE.HeartIntiny or REWARD_TYPE.Coins => 0,
        _ => BoosterRow.Owned(row.ID),
    };

    /// <summary>How many were bought in this world.</summary>
    private int Bought
    {
        get => DataManager.m_DataCurrency.GetInt(Sold);
        set => DataManager.m_DataCurrency.SetInt(Sold, value);
    }

    /// <summary>False for what only a newer table names: nobody pays for it.</summary>
    private bool IsSold => Kind is REWARD_TYPE.HeartIntiny or REWARD_TYPE.Coins or REWARD_TYPE.Card || Booster.Numbers.Contains(row.ID);

    /// <summary>How many can still be bought.</summary>
    private int Remaining => IsSold ? row.MaxValue - Bought : 0;

    private bool NeedsVideo => row.Ads != 0 && DataManager.m_DataCurrency.GetInt(Watched) == 0;

    // Where both are kept: what was bought for each world, the video for all.
    private string Sold => $"ExChanged__{GameSetting.IDWorldMap}_{Kind}";

    private string Watched => $"ExChangeAds_{Kind}";

    public void ClickCong()
    {
        if (ValueAmount >= Remaining) return;
        if (ExchanceCoinShop.OldCoins < row.CoinPrice * (ValueAmount + 1))
        {
            ErrorChance.Open();
            return;
        }
        ValueAmount++;
    }

    public void ClickTru() => ValueAmount = Math.Max(1, ValueAmount - 1);

    public void ClickBuy()
    {
        if (Remaining <= 0 || StoreDoor.IgnoresTap()) return;
        var cost = row.CoinPrice * ValueAmount;
        if (NeedsVideo)
        {
            AllAdsController.Watch("ExchangeCoinShop", "Reward_ExchangeCoinShop", () => DataManager.m_DataCurrency.SetInt(Watched, 1));
        }
        else if (ExchanceCoinShop.OldCoins < cost)
        {
            ErrorChance.Open();
        }
        else if (Rewards.Grant(Kind, Kind == REWARD_TYPE.HeartIntiny ? MinutesOfLives * ValueAmount : ValueAmount, "ExchanceShop") > 0)
        {
            GameConstan.AddCoin("ExchanceShop", "ExchanceShop", "ExchanceShop", -cost, world: ExchanceCoinShop.OldWorld);
            StoreDoor.IgnoreSecondTap();
            Bought += ValueAmount;
            ValueAmount = 1;
            AudioManage.instance.PlaySoundSpendCoin();
            FlyUp();
        }
    }

    /// <summary>Shows what it costs, and whether it can be had.</summary>
    private void Refresh()
    {
        amount.Text = $"{ValueAmount}";
        price.Text = NumberText.Of(row.CoinPrice * ValueAmount);
        have.Text = $"{Texts.Of("ExChanceCoinShop/Exchance2")}{Owned}";
        have.IsActive = Owned > 0 || Kind == REWARD_TYPE.Card;
        limit.Text = $"{Texts.Of("ExChanceCoinShop/Exchance3")}{Bought}/{row.MaxValue}";
        video.IsActive = NeedsVideo;
        btnTru.Face!.Source = ValueAmount > 1 ? "social/minus" : "ui/minus-off";
        btnCong.Face!.Source = ValueAmount < Remaining && ExchanceCoinShop.OldCoins >= row.CoinPrice * (ValueAmount + 1) ? "ui/plus" : "ui/plus-off";
        var isOpen = Remaining > 0 && (NeedsVideo || ExchanceCoinShop.OldCoins >= row.CoinPrice * ValueAmount);
        btnBuy.Face!.Source = isOpen ? "ui/button-green" : "ui/button-grey";
        TextStyle.Of(price).ChangeStyleText(isOpen ? null : TYPE_TEXT.ButtonGrey);
    }

    private void FlyUp()
    {
        var copy = EffectController.Instance.ParentEffect.AddChild(new Picture(icon.Source, icon.Width, icon.Height) { Position = icon.StagePosition });
        copy.Add(new CoinGemEffect()).FadEffect(copy.Y + 60, copy.Destroy, seconds: 0.4f);
    }
}
