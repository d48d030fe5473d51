namespace Zestova.Game.Tests.WorldMap;

/// <summary>The levels on the map: what a tap leads to, and what is shown at them.</summary>
public sealed class LevelButtonTest : GameTest
{
    public LevelButtonTest()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        GameSetting.isFirstTimeLoginGame = true;
        var store = DataManager.GetDataWorld(1);
        (store.UnlockState, store.TotalKeys) = (16, 10);
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, level == 5 ? 3 : 1);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        MapTutorials.Skip(1, 16);
    }

    [Theory]
    [InlineData(4, 5, "LevelScreen")]
    [InlineData(5, 5, "PopupNojob")]
    [InlineData(16, 5, "FindKey")]
    [InlineData(4, 0, "PopupHeart")]
    [InlineData(5, 0, "PopupNojob")]
    [InlineData(4, 5, "TutorialReplayPopup", true)]
    [InlineData(5, 5, "PopupNojob", true)]
    public void OpensWhatTheLevelCallsFor(int level, int lives, string popup, bool isFirst = false)
    {
        if (isFirst) DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 0);
        GameConstan.AddHeart(lives - 5, "");
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[level - 1].ClickButton();
        Step(1);
        Assert.Equal([popup], App.Stage.Root.FindAll<PopupBase>().Where(static p => p is not MiniTopbar).Select(static p => p.GetType().Name));
    }

    [Fact]
    public void PlaysTheNextTierWithTheBoostersThatWereTaken()
    {
        DataManager.m_DataCurrency.Boost3 = 1;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[11].ClickButton();
        Step(1);
        var slot = LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static s => s.Number == Booster.DoubleCoins);
        slot.Tap();
        slot.Tap();
        slot.Tap();
        LevelScreen.instance.ClickButton();
        Step(5);
        Assert.True(GameSetting.isDoubleCoin);
        Assert.Equal((6, 12, 1), (Scenes.CurrentIndex, GameSetting.Num_Levels, GameSetting.Tier_Level));
        Assert.Equal(0, DataManager.m_DataCurrency.Boost3);
    }

    /// <summary>The same pan burns again in the next try, and all but that gets dark again.</summary>
    [Fact]
    public async Task WhatBurntIsSeenInEachTry()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        MoreTutorialBase.SkipAll();
        GameManage? last = null;
        for (var tries = 0; tries < 2; tries++)
        {
            Assert.True(LevelStart.Choose(12));
            GameSetting.Condition_Level = Goals.NoBurning;
            LevelStart.Play();
            await WaitUntil(() => GameManage.Instance is { } shift && shift != last && GameManage.Phase == ShiftPhase.Open);
            last = GameManage.Instance!;
            last.LstItemClick.First(static station => station.Station is Pan)._clock!.IsOn = true;
            await WaitUntil(static () => GameManage.Phase == ShiftPhase.RuleBroken);
            Assert.Single(TopBar.instance!.Node.FindFirst<Spotlight>()!.Holes);
        }
    }

    /// <summary>
    /// It waits while the player looks for boosters in the store, and whoever says no to it has none any more.
    /// On the way into its kitchen Escape comes too late, and it can be begun again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABonusLevelIsOneUntilItsScreenIsClosed(bool isPlayed)
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.True(LevelStart.Choose(12, isBonus: true));
        UIController.Instance.InitLevelScreen();
        Step(1);
        Tap(LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static slot => slot.Number == Booster.DoubleCoins), 1);
        ShopController.Instance!.Close();
        Step(2);
        if (isPlayed) LevelScreen.instance!.ClickButton();
        App.Stage.Input.Press(Key.Escape);
        Step(5);
        if (isPlayed) Defeat.StartAgain();
        Assert.Equal((isPlayed ? 6 : 1, isPlayed), (Scenes.CurrentIndex, GameSetting.IsBonusLevel));
    }

    [Theory]
    [InlineData(12, 0, PosTarget.ButtonPlay)]
    [InlineData(12, 9999, PosTarget.ButtonUpgradeLS)]
    // This one has the missing key, too.
    [InlineData(3, 9999, PosTarget.ButtonUpgradeLS)]
    public void OneButtonIsGreenWhereAnUpgradeIsDue(int level, int coins, PosTarget leadsOn)
    {
        AddCoins(coins - GameConstan.GetCoin());
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[level - 1].ClickButton();
        Step(1);
        Assert.Equal(
            PositionTarget.Find(leadsOn),
            LevelScreen.instance!.Node.FindAll<Button>().Single(static button => button.Face?.Source == "ui/button-green"));
    }

    [Fact]
    public void AnAdviceThatWasFollowedIsGone()
    {
        AddCoins(9999);
        MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[11].ClickButton();
        Step(1);
        Tap(PositionTarget.Find(PosTarget.ButtonUpgradeLS), 1);
        while (NeededUpgrades.OfChosenLevel is { } needed) needed.Raise();
        PopupUpgrade.Instance!.Close();
        Step(1);
        Assert.Equal("ui/button-green", ((Button)PositionTarget.Find(PosTarget.ButtonPlay)!).Face!.Source);
        Assert.DoesNotContain(LevelScreen.instance!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("LevelScreen/UpgradeHelps"));
    }

    [Fact]
    public void AdviceLeadsToWhatItNamesAndNotToWhatIsOnItsWay()
    {
        AddCoins(9999);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE, 1);
        var coming = Needed()!;
        // Only the second upgrade takes time.
        coming.Raise();
        TimedUpgrades.Start(coming, coming.Next!);
        var advised = Needed();
        Assert.NotEqual(coming, advised);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[11].ClickButton();
        Step(1);
        Tap(PositionTarget.Find(PosTarget.ButtonUpgradeLS), 1);
        Assert.Equal(advised, ((ItemUpgradeBase)PositionTarget.Find(PosTarget.ItemUpgrade)!).Item);

        static KitchenItem? Needed() => ConnectDB.NeededUpgrade(1, 12, DataManager.GetLevelStage(1, 12) + 1);
    }

    /// <summary>Cool Pans are taken along, and the player has looked at the upgrades. Whoever takes all of them is offered none.</summary>
    [Fact]
    public void TheVideoOfAHardLevelShowsABoosterThatItCanBring()
    {
        foreach (var number in BoosterRow.Numbers) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 1);
        Scenes.Open(GameConstan.id_map1);
        GameSetting.isHardLevel = true;
        UIController.Instance.InitLevelScreen();
        Step(1);
        var slots = LevelScreen.instance!.Node.FindAll<BoosterSlot>().ToLookup(static slot => slot.Number == Booster.CoolPans);
        slots[true].Single().Tap();
        EventDispatcher.Instance.Dispatch(EventName.TriggerUpgrade);
        var video = LevelScreen.instance.Node.FindAll<Button>().Single(static button => button is { IsAwake: true, Face.Source: "ui/button-yellow" });
        Assert.DoesNotContain(video.FindAll<Picture>(), static picture => picture.Source == "ui/icons/boost_1");
        foreach (var slot in slots[false]) slot.Tap();
        Assert.False(video.IsActive);
    }

    [Fact]
    public void ACardOfTheLevelTellsMoreThanItShows()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        foreach (var card in App.Stage.Root.FindFirst<LevelCards>()!.Children)
        {
            Tap(card, 1);
            Assert.DoesNotContain(App.Stage.Root.FindFirst<UIWarningHandle>()!.Text, card.FindAll<Label>().Select(static label => label.Text));
        }
    }

    /// <summary>This was the last video for now.</summary>
    [Fact]
    public void ABoosterForAVideoCostsNoneOfThePlayersOwn()
    {
        Table.RemotePlayWithAds.Value.MaxAds = 1;
        Services.Add(new SkeletonIRVExample());
        foreach (var number in BoosterRow.Numbers) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 1);
        OpenHardLevel();
        // The chef explains it the first time.
        Assert.True(TutorialManage.IsRunning);
        Tap(PositionTarget.Find(PosTarget.buttonPlayWithAds), 8);
        Assert.Equal(6, Scenes.CurrentIndex);
        Assert.Single(BoosterRow.Numbers, GameSetting.HasBoost);
        Assert.All(BoosterRow.Numbers, static number => Assert.Equal(1, BoosterRow.Owned(number)));
        OpenHardLevel();
        Assert.Null(PositionTarget.Find(PosTarget.buttonPlayWithAds));

        void OpenHardLevel()
        {
            Scenes.Open(GameConstan.id_map1);
            Assert.True(LevelStart.Choose(12));
            GameSetting.isHardLevel = true;
            UIController.Instance.InitLevelScreen();
            Step(1);
        }
    }

    [Fact]
    public void WhatCanBePaidIsAdvisedFirst()
    {
        // Enough for better pans alone.
        AddCoins(ConnectDB.UpgradeRow(1, 2, 2)!.Price - GameConstan.GetCoin());
        Assert.True(ConnectDB.NeededUpgrade(1, 12, 1)!.IsPayable);
    }

    /// <summary>One star is won, and the second one brings the key, or the card.</summary>
    [Theory]
    [InlineData(2, 1, "map/marker-key")]
    [InlineData(1, 2, "map/marker-card")]
    public void ALevelShowsWhatIsStillToBeWonThere(int keyTier, int cardTier, string marker)
    {
        var level = Enumerable.Range(1, 15).First(level => (ConnectDB.GetKeyLevel(level, 1), ConnectDB.GetCardLevel(level, 1)) == (keyTier, cardTier));
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var button = ManageLevel.Instance!.Drag_Level[level - 1];
        Assert.Equal(marker, button.FindAll<Picture>()
            .Single(static picture => picture.IsAwake && picture.Source.StartsWith("map/marker-", StringComparison.Ordinal)).Source);
        button.ClickButton();
        Step(1);
        var prize = marker.Replace("map/marker-", "ui/icons/", StringComparison.Ordinal);
        Assert.Contains(App.Stage.Root.FindFirst<TierStars>()!.FindAll<Picture>(), picture => picture.Source == prize);
    }

    /// <summary>Columns: the level that was just played, and the one in the middle of the map. The newest is 60.</summary>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(20, 20)]
    [InlineData(59, 60)]
    public void TheMapOpensWhereThePlayerWas(int played, int shown)
    {
        WorldMapScene.PlayedUpTo(60);
        // Before that shift he had come from the next world.
        GameSetting.SeclectMap = true;
        Scenes.Open(GameConstan.id_map1);
        Step();
        GameSetting.Num_LevelsTmp = played;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.Equal(0, ManageLevel.Instance!.Drag_Level[shown - 1].StagePosition.X, 1f);
    }

    /// <summary>Also at its very beginning.</summary>
    [Theory]
    [InlineData(900)]
    [InlineData(0)]
    public void AMapIsFoundAsItWasLeftForTheNextWorld(float place)
    {
        WorldMapScene.PlayedUpTo(40, 2);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Offset = place;
        EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
        Step(6);
        Assert.Equal(GameConstan.id_map2, Scenes.CurrentIndex);
        EventDispatcher.Instance.Dispatch(EventName.clickBtnPreviousWorld);
        Step(6);
        Assert.Equal((GameConstan.id_map1, place), (Scenes.CurrentIndex, ManageLevel.Instance.Offset));
    }

    /// <summary>The last level of a complete world went on calling, and a tap said that there was no job.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void ALevelCallsAsLongAsItHasAStarLeft(int stars, bool calls)
    {
        WorldMapScene.PlayedUpTo(95);
        DataManager.SetLevelStage(1, 95, stars);
        DataManager.GetDataWorld(1).TotalKeys = 95;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.Equal(calls, ManageLevel.Instance!.Drag_Level[94].FindFirst<Picture>()!.Zoom > 1);
    }

    [Fact]
    public void ALevelWithoutTheMissingKeyLeadsToTheOneThatHasIt()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        Tap(LevelScreen.instance!.Node.FindAll<Button>().Single(static button => button.Name == "FindKey"), 2);
        Assert.Equal((3, true), (GameSetting.Num_Levels, LevelScreen.instance is not null));
    }

    /// <summary>There it would only close the window and open it again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLevelThatIsWorthPlayingNextLeadsToNoOther(bool areAllStarsWon)
    {
        if (areAllStarsWon)
        {
            WorldMapScene.PlayedUpTo(96);
            for (var level = 1; level <= 95; level++) DataManager.SetLevelStage(1, level, 3);
        }
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var levels = ManageLevel.Instance!.Drag_Level;
        var extra = levels.Where(static level => level.isLevelExtra).ToArray();
        Assert.Equal((true, false), (Leads(areAllStarsWon ? extra[0] : levels[3]), Leads(areAllStarsWon ? extra[^1] : levels[2])));

        bool Leads(DragSelectLevel level)
        {
            level.ClickButton();
            Step(1);
            var leads = LevelScreen.instance!.Node.FindAll<Button>().Any(static button => button.Name == "FindKey");
            LevelScreen.instance.Close();
            Step(1);
            return leads;
        }
    }

    /// <summary>He comes from a shift to the closed gate, for the first time.</summary>
    [Fact]
    public void TheChefShowsWhereTheMissingKeyIs()
    {
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialReplay);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (15, 15, false);
        Scenes.Open(GameConstan.id_map1);
        Step(5);
        Assert.Equal((true, null), (TutorialManage.IsRunning, LevelScreen.instance));
        App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
        Step(2);
        Assert.Equal((false, 3), (TutorialManage.IsRunning, GameSetting.Num_Levels));
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>In the moment between the two windows a restaurant is tapped.</summary>
    [Fact]
    public void NothingOpensBelowTheLevelThatHasTheKey()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        var level = LevelScreen.instance!;
        level.Node.FindAll<Button>().Single(static button => button.Name == "FindKey").Tap();
        while (!level.IsDestroyed) Step();
        Tap(ObjectMap.Instance!.Restaurants[1], 1);
        Assert.IsType<LevelScreen>(App.Stage.Root.FindAll<UIPopup>().Single());
    }

    [Fact]
    public void WhoSignsInBeforeALevelComesBackToItAndIsInvitedNoMore()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        var invitation = LevelScreen.instance!.Node.FindAll<Button>().Single(static button => button.Name == "SignIn");
        Tap(invitation, 1);
        var popup = Assert.IsType<UIPopupLoginFB>(UIController.Instance.Newest);
        Assert.True(invitation.IsActive);
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (1, "local-1");
        popup.Close();
        Step(1);
        Assert.Equal((LevelScreen.instance, false), (UIController.Instance.Newest, invitation.IsActive));
    }

    [Fact]
    public void AFriendStandsAtHisLevelAndTellsHisName()
    {
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, "15"), ["b"] = new(8, "Mia", 60, "15"), ["c"] = new(9, "Noah", 90, "103") };
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var friend = App.Stage.Root.FindAll<LoadAvata>().Single();
        Assert.Equal("Mia", friend.Friend.name);
        Tap(friend.Node, 1);
        Assert.Equal((true, true), (friend.isHideName, LevelScreen.instance is null));

        // He plays on, and is seen only where he is now.
        GameSetting.lstInfoFriends = new() { ["b"] = new(8, "Mia", 61, "16") };
        EventManager.RaiseFriendsEvent();
        Step();
        Assert.Equal("Level16", App.Stage.Root.FindAll<LoadAvata>().Single().Node.Parent!.Name);
    }

    /// <summary>A name reaches to the next level, whichever of the two was tapped first.</summary>
    [Theory]
    [InlineData("4", "5")]
    [InlineData("5", "4")]
    public void TheNamesOfTwoNeighboursCanBeRead(string first, string second)
    {
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, first), ["b"] = new(8, "Mia", 60, second) };
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        foreach (var level in new[] { first, second }) App.Stage.Root.FindAll<LoadAvata>().Single(friend => friend.Friend.level == level).ShowName();
        var levels = ManageLevel.Instance!.Drag_Level;
        Assert.True(levels[3].Order > levels[4].Order && levels[4].Order > levels[5].Order);
    }

    [Fact]
    public void ALockedLevelLooksAsBeforeHoweverOftenItWasTapped()
    {
        DataManager.GetDataWorld(1).UnlockState = 9;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var level = ManageLevel.Instance!.Drag_Level[11];
        for (var tap = 0; tap < 5; tap++)
        {
            level.ClickButton();
            Step(0.15f);
        }
        Step(1);
        Assert.Equal((false, Vector2.One), (level.unlock, level.FindFirst<Picture>()!.Scale));
    }

    [Fact]
    public void ARestaurantWithAllItsStarsOffersAnExtraShift()
    {
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level.Single(static level => level.isLevelExtra).ClickButton();
        Step(1);
        Assert.Equal(4, GameSetting.Tier_Level);
        Assert.NotNull(LevelScreen.instance);

        // Somebody else signs in, who still lacks stars there.
        Assert.True(DataSyncUtils.ChangeOwner("guest"));
        Scenes.Open(GameConstan.id_map1);
        Assert.DoesNotContain(ManageLevel.Instance!.Drag_Level, static level => level.isLevelExtra);
    }

    /// <summary>Whoever is quick begins his next shift before the star has flared up.</summary>
    [Fact]
    public void AThirdStarFlaresUpOverItsOwnLevelAlone()
    {
        (GameSetting.Num_Levels, GameSetting.isEffect3star) = (5, true);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        GameSetting.Num_Levels = 12;
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.Contains(ManageLevel.Instance!.Drag_Level[11].FindAll<Picture>(), static picture => picture is { Source: "map/star-1", IsAwake: true });
        Assert.Contains(ManageLevel.Instance.Drag_Level[4].FindAll<Picture>(), static picture => picture is { Source: "map/superstar", IsAwake: true });
    }

    /// <summary>The third star has filled a restaurant, and this very level is played once more.</summary>
    [Fact]
    public void AnExtraShiftIsOfferedWithoutStars()
    {
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        ManageLevelExtras._idlevelExtraRes[1] = 12;
        (GameSetting.Num_Levels, GameSetting.isEffect3star) = (12, true);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.DoesNotContain(ManageLevel.Instance!.Drag_Level[11].FindAll<Picture>(), static picture => picture is { Source: "map/superstar", IsAwake: true });
    }

    /// <summary>Never, once the whole game has all its stars, or restaurant by restaurant: the first one has them.</summary>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(1, false, 0)]
    [InlineData(1, true, 4)]
    [InlineData(2, false, 1)]
    [InlineData(3, true, 0)]
    public void TheContentServerSaysWhenExtraShiftsCome(int mode, bool isGameComplete, int offered)
    {
        ManageLevelExtras.idModeExtra = mode;
        for (var level = 1; level <= 15; level++) DataManager.SetLevelStage(1, level, 3);
        foreach (var world in isGameComplete ? GameWorld.All : [])
        {
            for (var level = 1; level <= world.Levels; level++) DataManager.SetLevelStage(world.Number, level, 3);
        }
        Scenes.Open(GameConstan.id_map1);
        Step();
        Assert.Equal(offered, ManageLevel.Instance!.Drag_Level.Count(static level => level.isLevelExtra));
    }

    [Fact]
    public void NoExtraShiftComesTwiceBeforeAllHadTheirTurn()
    {
        var drawn = Enumerable.Range(0, 30).Select(static _ => ManageLevelExtras.Draw(1)).ToArray();
        Assert.All(drawn.Chunk(10), static round => Assert.Equal(10, round.Distinct().Count()));
    }

    [Fact]
    public void WhoCollectsStarsGoesOnWithTheNextTen()
    {
        WorldMapScene.PlayedUpTo(60);
        for (var level = 11; level <= 21; level++) DataManager.SetLevelStage(1, level, 3);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (15, 15, false);
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Equal((22, true), (GameSetting.Num_Levels, LevelScreen.instance is not null));
    }

    [Fact]
    public void WhoHasCollectedThemAllIsCalledToTheGate()
    {
        WorldMapScene.PlayedUpTo(26);
        for (var level = 11; level <= 25; level++) DataManager.SetLevelStage(1, level, 3);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (15, 15, false);
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Equal(0, ObjectMap.Instance!.SightOf(Gates.Due(1))!.StagePosition.X, 1f);
    }

    /// <summary>
    /// No level opens by itself then, but each that the player asks for:
    /// here by the "Go" of a restaurant, or on the way back from the store.
    /// </summary>
    [Fact]
    public void AfterAnExtraShiftTheMapStillLeadsToLevels()
    {
        WorldMapScene.PlayedUpTo(20);
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isPlayLevelExtra, GameSetting.isFirstTimeLoginGame) = (12, 12, true, false);
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Null(LevelScreen.instance);
        ManageLevel.Instance!.AutoShowLevelKey();
        Step(1);
        Assert.Equal(20, GameSetting.Num_Levels);
        Tap(LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static slot => slot.Number == Booster.DoubleCoins), 1);
        Assert.Null(LevelScreen.instance);
        ShopController.Instance!.Close();
        Step(2);
        Assert.NotNull(LevelScreen.instance);
    }

    [Fact]
    public void AWonKeyFliesToTheKeys()
    {
        WorldMapScene.PlayedUpTo(13);
        (GameSetting.Num_Levels, GameSetting.isShowKey) = (12, true);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var site = ObjectMap.Instance!.Restaurants[1].FindFirst<CurrencyBar>()!;
        Assert.Equal(("11/15", "11/15"), (site.Text, Infokey.Instance!.FindFirst<Label>()!.Text));
        var key = App.Stage.Root.FindFirst<KeyEffect>()!;
        var last = key.StagePosition;
        for (var i = 0; i < 200 && !key.IsDestroyed; i++)
        {
            last = key.StagePosition;
            Step();
        }
        Assert.True(Vector2.Distance(TopBarMap.Instance!.imgKey.StagePosition, last) < 60);
        Step(1.5f);
        Assert.Equal((false, "12/15"), (GameSetting.isShowKey, site.Text));
    }

    /// <summary>The bar above has it first. Until it has come to the gate, the counter there lacks one.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(26)]
    public void AHandInvitesToTheGateOnceTheLastKeyHasLanded(int gate)
    {
        WorldMapScene.PlayedUpTo(gate);
        (GameSetting.Num_Levels, GameSetting.isShowKey) = (gate - 1, true);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Node sight = ObjectMap.Instance!.SightOf(Gates.At(1, gate)) ?? (Node)ObjectMap.Instance.Restaurants[1];
        var (hand, counter) = (sight.FindFirst<Pointer>()!, Infokey.Instance!.FindFirst<Label>()!);
        do
        {
            Assert.False(hand.IsActive);
            Step();
        }
        while (counter.Text == $"{gate - 2}/{gate - 1}");
        Assert.Equal(($"{gate - 1}/{gate - 1}", true), (counter.Text, hand.IsActive));
        Assert.InRange(Vector2.Distance(counter.StagePosition, ManageLevel.Instance!.Drag_Level[gate - 1].StagePosition), 30, 90);
    }

    /// <summary>The player has come further than his gate, as in saves of former versions.</summary>
    [Fact]
    public void TheNextGateInvitesAsSoonAsThisOneIsOpen()
    {
        WorldMapScene.PlayedUpTo(40);
        DataManager.GetDataWorld(1).KeyUnlock = 16;
        DataManager.GetDataRes(2).UnlockRes = DataManager.GetDataRes(3).UnlockRes = "";
        DataUtils.DeleteKey(Gates.At(1, 26)!.Mark);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var hand = ObjectMap.Instance!.SightOf(Gates.At(1, 26))!.FindFirst<Pointer>()!;
        Assert.False(hand.IsActive);
        // He has the keys of the third restaurant, too, and wins another one.
        DataManager.GetDataWorld(1).TotalKeys++;
        Step();
        Assert.Equal([2], ObjectMap.Instance.Restaurants.Where(static house => house.FindFirst<Pointer>()!.IsActive).Select(static house => house.Id));
        Gates.Open(Gates.At(1, 16)!);
        UIMapHandle.Instance!.GoToGate(Gates.Due(1)!);
        Assert.True(hand.IsActive);
    }

    /// <summary>The site's gate is reached, and keys are missing.</summary>
    [Theory]
    [InlineData(15, false)]
    [InlineData(16, true)]
    public void AtItsGateASiteHasTheButtonForUpgrades(int newest, bool isThere)
    {
        WorldMapScene.PlayedUpTo(newest);
        DataManager.GetDataWorld(1).TotalKeys = 12;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var button = ObjectMap.Instance!.Restaurants[1].FindFirst<BtnUpgradeManage>()!;
        Assert.Equal(isThere, button.IsAwake);
        if (!isThere) return;
        Tap(button, 1);
        Assert.IsType<UIRestaurantInfo>(UIController.Instance.Newest);
    }

    [Fact]
    public void TheMapTellsOfACompleteKitchen()
    {
        foreach (var item in KitchenItems.Of(1))
        {
            while (!item.IsComplete) item.Raise();
        }
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var button = ObjectMap.Instance!.Restaurants[0].FindFirst<BtnUpgradeManage>()!;
        Assert.Equal(Texts.Of("Upgrade/Max"), button.FindAll<Label>().Single(static label => label.IsAwake).Text);
    }

    /// <summary>There is newer content for both, and the seventh restaurant is still a building site.</summary>
    [Fact]
    public void OnlyARestaurantThatIsOpenCanBeRenewed()
    {
        WorldMapScene.PlayedUpTo(40, 2);
        ContentPack.Res6.Version = ContentPack.Res7.Version = "2";
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        Assert.Equal([6], ObjectMap.Instance!.Restaurants
            .Where(static house => house.FindAll<Button>().Any(static button => button is { IsActive: true, Face.Source: "map/button-download" }))
            .Select(static house => house.Id));
    }

    /// <summary>The button at the restaurant, and the one that the chooser has for the whole second world.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverCantFetchNewerContentNowIsTold(bool isWorld)
    {
        WorldMapScene.PlayedUpTo(40, 2);
        ContentPack.Res6.Version = ContentPack.Map2.Version = "2";
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        if (isWorld) UIController.Instance.InitPopupWorldMap();
        Step(1);
        App.Stage.Root.FindAll<Button>().Last(static button => button is { IsAwake: true, Face.Source: "map/button-download" }).Tap();
        Step(1);
        Assert.Equal(isWorld ? typeof(UINoInternetMap) : typeof(UINoInternetHandle), UIController.Instance.Newest?.GetType());
    }

    [Fact]
    public void ARestaurantThatWasChosenFromTheOtherWorldStandsInTheMiddle()
    {
        WorldMapScene.PlayedUpTo(75, 2);
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        Tap(ButtonWith("ui/arrow"), 1.5f);
        Tap(App.Stage.Root.FindAll<ItemWorldMap>().Single(static card => card.IDRes == 3), 6);
        Assert.Equal(0, Place(), 1f);
        // The next time the map opens where the player has come to.
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.InRange(MathF.Abs(Place()), 640, float.MaxValue);

        static float Place() => ObjectMap.Instance!.Restaurants.Find(static house => house.Id == 3)!.StagePosition.X;
    }

    /// <summary>On the next visit they are there already.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GemsFlyToThePiggyBankAndOneIsHeard(bool isBehindACard)
    {
        WorldMapScene.PlayedUpTo(31);
        new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK).Start(TimeSpan.FromHours(60));
        DataUtils.SetString(PlayerPrefKey.UNLOCK_PIGGY, "Ok");
        (GameSetting.Num_Levels, GameSetting.isShowCard, GameSetting.CollectPiggy) = (30, isBehindACard, true);
        var gem = SoundLibrary.Find("snd_DiamondGain")!;
        var times = new HashSet<double> { gem.LastPlayed };
        for (var frame = 0; frame < 480; frame++)
        {
            if (frame % 240 == 0) Scenes.Open(GameConstan.id_map1);
            Step();
            times.Add(gem.LastPlayed);
            // None is left over the level.
            if (frame != 239) continue;
            Assert.DoesNotContain(ManageLevel.Instance!.Node.FindAll<Picture>(), static picture => picture is { Source: "ui/icons/gem", Width: 64 });
        }
        Assert.Equal(2, times.Count);
    }

    /// <summary>Its window cut off the counting.</summary>
    [Fact]
    public void ThePiggyBankIsCountedBeforeTheNextLevelOpens()
    {
        WorldMapScene.PlayedUpTo(31);
        new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK).Start(TimeSpan.FromHours(60));
        DataUtils.SetString(PlayerPrefKey.UNLOCK_PIGGY, "Ok");
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, Table.PiggyData.Value.GemPiggyMax);
        (GameSetting.CollectPiggy, GameSetting.GemCollectPiggy) = (true, 3);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (30, 30, false);
        Scenes.Open(GameConstan.id_map1);
        for (var frame = 0; frame < 600 && LevelScreen.instance is null; frame++) Step();
        Assert.NotNull(LevelScreen.instance);
        Assert.Contains(ButtonMap.Instance!.Find("piggy")!.FindAll<Label>(), static label => label.Text == Texts.Of("PiggyBank/Full"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapLetsNewLevelsComeAllAtOnce(bool isHurried)
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Gates.Open(Gates.Due(1)!);
        UIMapHandle.Instance!.EffectUnlock();
        Step(0.5f);
        if (isHurried) App.Stage.Input.Tap(default);
        Step(0.8f);
        Assert.Equal(!isHurried, UIMapHandle.Instance.effectUnlock);
        Step(2);
        Assert.All(ManageLevel.Instance!.Drag_Level.Take(26), static level => Assert.Equal((true, 1f), (level.IsAwake, level.Opacity)));
    }

    [Fact]
    public void ATapSendsOnWhatWasWonAndAllOfItArrives()
    {
        WorldMapScene.PlayedUpTo(13);
        (GameSetting.Num_Levels, GameSetting.isShowKey, GameSetting.isShowCard) = (12, true, true);
        Scenes.Open(GameConstan.id_map1);
        Step(0.2f);
        App.Stage.Input.Tap(default);
        Step(1);
        Assert.Equal((false, false, false), (GameSetting.isShowKey, GameSetting.isShowCard, ManageLevel.Instance!.imgOvelay.IsActive));
    }

    [Fact]
    public void WhatIsUnlockedAppearsWhenTheKeyArrives()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var level = ManageLevel.Instance!.Drag_Level[15];
        level.TakeKey(level.StagePosition + new Vector2(300, 40));
        var key = App.Stage.Root.FindFirst<EffectUnlockLevel>()!.Node;
        var number = level.FindFirst<Label>()!;
        while (Vector2.Distance(key.StagePosition, level.StagePosition) > 20)
        {
            Assert.False(number.IsActive);
            Step();
        }
        Step(0.3f);
        Assert.Equal((true, true), (key.IsDestroyed, number.IsActive));
    }

    /// <summary>Whoever has come so far in the second world finds the chef beside his level, and the way to the upgrades.</summary>
    [Fact]
    public void TheChefStandsBeforeNoButton()
    {
        WorldMapScene.PlayedUpTo(130, 2);
        Scenes.Open(GameConstan.id_map2);
        Step();
        var map = ManageLevel.Instance!;
        var buttons = map.Sights.FindAll<BtnUpgradeManage>().Select(static button => button.StagePosition).ToArray();
        var chef = map.Node.FindFirst<MCMap>()!;
        for (var level = 1; level <= 130; level++)
        {
            DataManager.GetDataWorld(2).UnlockState = level;
            map.UpdateLevels();
            Assert.DoesNotContain(buttons, button => Vector2.Distance(button, chef.StagePosition + new Vector2(0, 57)) < 60);
        }
    }
}
