namespace Zestova.Game.Data;

/// <summary>How teams look.</summary>
public static partial class GameSetting
{
    /// <summary>Colours of team badges; colour 1 is the first.</summary>
    public static string[] badgeColor =
    [
        "FE2D7E", "FFB437", "B9FF13", "5FD0F2", "DC52FF", "FF342D", "FED138", "90F501", "608BF1", "FF52F9",
        "FF6452", "FDFE0A", "3CDF62", "7252FF", "FF52AB", "FF8F53", "D9FF20", "3CDECF", "A853FF", "FF5270",
    ];
}
