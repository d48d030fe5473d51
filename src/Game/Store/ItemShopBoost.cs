namespace Zestova.Game.Store;

/// <summary>A booster in the store: a pack of some for gems. One that is still locked tells its level.</summary>
public sealed class ItemShopBoost : Node
{
    private const int FreePack = 3;

    private readonly Node trade = new("Trade");
    private readonly Picture icon;
    private readonly int number;
    private Node? bought;

    public ItemShopBoost(int number, float width) : base("ItemShopBoost")
    {
        this.number = number;
        icon = new Picture($"ui/icons/boost_{number}").Within(60, 60);
        Size = new Vector2(width, 98);
        // The sign is small: a tap on anything but the price explains the booster.
        Children.Add(new Button(OnclickBtnInfo) { Size = Size });
        var isUnlocked = BoosterRow.IsUnlocked(number);
        var room = width - 220;
        var name = new Label(Texts.Of($"Boost_{number}"), Looks.Body with { Size = 22 }, isUnlocked ? room : width - 110, 42)
        {
            Align = 0, Corner = Spot.Left, Position = new Vector2(96, 18),
        };
        if (!isUnlocked)
        {
            icon.IsGrey = true;
            Children.Add(
            [
                new Picture("ui/cell-locked", width, Height), icon.At(Spot.Left, 54, 3),
                new Picture("ui/lock").Within(34, 38).At(Spot.Left, 76, -22), name, Info(),
                new Label(BoosterRow.OpensAt(number), Looks.Body with { Size = 17, LineHeight = 1 }, width - 110, 42)
                {
                    Align = 0, Corner = Spot.Left, Position = new Vector2(96, -19),
                },
            ]);
            return;
        }
        var quantity = new Label("", Looks.Number with { Size = 20 }) { Anchor = Spot.Left, Position = new Vector2(54, -29) };
        var owned = new Label("", Looks.Body with { Size = 19 }, room, 26) { Align = 0, Corner = Spot.Left, Position = new Vector2(96, -19) };
        Children.Add(
        [
            new Picture("ui/row", width, Height),
            icon.At(Spot.Left, 54, 12),
            quantity, name, owned, Info(), trade,
        ]);
        trade.Corner = Spot.Right;
        trade.Position = new Vector2(-10, 2);
        Follow(() => Quantity, count => quantity.Text = $"x{count}");
        Follow(() => Owned, count => owned.Text = Texts.Of("YouhaveBoost", count));
        Follow(() => IsFree, ShowTrade);
    }

    private int Quantity => IsFree ? FreePack : Row.Quantity;

    private int Price => Row.PackPrice;

    private TableBoostShop Row => Table.BoostShop[number];

    /// <summary>The first cupcakes are a gift.</summary>
    private bool IsFree => number == Booster.Cupcake && !GameSetting.HasTutorial(PlayerPrefKey.FREEBOOST_X2_COINS);

    private int Owned => BoosterRow.Owned(number);

    private InfoButton Info() => new(OnclickBtnInfo) { Anchor = Spot.TopLeft, Position = new Vector2(15, -16), Zoom = 0.54f };

    private void OnclickBtnInfo() => Bubble.Toggle(this, BoosterRow.Explain(number));

    private void ShowTrade(bool isFree)
    {
        trade.Children.Clear();
        // On a lower button the gem is smaller, and two digits keep their size beside it.
        var buy = isFree
            ? new TextButton(Texts.Of("Free"), "green", 108, 68, TakeGift)
            : new TextButton($"{Price}", "green", 108, 60, OnclickBuyBoost, "ui/icons/gem");
        if (number == Booster.Cupcake) buy.Add(new TutorialTarget(PosTarget.ButtonBuyBoot));
        trade.Size = buy.Size;
        trade.Children.Add(buy);
    }

    private void TakeGift()
    {
        GameSetting.SetTutorial(PlayerPrefKey.FREEBOOST_X2_COINS, 1);
        SetQuantityBoost(FreePack);
    }

    private void OnclickBuyBoost()
    {
        var (gems, before) = (GameConstan.GetGem(), Owned);
        if (!StoreDoor.Pay(Price, "BoostShop", $"Buy_boost_{number}", $"Buy_boost_{number}")) return;
        SetQuantityBoost(Quantity);
        MyFirebaseTracking.ClickBuyItem($"boost_pack_{number}", $"Boost_{number}", isPremium: false);
        var place =
            GameSetting.STATUSGAME != STATUSGAME.SceneGamePlay ? $"{GameSetting.STATUSGAME}"
            : GameManage.Phase == ShiftPhase.Open ? "Gamepause"
            : "GameLose";
        MyFirebaseTracking.SpendCurrencyBoost(
            place, GameSetting.LastPlayedLevel(), $"{(REWARD_TYPE)number}",
            new Change(before, Quantity), new Change(gems, -Price), is_use: false);
    }

    private void SetQuantityBoost(int count)
    {
        Rewards.Grant((REWARD_TYPE)number, count, "BUY_BOOST");
        EffectBuyBoost(count);
    }

    protected override void OnHidden() => bought?.Destroy();

    // What was bought rises out of the row, in front of the list.
    private void EffectBuyBoost(int count)
    {
        var pack = bought = EffectController.Instance.ParentEffect.AddChild(new Node("Bought")
        {
            Position = icon.StagePosition,
            Children = { new Picture(icon.Source, icon.Width, icon.Height), new Label($"x{count}", Looks.Number with { Size = 20 }) { Y = -41 } },
        });
        pack.MoveYTo(pack.Y + 100, 0.5f).Ease(Ease.Linear).RealTime();
        pack.FadeTo(0, 0.5f).Ease(Ease.Linear).RealTime().Then(pack.Destroy);
    }
}
