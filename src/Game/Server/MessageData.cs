using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zestova.Game.Server;

/// <summary>What a row of the team's chat is. Numbers that aren't here are shown as a text.</summary>
public enum MessageKind
{
    /// <summary>A text or a sticker.</summary>
    Talk = -1,
    AsksForLives = 0,
    AsksForBooster = 1,

    /// <summary>Only the owner sees it.</summary>
    AsksToJoin = 5,
    Joined = 6,
    Left = 7,

    /// <summary>Notices of older servers.</summary>
    GoodNews = 2, BadNews = 4,
}

/// <summary>A row of the team's chat: a text, a sticker, a wish or a notice.</summary>
public sealed class MessageData
{
    /// <summary>The text; after a refused help the term that says why.</summary>
    public string msg { get; set; } = "";

    /// <summary>The author.</summary>
    public int user_id { get; set; }

    public string fullname { get; set; } = "";

    public int avatar_id { get; set; }

    public string avatar_url { get; set; } = "";

    public int avatar_frame { get; set; }

    /// <summary>Two rows with the same number are the same row at two times.</summary>
    public int request_id { get; set; }

    /// <summary>By which its author knows it, see <see cref="GameSocketManager.SendChatMsg"/>.</summary>
    public string once_id { get; set; } = "";

    /// <summary>The booster that is wished for, a <see cref="REWARD_TYPE"/>.</summary>
    public int object_type { get; set; }

    /// <summary>The number of its <see cref="Kind"/>.</summary>
    public int request_type { get; set; }

    [JsonIgnore]
    public MessageKind Kind => (MessageKind)request_type;

    /// <summary>Helpers that are needed, and those who have helped.</summary>
    public int request_number { get; set; }

    public int accepted_number { get; set; }

    public string time_request { get; set; } = "";

    public string time_expired { get; set; } = "";

    /// <summary>Who has helped, as a JSON array.</summary>
    public string accepted_users { get; set; } = "";

    /// <summary>1 when the player's help was refused.</summary>
    public int msg_error { get; set; }

    /// <summary>Both 0 for none.</summary>
    public int sticker_id { get; set; }

    public int sticker_cate { get; set; }

    /// <summary>When nobody can help any more (UTC); long ago when there is no such time.</summary>
    public DateTime GetExpiredTime() => Time(time_expired);

    /// <summary>When it was written (UTC).</summary>
    public DateTime GetExpiredTimeRequest() => Time(time_request);

    /// <summary>The players who have helped.</summary>
    public List<string> ParseAcceptedUsers()
    {
        try
        {
            return accepted_users.Length == 0
                ? []
                : [.. JsonSerializer.Deserialize<List<JsonElement>>(accepted_users, APIResultBase.Json)!.Select(static id => id.ToString())];
        }
        catch (JsonException error)
        {
            Log.Once($"Who has helped can't be read: {error.Message}");
            return [];
        }
    }

    private static DateTime Time(string text) => GameSetting.TryParseExactFormat(text, out var time) ? time : DateTime.MinValue;
}
