using System.Globalization;

namespace Zestova.Game.Shell;

/// <summary>Texts about times, and texts from outside.</summary>
public static class GameUtils
{
    /// <summary>
    /// Puts a time into a format: %d, %h, %m, %s stand for days, hours, minutes and seconds, doubled for two digits.
    /// The largest unit that the format names takes all that is above it: "%mmm%sss" makes 3725 seconds "62m05s".
    /// </summary>
    public static string GetTimeString(string format, int seconds)
    {
        var rest = seconds;
        foreach (var (token, length) in (ReadOnlySpan<(string, int)>)[("%d", 86400), ("%h", 3600), ("%m", 60), ("%s", 1)])
        {
            if (!format.Contains(token, StringComparison.Ordinal)) continue;
            var number = rest / length;
            rest %= length;
            format = format.Replace(token + token[1], $"{number:00}", StringComparison.Ordinal).Replace(token, $"{number}", StringComparison.Ordinal);
        }
        return format;
    }

    /// <summary>How long ago something was (UTC), in words.</summary>
    public static string TimeAgo2(DateTime time)
    {
        var span = TimeUtils.GetStableServerTime() - time;
        if (span.TotalSeconds <= 60) return $"{(span.Seconds < 0 ? 1 : span.Seconds)} seconds ago";
        if (span.TotalMinutes <= 60) return span.Minutes < 2 ? "a minute ago" : $"{span.Minutes} minutes ago";
        if (span.TotalHours <= 24) return span.Hours < 2 ? "an hour ago" : $"{span.Hours} hours ago";
        if (span.TotalDays <= 30) return span.Days < 2 ? "yesterday" : $"{span.Days} days ago";
        if (span.TotalDays <= 365) return span.Days < 60 ? "a month ago" : $"{span.Days / 30} months ago";
        return span.Days < 730 ? "a year ago" : $"{span.Days / 365} years ago";
    }

    /// <summary>The text without emoji and invisible characters.</summary>
    public static string RemoveEmoji(string text) => string.Concat(text.Where(static letter => letter != '\u20E3' && char.GetUnicodeCategory(letter) is not (
        UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse or
        UnicodeCategory.OtherNotAssigned or UnicodeCategory.OtherSymbol)));
}
