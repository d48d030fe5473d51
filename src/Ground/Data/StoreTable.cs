using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Zestova.Game.Data;

/// <summary>
/// One JSON object among the preferences, kept in memory from its first use on. A change costs next to nothing:
/// the text is written out when somebody reads it or when the preferences are saved. Every change is reported to the
/// change record (<see cref="DataSyncUtils"/>).
/// </summary>
/// <param name="json">How the entries are written.</param>
/// <param name="report">The form in which the change record keeps an entry; the value itself when not given.</param>
internal sealed class StoreTable<TKey, T>(JsonTypeInfo<Dictionary<TKey, T>> json, Func<T, object>? report = null)
    where TKey : notnull
    where T : notnull
{
    private Func<string>? write;

    /// <summary>The preference that holds the table.</summary>
    public string Key { get; set; } = "";

    /// <summary>The entries; null until they are needed.</summary>
    public Dictionary<TKey, T>? Loaded { get; set; }

    public Dictionary<TKey, T> Values => Loaded ??= Load(null);

    /// <param name="isPlayed">False for what was only missing.</param>
    public void Set(TKey key, T value, bool isPlayed = true)
    {
        Values[key] = value;
        Save();
        DataSyncUtils.AddChangedKey(Key, key.ToString()!, report is null ? value : report(value), isPlayed);
    }

    public void Delete(TKey key)
    {
        if (!Values.Remove(key)) return;
        Save();
        DataSyncUtils.AddDeletedKey(Key, key.ToString()!);
    }

    private void Save() => App.Preferences.SetString(Key, write ??= ToJson);

    /// <summary>Empties the table without a word to anybody.</summary>
    public void Clear()
    {
        App.Preferences.SetString(Key, "");
        Loaded = null;
    }

    public string ToJson() => JsonSerializer.Serialize(Values, json);

    /// <summary>Reads a text, or the stored one when there is none. What can't be read is set aside and counts as empty.</summary>
    public Dictionary<TKey, T> Load(string? text)
    {
        var isStored = string.IsNullOrEmpty(text);
        if (isStored) text = App.Preferences.GetString(Key);
        if (text!.Length == 0) return [];
        try
        {
            var entries = JsonSerializer.Deserialize(text, json) ?? [];
            // A save from outside may hold entries without a value: they count as missing.
            foreach (var key in entries.Keys.Where(key => entries[key] is null).ToArray()) entries.Remove(key);
            return entries;
        }
        catch (JsonException error)
        {
            Log.Error($"{Key} can't be read", error);
            if (isStored) SetAside(text);
            return [];
        }
    }

    private void SetAside(string text)
    {
        var number = 1;
        while (App.Preferences.Has($"{Key}.bad{number}")) number++;
        App.Preferences.SetString($"{Key}.bad{number}", text);
        App.Preferences.Delete(Key);
    }
}
