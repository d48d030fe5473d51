namespace Zestova.Game.Data;

/// <summary>The chosen level: which it is, how it is played, and its row of the content tables. <c>LevelStart.Choose</c> alone chooses one.</summary>
public static partial class GameSetting
{
    private static readonly Known<ChosenLevel> chosen = new(Until.NextPlayer);

    /// <summary>The chosen level's number in its world; 0 until one was chosen there. It stays chosen when its screen closes and when its shift ends.</summary>
    public static ref int Num_Levels => ref chosen.Now.Number;

    /// <summary>The chosen level is played as an extra shift, or as the event's bonus level: that one only until the player closes its screen.</summary>
    public static ref bool isPlayLevelExtra => ref chosen.Now.IsExtra;
    public static ref bool IsBonusLevel => ref chosen.Now.IsBonus;

    /// <summary>The stars that the chosen level has, 0 to 3; 4 for an extra shift.</summary>
    public static int Tier_Level => isPlayLevelExtra ? 4 : DataManager.GetLevelStage(IDWorldMap, Num_Levels);

    /// <summary>The star that the chosen level is played for, 1 to 3. Whoever has all of them plays for the third again.</summary>
    public static int StarPlayedFor => Math.Min(3, DataManager.GetLevelStage(IDWorldMap, Num_Levels) + 1);

    /// <summary>The level from which the map goes on, whatever was chosen since: the last one played in this world, or opened by a gate; 0 for none.</summary>
    public static ref int Num_LevelsTmp => ref chosen.Now.LastNumber;

    /// <summary>Another world: no level is chosen there yet, and none was played.</summary>
    internal static void ForgetLevel() => chosen.Now = new();

    /// <summary>1: the level runs on a clock; 0: it ends after a number of customers.</summary>
    public static int Mode_Level;

    /// <summary>What the goal counts, by its number in <see cref="Goals"/>.</summary>
    public static int Type_Level;

    /// <summary>The level's <see cref="LevelRule"/>, by its number in <see cref="Goals"/>; 0 for none.</summary>
    public static int Condition_Level;

    /// <summary>Customers of the level, or its seconds.</summary>
    public static int CUS_NUM;

    public static int GOAL;

    /// <summary>How many orders the level has.</summary>
    public static int Max_Cus;

    /// <summary>Seconds between arrivals.</summary>
    public static int TimeCreateCustomer;

    /// <summary>Extra gems of a hard level.</summary>
    public static int RewardHardLevel;

    public static int Recommend_Boost;

    public static bool isHardLevel, isSuperHard;

    public static ModeMove _modeMoveCus;

    /// <summary>Seconds before the first customer.</summary>
    public static float _timeDelayInitCus = 1.5f;

    /// <summary>A customer's patience in seconds.</summary>
    public static float TIME_CUS;

    /// <summary>Patience given back for each served dish, and its working copy.</summary>
    public static float extraTime, calExtraTime;

    /// <summary>Customers or seconds as the level's row has them, whatever was added since.</summary>
    public static int CacheTarget;

    /// <summary>Seconds in which the next dish must follow.</summary>
    public static float Time_Combo;

    /// <summary>The stars of each level of the current world. Nothing in the game asks.</summary>
    public static List<int> LstStar = [];

    /// <summary>The level runs on a clock; otherwise it ends after a number of customers.</summary>
    public static bool IsTimed => Mode_Level == 1;

    /// <summary>What the level's goal counts.</summary>
    public static LEVEL_TYPE GoalType => GoalOf(Type_Level);

    /// <summary>What the column "Type" of the levels' tables says.</summary>
    internal static LEVEL_TYPE GoalOf(int type) => type switch
    {
        Goals.Coins => LEVEL_TYPE.COIN,
        Goals.Dishes => LEVEL_TYPE.DISH,
        Goals.Likes => LEVEL_TYPE.LIKE,
        _ => LEVEL_TYPE.NONE,
    };

    /// <summary>The term that tells a goal or rule; empty for none.</summary>
    public static string OnGetGoalDescription(LEVEL_TYPE type) => type switch
    {
        LEVEL_TYPE.COIN => "Levscreen5",
        LEVEL_TYPE.LIKE => "Levscreen3",
        LEVEL_TYPE.DISH => "Levscreen6",
        LEVEL_TYPE.NO_BURN => LevelRule.Of(Goals.NoBurning)!.Term,
        LEVEL_TYPE.NO_RECYLE => LevelRule.Of(Goals.NoBin)!.Term,
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => LevelRule.Of(Goals.NobodyLeaves)!.Term,
        _ => "",
    };

    /// <summary>The level's orders, by customer from 0 on.</summary>
    public static Dictionary<int, InfoCustomer> _infoCusLevel = [];

    /// <summary>The level from which each food of the restaurant is served, by its number.</summary>
    public static int[] UnlockFood = new int[20];

    private sealed class ChosenLevel
    {
        public int Number, LastNumber;
        public bool IsExtra, IsBonus;
    }
}
