namespace Zestova.Game.Data;

/// <summary>
/// A store of the player's: ints, floats and texts by key. Each kind is one JSON object among the preferences, under the
/// store's prefix and "_i", "_f" or "_s".
/// </summary>
public class DataManagerBase
{
    internal readonly StoreTable<string, int> ints = new(StoreJson.Readable.DictionaryStringInt32);
    internal readonly StoreTable<string, float> floats = new(StoreJson.Readable.DictionaryStringSingle);
    internal readonly StoreTable<string, string> strings = new(StoreJson.Readable.DictionaryStringString);

    protected DataManagerBase() { }

    public DataManagerBase(string prefix) => SetPrefix(prefix);

    public string StorageKeyPrefix { get; private set; } = "";

    public void SetPrefix(string prefix)
    {
        StorageKeyPrefix = prefix;
        ints.Key = prefix + "_i";
        floats.Key = prefix + "_f";
        strings.Key = prefix + "_s";
    }

    /// <summary>The value, or 0.</summary>
    public int GetInt(string key) => ints.Values.GetValueOrDefault(key);

    /// <summary>The value. A missing one is stored as the default.</summary>
    public int GetInt(string key, int defaultValue) => Get(ints, key, defaultValue);

    public void SetInt(string key, int value) => ints.Set(key, value);

    public float GetFloat(string key) => floats.Values.GetValueOrDefault(key);

    /// <inheritdoc cref="GetInt(string, int)"/>
    public float GetFloat(string key, float defaultValue) => Get(floats, key, defaultValue);

    public void SetFloat(string key, float value) => floats.Set(key, value);

    public string GetString(string key) => strings.Values.GetValueOrDefault(key) ?? "";

    /// <inheritdoc cref="GetInt(string, int)"/>
    public string GetString(string key, string defaultValue) => Get(strings, key, defaultValue);

    public void SetString(string key, string value) => strings.Set(key, value);

    public bool HasKey(string key) => strings.Values.ContainsKey(key) || floats.Values.ContainsKey(key) || ints.Values.ContainsKey(key);

    /// <summary>Deletes the key of every kind.</summary>
    public void Delete(string key)
    {
        ints.Delete(key);
        floats.Delete(key);
        strings.Delete(key);
    }

    /// <summary>Takes over three JSON texts; null or empty ones are read from the preferences again.</summary>
    public void LoadAllDatas(string? intDatas = null, string? floatDatas = null, string? stringDatas = null)
    {
        ints.Loaded = ints.Load(intDatas);
        floats.Loaded = floats.Load(floatDatas);
        strings.Loaded = strings.Load(stringDatas);
    }

    /// <summary>Empties the store; the change record hears nothing of it.</summary>
    public virtual void DeleteAll()
    {
        ints.Clear();
        strings.Clear();
        floats.Clear();
    }

    private static T Get<T>(StoreTable<string, T> table, string key, T defaultValue) where T : notnull
    {
        if (table.Values.TryGetValue(key, out var value)) return value;
        table.Set(key, defaultValue, isPlayed: false);
        return defaultValue;
    }
}
