using System.Text;
using System.Text.Json;

namespace Zestova.Workbench;

/// <summary>The content that people edit, as it lies in the folder content/.</summary>
/// <param name="changes">Texts that stand in for those of the files, to try something out; null for a file that is gone.</param>
internal sealed class ContentFolder(string path, IReadOnlyDictionary<string, string?> changes)
{
    // The code stays as it is while content is tried out.
    private static readonly Dictionary<Delegate, object> inCode = [];

    private readonly Dictionary<(string, Type), object> read = [];

    /// <summary>The folder above the current one, or above the workbench.</summary>
    public static ContentFolder Find(IReadOnlyDictionary<string, string?>? changes = null)
    {
        foreach (var start in new[] { Directory.GetCurrentDirectory(), AppContext.BaseDirectory })
        {
            for (var folder = start; folder is not null; folder = Path.GetDirectoryName(folder))
            {
                if (Directory.Exists(Path.Combine(folder, "content", "texts")))
                    return new ContentFolder(Path.Combine(folder, "content"), changes ?? new Dictionary<string, string?>());
            }
        }
        throw new DirectoryNotFoundException("There is no folder content/ above this one.");
    }

    /// <summary>All tables, or all languages, by the names of their files.</summary>
    public IEnumerable<string> Names(string folder) =>
        Directory.EnumerateFiles(File(folder), "*.json").Select(file => $"{folder}/{Path.GetFileName(file)}")
            .Union(changes.Keys.Where(file => file.StartsWith($"{folder}/", StringComparison.Ordinal)))
            .Where(Has).Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    public bool Has(string file) => changes.TryGetValue(file, out var text) ? text is not null : System.IO.File.Exists(File(file));

    public string Text(string file) => !changes.TryGetValue(file, out var text)
        ? System.IO.File.ReadAllText(File(file))
        : text ?? throw new FileNotFoundException($"{file} is gone");

    /// <summary>The terms of a language with their texts.</summary>
    public Dictionary<string, string> Texts(string language) => Read<Dictionary<string, string>>($"texts/{language}.json");

    /// <summary>What a table says: <c>content.Read(Table.Shop)[3]</c>.</summary>
    public T Read<T>(Table<T> table) where T : class, new() => Read<T>($"tables/{table.Name}.json");

    public string File(string name) => Path.Combine(path, name);

    /// <summary>What a search finds in the files of the game's code, with their names. Each search is made once.</summary>
    public List<(string File, T Found)> InCode<T>(Func<string, IEnumerable<T>> search)
    {
        if (inCode.TryGetValue(search, out var known)) return (List<(string, T)>)known;
        var files = Directory.EnumerateFiles(File("../src"), "*.cs", SearchOption.AllDirectories)
            .Where(static file => !file.Contains("/obj/", StringComparison.Ordinal));
        List<(string, T)> found = [.. from file in files from item in search(System.IO.File.ReadAllText(file)) select (Path.GetFileName(file), item)];
        inCode[search] = found;
        return found;
    }

    private T Read<T>(string file) where T : class
    {
        if (read.TryGetValue((file, typeof(T)), out var known)) return (T)known;
        try
        {
            var fresh = TableReader.Read<T>(Encoding.UTF8.GetBytes(Text(file)));
            read[(file, typeof(T))] = fresh;
            return fresh;
        }
        catch (JsonException error)
        {
            throw new JsonException($"{file}: {error.Message}", error);
        }
    }
}
