namespace Zestova.Game.Events;

/// <summary>The reward box of single events: like all others, under a name of its own. Nothing opens it yet; testers do.</summary>
[Template(Path)]
public sealed class EventRewardPopup : BoxReward2020
{
    internal const string Path = "Events/EventRewardPopup";

    public override NamePopups GetNamePopup() => NamePopups.EventRewardPopup;
}
