using System.Text.Json;

namespace Zestova.Workbench;

/// <summary>The content that people edit, as it lies in the folder content/.</summary>
internal sealed class ContentFolder(string path)
{
    private static readonly JsonSerializerOptions rows = new() { IncludeFields = true };

    public string Path { get; } = path;

    /// <summary>The folder above the current one, or above the workbench.</summary>
    public static ContentFolder Find()
    {
        foreach (var start in new[] { Directory.GetCurrentDirectory(), AppContext.BaseDirectory })
        {
            for (var folder = start; folder is not null; folder = System.IO.Path.GetDirectoryName(folder))
            {
                if (Directory.Exists(System.IO.Path.Combine(folder, "content", "texts"))) return new ContentFolder(System.IO.Path.Combine(folder, "content"));
            }
        }
        throw new DirectoryNotFoundException("There is no folder content/ above this one.");
    }

    /// <summary>The terms of a language with their texts.</summary>
    public Dictionary<string, string> Texts(string language) => Read<Dictionary<string, string>>($"texts/{language}.json");

    public Dictionary<int, T> Keyed<T>(string table) => Read<Dictionary<int, T>>($"tables/{table}.json");

    public Dictionary<int, List<T>> KeyedLists<T>(string table) => Keyed<List<T>>(table);

    public string File(string name) => System.IO.Path.Combine(Path, name);

    private T Read<T>(string file)
    {
        using var stream = System.IO.File.OpenRead(File(file));
        return JsonSerializer.Deserialize<T>(stream, rows)!;
    }
}
