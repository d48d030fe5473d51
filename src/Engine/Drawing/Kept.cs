using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Zestova.Engine.Drawing;

/// <summary>
/// Pixels that can be made anew at any time. What a whole scene has not asked for is dropped with it; past the most there may be,
/// what nobody has asked for the longest goes first. Whoever shows an image holds on to it.
/// </summary>
internal sealed class Kept<TKey, T>(Func<T, long> size) where TKey : notnull
{
    private static readonly long most = Math.Clamp((long)Platform.Device.MemoryMegabytes / 16, 256, 1024) << 20;

    private readonly ConcurrentDictionary<TKey, Entry> entries = new();
    private long bytes, asked, sceneBegan;

    private sealed record Entry(T Item)
    {
        public long Asked { get; set; }
    }

    public bool TryGet(TKey key, [MaybeNullWhen(false)] out T item)
    {
        var isThere = entries.TryGetValue(key, out var entry);
        item = isThere ? entry!.Item : default;
        if (isThere) entry!.Asked = ++asked;
        return isThere;
    }

    public T Add(TKey key, T item)
    {
        if (!entries.TryAdd(key, new Entry(item) { Asked = ++asked })) return item;
        if (Interlocked.Add(ref bytes, size(item)) > most) DropOldest();
        return item;
    }

    public void Remove(TKey key)
    {
        if (entries.TryRemove(key, out var gone)) Interlocked.Add(ref bytes, -size(gone.Item));
    }

    public void NextScene()
    {
        Drop(entries.Where(entry => entry.Value.Asked < sceneBegan));
        sceneBegan = asked;
    }

    public void Clear() => Drop(entries);

    private void DropOldest()
    {
        lock (entries)
        {
            foreach (var entry in entries.ToArray().OrderBy(static entry => entry.Value.Asked))
            {
                if (Interlocked.Read(ref bytes) < most * 3 / 4) return;
                Drop([entry]);
            }
        }
    }

    private void Drop(IEnumerable<KeyValuePair<TKey, Entry>> old)
    {
        var dropped = 0L;
        foreach (var (key, _) in old)
        {
            if (entries.TryRemove(key, out var gone)) dropped += size(gone.Item);
        }
        Interlocked.Add(ref bytes, -dropped);
        Raster.Dropped(dropped);
    }
}
