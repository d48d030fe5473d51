namespace Zestova.Game.Data;

/// <summary>What a running shift counts.</summary>
public static partial class GameSetting
{
    public static int Current_Coins, Current_Likes, Current_Dishes;

    /// <summary>What the level's goal counts, as far as it has come.</summary>
    public static int GoalScore => GoalType switch
    {
        LEVEL_TYPE.COIN => Current_Coins,
        LEVEL_TYPE.DISH => Current_Dishes,
        LEVEL_TYPE.LIKE => Current_Likes,
        _ => 0,
    };

    /// <summary>The shift's coins by where they came from or went to.</summary>
    public static int Coins_Recycle, Coins_Combo, Coins_DecoBonus, Coins_Tip, Coin_New_DW;

    /// <summary>Points for the tournament: one for each dish.</summary>
    public static int ScorePlus;

    /// <summary>Shifts won, lost and paused since the program began: they decide when an ad may show.</summary>
    public static int CountWin, CountLose, CountPause, ShowAdsLose;

    /// <summary>Seconds of play in this shift.</summary>
    public static float ducation;

    /// <summary>Different boosters used in the shift.</summary>
    public static int numUseBoost;

    /// <summary>The side condition was broken: a customer left hungry, food burnt, the bin was used.</summary>
    public static bool isHungry, isItemFire, isItemRecebin;

    public static bool isGamewin, isGameLose;

    /// <summary>Time is up: the player may be offered more of it.</summary>
    public static bool isNeedTimer;

    /// <summary>A life is held for the running shift.</summary>
    public static bool isTruHeart;

    public static bool isPauseGame;

    /// <summary>The shift stands still: customers, clocks and all that waits.</summary>
    public static bool isOnPause;

    public static List<int> LstCusID = [];
}
