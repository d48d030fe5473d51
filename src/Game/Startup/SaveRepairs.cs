namespace Zestova.Game.Startup;

/// <summary>
/// What former versions of the game have left behind is put right here; everything else knows only today's form.
/// Each step says until when it was otherwise: it may go when nobody comes from such a version any more.
/// Servers and other computers may be older, too. Where that matters while the game runs, a comment has such a date as well.
/// </summary>
public static class SaveRepairs
{
    private const int Added = 5, FirstAdded = 11;
    private const string FormerUpgrades = "DateTimeUpgrade", FormerDeviceId = "SyncDeviceId";

    /// <summary>On this computer. Called whenever the program starts: a former version may have been played in between.</summary>
    public static void OnThisComputer()
    {
        MoveDeviceId();
        FindSaveOwner();
        NameBuyers();
        ForgetOwnName();
        RemoveSounds();
    }

    /// <summary>In the save, which may come from another computer. Called whenever somebody begins to play; new games need none.</summary>
    public static void ForceData()
    {
        var player = DataManager.m_DataCurrency;
        var world = DataManager.GetDataWorld(1);
        // From 24 to 31 December 2026 foundings of teams that were given up were kept here.
        // Such a version on another computer would take the price of the next team twice.
        foreach (var key in Keys("GivenUp_")) DataUtils.DeleteKey(key);
        // Before December 2026 upgrades on their way were kept apart, where no server saw them.
        if (DataUtils.GetString(FormerUpgrades) is { Length: > 0 } waiting)
        {
            if (player.DataTimeUpgrade.Length == 0) player.DataTimeUpgrade = waiting;
            DataUtils.DeleteKey(FormerUpgrades);
        }
        // Before December 2026 the first restaurant had ten levels: it has fifteen now.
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
        if (player.ForceDataFIxed.Length == 0)
        {
            DataUtils.DeleteKey("Res1_Food6");
            world.KeyUnlock += Added;
            player.ForceDataFIxed = "OK";
        }
        foreach (var each in GameWorld.All) GoOnFromFormerEnd(each);
    }

    // Until 23 December 2026 the login's id lay among the preferences, in a file that people attach to their reports.
    private static void MoveDeviceId()
    {
        if (DataUtils.GetString(FormerDeviceId) is { Length: > 0 } id && DataLoginUtils.Keep(id)) DataUtils.DeleteKey(FormerDeviceId);
    }

    // Until 24 December 2026 nobody noted whose save is here: it was always that of the player who was signed in.
    // When such a version signs somebody in or out, SaveSeenBy still names the one before.
    private static void FindSaveOwner()
    {
        var player = DataManager.m_DataSocial.fbId;
        var isNoted = DataUtils.HasKey(PlayerPrefKey.SaveOwner) && DataUtils.GetString(PlayerPrefKey.SaveSeenBy, player) == player;
        if (!isNoted) DataLoginUtils.SaveOwner = DataLoginUtils.Guest;
        DataUtils.SetString(PlayerPrefKey.SaveSeenBy, player);
    }

    // Until 25 December 2026 an order had no buyer: it was for whoever played here.
    private static void NameBuyers()
    {
        var buyer = $$"""{"Buyer":"{{DataLoginUtils.SaveOwner}}",""";
        foreach (var key in Keys(Order.Key))
        {
            var order = DataUtils.GetString(key);
            if (order.StartsWith('{') && !order.Contains("\"Buyer\"", StringComparison.Ordinal)) DataUtils.SetString(key, buyer + order[1..]);
        }
    }

    // Until 25 December 2026 a payment named its buyer's account, also that of this computer's own player: today he has no name there.
    // Nor has he in orders, but as long as a code from before 24 December isn't known to be his, he is taken for a guest.
    private static void ForgetOwnName()
    {
        if (SocialPlatformManager.AccountOf(DataManager.m_DataSocial.ownToken, "") is not { } own) return;
        foreach (var key in (string[])[.. Keys(Order.Key), .. Keys(Payments.Here)])
            DataUtils.SetString(key, DataUtils.GetString(key).Replace(own.Id, "", StringComparison.Ordinal));
    }

    // Until 31 December 2026 the game rendered its sounds itself and kept them here.
    private static void RemoveSounds()
    {
        if (App.DataFolder is not { } folder) return;
        var sounds = Path.Combine(folder, "sounds");
        if (Directory.Exists(sounds)) Task.Run(() => Array.ForEach([Path.Combine(sounds, "newer"), sounds], Clear));

        static void Clear(string folder)
        {
            if (!Directory.Exists(folder)) return;
            Array.ForEach(Directory.GetFiles(folder, "*.pcm"), File.Delete);
            if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
        }
    }

    // Any former version may have had fewer levels. Its world ended at a gate that never opened, and no level came after the last one.
    private static void GoOnFromFormerEnd(GameWorld world)
    {
        var store = DataManager.GetDataWorld(world.Number);
        while (store.KeyUnlock < world.Levels && (store.KeyUnlock - world.Gate) % 10 != 0) store.KeyUnlock++;
        if (store.UnlockState < world.Levels && DataManager.GetLevelStage(world.Number, store.UnlockState) > 0) store.UnlockState++;
    }

    private static string[] Keys(string start) => [.. App.Preferences.Keys.Where(key => key.StartsWith(start, StringComparison.Ordinal))];

    private static void AddLevels(DataWorldmap world)
    {
        var newest = GameData.OnGetLevel(1);
        if (newest > FirstAdded)
        {
            world.UnlockState = newest + Added;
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
