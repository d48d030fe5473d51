namespace Zestova.Game.Tests.WorldMap;

/// <summary>The level that the map opens by itself.</summary>
public sealed class NextLevelTest : GameTest
{
    [Fact]
    public void WhoCollectsStarsGoesOnWithTheNextTen()
    {
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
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

    /// <summary>The chef leads whoever has just started the game to his level: he hasn't looked around, but he has played.</summary>
    [Fact]
    public void AfterTheFirstShiftTheNextLevelOpens()
    {
        WorldMapScene.PlayedUpTo(2);
        Scenes.Open(GameConstan.id_map1);
        Step(5);
        App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
        Step(3);
        Assert.NotNull(LevelScreen.instance);

        DataManager.SetNewLevelStage(1, 2, 1);
        DataManager.GetDataWorld(1).UnlockState = 3;
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 2;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>All of this may come after a shift, and none of it is the end of the way.</summary>
    [Theory]
    [InlineData(typeof(FullStar))]
    [InlineData(typeof(BoxReward2020))]
    [InlineData(typeof(ItemUpgradeDone))]
    [InlineData(typeof(achievementNotice))]
    public void AfterTheNewsTheNextLevelOpens(Type news)
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        LoginBonus.Claim(1, 1);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame, GameSetting.FeaturePack) = (19, 19, false, 1);
        (GameSetting.isShowKey, GameSetting.isEffect3star) = (true, true);
        if (news == typeof(FullStar)) Enumerable.Range(1, 15).ToList().ForEach(static level => DataManager.SetLevelStage(1, level, 3));
        // The chef hasn't given him the booster of a level that lies behind him.
        if (news == typeof(BoxReward2020)) MoreTutorialBase.Forget(BoosterLesson.All.First(static lesson => lesson is { World: 1, Level: < 20 }).Type);
        if (news == typeof(ItemUpgradeDone)) TimedUpgrades.Start(KitchenItems.Find(2, 1)!, new TableUpgrade { TimeWait = 60 });
        if (news == typeof(achievementNotice)) DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
        Time.Advance(TimeSpan.FromMinutes(2));
        Scenes.Open(GameConstan.id_map1);
        var seen = new List<Type>();
        for (var second = 0; second < 30 && LevelScreen.instance is null; second++)
        {
            Step(1);
            if (UIController.Instance.Newest is not { } open) continue;
            seen.Add(open.GetType());
            if (open is UIPopup popup and not LevelScreen) popup.Close();
        }
        Assert.Contains(news, seen);
        Assert.Equal(typeof(LevelScreen), seen[^1]);
    }

    /// <summary>He has all stars of the first ten levels, and was only in the garden: no old level opens for that.</summary>
    [Fact]
    public void WithoutAShiftNoLevelOpens()
    {
        WorldMapScene.PlayedUpTo(50);
        for (var level = 1; level <= 10; level++) DataManager.SetLevelStage(1, level, 3);
        GameSetting.isFirstTimeLoginGame = false;
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.Null(UIController.Instance.Newest);
    }

    /// <summary>
    /// He has started the game and looked at the invitation by himself: closing it leads on.
    /// But whoever comes from a shift and has closed the next level doesn't want to play.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNextLevelOpensWhenTheInvitationToATournamentIsClosed(bool hasPlayed)
    {
        FoodTournament.Example();
        MoreTutorialBase.SkipAll();
        if (hasPlayed) (GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (GameData.OnGetLevel() - 1, false);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        LevelScreen.instance?.Close();
        Step(1);
        UIController.Instance.InitPopupTournament();
        Step(1);
        FoodTournament.Instance!.Close();
        Step(3);
        Assert.Equal(hasPlayed, LevelScreen.instance is null);
    }

    /// <summary>The notice can be read, so the map goes on, and in that very moment a finger taps it.</summary>
    [Fact]
    public void ALevelDoesNotOpenOverTheAchievements()
    {
        WorldMapScene.PlayedUpTo(12);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(1);
        ManageLevel.Instance!.ReShowLevel(12);
        Tap(notice.Node.FindFirst<TextButton>(), 1);
        Assert.IsType<LevelScreen>(Assert.Single(App.Stage.Root.FindAll<UIPopup>()));
    }

    /// <summary>
    /// A level that opened meanwhile would cover what the chef points at.
    /// It also opens for whoever has just played an extra shift in the first world.
    /// </summary>
    [Fact]
    public void InTheSecondWorldTheChefSpeaksBeforeTheFirstLevelOpens()
    {
        WorldMapScene.PlayedUpTo(1, 2);
        (GameSetting.IDWorldMap, GameSetting.isPlayLevelExtra, GameSetting.isFirstTimeLoginGame) = (1, true, false);
        Scenes.Open(GameConstan.id_map2);
        Step(5);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(2);
        MysteryGift.Instance!.Close();
        Step(8);
        Assert.Null(LevelScreen.instance);
        for (var taps = 0; taps < 2; taps++)
        {
            App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
            Step(2);
        }
        var exchange = App.Stage.Root.FindFirst<ExchanceCoinShop>();
        Assert.NotNull(exchange);
        exchange.Close();
        Step(4);
        Assert.NotNull(LevelScreen.instance);
    }
}
