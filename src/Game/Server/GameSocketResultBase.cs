using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>What the chat server says: whether it worked, and data.</summary>
public sealed class GameSocketResultBase
{
    private readonly string data = "";

    private GameSocketResultBase() { }

    private GameSocketResultBase(JsonElement envelope)
    {
        status = Text(envelope, "status");
        data = Text(envelope, "data");
    }

    /// <summary>The number 0 when it worked.</summary>
    public string status { get; } = "";

    public bool IsSuccess() => status == "0";

    /// <summary>Reads a message as it comes: the event's name, then one object.</summary>
    public static GameSocketResultBase _Parse(string message)
    {
        try
        {
            using var json = JsonDocument.Parse(message);
            if (json.RootElement is { ValueKind: JsonValueKind.Array } parts
                && parts.GetArrayLength() > 1
                && parts[1].ValueKind == JsonValueKind.Object)
            {
                return new(parts[1]);
            }
        }
        catch (JsonException error)
        {
            Log.Once($"A message of the chat server can't be read: {error.Message}");
        }
        return new();
    }

    /// <summary>The data, or null when there are none or others than expected.</summary>
    public T? Get<T>() where T : class
    {
        try
        {
            return data is "" or "{}" ? null : JsonSerializer.Deserialize<T>(data, APIResultBase.Json);
        }
        catch (JsonException error)
        {
            Log.Once($"A message of the chat server holds no {typeof(T).Name}: {error.Message}");
            return null;
        }
    }

    private static string Text(JsonElement envelope, string name) => envelope.TryGetProperty(name, out var value) ? value.GetRawText() : "";
}

/// <summary>When the player may ask the team again (UTC).</summary>
/// <param name="data">The times may lie one deeper.</param>
internal sealed record RequestTimes(string time_server = "", string boost = "", string heart = "", RequestTimes? data = null);
