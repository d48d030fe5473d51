namespace Zestova.Game.Events;

/// <summary>This week's food festival.</summary>
public sealed class APIEventFoodFestInfo() : APIBase<APIGetEventInfoResult>("event_fsc_get_event_info_this_week");

public sealed class APIGetEventInfoResult : APIResultBase
{
    /// <summary>Its id is 0 where there is none.</summary>
    public EventFoodFest? eventTournamentInfos { get; private set; }

    protected override void Read() => eventTournamentInfos = Get<EventFoodFest>();
}

/// <summary>Times are saved times in UTC.</summary>
public sealed record EventFoodFest(int id = 0, string time_to = "", int status = 0, string time_from = "");

/// <summary>The tournaments that there are; now it is always one.</summary>
public sealed class APIGetEventTournamentInfo() : APIBase<APIGetEventTournament>("event_ft_get_current");

public sealed class APIGetEventTournament : APIResultBase
{
    public List<EventTournamentInfo> eventTournamentInfos { get; private set; } = [];

    protected override void Read() => eventTournamentInfos = Get<List<EventTournamentInfo>>() ?? [];
}

/// <summary>What a tournament pays for each place.</summary>
public sealed class APIEventRewardInfo : APIBase<APIGetEventRewardResult>
{
    public APIEventRewardInfo(int id) : base("event_ft_get_reward") => AddField("event_id", id);
}

public sealed class APIGetEventRewardResult : APIResultBase
{
    public EventRewardInfo? eventRewardInfos { get; private set; }

    protected override void Read() => eventRewardInfos = Get<EventRewardInfo>();
}

/// <summary>The leaderboard that decides about the prizes.</summary>
public sealed class APIGetListEventLeaderBFinal : APIBase<APIGetEventLeaderBResult>
{
    public APIGetListEventLeaderBFinal(int id) : base("event_ft_get_leaderboard_final", Identity.Short) => AddField("event_id", id);
}

/// <summary>Takes the player's prize of a tournament that is over.</summary>
public sealed class APISetUserClaimEvent() : APIOnce<APISetUserClaimEventResult>("event_ft_claiming_reward", Identity.Short)
{
    public APISetUserClaimEvent(int id) : this()
    {
        Note = $"{id}";
        AddField("event_id", id);
    }

    // There is one prize for each tournament, and another server may have paid it since.
    protected override void AskAgain()
    {
        if (DataUtils.HasKey(PlayerPrefKey.CLAIM_REWARD_FT + Note)) Forget();
        else base.AskAgain();
    }

    // The oldest one is asked for whenever the player comes to the map, mostly in vain.
    protected override bool Pays(APISetUserClaimEventResult reply) => reply.Prizes.Count > 0;

    protected override void Pay(APISetUserClaimEventResult reply)
    {
        if (reply.Prizes.Count > 0) DataUtils.SetString(PlayerPrefKey.CLAIM_REWARD_FT + Note, "ok");
        // The oldest one may be the running one, where the computer's date is a month ahead just now: it is asked for again.
        else if (Note != $"{GameSetting.EventInfo.id - Tournament.Remembered}") DataUtils.SetString(Tournament.NothingDue(Note), "ok");
        // What the player takes from the board himself has another name than what was left over.
        var isTaken = Note == $"{GameSetting.EventInfo.id}" && GameSetting.CheckTimeClaimEvent();
        Tournament.Won(Rewards.Grant(reply.Prizes, isTaken ? "Reward_missionBig" : "Reward_event"));
    }
}

public sealed class APISetUserClaimEventResult : APIResultBase
{
    /// <summary>None where nothing was due.</summary>
    public IReadOnlyList<Prize> Prizes { get; private set; } = [];

    protected override void Read() => Prizes = EventRewardInfo.PrizesOf(Get<DataReward>()?.reward_gift);

    private sealed record DataReward(int user_id = 0, int is_claimed = 0, string reward_gift = "");
}
