namespace Zestova.Game.Shell;

public static class IOUtilsNames
{
    extension(IOUtils)
    {
        /// <summary>Deletes the files of a folder that are four days old or older.</summary>
        public static void ClearCacheFiles(string folder)
        {
            if (!Directory.Exists(folder)) return;
            foreach (var file in Directory.GetFiles(folder))
            {
                if (App.Clock.UtcNow - File.GetLastWriteTimeUtc(file) >= TimeSpan.FromDays(4)) File.Delete(file);
            }
        }
    }
}
