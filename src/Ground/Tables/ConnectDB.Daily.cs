namespace Zestova.Game.Tables;

/// <summary>Daily tasks and gifts, achievements, the wheel, and one-time rewards.</summary>
public static partial class ConnectDB
{
    internal static TableCompleteWorld _currentWorld { get => field ??= new(); private set; }

    // Players outside the countries where people buy have a row of their own.
    internal static int CountryRow => GameSetting.CountryAds ? 2 : 1;

    public static void LoadDailyBonus()
    {
        for (var day = 1; day <= GameSetting.CoinDaily.Length; day++)
        {
            var row = Table.DailyBonus[day];
            (GameSetting.CoinDaily[day - 1], GameSetting.GemDaily[day - 1]) = (row.Coins, row.Gems);
        }
    }

    public static void LoadDataDailyTask() => GameSetting.lstTaskAllGroup = Table.DailyTask.Value;

    public static void LoadDataGiftLanmark() => GameSetting._GiftboxLandmarkData = Table.GiftboxLandmark.Load();

    public static void LoadRewardFullStarRes()
    {
        var row = Table.RewardAllStar.Load();
        (GameSetting.HeartFullStar, GameSetting.GemFullStar) = (row.Heart_intiny, row.Gem);
        (GameSetting.CupCakeFullStar, GameSetting.BoostFullStar) = (row.Cupcake, row.DoubleCoin);
    }

    /// <summary>Loads what a complete world pays; a world without a row pays what the last one did.</summary>
    public static void LoadRewardWorld(int id) => _currentWorld = Table.CompleteWorld.Value.GetValueOrDefault(id) ?? _currentWorld;

    /// <inheritdoc cref="LoadRewardWorld"/>
    public static Prize[] RewardWorld(int world)
    {
        LoadRewardWorld(world);
        return _currentWorld.Prizes;
    }

    public static void LoadRewardLoginFB()
    {
        var row = Table.FBLogin.Load();
        (GameSetting.FB_RewardGem, GameSetting.FB_RewardHeart) = (row.RewardGem, row.RewardHeart);
    }

    public static void LoadDataCreateTeam()
    {
        var row = Table.CreateTeam.Load();
        (GameSetting._gemCreateTeam, GameSetting._maxMember) = (row.GemCreate, row.Member);
    }
}
