using System.Text.Json;

namespace Zestova.Game.Tables;

/// <summary>
/// The content tables: levels, prices, rewards, rules. Each is a small file in content/tables; a newer set may have been
/// downloaded. What a table says is copied into <see cref="GameSetting"/> or kept here. Each file of this class holds one topic.
/// A table or row that is missing leaves things as they were, and says so in the log.
/// </summary>
public static partial class ConnectDB
{
    internal static Dictionary<string, object> tables = [];

    /// <summary>A list within a text, "3,5,7"; empty for one that is none.</summary>
    internal static List<int> Numbers(string list)
    {
        if (AreLists(list)) return list.Length == 0 ? [] : [.. list.Split(',').Select(int.Parse)];
        Log.Once($"A table holds a list that is none: \"{list}\"");
        return [];
    }

    internal static bool AreLists(params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
        {
            if (text.Length > 0 && !text.Split(',').All(static number => int.TryParse(number, out _))) return false;
        }
        return true;
    }

    /// <summary>Kinds with their amounts, from two lists of the same length.</summary>
    internal static Dictionary<int, int> Pairs(string kinds, string amounts)
    {
        var (keys, values) = (Numbers(kinds), Numbers(amounts));
        var pairs = new Dictionary<int, int>();
        for (var i = 0; i < Math.Min(keys.Count, values.Count); i++) pairs[keys[i]] = values[i];
        return pairs;
    }

    /// <summary>A table's rows, or null when there is none that can be read.</summary>
    /// <param name="counts">Whether it says what it is there for: an empty one must not take the packaged one's place.</param>
    internal static T? Load<T>(string table, Func<T, bool>? counts = null) where T : class
    {
        if (Versions<T>(table).FirstOrDefault(rows => counts?.Invoke(rows) != false) is { } found) return found;
        Log.Write($"There is no table \"{table}\"");
        return null;
    }

    /// <summary>All that can be read of a table, the newest first.</summary>
    private static IEnumerable<T> Versions<T>(string table) where T : class => Find(table).Select(text => Read<T>(table, text)).OfType<T>();

    /// <summary>
    /// All rows of a table on what is in the game in any case (levels, boosters, packs), read once. One that the newest table lacks is as the
    /// game has brought it along.
    /// </summary>
    /// <param name="counts">Whether a row says what it is there for.</param>
    private static Dictionary<TKey, T> Whole<TKey, T>(string table, Func<T, bool>? counts = null) where TKey : notnull
    {
        if (tables.TryGetValue(table, out var known)) return (Dictionary<TKey, T>)known;
        var whole = new Dictionary<TKey, T>();
        foreach (var (key, row) in Versions<Dictionary<TKey, T>>(table).Reverse().SelectMany(static rows => rows))
        {
            if (counts?.Invoke(row) != false) whole[key] = row;
            else Log.Write($"The table \"{table}\" says nothing of use in row {key}");
        }
        tables[table] = whole;
        return whole;
    }

    private static T? Read<T>(string table, byte[] text) where T : class
    {
        try
        {
            return TableReader.Read<T>(text);
        }
        catch (JsonException error)
        {
            Log.Write($"The table \"{table}\" can't be read. {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// A row of a table, for whoever shows or pays it: <c>ConnectDB.Row("FreeBoostAds", 7, new TableFreeBoostAds())</c>. The table is read once.
    /// </summary>
    /// <param name="none">Stands in for a row that is missing; that is one line in the log.</param>
    public static T Row<T>(string table, int key, T none) where T : class => Row(Rows<T>(table), key, table) ?? none;

    /// <summary>All rows of a table, read once; none when there is no such table.</summary>
    public static Dictionary<int, T> Rows<T>(string table) where T : class => Once<Dictionary<int, T>>(table);

    /// <summary>A table that is read once, and anew when the game starts again: by then there may be a newer one.</summary>
    private static T Once<T>(string table) where T : class, new()
    {
        if (tables.TryGetValue(table, out var known)) return (T)known;
        var rows = Load<T>(table) ?? new T();
        tables[table] = rows;
        return rows;
    }

    /// <summary>A row that has to be there.</summary>
    internal static T? Row<T>(Dictionary<int, T>? table, int key, string name) where T : class
    {
        if (table is null) return null;
        if (table.TryGetValue(key, out var row)) return row;
        Log.Once($"The table \"{name}\" has no row {key}");
        return null;
    }

    /// <summary>The downloaded table, if that is for this version of the game, then the packaged one.</summary>
    private static IEnumerable<byte[]> Find(string table)
    {
        if (App.DataFolder is { } folder && DataUtils.HasKey(PlayerPrefKey.VersionDB))
        {
            var file = Path.Combine(folder, "Database", table + ".json");
            if (File.Exists(file) && Open(file) is { } downloaded) yield return downloaded;
        }
        if (Resources.Read($"tables/{table}.json") is { } packaged) yield return packaged;
    }

    private static byte[]? Open(string file)
    {
        try
        {
            return File.ReadAllBytes(file);
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Write($"{file} can't be opened: {error.Message}");
            return null;
        }
    }
}
