using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

/// <summary>What comes to whoever was away, and the boxes in the store.</summary>
public sealed class PresentsTest : ResultTest
{
    private static object Owned => (
        GameConstan.GetCoin(),
        GameConstan.GetGem(),
        DataManager.m_DataCurrency.TimeHeartInfinity,
        string.Join(' ', Enumerable.Range(1, 11).Append(Booster.HelpingHand).Select(BoosterRow.Owned)));

    /// <summary>Columns: what is kept of the last look at the map, and whether a present waits. It is noon of 20 May.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("unreadable", false)]
    [InlineData("2026/05/16 12:00:01", false)]
    [InlineData("2026/05/16 12:00:00", true)]
    [InlineData("2031/01/01 00:00:00", false)]
    public void FourDaysAwayBringASuitcase(string last, bool isDue)
    {
        DataUtils.SetString(PlayerPrefKey.TIMEWELCOMEBACK, last);
        var before = Owned;
        WelcomeBack.Check();
        Assert.Equal(isDue, !before.Equals(Owned));
        Assert.Equal(isDue, Unseen.Newest(nameof(UIController.InitWelcomeBack)) is not null);
        // The next time is counted from now.
        before = Owned;
        WelcomeBack.Check();
        Assert.Equal(before, Owned);
    }

    /// <summary>
    /// Nobody looked at the computer for five days, or somebody did each day.
    /// The present for a long absence comes when it ends, not after the next shift.
    /// </summary>
    [Theory]
    [InlineData(5, 1, true)]
    [InlineData(1, 5, false)]
    public void AMapThatStaysOpenKnowsHowLongThePlayerWasAway(int days, int times, bool wasAway)
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        for (var time = 0; time < times; time++)
        {
            Time.Advance(TimeSpan.FromDays(days));
            Step(3);
        }
        Assert.Equal(wasAway, BoxReward2020.Instance is WelcomeBack);
        BoxReward2020.Instance?.Hide();
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.Null(BoxReward2020.Instance);
    }

    /// <summary>The computer slept over a lesson: its taps aren't for the suitcase.</summary>
    [Fact]
    public void TheWelcomeAfterALongAbsenceWaitsForTheEndOfTheLesson()
    {
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Time.Advance(TimeSpan.FromDays(5));
        Step(3);
        Assert.Equal((true, null), (TutorialManage.IsRunning, UIController.Instance.Newest));
    }

    /// <summary>Most rows of its table hold a list that is none.</summary>
    [Fact]
    public void AGiftThatWasPaidForIsNeverEmpty()
    {
        foreach (var row in Table.GiftWeekly.Value.Values.Skip(1)) row.Quantity = "1;2";
        new Deadline(PlayerPrefKey.WATCH_WEEKLY_GIFT).Start();
        AddGems(10_000);
        var paid = new List<int>();
        for (var i = 0; i < 10; i++)
        {
            GiftBox.Weekly.Open(prizes => paid.Add(prizes.Count));
            Step(1);
        }
        Assert.Equal(10, paid.Count);
        Assert.DoesNotContain(0, paid);
    }

    /// <summary>Only row 1 has to name them, wherever it stands in a newer table.</summary>
    [Fact]
    public void ABoxHasThePriceAndRestOfRowOne()
    {
        Table.GiftDaily.Value = new() { [2] = new TableDailyGift { ID = 2 }, [1] = new TableDailyGift { ID = 1, GemBuy = 5 } };
        Assert.Equal(5, GiftBox.Daily.Gems);
    }

    /// <summary>A newer table says 0 for what is to be off: the first of each kind is left.</summary>
    [Fact]
    public void NothingIsDrawnThatIsSwitchedOff()
    {
        foreach (var row in Table.WelcomeBack.Value.Skip(1)) row.Quantity = 0;
        foreach (var row in Table.GiftboxLandmark.Value.Skip(1)) row.Quantity = 0;
        foreach (var slot in LuckyWheel.Rules.Slots.Skip(1)) slot.reward = 0;
        Table.CustomerAds[1].Gems = 0;
        for (var day = 0; day < 50; day++)
        {
            DataUtils.SetString(PlayerPrefKey.TIMEWELCOMEBACK, "2026/05/01 12:00:00");
            var before = Owned;
            WelcomeBack.Check();
            Assert.NotEqual(before, Owned);
            Assert.Equal(0, LuckyWheel.Draw());
            Assert.NotEqual(0, CustomerAds.RandomType().Amount);
        }
        Open("Prefabs/MysteryGift");
        Step(1);
        Assert.Single(Buttons(Texts.Of("Giftbox_Open")));
    }

    /// <summary>By these names the publisher's records tell coins and gems of the day apart.</summary>
    [Fact]
    public void CoinsAndGemsAreNotedUnderTheNameOfWhatBroughtThem()
    {
        // The wheel stops at gems.
        foreach (var slot in LuckyWheel.Rules.Slots) slot.percent = 0;
        LuckyWheel.Spin();
        LoginBonus.Claim(1, 1);
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Dishes, Table.Achievement.Value[Achievements.Dishes].Level1);
        Achievements.Claim(Achievements.Dishes);
        Assert.Equal(["Spinwheel_Reward Spinwheel_Reward", "DailyBonus_Reward DailyBonus_Reward", "Achievement Reward_Achievement"],
            LocalTrace.Recent.Where(static line => line.Name == "resource").Select(static line => $"{line["itemType"]} {line["itemId"]}"));
    }

    /// <summary>A video opens a box, then it rests; meanwhile gems open it, and its rest goes on.</summary>
    [Theory]
    [InlineData("WATCH_DAILY_GIFT", 5, 20)]
    [InlineData("WATCH_WEEKLY_GIFT", 25, 168)]
    public void ABoxOpensForAVideoThenRests(string key, int price, int hours)
    {
        (Table.GiftDaily.Value[1].GemBuy, Table.GiftDaily.Value[1].Time) = (5, 20 * 60);
        (Table.GiftWeekly.Value[1].GemBuy, Table.GiftWeekly.Value[1].Time) = (25, 168 * 60);
        var gift = key == GiftBox.Daily.Taken ? GiftBox.Daily : GiftBox.Weekly;
        List<IReadOnlyList<Prize>> opened = [];
        gift.Open(opened.Add);
        Step(4);
        Assert.NotEmpty(Assert.Single(opened));
        Assert.InRange(gift.Left.TotalHours, hours - 0.1, hours);

        Time.Advance(TimeSpan.FromHours(hours / 2));
        var left = gift.Left;
        // Whoever can't pay is offered gems, and nothing opens.
        AddGems(-GameConstan.GetGem());
        gift.Open(opened.Add);
        Assert.Single(opened);
        AddGems(price);
        gift.Open(opened.Add);
        Assert.Equal(2, opened.Count);
        Assert.Equal(opened[1].Where(static prize => prize.Kind == REWARD_TYPE.Gems).Sum(static prize => prize.Amount), GameConstan.GetGem());
        Assert.Equal(left, gift.Left);

        Step(1);
        Time.Advance(TimeSpan.FromHours(hours));
        Assert.Equal(TimeSpan.Zero, gift.Left);

        // Opened anew, and once more while the date is long past.
        var now = Time.GetUtcNow();
        foreach (var days in (int[])[0, -30])
        {
            Time.AdjustTime(now.AddDays(days));
            gift.Open(opened.Add);
            Step(4);
        }
        Time.AdjustTime(now.AddHours(1));
        Assert.Equal((4, true), (opened.Count, gift.Left > TimeSpan.Zero));
    }

    [Theory]
    [InlineData(4.99f, 2.99f, "170%")]
    [InlineData(3, 2, "150%")]
    [InlineData(2, 2, "")]
    [InlineData(2, 0, "")]
    public void ASaleSaysHowMuchDearerItUsuallyIs(float usual, float now, string text) =>
        Assert.Equal(text.Length == 0 ? "" : $"{Texts.Of("IAP1")}\n{text}", DailyBonus.SaleText(usual, now));

    /// <summary>The older bonus pays its day once, and the calendar goes on as if nothing had been.</summary>
    [Fact]
    public void TheOlderBonusLeavesTheCalendarAlone()
    {
        var coins = GameConstan.GetCoin();
        for (var i = 0; i < 2; i++)
        {
            ((DailyBonus)Open("Prefabs/DailyBonusSale")).Claim();
            Step(1);
            Assert.Equal(coins + Table.DailyBonus[1].Coins, GameConstan.GetCoin());
        }
        Assert.True(LoginBonus.IsDue);
        Assert.False(DataUtils.HasKey(PlayerPrefKey.DAILY_BONUS));
    }
}
