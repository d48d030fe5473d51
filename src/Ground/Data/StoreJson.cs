using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zestova.Game.Data;

/// <summary>How the player's stores are written: plain JSON objects, one member per entry.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(Dictionary<string, int>))]
[JsonSerializable(typeof(Dictionary<string, float>))]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(Dictionary<int, ModelUpgradeData>))]
[JsonSerializable(typeof(Dictionary<int, ModelAchievement>))]
[JsonSerializable(typeof(Dictionary<int, int[]>))]
[JsonSerializable(typeof(Dictionary<string, DataTimeUpgrade>))]
[JsonSerializable(typeof(ItemRewardAdsMap))]
internal sealed partial class StoreJson : JsonSerializerContext
{
    /// <summary>Names stay readable in the file.</summary>
    public static StoreJson Readable { get; } = new(new JsonSerializerOptions
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        IncludeFields = true,
    });

    public static string Short<T>(Dictionary<int, T> table, Func<T, int[]> form) =>
        JsonSerializer.Serialize(table.ToDictionary(static entry => entry.Key, entry => form(entry.Value)), Readable.DictionaryInt32Int32Array);
}
