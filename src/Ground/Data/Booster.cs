namespace Zestova.Game.Data;

/// <summary>
/// A booster, as players know it. Tables, saves, pictures and texts have its number, which is also its value in <see cref="REWARD_TYPE"/>;
/// its price and its level stand in the table "BoostShop".
/// </summary>
/// <param name="Log">Its name in the log.</param>
public sealed record Booster(int Number, string Log)
{
    /// <summary>Taken into a level: nothing burns, dishes pay double, everything cooks in a blink, combos last longer, dishes serve themselves.</summary>
    public const int CoolPans = 1, DoubleCoins = 3, TurboStove = 6, EasyCombo = 11, HelpingHand = 26;

    /// <summary>Used during it: serves all orders, refills everybody's patience, or that of one guest.</summary>
    public const int QuickService = 4, DeepBreath = 5, Cupcake = 10;

    /// <summary>Offered at its end, when it is nearly lost.</summary>
    public const int MoreGuests = 7, ExtraTime = 8, SecondChance = 9;

    /// <summary>Nobody can have these.</summary>
    public const int DoubleBatch = 2, LiveMusic = 12;

    /// <summary>All that players can have, in the store's order. A new one adds its line here.</summary>
    public static readonly Booster[] All =
    [
        new(Cupcake, "Candy") { AboutInShift = "Text_boost_info_Candy" },
        new(DeepBreath, "Patience") { About = "Tus27" },
        new(DoubleCoins, "DoubleCoin") { About = "Shop8" },
        new(TurboStove, "FastCooking") { About = "Tus28" },
        new(CoolPans, "SuperCooker") { About = "Shop6", AboutInShift = "Buy_SuperCook_GP" },
        new(HelpingHand, "HelpingHand") { AboutInShift = "Text_boost_info_HelpingHand" },
        new(MoreGuests, "NeedMoreCus"),
        new(ExtraTime, "NeedMoreTime"),
        new(SecondChance, "SecondChance"),
        new(EasyCombo, "EasyCombo") { AboutInShift = "Test_boost_info_EazyCombo" },
        // The log has always called it so.
        new(QuickService, "HelpingHand") { About = "Tus26", AboutInShift = "Text_boost_info_FastServe" },
    ];

    /// <summary>The same by their numbers.</summary>
    public static readonly int[] Numbers = [.. All.Select(static booster => booster.Number).Order()];

    private static readonly Booster[] known = [.. All, new(DoubleBatch, "HelpingHand") { About = "Shop7" }, new(LiveMusic, "HelpingHand")];

    /// <summary>The length of a list that goes by their numbers.</summary>
    public static readonly int ListLength = known.Max(static booster => booster.Number) + 1;

    /// <summary>The text that says what it does.</summary>
    public string About { get; init; } = $"BoostInfo_{Number}";

    /// <summary>The same in the middle of a shift.</summary>
    public string AboutInShift { get => field ?? About; init; }

    /// <summary>Its place among the player's own.</summary>
    public BOOST_TYPE Type { get; } = Enum.Parse<BOOST_TYPE>($"BOOST{Number}");

    /// <summary>How many the player has is saved under this key.</summary>
    public string Key { get; } = $"boost{Number}";

    /// <summary>Also finds those that nobody can have; null for what is no booster.</summary>
    public static Booster? Of(int number)
    {
        // A shift asks on every frame: a loop uses no memory.
        foreach (var booster in known)
        {
            if (booster.Number == number) return booster;
        }
        return null;
    }

    /// <inheritdoc cref="Of(int)"/>
    public static Booster? Of(BOOST_TYPE type)
    {
        foreach (var booster in known)
        {
            if (booster.Type == type) return booster;
        }
        return null;
    }

    /// <summary>Whether a number, also as a <see cref="REWARD_TYPE"/>, is a booster's. Those that nobody can have count, too.</summary>
    public static bool Is(int number) => Of(number) is not null;
}
