using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Zestova.Game.Decoration;

/// <summary>How a thing of a decoration area looks.</summary>
public sealed class DataDecorate
{
    public int decorate_id { get; set; }

    /// <summary>1 to 3.</summary>
    public int option { get; set; }

    /// <summary>Whether it stands there.</summary>
    public bool active { get; set; }
}

/// <summary>How the areas are kept in the player's store: lists of plain rows.</summary>
[JsonSerializable(typeof(List<DataDecorate>))]
[JsonSerializable(typeof(List<ProcessMission>))]
[JsonSerializable(typeof(List<ProcessMissionBig>))]
internal sealed partial class AreaJson : JsonSerializerContext
{
    /// <summary>A saved list; empty when there is none. What can't be read is set aside and counts as none.</summary>
    public static List<T> Load<T>(string key, JsonTypeInfo<List<T>> json)
    {
        var store = DataManager.m_DataDecorate;
        var text = store.GetString(key, "");
        if (text.Length == 0) return [];
        try
        {
            if (JsonSerializer.Deserialize(text, json) is { } rows && !rows.Exists(static row => row is null)) return rows;
        }
        catch (JsonException error)
        {
            Log.Error($"{key} can't be read", error);
        }
        var number = 1;
        while (store.HasKey($"{key}.bad{number}")) number++;
        store.SetString($"{key}.bad{number}", text);
        return [];
    }

    public static void Save<T>(string key, List<T> rows, JsonTypeInfo<List<T>> json) =>
        DataManager.m_DataDecorate.SetString(key, JsonSerializer.Serialize(rows, json));
}
