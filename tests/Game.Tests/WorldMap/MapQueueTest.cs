namespace Zestova.Game.Tests.WorldMap;

public sealed class MapQueueTest : GameTest
{
    [Fact]
    public void WhatOpensByItselfGivesWayToTheNext()
    {
        MapOffers.AreOff = false;
        Array.ForEach(Enum.GetValues<TypeMoreTutorial>(), MoreTutorialBase.Skip);
        WorldMapScene.PlayedUpTo(13);
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 12;
        GameSetting.isFirstTimeLoginGame = false;
        Scenes.Open(1);
        Step(10);
        var bonus = DailyBonusController.Instance;
        Assert.NotNull(bonus);
        Assert.Null(LevelScreen.instance);
        bonus.OnclickBtnClaim();
        Step(3);
        App.Stage.Root.FindFirst<FeaturePackController>()!.Close();
        Step(3);
        // Thirteen levels are worth an achievement.
        Assert.True(achievementNotice.Showing);
        Step(8);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>A level that opened meanwhile would cover what the chef points at.</summary>
    [Fact]
    public void InTheSecondWorldTheChefSpeaksBeforeTheFirstLevelOpens()
    {
        WorldMapScene.PlayedUpTo(1, 2);
        GameSetting.isFirstTimeLoginGame = false;
        Scenes.Open(2);
        Step(5);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(2);
        MysteryGift.Instance!.Close();
        Step(6);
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
