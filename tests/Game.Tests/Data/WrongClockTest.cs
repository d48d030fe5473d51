namespace Zestova.Game.Tests.Data;

/// <summary>An empty battery: the game was started once with the date years ahead, and now the date is right again.</summary>
public sealed class WrongClockTest : GameTest
{
    private static readonly DateTimeOffset today = new(2026, 5, 20, 12, 0, 0, TimeSpan.Zero);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HarmsNothingThatIsThereWhenTheDateIsRightAgain(bool wasPlayedBefore)
    {
        if (wasPlayedBefore) Play(today, finishes: false);
        Play(today.AddYears(5), finishes: true);
        Play(today.AddHours(1), finishes: false);

        Assert.True(VideoLadder.IsOpen);
        Assert.InRange(Season.Left.TotalDays, 28, 31);
        Assert.InRange(OfferTimes.Piggy.Left.TotalHours, 1, GameSetting.TimePiggy);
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
        GameSetting.AddScoreDailyTask(14, 10);
        LoginBonus.Claim(5, 1);
        foreach (var minutes in (int[])[7, 5, 9])
        {
            Play(new DateTimeOffset(2000, 1, 1, 0, minutes, 0, TimeSpan.Zero), finishes: false);
            Assert.True(GameSetting.CheckImmortalHeart());
            Assert.InRange(OfferTimes.Piggy.Left.TotalHours, 1, GameSetting.TimePiggy);
            LoginBonus.Claim(LoginBonus.Day, 1);
        }
        Play(today.AddHours(1), finishes: false);

        // He wasn't away, either.
        Assert.Null(BoxReward2020.Instance);
        Assert.Equal(DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART) - 60, ManagerHeart.countTimeHeart / 60.0, 1);
        Assert.Equal(GameSetting.TimePiggy - 1, OfferTimes.Piggy.Left.TotalHours, 1);
        foreach (var pack in (Pack[])[Packs.Limited, Packs.Features[0]]) Assert.Equal(pack.Sale!.Hours() - 1, pack.Sale.Left.TotalHours, 1);
        Assert.Equal((10, false, 7), (GameSetting.GetScoreDailyTask(14), LoginBonus.IsDue, LoginBonus.Day));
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
        ConnectDB.LoadDailyBonus();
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

    private void Play(DateTimeOffset date, bool finishes)
    {
        App.Preferences.Flush();
        Time.AdjustTime(date);
        Restart(Folder);
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        GameData.OnSetLevelUnlock(1, 40);
        Services.Add(new SkeletonIRVExample());
        FakeServer.Answer("event_fsc_get_event_info_this_week", $$"""{"id":{{date.Year}},"status":1,"time_to":"{{GameSetting.ConvertTimeToString(date.AddDays(4).DateTime)}}"}""");
        _ = APIServerManager.Instance;
        Step();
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
