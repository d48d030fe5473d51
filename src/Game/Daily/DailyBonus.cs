namespace Zestova.Game.Daily;

/// <summary>
/// An older login bonus, with an offer beside it. Nothing in the game opens it. It pays the day it is set to, once, and leaves the calendar
/// alone that players know (<see cref="LoginBonus"/>).
/// </summary>
[Template("Prefabs/DailyBonusSale")]
public sealed class DailyBonus : UIPopup
{
    private static readonly RewardSource source = new("Reward_DailyBonus") { Money = "DailyBonus", Item = "Reward_DailyBonus" };

    public static DailyBonus? Instance => Newest<DailyBonus>();

    /// <summary>The day that it pays, 1 to 7.</summary>
    public int CurDay { get; init; } = 1;

    private string Mark => $"{PlayerPrefKey.DAILY_BONUS_TAKEN}{CurDay}";

    /// <summary>"VALUE 170%": the usual price in percent of this one, in steps of five; empty where nothing is saved.</summary>
    public static string SaleText(float usual, float now) => now > 0 && usual > now
        ? $"{Texts.Of("IAP1")}\n{Texts.Of("Percent", ((int)(usual / now * 100) + 4) / 5 * 5)}"
        : "";

    /// <summary>Pays the day.</summary>
    /// <param name="times">2 for whoever has watched the video.</param>
    public void Claim(int times = 1)
    {
        HidePopup();
        if (DataUtils.HasKey(Mark)) return;
        DataUtils.SetString(Mark, "Ok");
        BoxReward2020.Show(Rewards.Grant(PrizesOf(CurDay).Select(prize => prize with { Amount = prize.Amount * times }), source));
    }

    protected override Node Build()
    {
        var days = new Row { Gap = 10 };
        for (var day = 1; day <= LoginBonus.Days; day++)
        {
            var cell = PrizesOf(day) is [var (kind, amount), ..] ? new RewardCell(kind, amount, 110) : new Node { Size = new Vector2(110) };
            if (day == CurDay) cell.Add(new TodayAnimation());
            days.Children.Add(cell);
        }
        return Panel.Around(
            Texts.Of("DailyBonus/Title"), Close, days, MakeOffer(),
            new TextButton("x2", "yellow", 200, 92, WatchAds, "ui/video"),
            new TextButton(Texts.Of("Clam"), "green", 240, 92, () => Claim()));
    }

    private static Prize[] PrizesOf(int day) =>
        Prize.List([(int)REWARD_TYPE.Coins, (int)REWARD_TYPE.Gems], [Table.DailyBonus[day].Coins, Table.DailyBonus[day].Gems]);

    // Only while the store sells the pack.
    private static TextButton? MakeOffer()
    {
        if (Packs.Of(GameConstan.IAP_LimatedSale) is not { } pack) return null;
        var button = IAPItem.Make(pack, 220, 92);
        var sale = SaleText(GameSetting.getIAPPriceInt(GameConstan.IAP_Bundle1_Sale), GameSetting.getIAPPriceInt(GameConstan.IAP_LimatedSale));
        button.Children.Add(new Label(sale, Looks.Badge, 100, 50) { Anchor = Spot.Top });
        return button;
    }

    private void WatchAds() => AllAdsController.Watch("X2 DailyBonus", "reward_DailyBonus", () => Claim(2));

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
