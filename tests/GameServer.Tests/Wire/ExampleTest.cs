using System.Text.Encodings.Web;
using System.Text.Json.Nodes;

namespace Zestova.GameServer.Tests.Wire;

/// <summary>Every operation with the form that the game sends and the reply that it gets.</summary>
public class ExampleTest : ServerTest
{
    // A Saturday: festival and tournament are on.
    private static readonly DateTimeOffset Saturday = new(2026, 3, 7, 12, 0, 0, TimeSpan.Zero), Over = Saturday.AddDays(5);

    private static readonly JsonSerializerOptions readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    protected override ServerOptions Options => base.Options with { Simulated = true };

    /// <summary>A change that games notice is committed with what they get: then nobody makes one unawares.</summary>
    [Fact]
    public async Task EveryReplyIsItsExample()
    {
        Time.AdjustTime(Saturday);
        var (game, other) = (await NewGame(), await NewGame());
        var examples = Examples();
        Assert.All(Operation.All.Keys, name => Assert.True(examples.Exists(example => example.Name == name), $"examples.txt has no example of {name}"));
        Assert.Equal(Operation.All.Count, examples.Count);

        var (now, changed) = (new List<string>(), new List<string>());
        foreach (var (name, form, expected) in examples)
        {
            if (name == "event_ft_claiming_reward") Time.AdjustTime(Over);
            var sent = JsonSerializer.Serialize(form, readable);
            foreach (var (field, value) in await Real(name, game, other)) form[field] = value;
            form["device_id"] = game.Device;
            if (form.ContainsKey("user_id")) form["user_id"] = $"{game.Id}";
            using var content = new FormUrlEncodedContent(form);
            var reply = await game.Post(name, content);
            var got = Short(reply);
            now.Add($"{name}\n{sent}\n{got}\n");
            if (got != expected) changed.Add($"{name}\n{expected}\n{got}\n");
            Assert.DoesNotContain(game.Device, reply);
            Assert.DoesNotContain(other.Device, reply);
        }
        // Time, operation, player, status, milliseconds: no names, texts or secrets.
        Assert.All(Log, static line => Assert.Matches(@"^\S+ \S+ \w+ \d+ \d+ [\d.]+ ms$", line));

        if (changed.Count == 0) return;
        var file = Path.Combine(AppContext.BaseDirectory, "examples.new.txt");
        File.WriteAllText(file, string.Join('\n', now));
        Assert.Fail($"The game gets other replies. If they are meant, put {file} in the place of examples.txt.\n\n{string.Join('\n', changed)}");
    }

    // Numbers in the examples that only exist once somebody has made them.
    private async Task<Dictionary<string, string>> Real(string name, Game game, Game other)
    {
        switch (name)
        {
            case "user_info_get_list" or "user_data_get_list_id":
                return new() { ["user_ids"] = $"[{other.Id},12]" };
            case "social_request_send" or "user_info_get_list_facebook":
                var friend = (await game.Ask("social_friend_get_list")).Data[0].GetProperty("id").GetString();
                return new() { ["to"] = $"[\"{friend}\"]", ["user_ids"] = $"[\"{friend}\"]" };
            case "social_request_get_list":
                Jump(TimeSpan.FromHours(1));
                return [];
            case "social_request_delete":
                return new() { ["request_id"] = (await game.Ask("social_request_get_list")).Data[0].GetProperty("id").GetString()! };
            case "email_user_read" or "email_user_claim_gift":
                return new() { ["email_id"] = (await game.Ask("email_user_get_list")).Data[0].GetProperty("id").ToString() };
            case "team_join" or "team_request_cancel":
                var teams = (await game.Ask("team_offer_join")).Data.EnumerateArray().ToList();
                if (name == "team_join")
                {
                    return new() { ["team_id"] = teams.Find(static team => team.GetProperty("type").GetInt32() == 0).GetProperty("id").ToString() };
                }
                await game.Ask("team_leave", ("team_id", (await game.Team()).GetProperty("id")));
                var waited = (await game.Ask("team_top_global", ("page", 0))).Data.EnumerateArray()
                    .First(static team => team.GetProperty("type").GetInt32() == 1)
                    .GetProperty("id").ToString();
                await game.Ask("team_join", ("team_id", waited));
                return new() { ["team_id"] = waited };
            case "team_request_accept" or "team_request_reject":
                await other.Ask("team_leave", ("team_id", (await game.Team()).GetProperty("id")));
                await other.Ask("team_join", ("team_id", (await game.Team()).GetProperty("id")));
                return new() { ["team_id"] = (await game.Team()).GetProperty("id").ToString(), ["user_id_request"] = $"{other.Id}" };
            case "team_edit" or "team_get_info" or "team_leave" or "team_info_get_list":
                var own = (await game.Team()).GetProperty("id").ToString();
                return new() { ["team_id"] = own, ["team_ids"] = $"[{own}]" };
            default:
                return [];
        }
    }

    public static List<(string Name, Dictionary<string, string> Form, string Reply)> Examples() =>
        [.. File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "examples.txt")).Split("\n\n").Select(static example => example.Trim().Split('\n'))
            .Select(static lines => (lines[0], JsonSerializer.Deserialize<Dictionary<string, string>>(lines[1])!, lines[2]))];

    /// <summary>Of a list two rows are enough. A world's name is drawn anew each time.</summary>
    private string Short(string reply)
    {
        var all = JsonNode.Parse(reply)!;
        if (all["data"] is JsonArray { Count: > 2 } rows) rows.RemoveRange(2, rows.Count - 2);
        return all.ToJsonString(readable).Replace(Server.World!.Name, "WORLD", StringComparison.Ordinal);
    }
}
