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
}
