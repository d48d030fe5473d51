namespace Zestova.Game.Tests.Daily;

public sealed class DailyTasksTest : GameTest
{
    public DailyTasksTest()
    {
        GameSetting.lstTaskAllGroup = new()
        {
            [1] = [new() { IdTask = 1, Goal = 3 }, new() { IdTask = 19, Goal = 5 }],
            [2] = [new() { IdTask = 14, Goal = 10 }],
            [3] = [new() { IdTask = 7, Goal = 4 }],
        };
    }

    [Fact]
    public void TheMostAdvancedTaskStandsFirstAndAClaimedOneLast()
    {
        for (var group = 1; group <= 3; group++) DataUtils.SetInt("SHOW_DAILY_TASK" + group, 1);
        Deeds.AddScore(14, 10);
        Deeds.AddScore(7, 2);
        Deeds.AddScore(7, 4);
        Assert.Equal([7, 14, 1], DailyTasks.List().Select(task => task.idTask));

        DataUtils.SetString("DONE_DAILY_TASK7", "ok");
        DailyTasks.Load();
        Assert.Equal([14, 1, 7], DailyTasks.List().Select(task => task.idTask));
    }

    [Theory]
    [InlineData(Deed.SpendGems, "7")]
    [InlineData(Deed.ServeDish, "14 15")]
    [InlineData(Deed.WinLevel, "19 28")]
    public void ADeedCountsForEveryTaskThatAsksForIt(Deed deed, string tasks)
    {
        Deeds.Count(deed, 2);
        Assert.Equal(tasks, string.Join(' ', Enumerable.Range(1, 32).Where(static task => Deeds.GetScore(task) == 2)));
    }

    [Fact]
    public void DifferentBoostersInOneShiftCountOnceWhenThereAreEnough()
    {
        for (GameSetting.numUseBoost = 1; GameSetting.numUseBoost <= 4; GameSetting.numUseBoost++) DailyTasks.CheckBoosterVariety();
        Assert.Equal(3, Deeds.GetScore(1));
    }

    /// <summary>The first check is at noon; columns: when the next one is, and whether the day has ended by then.</summary>
    [Theory]
    [InlineData("2026/12/31 12:00:00", "2026/12/31 23:59:58", false)]
    [InlineData("2026/12/31 12:00:00", "2027/01/01 00:00:00", true)]
    [InlineData("2026/05/20 12:00:00", "2026/05/27 08:00:00", true)]
    [InlineData("2026/05/20 12:00:00", "2026/05/19 12:00:00", false)]
    public void ADayEndsAtMidnight(string first, string next, bool isOver)
    {
        SetTime(first);
        Deeds.AddScore(14, 10);
        DailyTasks.CheckDay();
        Assert.Equal(10, Deeds.GetScore(14));
        Assert.Equal(3, DailyTasks.List().Count);

        DataUtils.SetString("DONE_DAILY_TASK14", "ok");
        foreach (var gift in DailyTasks.Gifts) DataUtils.SetString(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + gift, "Ok");
        DataUtils.SetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5, 99);
        SetTime(next);
        Assert.Equal(isOver, DailyTasks.CheckDay());
        Assert.Equal(isOver, TaskSwap.IsVideo);
        Assert.Equal(isOver ? 0 : 3, DailyTasks.Gifts.Count(DailyTasks.IsGiftClaimed));
        Assert.Equal(isOver ? 0 : 10, Deeds.GetScore(14));
        Assert.Equal(!isOver, DataUtils.HasKey("DONE_DAILY_TASK14"));
        Assert.Equal(3, DailyTasks.List().Count);
    }

    /// <summary>Whatever was stored, today's tasks stay and a new day begins tomorrow.</summary>
    [Theory]
    [InlineData("unreadable")]
    [InlineData("2031/01/01 23:59:59")]
    [InlineData("2026/05/21 23:59:59")]
    public void AWrongDeadlineNeverStopsTheDays(string deadline)
    {
        DailyTasks.CheckDay();
        Deeds.AddScore(14, 10);
        DataUtils.SetString("COUNT_TIME_DAILYTASK_1", deadline);
        Assert.False(DailyTasks.CheckDay());
        Assert.Equal(10, Deeds.GetScore(14));
        Time.Advance(TimeSpan.FromDays(1));
        Assert.True(DailyTasks.CheckDay());
    }

    /// <summary>A task that two groups list has one score and one claim.</summary>
    [Fact]
    public void NoTaskIsThereTwice()
    {
        GameSetting.lstTaskAllGroup[2] = [new() { IdTask = 19, Goal = 5 }, new() { IdTask = 14, Goal = 10 }];
        for (var group = 1; group <= 3; group++) DataUtils.SetInt("SHOW_DAILY_TASK" + group, 1);
        Assert.Null(DailyTasks.SubstituteOf(1));
        Assert.Equal(1, DailyTasks.Swap(1));

        GameSetting.lstTaskAllGroup[3] = [new() { IdTask = 19, Goal = 5 }, new() { IdTask = 7, Goal = 4 }];
        DataUtils.DeleteKey("SHOW_DAILY_TASK3");
        DailyTasks.CheckDay();
        Assert.Equal([1, 7, 19], DailyTasks.List().Select(static task => task.idTask).Order());

        // Group 2 has it today, and group 1 lists it, too.
        Assert.Equal(14, DailyTasks.Swap(19));
        Assert.Equal([1, 7, 14], DailyTasks.List().Select(static task => task.idTask).Order());
    }

    /// <summary>
    /// It has other tasks in the places that were drawn in the morning:
    /// one that another group has today, too, and not the one that was claimed.
    /// </summary>
    [Fact]
    public void ANewerTableThatComesAtNoonBringsNoTaskTwice()
    {
        for (var group = 1; group <= 3; group++) DataUtils.SetInt("SHOW_DAILY_TASK" + group, 1);
        DataUtils.SetString("DONE_DAILY_TASK19", "ok");
        GameSetting.lstTaskAllGroup[1] = [new() { IdTask = 14, Goal = 10 }, new() { IdTask = 19, Goal = 5 }];
        GameSetting.lstTaskAllGroup[2] = [new() { IdTask = 14, Goal = 10 }, new() { IdTask = 28, Goal = 3 }];
        DailyTasks.CheckDay();
        Assert.Equal([7, 14, 28], DailyTasks.List().Select(static task => task.idTask).Order());
        Assert.Null(DailyTasks.SubstituteOf(14));
        // Its medal stays on the road to the gifts.
        Assert.Equal(1, DailyTasks.Claimed);
    }

    /// <summary>What was done before counts for neither of them.</summary>
    [Fact]
    public void ATaskThatWasSwappedInBeginsAtNothing()
    {
        GameSetting.lstTaskAllGroup = new() { [1] = [new() { IdTask = 14, Goal = 10 }, new() { IdTask = 15, Goal = 10 }] };
        DailyTasks.CheckDay();
        Deeds.Count(Deed.ServeDish, 4);
        for (var swap = 0; swap < 3; swap++)
        {
            var before = DailyTasks.List().Single();
            Assert.Equal(swap == 0 ? 4 : 0, before.scoreCurrent);
            Assert.NotEqual(before.idTask, DailyTasks.Swap(before.idTask));
        }
    }

    [Fact]
    public void AVideoForYesterdaysTaskSwapsNoneOfToday()
    {
        GameSetting.lstTaskAllGroup[1].Add(new() { IdTask = 28, Goal = 3 });
        DataUtils.SetInt("SHOW_DAILY_TASK1", 1);
        DailyTasks.Swap(19);
        Assert.Equal(1, DailyTasks.List().Single().idTask);
    }

    /// <summary>Or the save comes from a computer that has other tables.</summary>
    [Fact]
    public void GiftsThatNewerTablesLackAreDrawnAnew()
    {
        DailyTasks.CheckDay();
        DataUtils.SetInt(PlayerPrefKey.DAILY_TASK_GIFT, 99);
        DailyTasks.CheckDay();
        Assert.All(DailyTasks.Gifts, static gift => Assert.NotEmpty(DailyTasks.PrizesOf(gift)));
    }

    /// <summary>Columns: the newest level, and tasks that nobody can do there.</summary>
    [Theory]
    [InlineData(2, "1 2 3 4 21 22 29 30 32")]
    [InlineData(8, "1 2 3 22 32")]
    [InlineData(60, "")]
    public void OnlyWhatCanBeDoneIsDrawn(int newest, string locked)
    {
        GameSetting.lstTaskAllGroup = [];
        WorldMapScene.PlayedUpTo(newest);
        var drawn = new HashSet<int>();
        for (var day = 0; day < 80; day++)
        {
            DailyTasks.CheckDay();
            foreach (var task in DailyTasks.List())
            {
                drawn.Add(task.idTask);
                if (DailyTasks.SubstituteOf(task.idTask) is { } other) drawn.Add(other.IdTask);
            }
            Time.Advance(TimeSpan.FromDays(1));
        }
        Assert.Equal(locked, string.Join(' ', GameSetting.lstTaskAllGroup.Values
            .SelectMany(static rows => rows)
            .Select(static row => row.IdTask)
            .Except(drawn)
            .Order()));
    }

    /// <summary>Some levels bring their card with the first star, and their key with the second.</summary>
    [Fact]
    public void NobodyIsAskedForACardWhenOnlyKeysAreLeft()
    {
        WorldMapScene.PlayedUpTo(2);
        foreach (var world in GameWorld.All)
            for (var level = 1; level <= world.Levels; level++) DataManager.SetNewLevelStage(world.Number, level, ConnectDB.GetCardLevel(level, world.Number));
        Assert.Equal((false, true), (DeedRule.Of((int)Deed.WinCard).IsPossible(1), DeedRule.Of((int)Deed.WinKey).IsPossible(1)));
    }

    /// <summary>A newer table may ask for a restaurant. Columns: the newest level, before the gate of a restaurant or of a sight.</summary>
    [Theory]
    [InlineData(12, true)]
    [InlineData(22, false)]
    [InlineData(32, true)]
    public void ARestaurantIsAskedForWhereTheNextGateOpensOne(int newest, bool isAsked)
    {
        WorldMapScene.PlayedUpTo(newest);
        GameSetting.lstTaskAllGroup = new() { [1] = [new() { IdTask = (int)Deed.OpenRestaurant, Goal = 1 }] };
        DailyTasks.CheckDay();
        Assert.Equal(isAsked, DailyTasks.List().Count > 0);
    }

    private void SetTime(string time)
    {
        Assert.True(GameSetting.TryParseExactFormat(time, out var date));
        Time.AdjustTime(new DateTimeOffset(date, TimeSpan.Zero));
    }
}
