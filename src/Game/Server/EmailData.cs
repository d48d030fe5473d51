using System.Text.Json;

namespace Zestova.Game.Server;

public enum EMAIL_TYPE { NORMAL, GIFT, IMPORTANT, FORCESET, FORCESET_NO_CONFIRM }

/// <summary>A letter to the player.</summary>
/// <param name="time_send">UTC, as is the other time.</param>
/// <param name="sent_by">"Social" for lives from friends, which the social screen shows.</param>
/// <param name="expire_time">Null when its gift can be taken for ever.</param>
/// <param name="gift">Rewards as JSON; null for none.</param>
/// <param name="tracking_location">What kind of letter it is: the game has words of its own for those it knows.</param>
public sealed record EmailData(
    int id = 0, string title = "", string content = "", string time_send = "", string sent_by = "", string? expire_time = null, EMAIL_TYPE email_type = EMAIL_TYPE.NORMAL,
    int is_read = 0, string? gift = null, string tracking_location = "")
{
    private List<GameRewardItem>? gameRewardItems;

    /// <summary>Who wrote it, also when a friend did so through the game.</summary>
    public string Sender => sent_by is not ("Social" or "") ? sent_by : content.IndexOf("from ", StringComparison.Ordinal) is >= 0 and var at ? content[(at + 5)..] : sent_by;

    /// <summary>A gift of lives: it waits in the social screen.</summary>
    public bool IsLives => ParseRewards() is [{ type: (int)REWARD_TYPE.Heart }];

    public bool IsExpired => GameSetting.TryParseExactFormat(expire_time, out var end) && end <= TimeUtils.GetStableServerTime();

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
