namespace Zestova.Game.Events;

/// <summary>A tournament as the server tells it. Times are saved times in UTC (<see cref="GameSetting.TryParseExactFormat"/>).</summary>
public sealed class EventTournamentInfo
{
    /// <summary>0 while there is none.</summary>
    public int id;

    /// <summary>1 while players may join.</summary>
    public int status;

    public string time_from = "", time_to = "";

    /// <summary>Until then rewards can be taken.</summary>
    public string time_show_to = "";

    /// <summary>The leaderboard shows one more than this.</summary>
    public int max_user;
}

/// <summary>What a tournament pays for each rank: each text is a JSON list of <see cref="ItemReward"/>.</summary>
public sealed class EventRewardInfo
{
    public int id;

    public string rank1 = "", rank2 = "", rank3 = "", rank_to7 = "", rank_to20 = "";
}

public sealed class ItemReward
{
    /// <summary>A <see cref="REWARD_TYPE"/>.</summary>
    public int type;

    public int quantity;
}
