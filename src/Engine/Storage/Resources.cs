using System.IO.Hashing;
using System.Text;
using System.Text.Json;

namespace Zestova.Engine.Storage;

/// <summary>
/// What the game brings along, by path, upper and lower case alike. The game's own pack is always open;
/// others are opened by name and hide entries of the same path while they are.
/// </summary>
public static class Resources
{
    private static readonly List<Pack> packs = [];
    private static readonly Lock gate = new();

    /// <summary>Whether the game's own pack is there, and not cut short: without it there is nothing to play.</summary>
    public static bool AreComplete
    {
        get
        {
            try
            {
                lock (gate) OpenOwn();
                return packs.Count > 0;
            }
            catch (Exception error) when (SafeFile.IsRefusal(error))
            {
                return false;
            }
        }
    }

    /// <summary>Opens a pack; one of the same name is closed first. False when the file can't be read as one.</summary>
    public static bool Open(string name, string file)
    {
        Close(name);
        try
        {
            var pack = new Pack(name, file, isFetched: true);
            lock (gate) packs.Insert(0, pack);
            Forget();
            return true;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Error($"{file} can't be opened as a content pack", error);
            return false;
        }
    }

    public static void Close(string name)
    {
        lock (gate)
        {
            if (packs.Find(p => p.Name == name) is not { } pack) return;
            packs.Remove(pack);
            pack.Dispose();
        }
        Forget();
    }

    /// <summary>Whether a file can be read as a whole pack.</summary>
    public static bool IsPack(string file)
    {
        try
        {
            new Pack("", file, isFetched: true).Dispose();
            return true;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            return false;
        }
    }

    public static bool IsOpen(string name)
    {
        lock (gate) return packs.Exists(p => p.Name == name);
    }

    /// <summary>The bytes at a path ("tables/Food.json"), or null when there are none.</summary>
    /// <param name="isOwn">As the game has brought them along, whatever else is open.</param>
    public static byte[]? Read(string path, bool isOwn = false)
    {
        lock (gate)
        {
            OpenOwn();
            foreach (var pack in packs)
            {
                if ((!isOwn || pack.Name.Length == 0) && pack.Read(path) is { } bytes) return bytes;
            }
            return null;
        }
    }

    /// <summary>What <paramref name="make"/> makes of the JSON at a path. Where it can't read a newer pack's, the game's own holds.</summary>
    public static T Make<T>(string path, Func<JsonElement, T> make)
    {
        try
        {
            return Parse(isOwn: false);
        }
        catch (Exception error) when (IsRenewed(path))
        {
            Log.Once($"{path} of a newer pack can't be read: {error.Message}");
            return Parse(isOwn: true);
        }

        T Parse(bool isOwn)
        {
            using var json = JsonDocument.Parse(Read(path, isOwn)!);
            return make(json.RootElement);
        }
    }

    public static bool Has(string path)
    {
        lock (gate)
        {
            OpenOwn();
            return packs.Exists(p => p.Has(path));
        }
    }

    /// <summary>All paths that start so, in alphabetical order.</summary>
    public static IReadOnlyList<string> List(string start)
    {
        lock (gate)
        {
            OpenOwn();
            return
            [
                .. packs.SelectMany(p => p.Names)
                    .Where(n => n.StartsWith(start, StringComparison.OrdinalIgnoreCase))
                    .Distinct()
                    .Order(StringComparer.Ordinal),
            ];
        }
    }

    private static bool IsRenewed(string path)
    {
        lock (gate) return packs.Exists(p => p.Name.Length > 0 && p.Has(path));
    }

    // Whoever keeps what he has made of the packs makes it anew when others are open.
    private static void Forget()
    {
        Drawing.Pictures.Forget();
        Sound.SoundLibrary.Forget();
    }

    private static void OpenOwn()
    {
        if (packs.Count > 0) return;
        var file = Path.Combine(AppContext.BaseDirectory, "content.pack");
        if (File.Exists(file)) packs.Add(new Pack("", file, isFetched: false));
        else Log.Once($"there is no content: {file} is missing");
    }

    private sealed class Pack : IDisposable
    {
        // What a CRC-32 makes of any bytes that are followed by their own.
        private const uint Whole = 0x2144DF1C;

        private readonly Dictionary<string, (long Place, int Length)> entries = new(StringComparer.OrdinalIgnoreCase);
        private readonly FileStream stream;
        private readonly long start;

        /// <param name="isFetched">It may be damaged; the game has the same without it.</param>
        public Pack(string name, string file, bool isFetched)
        {
            Name = name;
            stream = File.OpenRead(file);
            try
            {
                using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
                if (!reader.ReadBytes(4).AsSpan().SequenceEqual("ZPK1"u8)) throw new IOException("no pack");
                for (var count = reader.ReadInt32(); count > 0; count--) entries[reader.ReadString()] = (reader.ReadInt64(), reader.ReadInt32());
                start = stream.Position;
                // A disk may have lost the end of it.
                if (entries.Values.Any(entry => entry.Place < 0 || entry.Length < 0 || entry.Place > stream.Length - start - entry.Length))
                {
                    throw new IOException("a pack without its end");
                }
                // Older packs end with their last entry.
                var end = start + entries.Values.Select(static entry => entry.Place + entry.Length).DefaultIfEmpty().Max();
                if (isFetched && stream.Length > end && !IsWhole()) throw new IOException("a damaged pack");
            }
            catch (Exception error)
            {
                stream.Dispose();
                if (error is FormatException) throw new IOException("no pack", error);
                throw;
            }
        }

        public string Name { get; }

        public IEnumerable<string> Names => entries.Keys;

        public bool Has(string path) => entries.ContainsKey(path);

        public byte[]? Read(string path)
        {
            if (!entries.TryGetValue(path, out var entry)) return null;
            var bytes = new byte[entry.Length];
            stream.Position = start + entry.Place;
            stream.ReadExactly(bytes);
            return bytes;
        }

        public void Dispose() => stream.Dispose();

        private bool IsWhole()
        {
            var sum = new Crc32();
            stream.Position = 0;
            sum.Append(stream);
            return sum.GetCurrentHashAsUInt32() == Whole;
        }
    }
}
