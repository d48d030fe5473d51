using System.Globalization;

namespace Zestova.Game.Shell;

public static class UIUtils
{
    /// <summary>The colour of a text like "FFB437", opaque.</summary>
    public static uint HexToColor(string hex) => 0xFF000000 | uint.Parse(hex.AsSpan(0, 6), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);

    /// <summary>Back to the parent's middle, upright and at its own size.</summary>
    public static void Reset(this Node node)
    {
        node.Position = default;
        node.Scale = Vector2.One;
        node.Rotation = 0;
    }
}

public static class DeviceTypeChecker
{
    /// <summary>True for a phone: screens are laid out as on one.</summary>
    public static bool GetDeviceType() => true;
}
