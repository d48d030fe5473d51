namespace Zestova.Game.Data;

/// <summary>
/// The boosters, as players know them. Tables, saves, pictures and texts have these numbers, which are also their values in <see cref="REWARD_TYPE"/>.
/// </summary>
public static class Booster
{
    /// <summary>Taken into a level: nothing burns, dishes pay double, everything cooks in a blink, combos last longer, dishes are served by themselves.</summary>
    public const int CoolPans = 1, DoubleCoins = 3, TurboStove = 6, EasyCombo = 11, HelpingHand = 26;

    /// <summary>Used during it: serves all orders, refills everybody's patience, or that of one guest.</summary>
    public const int QuickService = 4, DeepBreath = 5, Cupcake = 10;

    /// <summary>Offered at its end, when it is nearly lost.</summary>
    public const int MoreGuests = 7, ExtraTime = 8, SecondChance = 9;

    /// <summary>Nobody can have these.</summary>
    public const int DoubleBatch = 2, LiveMusic = 12;

    /// <summary>Whether a number, also as a <see cref="REWARD_TYPE"/>, is a booster's. Those that nobody can have count, too.</summary>
    public static bool Is(int number) => number is (>= CoolPans and <= LiveMusic) or HelpingHand;
}
