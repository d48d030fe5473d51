namespace Zestova.Game.Progression;

/// <summary>Cards are missing for a decoration: they are won on the map, and a few times a day a video brings some.</summary>
[Template("Prefabs/MoreTicket")]
public sealed class MoreTicket : UIPopup
{
    private readonly Picture card = new("ui/icons/card", 120, 120);

    protected override Node Build() => Panel.Around(
        Texts.Of("MoreCard0"), Close,
        new Column { Gap = 12, Children = { card, new Label(Texts.Of("MoreCard1"), Looks.Body, 540, 80) } },
        new TextButton(Texts.Of("Play"), "green", 260, 100, BackMap),
        VideoOffer.Card.IsOpen ? new TextButton($"+{VideoOffer.Card.Reward}", "yellow", 220, 100, WatchAds, "ui/video") : null);

    private void BackMap()
    {
        HidePopup();
        if (DecorateController.Instance is not null) AreaDoor.Leave();
    }

    private void WatchAds() => VideoOffer.Card.Watch(cards =>
    {
        OnItsWay.Add(Node, Rewards.Grant([(REWARD_TYPE.Card, cards)], "Reward_MoreTicket"));
        Deeds.Count(Deed.WinFromSpinOrVideo);
        ItemRewardPopup.FlyCopy(card, REWARD_TYPE.Card, static () => TopBarMap.Instance?.PlayAnimationCard());
        HidePopup();
    });
}
