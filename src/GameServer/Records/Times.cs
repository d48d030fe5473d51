namespace Zestova.GameServer.Records;

/// <summary>Seconds since 1970, as they travel.</summary>
internal static class Times
{
    public const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, Week = 7 * Day;

    /// <summary>The end of the year 9998: what is later hardly has a text. Whatever is added to a time needs the year after it.</summary>
    public const long Latest = 253_370_764_799;

    private const string Format = "yyyy/MM/dd HH:mm:ss";

    public static string Text(long time) => DateTimeOffset.FromUnixTimeSeconds(time).ToString(Format, CultureInfo.InvariantCulture);
}
