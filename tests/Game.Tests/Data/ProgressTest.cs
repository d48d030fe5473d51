namespace Zestova.Game.Tests.Data;

public sealed class ProgressTest : GameTest
{
    // Stands for the last level of a world, whichever that is; End - 2 for the second one before it.
    private const int End = 1000;

    public ProgressTest() => GameSetting.IDWorldMap = 1;

    private static int Level(int number, int world = 1) => number > End / 2 ? number - End + GameData.TotalLevels(world) : number;

    [Theory]
    [InlineData(12, 12, 16, 12, 12)] // no gate in the way
    [InlineData(15, 13, 16, 8, 15)] // the gate is still ahead
    [InlineData(16, 14, 16, 8, 8)] // the key of level 8 is missing
    [InlineData(16, 14, 16, 15, 15)]
    [InlineData(16, 15, 16, 0, 16)] // enough keys: the gate will open
    [InlineData(End, End - 2, End, End - 5, End - 5)] // the last gate closes its own level in
    [InlineData(End, End - 2, End, End, End)]
    [InlineData(End, End - 1, End, End - 5, End - 5)] // the very last key
    public void ThePlayerIsLedToTheNextKey(int newest, int keys, int gate, int unplayed, int found)
    {
        var world = DataManager.GetDataWorld(1);
        (newest, keys, gate, unplayed, found) = (Level(newest), Level(keys), Level(gate), Level(unplayed), Level(found));
        (world.UnlockState, world.TotalKeys, world.KeyUnlock) = (newest, keys, gate);
        for (var level = 1; level <= newest; level++) DataManager.SetLevelStage(1, level, level == unplayed ? 0 : 3);
        GameSetting.SetlevelKey();
        // On the way the levels tell what is looked for.
        Assert.Equal((found, found < newest), (GameSetting.LevelFindKey, GameSetting.IsKeyMissing));
    }

    /// <summary>A key that newer tables have moved to a star that was won already would keep the gate closed for ever.</summary>
    [Theory]
    [InlineData(16, 15)]
    [InlineData(End, End)]
    public void KeysThatNoLevelBringsAnyMoreAreThere(int gate, int needed)
    {
        var world = DataManager.GetDataWorld(1);
        (gate, needed) = (Level(gate), Level(needed));
        (world.UnlockState, world.KeyUnlock, world.TotalKeys) = (gate, gate, needed - 2);
        for (var level = 1; level <= needed; level++) DataManager.SetLevelStage(1, level, ConnectDB.GetKeyLevel(level, 1));
        GameSetting.SetlevelKey();
        Assert.Equal((needed, gate), (world.TotalKeys, GameSetting.LevelFindKey));
    }

    [Theory]
    [InlineData(2, 20, 0, 5, 2)]
    [InlineData(2, 40, 0, 20, 3)]
    [InlineData(1, 14, 0, 14, 1)]
    [InlineData(5, End, 30, 30, 6)]
    [InlineData(8, End, End, End - 90, 9)]
    [InlineData(99, End, End, 0, 1)]
    public void KeysFillOneRestaurantAfterTheOther(int restaurant, int keys1, int keys2, int found, int open)
    {
        DataManager.SetWorldMapKeys(1, Level(keys1));
        DataManager.SetWorldMapKeys(2, Level(keys2, 2));
        Assert.Equal(Level(found, 2), GameSetting.GetCurrentKeyRes(restaurant));
        Assert.Equal(open, GameSetting.StatusAllRes.Sum());
    }

    [Fact]
    public void AllLevelsOfAWorldCount()
    {
        var (first, last) = GameSetting.LevelsOf(4);
        for (var level = first; level <= last; level++) DataManager.SetLevelStage(1, level, 3);
        Assert.True(GameSetting.CheckFullStarRes(4) && GameSetting.CheckFullStarGroup(last));
        DataManager.SetNewLevelStage(1, last, 2);
        Assert.False(GameSetting.CheckFullStarRes(4) || GameSetting.CheckFullStarGroup(last));
        Assert.False(GameSetting.CheckFullStarRes(8));
    }

    [Theory]
    [InlineData(1, End + 25, End)]
    [InlineData(2, 101, 101)]
    public void LevelsEndWithTheirWorld(int world, int stored, int newest)
    {
        GameData.OnSetLevelUnlock(world, Level(stored));
        Assert.Equal(Level(newest), GameData.OnGetLevel(world));
        var counted = GameWorld.Of(world)!.LevelsBefore + Level(newest);
        Assert.True(GameData.CheckUnlockLevel(counted));
        Assert.False(GameData.CheckUnlockLevel(counted + 1));
    }

    [Fact]
    public void WhatALevelOpensIsThereFromThenOnInEveryWorld()
    {
        GameData.OnSetLevelUnlock(1, 12);
        Assert.Equal((true, false), (GameData.HasReached(12), GameData.HasReached(13)));
        GameSetting.IDWorldMap = 2;
        Assert.True(GameData.HasReached(13));
    }

    [Fact]
    public void InTheSecondWorldThePlayerGoesOnWithItsNewestLevel()
    {
        GameData.OnSetLevelUnlock(1, 12);
        GameData.OnSetLevelUnlock(2, 4);
        GameSetting.IDWorldMap = 2;
        GameSetting.SetlevelKey();
        Assert.Equal((2, 4), (GameWorld.Now.Number, GameSetting.LevelFindKey));
    }

    [Fact]
    public void TheLastGateOfAWorldAsksForAllItsKeys()
    {
        foreach (var world in GameWorld.All)
        {
            GameSetting.IDWorldMap = world.Number;
            GameSetting.SetKeyUnlock(world.Levels);
            Assert.Equal(world.Levels, GameSetting.GateKeys);
        }
    }

    [Theory]
    [InlineData(1, 86, 86, 85)]
    [InlineData(1, End + 1, End, End)] // none stands beyond the end
    [InlineData(2, 95, 95, 94)]
    public void AGateAsksForTheKeysBeforeIt(int world, int level, int gate, int keys)
    {
        GameSetting.IDWorldMap = world;
        GameSetting.SetKeyUnlock(Level(level));
        Assert.Equal((Level(gate), Level(keys)), (GameSetting.GetKeyUnlock(), GameSetting.GateKeys));
    }

    [Fact]
    public void ATesterWhoJumpsToALevelHasTheBoostersOfTheLessonsBefore()
    {
        for (var jumps = 0; jumps < 2; jumps++) GameData.SetTutorialBoostUsingTestbtn(40);
        // These two are explained in the second world.
        int[] later = [Booster.QuickService, Booster.EasyCombo];
        Assert.Equal(later, Booster.Numbers.Where(static number => DataManager.m_DataCurrency.GetBooster(GameSetting.BoostOf(number)) != 3));
        Assert.True(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_COLLECT_KEY));
    }

    [Fact]
    public void LevelsAreCountedOnFromWorldToWorld()
    {
        var third = GameData.TotalLevels(1) + GameData.TotalLevels(2) + 1;
        Assert.Equal([(1, 1), (2, GameData.TotalLevels(2)), (3, 1)], new[] { 1, third - 1, third }.Select(GameWorld.At));
        Assert.True(GameWorld.At(95) == (1, 95) && GameWorld.At(96) == (2, 1), """
            All games and the server agree that the second world's first level is number 96: friends and statistics name levels so.
            If the first world gets another length, friends who play an older game stand at the wrong level.
            """);
    }

    [Theory]
    [InlineData(1, 37, 3, 31)]
    [InlineData(2, 105, 8, 101)]
    [InlineData(2, 30, 5, 31)]
    public void StatisticsKnowTheRestaurantOfALevel(int world, int level, int restaurant, int group)
    {
        GameSetting.IDWorldMap = world;
        GameSetting.SetLevelStartEndGroup(level);
        Assert.Equal((restaurant, group), (GameSetting.IDResTracking, GameSetting.LevelStartGroup));
    }
}
