namespace Zestova.GameServer.Records;

/// <summary>Seconds since 1970, as they travel.</summary>
internal static class Times
{
    public const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, Week = 7 * Day;

    /// <summary>The end of the year 9998: times have a text until 9999, and up to a year is added to them.</summary>
    public const long Latest = 253_370_764_799;

    private const string Format = "yyyy/MM/dd HH:mm:ss";

    public static string Text(long time) => DateTimeOffset.FromUnixTimeSeconds(time).ToString(Format, CultureInfo.InvariantCulture);
}
