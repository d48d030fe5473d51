using System.Collections.Concurrent;
using System.Text;

namespace Zestova.Workbench;

/// <summary>Until it is disposed, the game reads tables that have changed since the last build as they lie in content/.</summary>
internal sealed class ChangedTables : IDisposable
{
    private const string Name = "changed";
    private readonly string? pack;

    public ChangedTables(ContentFolder content)
    {
        var changed = new ConcurrentDictionary<string, byte[]>();
        foreach (var table in content.Names("tables").Select(static name => $"tables/{name}.json"))
        {
            var text = Encoding.UTF8.GetBytes(content.Text(table));
            if (!text.AsSpan().SequenceEqual(Resources.Read(table))) changed[table] = text;
        }
        if (changed.IsEmpty) return;
        pack = Path.GetTempFileName();
        ContentPacker.Pack.Write(pack, changed, new Dictionary<string, string>());
        Resources.Open(Name, pack);
    }

    public void Dispose()
    {
        if (pack is null) return;
        Resources.Close(Name);
        File.Delete(pack);
    }
}
