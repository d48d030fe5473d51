namespace Zestova.Game.Data;

/// <summary>What a level can forbid, one entry each: how it is announced, and what is said when it has happened all the same.</summary>
/// <param name="Number">Its number in <see cref="Goals"/>.</param>
public sealed record LevelRule(int Number)
{
    public static readonly LevelRule[] All =
    [
        new(Goals.NoBin)
        {
            Picture = "kitchen1/hud/no-bin", Term = "Levscreen7", Banner = "Gameplay/Goal_trash", Lesson = (PlayerPrefKey.TUT_NOTRASH, "Tus15"),
            Broken = ("ui/broken-bin", "2nd2"), Loss = 3, VideosKey = PlayerPrefKey.FREE_2ND_CHANCE_ADS_RECYLE,
        },
        new(Goals.NoBurning)
        {
            Picture = "kitchen1/hud/no-burn", Term = "Levscreen9", Banner = "Gameplay/Goal_burn", Lesson = (PlayerPrefKey.TUT_NOBURN, "Tus13"),
            Broken = ("ui/broken-burn", "2nd3"), Loss = 2, VideosKey = PlayerPrefKey.FREE_2ND_CHANCE_ADS_NO_BURN,
        },
        new(Goals.NobodyLeaves)
        {
            Picture = "kitchen1/hud/no-leave", Term = "Levscreen8", Banner = "Gameplay/Goal_cus_leave", Lesson = (PlayerPrefKey.TUT_NOCUSLEAVE, "Tus16"),
            Broken = ("ui/broken-hungry", "2nd4"), Loss = 4, VideosKey = PlayerPrefKey.FREE_2ND_CHANCE_ADS_LEAVE,
        },
    ];

    /// <summary>The rule of the chosen level, or null.</summary>
    public static LevelRule? Now => Of(GameSetting.Condition_Level);

    /// <summary>It was broken in this shift, and not forgiven since.</summary>
    public bool IsBroken => GameSetting.BrokenRules[Number];

    public required string Picture { get; init; }

    /// <summary>Its words on the level screen and in the top bar.</summary>
    public required string Term { get; init; }

    /// <summary>Its words before the shift.</summary>
    public required string Banner { get; init; }

    /// <summary>What the chef says of it, once: where that is noted, and his words.</summary>
    public required (string Key, string Term) Lesson { get; init; }

    /// <summary>What the offer of a second chance shows and says.</summary>
    public required (string Picture, string Term) Broken { get; init; }

    /// <summary>Its number in the statistics of lost levels.</summary>
    public required int Loss { get; init; }

    /// <summary>Where the second chances are counted that were paid with a video today.</summary>
    public required string VideosKey { get; init; }

    /// <summary>The rule of that number, or null.</summary>
    internal static LevelRule? Of(int number) => Array.Find(All, rule => rule.Number == number);
}
