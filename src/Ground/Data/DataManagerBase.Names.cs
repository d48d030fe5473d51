namespace Zestova.Game.Data;

/// <summary>What only others ask of a store: the keys and texts that it is saved as.</summary>
public partial class DataManagerBase
{
    public string IntStorageKey => ints.Key;

    public string FloatStorageKey => floats.Key;

    public string StringStorageKey => strings.Key;

    public string IntValuesToJson() => ints.ToJson();

    public string FloatValuesToJson() => floats.ToJson();

    public string StringValuesToJson() => strings.ToJson();
}
