namespace Zestova.Game.Tables;

/// <summary>Daily tasks, and what a complete world pays.</summary>
public static partial class ConnectDB
{
    internal static TableCompleteWorld _currentWorld { get => field ??= new(); private set; }

    // Players outside the countries where people buy have a row of their own.
    internal static int CountryRow => GameSetting.CountryAds ? 2 : 1;

    public static void LoadDataDailyTask() => GameSetting.lstTaskAllGroup = Table.DailyTask.Value;

    /// <summary>Loads what a complete world pays; a world without a row pays what the last one did.</summary>
    public static void LoadRewardWorld(int id) => _currentWorld = Table.CompleteWorld.Value.GetValueOrDefault(id) ?? _currentWorld;

    /// <inheritdoc cref="LoadRewardWorld"/>
    public static Prize[] RewardWorld(int world)
    {
        LoadRewardWorld(world);
        return _currentWorld.Prizes;
    }
}
