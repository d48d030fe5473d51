namespace Zestova.Game.Data;

/// <summary>A world: its coins, keys, gate and newest level, and beside it the stars of each level.</summary>
public sealed class DataWorldmap : DataManagerBase
{
    public DataWorldmap(int id)
    {
        Id = id;
        SetPrefix($"world{id}");
        dataLevelStage = new DataLevelStage($"lvlstg_world{id}");
    }

    public int Id { get; }

    public DataLevelStage dataLevelStage { get; }

    public int TotalKeys { get => GetInt("total_keys", 0); set => SetInt("total_keys", value); }

    /// <summary>The newest level that may be played; 0 until the first one is open.</summary>
    public int UnlockState { get => GetInt("unlock", 0); set => SetInt("unlock", value); }

    /// <summary>The level at which the next gate stands.</summary>
    public int KeyUnlock { get => GetInt("level_key_lock", GameWorld.Of(Id)?.Gate ?? 11); set => SetInt("level_key_lock", value); }

    /// <summary>1 once the reward for all keys of this world was taken. That opens the next one.</summary>
    public int RewardWorld { get => GetInt("RewardWorld", 0); set => SetInt("RewardWorld", value); }

    /// <summary>Changed through <see cref="GameConstan.AddCoin"/>. A world that is first looked at from world 1 starts with 200.</summary>
    public int Coins { get => GetInt("map_coin", GameSetting.IDWorldMap == 1 ? 200 : 0); set => SetInt("map_coin", value); }

    /// <summary>When the second world was first entered (UTC); empty for the first one.</summary>
    public string FIRSTPLAYMAP2 { get => GetString("FIRSTPLAYMAP2_1", ""); set => SetString("FIRSTPLAYMAP2_1", value); }
}

/// <summary>The stars of a world's levels, 0 to 3, by level number.</summary>
public sealed class DataLevelStage(string prefix) : DataManagerBase(prefix);
