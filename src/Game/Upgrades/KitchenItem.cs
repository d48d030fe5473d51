namespace Zestova.Game.Upgrades;

public enum ItemKind
{
    /// <summary>Fills or makes something in its own time.</summary>
    Machine,

    /// <summary>Cooks, and burns what is left in it.</summary>
    Pan,

    /// <summary>Holds finished food.</summary>
    Holder,

    /// <summary>Is sold: its level says its price.</summary>
    Goods,
}

/// <summary>Something in a kitchen that can be upgraded.</summary>
/// <param name="Id">Its number within the restaurant, from 1 on.</param>
/// <param name="Picture">Where its picture lies, with {0} for the level.</param>
public sealed record KitchenItem(int Restaurant, int Id, ItemKind Kind, string Picture)
{
    /// <summary>1 when it was never upgraded.</summary>
    public int Level => DataManager.GetItemUpgradeData(Restaurant, Id);

    /// <summary>The level at which it is complete.</summary>
    public int TopLevel { get; init; } = GameConstan.MaxUpgrade;

    /// <summary>The food of the "Food" table that brings it; 0 for machines, pans and plates.</summary>
    public int Food { get; init; }

    /// <summary>The kind of achievement that dishes count towards which begin with it; 0 for none.</summary>
    public int Served { get; init; }

    /// <summary>Where its time or price is saved, and the time until its food burns.</summary>
    public string Key { get; init; } = "";

    public string BurnKey { get; init; } = "";

    public bool IsComplete => Level >= TopLevel;

    /// <summary>The term of its name.</summary>
    public string Term => $"Upgrade/Res{Restaurant}Item{Id}";

    /// <summary>The kind of achievement that an upgrade counts for.</summary>
    public int Achievement => Kind == ItemKind.Goods ? 22 : 21;

    public string PictureAt(int level) => string.Format(Picture, Math.Clamp(level, 1, GameConstan.MaxUpgrade));

    /// <summary>The look it has now.</summary>
    public string Look => LookAt(Level);

    /// <summary>Its look at a level; what is complete always has the finest.</summary>
    public string LookAt(int level) => PictureAt(level >= TopLevel ? GameConstan.MaxUpgrade : level);

    /// <summary>What it does now.</summary>
    public TableUpgrade Now => Row(Level);

    /// <summary>What the next level does and costs; null when it is complete.</summary>
    public TableUpgrade? Next => IsComplete ? null : Row(Level + 1);

    /// <summary>The player has come to the level that brings it; where a gate stands in the way there, it is open.</summary>
    public bool IsUnlocked
    {
        get
        {
            var world = GameSetting.CheckWoldMap(Restaurant);
            var (reached, needed) = (GameData.OnGetLevel(world), Now.levelUnlock);
            return reached > needed || (reached == needed && (Gates.At(world, reached) is not { } gate || Gates.IsOpen(gate)));
        }
    }

    /// <summary>Its next level can be bought now: it has a price that the player can pay, and isn't on its way yet.</summary>
    public bool IsPayable => IsUnlocked && Next is { } next && ManageUpgrade.OnCheckUpgradePrice(next.Price, next.Price2) && TimedUpgrades.Of(this) is null;

    /// <summary>Raises it by one level, for good, and the kitchen's numbers with it. Paying for it is the caller's business.</summary>
    public void Raise()
    {
        var upgrades = DataManager.GetDataRes(Restaurant).dataUpgrade;
        var record = upgrades.GetUpgradeData(Id);
        // What is complete has the finest look in the kitchen, too, though it may have skipped one.
        record.lvl = record.lvl + 1 >= TopLevel ? GameConstan.MaxUpgrade : record.lvl + 1;
        upgrades.SetData(record);
        // Saves have always counted them, for each restaurant.
        var progress = $"{PlayerPrefKey.UPGRADE_PROGRESS_RES}{Restaurant}";
        DataUtils.SetInt(progress, DataUtils.GetInt(progress) + 1);
        DataManager.GetDataAchievement().AddScoreAchiment(Achievement, 1);
        Common.LoadFoodPrice(Restaurant);
    }

    /// <summary>As the name of a picture asks for its level: see <see cref="KitchenArt"/>.</summary>
    public override string ToString() => $"{{{Id}}}";

    private TableUpgrade Row(int level) => ConnectDB.UpgradeRow(Restaurant, Id, level) ?? new TableUpgrade();
}
