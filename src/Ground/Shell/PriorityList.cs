using System.Collections;

namespace Zestova.Game.Shell;

/// <summary>A list that keeps its elements in ascending order; among equals at its front the newest comes first.</summary>
public sealed class PriorityList<T> : IReadOnlyList<T> where T : IComparable<T>
{
    internal readonly List<T> data = [];

    public PriorityList() { }

    public PriorityList(PriorityList<T> other) => data.AddRange(other.data);

    public int Count => data.Count;

    public T this[int index] => data[index];

    public void Add(T item)
    {
        if (data.Count > 0 && item.CompareTo(data[0]) > 0 && item.CompareTo(data[^1]) >= 0)
        {
            data.Add(item);
            return;
        }
        // Before the first element that does not come earlier.
        var at = data.FindIndex(other => item.CompareTo(other) <= 0);
        data.Insert(Math.Max(0, at), item);
    }

    public int RemoveAll(Predicate<T> match) => data.RemoveAll(match);

    public bool Contains(T item) => data.Contains(item);

    public PriorityList<T> Copy() => new(this);

    public IEnumerator<T> GetEnumerator() => data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => string.Concat(data.Select(static item => $"{item} "));
}
