namespace Zestova.Workbench.Design;

/// <summary>What a level is for in the course of its group.</summary>
internal enum Beat
{
    /// <summary>Something new is served for the first time: gentle, one plain goal.</summary>
    New,

    /// <summary>After a hard level or a finale: room to enjoy better pans.</summary>
    Breather,

    Usual,

    Hard,

    /// <summary>The last level before a gate.</summary>
    Finale,
}

/// <summary>
/// How the game gets harder, restaurant by restaurant and star by star. Everything that shapes all 900 levels stands here;
/// change a line, run "dotnet run -c Release --project tools/Workbench -- design", play, and commit what came of it.
/// The fourth tier are the extra levels of restaurants with all their stars.
/// </summary>
internal static class Curve
{
    /// <summary>The same seed makes the same tables, to the byte.</summary>
    public const int Seed = 20;

    /// <summary>The first levels are the way in: whoever serves everybody wins there, however long it takes, and also if he has bought nothing yet.</summary>
    public static bool IsWayIn(int tier, int level) => tier == 1 && level <= 4;

    /// <summary>The share of all players who win at their first try, with the kitchen that they own by then.</summary>
    public static float Winners(Beat beat, int tier) => ByTier(tier, 0.92f, 0.67f, 0.5f, 0.67f) + beat switch
    {
        Beat.New => 0.04f,
        Beat.Breather => 0.03f,
        Beat.Hard => -0.1f,
        Beat.Finale => -0.13f,
        _ => 0,
    };

    /// <summary>The same among the slowest of all, where the road leads on: nobody stands before a wall.</summary>
    public static float SlowWinners(Beat beat) => beat switch { Beat.New => 0.88f, Beat.Hard or Beat.Finale => 0.76f, _ => 0.8f };

    /// <summary>
    /// How slow these are, as <see cref="Hands"/> count it: 2 needs 1.2 seconds for each tap, as on a touchpad,
    /// or like whoever still looks for each thing first; 6.5 needs 3 seconds, like whoever reads everything on the way in.
    /// </summary>
    public static float SlowestHands(int tier, int level) => IsWayIn(tier, level) ? 6.5f : 2;

    /// <summary>
    /// The same with the poorest kitchen: whoever comes to a new restaurant with an empty purse has a fair chance, too.
    /// Before the game's first hard level slow hands own hardly more than that: there they win as often as with any other.
    /// </summary>
    public static float PoorWinners(Beat beat, int level) => level < 10 ? SlowWinners(beat) : 0.5f;

    /// <summary>For stars beside the road: hands of the middle speed win such a share of their tries. Slower ones take a booster along.</summary>
    public static float MiddleWinners(int tier) => tier == 3 ? 0.4f : 0.45f;

    /// <summary>However hard a third star is, the quickest hands of all win such a share of their tries.</summary>
    public const float QuickWinners = 0.9f;

    /// <summary>So many of those who are rehearsed keep a level's rule on the road, or it has none.</summary>
    public const float Careful = 0.9f;

    /// <summary>No goal asks for more than this share of what the best of all players reach.</summary>
    public static float MostOfAll(bool isCalm) => isCalm ? 0.94f : 0.97f;

    /// <summary>Players who try each level in the real kitchen; on the road more of them, for there it matters most.</summary>
    public static int Tries(bool isRoad) => isRoad ? 60 : 24;

    /// <summary>Seconds between two guests at the most.</summary>
    public const int LongestPause = 6;

    /// <summary>The share of a shift in which quick hands may have nothing to do. Guests come sooner until it holds, and then order more.</summary>
    public const float MostIdle = 0.2f;

    /// <summary>The same in the real kitchen, where some things take longer than on paper.</summary>
    public const float MostReallyIdle = 0.3f;

    /// <summary>The <see cref="OrderSize"/> from which orders grow no more, and how much they grow at a time.</summary>
    public const float LargestOrders = 2.4f, MoreDishes = 0.25f;

    /// <summary>However hard a level is, guests who have no more patience than so many seconds lose none.</summary>
    public static int LeastPatience(int tier, int level) => (tier == 3 ? 15 : 19) - (level / 35);

    public const int MostPatience = 50;

    /// <summary>On the road's hard levels guests get more patient until slow hands lose no more of them than this.</summary>
    public const float MostHungry = 0.5f;

    /// <summary>Seconds that guests wait longer where none may leave hungry.</summary>
    public const int Grace = 6;

    /// <summary>Seconds that a customer waits for the first dish. On the way in nobody leaves: patience that isn't needed costs quick hands nothing.</summary>
    public static int Patience(Beat beat, int tier, int level, float way) =>
        IsWayIn(tier, level) ? 180 : (int)MathF.Round(42 - (6 * way) - (3 * MathF.Min(tier - 1, 2)) + (beat == Beat.New ? 4 : 0));

    /// <summary>Seconds that a shift takes; the first levels of the game are over in no time.</summary>
    public static float Length(Beat beat, int level, float way) => MathF.Min(28 + (level * 4), 60 + (35 * way)) * beat switch
    {
        Beat.Hard => 1.1f,
        Beat.Finale => 1.25f,
        _ => 1,
    };

    /// <summary>How many dishes a customer orders, about. Above 1.5 he may order three, but more seldom two: only 1.8 brings as many dishes as 1.5.</summary>
    public static float OrderSize(Beat beat, int tier, float way) => beat == Beat.New
        ? 1.15f + (0.55f * way)
        : 1.4f + (0.5f * way) + ByTier(tier, 0, 0.2f, 0.4f, 0.2f);

    /// <summary>Seconds that a combo waits for the next dish.</summary>
    public static int Combo(int tier) => (int)ByTier(tier, 6, 5, 5, 5);

    /// <summary>Patience given back for a dish while others are still due.</summary>
    public static int PatienceBack(int tier) => (int)ByTier(tier, 6, 5, 4, 5);

    public static int Gems(int tier) => (int)ByTier(tier, 1, 1, 2, 1);

    /// <summary>Guest lists to choose from; the one that keeps quick hands busiest is taken.</summary>
    public const int GuestLists = 24;

    /// <summary>Customers tip once the fifth level of the game is open, so also whoever comes back for a second star.</summary>
    public static bool HasTips(int world, int level, int tier) => world > 1 || level >= 5 || tier > 1;

    /// <summary>
    /// What players put into a kitchen, by the income of its shifts (tasks and achievements pay as well),
    /// and the coins that they bring from the restaurant before.
    /// </summary>
    public static readonly (float Part, int Savings)[] Purses =
    [
        (0.55f, 0), // the poorest of all
        (1.15f, 1500), // the usual player
        (0.95f, 1000), // who is a little behind
        (1.7f, 3000), // who has been everywhere
        (2.6f, 5000), // who lost often and earned elsewhere
    ];

    /// <summary>What the purse holds at the beginning of the game, and the level that shows the upgrades.</summary>
    public const int FirstCoins = 200, FirstUpgrade = 3;

    /// <summary>
    /// What the first and the second upgrade of an item cost, in shifts of its restaurant; what comes early is cheap. The first ones belong to the road;
    /// the best pans take the coins of the second and third stars, and in the second world what tasks and achievements pay, too.
    /// </summary>
    public static float UpgradeShifts(int restaurant, int upgrade, bool isFood, float way) =>
        (upgrade == 2 ? 0.17f + (3 * way) : (3 + (10 * way)) * (restaurant > 4 ? 1.75f : 1)) * (isFood ? 0.85f : 1.3f);

    /// <summary>The best machines, pans and plates take gems, too, away from the first restaurant.</summary>
    public static int UpgradeGems(int restaurant, int upgrade, bool isFood) => upgrade == 3 && !isFood && restaurant > 1 ? 1 + (restaurant / 2) : 0;

    /// <summary>Seconds until an upgrade is delivered. A new restaurant gets its first at once: nobody cooks with bare pans while others are paid.</summary>
    public static int UpgradeWait(int restaurant, int upgrade, float way) => upgrade == 2
        ? (restaurant < 3 || way < 0.35f ? 0 : 60 * restaurant)
        : 450 + (150 * restaurant);

    /// <summary>For the column "GemSpeed", which the game doesn't read: what hurrying costs stands in the table "Revert_Upgrade".</summary>
    public const int SecondsPerGem = 300;

    /// <summary>Seconds from one shift to the next, with all that comes between them.</summary>
    public const int ShiftTime = 120;

    /// <summary>What a food brings by its upgrade, as a share of its first price.</summary>
    public static float Price(int upgrade) => upgrade switch { 1 => 1, 2 => 1.35f, _ => 1.75f };

    /// <summary>Goals take turns from level to level and from star to star.</summary>
    public static readonly int[] GoalTurns = [Goals.Coins, Goals.Dishes, Goals.Coins, Goals.Likes];

    /// <summary>The same where something new is served: plain goals.</summary>
    public static readonly int[] NewGoalTurns = [Goals.Dishes, Goals.Coins, Goals.Dishes, Goals.Coins, Goals.Likes];

    /// <summary>
    /// 1 where a clock ends the shift, 0 where it ends with the last customer.
    /// Against the clock quick hands are done at half time: on the first star that is seldom.
    /// </summary>
    public static int[] ModeTurns(int tier) => tier == 1 ? [0, 1, 0, 0, 1] : [0, 1, 0, 1, 1];

    /// <summary>Side conditions take turns, too, with free levels between them.</summary>
    public static readonly int[] ConditionTurns = [0, Goals.NoBurning, 0, Goals.NobodyLeaves, 0, 0, Goals.NoBin];

    /// <summary>Boosters for coins: a level that explains one asks for coins.</summary>
    public static readonly int[] CoinLessons = [Booster.DoubleCoins, Booster.EasyCombo];

    /// <summary>A better price that brings less than this share of the goal is no help.</summary>
    public const float LeastHelp = 0.02f;

    /// <summary>No rule, no clock and no other goal than coins before these levels of the game.</summary>
    public const int FirstCondition = 9, FirstClock = 5, FirstOtherGoal = 3;

    /// <summary>
    /// A key that only the second star brings sends players back to an old level with a better kitchen. Cards are spread over the stars.
    /// </summary>
    /// <param name="place">The level's place in its group, from 1.</param>
    public static int KeyTier(int group, int place) => place == 7 || (place == 3 && group % 2 == 1) ? 2 : 1;

    public static int CardTier(int level, int place) => level <= 5 ? 1 : place switch { 4 or 8 => 2, 9 => 3, _ => 1 };

    private static float ByTier(int tier, float first, float second, float third, float extra) => tier switch
    {
        1 => first,
        2 => second,
        3 => third,
        _ => extra,
    };
}
