using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// Many features want to show something when the player arrives. As soon as nothing else is on the screen, one thing opens after the other:
/// gifts that were won (<see cref="Unseen"/>), then the chef or what is offered (<see cref="MapOffers"/>), at last the next level.
/// </summary>
public sealed partial class UIMapHandle
{
    // Units of the canvas: on some tables a mouse never lies quite still.
    private const float Trembling = 3;

    // Waits until the map is quiet, then opens the next thing.
    private Routine? next;

    /// <summary>The map goes on by itself. What it has opened calls this when it closes (<see cref="GoOnAfterwards"/>).</summary>
    public void RefreshShowPopup()
    {
        // Two routines that wait for the same quiet moment would open two screens at once.
        next?.Stop();
        next = Run(CheckShowSomething());
    }

    /// <summary>Nothing is shown, explained or on its way: there is room for something.</summary>
    internal static bool IsQuiet =>
        ManageLevel.Instance is { imgOvelay.IsActive: false, IsOpening: false, IsFlaring: false } && !TutorialManage.IsRunning && !LoadingNew.IsHiding
        && UINaviagteButtonHandle.Instance is not { isShown: true }
        && LoadAds.Open is null && LoadingIAP.Open is null && !AllAdsController.IsShowing
        && !AddKeyCard.IsFlying
        && !App.Stage.Root.FindAll<PopupBase>().Any(static popup =>
            popup.Node.IsAwake && popup is not (MiniTopbar or achievementNotice { IsRead: true }));

    // Called when a screen has closed: what was bought or won there may have brought an achievement.
    // While the map goes on by itself, it tells of that in its turn.
    private void TellOfAchievement()
    {
        if (next is not { IsOver: false } && IsQuiet) MapOffers.TellOfAchievement();
    }

    // A gift that arrives while the player looks around is shown alone. No next level follows, because he hasn't asked for it.
    private void ShowArrived()
    {
        if (next is not { IsOver: false } && IsQuiet) Unseen.ShowNext();
    }

    /// <summary>A tap on a level while the chef still waits for a quiet map: the chef speaks first. False when he has nothing new to show.</summary>
    internal bool LetChefSpeak() => next is { IsOver: false } && !TutorialManage.IsRunning && MoreTutorialBase.Begin(MapTutorials.Due());

    // Nothing opens while the pointer moves, because the player is about to tap something; nor just after a tap, because the next one would hit what opens.
    private IEnumerator CheckShowSomething()
    {
        // Windows may open over the last of the loading screen, but the chef would speak behind it.
        if (MapTutorials.Due() != TypeMoreTutorial.NONE) yield return Wait.Until(static () => !LoadingNew.IsShown);
        var input = App.Stage.Input;
        (Vector2 Place, double LastTap) hand;
        var calm = 0;
        do
        {
            yield return Wait.Until(static () => IsQuiet);
            hand = (input.Pointer, input.LastTouch);
            if (input.HasMouse || App.Clock.Real - hand.LastTap < 0.3) yield return 0.3f;
            // A hand that slows down over a button moves as little, but has tapped it before the third look.
            calm = IsQuiet && hand.LastTap == input.LastTouch && Vector2.Distance(hand.Place, input.Pointer) <= Trembling ? calm + 1 : 0;
        }
        while (calm == 0 || (hand.Place != input.Pointer && calm < 3));
        if (OpenNext()) GoOnAfterwards();
    }

    // All that may open by itself, in its order. True when the map goes on after it.
    private static bool OpenNext()
    {
        if (Unseen.ShowNext()) return true;
        if (FullStar.Due > 0) return MapOffers.Open(UIController.Instance.InitPopupFullStar);
        if (Gates.HasGift) return MapOffers.Open(UIController.Instance.InitMysteryGift);
        if (MapTutorials.GiveMissed()) return true;
        return !MoreTutorialBase.Begin(MapTutorials.Due()) && OpenOffer();
    }

    private static bool OpenOffer()
    {
        if (MapOffers.ShowNext()) return true;
        if (GameSetting.isFirstTimeLoginGame)
        {
            // Whoever has just started the game looks around first, but hears what was delivered meanwhile.
            GameSetting.isFirstTimeLoginGame = false;
            MapOffers.Upgrade();
            return false;
        }
        if (MapOffers.ShowNews()) return true;
        ManageLevel.Instance?.CheckToShowAuto();
        return false;
    }

    // Only what covers the map has to close first.
    private void GoOnAfterwards()
    {
        if (UIPopup.InFront is { } opened) opened.Closed += RefreshShowPopup;
        else RefreshShowPopup();
    }

    /// <summary>Tells of the next kitchen upgrade that has come.</summary>
    public bool CheckCompleteUpgrade() => MapOffers.Upgrade();

    /// <summary>Opens the first screen whose time has come, or else what the player does next.</summary>
    public void InitAutoShowPopup()
    {
        if (OpenOffer()) GoOnAfterwards();
    }
}
