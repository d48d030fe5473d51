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

    /// <summary>The shift's coins by what brought them; <see cref="Coin_New_DW"/> are those for dishes.</summary>
    public static int Coins_Combo, Coins_Tip, Coin_New_DW;

    /// <summary>Nothing brings or takes such coins.</summary>
    public static int Coins_Recycle, Coins_DecoBonus;

    /// <summary>Points for the tournament: one for each dish.</summary>
    public static int ScorePlus;

    /// <summary>Shifts won and lost, and pauses, since each kind last brought an ad.</summary>
    public static int CountWin, CountLose, CountPause;

    /// <summary>1 once a lost shift has brought an ad; the next win or the map forgets it.</summary>
    public static int ShowAdsLose;

    /// <summary>Seconds of play in this shift.</summary>
    public static float ducation;

    /// <summary>Different boosters used in the shift.</summary>
    public static int numUseBoost;

    /// <summary>What has happened in this shift that a level can forbid, also where this one allows it, by its number in <see cref="Goals"/>.</summary>
    public static bool[] BrokenRules = new bool[LevelRule.All.Length + 1];

    /// <summary>The player has turned away from the running shift: its life is taken until he comes back.</summary>
    public static bool isTruHeart;

    /// <summary>The shift stands still, for whatever reason: customers, clocks and all that waits.</summary>
    public static bool isOnPause;

    /// <summary>Nothing in the game fills it.</summary>
    public static List<int> LstCusID = [];
}
