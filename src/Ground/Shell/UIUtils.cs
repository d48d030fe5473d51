using System.Globalization;

namespace Zestova.Game.Shell;

public static class UIUtils
{
    /// <summary>The colour of a text like "FFB437", opaque.</summary>
    public static uint HexToColor(string hex) => 0xFF000000 | uint.Parse(hex.AsSpan(0, 6), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
