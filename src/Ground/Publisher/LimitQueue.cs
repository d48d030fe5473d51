namespace Zestova.Game.Publisher;

/// <summary>First in, first out. Whoever adds to an overfull queue pushes the oldest entry out. Main thread only.</summary>
public sealed class LimitQueue<T>(int maxSize) where T : class
{
    private readonly Queue<T> entries = new();

    public int Count => entries.Count;

    /// <summary>It holds one more than its bound at most.</summary>
    public void Enqueue(T item)
    {
        if (entries.Count > maxSize) entries.Dequeue();
        entries.Enqueue(item);
    }

    /// <summary>The oldest entry, or null.</summary>
    public T? Dequeue() => entries.TryDequeue(out var item) ? item : null;

    public List<T> ToListInstance() => [.. entries];
}
