namespace Zestova.Engine.Storage;

/// <summary>
/// Files that survive a stop at any moment: a new state is written beside the old one and takes its place whole,
/// the last good one is kept, and what can't be read is set aside, never overwritten.
/// </summary>
public static class SafeFile
{
    public static void Write(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var next = file + ".new";
            using (var stream = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(file)) File.Replace(next, file, file + ".old");
            else File.Move(next, file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} could not be saved", error);
        }
    }

    /// <summary>What <paramref name="parse"/> makes of the newest readable state, or null when there is none.</summary>
    public static T? Read<T>(string file, Func<byte[], T> parse) where T : class
    {
        foreach (var name in new[] { file, file + ".old" })
        {
            if (!File.Exists(name)) continue;
            try
            {
                return parse(File.ReadAllBytes(name));
            }
            catch (Exception error)
            {
                Log.Error($"{name} can't be read and is set aside", error);
                SetAside(name);
            }
        }
        return null;
    }

    private static void SetAside(string file)
    {
        for (var i = 1; ; i++)
        {
            var aside = $"{file}.bad{i}";
            if (File.Exists(aside)) continue;
            File.Move(file, aside);
            return;
        }
    }
}
