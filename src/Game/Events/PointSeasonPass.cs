namespace Zestova.Game.Events;

/// <summary>Season points, and how far they lead on the season pass.</summary>
public static class PointSeasonPass
{
    /// <summary>The points of an ordinary level.</summary>
    public const int PointGoc = 2;

    /// <summary>The picture of season points, with room for a number.</summary>
    public const string Icon = "festive/season-level-on";

    // The highest that was announced, counted as in Reached.
    private const string Announced = PlayerPrefKey.SSP_LEVEL_WHEN_STARTGAME;

    private static readonly Known<bool> hasNewLevel = new(Until.NextPlayer);

    /// <summary>Points have reached a new level, the way behind the last one or the finale, and the pass has not shown it yet.</summary>
    public static ref bool isUnlockNextLevel => ref hasNewLevel.Now;

    /// <summary>The level that the pass shows as it opens: a new one is reached before the player's eyes. Points on the way to the finale bring none.</summary>
    public static int ShownLevel => Math.Max(0, GetCurrentLevel() - (isUnlockNextLevel && DataUtils.GetInt(Announced) <= GetCurrentLevel() ? 1 : 0));

    public static int Point
    {
        get => DataManager.GetDataModel().dataSeasonPass.SSP_POINT;
        set => DataManager.GetDataModel().dataSeasonPass.SSP_POINT = value;
    }

    /// <summary>The gift beyond the last level. Its table may have more rows: those only add to what it holds.</summary>
    public static LastGiftSSPData? Finale => Table.SeasonPass_LastGift.Value.FirstOrDefault();

    /// <summary>Its number is the one after the last level, whatever its own table says: a newer pass may be longer.</summary>
    public static int FinaleLevel => Table.SeasonPass.Value.Count;

    /// <summary>What it holds, each kind as the first row has it that names it.</summary>
    public static Prize[] FinaleGifts => [.. Table.SeasonPass_LastGift.Value.SelectMany(static row => row.Prizes).DistinctBy(static prize => prize.Kind)];

    /// <summary>The last level is reached: only the finale lies ahead.</summary>
    public static bool IsAtEnd => Finale is not null && GetCurrentLevel() + 1 >= FinaleLevel;

    public static bool IsFinaleReached => IsAtEnd && GetCurrentPoint(FinaleLevel) >= Finale!.Point;

    /// <summary>The current level; with the first points behind the last one it counts one more, with the finale two.</summary>
    internal static int Reached => GetCurrentLevel() + (IsFinaleReached ? 2 : IsAtEnd && GetCurrentPoint(FinaleLevel) > 0 ? 1 : 0);

    /// <summary>The highest level of the pass that the points reach; everybody begins at level 0.</summary>
    public static int GetCurrentLevel()
    {
        var level = 0;
        var rest = Point;
        while (Table.SeasonPass.Value.TryGetValue(level + 1, out var next) && rest >= next.Point)
        {
            rest -= next.Point;
            level++;
        }
        return level;
    }

    /// <summary>What is left of the points after the first so many levels: with the current level + 1, how far the next one has come.</summary>
    public static int GetCurrentPoint(int levels) => Point - Enumerable.Range(0, Math.Max(0, levels)).Sum(GetPoinLevel);

    /// <summary>What a level costs; beyond the last one it is the finale.</summary>
    public static int GetPoinLevel(int level) => Table.SeasonPass.Value.TryGetValue(level, out var row) ? row.Point : Finale?.Point ?? 0;

    /// <summary>Adds points. A new level waits for the pass to show it.</summary>
    public static void PlusPoint(int points)
    {
        Point += points;
        Season.KeepFinale();
        var level = GetCurrentLevel();
        var announced = DataUtils.GetInt(Announced);
        var news = announced < level ? level : Reached;
        if (news <= announced) return;
        DataUtils.SetInt(Announced, news);
        isUnlockNextLevel = true;
    }
}
