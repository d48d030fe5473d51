namespace Zestova.Engine.Storage;

/// <summary>
/// Files that survive a stop at any moment: a new state is written beside the old one and takes its place whole,
/// the last good one is kept, and what can't be read is set aside, never overwritten.
/// </summary>
public static class SafeFile
{
    // Milliseconds. Virus scanners, backups and cloud folders hold a file open for a moment.
    private const int FirstPause = 50, LongestPause = 400;

    /// <summary>Nobody else on this computer may read it, where the system allows that.</summary>
    /// <returns>Whether it is on the disk now.</returns>
    public static bool Write(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var next = file + ".new";
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
            {
                // The rights of a file that is there already would stay as they are.
                File.Delete(next);
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            }
            using (var stream = new FileStream(next, options))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            // In some folders of a network one may write, but give no rights: that is no reason to save nothing.
            if (File.Exists(file)) File.Replace(next, file, file + ".old", ignoreMetadataErrors: true);
            else File.Move(next, file);
            return true;
        }
        catch (Exception error) when (IsRefusal(error))
        {
            Log.Once($"{file} could not be saved: {error.Message}");
            return false;
        }
    }

    /// <summary>Tries a few times. Only the first try keeps the caller waiting.</summary>
    public static async Task<bool> WritePatiently(string file, byte[] bytes)
    {
        for (var pause = FirstPause; !Write(file, bytes); pause *= 2)
        {
            if (pause > LongestPause) return false;
            await Task.Delay(pause);
        }
        return true;
    }

    /// <summary>
    /// What <paramref name="parse"/> makes of the newest readable state, or null when there is none. Throws when there is one that
    /// can't be opened at the moment: it may be as good as ever, so nothing must take its place.
    /// </summary>
    public static T? Read<T>(string file, Func<byte[], T> parse) where T : class
    {
        foreach (var name in new[] { file, file + ".old" })
        {
            if (ReadPatiently(name) is not { } bytes) continue;
            try
            {
                return parse(bytes);
            }
            catch (Exception error)
            {
                Log.Error($"{name} can't be read and is set aside", error);
                SetAside(name);
            }
        }
        return null;
    }

    /// <summary>Whether another program keeps a file from being opened now.</summary>
    public static bool IsHeld(string file)
    {
        try
        {
            File.OpenRead(file).Dispose();
            return false;
        }
        catch (Exception error) when (IsRefusal(error))
        {
            return error is not (FileNotFoundException or DirectoryNotFoundException);
        }
    }

    /// <summary>Bytes that are left to the player's progress.</summary>
    internal static long Reserve { get; set; } = 256 << 20;

    /// <summary>Whether the disk of a folder or file may still take what can be made or fetched again: that stops well before it is full.</summary>
    public static bool HasRoom(string place)
    {
        try
        {
            return new DriveInfo(Path.GetFullPath(place)).AvailableFreeSpace > Reserve;
        }
        catch (Exception error) when (IsRefusal(error) || error is ArgumentException)
        {
            // Some folders lie on no drive of this computer.
            return true;
        }
    }

    /// <summary>Refuses to write what can be made or fetched again where there is no room for it.</summary>
    /// <exception cref="IOException">The disk is nearly full.</exception>
    public static void NeedRoom(string place)
    {
        if (!HasRoom(place)) throw new IOException("the disk is nearly full");
    }

    /// <summary>Whether the disk, and nothing in the program, is to blame.</summary>
    public static bool IsRefusal(Exception error) => error is IOException or UnauthorizedAccessException;

    private static byte[]? ReadPatiently(string file)
    {
        for (var pause = FirstPause; ; pause *= 2)
        {
            try
            {
                return File.ReadAllBytes(file);
            }
            catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception error) when (IsRefusal(error) && pause <= LongestPause)
            {
                HoldUp.For(TimeSpan.FromMilliseconds(pause));
            }
        }
    }

    private static void SetAside(string file)
    {
        try
        {
            var number = 1;
            while (File.Exists($"{file}.bad{number}")) number++;
            File.Move(file, $"{file}.bad{number}");
        }
        catch (Exception error) when (IsRefusal(error))
        {
            Log.Write($"{file} stays where it is: {error.Message}");
        }
    }
}
