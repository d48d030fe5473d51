using System.Text.Json;

namespace Zestova.Engine.Storage;

/// <summary>
/// The player's stored keys and values. A key has a type: whoever asks for another one gets the default.
/// What is set between two steps is saved together or not at all; saving happens behind the game's back.
/// </summary>
public sealed class Preferences
{
    /// <summary>Seconds until a save that failed is tried again by itself.</summary>
    private const double Pause = 3;

    private readonly Dictionary<string, object> values = [];
    private readonly string? file;
    private Task<bool> saving = Task.FromResult(true);

    // How many changes there were, and how many of them the last save holds, whether it worked or not.
    private int changes, taken;
    private double nextTry;
    private bool hasFailed;

    /// <param name="file">Where the values are kept, or null to keep them in memory alone. Throws when it is there and can't be opened.</param>
    public Preferences(string? file)
    {
        this.file = file;
        if (file is not null && SafeFile.Read(file, Parse) is { } stored) values = stored;
    }

    public IReadOnlyCollection<string> Keys => values.Keys;

    /// <summary>Whether everything that was set so far is in the file, if there is one.</summary>
    public bool IsSaved => file is null || (taken == changes && saving.IsCompleted && !IsFailing);

    /// <summary>The disk has refused the last save, and no later one has worked yet. It is tried again and again.</summary>
    public bool IsFailing => saving.IsCompleted ? !saving.GetAwaiter().GetResult() : hasFailed;

    /// <summary>Hears of each save before it is written: for those who look whether anything gets lost.</summary>
    internal Action? Saving { get; set; }

    public int GetInt(string key, int other = 0) => values.TryGetValue(key, out var value) && value is int number ? number : other;

    public float GetFloat(string key, float other = 0) => values.TryGetValue(key, out var value) && value is float number ? number : other;

    public string GetString(string key, string other = "") => values.TryGetValue(key, out var value) && Written(key, value) is string text ? text : other;

    /// <summary>An int, a float or a text, whichever it is; null for none.</summary>
    public object? Get(string key) => values.TryGetValue(key, out var value) ? Written(key, value) : null;

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public void SetString(string key, string value) => Set(key, value);

    /// <summary>A text that changes often and is long: it is only written out when somebody reads it, or when it is saved.</summary>
    public void SetString(string key, Func<string> write) => Set(key, write);

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => changes += values.Remove(key) ? 1 : 0;

    /// <summary>Saves now and waits for it: at the end of the program, or when it goes to the background.</summary>
    public void Flush()
    {
        HoldUp.Until(saving);
        if (IsSaved) return;
        var copy = Take();
        saving = Save(copy);
        HoldUp.Until(saving);
    }

    /// <summary>Saves what changed, off the main thread; called after every step.</summary>
    public void SaveBehind()
    {
        if (IsSaved || !saving.IsCompleted) return;
        if (taken == changes && App.Clock.Real < nextTry) return;
        Begin();
    }

    // Not within SaveBehind: there the lambda would leave garbage on every frame, also when nothing is to be saved.
    private void Begin()
    {
        var copy = Take();
        saving = Task.Run(() => Save(copy));
    }

    private Dictionary<string, object> Take()
    {
        hasFailed = IsFailing;
        taken = changes;
        nextTry = App.Clock.Real + Pause;
        foreach (var (key, value) in values) Written(key, value);
        Saving?.Invoke();
        return new(values);
    }

    private async Task<bool> Save(Dictionary<string, object> copy)
    {
        try
        {
            return await SafeFile.WritePatiently(file!, Write(copy));
        }
        catch (Exception error)
        {
            Log.Error($"{file} could not be written", error);
            return false;
        }
    }

    private object Written(string key, object value) => value is Func<string> write ? values[key] = write() : value;

    private void Set(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changes++;
    }

    private static byte[] Write(Dictionary<string, object> values)
    {
        using var buffer = new MemoryStream();
        using (var json = new Utf8JsonWriter(buffer, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            Group<int>("ints", json.WriteNumber);
            // JSON knows neither infinite numbers nor NaN, and one of them must not keep all others from being saved.
            Group<float>("floats", (key, value) => json.WriteNumber(key, float.IsFinite(value) ? value : 0));
            Group<string>("texts", json.WriteString);
            json.WriteEndObject();

            void Group<T>(string name, Action<string, T> write)
            {
                json.WriteStartObject(name);
                foreach (var (key, value) in values)
                {
                    if (value is T typed) write(key, typed);
                }
                json.WriteEndObject();
            }
        }
        return buffer.ToArray();
    }

    private static Dictionary<string, object> Parse(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        var found = new Dictionary<string, object>();
        foreach (var item in json.RootElement.GetProperty("ints").EnumerateObject()) found[item.Name] = item.Value.GetInt32();
        foreach (var item in json.RootElement.GetProperty("floats").EnumerateObject()) found[item.Name] = item.Value.GetSingle();
        foreach (var item in json.RootElement.GetProperty("texts").EnumerateObject()) found[item.Name] = item.Value.GetString()!;
        return found;
    }
}
