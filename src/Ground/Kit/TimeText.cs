namespace Zestova.Game.Kit;

/// <summary>How long something lasts: the one way to write it, in every language.</summary>
public static class TimeText
{
    /// <summary>"2 days", "1 h 30 min", "45 min", "3.5 s": all of it.</summary>
    public static string Of(TimeSpan time)
    {
        if (time.TotalDays >= 1 && time.TotalDays % 1 == 0) return Texts.Of("SSP/main_days", time.Days);
        var parts = new List<string>();
        if (time.TotalHours >= 1) parts.Add(Texts.Of("Hour", (int)time.TotalHours));
        if (time.Minutes > 0) parts.Add(Texts.Of("Min", time.Minutes));
        var seconds = time.TotalSeconds % 60;
        if (seconds > 0 || parts.Count == 0) parts.Add(Texts.Of("Sec", NumberText.Marked($"{seconds:0.##}")));
        return string.Join(' ', parts);
    }

    /// <summary>What is left of a time: "29 days", and on the last day "05:07:32".</summary>
    /// <param name="countsBegunDay">With 49 hours left it says "3 days" instead of "2 days".</param>
    public static string Left(TimeSpan left, bool countsBegunDay = false) =>
        left.Days > 0 ? Texts.Of("SSP/main_days", countsBegunDay ? (int)Math.Ceiling(left.TotalDays) : left.Days) : Running(left);

    /// <summary>A time that runs before the player's eyes, "47:59:59": hours go on counting after a day.</summary>
    public static string Running(TimeSpan left) => $"{(int)left.TotalHours:00}:{left:mm\\:ss}";
}
