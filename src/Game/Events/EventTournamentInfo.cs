using System.Text.Json;

namespace Zestova.Game.Events;

/// <summary>A tournament as the server tells it. Times are saved times in UTC (<see cref="GameSetting.TryParseExactFormat"/>).</summary>
public sealed class EventTournamentInfo
{
    /// <summary>0 while there is none.</summary>
    public int id { get; set; }

    /// <summary>1 while it is shown, also after its end; 0 for one to be passed over.</summary>
    public int status { get; set; }

    public string time_from { get; set; } = "";

    public string time_to { get; set; } = "";

    /// <summary>Until then the player can take his prize himself.</summary>
    public string time_show_to { get; set; } = "";

    /// <summary>The leaderboard shows at most one more than this.</summary>
    public int max_user { get; set; }
}

/// <summary>What a tournament pays for each rank: each text is a JSON list of <see cref="ItemReward"/>.</summary>
public sealed record EventRewardInfo
{
    /// <summary>So many of a kind a server may give at once. Beyond the largest number the player would have none.</summary>
    internal const int Most = 100_000;

    public int id { get; set; }

    public string rank1 { get; set; } = "";

    public string rank2 { get; set; } = "";

    public string rank3 { get; set; } = "";

    public string rank_to7 { get; set; } = "";

    public string rank_to20 { get; set; } = "";

    /// <summary>The gift for a place, and the picture that it comes in; null from place 21 on.</summary>
    public (string Picture, IReadOnlyList<Prize> Prizes)? Of(int rank) => rank switch
    {
        < 1 => null,
        1 => ("festive/box-3", PrizesOf(rank1)),
        2 => ("festive/box-2", PrizesOf(rank2)),
        3 => ("festive/box-1", PrizesOf(rank3)),
        <= 7 => ("ui/icons/chest", PrizesOf(rank_to7)),
        <= 20 => ("ui/icons/gift", PrizesOf(rank_to20)),
        _ => null,
    };

    /// <summary>The list in such a text. Only goods that tournaments pay: it comes from outside.</summary>
    public static IReadOnlyList<Prize> PrizesOf(string? list)
    {
        if (string.IsNullOrEmpty(list)) return [];
        try
        {
            var rewards = JsonSerializer.Deserialize<List<ItemReward>>(list, APIResultBase.Json) ?? [];
            return
            [
                .. rewards.Where(static reward => IsPaid((REWARD_TYPE)reward.type) && reward.quantity is > 0 and <= Most)
                    .Select(static reward => new Prize((REWARD_TYPE)reward.type, reward.quantity)),
            ];
        }
        catch (JsonException error)
        {
            Log.Once($"A tournament's prize can't be read: {error.Message}");
            return [];
        }
    }

    internal static bool IsPaid(REWARD_TYPE kind) =>
        kind is REWARD_TYPE.HeartIntiny or REWARD_TYPE.SupperCook or (>= REWARD_TYPE.DoubleCoins and <= REWARD_TYPE.EasyCombo)
            or REWARD_TYPE.Coins or REWARD_TYPE.Gems or REWARD_TYPE.Card;
}

/// <param name="type">A <see cref="REWARD_TYPE"/>.</param>
public sealed record ItemReward(int type = 0, int quantity = 0);
