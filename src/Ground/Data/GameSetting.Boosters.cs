namespace Zestova.Game.Data;

/// <summary>Which <see cref="Booster"/>s the running shift uses. Lists of boosters go by their numbers.</summary>
public static partial class GameSetting
{
    private static readonly Known<BoosterChoice> choice = new(Until.NextPlayer);

    private static readonly Known<UsedBoosters> used = new(Until.NextShift);

    private static readonly Known<OfferedBoosters> offered = new(Until.NextShift);

    /// <summary>Boosters that are chosen for a whole shift, by number.</summary>
    public static bool[] ChosenBoosts => choice.Now.Chosen;

    /// <summary>Boosters that work for a while, paid with a video.</summary>
    public static bool[] TimedBoosts => choice.Now.Timed;

    /// <summary>Boosters that a video has paid for the coming shift: they are not taken from the player's own.</summary>
    public static bool[] FreeBoosts => choice.Now.Free;

    /// <summary>Always false.</summary>
    public static ref bool isNoTimer => ref choice.Now.NoTimer;

    /// <summary>Boosters that were used in this shift, by number: daily tasks count each once.</summary>
    public static bool[] UsedBoosts => used.Now.Each;

    /// <summary>How often a booster was used in this shift. Nothing in the game asks.</summary>
    public static ref int Count_FastService => ref offered.Now.FastService;
    public static ref int Count_NMC => ref offered.Now.MoreGuests;
    public static ref int Count_NMT => ref offered.Now.MoreTime;
    public static ref int Count_2nd => ref offered.Now.SecondChances;
    public static ref int Count_Pacitence => ref offered.Now.Patience;

    /// <summary>Videos watched since the shift began, by their row in the table "FreeBoostAds".</summary>
    public static int[] OfferVideos => offered.Now.Videos;

    /// <summary>Something burnt in this shift.</summary>
    public static ref bool BurnDaily => ref used.Now.HasBurnt;

    /// <summary>How often a video has paid for a booster, before a hard level or after a loss, since the game has started.</summary>
    public static ref int Play_NumAds => ref visit.Now.BoosterVideos;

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

    /// <summary>A booster's place among the player's own, by its number; -1 for what is no booster.</summary>
    public static BOOST_TYPE BoostOf(int number) => Booster.Of(number)?.Type ?? (BOOST_TYPE)(-1);

    public static ref bool isNofire => ref ChosenBoosts[Booster.CoolPans];
    public static ref bool isDoubleCoin => ref ChosenBoosts[Booster.DoubleCoins];
    public static ref bool isUsingFaskcook => ref ChosenBoosts[Booster.TurboStove];
    public static ref bool useBoost11 => ref ChosenBoosts[Booster.EasyCombo];
    public static ref bool useBoost12 => ref ChosenBoosts[Booster.LiveMusic];
    public static ref bool isNofireTime => ref TimedBoosts[Booster.CoolPans];
    public static ref bool isUsingFaskcookTime => ref TimedBoosts[Booster.TurboStove];
    public static ref bool useBoost26Time => ref TimedBoosts[Booster.HelpingHand];

    // What they do: seconds, a factor, percent.
    public static ref float valueBoost_6 => ref Table.BoostShop[Booster.TurboStove].Infor;
    public static ref float valueBoost_11 => ref Table.BoostShop[Booster.EasyCombo].Infor;
    public static ref float valueBoost_12 => ref Table.BoostShop[Booster.LiveMusic].Infor;

    private sealed class BoosterChoice
    {
        public readonly bool[] Chosen = new bool[Booster.ListLength], Timed = new bool[Booster.ListLength], Free = new bool[Booster.ListLength];
        public bool NoTimer;
    }

    private sealed class UsedBoosters
    {
        public readonly bool[] Each = new bool[Booster.ListLength];
        public int Number;
        public bool HasBurnt;
    }

    private sealed class OfferedBoosters
    {
        public readonly int[] Videos = new int[14];
        public int FastService, MoreGuests, MoreTime, SecondChances, Patience;
    }
}
