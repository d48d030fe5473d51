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

    /// <summary>How often the shift offered or sold booster 4, 7, 8, 9 and 5. Nothing in the game asks.</summary>
    public static int Count_FastService, Count_NMC, Count_NMT, Count_2nd, Count_Pacitence;

    /// <summary>Videos that have let this shift go on: 1 for more customers, 2 for more time, 3 for a second chance.</summary>
    public static int[] OfferVideos = new int[14];

    /// <summary>Something burnt in this shift.</summary>
    public static bool BurnDaily;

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
    public static ref bool isNofireTime => ref TimedBoosts[1];
    public static ref bool isUsingFaskcookTime => ref TimedBoosts[6];
    public static ref bool useBoost26Time => ref TimedBoosts[26];

    public static ref int lvUnlockBoost_1 => ref LevelUnlockBoost[1];
    public static ref int lvUnlockBoost_2 => ref LevelUnlockBoost[2];
    public static ref int lvUnlockBoost_3 => ref LevelUnlockBoost[3];
    public static ref int lvUnlockBoost_4 => ref LevelUnlockBoost[4];
    public static ref int lvUnlockBoost_5 => ref LevelUnlockBoost[5];
    public static ref int lvUnlockBoost_6 => ref LevelUnlockBoost[6];
    public static ref int lvUnlockBoost_11 => ref LevelUnlockBoost[11];
    public static ref int lvUnlockBoost_12 => ref LevelUnlockBoost[12];
    public static ref int lvUnlockBoost_26 => ref LevelUnlockBoost[26];

    public static ref float valueBoost_6 => ref ValueBoost[6];
    public static ref float valueBoost_11 => ref ValueBoost[11];
    public static ref float valueBoost_12 => ref ValueBoost[12];
}
