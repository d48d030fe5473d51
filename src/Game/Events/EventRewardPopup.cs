namespace Zestova.Game.Events;

/// <summary>The reward box of single events: like all others, under a name of its own. Nothing opens it yet; testers do.</summary>
[Template(Path)]
public sealed class EventRewardPopup : BoxReward2020
{
    internal const string Path = "Events/EventRewardPopup";

    protected override void Created()
    {
        base.Created();
        Closed += GoOn;
    }

    /// <summary>From the event's page on to its leaderboard; on the leaderboard there is nothing left to do.</summary>
    private static void GoOn()
    {
        var page = App.Stage.Root.FindFirst<FoodTournament>();
        page?.HidePopup();
        if (page is null ? EventLeaderboard.Instance is not null : GameController.CheckInterNet()) EventDispatcher.Instance.Dispatch(EventName.ActionCompHideEventReward, page is null);
    }
}
