using System.Text.Json;

namespace Zestova.Game.Upgrades;

/// <summary>An upgrade that was paid and takes its time. The values are those of the new level.</summary>
public sealed class DataTimeUpgrade
{
    public int IDItem, IDRes;

    /// <summary>Seconds from <see cref="TimeClick"/> (UTC) on.</summary>
    public int TimeWait;

    public string TimeClick = "";
    public int valueUp1, valueUp2, valueUp3;

    /// <summary>Seconds left; none for a time that can't be read: the upgrade is paid.</summary>
    public int Left => GameSetting.TryParseExactFormat(TimeClick, out var start) ? Math.Max(0, (int)Math.Ceiling((start.AddSeconds(TimeWait) - App.Clock.UtcNow).TotalSeconds)) : 0;
}

/// <summary>The upgrades on their way. They go on while the game is closed.</summary>
public static class TimedUpgrades
{
    /// <summary>By restaurant and item, "2_7".</summary>
    public static Dictionary<string, DataTimeUpgrade> All() => Read(DataManager.m_DataCurrency.DataTimeUpgrade);

    /// <summary>Begins one that was paid, or begins it anew.</summary>
    public static void Start(DataTimeUpgrade upgrade)
    {
        var all = All();
        all[$"{upgrade.IDRes}_{upgrade.IDItem}"] = upgrade;
        Save(all);
    }

    /// <summary>Finishes one: its item is raised in the same step in which it leaves the list. False when it isn't there any more.</summary>
    public static bool Finish(DataTimeUpgrade upgrade)
    {
        var all = All();
        if (!all.Remove($"{upgrade.IDRes}_{upgrade.IDItem}")) return false;
        KitchenItems.Find(upgrade.IDRes, upgrade.IDItem)?.Raise();
        Save(all);
        return true;
    }

    /// <summary>One of a world's restaurants whose time is over, or null.</summary>
    public static DataTimeUpgrade? Done(int world) => All().Values.FirstOrDefault(upgrade => upgrade.Left == 0 && GameSetting.CheckWoldMap(upgrade.IDRes) == world);

    private static void Save(Dictionary<string, DataTimeUpgrade> all) =>
        DataManager.m_DataCurrency.DataTimeUpgrade = all.Count == 0 ? "" : JsonSerializer.Serialize(all, StoreJson.Readable.DictionaryStringDataTimeUpgrade);

    private static Dictionary<string, DataTimeUpgrade> Read(string text)
    {
        if (text.Length == 0) return [];
        try
        {
            return JsonSerializer.Deserialize(text, StoreJson.Readable.DictionaryStringDataTimeUpgrade) ?? [];
        }
        catch (JsonException error)
        {
            Log.Error("The upgrades on their way can't be read", error);
            DataUtils.SetString("DataTimeUpgrade.bad", text);
            return [];
        }
    }
}
