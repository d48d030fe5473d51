namespace Zestova.Game.Data;

/// <summary>The keys and texts that a store is saved as.</summary>
public static class DataManagerBaseNames
{
    extension(DataManagerBase store)
    {
        public string IntStorageKey => store.ints.Key;

        public string FloatStorageKey => store.floats.Key;

        public string StringStorageKey => store.strings.Key;

        public string IntValuesToJson() => store.ints.ToJson();

        public string FloatValuesToJson() => store.floats.ToJson();

        public string StringValuesToJson() => store.strings.ToJson();
    }
}
