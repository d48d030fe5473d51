namespace Zestova.Workbench.Design;

/// <summary>What a level is for in the course of its group.</summary>
internal enum Beat
{
    /// <summary>Something new is served for the first time: gentle, one plain goal.</summary>
    New,

    /// <summary>After a finale: room to enjoy better pans.</summary>
    Breather,

    Usual,

    Hard,

    /// <summary>The last level before a gate.</summary>
    Finale,
}

/// <summary>The goals and side conditions of a level row.</summary>
internal static class Goals
{
    public const int Coins = 1, Dishes = 2, Likes = 3;
    public const int NoBin = 1, NoBurning = 2, NobodyLeaves = 3;
}

/// <summary>
/// How the game gets harder, restaurant by restaurant and star by star. Everything that shapes all 900 levels stands here;
/// change a line, run "workbench design", play, and commit what came of it.
/// The fourth tier are the extra levels of restaurants with all their stars.
/// </summary>
internal static class Curve
{
    /// <summary>The same seed makes the same tables, to the byte.</summary>
    public const int Seed = 20;

    /// <summary>Of a hundred decent players, so many win at their first try.</summary>
    public static float Winners(Beat beat, int tier) => ByTier(tier, 0.77f, 0.66f, 0.5f, 0.68f) + beat switch
    {
        Beat.New => 0.03f,
        Beat.Breather => 0.04f,
        Beat.Hard => -0.07f,
        Beat.Finale => -0.15f,
        _ => 0,
    };

    /// <summary>No goal asks for more than this share of what the best of all players reach.</summary>
    public static float MostOfAll(int tier, bool isCalm) => isCalm ? 0.85f : ByTier(tier, 0.94f, 0.91f, 0.93f, 0.91f);

    /// <summary>
    /// What is left of a rehearsed goal in the real kitchen. Where roasts take three sides, these land on each other's plates.
    /// </summary>
    public static float Real(int restaurant, float way) => restaurant == 7 && way > 0.45f ? 0.96f : 1;

    /// <summary>Seconds between two guests at the most: nobody should stand in front of an empty bar, least of all in the first minutes.</summary>
    public static int LongestPause(int level) => level <= 2 ? 5 : 9;

    /// <summary>How busy the kitchen is: 1 would be work without a pause.</summary>
    /// <param name="level">Counted through both worlds.</param>
    /// <param name="way">From the restaurant's first level (0) to its last (1).</param>
    public static float Rush(Beat beat, int tier, int level, float way) => (level < 16 ? 0.62f : 0.72f) + (0.12f * way) + ByTier(tier, 0, 0.05f, 0.1f, 0.06f) + beat switch
    {
        Beat.New => -0.1f,
        Beat.Breather => -0.06f,
        Beat.Hard => 0.05f,
        Beat.Finale => 0.08f,
        _ => 0,
    };

    /// <summary>No kitchen gets busier than this to make a level harder.</summary>
    public const float MostRush = 1;

    /// <summary>Nor calmer than this, so that a level's rule can be kept.</summary>
    public const float LeastRush = 0.2f;

    /// <summary>However hard a level is, no guest has less patience than so many seconds.</summary>
    public static int LeastPatience(int tier, int level) => (int)ByTier(tier, 25, 19, 15, 19) - (level / 35);

    /// <summary>Seconds that a customer waits for the first dish before leaving.</summary>
    public static int Patience(Beat beat, int tier, float way) => (int)MathF.Round(36 - (6 * way) - (3 * MathF.Min(tier - 1, 2)) + (beat == Beat.New ? 4 : 0));

    /// <summary>Seconds that a shift takes; the first levels of the game are over in no time.</summary>
    public static float Length(Beat beat, int level, float way) => MathF.Min(28 + (level * 4), 60 + (35 * way)) * beat switch
    {
        Beat.Hard => 1.1f,
        Beat.Finale => 1.25f,
        _ => 1,
    };

    /// <summary>Dishes that a customer orders on average.</summary>
    public static float OrderSize(Beat beat, int tier, float way) => beat == Beat.New ? 1.15f + (0.3f * way) : 1.4f + (0.5f * way) + ByTier(tier, 0, 0.2f, 0.4f, 0.2f);

    /// <summary>Seconds that a combo waits for the next dish.</summary>
    public static int Combo(int tier) => (int)ByTier(tier, 6, 5, 5, 5);

    /// <summary>Coins for a combo of 3 dishes and more, up to 8.</summary>
    public static readonly int[] ComboCoins = [1, 2, 3, 4, 5, 8];

    /// <summary>Patience given back for a dish while others are still due.</summary>
    public static int PatienceBack(int tier) => (int)ByTier(tier, 6, 5, 4, 5);

    public static int Gems(int tier) => (int)ByTier(tier, 1, 1, 2, 1);

    /// <summary>Kitchen items that a level may count on being upgraded.</summary>
    public static int Upgrades(int tier) => (int)ByTier(tier, 5, 8, 11, 11);

    /// <summary>Customers tip once the fifth level of the game is open, so also whoever comes back for a second star.</summary>
    public static bool HasTips(int world, int level, int tier) => world > 1 || level >= 5 || tier > 1;

    /// <summary>The part of their income that players put into the kitchen.</summary>
    public const float Invested = 0.65f;

    /// <summary>What a world's purse holds at the beginning, and the level of the game that shows the upgrades.</summary>
    public const int FirstCoins = 200, FirstUpgrade = 3;

    /// <summary>What the first and the second upgrade of an item cost, in shifts of its restaurant; what comes early is cheap.</summary>
    public static float UpgradeShifts(int upgrade, bool isFood, float way) => (0.14f + (1.65f * way)) * (upgrade == 2 ? 1.9f : 6.2f) * (isFood ? 0.85f : 1.3f);

    /// <summary>The best machines and pans take gems, too, away from the first restaurant.</summary>
    public static int UpgradeGems(int restaurant, int upgrade, bool isFood) => upgrade == 3 && !isFood && restaurant > 1 ? 1 + (restaurant / 2) : 0;

    /// <summary>Seconds until an upgrade is delivered; first ones come at once until the third restaurant.</summary>
    public static int UpgradeWait(int restaurant, int upgrade) => 300 * (upgrade == 2 ? Math.Max(0, restaurant - 2) : 2 * restaurant);

    public const int SecondsPerGem = 300;

    /// <summary>What a food brings by its upgrade, as a share of its first price.</summary>
    public static float Price(int upgrade) => upgrade switch { 1 => 1, 2 => 1.35f, _ => 1.75f };

    /// <summary>Goals take turns; every tier of a level shows another one.</summary>
    public static readonly int[] GoalTurns = [Goals.Coins, Goals.Dishes, Goals.Coins, Goals.Likes];

    /// <summary>1 where a clock ends the shift, 0 where it ends with the last customer.</summary>
    public static readonly int[] ModeTurns = [0, 1, 0, 1, 1];

    /// <summary>Side conditions take turns, too, with free levels between them.</summary>
    public static readonly int[] ConditionTurns = [0, Goals.NoBurning, 0, Goals.NobodyLeaves, 0, 0, Goals.NoBin];

    /// <summary>No side condition, no clock and no other goal than coins before these levels of the game.</summary>
    public const int FirstCondition = 9, FirstClock = 5, FirstOtherGoal = 3;

    /// <summary>
    /// A key that only the second star brings sends players back to an old level with a better kitchen. Cards are spread over the stars.
    /// </summary>
    /// <param name="place">The level's place in its group, from 1.</param>
    public static int KeyTier(int group, int place) => place == 7 || (place == 3 && group % 2 == 1) ? 2 : 1;

    public static int CardTier(int level, int place) => level <= 5 ? 1 : place switch { 4 or 8 => 2, 9 => 3, _ => 1 };

    private static float ByTier(int tier, float first, float second, float third, float extra) => tier switch { 1 => first, 2 => second, 3 => third, _ => extra };
}
