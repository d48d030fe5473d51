namespace Zestova.Game.Statistics;

/// <summary>Levels and progress.</summary>
public static partial class MyFirebaseTracking
{
    /// <summary>The game was entered from the first scene.</summary>
    public static void LevelStart()
    {
        var code = LevelCode(GameSetting.Num_Levels);
        SendFromLevel($"LevelStart_{code}");
        SetUserProperties("LAST_LEVEL_PLAY", code);
    }

    public static void TrackingGamewin() => Send($"Gamewin_{LevelCode(GameSetting.Num_Levels)}", Result());

    public static void TrackingGamewinExtra() => Send($"Gamewin_Extra_{GameSetting.IDRestaurant}_{GameSetting.Num_Levels}", Result());

    /// <param name="typelose">1 goal missed, 2 fire, 3 recycle bin, 4 hungry customer.</param>
    public static void TrackingGamelose(int typelose) => Send($"Gamelose_{LevelCode(GameSetting.Num_Levels)}", [.. Result(), ("Gamelost", typelose)]);

    /// <inheritdoc cref="TrackingGamelose"/>
    public static void TrackingGameloseExtra(int typelose) =>
        Send($"Gamelose_Extra_{GameSetting.IDRestaurant}_{GameSetting.Num_Levels}", [.. Result(), ("Gamelost", typelose)]);

    /// <summary>A shift is won, and the level's new stars are saved.</summary>
    public static void TrackLevelGamewin(int coinFood, int cointCombo, int coinTip) => Send("LevelWin",
        ("current_lvl", LevelCode(GameSetting.Num_Levels)),
        ("point", GameSetting.GoalScore),
        ("target_type", $"{GameSetting.Mode_Level}_{GameSetting.Type_Level}_{GameSetting.Condition_Level}"),
        ("target_value", Text(GameSetting.GOAL)),
        ("coin_by_food", coinFood), ("coin_by_combo", cointCombo), ("coin_by_tip", coinTip),
        ("bstNofire", GameSetting.isNofire ? 1 : 0), ("bstTimer", GameSetting.isNoTimer ? 1 : 0),
        ("bstPrice", GameSetting.isDoubleCoin ? 1 : 0), ("bstFastcook", GameSetting.isUsingFaskcook ? 1 : 0),
        ("res_id", GameSetting.IDRestaurant), ("sceneName", SceneName));

    /// <summary>A customer of restaurant 1 or 2 has got everything.</summary>
    /// <param name="cus_order">The three dishes, joined by "_".</param>
    public static void TrackServerCus(int level, int orderIndex, string cus_order) =>
        Send("ServerCus", ("level", LevelCode(level)), ("orderIndex", orderIndex), ("cus_order", cus_order));

    public static void UseBoost(int boost_id) => SendFromLevel($"UseBoost_{boost_id}", ("boost_id", boost_id));

    public static void CompleteTutorial(string tutorialName)
    {
        var name = WithoutBlanks(tutorialName);
        SendFromLevel($"CompleteTutorial_{name}", ("tutorialName", name));
    }

    /// <summary>The first level ever played in a restaurant begins, from the second restaurant on.</summary>
    public static void TrackStartRes(int IDRes) => Send($"Start_Rest{IDRes}", ("Start_Rest", IDRes));

    /// <summary>All keys of a restaurant are collected.</summary>
    public static void TrackCompleteRes(int IDRes) => Send($"Complete_Res{IDRes}", ("is_tester", GameSetting.isUserTest));

    /// <summary>All keys of the current level's group are collected.</summary>
    public static void TrackGetFullKeyGroup(int IDRes) =>
        Send($"Complete_Rest{IDRes}_Lv{GameSetting.LevelStartGroupKey}_lv{GameSetting.LevelEndGroupKey}", ("is_tester", GameSetting.isUserTest));

    private static (string, object?)[] Result() =>
    [
        ("level", GameSetting.Num_Levels), ("res_id", GameSetting.IDRestaurant),
        ("Dishes", Text(GameSetting.Current_Dishes)), ("Likes", Text(GameSetting.Current_Likes)), ("Coins", Text(GameSetting.Current_Coins)),
        ("Type_Level", Text(GameSetting.Type_Level)), ("GOAL", Text(GameSetting.GOAL)),
    ];
}
