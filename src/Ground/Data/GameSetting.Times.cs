using System.Globalization;

namespace Zestova.Game.Data;

/// <summary>Saved times. A text doesn't say whether it is UTC or local: reader and writer agree on it.</summary>
public static partial class GameSetting
{
    private const string SavedTime = "yyyy/MM/dd HH:mm:ss";

    public static string ConvertTimeToString(DateTime time) => time.ToString(SavedTime, CultureInfo.InvariantCulture);

    /// <summary>
    /// Reads a saved time; anything else counts as missing. So does the year 9999, to which nothing can be added: no clock shows it,
    /// but a save or an answer from elsewhere may name it.
    /// </summary>
    public static bool TryParseExactFormat(ReadOnlySpan<char> text, out DateTime result) =>
        DateTime.TryParseExact(text, SavedTime, CultureInfo.InvariantCulture, DateTimeStyles.None, out result) && result.Year < DateTime.MaxValue.Year;

    /// <summary>
    /// How many midnights have passed since a saved time; null for one that is missing or can't be read. A journey to the west may bring yesterday
    /// back, and that is still the same day; a day further ahead was written while the clock was wrong, and counts as missing.
    /// </summary>
    /// <param name="ago">Counts to an earlier moment than now.</param>
    public static int? DaysSince(string? saved, TimeOf clock = TimeOf.Local, TimeSpan ago = default)
    {
        int? least = null;
        foreach (var part in saved.AsSpan().Split(Deadline.Beside))
        {
            if (!TryParseExactFormat(saved.AsSpan(part), out var time)) continue;
            var days = ((Deadline.Now(clock) - ago).Date - time.Date).Days;
            // Only the first was written by this clock: the others wait for their own day.
            if (days >= (part.Start.Value == 0 ? -1 : 0) && !(least <= days)) least = Math.Max(0, days);
        }
        return least;
    }

    /// <summary>Whether the player's first three days are still running.</summary>
    public static bool CheckActive2Day() => TryParseExactFormat(DataManager.m_DataCurrency.TimeActiveGame, out _) && CheckActiveGame() < 3;

    /// <summary>Whole days since the game was first played.</summary>
    public static int CheckActiveGame() =>
        TryParseExactFormat(DataManager.m_DataCurrency.TimeActiveGame, out var first) ? (App.Clock.Now - first).Days : 0;
}
