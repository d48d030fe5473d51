namespace Zestova.Game.Startup;

/// <summary>Puts right what games saved when the first restaurant had ten levels: it has fifteen now. Each step runs once; new games need none.</summary>
internal static class SaveRepairs
{
    private const int Added = 5, FirstAdded = 11;
    private const string FormerUpgrades = "DateTimeUpgrade";

    public static void ForceData()
    {
        var player = DataManager.m_DataCurrency;
        var world = DataManager.GetDataWorld(1);
        // Upgrades on their way were once kept apart, where no server saw them.
        if (DataUtils.GetString(FormerUpgrades) is { Length: > 0 } waiting)
        {
            if (player.DataTimeUpgrade.Length == 0) player.DataTimeUpgrade = waiting;
            DataUtils.DeleteKey(FormerUpgrades);
        }
        if (player.UpdateKeyLevel.Length == 0)
        {
            if (GameData.OnGetLevel(1) <= 36) world.TotalKeys = Enumerable.Range(1, 35).Count(static level => GameSetting.CheckKeyDone(1, level));
            player.UpdateKeyLevel = "OK";
        }
        if (player.ForceData.Length == 0)
        {
            AddLevels(world);
            world.KeyUnlock += Added;
            player.ForceData = player.ForceDataFIxed = "OK";
        }
        if (player.ForceDataFIxed.Length > 0) return;
        DataUtils.DeleteKey("Res1_Food6");
        world.KeyUnlock += Added;
        player.ForceDataFIxed = "OK";
    }

    private static void AddLevels(DataWorldmap world)
    {
        var newest = GameData.OnGetLevel(1);
        if (newest > FirstAdded)
        {
            world.UnlockState += Added;
            for (var level = world.UnlockState; level >= FirstAdded; level--)
                DataManager.SetNewLevelStage(1, level, DataManager.GetLevelStage(1, level - Added));
        }
        else if (DataManager.GetDataRes(2).UnlockRes.Length > 0)
        {
            world.UnlockState = FirstAdded + Added;
        }
        else
        {
            return;
        }

        for (var level = FirstAdded; level < FirstAdded + Added; level++) DataManager.SetLevelStage(1, level, 3);
        world.TotalKeys += Added;
    }
}
