using System.IO.Compression;
using System.IO.Hashing;

namespace Zestova.Game.Startup.Downloads;

/// <summary>Unpacks what came from outside. Whatever is damaged, endless or reaches out of its folder is refused as a whole.</summary>
internal static class Archive
{
    private const long MostBytes = 1L << 30;

    /// <summary>Unpacks into a new folder, or throws.</summary>
    public static void Unpack(string zip, string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        var root = Directory.CreateDirectory(folder).FullName + Path.DirectorySeparatorChar;
        var room = MostBytes;
        using var archive = ZipFile.OpenRead(zip);
        foreach (var entry in archive.Entries)
        {
            var file = Path.GetFullPath(Path.Combine(root, entry.FullName));
            if (!file.StartsWith(root, StringComparison.Ordinal)) throw new InvalidDataException($"\"{entry.FullName}\" lies outside the archive's folder");
            if (entry.Name.Length == 0) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            Copy(entry, file, ref room);
        }
    }

    private static void Copy(ZipArchiveEntry entry, string file, ref long room)
    {
        var sum = new Crc32();
        var buffer = new byte[81920];
        using var from = entry.Open();
        using var to = File.Create(file);
        for (int count; (count = from.Read(buffer)) > 0;)
        {
            // The sizes that an archive names are not to be trusted.
            if ((room -= count) < 0) throw new InvalidDataException("the archive is too large");
            SafeFile.NeedRoom(file);
            sum.Append(buffer.AsSpan(0, count));
            to.Write(buffer, 0, count);
        }
        if (sum.GetCurrentHashAsUInt32() != entry.Crc32) throw new InvalidDataException($"\"{entry.FullName}\" is damaged");
    }
}
