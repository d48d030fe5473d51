namespace Zestova.Game.Tests.Events;

/// <summary>Season points, what they open, and what is left at the end.</summary>
public sealed class SeasonTest : GameTest
{
    public SeasonTest()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        DataManager.GetDataWorld(1).UnlockState = 20;
        Season.Begin();
        // What they take and pay, whatever the newest tables say: 570 points lead to the last level, 602 to the finale.
        var (first, third, finale) = (Table.SeasonPass.Value[1], Table.SeasonPass.Value[3], PointSeasonPass.Finale!);
        for (var level = 1; level <= 30; level++) Table.SeasonPass.Value[level].Point = 14 + ((level - 1) / 10 * 5);
        finale.Point = 32;
        (first.TypeRewardBuy, first.CountRewardBuy) = ("15", "10");
        (third.TypeRewardFree, third.CountRewardFree) = ("14", "200");
        (finale.TypeReward, finale.CountReward) = ("15,14,0,26", "100,4000,240,3");
    }

    /// <summary>W a won shift, L a lost one, M one that was left for the map, X one that ended with the program. Hard levels bring more.</summary>
    [Theory]
    [InlineData("W", 0, 2)]
    [InlineData("W", 1, 4)]
    [InlineData("W", 2, 5)]
    [InlineData("LW", 0, 0, 1)]
    [InlineData("LW", 1, 0, 3)]
    [InlineData("LW", 2, 0, 4)]
    [InlineData("XW", 0, 0, 1)]
    [InlineData("LLW", 0, 0, 0, 0)]
    [InlineData("MMW", 0, 0, 0, 0)]
    [InlineData("WW", 0, 2, 0)]
    public void OnlyTheFirstTwoTriesBringPoints(string tries, int hard, params int[] points)
    {
        (GameSetting.isHardLevel, GameSetting.isSuperHard) = (hard > 0, hard > 1);
        Assert.Equal(points, tries.Select(end => Play(12, end)));
        Assert.Equal(points.Sum(), PointSeasonPass.Point);
    }

    /// <summary>Under other keys every star would bring its points anew, and every gift could be taken once more.</summary>
    [Fact]
    public void WhatIsOverIsFoundInOldSaves()
    {
        Season.IsBought = true;
        // The level is played for its second star.
        DataManager.SetLevelStage(1, 12, 1);
        Play(12, 'L');
        Play(12, 'W');
        Season.Take(0, isPaid: false);
        Season.Take(0, isPaid: true);
        var saved = DataManager.GetDataModel().dataSeasonPass;
        foreach (var mark in (string[])["FIRST_PLAY_LEVEL", "LOSE_FIRST", "SECOND_PLAYER_LEVEL", "WIN_SECOND"])
            Assert.Equal("OK", saved.GetString($"SSP_{mark}1_121"));
        Assert.Equal(("", ""), (saved.GetString("SSP_WIN_FIRST1_121"), saved.GetString("SSP_LOSE_SECOND1_121")));
        Assert.Equal(("CLAIMED", "CLAIMED"), (saved.GetString("SSP_CLAIM_FREE_0"), saved.GetString("SSP_CLAIM_BUY_0")));
    }

    /// <summary>The restaurant may choose the same level again.</summary>
    [Fact]
    public void EveryExtraShiftBringsPoints()
    {
        (GameSetting.Num_Levels, GameSetting.isPlayLevelExtra) = (12, true);
        EventPoints.Begin(UIController.Instance);
        WinResult.Pay();
        Season.BeginShift();
        WinResult.Pay();
        Assert.Equal(4, PointSeasonPass.Point);
    }

    [Fact]
    public void AStreakTriplesTheFirstTryFromLevel25On()
    {
        PointSeasonPass.Point = CostOf(24);
        Assert.Equal([2, 2], [Play(1, 'W'), Play(2, 'W')]);
        PointSeasonPass.Point = CostOf(25);
        Assert.Equal([6, 0, 2, 6], [Play(3, 'W'), Play(4, 'L'), Play(5, 'W'), Play(6, 'W')]);
        Assert.Equal([0, 2, 6], [Play(7, 'M'), Play(8, 'W'), Play(9, 'W')]);
        // A win that brings nothing doesn't end it.
        Assert.Equal([0, 0, 2, 0, 6], [Play(10, 'L'), Play(10, 'L'), Play(11, 'W'), Play(10, 'W'), Play(12, 'W')]);
    }

    [Theory]
    [InlineData(0, 0, 0, false)]
    [InlineData(13, 0, 13, false)]
    [InlineData(14, 1, 0, false)]
    [InlineData(570, 30, 0, false)]
    [InlineData(601, 30, 31, false)]
    [InlineData(602, 30, 32, true)]
    public void PointsLeadFromLevelToLevelAndToTheFinale(int points, int level, int rest, bool isFinale)
    {
        PointSeasonPass.Point = points;
        Assert.Equal((level, rest, isFinale), (PointSeasonPass.GetCurrentLevel(), PointSeasonPass.GetCurrentPoint(level + 1), PointSeasonPass.IsFinaleReached));
    }

    [Theory]
    [InlineData(0, 50)]
    [InlineData(-630, -350)]
    public void ExplanationsCloseWithATapAnywhere(float x, float y)
    {
        foreach (var open in (Action[])[HowDoesItWork.Open, TutSeasonpoint.Open])
        {
            open();
            Step(2);
            Assert.NotNull(App.Stage.Root.FindFirst<SeasonGuide>());
            App.Stage.Input.Tap(new Vector2(x, y));
            Step(1);
            Assert.Null(App.Stage.Root.FindFirst<SeasonGuide>());
        }
    }

    /// <summary>Thirty locks take seconds to open.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverHasBoughtThePassCanHurryItsLocks(bool byEscape)
    {
        var pass = Templates.Create<SeasonPassControl>("Prefabs/SeasonPass", UIController.Instance.Node)!;
        pass.ShowIAPSeasonPass();
        Step(1);
        Season.IsBought = true;
        App.Stage.Root.FindFirst<IAPSeasonPass>()!.Close();
        Step(2);
        if (byEscape) App.Stage.Input.Press(Key.Escape);
        else App.Stage.Input.Tap(Vector2.Zero);
        Step(3);
        Assert.False(pass.IsClosing);
        Assert.DoesNotContain(pass.Node.FindAll<Picture>(), static picture => picture.Source == "festive/season-lock");
        pass.Close();
        Assert.True(pass.IsClosing);
    }

    /// <summary>Also where the store took longer than he cared to look at the offer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLocksOfThePassOpenOnceItsGoodsWereSeen(bool isLate)
    {
        WorldMapScene.PlayedUpTo(30);
        Services.Add(new SkeletonIRVExample());
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var pass = Templates.Create<SeasonPassControl>("Prefabs/SeasonPass", UIController.Instance.Node)!;
        pass.ShowIAPSeasonPass();
        if (isLate) PracticeStore.Instance.Delay = 20;
        Tap(See(static () => App.Stage.Root.FindFirst<IAPSeasonPass>()?.Node.FindAll<TextButton>()[^1]), 1);
        Pay(isLate ? 10 : 0.3f);
        if (isLate) App.Stage.Root.FindFirst<IAPSeasonPass>()!.Close();
        Step(isLate ? 14 : 4);
        Assert.Equal((true, true), (Season.IsBought, IsLocked()));
        BoxReward2020.Instance!.Close();
        Step(12);
        Assert.False(IsLocked());

        bool IsLocked() => pass.Node.FindAll<Picture>().Any(static picture => picture.Source == "festive/season-lock");
    }

    [Fact]
    public void GiftsAreTakenOnceAndThePassPaysBackwards()
    {
        PointSeasonPass.Point = CostOf(3);
        Assert.Equal([(REWARD_TYPE.Coins, 200)], Season.Take(3, isPaid: false).Select(static gift => (gift.Kind, gift.Amount)));
        Assert.Empty(Season.Take(3, isPaid: false));
        Assert.Empty(Season.Take(4, isPaid: false));
        Assert.Empty(Season.Take(1, isPaid: true));
        Season.IsBought = true;
        Assert.Equal([(REWARD_TYPE.Gems, 10)], Season.Take(1, isPaid: true).Select(static gift => (gift.Kind, gift.Amount)));
        Assert.Empty(Season.Take(31, isPaid: true));
        PointSeasonPass.Point = 602;
        Assert.Equal(4, Season.Take(31, isPaid: true).Count);
        Assert.Empty(Season.Take(31, isPaid: true));
    }

    /// <summary>What is his is paid and stamped, what the pass would bring leads to the pass, and of what he has he is told so.</summary>
    [Fact]
    public void ATapOnAGiftTakesItOrLeadsToThePass()
    {
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialSSP);
        PointSeasonPass.Point = 602;
        ConnectDB.SetLevelSSPFirstPlay();
        UIController.Instance.InitSSP();
        Step(2);
        var road = App.Stage.Root.FindFirst<SeasonRoad>()!;
        var (free, golden, finale) = (road.Items[3].Free, road.Items[3].Paid, road.FindFirst<LastGiftSSP>()!);
        var pass = SeasonPassControl.Instance!;
        var ticket = pass.Node.FindAll<Node>().Single(static node => node.Name == "Pass");
        Assert.Equal((200, 0, true), Take(free));
        foreach (var gift in (Node[])[golden, finale, ticket])
        {
            Assert.Equal((0, 0, false), Take(gift));
            App.Stage.Root.FindFirst<IAPSeasonPass>()!.HidePopup();
            Step(1);
        }
        Season.IsBought = true;
        Step(12);
        Assert.True(IsStamped(ticket));
        Assert.True(Take(golden).IsStamped);
        Assert.Equal((4000, 100, true), Take(finale));
        Take(finale);
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.IsAwake && label.Text == Texts.Of("SSP/info_item_free_lock"));
        pass.Close();
        Assert.True(pass.IsClosing);

        (int Coins, int Gems, bool IsStamped) Take(Node gift)
        {
            var (coins, gems) = (GameConstan.GetCoin(), GameConstan.GetGem());
            var view = road.FindFirst<ScrollView>()!;
            view.Offset = gift == finale ? view.Range : 0;
            Step(1);
            Tap(gift as Button ?? gift.FindFirst<Button>(), 1);
            CloseBoxes(1);
            return (GameConstan.GetCoin() - coins, GameConstan.GetGem() - gems, IsStamped(gift));
        }

        static bool IsStamped(Node gift) => gift.FindAll<Picture>().Any(static picture => picture.Source == "festive/check-stamp");
    }

    [Fact]
    public void TheFinaleHoldsWhatTheNewestTablesSay()
    {
        Table.SeasonPass_LastGift.Value.Add(new() { TypeReward = $"{(int)REWARD_TYPE.Card},{(int)REWARD_TYPE.Gems}", CountReward = "5,7" });
        Assert.Equal((5, 100), (Prize.Total(Season.Gifts(31, isPaid: true), REWARD_TYPE.Card), Prize.Total(Season.Gifts(31, isPaid: true), REWARD_TYPE.Gems)));
        ConnectDB.LoadDataGame();
        Assert.DoesNotContain(Season.Gifts(31, isPaid: true), static gift => gift.Kind == REWARD_TYPE.Card);
    }

    /// <summary>The level's window no longer promises what the season's end has taken; a shift that has begun keeps its promise.</summary>
    [Fact]
    public void TheSeasonMayEndInTheMiddleOfALevel()
    {
        Assert.True(LevelStart.Choose(12));
        UIController.Instance.InitLevelScreen();
        Step();
        Assert.Equal(1, Tags);
        Season.BeginShift();
        Time.Advance(TimeSpan.FromDays(30));
        Step();
        Assert.Equal((0, 2), (Tags, Season.WinShift()));
    }

    /// <summary>The warning names just that.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GivingUpCostsWhatTheNextTryNoLongerBrings(bool isSuperHard)
    {
        Assert.True(LevelStart.Choose(12));
        GameSetting.isSuperHard = isSuperHard;
        for (var shift = 1; shift <= 3; shift++)
        {
            Season.BeginShift();
            var (promised, stake) = (GameSetting.PointPlusTag, Season.AtStake);
            Season.LoseShift(isLeft: true);
            Assert.Equal((shift < 3, promised - stake), (stake > 0, Season.Points() ?? 0));
        }
    }

    private static int Tags => LevelScreen.instance!.Node.FindAll<Picture>().Count(static picture => picture.Source == PointSeasonPass.Icon && picture.IsAwake);

    [Fact]
    public void AfterThirtyDaysNothingCountsAndWhatWasReachedIsPaidOnce()
    {
        ConnectDB.LoadDataGame();
        PointSeasonPass.Point = CostOf(3);
        Season.Take(0, isPaid: false);
        Time.Advance(TimeSpan.FromDays(30));
        Assert.Equal(0, Play(12, 'W'));
        var coins = GameConstan.GetCoin();
        ConnectDB.LoadDataGame();
        var missed = Enumerable.Range(1, 3).Sum(static step => Prize.Total(Season.Gifts(step, isPaid: false), REWARD_TYPE.Coins));
        Assert.Equal(coins + missed, GameConstan.GetCoin());
        // A clock that is set back opens nothing again.
        Time.AdjustTime(Time.GetUtcNow().AddDays(-5));
        Assert.Empty(Season.Take(3, isPaid: false));
    }

    /// <summary>By these names the log tells apart what was taken on the road, at its end, and too late.</summary>
    [Theory]
    [InlineData(3, 1, "Season")]
    [InlineData(31, 1, "GiftSSp")]
    [InlineData(3, 30, "ReawrdSSP")]
    public void LivesAreNotedUnderTheNameOfTheirPlace(int step, int day, string place)
    {
        (PointSeasonPass.Point, Season.IsBought) = (602, true);
        (Table.SeasonPass[3].TypeRewardBuy, Table.SeasonPass[3].CountRewardBuy) = ($"{(int)REWARD_TYPE.Heart}", "1");
        Table.SeasonPass_LastGift.Value[0].TypeReward = $"{(int)REWARD_TYPE.Heart}";
        GameConstan.AddHeart(-3, "");
        Time.Advance(TimeSpan.FromDays(day));
        Season.PayForgotten();
        Season.Take(step, isPaid: true);
        Assert.Contains(
            LocalTrace.Recent,
            line => line is { Name: "resource" } && line["currency"] is "Heart" && line["itemType"] is string type && type == place);
    }

    /// <summary>Levels bring points for thirty days, and as long the gifts can be reached. February has fewer.</summary>
    [Theory]
    [InlineData("2027/02/01 12:00:00")]
    [InlineData("2026/05/20 12:00:00")]
    public void TheButtonStaysAsLongAsTheSeason(string start)
    {
        DataManager.GetDataModel().dataSeasonPass.SSP_TIME_START = start;
        Assert.True(GameSetting.TryParseExactFormat(start, out var begin));
        var button = MapButtons.All.Single(static line => line.Name == "season");
        foreach (var day in (double[])[1, 27.9, 28.1, 29.9, 30.1])
        {
            Time.AdjustTime(new DateTimeOffset(begin.AddDays(day), TimeSpan.Zero));
            // The map does so whenever it opens.
            Season.Begin();
            Assert.Equal((day < 30, day < 30, day < 30), (Season.IsRunning, button.IsThere, Season.Left > TimeSpan.Zero));
        }
    }

    [Fact]
    public void AFinaleThatWaitsHasABadgeUntilItIsTaken()
    {
        Season.IsBought = true;
        PointSeasonPass.Point = 602;
        for (var step = 0; step <= 30; step++)
        {
            Assert.True(Season.HasGifts);
            Season.Take(step, isPaid: true);
            Season.Take(step, isPaid: false);
        }
        Assert.True(Season.HasGifts);
        Season.Take(31, isPaid: true);
        Assert.False(Season.HasGifts);
    }

    /// <summary>The payment was made in time, its delivery comes after the forgotten gifts were paid.</summary>
    [Fact]
    public void APassThatArrivesLateStillPaysWhatWasReached()
    {
        ConnectDB.LoadDataGame();
        PointSeasonPass.Point = CostOf(1);
        Time.Advance(TimeSpan.FromDays(31));
        ConnectDB.LoadDataGame();
        var gems = GameConstan.GetGem();
        var golden = Season.Gifts(0, isPaid: true).Concat(Season.Gifts(1, isPaid: true))
            .Where(static gift => gift.Kind == REWARD_TYPE.Gems)
            .Sum(static gift => gift.Amount);
        Packs.SeasonPass.Bought!("");
        Packs.SeasonPass.Bought!("");
        Assert.True(golden > 0);
        Assert.Equal(gems + golden, GameConstan.GetGem());
    }

    /// <summary>Four seconds after a tap on a gift that is still to come.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(300, false)]
    public void WhatIsSaidOfAGiftStaysUntilTheRoadMovesOn(float way, bool isThere)
    {
        UIController.Instance.InitSSP();
        Step(2);
        var road = App.Stage.Root.FindFirst<SeasonRoad>()!;
        road.Items[3].Free.Tapped!();
        Step(1);
        road.FindFirst<ScrollView>()!.ScrollTo(way);
        Step(3);
        Assert.Equal(isThere, App.Stage.Root.FindFirst<UIWarningHandle>() is { Node.IsAwake: true });
    }

    /// <summary>
    /// The road is closed behind the last level that was reached.
    /// A new one opens it before the player's eyes; points on the way to the finale don't.
    /// </summary>
    [Theory]
    [InlineData(8, 0, 7, "13/14")]
    [InlineData(30, 0, 29, "23/24")]
    [InlineData(30, 5, 30, "5/32")]
    public void TheLockMovesOnWithEachNewLevel(int level, int more, int shown, string points)
    {
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialSSP);
        PointSeasonPass.Point = CostOf(level) + more - 1;
        ConnectDB.SetLevelSSPFirstPlay();
        PointSeasonPass.PlusPoint(1);
        UIController.Instance.InitSSP();
        Step(0.2f);
        var road = App.Stage.Root.FindFirst<SeasonRoad>()!;
        Assert.Equal((shown, points), (LastOpen(), App.Stage.Root.FindFirst<LoadingBar>()!.Text));
        Step(6);
        var last = road.Items.Last(static item => item.FindFirst<Picture>()!.Source == PointSeasonPass.Icon);
        Assert.Equal((level, level, $"{more}"), (LastOpen(), last.ID, App.Stage.Root.FindFirst<LoadingBar>()!.Text.Split('/')[0]));

        int LastOpen() => road.Items.Last(item => item.StagePosition.X < road.Gate.X).ID;
    }

    /// <summary>Also where several shifts have led past the last level.</summary>
    [Theory]
    [InlineData(false, 6)]
    [InlineData(true, 11)]
    public void TheWayToTheFinaleOpensBeforeThePlayersEyes(bool isFurther, float seconds)
    {
        ConnectDB.LoadDataGame();
        var goal = PointSeasonPass.Finale!.Point;
        var last = isFurther ? goal + 1 : 1;
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialSSP);
        PointSeasonPass.Point = CostOf(30) + goal - last;
        ConnectDB.SetLevelSSPFirstPlay();
        PointSeasonPass.PlusPoint(last);
        UIController.Instance.InitSSP();
        Step(0.2f);
        var gate = App.Stage.Root.FindFirst<SeasonGate>()!;
        Assert.True(gate.IsActive);
        Step(seconds);
        Assert.Equal((false, $"{goal}/{goal}"), (gate.IsActive, App.Stage.Root.FindFirst<LoadingBar>()!.Text));
        var finale = App.Stage.Root.FindFirst<LastGiftSSP>()!;
        Assert.Equal((true, PointSeasonPass.Finale.Prizes.Length), (finale.StagePosition.X < 640, finale.FindAll<Column>().Count()));
        // Nor is it news after the next start.
        ConnectDB.LoadDataGame();
        PointSeasonPass.PlusPoint(2);
        Assert.False(PointSeasonPass.isUnlockNextLevel);
    }

    /// <summary>The map opens the pass for what is new: the last level, the first points behind it, and the finale, each once.</summary>
    [Fact]
    public void WhatWasReachedBeforeTheStartIsNoNews()
    {
        ConnectDB.LoadDataGame();
        PointSeasonPass.Point = CostOf(30) - 1;
        Assert.Equal([true, true, false, false, true, false], new[] { 1, 1, 1, 1, PointSeasonPass.Finale!.Point - 3, 1 }.Select(IsNewsAfterAStart));

        static bool IsNewsAfterAStart(int points)
        {
            Game.Data.Until.NextPlayer.Comes();
            ConnectDB.LoadDataGame();
            PointSeasonPass.PlusPoint(points);
            return PointSeasonPass.isUnlockNextLevel;
        }
    }

    [Fact]
    public void NoGiftIsMissingWhileTheRoadRunsBack()
    {
        UIController.Instance.InitSSP();
        Step(2);
        var road = App.Stage.Root.FindFirst<SeasonRoad>()!;
        var view = road.FindFirst<ScrollView>()!;
        view.ScrollTo(view.Range);
        Step(3);
        view.ScrollTo(0);
        for (var frame = 0; frame < 30; frame++)
        {
            Step(1 / 60f);
            Assert.All(road.Items, item => Assert.True(item.Free.IsActive || item.X - view.Offset < 200));
        }
    }

    /// <summary>A newer one may come while the program runs: the gift of an old step lay in the finale's place.</summary>
    [Fact]
    public void AShorterSeasonEndsWithItsOwnFinale()
    {
        Fresh.Start(Folder, Time);
        ConnectDB.LoadDataGame();
        UseDownloads();
        Download("SeasonPass", """{ "0": { "ID": 0 }, "1": { "ID": 1, "Point": 3 } }""");
        Download("SeasonPass_LastGift", """[{ "ID": 31, "Point": 3, "TypeReward": "15", "CountReward": "77" }]""");
        ConnectDB.LoadDataGame();
        Assert.Equal([(REWARD_TYPE.Gems, 77)], Season.Gifts(2, isPaid: true));
        PointSeasonPass.Point = 3 + 3;
        Assert.True(PointSeasonPass.IsFinaleReached);
    }

    /// <summary>A newer table may come midway, and an older one again: what was taken stays taken, and what waits still waits.</summary>
    [Theory]
    [InlineData(2, false, 31, 33)]
    [InlineData(2, true, 31)]
    [InlineData(-2, false, 29)]
    [InlineData(-2, true)]
    public void ThePassMayGetLongerOrShorter(int more, bool isFinaleTaken, params int[] waiting)
    {
        var rows = Table.SeasonPass.Value;
        Season.IsBought = true;
        PointSeasonPass.PlusPoint(602);
        foreach (var step in rows.Keys) Season.Take(step, isPaid: true);
        // Saves have it under this name.
        if (isFinaleTaken) DataManager.GetDataModel().dataSeasonPass.SetString("SSP_CLAIM_BUY_31", "CLAIMED");

        Table.SeasonPass.Value = Enumerable.Range(0, rows.Count + more).ToDictionary(static step => step, step => rows[Math.Min(step, 30)]);
        Assert.Equal(waiting, TakeAll());
        Table.SeasonPass.Value = rows;
        Assert.Empty(TakeAll());

        static int[] TakeAll() => [.. Enumerable.Range(0, PointSeasonPass.FinaleLevel + 1).Where(static step => Season.Take(step, isPaid: true).Count > 0)];
    }

    [Theory]
    [InlineData(29, false)]
    [InlineData(31, false)]
    [InlineData(31, true)]
    public void WhatWasReachedInAnEndedSeasonIsPaidOnce(int daysAgo, bool isBought)
    {
        // It pays what the tables say, for they are read anew.
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        var season = DataManager.GetDataModel().dataSeasonPass;
        // He has come to its third step.
        season.SSP_POINT = Enumerable.Range(1, 3).Sum(static step => Table.SeasonPass.Value[step].Point);
        season.SSP_TIME_START = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(-daysAgo));
        if (isBought) season.SSP_PURCHASE = "OK";
        var coins = GameConstan.GetCoin();
        if (daysAgo > 30) coins += Gifts(isPaid: false) + (isBought ? Gifts(isPaid: true) : 0);

        ConnectDB.LoadDataGame();
        ConnectDB.LoadDataGame();

        Assert.Equal(coins, GameConstan.GetCoin());

        static int Gifts(bool isPaid) => Enumerable.Range(0, 4).Sum(step => Prize.Total(Season.Gifts(step, isPaid), REWARD_TYPE.Coins));
    }

    private static int CostOf(int level) => Enumerable.Range(0, level + 1).Sum(PointSeasonPass.GetPoinLevel);

    private static int Play(int level, char end)
    {
        GameSetting.Num_Levels = level;
        GameManage.Phase = ShiftPhase.Open;
        Season.BeginShift();
        if (end is 'L' or 'M') Defeat.Charge(isLeft: end == 'M');
        return end == 'W' ? Season.WinShift() : 0;
    }
}
