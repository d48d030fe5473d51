using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Events;

/// <summary>The current tournament, by the server's clock.</summary>
public static class CurrentTournament
{
    private static readonly Known<List<DataItemLeaderBoard>> itemsLeaderB = new(Until.NextAccount);

    private static EventTournamentInfo? eventInfo;

    private static EventRewardInfo? eventRewards;

    private static bool IsAhead(string time) => TryParseExactFormat(time, out var end) && end > TimeUtils.GetStableServerTime();

    extension(GameSetting)
    {
        /// <summary>Its id is 0 until the server has told of one.</summary>
        public static EventTournamentInfo EventInfo { get => eventInfo ??= new EventTournamentInfo(); set => eventInfo = value; }

        public static EventRewardInfo rewardInfos { get => eventRewards ??= new EventRewardInfo(); set => eventRewards = value; }

        /// <summary>The tournament's leaderboard as it was last told, the highest score first.</summary>
        public static ref List<DataItemLeaderBoard> ItemsLeaderB => ref itemsLeaderB.Now;

        /// <summary>It has begun.</summary>
        public static bool CheckTimeEventFrom() => TryParseExactFormat(GameSetting.EventInfo.time_from, out var from) && from < TimeUtils.GetStableServerTime();

        /// <summary>It has not ended.</summary>
        public static bool CheckTimeEvent() => IsAhead(GameSetting.EventInfo.time_to);

        /// <summary>The player can still take its rewards himself.</summary>
        public static bool CheckTimeClaimEvent() => IsAhead(GameSetting.EventInfo.time_show_to);
    }
}
