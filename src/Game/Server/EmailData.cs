using System.Text.Json;

namespace Zestova.Game.Server;

public enum EMAIL_TYPE { NORMAL, GIFT, IMPORTANT, FORCESET, FORCESET_NO_CONFIRM }

/// <summary>A letter to the player.</summary>
/// <param name="time_send">UTC, as is the other time.</param>
/// <param name="sent_by">"Social" for lives from team mates, which the social screen shows.</param>
/// <param name="expire_time">Null when its gift can be taken for ever.</param>
/// <param name="gift">Rewards as JSON; null for none.</param>
/// <param name="tracking_location">What kind of letter it is: the game has words of its own for those it knows.</param>
public sealed record EmailData(
    int id = 0, string title = "", string content = "", string time_send = "", string sent_by = "",
    string? expire_time = null, EMAIL_TYPE email_type = EMAIL_TYPE.NORMAL, string? gift = null, string tracking_location = "")
{
    private List<GameRewardItem>? gameRewardItems;

    /// <summary>1 once the player has opened it.</summary>
    public int is_read { get; set; }

    /// <summary>The headline: the game's own for the kinds of letters it knows, in the player's language.</summary>
    public string Headline => Texts.Has($"Mail/{tracking_location}_title") ? Texts.Of($"Mail/{tracking_location}_title") : title;

    public string Text => Texts.Has($"Mail/{tracking_location}") ? Texts.Of($"Mail/{tracking_location}", Sender) : content;

    /// <summary>How long its gift can still be taken; null for ever.</summary>
    public TimeSpan? TimeLeft => GameSetting.TryParseExactFormat(expire_time, out _) ? Deadline.LeftOf(expire_time, TimeOf.Server) : null;

    /// <summary>Who wrote it, also when a team mate did so through the game.</summary>
    public string Sender =>
        sent_by is not ("Social" or "") ? sent_by
        : content.IndexOf("from ", StringComparison.Ordinal) is >= 0 and var at ? content[(at + 5)..]
        : sent_by;

    /// <summary>A gift of lives: it waits in the social screen.</summary>
    public bool IsLives => ParseRewards() is [{ type: (int)REWARD_TYPE.Heart }];

    /// <summary>Lives from a team mate, and not a booster from one whose name is "Social".</summary>
    public bool IsLifeFromMate => email_type == EMAIL_TYPE.GIFT && sent_by == "Social" && IsLives;

    public bool IsExpired => TimeLeft == TimeSpan.Zero;

    /// <summary>Its gift; null when it has none that can be read.</summary>
    public List<GameRewardItem>? ParseRewards()
    {
        if (gameRewardItems is not null || string.IsNullOrEmpty(gift)) return gameRewardItems;
        try
        {
            gameRewardItems = email_type is EMAIL_TYPE.FORCESET or EMAIL_TYPE.FORCESET_NO_CONFIRM
                ? JsonSerializer.Deserialize<Forced>(gift, APIResultBase.Json)?.reward
                : JsonSerializer.Deserialize<List<GameRewardItem>>(gift, APIResultBase.Json);
        }
        catch (JsonException error)
        {
            Log.Once($"The gift of letter {id} can't be read: {error.Message}");
        }
        return gameRewardItems;
    }

    private sealed record Forced(List<GameRewardItem>? reward = null);
}
