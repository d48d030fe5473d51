namespace Zestova.Game.Data;

/// <summary>
/// The boosters: what the content tables say about each, and which ones the running shift uses. Tables, pictures and texts know them by
/// number, which is also their value in <see cref="REWARD_TYPE"/>. Taken into a level: 1 nothing burns, 3 dishes pay double, 6 everything
/// cooks in a blink, 11 combos last longer, 26 serves by itself. Used during it: 4 serves all orders, 5 refills everybody's patience,
/// 10 a cupcake for one guest. Offered at its end: 7 more guests, 8 more time, 9 a second chance. Nobody can have 2 and 12.
/// </summary>
public static partial class GameSetting
{
    /// <summary>The level from which each booster can be had.</summary>
    public static int[] LevelUnlockBoost = new int[27];

    /// <summary>What each booster does, in its own unit: seconds, percent, customers.</summary>
    public static float[] ValueBoost = new float[27];

    /// <summary>Gems for one of each booster. A pack in the store costs a little less than its pieces: <see cref="BonusX3Boost"/>.</summary>
    public static int[] PriceBoost = new int[27];

    /// <summary>How many are in a pack.</summary>
    public static int[] QuantityBoost = new int[27];

    /// <summary>Gems off a pack in the store.</summary>
    public static int[] BonusX3Boost = new int[27];

    /// <summary>Boosters that work in the running shift, by number.</summary>
    public static bool[] ChosenBoosts = new bool[27];

    /// <summary>Boosters that work for a while, paid with a video.</summary>
    public static bool[] TimedBoosts = new bool[27];

    /// <summary>Boosters that a video has paid for the coming shift: they are not taken from the player's own.</summary>
    public static bool[] FreeBoosts = new bool[27];

    public static bool isNoTimer;

    /// <summary>Boosters that were used in this shift, by number: daily tasks count each once.</summary>
    public static bool[] UsedBoosts = new bool[27];

    /// <summary>How often the shift offered or sold booster 4, 8, 7, 9 and 5.</summary>
    public static int Count_FastService, Count_NMC, Count_NMT, Count_2nd, Count_Pacitence;

    /// <summary>Videos that have let this shift go on: 1 for more customers, 2 for more time, 3 for a second chance.</summary>
    public static int[] OfferVideos = new int[14];

    /// <summary>Something burnt in this shift.</summary>
    public static bool BurnDaily;

    /// <summary>Names of the boosters of the shift.</summary>
    public static List<string> LstUsingBoost = [];

    // A video pays for a booster after a loss: how long it lasts, and the weights of the draw.
    public static int RemoteWithAds_TimeCountdown, RemoteWithAds_TimeBoost;
    public static int RemoteWithAds_HelpingHand = 6, RemoteWithAds_FastCooking = 2, RemoteWithAds_SuperCooker = 2;
    public static int PlayWithAds_State, PlayWithAds_NormalLevel, PlayWithAds_HarldLevel, PlayWithAds_SuperHardLevel, PlayWithAds_MaxAds = 5, Play_NumAds;

    /// <summary>Whether a booster works now, whoever paid for it.</summary>
    public static bool HasBoost(int number) => ChosenBoosts[number] || TimedBoosts[number];

    /// <summary>Takes the boosters chosen for this shift from the player's own, unless a video has paid for them.</summary>
    public static void OnUseBoostLevelscreen()
    {
        TypeItemOrvane = "Use_Boost";
        foreach (var number in BoosterRow.Numbers)
        {
            if (!ChosenBoosts[number]) continue;
            MyFirebaseTracking.UseBoost(number);
            if (!FreeBoosts[number]) DataManager.m_DataCurrency.AddBooster(BoostOf(number), -1);
        }
    }

    /// <summary>A booster's place in the store, by its number.</summary>
    public static BOOST_TYPE BoostOf(int number) => number == 26 ? BOOST_TYPE.BOOST26 : (BOOST_TYPE)(number - 1);

    public static ref bool isNofire => ref ChosenBoosts[1];
    public static ref bool isDoubleCoin => ref ChosenBoosts[3];
    public static ref bool isUsingFaskcook => ref ChosenBoosts[6];
    public static ref bool useBoost11 => ref ChosenBoosts[11];
    public static ref bool useBoost12 => ref ChosenBoosts[12];
    public static ref bool useBoost26 => ref ChosenBoosts[26];
    public static ref bool isNofireTime => ref TimedBoosts[1];
    public static ref bool isUsingFaskcookTime => ref TimedBoosts[6];
    public static ref bool useBoost26Time => ref TimedBoosts[26];

    public static ref int lvUnlockBoost_1 => ref LevelUnlockBoost[1];
    public static ref int lvUnlockBoost_2 => ref LevelUnlockBoost[2];
    public static ref int lvUnlockBoost_3 => ref LevelUnlockBoost[3];
    public static ref int lvUnlockBoost_4 => ref LevelUnlockBoost[4];
    public static ref int lvUnlockBoost_5 => ref LevelUnlockBoost[5];
    public static ref int lvUnlockBoost_6 => ref LevelUnlockBoost[6];
    public static ref int lvUnlockBoost_7 => ref LevelUnlockBoost[7];
    public static ref int lvUnlockBoost_8 => ref LevelUnlockBoost[8];
    public static ref int lvUnlockBoost_9 => ref LevelUnlockBoost[9];
    public static ref int lvUnlockBoost_10 => ref LevelUnlockBoost[10];
    public static ref int lvUnlockBoost_11 => ref LevelUnlockBoost[11];
    public static ref int lvUnlockBoost_12 => ref LevelUnlockBoost[12];
    public static ref int lvUnlockBoost_26 => ref LevelUnlockBoost[26];

    public static ref float valueBoost_1 => ref ValueBoost[1];
    public static ref float valueBoost_2 => ref ValueBoost[2];
    public static ref float valueBoost_3 => ref ValueBoost[3];
    public static ref float valueBoost_4 => ref ValueBoost[4];
    public static ref float valueBoost_5 => ref ValueBoost[5];
    public static ref float valueBoost_6 => ref ValueBoost[6];
    public static ref float valueBoost_7 => ref ValueBoost[7];
    public static ref float valueBoost_8 => ref ValueBoost[8];
    public static ref float valueBoost_9 => ref ValueBoost[9];
    public static ref float valueBoost_10 => ref ValueBoost[10];
    public static ref float valueBoost_11 => ref ValueBoost[11];
    public static ref float valueBoost_12 => ref ValueBoost[12];
    public static ref float valueBoost_26 => ref ValueBoost[26];

    public static ref int PriceBoost_1 => ref PriceBoost[1];
    public static ref int PriceBoost_2 => ref PriceBoost[2];
    public static ref int PriceBoost_3 => ref PriceBoost[3];
    public static ref int PriceBoost_4 => ref PriceBoost[4];
    public static ref int PriceBoost_5 => ref PriceBoost[5];
    public static ref int PriceBoost_6 => ref PriceBoost[6];
    public static ref int PriceBoost_7 => ref PriceBoost[7];
    public static ref int PriceBoost_8 => ref PriceBoost[8];
    public static ref int PriceBoost_9 => ref PriceBoost[9];
    public static ref int PriceBoost_10 => ref PriceBoost[10];
    public static ref int PriceBoost_11 => ref PriceBoost[11];
    public static ref int PriceBoost_12 => ref PriceBoost[12];
    public static ref int PriceBoost_26 => ref PriceBoost[26];

    public static ref int QuantityBoost_1 => ref QuantityBoost[1];
    public static ref int QuantityBoost_2 => ref QuantityBoost[2];
    public static ref int QuantityBoost_3 => ref QuantityBoost[3];
    public static ref int QuantityBoost_4 => ref QuantityBoost[4];
    public static ref int QuantityBoost_5 => ref QuantityBoost[5];
    public static ref int QuantityBoost_6 => ref QuantityBoost[6];
    public static ref int QuantityBoost_7 => ref QuantityBoost[7];
    public static ref int QuantityBoost_8 => ref QuantityBoost[8];
    public static ref int QuantityBoost_9 => ref QuantityBoost[9];
    public static ref int QuantityBoost_10 => ref QuantityBoost[10];
    public static ref int QuantityBoost_11 => ref QuantityBoost[11];
    public static ref int QuantityBoost_12 => ref QuantityBoost[12];
    public static ref int QuantityBoost_26 => ref QuantityBoost[26];

    public static ref int BonusX3Boost_1 => ref BonusX3Boost[1];
    public static ref int BonusX3Boost_2 => ref BonusX3Boost[2];
    public static ref int BonusX3Boost_3 => ref BonusX3Boost[3];
    public static ref int BonusX3Boost_4 => ref BonusX3Boost[4];
    public static ref int BonusX3Boost_5 => ref BonusX3Boost[5];
    public static ref int BonusX3Boost_6 => ref BonusX3Boost[6];
    public static ref int BonusX3Boost_7 => ref BonusX3Boost[7];
    public static ref int BonusX3Boost_8 => ref BonusX3Boost[8];
    public static ref int BonusX3Boost_9 => ref BonusX3Boost[9];
    public static ref int BonusX3Boost_10 => ref BonusX3Boost[10];
    public static ref int BonusX3Boost_11 => ref BonusX3Boost[11];
    public static ref int BonusX3Boost_12 => ref BonusX3Boost[12];
    public static ref int BonusX3Boost_26 => ref BonusX3Boost[26];

    public static ref bool isUseBoost1 => ref UsedBoosts[1];
    public static ref bool isUseBoost2 => ref UsedBoosts[2];
    public static ref bool isUseBoost3 => ref UsedBoosts[3];
    public static ref bool isUseBoost4 => ref UsedBoosts[4];
    public static ref bool isUseBoost5 => ref UsedBoosts[5];
    public static ref bool isUseBoost6 => ref UsedBoosts[6];
    public static ref bool isUseBoost7 => ref UsedBoosts[7];
    public static ref bool isUseBoost8 => ref UsedBoosts[8];
    public static ref bool isUseBoost9 => ref UsedBoosts[9];
    public static ref bool isUseBoost10 => ref UsedBoosts[10];
    public static ref bool isUseBoost11 => ref UsedBoosts[11];
    public static ref bool isUseBoost12 => ref UsedBoosts[12];
    public static ref bool isUseBoost26 => ref UsedBoosts[26];
}
