namespace Zestova.Game.Data;

/// <summary>The upgrade levels of a restaurant's kitchen items.</summary>
public sealed class DataUpgrade(string key)
{
    private readonly StoreTable<int, ModelUpgradeData> items =
        new(StoreJson.Readable.DictionaryInt32ModelUpgradeData, static item => item.ToArray()) { Key = key };

    /// <summary>The preference that holds the items ("upgr_res3").</summary>
    public string StorageUpgradeKey => items.Key;

    /// <summary>The item's record; a new one when it was never upgraded, which counts once it is passed to <see cref="SetData"/>.</summary>
    public ModelUpgradeData GetUpgradeData(int itemId) => items.Values.GetValueOrDefault(itemId) ?? new ModelUpgradeData { id = itemId, lvl = 1 };

    /// <summary>Asked for all day long, also on every frame.</summary>
    public int LevelOf(int itemId) => items.Values.GetValueOrDefault(itemId)?.lvl ?? 1;

    public void SetData(ModelUpgradeData item) => items.Set(item.id, item);

    /// <summary>All items in the short form that a server's save may have: id to [id, lvl, eff, effgp].</summary>
    public string UpgradeDataToJson() => StoreJson.Short(items.Values, static item => item.ToArray());

    public void DeleteAll() => items.Clear();
}

/// <summary>An upgraded kitchen item.</summary>
public sealed class ModelUpgradeData
{
    public int id;

    /// <summary>1 when it was never upgraded.</summary>
    public int lvl;

    /// <summary>Unused; part of the stored form.</summary>
    public int eff;

    /// <summary>The level that the kitchen has last shown off; 0 for none.</summary>
    public int effgp;

    internal int[] ToArray() => [id, lvl, eff, effgp];
}
