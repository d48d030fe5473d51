using System.Security.Cryptography;
using System.Text;

namespace Zestova.Game.Shell;

/// <summary>Files that can be fetched again: pictures of other players.</summary>
public static class IOUtils
{
    // Bytes in a folder.
    private const int MostKept = 50_000_000;

    /// <summary>The folder of the players' pictures.</summary>
    public static string USER_PROFILE_AVATAR => CacheFolder("user_datas");

    /// <summary>A folder for such files; in a game that keeps none one among the computer's passing ones.</summary>
    public static string CacheFolder(string name) => Path.Combine(App.DataFolder ?? Path.Combine(Path.GetTempPath(), "zestova"), name);

    /// <summary>A file name for an address.</summary>
    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Keeps a file if there is room for it; otherwise it is fetched again. Where too much is kept the oldest files go.</summary>
    public static void SaveCache(string folder, string name, byte[] bytes)
    {
        try
        {
            var room = MostKept - (long)bytes.Length;
            foreach (var old in Directory.CreateDirectory(folder).GetFiles().OrderByDescending(static file => file.LastWriteTimeUtc))
            {
                room -= old.Length;
                if (room < 0) old.Delete();
            }
            if (SafeFile.HasRoom(folder)) File.WriteAllBytes(Path.Combine(folder, name), bytes);
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Once($"nothing more is kept in {folder}: {error.Message}");
        }
    }

    /// <summary>The file, or null when it isn't there or can't be read: then it is fetched again.</summary>
    public static byte[]? LoadCache(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Error(path, error);
            return null;
        }
    }
}
