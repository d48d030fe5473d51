using System.Collections;

namespace Zestova.Game.Shell;

/// <summary>A list that keeps its elements in ascending order; among equals at its front the newest comes first.</summary>
public sealed class PriorityList<T> : IReadOnlyList<T> where T : IComparable<T>
{
    private readonly List<T> data = [];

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

    public void RemoveAt(int index) => data.RemoveAt(index);

    public bool Remove(T item) => data.Remove(item);

    public int RemoveAll(Predicate<T> match) => data.RemoveAll(match);

    public bool Contains(T item) => data.Contains(item);

    public bool Exists(Predicate<T> match) => data.Exists(match);

    public T? Find(Predicate<T> match) => data.Find(match);

    public T? FindLast(Predicate<T> match) => data.FindLast(match);

    public PriorityList<T> Copy() => new(this);

    public void Clear() => data.Clear();

    /// <summary>Whether every element stands before or beside its successor.</summary>
    public bool CheckConsistent() => data.Zip(data.Skip(1)).All(static pair => pair.First.CompareTo(pair.Second) <= 0);

    public IEnumerator<T> GetEnumerator() => data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => string.Concat(data.Select(static item => $"{item} "));
}
