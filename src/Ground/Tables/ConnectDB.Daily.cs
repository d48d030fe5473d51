namespace Zestova.Game.Tables;

/// <summary>Daily tasks and gifts, achievements, the wheel, and one-time rewards.</summary>
public static partial class ConnectDB
{
    /// <summary>The three gifts for finished daily tasks, by set; each day draws one set.</summary>
    public static Dictionary<int, List<GiftBoxDaily>> tableGiftDailyTask = [];

    /// <summary>Goals and gems by kind of achievement, 1 to the number of rows.</summary>
    public static Dictionary<int, TableAchievement> tableAchievement = [];

    /// <summary>What another task instead costs.</summary>
    public static DailyTaskRefresh? DailyTaskRefresh_;

    /// <summary>The seven days of the login bonus.</summary>
    public static Dictionary<int, TableDailyBonus> tableDailyBonus = [];

    internal static TableCompleteWorld _currentWorld { get => field ??= new(); private set; }

    // Players outside the countries where people buy have a row of their own.
    internal static int CountryRow => GameSetting.CountryAds ? 2 : 1;

    public static void LoadDailyBonus()
    {
        tableDailyBonus = Whole<int, TableDailyBonus>("DailyBonus");
        for (var day = 1; day <= GameSetting.CoinDaily.Length; day++)
        {
            if (Row(tableDailyBonus, day, "DailyBonus") is { } row) (GameSetting.CoinDaily[day - 1], GameSetting.GemDaily[day - 1]) = (row.Coins, row.Gems);
        }
    }

    /// <summary>A day of the login bonus, 1 to 7.</summary>
    public static TableDailyBonus? DailyBonus(int day) => Row(Whole<int, TableDailyBonus>("DailyBonus"), day, "DailyBonus");

    public static void LoadDataDailyTask() => GameSetting.lstTaskAllGroup = Rows<List<TableDailyTask>>("DailyTask");

    public static void LoadGiftDailyTask() => tableGiftDailyTask = Rows<List<GiftBoxDaily>>("DailyTaskGif");

    public static void LoadDataFreshDailyTask() =>
        DailyTaskRefresh_ = Row(Load<Dictionary<int, DailyTaskRefresh>>("DailyTaskRefresh"), CountryRow, "DailyTaskRefresh") ?? DailyTaskRefresh_;

    public static void LoadDataAchievement() => tableAchievement = Rows<TableAchievement>("Achievement");

    public static void LoadDataGiftLanmark() =>
        GameSetting._GiftboxLandmarkData = Load<List<GiftboxLandmarkData>>("GiftboxLandmark", static rows => rows.Count > 0) ?? GameSetting._GiftboxLandmarkData;

    public static void LoadRewardFullStarRes()
    {
        if (Load<TableRewardFullStarRes>("RewardAllStar") is not { } row) return;
        (GameSetting.HeartFullStar, GameSetting.GemFullStar) = (row.Heart_intiny, row.Gem);
        (GameSetting.CupCakeFullStar, GameSetting.BoostFullStar) = (row.Cupcake, row.DoubleCoin);
    }

    /// <summary>Loads what a complete world pays; a world without a row pays what the last one did.</summary>
    public static void LoadRewardWorld(int id) => _currentWorld = Row(Whole<int, TableCompleteWorld>("CompleteWorld"), id, "CompleteWorld") ?? _currentWorld;

    /// <inheritdoc cref="LoadRewardWorld"/>
    public static Prize[] RewardWorld(int world)
    {
        LoadRewardWorld(world);
        return _currentWorld.Prizes;
    }

    /// <summary>What the opening of a restaurant pays; null when the table doesn't know it.</summary>
    public static TableRewardRest? RewardRest(int restaurant) => Row(Whole<int, TableRewardRest>("RewardRest"), restaurant, "RewardRest");

    public static List<RewardWelcomback> WelcomeBack() => Load<List<RewardWelcomback>>("WelcomeBack") ?? [];

    public static void LoadRewardLoginFB()
    {
        if (Load<TableFBLogin>("FBLogin") is { } row) (GameSetting.FB_RewardGem, GameSetting.FB_RewardHeart) = (row.RewardGem, row.RewardHeart);
    }

    public static void LoadDataCreateTeam()
    {
        if (Load<TableCreateTeam>("CreateTeam") is { } row) (GameSetting._gemCreateTeam, GameSetting._maxMember) = (row.GemCreate, row.Member);
    }
}
