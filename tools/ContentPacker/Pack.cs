using System.Text;

namespace Zestova.ContentPacker;

/// <summary>The pack: "ZPK1", the number of entries, name, place and length of each, then their bytes.</summary>
internal static class Pack
{
    public static void Write(string file, IReadOnlyDictionary<string, byte[]> entries)
    {
        var sorted = entries.OrderBy(e => e.Key, StringComparer.Ordinal).ToList();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var writer = new BinaryWriter(File.Create(file), Encoding.UTF8);
        writer.Write("ZPK1"u8);
        writer.Write(sorted.Count);
        long place = 0;
        foreach (var (name, bytes) in sorted)
        {
            writer.Write(name);
            writer.Write(place);
            writer.Write(bytes.Length);
            place += bytes.Length;
        }
        foreach (var (_, bytes) in sorted) writer.Write(bytes);
    }
}
