using System.Text.Json;

namespace Zestova.Game.Startup.Downloads;

/// <summary>The downloaded set of content tables: a folder that is exchanged as a whole, or not at all.</summary>
internal static class Database
{
    private const string Name = "Database";

    /// <summary>Puts the tables of an archive in the place of the ones before. False when the archive is no good; then nothing has changed.</summary>
    public static bool Install(string zip, string dataFolder)
    {
        var place = Path.Combine(dataFolder, Name);
        var (next, old) = (place + ".new", place + ".old");
        try
        {
            Archive.Unpack(zip, next);
            Check(Path.Combine(next, Name));
            if (Directory.Exists(old)) Directory.Delete(old, recursive: true);
            if (Directory.Exists(place)) Directory.Move(place, old);
            Directory.Move(Path.Combine(next, Name), place);
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException
            or JsonException or NotSupportedException or ArgumentException)
        {
            Log.Write($"The new content tables are refused: {error.Message}");
            return false;
        }
        finally
        {
            Restore(dataFolder);
            if (Directory.Exists(next)) Directory.Delete(next, recursive: true);
        }
    }

    /// <summary>Takes the tables before back, if the program was stopped while they were exchanged.</summary>
    public static void Restore(string dataFolder)
    {
        var place = Path.Combine(dataFolder, Name);
        if (!Directory.Exists(place) && Directory.Exists(place + ".old")) Directory.Move(place + ".old", place);
    }

    private static void Check(string folder)
    {
        var tables = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];
        if (tables.Length == 0) throw new InvalidDataException("there are no tables in it");
        foreach (var table in tables) TableReader.Check(File.ReadAllBytes(table));
    }
}
