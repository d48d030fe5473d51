using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Zestova.ContentPacker;

/// <summary>
/// The pack: "ZPK1", the number of entries, name, place and length of each, then their bytes, and the CRC-32 of all that.
/// The entry "marks" says from which version of its file each picture and sound was made.
/// </summary>
internal sealed class Pack
{
    private const string Marks = "marks";

    // What a CRC-32 makes of any bytes that are followed by their own.
    private const uint Whole = 0x2144DF1C;

    private static readonly byte[] version = typeof(Pack).Module.ModuleVersionId.ToByteArray();
    private readonly Dictionary<string, byte[]> entries = [];
    private Dictionary<string, string> marks = [];

    /// <summary>The pack as it was left last time; empty when there is none, or it is damaged or can't be read.</summary>
    public static Pack Read(string file)
    {
        var pack = new Pack();
        if (!File.Exists(file)) return pack;
        try
        {
            var bytes = File.ReadAllBytes(file);
            if (Crc32.HashToUInt32(bytes) != Whole) return pack;
            using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
            reader.ReadInt32();
            var heads = new (string Name, long Place, int Length)[reader.ReadInt32()];
            for (var i = 0; i < heads.Length; i++) heads[i] = (reader.ReadString(), reader.ReadInt64(), reader.ReadInt32());
            foreach (var head in heads) pack.entries[head.Name] = reader.ReadBytes(head.Length);
            pack.marks = JsonSerializer.Deserialize<Dictionary<string, string>>(pack.entries[Marks])!;
            return pack;
        }
        catch (IOException)
        {
            return new Pack();
        }
    }

    /// <summary>Tells one version of a picture's or sound's files from another, and what this program makes of them.</summary>
    public static string Mark(params string[] files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(version);
        foreach (var file in files.Where(File.Exists)) hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <summary>Takes over all that was made of a picture or sound, if its files are still the same.</summary>
    public bool TryTake(string name, string mark, ConcurrentDictionary<string, byte[]> into)
    {
        if (!marks.TryGetValue(name, out var old) || old != mark) return false;
        foreach (var (key, bytes) in entries)
        {
            if (key.StartsWith(name, StringComparison.Ordinal) && key.Length > name.Length && key[name.Length] is ('.' or '#')) into[key] = bytes;
        }
        return true;
    }

    public static void Write(string file, ConcurrentDictionary<string, byte[]> entries, IReadOnlyDictionary<string, string> marks)
    {
        entries[Marks] = JsonSerializer.SerializeToUtf8Bytes(new SortedDictionary<string, string>(marks.ToDictionary(), StringComparer.Ordinal));
        var sorted = entries.OrderBy(e => e.Key, StringComparer.Ordinal).ToList();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        // An interrupted build leaves the last whole pack, and two at once don't write into the same file.
        var unfinished = $"{file}.{Environment.ProcessId}.new";
        using (var pack = File.Create(unfinished))
        {
            using var writer = new BinaryWriter(pack, Encoding.UTF8);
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
            writer.Flush();
            var sum = new Crc32();
            pack.Position = 0;
            sum.Append(pack);
            writer.Write(sum.GetCurrentHash());
        }
        File.Move(unfinished, file, overwrite: true);
    }
}
