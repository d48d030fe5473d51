using System.Text.Json;

namespace Zestova.Game.Upgrades;

/// <summary>The upgrades on their way. They go on while the game is closed.</summary>
public static class TimedUpgrades
{
    /// <summary>By restaurant and item, "2_7".</summary>
    public static Dictionary<string, DataTimeUpgrade> All() => Read(DataManager.m_DataCurrency.DataTimeUpgrade);

    /// <summary>That of an item, or null.</summary>
    public static DataTimeUpgrade? Of(KitchenItem item) => All().GetValueOrDefault($"{item.Restaurant}_{item.Id}");

    /// <summary>Sends an item's next level on its way. It was paid in the same step.</summary>
    public static void Start(KitchenItem item, TableUpgrade next) => Put(new DataTimeUpgrade
    {
        IDItem = item.Id, IDRes = item.Restaurant, TimeWait = next.TimeWait, TimeClick = GameSetting.ConvertTimeToString(App.Clock.UtcNow),
        valueUp1 = next.Index, valueUp2 = next.Slot, valueUp3 = (int)next.TimeBurn,
    });

    /// <summary>Puts all that have come into their kitchens. They stay in the list, without a time, until the player is told.</summary>
    public static void Deliver()
    {
        foreach (var upgrade in All().Values.Where(static upgrade => upgrade is { Left: 0, TimeClick: not "" }))
        {
            ManageUpgrade.UpgradeRes(upgrade.IDItem, upgrade.IDRes);
            upgrade.TimeClick = "";
            Put(upgrade);
        }
    }

    /// <summary>Finishes one: its item is raised in the same step in which it leaves the list. False when it isn't there any more.</summary>
    public static bool Finish(DataTimeUpgrade upgrade)
    {
        var all = All();
        if (!all.Remove($"{upgrade.IDRes}_{upgrade.IDItem}", out var waiting)) return false;
        if (waiting.TimeClick is not "") ManageUpgrade.UpgradeRes(upgrade.IDItem, upgrade.IDRes);
        Save(all);
        return true;
    }

    /// <summary>Gems that bring it now; none for what has come.</summary>
    public static int GemPrice(DataTimeUpgrade upgrade) => upgrade.Left == 0 ? 0 : ((upgrade.Left - 1) / Hurry(upgrade).Revert_Time_Gem) + 1;

    /// <summary>
    /// Brings it now for the gems that the player was told, or for fewer if less time is left by now.
    /// False, and nothing is paid, when he has too few, or when it isn't there any more.
    /// </summary>
    public static bool FinishForGems(DataTimeUpgrade upgrade, int price)
    {
        price = Math.Min(price, GemPrice(upgrade));
        if (GameConstan.GetGem() < price || !Finish(upgrade)) return false;
        ManageUpgrade.AddCoinsGem(upgrade.IDRes, upgrade.IDItem, 0, price);
        return true;
    }

    /// <summary>Whether so little is left that a video brings it at once.</summary>
    public static bool IsNear(DataTimeUpgrade upgrade) => upgrade.Left <= Hurry(upgrade).Revet_Time_Ads;

    /// <summary>A video was watched: half of what is left is gone, or all of it. True when the upgrade is there.</summary>
    public static bool Shorten(DataTimeUpgrade upgrade)
    {
        if (IsNear(upgrade)) return Finish(upgrade);
        if (!All().ContainsKey($"{upgrade.IDRes}_{upgrade.IDItem}") || !GameSetting.TryParseExactFormat(upgrade.TimeClick, out var start)) return false;
        upgrade.TimeClick = GameSetting.ConvertTimeToString(start.AddSeconds(-(upgrade.Left / 2)));
        Put(upgrade);
        return false;
    }

    /// <summary>One of a world's restaurants whose time is over, or null.</summary>
    public static DataTimeUpgrade? Done(int world) =>
        All().Values.FirstOrDefault(upgrade => upgrade.Left == 0 && GameSetting.CheckWoldMap(upgrade.IDRes) == world);

    private static RevertUpgrade Hurry(DataTimeUpgrade upgrade) => Table.Revert_Upgrade[upgrade.IDRes];

    private static void Put(DataTimeUpgrade upgrade)
    {
        var all = All();
        all[$"{upgrade.IDRes}_{upgrade.IDItem}"] = upgrade;
        Save(all);
    }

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
