namespace Zestova.Game.Shell;

public static class PriorityListNames
{
    extension<T>(PriorityList<T> list) where T : IComparable<T>
    {
        public void RemoveAt(int index) => list.data.RemoveAt(index);

        public bool Remove(T item) => list.data.Remove(item);

        public bool Exists(Predicate<T> match) => list.data.Exists(match);

        public T? Find(Predicate<T> match) => list.data.Find(match);

        public T? FindLast(Predicate<T> match) => list.data.FindLast(match);

        public void Clear() => list.data.Clear();

        /// <summary>Whether every element stands before or beside its successor.</summary>
        public bool CheckConsistent() => list.Zip(list.Skip(1)).All(static pair => pair.First.CompareTo(pair.Second) <= 0);
    }
}
