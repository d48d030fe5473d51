namespace Zestova.Game.Shell;

/// <summary>What only others ask of such a list.</summary>
public sealed partial class PriorityList<T>
{
    public void RemoveAt(int index) => data.RemoveAt(index);

    public bool Remove(T item) => data.Remove(item);

    public bool Exists(Predicate<T> match) => data.Exists(match);

    public T? Find(Predicate<T> match) => data.Find(match);

    public T? FindLast(Predicate<T> match) => data.FindLast(match);

    public void Clear() => data.Clear();

    /// <summary>Whether every element stands before or beside its successor.</summary>
    public bool CheckConsistent() => data.Zip(data.Skip(1)).All(static pair => pair.First.CompareTo(pair.Second) <= 0);
}
