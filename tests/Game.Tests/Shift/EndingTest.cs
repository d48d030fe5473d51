namespace Zestova.Game.Tests.Shift;

public sealed class EndingTest : ShiftTest
{
    /// <summary>One guest is served at once. The goal is what he brings, or one more.</summary>
    [Theory]
    [InlineData(Goals.Coins, 0, ShiftPhase.Won)]
    [InlineData(Goals.Coins, 1, ShiftPhase.Missed)]
    [InlineData(Goals.Dishes, 0, ShiftPhase.Won)]
    [InlineData(Goals.Dishes, 1, ShiftPhase.Missed)]
    [InlineData(Goals.Likes, 0, ShiftPhase.Won)]
    [InlineData(Goals.Likes, 1, ShiftPhase.Missed)]
    public void TheGoalDecides(int type, int more, ShiftPhase expected)
    {
        Open("2", () => GameSetting.Type_Level = type);
        GameSetting.GOAL = more + type switch { Goals.Coins => Common.GetPrice(1, 2), Goals.Dishes => 1, _ => 2 };
        Seat(1);
        Serve(2);
        Until(static () => GameManage.HasStopped);
        Assert.Equal(expected, GameManage.Phase);
        Assert.Equal(expected == ShiftPhase.Won, TopBar.instance!.Node.FindAll<Picture>().Any(static bar => bar.Source == "kitchen1/hud/goal-fill-done"));
        if (expected == ShiftPhase.Missed) Manage.InitGameLose(IShift.GoalMissed);
        // The kitchen's tune would play on under the jingle.
        Wait(1);
        // The upgrades, to which a loss may lead, have a tune of their own.
        Assert.Equal((false, 0), (AudioManage.instance.Music.IsPlaying, Audio.GetVolume(Audio.Music)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ALevelWithoutGuestsOrSecondsIsNotWon(int mode)
    {
        Open("2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.GOAL) = (mode, 0, 0));
        Wait(1);
        Assert.Equal(ShiftPhase.Open, GameManage.Phase);
    }

    /// <summary>The last guest needn't have reached the door: he walks on behind the result. But all that he paid and liked was seen before.</summary>
    [Theory]
    [InlineData(Goals.Coins, 0, 1)]
    [InlineData(Goals.Dishes, 0, 1)]
    [InlineData(Goals.Likes, 0, 99)]
    [InlineData(Goals.Coins, 1, 1)]
    [InlineData(Goals.Dishes, 1, 99)]
    [InlineData(Goals.Likes, 1, 99)]
    public void NobodyWaitsForTheLastGuestToReachTheDoor(int type, int mode, int goal)
    {
        Open("2, 2, 2", () => (GameSetting.Type_Level, GameSetting.Mode_Level, GameSetting.GOAL) = (type, mode, goal));
        GameData.OnSetLevelUnlock(1, 10);
        if (mode == 1) GameSetting.CUS_NUM = 60;
        // The one in the middle has the longest way.
        var guest = Seat(3).MaxBy(static guest => guest.IndexLine)!;
        for (var served = 0; served < 3; served++) Assert.True(Serve(2));
        if (mode == 1) GameSetting.CUS_NUM = 1;
        Until(static () => GameManage.HasStopped);
        Assert.Contains(TopBar.instance!.Node.FindAll<Label>(), label => label.Text == $"{GameSetting.GoalScore}/{goal}");
        Assert.NotEqual(CustomerPhase.Away, guest.Phase);
        var place = guest.Node.X;
        Wait(0.5f);
        Assert.InRange(MathF.Abs(guest.Node.X - place), 100, 200);
        Until(() => guest.Phase == CustomerPhase.Away, 3);
    }

    /// <summary>A broken rule ends the shift at once, but only the rule of the level.</summary>
    [Theory]
    [InlineData(Goals.NoBin, true, false, false)]
    [InlineData(Goals.NoBurning, false, true, false)]
    [InlineData(Goals.NobodyLeaves, false, false, true)]
    public void TheRuleMustNotBeBroken(int condition, bool isBinUsed, bool isBurnt, bool isHungry)
    {
        Open("2, 2", () => GameSetting.Condition_Level = condition);
        Seat(1);
        var broken = GameSetting.BrokenRules;
        (broken[Goals.NoBin], broken[Goals.NoBurning], broken[Goals.NobodyLeaves]) = (!isBinUsed, !isBurnt, !isHungry);
        Wait(1);
        Assert.False(GameManage.HasStopped);
        (broken[Goals.NoBin], broken[Goals.NoBurning], broken[Goals.NobodyLeaves]) = (isBinUsed, isBurnt, isHungry);
        Wait(0.2f);
        Assert.Equal((ShiftPhase.RuleBroken, true), (GameManage.Phase, GameSetting.isOnPause));
    }

    /// <summary>Where nothing may burn, the pan in which something did stays bright while all else gets dark.</summary>
    [Fact]
    public void ThePanThatBrokeTheRuleIsSeen()
    {
        Open("2, 2", () => GameSetting.Condition_Level = Goals.NoBurning);
        var pan = Shift.Stations.First(static station => station.Station is Pan);
        pan._clock!.IsOn = true;
        Until(static () => GameManage.Phase == ShiftPhase.RuleBroken);
        var bar = TopBar.instance!.Node;
        Assert.Equal(pan.Node.StagePosition, bar.ToStage(bar.FindFirst<Spotlight>()!.Holes.Single().Center));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTaskToBurnNothingCountsNoWinWithABurntPan(bool isBurnt)
    {
        Open("2, 2");
        var pan = Shift.Stations.First(static station => station.Station is Pan)._clock!;
        pan.IsOn = isBurnt;
        if (isBurnt) Until(() => pan.Phase == ClockPhase.Burnt);
        Manage.TestButton(1);
        Assert.Equal((isBurnt ? 0 : 1, 1), (Deeds.GetScore((int)Deed.WinWithoutBurning), Deeds.GetScore((int)Deed.WinLevel)));
    }

    /// <summary>The second chance is on its way, and a tester wants to win: one of them comes, not both.</summary>
    [Fact]
    public void ABrokenRuleCanNoLongerBeWon()
    {
        Open("2, 2", () => GameSetting.Condition_Level = Goals.NoBin);
        GameSetting.BrokenRules[Goals.NoBin] = true;
        Wait(0.5f);
        Manage.TestButton(1);
        Wait(5);
        Assert.Equal((ShiftPhase.RuleBroken, true), (GameManage.Phase, ContinueOffer.Open is not null));
    }

    [Theory]
    [InlineData(500)]
    [InlineData(5)]
    public void AShiftThatATesterWinsPaysWhatItsBoardShows(int goal)
    {
        Open("2, 2", () => GameSetting.GOAL = goal);
        var guest = Seat(1)[0];
        Serve(2);
        Wait(1);
        Manage.TestButton(1);
        // His order goes with him.
        Assert.False(guest.StatusObj.Node.IsActive);
        var won = Manage.Win();
        Assert.Equal((goal, goal), (won.Coins, won.Food + won.Tips + won.Combo));
    }

    /// <summary>A counter may still be in view from a booster's window when the win is paid.</summary>
    [Fact]
    public void CoinsAndGemsOfAWinAreCountedWhenTheyLand()
    {
        Open("2", static () => (GameSetting.GOAL, GameSetting.Bonus3Star) = (500, 2));
        var before = Counted();
        Manage.TestButton(1);
        var paid = (GameConstan.GetCoin(), GameConstan.GetGem());
        Assert.Equal((before.Coins + 500, before.Gems + 2), paid);
        for (var tenths = 0; tenths < 50; tenths++)
        {
            Assert.Equal((tenths, before), (tenths, Counted()));
            Step(0.1f);
        }
        GameWin.Instance!.Close();
        Step(0.2f);
        Assert.Equal(before, Counted());
        Step(2);
        Assert.Equal(paid, Counted());

        static (int Coins, int Gems) Counted() =>
            (GameConstan.GetCoin() - OnItsWay.Of(REWARD_TYPE.Coins), GameConstan.GetGem() - OnItsWay.Of(REWARD_TYPE.Gems));
    }

    [Fact]
    public void WhoWaitsTooLongLeavesHungry()
    {
        Open("2", () => GameSetting.TIME_CUS = 5);
        var guest = Seat(1)[0];
        Wait(4.9f);
        Assert.False(GameSetting.BrokenRules[Goals.NobodyLeaves]);
        Wait(0.3f);
        Assert.Equal((true, 1), (GameSetting.BrokenRules[Goals.NobodyLeaves], Deeds.GetScore((int)Deed.KeepGuestWaiting)));
        Until(() => guest.Phase == CustomerPhase.Away, 5);
        Assert.All(Manage.lstBar, bar => Assert.False(bar.IsLock));
    }

    /// <summary>
    /// Time is up while one was served, one waits and one walks in. All leave, and something burns meanwhile, which must not happen in this level.
    /// With more time all four seats are free, and nothing else is to be paid.
    /// </summary>
    [Fact]
    public void MoreTimeFindsFourFreeSeats()
    {
        Open("2, 3, 3", () =>
            (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.TimeCreateCustomer, GameSetting.GOAL, GameSetting.Condition_Level) =
                (1, 30, 3, 500, Goals.NoBurning));
        Until(() => Shift.Customers.Count == 3);
        Assert.Equal([true, true, false], Shift.Customers.Select(guest => guest.IsSeated));
        Serve(2);
        GameSetting.CUS_NUM = 1;
        Until(static () => GameManage.Phase == ShiftPhase.TimeUp);
        GameSetting.BrokenRules[Goals.NoBurning] = true;
        Until(static () => GameManage.HasStopped);

        Assert.Empty(Shift.Customers);
        Assert.All(Manage.lstBar, bar => Assert.False(bar.IsLock));
        Assert.Equal(Common.GetPrice(1, 2), GameSetting.Coin_New_DW);

        Manage.GoOn(30);
        Seat(4);
        Assert.False(GameManage.HasStopped);
    }

    /// <summary>Where nothing may burn, also if something did while the last guests left.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatCooksGoesOnCookingWithMoreTime(bool isBurnt)
    {
        Open("2, 2", static () => GameSetting.Condition_Level = Goals.NoBurning);
        var clock = Shift.Stations.First(static station => station.Station is Pan)._clock!;
        clock.IsOn = true;
        Wait(0.5f);
        GameSetting.OnPauseGame();
        GameSetting.BrokenRules[Goals.NoBurning] = isBurnt;
        Manage.GoOn(3);
        Assert.Equal(0.5f, clock.time, 0.2f);
    }

    /// <summary>
    /// The last dish is given in the frame in which time runs out: it arrives all the same, and nobody lingers over it.
    /// What it has brought is seen before the shift ends, also a tip that lies on the counter when the guest is through the door.
    /// </summary>
    [Theory]
    [InlineData(Goals.Likes)]
    [InlineData(Goals.Coins)]
    public void ADishGivenAtTheLastMomentArrives(int type)
    {
        Open("2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Type_Level, GameSetting.GOAL) = (1, 60, type, 2));
        GameData.OnSetLevelUnlock(1, 10);
        var guest = Seat(1)[0];
        var now = GameSetting.CUS_NUM;
        Until(() => GameSetting.CUS_NUM < now);
        GameSetting.CUS_NUM = 1;
        Wait(0.9f);
        Manage.ServeCustomer(2, default);
        Shift.Step(0.1f);
        Assert.Equal((ShiftPhase.TimeUp, CustomerPhase.Paying), (GameManage.Phase, guest.Phase));
        Until(static () => GameManage.HasStopped, 4);
        Assert.Equal((ShiftPhase.Won, 1), (GameManage.Phase, DataManager.GetDataAchievement().GetScoreAchiment(Achievements.ServedGuests)));
        Assert.Contains(TopBar.instance!.Node.FindAll<Label>(), static label => label.Text == $"{GameSetting.GoalScore}/2");
    }

    /// <summary>
    /// The same for a guest who waits for more: he leaves in that frame, and his dish counts for the day's tasks, too.
    /// The board says what he has paid, and the result needn't wait until he is through the door.
    /// </summary>
    [Theory]
    [InlineData(Goals.Coins)]
    [InlineData(Goals.Dishes)]
    public void ADishForWhoLeavesAtTheLastMomentIsCounted(int type)
    {
        Open("2 3", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Type_Level, GameSetting.GOAL) = (1, 60, type, 1));
        var guest = Seat(1)[0];
        var now = GameSetting.CUS_NUM;
        Until(() => GameSetting.CUS_NUM < now);
        GameSetting.CUS_NUM = 1;
        Wait(0.9f);
        Manage.ServeCustomer(2, default);
        Shift.Step(0.1f);
        Assert.Equal((ShiftPhase.TimeUp, CustomerPhase.Leaving, 1), (GameManage.Phase, guest.Phase, Deeds.GetScore((int)Deed.ServeDish)));
        Until(static () => GameManage.HasStopped);
        Assert.Contains(TopBar.instance!.Node.FindAll<Label>(), static label => label.Text == $"{GameSetting.GoalScore}/1");
        Assert.NotEqual(CustomerPhase.Away, guest.Phase);
    }

    /// <summary>Whoever is still in the street then turns round, and the result doesn't wait for him.</summary>
    [Fact]
    public void NobodyComesInFromTheStreetWhenTimeIsUp()
    {
        Open("2", static () => (GameSetting._modeMoveCus, GameSetting.Mode_Level, GameSetting.CUS_NUM) = (ModeMove.MOVE_OUTDOOR, 1, 60));
        Until(() => Shift.Customers is [{ Phase: CustomerPhase.Outside }]);
        GameSetting.CUS_NUM = 1;
        Until(static () => GameManage.HasStopped, 2);
        Assert.All(Manage.lstBar, static bar => Assert.False(bar.IsLock));
    }

    [Fact]
    public void TheClockEndsTheShift()
    {
        Open("2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 60));
        var clock = TopBar.instance!.IconTypeLevel;
        var hurries = clock.Get<EffectClock>()!;
        Wait(1);
        Assert.Equal((59, "59", false), (GameSetting.CUS_NUM, clock.Parent!.FindFirst<Label>()!.Text, hurries.IsOn));
        Wait(58.5f);
        Assert.Equal((false, true), (GameManage.HasStopped, hurries.IsOn));
        Until(static () => GameManage.HasStopped, 6);
        Assert.Contains(TopBar.instance.Node.FindAll<Picture>(), static sign => sign.Source == "kitchen1/hud/sign-closed");
    }

    /// <summary>The first tip is explained a second after it was paid, and meanwhile time may be up: the board waits until the chef was heard.</summary>
    [Fact]
    public void TheBoardDoesNotOpenBehindTheChef()
    {
        Open("2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.GOAL) = (1, 60, 1), hasTutorials: true);
        GameData.OnSetLevelUnlock(1, 10);
        Seat(1);
        var second = GameSetting.CUS_NUM;
        Until(() => GameSetting.CUS_NUM < second);
        GameSetting.CUS_NUM = 1;
        Wait(0.8f);
        Serve(2);
        Until(static () => TutorialManage.IsRunning, 2);
        Wait(8);
        Assert.Equal(ShiftPhase.TimeUp, GameManage.Phase);
        App.Stage.Input.Tap(Vector2.Zero);
        Until(static () => GameManage.Phase == ShiftPhase.Won, 2);
    }

    /// <summary>The old shift is still there while the new one loads, and its clock a moment before the next second.</summary>
    [Fact]
    public void BeginningAgainGivesAllTheTimeBack()
    {
        Open("2", static () =>
        {
            GameSetting.IDWorldMap = 1;
            Assert.Equal((true, true), (LevelStart.Choose(5), GameSetting.IsTimed));
        });
        Wait(2.7f);
        UIGameplayManager.Instance!.onShowGamePause();
        Step(1);
        Tap(ButtonWith("ui/restart"), 3);
        Assert.Equal((true, GameSetting.CacheTarget), (GameSetting.IsTimed, GameSetting.CUS_NUM));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AShiftLeadsBackToAMap(int world)
    {
        Open("2");
        GameSetting.IDWorldMap = world;
        UIGameplayManager.Instance!.CheckBackMap();
        Until(static () => Scenes.Current?.Name != "Gameplay", 20);
        Assert.Equal($"Map{world}", Scenes.Current?.Name);
    }

    /// <summary>The shift stands still in both places, and the log has to tell them apart.</summary>
    [Theory]
    [InlineData(true, "GameLose")]
    [InlineData(false, "Gamepause")]
    public void TheLogKnowsWhereABoosterWasBought(bool isLost, string place)
    {
        Open("2");
        GameData.OnSetLevelUnlock(1, 20);
        AddGems(100);
        if (isLost) Manage.TestButton(2);
        else UIGameplayManager.Instance!.onShowGamePause();
        Assert.True(GameSetting.isOnPause);
        UIController.Instance.Node.AddChild(new ItemShopBoost(Booster.DoubleCoins, 500)).FindFirst<TextButton>()!.Tap();
        Assert.Contains($"Location={place} ", LocalTrace.Recent.Last(static line => line.Name == "Buy_Boost").ToString(), StringComparison.Ordinal);
    }

    /// <summary>The music has stopped with the shift. Past an offer, too, the map has its own.</summary>
    [Fact]
    public void TheMapIsHeardAfterAnOffer()
    {
        Open("2");
        GameSetting.IDWorldMap = 1;
        AudioManage.instance.Music.Stop();
        var offer = Templates.Create<OfferPopup>("Prefabs/WelcomePack", UIController.Instance.Node)!;
        offer.Closed = UIGameplayManager.Instance!.Loading;
        Step(1);
        offer.Close();
        Until(static () => Scenes.Current?.Name != "Gameplay", 20);
        Assert.Equal((true, 0), (AudioManage.instance.Music.IsPlaying, Audio.GetVolume(Audio.Music)));
    }

    /// <summary>It was back for a moment when the offer closed, without its buttons.</summary>
    [Fact]
    public void TheBoardOfAWonLevelGoesWhenAnOfferComes()
    {
        Open("2");
        GameData.OnSetLevelUnlock(1, 30);
        Manage.TestButton(1);
        for (var i = 0; i < 100 && GameWin.Instance is null; i++) Step(0.1f);
        Step(4);
        (GameSetting.IDWorldMap, GameSetting.IDRestaurant, GameSetting._showSP, GameSetting._showRate) = (1, 2, GameSetting.SP_Num, 0);
        GameWin.Instance!.Close();
        for (var i = 0; i < 50 && !SalePopup.IsOpen; i++) Step(0.1f);
        Step(0.5f);
        Assert.Equal(0, GameWin.Instance.Node.FindFirst<WinRibbon>()!.Parent!.Opacity);
    }

    /// <summary>At once in a new restaurant, then after every fourth shift: the next of the three as soon as one was bought or has run out.</summary>
    [Fact]
    public void EveryFourthShiftEndsWithAnOffer()
    {
        Pack[] packs = [Packs.Welcome, Packs.SuperWelcome, Packs.Mega];
        var offered = new List<string>();
        for (var shift = 1; shift <= 17; shift++)
        {
            Open("2");
            GameSetting.SP_Num = 4;
            GameData.OnSetLevelUnlock(1, 30);
            (GameSetting.IDWorldMap, GameSetting.IDRestaurant) = (1, 2);
            if (shift % 2 == 0) WinResult.Pay();
            else Defeat.Charge();
            UIGameplayManager.Instance!.CheckShowWelcomePack();
            if (App.Stage.Root.FindFirst<OfferPopup>() is { } offer) offered.Add($"{shift} {offer.GetType().Name}");
            if (shift == 5) packs[0].Bought!("2");
            if (shift == 9) Time.Advance(TimeSpan.FromHours(49));
            if (shift == 13) packs[2].Bought!("2");
            // The way to the map comes to its end.
            Step(5);
        }
        Assert.Equal(["1 IAPManagerStarterPack", "5 IAPManagerStarterPack", "9 UISpecialOfferHandle", "13 IAPManagerMegaPack"], offered);
        // Whoever has seen all of them gets to the map without one.
        Assert.Equal("Map1", Scenes.Current?.Name);
    }

    /// <summary>Its price lies where "Continue" was a moment ago.</summary>
    [Fact]
    public void WhoeverTapsOnAfterAShiftBuysNothing()
    {
        Open("2");
        Services.Add(new SkeletonIRVExample());
        GameSetting.IDWorldMap = 1;
        var offer = Templates.Create<OfferPopup>("Prefabs/WelcomePack", UIController.Instance.Node)!;
        foreach (var asksForMoney in new[] { false, true })
        {
            Step(0.5f);
            Tap(offer.Node.FindAll<TextButton>().Last(), 0.5f);
            Assert.Equal(asksForMoney, App.Stage.Root.FindFirst<PracticePurchase>() is not null);
        }
    }

    /// <summary>Its life is paid: whoever closes the game on the way to the map, or over an offer there, pays no second one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AShiftThatIsLeftCostsOneLife(bool isLost)
    {
        Open("2");
        if (isLost)
        {
            Manage.InitGameLose(IShift.GoalMissed);
            App.Stage.Root.FindFirst<LevelFailed>()!.BackMap();
        }
        else
        {
            PauseGameControll.BackWorldMap();
        }
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal(4, GameConstan.GetHeart());
    }

    [Fact]
    public void ALostShiftIsSettledAlsoWhereItsScreenIsMissing()
    {
        Open("2");
        Templates.Clear();
        Manage.InitGameLose(IShift.GoalMissed);
        Assert.Equal((ShiftPhase.Lost, 4), (GameManage.Phase, GameConstan.GetHeart()));
    }

    /// <summary>Whoever leaves a shift and doesn't come back has lost a life; a shift that was won is over.</summary>
    [Theory]
    [InlineData(3, false, 2)]
    [InlineData(0, false, 0)]
    [InlineData(3, true, 3)]
    public void AShiftInTheBackgroundHoldsALife(int lives, bool isWon, int held)
    {
        Open("2");
        GameConstan.SetHeart(lives);
        GameManage.Phase = isWon ? ShiftPhase.Won : ShiftPhase.Open;
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal(held, GameConstan.GetHeart());
        TopBar.instance!.OnApplicationPause(false);
        Assert.Equal(lives, GameConstan.GetHeart());
        // Only whoever didn't come back hears of a lost life, and once. Nor is today's task done that asks for one.
        Assert.Equal((false, 0), (TopBar.TellOfLostLife(), Deeds.GetScore((int)Deed.LoseLife)));
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal((held < lives, false), (TopBar.TellOfLostLife(), TopBar.TellOfLostLife()));
    }

    /// <summary>
    /// The last guest is on his way out: whoever closed the game then, or minimised it and closed it there, had lost the level and a life.
    /// The chef may be about to explain the first tip, or a screen lie over the shift.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void WhatIsWonIsThePlayersWheneverHeClosesTheGame(bool isExplained, bool isCovered)
    {
        Open("2", static () => GameSetting.GOAL = 1, isExplained);
        GameData.OnSetLevelUnlock(1, 10);
        Seat(1);
        Serve(2);
        if (isExplained) Until(static () => TutorialManage.IsRunning, 2);
        if (isCovered) GameSetting.OnPauseGame();
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal((ShiftPhase.Won, 1, 5), (GameManage.Phase, DataManager.GetLevelStage(1, GameSetting.Num_Levels), GameConstan.GetHeart()));
        Assert.Equal((false, 1), (TutorialManage.IsRunning, DataManager.GetDataAchievement().GetScoreAchiment(Achievements.ServedGuests)));
    }

    /// <summary>
    /// Quick service is on its way to the last guests: whoever closed the game then, or minimised it and closed it there, had lost the level and a life.
    /// A shift that isn't won by it, or to which somebody is still to come, waits for whoever comes back.
    /// </summary>
    [Theory]
    [InlineData(1, ShiftPhase.Won, 5)]
    [InlineData(2, ShiftPhase.Open, 4)]
    [InlineData(9999, ShiftPhase.Open, 4)]
    public void QuickServiceArrivesBeforeTheGameCloses(int goal, ShiftPhase phase, int lives)
    {
        Open("2 3, 2, 3", () =>
        {
            (GameSetting.GOAL, DataManager.m_DataCurrency.Boost4) = (goal, 1);
            GameSetting.SetTutorial("TUTORIAL_BOOST_4", 1);
            if (goal == 1) GameSetting.CUS_NUM = 2;
        });
        Seat(2);
        BoostGameplay.Instance!.UsingBoost4();
        Wait(0.2f);
        AudioManage.instance.OnApplicationPause(true);
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal((phase, 3, lives), (GameManage.Phase, GameSetting.Current_Dishes, GameConstan.GetHeart()));
        AudioManage.instance.OnApplicationPause(false);
        TopBar.instance.OnApplicationPause(false);
        Assert.Equal((phase == ShiftPhase.Open, 5), (GameSetting.isPauseGame, GameConstan.GetHeart()));
        PauseGameControll.Instance?.ContinusGame();
        Wait(1);
        Assert.Equal(3, GameSetting.Current_Dishes);
    }

    [Fact]
    public void NobodyWithAllLivesHearsOfALostOne()
    {
        Open("2");
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal(4, GameConstan.GetHeart());
        GameConstan.SetHeart(5);
        Assert.False(TopBar.TellOfLostLife());
    }

    /// <summary>
    /// Escape goes on to the map while the button with the video is still held down:
    /// a video that began now would end with its scene, unpaid, and leave the game silent.
    /// </summary>
    [Fact]
    public void NoVideoBeginsOnTheWayToTheMap()
    {
        Open("2", static () =>
        {
            GameData.OnSetLevelUnlock(1, 20);
            (GameSetting.IDWorldMap, GameSetting.Num_Levels, GameSetting.GOAL) = (1, 12, 8);
            Services.Add(new SkeletonIRVExample());
        });
        Seat(1);
        Serve(2);
        Until(static () => GameWin.Instance is not null);
        Step(3);
        var video = Middle(GameWin.Instance!.Node.FindAll<TextButton>().First());
        App.Stage.Input.Down(video);
        Step();
        App.Stage.Input.Press(Key.Escape);
        Step(0.5f);
        App.Stage.Input.Up(video);
        Until(static () => Scenes.Current?.Name != "Gameplay", 20);
        Assert.Equal(("Map1", false, false), (Scenes.Current?.Name, AllAdsController.IsShowing, Audio.IsPaused));
    }
}
