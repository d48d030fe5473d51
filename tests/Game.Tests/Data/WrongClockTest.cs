namespace Zestova.Game.Tests.Data;

/// <summary>An empty battery: the game was started once with a wrong date, and now the date is right again.</summary>
public sealed class WrongClockTest : GameTest
{
    private static readonly DateTimeOffset today = new(2026, 5, 20, 12, 0, 0, TimeSpan.Zero);

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 5)]
    [InlineData(false, -26)]
    public void HarmsNothingThatIsThereWhenTheDateIsRightAgain(bool wasPlayedBefore, int years)
    {
        if (wasPlayedBefore) Play(today, finishes: false);
        Play(today.AddYears(years), finishes: true);
        Play(today.AddHours(1), finishes: false);

        Assert.True(VideoLadder.IsOpen);
        Assert.InRange(Season.Left.TotalDays, 28, 31);
        Assert.InRange(OfferTimes.Piggy.Left.TotalHours, 1, Table.PiggyData.Value.Time);
        foreach (var pack in (Pack[])[Packs.Limited, Packs.Features[0]]) Assert.InRange(pack.Sale!.Left.TotalHours, 1, pack.Sale.Hours());
        Assert.InRange(Festival.Left.TotalDays, 1, 5);
        Assert.Equal(0, TimedUpgrades.All().Values.Sum(static upgrade => upgrade.Left));

        // The season still pays at its end what nobody took.
        PointSeasonPass.Point = 100;
        Play(today.AddDays(40), finishes: false);
        Assert.True(Season.IsTaken(1, isPaid: false));
    }

    /// <summary>Some computers forget the date whenever they are switched off, until the network tells it.</summary>
    [Fact]
    public void ADateLongPastEndsNothingThatThePlayerHas()
    {
        Play(today, finishes: false);
        GameConstan.AddInfinityHeart(120);
        Deeds.AddScore(14, 10);
        LoginBonus.Claim(5, 1);
        foreach (var minutes in (int[])[7, 5, 9])
        {
            Play(new DateTimeOffset(2000, 1, 1, 0, minutes, 0, TimeSpan.Zero), finishes: false);
            Assert.True(GameSetting.CheckImmortalHeart());
            Assert.InRange(OfferTimes.Piggy.Left.TotalHours, 1, Table.PiggyData.Value.Time);
            LoginBonus.Claim(LoginBonus.Day, 1);
        }
        Play(today.AddHours(1), finishes: false);

        // He wasn't away, either.
        Assert.Null(Unseen.Newest(nameof(UIController.InitWelcomeBack)));
        Assert.Equal(DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART) - 60, GameSetting.InfiniteLives.Left.TotalMinutes, 1);
        Assert.Equal(Table.PiggyData.Value.Time - 1, OfferTimes.Piggy.Left.TotalHours, 1);
        foreach (var pack in (Pack[])[Packs.Limited, Packs.Features[0]]) Assert.Equal(pack.Sale!.Hours() - 1, pack.Sale.Left.TotalHours, 1);
        Assert.Equal((10, false, 7), (Deeds.GetScore(14), LoginBonus.IsDue, LoginBonus.Day));
        Play(today.AddYears(1), finishes: false);
        Play(today.AddHours(2), finishes: false);
        Assert.InRange(Season.Left.TotalDays, 29, 30);

        // Nor does it make anything last for ever.
        Play(today.AddDays(31), finishes: false);
        Play(today, finishes: false);
        Play(today.AddDays(31), finishes: false);
        Assert.Equal((true, false), (Season.HasEnded, OfferTimes.Piggy.IsAhead));
    }

    /// <summary>Whoever has taken the present of a day that was still to come gets all those before it.</summary>
    [Fact]
    public void APresentOfTheDayAfterTomorrowLeavesTomorrows()
    {
        Time.AdjustTime(today.AddDays(2));
        LoginBonus.Claim(LoginBonus.Day, 1);
        var due = new List<bool>();
        for (var day = 0; day < 4; day++)
        {
            Time.AdjustTime(today.AddDays(day));
            due.Add(LoginBonus.IsDue);
            LoginBonus.Claim(LoginBonus.Day, 1);
        }
        Assert.Equal([true, true, false, true], due);
        Assert.Equal(5, LoginBonus.Day);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void AFestivalGoesOnAfterTheOneOfAnotherYear(int years)
    {
        Play(today, finishes: false);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[1].Points);
        Assert.NotEmpty(Festival.Boxes[0].Take());
        Play(today.AddYears(years), finishes: false);
        Assert.Equal((0, false), (Festival.Score, Festival.Boxes[0].IsTaken));
        Play(today.AddHours(1), finishes: false);
        // What was won before is paid, and not once more.
        Assert.Equal((Festival.Boxes[1].Points, true, true), (Festival.Score, Festival.Boxes[0].IsTaken, Festival.Boxes[1].IsTaken));
        Assert.InRange(Festival.Left.TotalDays, 3, 4);
    }

    /// <summary>
    /// Eight weeks over the end of a year. Now and then the clock is wrong, and right again the next time;
    /// boxes are opened at once, later, or never.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EachFestivalBoxIsPaidOnce(int seed)
    {
        var (random, now, isRight, won) = (new Random(seed), new DateTime(2026, 11, 25, 8, 0, 0, DateTimeKind.Utc), true, new HashSet<(int, int)>());
        WorldMapScene.PlayedUpTo(40);
        Services.Add(new SkeletonIRVExample());
        _ = APIServerManager.Instance;
        Step();
        // Coins are in the first box, and another booster in each of the others, whatever the newest tables say.
        var boxes = Table.FoodFest.Value;
        (boxes.TypeReward1, boxes.TypeReward2, boxes.TypeReward3) = ("14", "10", "6");
        (boxes.CountReward1, boxes.CountReward2, boxes.CountReward3) = ("300", "2", "2");
        static int Paid() =>
            (GameConstan.GetCoin() / 300)
            + (DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST10) / 2)
            + (DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST6) / 2);
        var before = Paid();
        for (var visit = 0; visit < 200; visit++)
        {
            now = now.AddHours(random.Next(1, 14));
            isRight = !isRight || random.Next(8) > 0;
            Visit(isRight ? now : now.AddDays(random.Next(400, 700) * (random.Next(2) == 0 ? -1 : 1)));
            for (var shifts = random.Next(8); shifts > 0 && Festival.Counts; shifts--)
            {
                if (random.Next(12) > 0) Festival.AddScore();
                else Festival.FallBack();
                won.UnionWith(Festival.Boxes.Where(static box => box.IsReached).Select(static box => (GameSetting.OpenFoodFest, box.Number)));
            }
            if (Festival.Counts && random.Next(3) == 0) Festival.Boxes[random.Next(3)].Take();
        }
        Visit(now.AddDays(9));
        Assert.InRange(won.Count, 20, 50);
        Assert.Equal(won.Count, Paid() - before);

        void Visit(DateTime date)
        {
            Time.AdjustTime(date);
            Festival.PayForgotten();
            // From Wednesday to Sunday.
            var week = (date - new DateTime(2024, 1, 1)).Days / 7;
            var start = new DateTime(2024, 1, 3).AddDays(7 * week);
            FakeServer.Answer(
                "event_fsc_get_event_info_this_week",
                date < start
                    ? "{}"
                    : $$"""{"id":{{week + 1}},"status":1,"time_to":"{{GameSetting.ConvertTimeToString(start.AddDays(5))}}"}""");
            Festival.Ask();
            Step(1);
        }
    }

    private void Play(DateTimeOffset date, bool finishes)
    {
        App.Preferences.Flush();
        Time.AdjustTime(date);
        Restart(Folder);
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        GameData.OnSetLevelUnlock(1, 40);
        Services.Add(new SkeletonIRVExample());
        FakeServer.Answer(
            "event_fsc_get_event_info_this_week",
            $$"""{"id":{{date.Year}},"status":1,"time_to":"{{GameSetting.ConvertTimeToString(date.AddDays(4).DateTime)}}"}""");
        _ = APIServerManager.Instance;
        Step();
        Festival.PayForgotten();
        Festival.Ask();
        Step(1);
        OfferTimes.Update();
        DailyTasks.CheckDay();
        WelcomeBack.Check();
        Packs.Limited.Sale!.Begin();
        Packs.Features[0].Sale!.Begin();
        if (!finishes) return;
        while (VideoLadder.IsOpen) VideoLadder.PayNext();
        TimedUpgrades.Start(KitchenItems.Of(1)[0], new TableUpgrade { TimeWait = 600 });
    }
}
