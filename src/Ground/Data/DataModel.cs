namespace Zestova.Game.Data;

/// <summary>All stores of the player's. Nothing is read before it is needed.</summary>
public sealed class DataModel
{
    private readonly Dictionary<int, DataRestaurant> restaurants = [];
    private readonly Dictionary<int, DataWorldmap> worldmaps = [];

    public DataModel() => listDatas = [common, dailyBonus, currency, decorate, happiness, store, starterPack, tutorial, unlockState, dataSeasonPass];

    public DataCurrency currency { get; } = new();

    public DataDecorateSync decorate { get; } = new();

    public DataAchievement achievement { get; } = new();

    public DataSocial social { get; } = new();

    public DataSeasonPass dataSeasonPass { get; } = new();

    /// <summary>One int for each tutorial: 1 once it was seen.</summary>
    public DataManagerBase tutorial { get; } = new("tutorial");

    // Without values of the game's own; a server's save may bring some.
    public DataCommon common { get; } = new();

    public DataDailyBonus dailyBonus { get; } = new();

    public DataManagerBase happiness { get; } = new("happiness");

    public DataManagerBase store { get; } = new("store");

    public DataManagerBase downloadKey { get; } = new("key_downloaded");

    public DataManagerBase starterPack { get; } = new("starter_pack");

    public DataManagerBase evtPopupData { get; } = new("evtpopup_data");

    public DataManagerBase unlockState { get; } = new("unl_state");

    /// <summary>The stores that belong to the player's save on the server, beside achievements, worlds and restaurants.</summary>
    public IReadOnlyList<DataManagerBase> listDatas { get; }

    public DataWorldmap World(int id) => worldmaps.TryGetValue(id, out var world) ? world : worldmaps[id] = new DataWorldmap(id);

    public DataRestaurant Restaurant(int id) => restaurants.TryGetValue(id, out var restaurant) ? restaurant : restaurants[id] = new DataRestaurant(id);

    /// <summary>Everything is read again from the preferences, in which another save has taken the place of the old one.</summary>
    public void LoadAllDatas()
    {
        foreach (var data in listDatas) data.LoadAllDatas();
        social.LoadAllDatas();
        downloadKey.LoadAllDatas();
        achievement.ReloadData();
        restaurants.Clear();
        worldmaps.Clear();
    }
}

public sealed class DataCommon() : DataManagerBase("common");

public sealed class DataDailyBonus() : DataManagerBase("daily_bonus");
