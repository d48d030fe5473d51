namespace Zestova.Game.Data;

/// <summary>A restaurant's one-time marks, and beside them its kitchen upgrades. A mark is "ok" once it is set.</summary>
public sealed class DataRestaurant : DataManagerBase
{
    public DataRestaurant(int id)
    {
        Id = id;
        SetPrefix($"res{id}");
        dataUpgrade = new DataUpgrade($"upgr_res{id}");
    }

    public int Id { get; }

    public DataUpgrade dataUpgrade { get; }

    public string UnlockRes { get => GetString("unlockstate", ""); set => SetString("unlockstate", value); }

    /// <summary>One of its levels was started.</summary>
    public string PlayLevelBeginRes { get => GetString("level_begin", ""); set => SetString("level_begin", value); }

    /// <summary>The reward for all its stars was taken.</summary>
    public string RewardFullStar { get => GetString("reward_fullstar", ""); set => SetString("reward_fullstar", value); }

    public override void DeleteAll()
    {
        base.DeleteAll();
        dataUpgrade.DeleteAll();
    }
}
