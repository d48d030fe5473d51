using System.Text.Json;

namespace Zestova.Game.Statistics;

/// <summary>One thing that was reported, an event for example.</summary>
public sealed record TraceLine(DateTime Time, string Kind, string Name, IReadOnlyList<(string Key, object Value)> Fields)
{
    /// <summary>The value of a field, or null when there is none of this name.</summary>
    public object? this[string key]
    {
        get
        {
            foreach (var (name, value) in Fields)
            {
                if (name == key) return value;
            }
            return null;
        }
    }

    /// <summary>The name and all fields in their order: "GemChange change_type=Shop desc=…".</summary>
    public override string ToString() => string.Join(' ', Fields.Select(field => $"{field.Key}={field.Value}").Prepend(Name));

    internal void WriteTo(Utf8JsonWriter json)
    {
        json.WriteStartObject();
        json.WriteString("time", Time);
        json.WriteString(Kind, Name);
        foreach (var (key, value) in Fields)
        {
            switch (value)
            {
                case int number: json.WriteNumber(key, number); break;
                case long number: json.WriteNumber(key, number); break;
                case double number when double.IsFinite(number): json.WriteNumber(key, number); break;
                default: json.WriteString(key, value.ToString()); break;
            }
        }
        json.WriteEndObject();
    }
}
