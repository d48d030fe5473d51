namespace Zestova.Game.Events;

/// <summary>What a shift brings for the season: the first try at each star most, the second one less, later ones nothing.</summary>
public static partial class Season
{
    // Whether the last shift that counted was won at the first try: from a certain step on the next one then brings three times as much.
    private static bool isOnStreak;

    /// <summary>The marks of the running shift; empty where it doesn't count.</summary>
    private static string running = "";

    internal static void ForgetLastPlayer() => isOnStreak = PointSeasonPass.isUnlockNextLevel = false;

    /// <summary>The next first try brings three times the usual points.</summary>
    public static bool IsTriple => isOnStreak && PointSeasonPass.Finale is { } finale && PointSeasonPass.GetCurrentLevel() >= finale.levelx3Point;

    /// <summary>The points of a win.</summary>
    public static int PointsOf(bool isFirstTry, bool isHard = false, bool isSuperHard = false, bool isTriple = false)
    {
        var more = isSuperHard ? 3 : isHard ? 2 : 0;
        return (isFirstTry ? PointSeasonPass.PointGoc * (isTriple ? 3 : 1) : PointSeasonPass.PointGoc - 1) + more;
    }

    /// <summary>The points that a win of the chosen level brings now; null where it brings none, and where they lead nowhere any more.</summary>
    public static int? Points()
    {
        if (HasEnded || PointSeasonPass.IsFinaleReached || GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SSP) return null;
        var marks = OfLevel(GameSetting.IDWorldMap, GameSetting.Num_Levels, GameSetting.Tier_Level);
        if (marks.SSP_WIN_FIRST == "OK" || marks.SSP_WIN_SECOND == "OK" || marks.SSP_LOSE_SECOND == "OK") return null;
        return PointsOf(marks.SSP_FIRST_PLAY_LEVEL != "OK", GameSetting.isHardLevel, GameSetting.isSuperHard, IsTriple);
    }

    /// <summary>Points that a lost shift costs: the next try at this star brings less, the one after it nothing, and none does once the season has ended.</summary>
    internal static int AtStake => GameSetting.PointPlusTag switch
    {
        > 0 and var points when running.Length > 0 =>
            HasEnded || About(running).SSP_SECOND_PLAYER_LEVEL == "OK" ? points : points - PointsOf(isFirstTry: false, GameSetting.isHardLevel, GameSetting.isSuperHard),
        _ => 0,
    };

    /// <summary>A shift begins. What it can bring is settled here, and is what the player was shown before.</summary>
    internal static void BeginShift()
    {
        GameSetting.PointPlusTag = 0;
        running = "";
        if (!IsRunning) return;
        GameSetting.PointPlusTag = Points() ?? 0;
        var marks = OfLevel(GameSetting.IDWorldMap, GameSetting.Num_Levels, GameSetting.Tier_Level);
        running = DataSeasonPassKey.change_key;
        if (marks.SSP_FIRST_PLAY_LEVEL != "OK") marks.SSP_FIRST_PLAY_LEVEL = "OK";
        else if (marks.SSP_WIN_FIRST != "OK") marks.SSP_SECOND_PLAYER_LEVEL = "OK";
    }

    /// <summary>The shift is won: pays its points, and says how many.</summary>
    internal static int WinShift()
    {
        if (EndShift() is not { } marks) return 0;
        if (marks.SSP_SECOND_PLAYER_LEVEL != "OK" && marks.SSP_WIN_FIRST != "OK")
        {
            marks.SSP_WIN_FIRST = "OK";
            isOnStreak = true;
        }
        else if (marks is { SSP_SECOND_PLAYER_LEVEL: "OK", SSP_WIN_SECOND: not "OK", SSP_LOSE_SECOND: not "OK" })
        {
            marks.SSP_WIN_SECOND = "OK";
            isOnStreak = false;
        }
        if (GameSetting.PointPlusTag > 0) PointSeasonPass.PlusPoint(GameSetting.PointPlusTag);
        return GameSetting.PointPlusTag;
    }

    /// <summary>The shift is lost.</summary>
    /// <param name="isLeft">The player has left for the map. That ends his streak only where a win would have brought points.</param>
    internal static void LoseShift(bool isLeft)
    {
        if (EndShift() is not { } marks) return;
        var isSecond = marks is { SSP_SECOND_PLAYER_LEVEL: "OK", SSP_WIN_SECOND: not "OK", SSP_LOSE_SECOND: not "OK" };
        var isFirst = marks is { SSP_SECOND_PLAYER_LEVEL: not "OK", SSP_WIN_FIRST: not "OK" };
        if (isSecond) marks.SSP_LOSE_SECOND = "OK";
        if (isFirst) marks.SSP_LOSE_FIRST = "OK";
        if (isFirst || isSecond || !isLeft) isOnStreak = false;
    }

    // Each shift ends once. What it was promised counts, also when the season has ended meanwhile.
    private static DataSeasonPass? EndShift()
    {
        var marks = running.Length > 0 ? About(running) : null;
        running = "";
        return marks;
    }
}
