using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Zestova.Game.Server;

/// <summary>
/// The server's answer: whether it did what was asked, and data. Data that are of use have a class of their own:
/// <code>
/// public sealed class APITeamListResult : APIResultBase
/// {
///     public List&lt;TeamData&gt; teamDatas { get; private set; } = [];
///
///     protected override void Read() => teamDatas = Get&lt;List&lt;TeamData&gt;&gt;() ?? [];
/// }
/// </code>
/// It is read off the main thread: <see cref="Read"/> must only fill the answer's own members.
/// </summary>
public class APIResultBase
{
    /// <summary>Records are matched by the names of their members; numbers may come as texts. Empty places in lists are left out.</summary>
    internal static readonly JsonSerializerOptions Json = new()
    {
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        RespectNullableAnnotations = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutNulls } },
    };

    /// <summary>"0" when it was done; else why not: "1" not as things are, "2" not under this name, "4" no such thing, "5" only for the owner.</summary>
    public string status { get; private set; } = "";

    /// <summary>The data as JSON text; empty where there is neither an object nor a list.</summary>
    public string data { get; private set; } = "";

    /// <summary>The server's reason, in English and for the log alone.</summary>
    public string msg { get; private set; } = "";

    /// <summary>False when this is no answer that can be read.</summary>
    internal bool IsReadable { get; private set; }

    public bool IsSucessRequest() => status == "0";

    public virtual void Parse(string json)
    {
        if (json.Length == 0) return;
        try
        {
            using var reply = JsonDocument.Parse(json);
            if (reply.RootElement.ValueKind != JsonValueKind.Object) return;
            status = Text(reply.RootElement, "status");
            data = Text(reply.RootElement, "data") is ['{' or '[', ..] text ? text : "";
            msg = Text(reply.RootElement, "msg");
            Read();
            IsReadable = status.Length > 0;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            Log.Once($"An answer of the server can't be read as {GetType().Name}: {error.Message}");
        }
    }

    /// <summary>Fills the members that an operation's answer has of its own.</summary>
    protected virtual void Read() { }

    /// <summary>The data as a record or a list of records; null when the server has none.</summary>
    protected T? Get<T>() where T : class => data is "" or "{}" or "[]" ? null : JsonSerializer.Deserialize<T>(data, Json);

    /// <summary>Data that hold a text for each id, and in it a record. What comes after a broken one is left out.</summary>
    protected Dictionary<int, T> GetById<T>() where T : class
    {
        var found = new Dictionary<int, T>();
        foreach (var (id, text) in Get<Dictionary<string, JsonElement>>() ?? [])
        {
            try
            {
                if (JsonSerializer.Deserialize<T>(text.GetString() ?? "null", Json) is { } record) found[int.Parse(id)] = record;
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException or OverflowException)
            {
                Log.Once($"A list of the server holds something that is no {typeof(T).Name}: {error.Message}");
                break;
            }
        }
        return found;
    }

    private static void LeaveOutNulls(JsonTypeInfo type)
    {
        if (type.Type.IsArray || !type.Type.IsAssignableTo(typeof(IList))) return;
        type.OnDeserialized = static read =>
        {
            var list = (IList)read;
            object[] entries = [.. list.OfType<object>()];
            if (entries.Length == list.Count) return;
            list.Clear();
            foreach (var entry in entries) list.Add(entry);
        };
    }

    // A text as it is, anything else as JSON.
    private static string Text(JsonElement reply, string name) => !reply.TryGetProperty(name, out var value) ? "" : value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Null => "",
        _ => value.GetRawText(),
    };
}
