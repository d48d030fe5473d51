namespace Zestova.Game.Data;

/// <summary>Small files of the game that only the player may read. They outlive lost preferences.</summary>
internal static class PrivateFile
{
    /// <summary>Null when there is none, or none can be kept.</summary>
    public static byte[]? Read(string name) => App.DataFolder is { } folder
        ? SafeFile.Read(Path.Combine(folder, name), static bytes => bytes.Length > 0 ? bytes : throw new InvalidDataException("it is empty"))
        : null;

    /// <summary>If somebody holds the file just now, it is tried again behind the game's back.</summary>
    /// <returns>Whether it lies on the disk now, if any can be kept.</returns>
    public static Task<bool> Write(string name, byte[] bytes) =>
        App.DataFolder is { } folder ? SafeFile.WritePatiently(Path.Combine(folder, name), bytes) : Task.FromResult(true);
}
