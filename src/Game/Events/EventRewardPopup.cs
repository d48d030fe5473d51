namespace Zestova.Game.Events;

/// <summary>The reward box of single events: like all others, under a name of its own. Nothing opens it yet; testers do.</summary>
[Template(Path)]
public sealed class EventRewardPopup : BoxReward2020
{
    internal const string Path = "Events/EventRewardPopup";

    /// <summary>Pays some gems and shows them.</summary>
    public static void Open() => Templates.Create<EventRewardPopup>(Path, UIController.Instance.Node)!
        .CreateOneItems(REWARD_TYPE.Gems, Rewards.Grant(REWARD_TYPE.Gems, 30, "Reward_event"));

    protected override void Created()
    {
        base.Created();
        Closed += GoOn;
    }

    /// <summary>Twice of everything.</summary>
    protected override void Celebrate(Vector2 box)
    {
        var aside = new Vector2(108, 0);
        EffectController.Instance.RunEffectTransForm(box, EffectName.EffectLightYellow);
        for (var i = 0; i < 2; i++)
        {
            EffectController.Instance.RunEffectTransForm(box, EffectName.EffectDiamon);
            EffectController.Instance.RunEffectTransForm(box - aside, EffectName.EffectBufterFly);
            EffectController.Instance.RunEffectTransForm(box + aside, EffectName.EffectDolar);
        }
    }

    /// <summary>From the event's page on to its leaderboard; on the leaderboard there is nothing left to do.</summary>
    private static void GoOn()
    {
        var page = App.Stage.Root.FindFirst<FoodTournament>();
        page?.HidePopup();
        if (page is null ? EventLeaderboard.Instance is not null : GameConstan.HasInternet())
            EventDispatcher.Instance.Dispatch(EventName.ActionCompHideEventReward, page is null);
    }

    [State]
    private static void Example() => example = [(REWARD_TYPE.Gems, 30), (REWARD_TYPE.Coins, 400)];
}
