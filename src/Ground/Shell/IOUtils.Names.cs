namespace Zestova.Game.Shell;

/// <summary>What only others know by these names.</summary>
public static partial class IOUtils
{
    private static readonly TimeSpan kept = TimeSpan.FromDays(4);

    /// <summary>Deletes the files of a folder that are four days old or older.</summary>
    public static void ClearCacheFiles(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder))
        {
            if (App.Clock.UtcNow - File.GetLastWriteTimeUtc(file) >= kept) File.Delete(file);
        }
    }
}
