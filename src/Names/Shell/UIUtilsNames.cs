namespace Zestova.Game.Shell;

public static class UIUtilsNames
{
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
