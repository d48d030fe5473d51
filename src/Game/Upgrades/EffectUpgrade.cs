namespace Zestova.Game.Upgrades;

/// <summary>Shows once in the kitchen that an item was upgraded. Sits on the item's station.</summary>
public sealed class EffectUpgrade : Component
{
    /// <summary>The item's number in the current restaurant.</summary>
    public required int Item { get; init; }

    /// <summary>Shown at the first and at the second upgrade; each hides itself again.</summary>
    public Node[] LstUpgradeEffect { get; init; } = [];

    protected override void Enabled()
    {
        var upgrades = DataManager.GetDataRes(GameSetting.IDRestaurant).dataUpgrade;
        var record = upgrades.GetUpgradeData(Item);
        if (record.effgp >= record.lvl) return;
        // The kitchen has never seen the item: there is nothing to compare it with.
        if (record.effgp > 0 && record.effgp <= LstUpgradeEffect.Length) LstUpgradeEffect[record.effgp - 1].IsActive = true;
        record.effgp = record.lvl;
        upgrades.SetData(record);
    }
}
