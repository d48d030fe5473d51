namespace Zestova.Game.Tests.Tutorials;

/// <summary>What the chef shows on the map, to a player who has come so far.</summary>
public sealed class MapTutorialTest : TutorialTest
{
    // The booster that lies at the newest level, and whether it is for the level screen.
    [Theory]
    [InlineData(Booster.Cupcake, false)]
    [InlineData(Booster.DeepBreath, false)]
    [InlineData(Booster.DoubleCoins, true)]
    [InlineData(Booster.TurboStove, true)]
    public void ThreeOfEachNewBoosterAreAGift(int booster, bool isTaken)
    {
        var level = Table.BoostShop[booster].LevelUnlock;
        Arrive(level);
        Assert.True(Tutorial.isTutorial);
        var before = BoosterRow.Owned(booster);
        // Whoever taps it has it, even if the game ends now.
        while (BoosterRow.Owned(booster) == before)
        {
            TapWhatIsAsked();
            Step(0.05f);
        }
        Assert.True(GameSetting.HasTutorial($"TUTORIAL_BOOST_{booster}"));
        Follow();
        Assert.Equal((before + 3, isTaken, level), (BoosterRow.Owned(booster), GameSetting.ChosenBoosts[booster], GameSetting.Num_Levels));
        Assert.NotNull(LevelScreen.instance);

        Arrive(level);
        Assert.False(Tutorial.isTutorial);
    }

    /// <summary>Also while keys fly, and while the loading screen fades.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void QuickTapsOnTheNextLevelDoNotPassTheChefOver(bool hasKey)
    {
        WorldMapScene.PlayedUpTo(7);
        Scenes.Open(GameConstan.id_map1);
        Step();
        (GameSetting.Num_Levels, GameSetting.isShowKey) = (6, hasKey);
        LoadingNew.Instance.LoadingData(GameConstan.id_map1);
        for (var taps = 0; taps < 60 && LevelScreen.instance is null; taps++)
        {
            App.Stage.Input.Move(new Vector2(taps, 0));
            Tap(ManageLevel.Instance!.Drag_Level[6], 0.15f);
        }
        Assert.Equal((true, 3), (LevelScreen.instance is not null, BoosterRow.Owned(Booster.Cupcake)));
    }

    [Fact]
    public void TheChefWaitsForTheLastOfTheLoadingScreen()
    {
        WorldMapScene.PlayedUpTo(GameSetting.LEVEL_UNLOCK_DECORATE);
        Scenes.Open(GameConstan.id_map1);
        var loading = LoadingNew.Instance.imgLoading;
        loading.IsActive = true;
        Scenes.Current!.AddChild(new Node { Components = { new LoadingOut(loading) } });
        Until(static () => TutorialManage.IsRunning);
        Assert.False(loading.IsActive);
    }

    /// <summary>It hovers over the level that brings it: whoever taps the heart has it, too.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(74)]
    public void HalfAnHourOfLivesIsAGift(float above)
    {
        Arrive(4);
        App.Stage.Input.Tap(Tutorial.AskedFor!.Value + new Vector2(0, above));
        Step();
        Assert.True(GameSetting.CheckImmortalHeart());
        Follow();
        Assert.Equal(30, DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART));
        Assert.Contains("map/counter-heart", LitUp);
    }

    [Fact]
    public void TheStoresFirstCupcakesAreAGiftAndItsOffersAreShownLast()
    {
        Arrive(13);
        var before = BoosterRow.Owned(Booster.Cupcake);
        Follow();
        Assert.Equal((before + 3, (int)TAB_IAP.BUNDLES), (BoosterRow.Owned(Booster.Cupcake), App.Stage.Root.FindFirst<TabCard>()!.Shown));
    }

    [Fact]
    public void WhoeverFindsTheStoreByHimselfIsNotSentThere()
    {
        Arrive(11);
        Follow();
        StoreDoor.Open(TAB_IAP.GEM);
        Step(3);
        Assert.Equal(Texts.Of("Tutorial/Shop_2"), Tutorial.Node.FindFirst<ConversationTutorial>()!.Text);
    }

    /// <summary>A day begins while he learns, and an upgrade has come. One after the other.</summary>
    [Fact]
    public void AfterTheLessonOnLivesOneThingOpensAfterTheOther()
    {
        Arrive(4);
        GameSetting.Num_LevelsTmp = 3;
        TimedUpgrades.Start(KitchenItems.Of(1)[0], new TableUpgrade { TimeWait = 60 });
        TapWhatIsAsked();
        Time.Advance(TimeSpan.FromHours(13));
        Follow();
        foreach (var screen in (Type[])[typeof(ShopController), typeof(IAPAds), typeof(ItemUpgradeDone)])
        {
            Step(1);
            var open = Assert.Single(App.Stage.Root.FindAll<UIPopup>());
            Assert.IsType(screen, open);
            open.Close();
        }
    }

    [Fact]
    public void TheTeamButtonIsShownOnce()
    {
        Arrive(GameSetting.LEVEL_UNLOCK_SOCIAL);
        Assert.InRange(Vector2.Distance(Middle(ButtonMap.Instance!.Find("team")!), Tutorial.AskedFor!.Value), 0, 5);
        Follow();
        Assert.True(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_SOCIAL));
        Arrive(GameSetting.LEVEL_UNLOCK_SOCIAL);
        Assert.False(Tutorial.isTutorial);
    }

    /// <summary>He drags the map as soon as it is there.</summary>
    [Fact]
    public void WhoeverLooksAroundFirstIsShownTheSecondLevelAllTheSame()
    {
        WorldMapScene.PlayedUpTo(2);
        Scenes.Open(GameConstan.id_map1);
        Step();
        ManageLevel.Instance!.Offset = ManageLevel.Instance.Range;
        Step(4);
        Assert.Equal(PosTarget.Level2, Tutorial.Target);
    }

    [Fact]
    public void AWindowThatTheChefLeadsToBeginsAsDarkAsHisWords()
    {
        Arrive(2);
        Step(1);
        App.Stage.Input.Tap(Tutorial.AskedFor!.Value);
        Step();
        Assert.InRange(LevelScreen.instance!.Node.FindFirst<Block>()!.Opacity, GameSupportUI.fadeAmount2, 1);
    }

    [Fact]
    public void WhoHasNoLifeLeftIsNotLockedUp()
    {
        DataUtils.SetInt("PlayerHeart", 0);
        Arrive(10);
        Follow();
        Assert.Equal(3, BoosterRow.Owned(Booster.DoubleCoins));
        Assert.Empty(Complaints);
    }

    /// <summary>Whoever looks at something else first is told the next time.</summary>
    [Fact]
    public void AScreenIsExplainedToWhoeverLooksAtIt()
    {
        Arrive(30);
        foreach (var isQuick in (bool[])[true, false])
        {
            UIController.Instance.InitSSP();
            if (isQuick) HowDoesItWork.Open();
            Step(1);
            Assert.Equal(!isQuick, Tutorial.isTutorial);
            // The chef ends with the same window. Then he is gone, all is bright, and Escape leads out again.
            Follow();
            Step(1);
            Assert.False(Tutorial.Node.FindFirst<Spotlight>()!.IsActive);
            Assert.False(Tutorial.Node.FindFirst<ConversationTutorial>()!.IsActive);
            for (var popups = 2; popups > 0; popups--)
            {
                App.Stage.Input.Press(Key.Escape);
                Step(1);
            }
            Assert.Null(App.Stage.Root.FindFirst<UIPopup>());
        }
    }

    /// <summary>Whoever plays on before the chef has come gets everything on the way, once.</summary>
    [Fact]
    public void GiftsOfMissedTutorialsArePaidWithoutThem()
    {
        WorldMapScene.PlayedUpTo(3);
        DataManager.GetDataWorld(1).UnlockState = 8;
        Arrive(8);
        Assert.Equal(
            (3, 30, true),
            (BoosterRow.Owned(Booster.Cupcake), DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART), BoxReward2020.Instance is not null));
        Arrive(8);
        Assert.Equal(
            (3, 30, false),
            (BoosterRow.Owned(Booster.Cupcake), DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART), BoxReward2020.Instance is not null));
    }

    [Fact]
    public void ANewWorldShowsItsCoinsAndWhereToTradeTheOldOnes()
    {
        WorldMapScene.PlayedUpTo(1, 2);
        Gates.Open(Gates.Due(2)!);
        Gates.GiftsWaiting = 0;
        Scenes.Open(GameConstan.id_map2);
        Step(4);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Step(1);
        Assert.NotNull(App.Stage.Root.FindFirst<ExchanceCoinShop>());
        Assert.Contains("map/counter-coin-2", LitUp);
    }

    /// <summary>The better pans that the level counts on come first, if the player can pay them.</summary>
    [Theory]
    [InlineData(6, 0, true)]
    [InlineData(6, 9999, false)]
    [InlineData(7, 0, false)]
    public void AHandShowsNewPlayersHowTheLevelBegins(int level, int coins, bool isShown)
    {
        WorldMapScene.PlayedUpTo(level);
        MoreTutorialBase.SkipAll();
        DataManager.GetDataWorld(1).Coins = coins;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.ReShowLevel(level);
        Step(2);
        Assert.Equal(isShown, LevelScreen.instance!.Node.FindAll<Pointer>().Any(static hand => hand.IsAwake));
    }

    /// <summary>
    /// The first level that is played again explains why, with the player's own stars and what the next one brings,
    /// and opens after that; the next one opens at once.
    /// </summary>
    [Fact]
    public void AWonLevelSaysOnceWhyItIsWorthPlayingAgain()
    {
        WorldMapScene.PlayedUpTo(12);
        // Its key comes with the second star.
        DataManager.SetNewLevelStage(1, 3, 1);
        Arrive(12);
        foreach (var isNew in (bool[])[true, false])
        {
            LevelScreen.instance?.HidePopup();
            Step(1);
            ManageLevel.Instance!.Drag_Level[2].ClickButton();
            Step(1);
            var explanation = App.Stage.Root.FindFirst<TutorialReplayPopup>();
            Assert.Equal(isNew, explanation is not null);
            if (explanation is not null)
            {
                // The next star lights up, the key comes out of it, and it goes out again.
                var seen = new HashSet<(int Stars, bool HasKey)>();
                for (var i = 0; i < 60; i++)
                {
                    Step(0.1f);
                    var shown = explanation.Node.FindAll<Picture>().Select(static picture => picture.Source).ToList();
                    seen.Add((shown.Count(static source => source == "ui/star-on"), shown.Contains("ui/icons/key")));
                }
                Assert.Equal((1, 2, true), (seen.Min().Stars, seen.Max().Stars, seen.Max().HasKey));
                Tap(ButtonOf("LetGo", explanation.Node));
            }
            Step(1);
            Assert.NotNull(LevelScreen.instance);
        }
    }

    /// <summary>The chef would keep all taps from the map.</summary>
    [Fact]
    public void AScreenThatNeverOpensHoldsNobodyUp()
    {
        Arrive(11);
        Follow();
        Assert.Null(LevelScreen.instance);
        Assert.True(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialLevel11));
        Step(6);
        Assert.False(Tutorial.isTutorial);
    }

    [Fact]
    public void WhoHasReadWhatABonusLevelIsFindsItAgain()
    {
        Templates.Prepare("Prefabs/LevelScreen", "bonus");
        UIController.Instance.InitLevelScreen();
        Step(1);
        Tap(App.Stage.Root.FindFirst<InfoButton>(), 1);
        Assert.Null(ButtonOf("Play"));
        TutBonusLevel.Instance!.Close();
        Step(1);
        Assert.NotNull(ButtonOf("Play"));
    }

    /// <summary>A new player who does nothing but what the chef says comes from the first dish into the second level.</summary>
    [Fact]
    public void TheFirstShiftLeadsIntoTheSecond()
    {
        Open(1, isKnown: false);
        Follow();
        GameManage.Instance!.TestButton(1);
        for (var i = 0; i < 20 && GameWin.Instance is null; i++) Step(0.5f);
        Step(3);
        GameWin.Instance!.Close();

        for (var i = 0; i < 120 && !GameSetting.HasTutorial("Tutorial12"); i++)
        {
            if (TutorialManage.Instance?.AskedFor is { } place) App.Stage.Input.Tap(place);
            Step(0.5f);
        }
        Step(0.5f);
        Assert.Equal((2, 1, false), (GameSetting.Num_Levels, GameSetting.Current_Dishes, Tutorial.isTutorial));
    }

    /// <summary>No level brings them.</summary>
    [Theory]
    [InlineData(TypeMoreTutorial.TutorialLevel11, "TUTORIAL_LEVEL11")]
    [InlineData(TypeMoreTutorial.TutorialBoot4, "TUTORIAL_BOOST_4")]
    public void TutorialsThatNothingStartsCanBePlayed(TypeMoreTutorial type, string key)
    {
        Arrive(11);
        Tap(ManageLevel.Instance!.Drag_Level[10], 1);
        Assert.True(MoreTutorialBase.Begin(type));
        Follow();
        Assert.True(GameSetting.HasTutorial(key));
        Assert.Empty(Complaints);
    }
}
