namespace Zestova.Game.Data;

/// <summary>
/// What has changed in the player's stores since the last push was made, whether the server has answered or not.
/// Every store reports each write and delete here; a category is the preference key under which the store keeps that value.
/// </summary>
public static partial class DataSyncUtils
{
    // The present stretch of play is counted already.
    private static bool isPlaying;

    /// <summary>The changes by category; kept in memory alone.</summary>
    public static Dictionary<string, SyncChanges> dictDataSync = [];

    /// <param name="cateId">The preference key of the store's ints, floats or texts ("cr_i").</param>
    /// <param name="key">The entry that was written.</param>
    /// <param name="value">An int, a float, a text, or an int[] for an upgrade or an achievement.</param>
    /// <param name="isPlayed">The player has changed it. Whoever only opens the game is no further than before.</param>
    public static void AddChangedKey(string cateId, string key, object value, bool isPlayed = true)
    {
        if (IsIgnoredKey(cateId, key)) return;
        if (isPlayed) BeginStretch();
        var changes = ChangesOf(cateId);
        changes.Changed[key] = value;
        changes.Deleted.Remove(key);
    }

    public static void AddDeletedKey(string cateId, string key)
    {
        if (IsIgnoredKey(cateId, key)) return;
        BeginStretch();
        var changes = ChangesOf(cateId);
        changes.Changed.Remove(key);
        if (!changes.Deleted.Contains(key)) changes.Deleted.Add(key);
    }

    /// <summary>Whether changes to an entry are left out here.</summary>
    public static bool IsIgnoredKey(string cateId, string key) =>
        dictIgnoredKey.ContainsKey(cateId) || dictIgnoredKey.ContainsKey(key) || dictIgnoredKeySync.ContainsKey(cateId);

    /// <summary>Forgets all changes: a push holds them, or another save has come. The next one begins a new stretch of play.</summary>
    public static void ClearSyncDatas()
    {
        dictDataSync.Clear();
        isPlaying = false;
    }

    /// <summary>How many stretches of play the save here holds. One begins with the player's first change after a start or a push.</summary>
    internal static int Stretch => StretchNumber(DataUtils.GetString(PlayerPrefKey.SaveStretch));

    /// <summary>How many stretches of play a save holds, by what it says of the last one.</summary>
    internal static int StretchNumber(string stretch) => int.TryParse(stretch.Split(' ')[0], out var number) ? number : 0;

    /// <summary>Counts a new stretch of play, unless one is under way. A random word tells it from another computer's with the same number.</summary>
    internal static void BeginStretch()
    {
        if (isPlaying) return;
        isPlaying = true;
        DataUtils.SetString(PlayerPrefKey.SaveStretch, $"{Stretch + 1} {Guid.NewGuid():N}");
    }

    private static SyncChanges ChangesOf(string cateId)
    {
        if (dictDataSync.Count == 0) DataLoginUtils.SyncAllDatas = 1;
        if (!dictDataSync.TryGetValue(cateId, out var changes)) dictDataSync[cateId] = changes = new SyncChanges();
        return changes;
    }
}
