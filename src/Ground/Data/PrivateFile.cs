namespace Zestova.Game.Data;

/// <summary>Small files of the game that only the player may read. They outlive lost preferences.</summary>
internal static class PrivateFile
{
    /// <summary>Null when there is none, or none can be kept.</summary>
    public static byte[]? Read(string name) => App.DataFolder is { } folder
        ? SafeFile.Read(Path.Combine(folder, name), static bytes => bytes.Length > 0 ? bytes : throw new InvalidDataException("it is empty"))
        : null;

    /// <summary>If somebody holds the file just now, it is tried again behind the game's back.</summary>
    public static void Write(string name, byte[] bytes)
    {
        if (App.DataFolder is { } folder) _ = SafeFile.WritePatiently(Path.Combine(folder, name), bytes);
    }
}
