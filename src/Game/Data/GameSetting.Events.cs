namespace Zestova.Game.Data;

/// <summary>The current tournament, by the server's clock.</summary>
public static partial class GameSetting
{
    private static EventTournamentInfo? eventInfo;
    private static EventRewardInfo? eventRewards;

    /// <summary>Its id is 0 while there is none.</summary>
    public static EventTournamentInfo EventInfo { get => eventInfo ??= new EventTournamentInfo(); set => eventInfo = value; }

    public static EventRewardInfo rewardInfos { get => eventRewards ??= new EventRewardInfo(); set => eventRewards = value; }

    /// <summary>The tournament's leaderboard as it was last told, the highest score first.</summary>
    public static List<DataItemLeaderBoard> ItemsLeaderB { get; set; } = [];

    /// <summary>It has begun.</summary>
    public static bool CheckTimeEventFrom() => TryParseExactFormat(EventInfo.time_from, out var from) && from < TimeUtils.GetStableServerTime();

    /// <summary>It has not ended.</summary>
    public static bool CheckTimeEvent() => IsAhead(EventInfo.time_to);

    /// <summary>Its rewards can still be taken.</summary>
    public static bool CheckTimeClaimEvent() => IsAhead(EventInfo.time_show_to);

    private static bool IsAhead(string time) => TryParseExactFormat(time, out var end) && end > TimeUtils.GetStableServerTime();
}
