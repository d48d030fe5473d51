using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Zestova.Engine.Drawing;

/// <summary>
/// Pixels that can be made anew at any time. What a whole scene has not asked for is dropped with it; past the most there may be,
/// what nobody has asked for the longest goes first, though it is found here as long as somebody still shows it.
/// </summary>
/// <param name="most">Megabytes in a window of the usual size.</param>
/// <param name="growth">How the limit grows with the window, while the processor draws: 1 like its height, 2 like its pixels.</param>
internal sealed class Kept<TKey, T>(int most, Func<T, long> size, int growth = 1) where TKey : notnull where T : class
{
    private readonly ConcurrentDictionary<TKey, Entry> entries = new();
    private long bytes, asked, sceneBegan;

    private sealed class Entry(T item, long bytes)
    {
        private readonly WeakReference<T> item = new(item);
        private T? held = item;

        public long Bytes => bytes;

        public long Asked { get; set; }

        public T? Item => held ?? (item.TryGetTarget(out var shown) ? shown : null);

        public bool LetGo() => Interlocked.Exchange(ref held, null) is not null;
    }

    // A larger window needs larger pictures. Whoever has a graphics card has memory for all of them:
    // a map's ground that was dropped would hold up the frame in which it comes again.
    private long Most => (long)((most << 20) * MathF.Pow(MathF.Max(1, App.Stage.View.Scale), App.Stage.View.HasCard ? 2 : growth));

    public bool TryGet(TKey key, [MaybeNullWhen(false)] out T item)
    {
        item = entries.TryGetValue(key, out var entry) ? entry.Item : null;
        if (item is null) return false;
        entry!.Asked = ++asked;
        return true;
    }

    public T Add(TKey key, T item)
    {
        var entry = new Entry(item, size(item)) { Asked = ++asked };
        while (!entries.TryAdd(key, entry))
        {
            // Somebody else was faster; or what was here has gone, and only its place is left.
            if (entries.TryGetValue(key, out var other) && other.Item is { } known) return known;
            Remove(key);
        }
        if (Interlocked.Add(ref bytes, entry.Bytes) > Most) DropOldest();
        return item;
    }

    public void Remove(TKey key)
    {
        if (entries.TryRemove(key, out var gone)) LetGo(gone);
    }

    public void NextScene()
    {
        foreach (var (key, entry) in entries)
        {
            if (entry.Asked < sceneBegan) Remove(key);
        }
        sceneBegan = asked;
    }

    public void Clear()
    {
        foreach (var (key, _) in entries) Remove(key);
    }

    private void DropOldest()
    {
        lock (entries)
        {
            foreach (var (key, entry) in entries.ToArray().OrderBy(static entry => entry.Value.Asked))
            {
                if (Interlocked.Read(ref bytes) < Most * 3 / 4) return;
                LetGo(entry);
                if (entry.Item is null) entries.TryRemove(new(key, entry));
            }
        }
    }

    private void LetGo(Entry entry)
    {
        if (!entry.LetGo()) return;
        Interlocked.Add(ref bytes, -entry.Bytes);
        Raster.Dropped(entry.Bytes);
    }
}
