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
        return span switch
        {
            { TotalMinutes: <= 1 } => Texts.Of("Time/SecondsAgo", Math.Clamp((int)span.TotalSeconds, 1, 59)),
            { TotalMinutes: < 2 } => Texts.Of("Time/MinuteAgo"),
            { TotalHours: < 1 } => Texts.Of("Time/MinutesAgo", span.Minutes),
            { TotalHours: < 2 } => Texts.Of("Time/HourAgo"),
            { TotalDays: < 1 } => Texts.Of("Time/HoursAgo", span.Hours),
            { TotalDays: < 2 } => Texts.Of("Time/Yesterday"),
            { TotalDays: <= 30 } => Texts.Of("Time/DaysAgo", span.Days),
            { TotalDays: < 60 } => Texts.Of("Time/MonthAgo"),
            { TotalDays: <= 365 } => Texts.Of("Time/MonthsAgo", span.Days / 30),
            { TotalDays: < 730 } => Texts.Of("Time/YearAgo"),
            _ => Texts.Of("Time/YearsAgo", span.Days / 365),
        };
    }

    /// <summary>The text without emoji and invisible characters.</summary>
    public static string RemoveEmoji(string text) => string.Concat(text.Where(static letter => letter != '\u20E3' && char.GetUnicodeCategory(letter) is not (
        UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse or
        UnicodeCategory.OtherNotAssigned or UnicodeCategory.OtherSymbol)));
}
