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
