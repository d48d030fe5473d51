namespace Zestova.Game.Data;

/// <summary>Small files of the game that only the player may read. They outlive lost preferences.</summary>
internal static class PrivateFile
{
    /// <summary>Null when there is none, or none can be kept.</summary>
    public static byte[]? Read(string name) => App.DataFolder is { } folder && Path.Combine(folder, name) is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;

    public static void Write(string name, byte[] bytes)
    {
        if (App.DataFolder is not { } folder) return;
        Directory.CreateDirectory(folder);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(Path.Combine(folder, name), options);
        stream.Write(bytes);
    }
}
