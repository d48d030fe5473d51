namespace Zestova.Game.Tests.Startup;

public sealed class SaveRepairsTest : GameTest
{
    /// <summary>Saved when the first restaurant had five levels less: what was won lies five levels further now.</summary>
    [Fact]
    public void AnOldSaveMovesOnByFiveLevelsOnce()
    {
        var world = DataManager.GetDataWorld(1);
        (world.KeyUnlock, world.UnlockState, world.TotalKeys) = (41, 40, 38);
        for (var level = 1; level < 40; level++) DataManager.SetNewLevelStage(1, level, level <= 10 ? 3 : 2);
        for (var start = 0; start < 2; start++)
        {
            SaveRepairs.ForceData();
            Assert.Equal((46, 45, 43), (world.KeyUnlock, world.UnlockState, world.TotalKeys));
            Assert.Equal([3, 3, 3, 2, 2, 0], new[] { 10, 11, 15, 16, 44, 45 }.Select(static level => DataManager.GetLevelStage(1, level)));
        }
    }

    [Fact]
    public void ANewGameNeedsNone()
    {
        var world = DataManager.GetDataWorld(1);
        world.UnlockState = 12;
        SaveRepairs.ForceData();
        Assert.Equal((16, 12, 0), (world.KeyUnlock, world.UnlockState, world.TotalKeys));
    }
}
