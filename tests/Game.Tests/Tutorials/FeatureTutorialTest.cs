namespace Zestova.Game.Tests.Tutorials;

/// <summary>What is explained when it happens for the first time.</summary>
public sealed class FeatureTutorialTest : TutorialTest
{
    [Fact]
    public void WhatBurntIsThrownAwayWithTwoTapsWhileTheKitchenStandsStill()
    {
        Open(9);
        ManageRestarant.Instance!.LstItemClick[5].RestaurantAction();
        Step(12.5f);
        ManageRestarant.Instance.LstItemClick[5].RestaurantAction();
        Step(3.5f);
        var pans = ManageRestarant.Instance!.LstItemClick[1..3];
        Assert.Equal((true, ClockPhase.Burnt), (Tutorial.TutorialBurn, pans[0]._clock!.Phase));
        var time = pans[1]._clock!.time;
        Assert.All(ManageRestarant.Instance!.Clocks, static clock => Assert.Equal(clock.Phase == ClockPhase.Burnt ? 1 : 0, clock.ObjProduct!.Speed));

        // Two slow taps are not enough.
        TapWhatIsAsked();
        Step(1);
        Assert.Equal((ClockPhase.Burnt, time), (pans[0]._clock!.Phase, pans[1]._clock!.time));
        TapWhatIsAsked();
        Step(0.2f);
        TapWhatIsAsked();
        Step(0.1f);
        Assert.Equal((ClockPhase.Empty, false), (pans[0]._clock!.Phase, Tutorial.isTutorial));

        Cook();
        Step(20);
        Assert.Equal((ClockPhase.Burnt, false), (pans[0]._clock!.Phase, Tutorial.isTutorial));
    }

    /// <summary>A pizza oven has its fire and its smoke.</summary>
    [Fact]
    public void OnlyWhatHasBurntGoesOnBurning()
    {
        Open(100, static () => GameSetting.Condition_Level = 0, world: 2);
        ItemClickBase[] ovens = [.. ManageRestarant.Instance!.LstItemClick.Where(static station => station.Station is Oven).Take(2)];
        foreach (var oven in ovens) ((OvenClock)oven._clock!).Bake(2);
        ovens[0]._clock!.time = 99;
        Step(0.5f);
        Assert.True(Tutorial.TutorialBurn);
        Assert.Equal([1, 1, 0, 0], ovens.SelectMany(static oven => oven.Node.FindAll<Figure>()).Select(static figure => figure.Speed));
    }

    [Fact]
    public void WhoseFingerIsSlowLearnsAboutBurntFoodAndGoesOnAllTheSame()
    {
        Open(9);
        Cook();
        Step(16);
        for (var tap = 1; tap <= 4; tap++)
        {
            Assert.True(Tutorial.TutorialBurn);
            TapWhatIsAsked();
            Step(0.9f);
        }
        Assert.Equal((ClockPhase.Empty, false), (ManageRestarant.Instance!.LstItemClick[1]._clock!.Phase, Tutorial.isTutorial));
    }

    [Fact]
    public void NoMachinePoursWhileBurntFoodIsExplained()
    {
        Open(35);
        var kitchen = ManageRestarant.Instance!;
        var (pan, cup) = (kitchen.Clocks.First(static clock => clock.IsPan), kitchen.Clocks.First(static clock => !clock.IsPan));
        cup.IsOn = false;
        cup.IsOn = pan.IsOn = true;
        Step(0.5f);
        Assert.True(Pours());
        pan.time = 99;
        Step(0.5f);
        Assert.Equal((true, ClockPhase.Cooking, false), (Tutorial.TutorialBurn, cup.Phase, Pours()));

        bool Pours() => kitchen.Node.FindAll<SoundSource>().Any(static source => source.Clip == "kitchen_LemonadeWork" && source.IsPlaying);
    }

    /// <summary>Also in a shift that has begun with a lesson.</summary>
    [Fact]
    public void TheFirstFireIsExplainedAtOnce()
    {
        Open(2, isKnown: false);
        Follow();
        Cook();
        Step(16);
        Assert.True(Tutorial.TutorialBurn);
    }

    [Fact]
    public void QuickHandsDoNotWaveTheFirstTipAway()
    {
        Open(9);
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, new Vector2(100, 0), false));
        var (chef, read) = (Tutorial.Node.FindFirst<ConversationTutorial>()!, 0f);
        for (var taps = 0; taps < 100 && (read == 0 || Tutorial.isTutorial); taps++)
        {
            App.Stage.Input.Tap(default);
            Step(0.1f);
            if (chef.Text.Length > 0 && !chef.IsWriting) read += 0.1f;
        }
        Assert.InRange(read, 1.1f, 1.6f);
    }

    [Fact]
    public void WhoTapsAllTheTimeCannotWaveWordsAwayThatAreStillBeingWritten()
    {
        Open(1, isKnown: false);
        var chef = Tutorial.Node.FindFirst<ConversationTutorial>()!;
        for (var speech = 0; speech < 2; speech++)
        {
            var (before, written, read) = (chef.Text, 0f, 0f);
            for (var end = App.Clock.Real + 5; chef.Text == before && App.Clock.Real < end; Step())
            {
                if (chef.IsWriting) written += 1f / Pace;
                else read += 1f / Pace;
                App.Stage.Input.Tap(default);
            }
            // A tap doesn't bring all his words at once. It is heard soon after the last of them.
            Assert.InRange(written, 0.1f, 5);
            Assert.InRange(read, 0.01f, 0.3f);
        }
    }

    [Fact]
    public void ABrokenRuleIsForgivenOnce()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUT_NOBURN, 1);
        Open(9, () => GameSetting.Condition_Level = Goals.NoBurning);
        Cook();
        Step(16);
        TapWhatIsAsked();
        Step(0.2f);
        TapWhatIsAsked();
        Step(5);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Assert.Equal(
            (true, false, false),
            (GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_NEED_SC), GameSetting.BrokenRules[Goals.NoBurning], GameSetting.isOnPause));
    }

    /// <summary>He taps plates where the button comes, until he looks up. Then it takes one tap.</summary>
    [Fact]
    public void TheFirstSecondChanceIsNotTakenByACookWhoStillTapsPlates()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUT_NOBURN, 1);
        Open(9, static () => GameSetting.Condition_Level = Goals.NoBurning);
        GameSetting.BrokenRules[Goals.NoBurning] = true;
        Until(static () => ContinueOffer.Open is not null);
        for (var tap = 0; tap < 7; tap++)
        {
            App.Stage.Input.Tap(new Vector2(0, -178));
            Step(0.25f);
        }
        Assert.NotNull(ContinueOffer.Open);
        Step(1.5f);
        TapWhatIsAsked();
        Step(1);
        Assert.Null(ContinueOffer.Open);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(0)]
    public void TheFirstExtraTimeIsFree(int owned)
    {
        Open(7, static () => (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 30));
        DataManager.m_DataCurrency.Boost8 = owned;
        (GameSetting.CUS_NUM, GameSetting.Current_Coins) = (1, GameSetting.GOAL - 1);
        Step(6);
        Assert.True(Tutorial.isTutorial);
        TapWhatIsAsked();
        Step(1.5f);
        // The chef says that it is free: no button names a price.
        Assert.Empty(ContinueOffer.Open!.Node.FindAll<TileButton>());
        Follow();
        Assert.Equal((owned, false), (DataManager.m_DataCurrency.Boost8, GameSetting.isOnPause));
        Assert.InRange(GameSetting.CUS_NUM, 28, 30);
    }

    /// <summary>The chef says it, and lights it up.</summary>
    [Theory]
    [InlineData(1, Goals.Coins, "Tutorial/NeedMoreTime_1", "clock")]
    [InlineData(0, Goals.Coins, "Tutorial/NeedMoreCus_Coins", "goal-coin")]
    [InlineData(0, Goals.Dishes, "Tutorial/NeedMoreCus_Dishes", "goal-dish")]
    [InlineData(0, Goals.Likes, "Tutorial/NeedMoreCus_Likes", "goal-like")]
    public void WhoNearlyReachesTheGoalLearnsWhatIsMissing(int mode, int goal, string said, string lit)
    {
        Open(7, () => (GameSetting.Mode_Level, GameSetting.Type_Level) = (mode, goal));
        GameSetting.Current_Coins = GameSetting.Current_Dishes = GameSetting.Current_Likes = GameSetting.GOAL - 1;
        GameManage.Instance!.OnCheckInitBoostNM();
        Step(1);
        Assert.Equal(Texts.Of(said, GameSetting.GOAL), Tutorial.Node.FindFirst<ConversationTutorial>()!.Text);
        Follow();
        Assert.Contains($"kitchen1/hud/{lit}", LitUp);
    }

    /// <summary>Otherwise the chef led back into a shift that couldn't be won, and took no other answer.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.85f)]
    public void NobodyIsSentBackIntoAHopelessShift(float part)
    {
        Open(7, static () => (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 30));
        (GameSetting.CUS_NUM, GameSetting.Current_Coins) = (1, (int)(GameSetting.GOAL * part));
        Step(6);
        Assert.Equal((false, true), (Tutorial.isTutorial, ContinueOffer.Open is not null));
    }

    /// <summary>A tap beside it leaves it alone.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFirstBoosterForAVideoIsPointedAtAndWaitsForThePlayer(bool isWanted)
    {
        Open(66);
        Services.Add(new SkeletonIRVExample());
        Step();
        UIGameplayManager.Instance!.onShowGameLose();
        var chef = Tutorial.Node.FindFirst<ConversationTutorial>()!;
        Until(() => chef is { Text.Length: > 0, IsWriting: false });
        // Two quick taps, meant for what he stands before.
        for (var tap = 0; tap < 2; tap++)
        {
            Step(0.2f);
            App.Stage.Input.Tap(default);
        }
        Step(0.5f);
        Assert.True(Tutorial.isTutorial);
        Step(0.5f);
        if (isWanted) TapWhatIsAsked();
        else App.Stage.Input.Tap(default);
        Step();
        Assert.Equal((false, isWanted), (Tutorial.isTutorial, App.Stage.Root.FindFirst<PracticeVideo>() is not null));
        Step(4);
        Assert.Equal((true, isWanted ? 1 : 0), (GameSetting.HasTutorial(PlayerPrefKey.PlayWithAds), GameSetting.Play_NumAds));
    }

    [Fact]
    public void TheLevelsRuleIsExplainedAfterTheLevel()
    {
        Open(2, () => GameSetting.Condition_Level = 3, isKnown: false);
        Follow();
        Assert.True(GameSetting.HasTutorial("Tutorial12") && GameSetting.HasTutorial(PlayerPrefKey.TUT_NOCUSLEAVE));
        Assert.Contains(LevelRule.Now!.Picture, LitUp);
    }

    /// <summary>It stays in the air until he has read what it is, and then goes as it would have gone.</summary>
    [Fact]
    public void TheLongestComboIsExplainedOnce()
    {
        Open(9);
        foreach (var isNew in (bool[])[true, false])
        {
            for (var dish = 0; dish < 8; dish++) TopBar.instance!.UpdateClockCombo(new Vector2(0, 100));
            var label = TopBar.instance!.posCombo!;
            Step(2);
            Assert.Equal((isNew, !isNew), (Tutorial.isTutorial, label.IsDestroyed));
            Follow();
            Step(1);
            Assert.True(label.IsDestroyed);
        }
    }

    /// <summary>The lesson ends with a tap on it. It is for the next time that he has some.</summary>
    [Fact]
    public void WhoHasNoneOfABoosterLeftIsNotTaughtToUseIt()
    {
        Open(7, static () => DataManager.m_DataCurrency.Boost10 = 0, isKnown: false);
        Assert.Equal((false, false), (Tutorial.isTutorial, GameSetting.HasTutorial("Tutorial17")));
    }

    /// <summary>In the first two restaurants. Later he knows his way.</summary>
    [Theory]
    [InlineData(9, true)]
    [InlineData(40, false)]
    public void WhoStandsIdleGetsAHintAfterFiveSeconds(int level, bool isNew)
    {
        Open(level);
        Step(8);
        App.Stage.Input.Tap(new Vector2(0, 100));
        Step(4.9f);
        Assert.False(Hint.IsActive);
        Step(0.5f);
        Assert.Equal(isNew, Hint.IsActive);
        App.Stage.Input.Tap(new Vector2(0, 100));
        Step();
        Assert.False(Hint.IsActive);
    }

    /// <summary>
    /// All plates hold what nobody waits for, or all pans what has burnt: two quick taps throw it away.
    /// Where every other guest wants dish 5, nothing has to go, because it is made from what lies on the plates.
    /// </summary>
    [Theory]
    [InlineData(false, 4, true)]
    [InlineData(true, 4, true)]
    [InlineData(false, 5, false)]
    public void WhoHasNoPlateOrNoPanLeftIsShownWhichOneToClear(bool isBurnt, int other, bool isShown)
    {
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialBurn);
        Open(9, () =>
        {
            foreach (var (place, guest) in GameSetting._infoCusLevel.Values.Index())
            {
                (guest.IDFood1, guest.IDFood2, guest.IDFood3) = (place % 2 == 0 ? 4 : other, 0, 0);
            }
        });
        var kitchen = ManageRestarant.Instance!;
        if (isBurnt) Cook();
        else kitchen.lstStorage.ForEach(static plate => plate.Put(3));
        Step(18);
        App.Stage.Input.Tap(new Vector2(0, 100));
        Step(5.5f);
        var thing = isBurnt ? kitchen.LstItemClick[1].Node : kitchen.lstStorage[0].Node;
        Assert.Equal(isShown, Hint.IsActive && (Hint.Taps, Hint.StagePosition) == (2, thing.StagePosition));
    }

    /// <summary>He has one of his two dishes.</summary>
    [Fact]
    public void AHintIsForWhatAGuestStillWaitsFor()
    {
        Open(9, static () =>
        {
            foreach (var guest in GameSetting._infoCusLevel.Values) (guest.IDFood1, guest.IDFood2, guest.IDFood3) = (2, 4, 0);
            GameSetting._timeDelayInitCus = 60;
        });
        GameManage.Instance!.CreateCustomerTus2(0, 0);
        Step(5);
        var kitchen = ManageRestarant.Instance!;
        var (plate, rawDonuts) = (kitchen.lstStorage[0], kitchen.LstItemClick[5]);
        plate.Put(2);
        Tap(plate.Node, 5.5f);
        Assert.Equal(1, GameSetting.Current_Dishes);
        Assert.Equal((true, rawDonuts.Node.StagePosition), (Hint.IsActive, Hint.StagePosition));
    }

    /// <summary>Until they are tapped, or the shift is over; also after a pause.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABurgerWithoutABunPointsAtTheBuns(bool isOver)
    {
        Open(66);
        PositionTarget.Station(PosTarget.POINT1)!.RestaurantAction();
        Step(8);
        PositionTarget.Station(PosTarget.PAN1)!.RestaurantAction();
        Step();
        UIGameplayManager.Instance!.onShowGamePause();
        Step(1);
        PauseGameControll.Instance!.ContinusGame();
        Step(1);
        var buns = PositionTarget.Station(PosTarget.POINT2)!;
        Assert.Contains(Hint.Parent!.FindAll<Pointer>(), hand => hand is { IsActive: true, Opacity: 1 } && hand.StagePosition == buns.Node.StagePosition);
        if (isOver) GameManage.Instance!.TestButton(2);
        else buns.RestaurantAction();
        Step();
        Assert.DoesNotContain(Hint.Parent!.FindAll<Pointer>(), static hand => hand.IsActive);
    }

    /// <summary>A team takes the player in just as he leaves its screen: there is no chat any more that the chef could speak of.</summary>
    [Fact]
    public void AChatThatClosesIsNotExplained()
    {
        var screen = WaitForATeam();
        screen.Close();
        Step(0.05f);
        BeLetIn();
        Assert.Equal((true, false), (screen.IsDestroyed, Tutorial.isTutorial));
    }

    [Fact]
    public void AChatIsExplainedWhereItCanBeSeen()
    {
        WaitForATeam();
        StoreDoor.Open(TAB_IAP.GEM);
        Step(1);
        BeLetIn();
        Assert.False(Tutorial.isTutorial);
        UIPopup.Newest<ShopController>()!.Close();
        Step(1);
        UISocialHandle.Instance!.Close();
        Step(1);
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Assert.True(Tutorial.isTutorial);
        // What he points at stays lit when the page is made anew.
        UISocialHandle.Instance!.UpdateUI(SocialTab.Chat);
        Step(0.1f);
        Assert.NotEmpty(Tutorial.Lit());
    }

    private UISocialHandle WaitForATeam()
    {
        Arrive(30);
        Follow();
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialAskHeartSocial);
        UIController.Instance.InitPopupUISocial();
        Step(2);
        return UISocialHandle.Instance!;
    }

    private void BeLetIn()
    {
        DataLoginUtils.SyncTeamId = 41;
        EventManager.RaiseTeamDataEvent(null, new TeamData { id = 41 });
        Step(0.3f);
    }

    private static Pointer Hint => App.Stage.Root.FindFirst<AutoTutorial>()!.Node.FindFirst<Pointer>()!;

    private static void Cook()
    {
        for (var i = 0; i < 2; i++) ManageRestarant.Instance!.LstItemClick[5].RestaurantAction();
    }
}
