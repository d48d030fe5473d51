using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Zestova.Game.Tables;

/// <summary>A row that is looked at before it counts: a newer table's pack that holds nothing, or a level nobody can win, is as good as left out.</summary>
internal interface ICheckedRow
{
    bool IsOfUse { get; }
}

/// <summary>
/// A small file in content/tables, and perhaps a newer one that was downloaded. What that leaves out is as the game has brought it along: the whole
/// table, or a row of it, unless it is a list. <see cref="Table"/> lists all of them.
/// </summary>
public abstract class ContentTable(string name, Type shape, int first, int last)
{
    /// <summary>What was read, by table.</summary>
    internal static Dictionary<string, object> known = [];

    public string Name => name;

    public Type Shape => shape;

    /// <summary>Only the newest table says which rows there are. Rows without keys are such a list anyway.</summary>
    public bool IsList { get; init; }

    /// <summary>Rows that have to be there, and aren't.</summary>
    internal IEnumerable<int> Missing(object content) => Enumerable.Range(first, last - first + 1)
        .Where(row => content switch { IDictionary rows => !rows.Contains(row), ICollection rows => rows.Count < row, _ => false });

    /// <summary>The downloaded file, if that is for this version of the game, then the packaged one.</summary>
    internal static IEnumerable<byte[]> Find(string table)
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

/// <inheritdoc/>
/// <param name="first">The first row that has to be there.</param>
/// <param name="last">The last one.</param>
/// <param name="name">The file's; without one, that of the property.</param>
public class Table<T>(int first = 1, int last = 0, [CallerMemberName] string name = "") : ContentTable(name, typeof(T), first, last) where T : class, new()
{
    /// <summary>What it says. It is read once. Whoever tries other numbers puts them here.</summary>
    public T Value { get => (T?)known.GetValueOrDefault(Name) ?? Load(); internal set => known[Name] = value; }

    /// <summary>Reads it anew.</summary>
    public T Load()
    {
        var found = new T();
        // The packaged one, then the newer.
        foreach (var version in Find(Name).Reverse().Select(Read).OfType<T>())
        {
            if (found is IDictionary rows && !IsList) Update(rows, (IDictionary)version);
            else if (IsOfUse(version) && !Missing(version).Any()) found = version;
            else Log.Write($"A newer table \"{Name}\" lacks something and isn't used");
        }
        return Value = found;
    }

    private void Update(IDictionary rows, IDictionary newer)
    {
        foreach (DictionaryEntry row in newer)
        {
            if (IsOfUse(row.Value)) rows[row.Key] = row.Value;
            else Log.Write($"The table \"{Name}\" says nothing of use in row {row.Key}");
        }
    }

    private static bool IsOfUse(object? content) => content switch
    {
        ICheckedRow row => row.IsOfUse,
        ICollection { Count: 0 } => false,
        IDictionary rows => rows.Values.Cast<object>().All(IsOfUse),
        IList rows => rows.Cast<object>().All(IsOfUse),
        _ => true,
    };

    private T? Read(byte[] text)
    {
        try
        {
            return TableReader.Read<T>(text);
        }
        catch (JsonException error)
        {
            Log.Write($"The table \"{Name}\" can't be read. {error.Message}");
            return null;
        }
    }
}

/// <summary>A table of rows by number.</summary>
/// <inheritdoc/>
public sealed class Rows<T>(int first = 1, int last = 0, [CallerMemberName] string name = "") : Table<Dictionary<int, T>>(first, last, name) where T : new()
{
    /// <summary>A row. One that is missing has nothing in it, and is a line in the log.</summary>
    public T this[int row]
    {
        get
        {
            if (Value.TryGetValue(row, out var found)) return found;
            Log.Once($"The table \"{Name}\" has no row {row}");
            return new T();
        }
    }
}
