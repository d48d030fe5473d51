namespace Zestova.GameServer.Tests;

/// <summary>What a game does: it sends forms and reads the reply.</summary>
public sealed class Game(Uri address) : IAsyncDisposable
{
    private readonly HttpClient client = new() { BaseAddress = new Uri(address, "apix/") };

    public string Device { get; init; } = $"Linux{Guid.NewGuid()}";

    public int Id { get; private set; }

    /// <summary>As the game keeps it between logins.</summary>
    public string SaveMark { get; set; } = "";

    public async Task<Answer> LogIn()
    {
        var reply = await AskBare("user_login_by_device_id", ("device_id", Device), ("username", Device), ("user_id", $"{Id}"),
            ("client_info", """{"app_version":"1.0.0","country":"Germany"}"""), ("basic_info", $$"""{"last_time_sync":"{{SaveMark}}"}"""));
        if (reply.Status == "0") Id = reply.Data.GetProperty("user_id").GetInt32();
        return reply;
    }

    public async Task<Answer> SignIn(string socialId, string token)
    {
        var reply = await AskBare("user_login_by_cloud_username", ("device_id", Device), ("login_type", "1"), ("username", socialId), ("fullname", "Zoë"), ("token", token),
            ("avatar_url", ""), ("user_id", $"{Id}"), ("client_info", "{}"), ("basic_info", $$"""{"last_time_sync":"{{SaveMark}}"}"""));
        if (reply.Status == "0") Id = reply.Data.GetProperty("user_id").GetInt32();
        return reply;
    }

    /// <summary>With the fields that name the player, as most operations need them.</summary>
    public Task<Answer> Ask(string operation, params (string Name, object Value)[] fields) =>
        AskBare(operation, [("device_id", Device), ("user_id", $"{Id}"), ("username", ""), ("login_type", "0"), .. fields]);

    public async Task<Answer> AskBare(string operation, params (string Name, object Value)[] fields)
    {
        using var form = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, $"{field.Value}")));
        return new Answer(await Post(operation, form));
    }

    public async Task<string> Post(string operation, HttpContent form)
    {
        using var response = await client.PostAsync(operation, form);
        response.EnsureSuccessStatusCode();
        return await response.Content.ReadAsStringAsync();
    }

    public ValueTask DisposeAsync()
    {
        client.Dispose();
        return ValueTask.CompletedTask;
    }
}

public sealed class Answer(string text)
{
    private readonly JsonElement all = JsonDocument.Parse(text).RootElement;

    public string Text => text;

    public string Status => all.GetProperty("status").GetString()!;

    public JsonElement Data => all.GetProperty("data");

    public int Number(string member) => Data.GetProperty(member).GetInt32();

    public string String(string member) => Data.GetProperty(member).GetString()!;
}
