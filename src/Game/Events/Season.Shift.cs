namespace Zestova.Game.Events;

/// <summary>What a shift brings for the season, and what it costs there when it is lost.</summary>
public static partial class Season
{
    // Whether the last shift that counted was won at the first try: from a certain step on the next one then brings more.
    private static readonly Known<bool> isOnStreak = new(Until.NextPlayer);

    /// <summary>The star that the running shift is played for; null where it doesn't count.</summary>
    private static SeasonStar? running;

    /// <summary>The next first try brings an ordinary level's points three times.</summary>
    public static bool IsTriple => isOnStreak.Now && PointSeasonPass.Finale is { } finale && PointSeasonPass.GetCurrentLevel() >= finale.levelx3Point;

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
        var next = SeasonStar.Chosen.Next;
        return next == Try.Spent ? null : PointsOf(next == Try.First, GameSetting.isHardLevel, GameSetting.isSuperHard, IsTriple);
    }

    /// <summary>Points that a lost shift costs: the next try at this star brings less, the one after it nothing, and after the season none does.</summary>
    internal static int AtStake
    {
        get
        {
            if (running is null || GameSetting.PointPlusTag == 0) return 0;
            var rest = HasEnded || running.Now == Try.Second ? 0 : PointsOf(isFirstTry: false, GameSetting.isHardLevel, GameSetting.isSuperHard);
            return GameSetting.PointPlusTag - rest;
        }
    }

    /// <summary>A shift begins. What it can bring is settled here, and is what the player was shown before.</summary>
    internal static void BeginShift()
    {
        (GameSetting.PointPlusTag, running) = (0, null);
        if (!IsRunning) return;
        GameSetting.PointPlusTag = Points() ?? 0;
        running = SeasonStar.Chosen;
        running.Begin();
    }

    /// <summary>The shift is won: pays its points, and says how many.</summary>
    internal static int WinShift()
    {
        if (EndShift(isWon: true) is not { } ended) return 0;
        if (ended != Try.Spent) isOnStreak.Now = ended == Try.First;
        if (GameSetting.PointPlusTag > 0) PointSeasonPass.PlusPoint(GameSetting.PointPlusTag);
        return GameSetting.PointPlusTag;
    }

    /// <summary>The shift is lost.</summary>
    /// <param name="isLeft">The player has left for the map. That ends his streak only where a win would have brought points.</param>
    internal static void LoseShift(bool isLeft)
    {
        if (EndShift(isWon: false) is { } ended && !(isLeft && ended == Try.Spent)) isOnStreak.Now = false;
    }

    // Each shift ends once. What it was promised counts, also when the season has ended meanwhile.
    private static Try? EndShift(bool isWon)
    {
        var ended = running?.End(isWon);
        running = null;
        return ended;
    }
}
