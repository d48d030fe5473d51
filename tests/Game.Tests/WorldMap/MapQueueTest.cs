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
}
