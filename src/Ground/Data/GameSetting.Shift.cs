namespace Zestova.Game.Data;

/// <summary>What a running shift counts.</summary>
public static partial class GameSetting
{
    private static readonly Known<ShiftCount> shift = new(Until.NextShift);

    public static ref int Current_Coins => ref shift.Now.Coins;
    public static ref int Current_Likes => ref shift.Now.Likes;
    public static ref int Current_Dishes => ref shift.Now.Dishes;

    /// <summary>What the level's goal counts, as far as it has come.</summary>
    public static int GoalScore => GoalType switch
    {
        LEVEL_TYPE.COIN => Current_Coins,
        LEVEL_TYPE.DISH => Current_Dishes,
        LEVEL_TYPE.LIKE => Current_Likes,
        _ => 0,
    };

    /// <summary>The shift's coins by what brought them; <see cref="Coin_New_DW"/> are those for dishes.</summary>
    public static ref int Coins_Combo => ref shift.Now.ComboCoins;
    public static ref int Coins_Tip => ref shift.Now.TipCoins;
    public static ref int Coin_New_DW => ref shift.Now.DishCoins;

    /// <summary>Nothing brings or takes such coins.</summary>
    public static ref int Coins_Recycle => ref shift.Now.BinCoins;
    public static ref int Coins_DecoBonus => ref shift.Now.DecorationCoins;

    /// <summary>Points for the tournament: one for each dish.</summary>
    public static ref int ScorePlus => ref shift.Now.TournamentPoints;

    /// <summary>Shifts won and lost, and pauses, since each kind last asked for an ad.</summary>
    public static ref int CountWin => ref visit.Now.Wins;
    public static ref int CountLose => ref visit.Now.Losses;
    public static ref int CountPause => ref visit.Now.Pauses;

    /// <summary>1 once a lost shift has brought an ad; the next win or the map forgets it.</summary>
    public static int ShowAdsLose;

    /// <summary>Seconds of play in this shift.</summary>
    public static ref float ducation => ref shift.Now.Seconds;

    /// <summary>Different boosters used in the shift.</summary>
    public static ref int numUseBoost => ref used.Now.Number;

    /// <summary>Which rules are broken, also those that this level doesn't have, by their number in <see cref="Goals"/>.</summary>
    public static bool[] BrokenRules => shift.Now.BrokenRules;

    /// <summary>The player has turned away from the running shift: its life is taken until he comes back.</summary>
    public static ref bool isTruHeart => ref visit.Now.IsAway;

    /// <summary>The shift stands still, for whatever reason: customers, clocks and all that waits.</summary>
    public static bool isOnPause;

    /// <summary>Nothing in the game fills it.</summary>
    public static ref List<int> LstCusID => ref shift.Now.GuestIds;

    private sealed class ShiftCount
    {
        public readonly bool[] BrokenRules = new bool[LevelRule.All.Length + 1];
        public int Coins, Likes, Dishes, ComboCoins, TipCoins, DishCoins, BinCoins, DecorationCoins, TournamentPoints;
        public float Seconds;
        public List<int> GuestIds = [];
    }
}
