namespace Zestova.Game.Tests.WorldMap;

/// <summary>Base of tests on the first world's map: the player has come to the second restaurant, and lacks keys for it.</summary>
public abstract class MapTest : GameTest
{
    protected MapTest()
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
}
