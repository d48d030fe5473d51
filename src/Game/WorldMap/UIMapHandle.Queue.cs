using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// Many features want to show something when the player arrives. As soon as nothing else is on the screen comes what was won, then the
/// chef or one offer, at last the next level. What was shown leaves a mark, so nothing comes twice; what wasn't waits for the next time.
/// </summary>
public sealed partial class UIMapHandle
{
    // Waits until the map is quiet.
    private Routine? next;

    // The day on which it happened: a map that stays open past midnight may tell what the new day brings.
    private DateTime interrupted;

    /// <summary>An offer has opened between the shift and the map: it was the one for this time.</summary>
    public static bool InterruptedOnTheWay { get; set; }

    /// <summary>Since the player came, something has opened that he didn't ask for. What else waits for that comes the next time.</summary>
    public bool WasInterrupted
    {
        get => interrupted == App.Clock.Now.Date;
        set => interrupted = value ? App.Clock.Now.Date : default;
    }

    /// <summary>Since the player came, gems for a video were offered after a look into the store.</summary>
    public bool HasOfferedVideo { get; set; }

    /// <summary>The map goes on by itself: called when a screen that had opened by itself has closed.</summary>
    public void RefreshShowPopup()
    {
        // Two that wait would open two screens at once.
        next?.Stop();
        next = Run(CheckShowSomething());
    }

    /// <summary>Nothing is shown, explained or on its way: there is room for something.</summary>
    internal static bool IsQuiet =>
        ManageLevel.Instance is { imgOvelay.IsActive: false, IsOpening: false, IsFlaring: false } && !TutorialManage.IsRunning && !LoadingNew.IsHiding
        && LoadAds.Open is null && LoadingIAP.Open is null && !AllAdsController.IsShowing
        && App.Stage.Root.FindFirst<AddKeyCard>() is null && !App.Stage.Root.FindAll<PopupBase>().Any(static popup => popup.Node.IsAwake && popup is not (MiniTopbar or achievementNotice { IsRead: true }));

    // Gems that were bought or won in a screen count, too. Where the map goes on by itself, it tells of them in its turn.
    private void TellOfAchievement()
    {
        if (next is not { IsOver: false } && IsQuiet) MapOffers.TellOfAchievement();
    }

    // What comes while the player looks around is shown alone: he hasn't asked for the next level.
    private void ShowArrived()
    {
        if (next is not { IsOver: false } && IsQuiet) Unseen.ShowNext();
    }

    /// <summary>Whoever taps a level while the chef still waits for his turn hears him first. False when he has nothing new to show.</summary>
    internal bool LetChefSpeak()
    {
        if (next is not { IsOver: false } || TutorialManage.IsRunning || !MoreTutorialBase.Begin(MapTutorials.Due())) return false;
        return WasInterrupted = true;
    }

    // A hand that moves is on its way to something, and one that taps on would hit a button of what opens.
    private static (Vector2 Place, double LastTap) Hand => (App.Stage.Input.Pointer, App.Stage.Input.LastTouch);

    private IEnumerator CheckShowSomething()
    {
        (Vector2, double) hand;
        do
        {
            yield return Wait.Until(static () => IsQuiet);
            hand = Hand;
            if (App.Stage.Input.HasMouse) yield return 0.3f;
        }
        while (!IsQuiet || hand != Hand);
        if (Unseen.ShowNext(RefreshShowPopup)) yield break;
        if (FullStar.Due > 0) UIController.Instance.InitPopupFullStar();
        else if (Gates.GiftsWaiting > 0) UIController.Instance.InitMysteryGift();
        else if (MapTutorials.Start()) WasInterrupted = true;
        else InitAutoShowPopup();
    }

    /// <summary>Tells of the next kitchen upgrade that has come.</summary>
    public bool CheckCompleteUpgrade() => MapOffers.Upgrade();

    /// <summary>Opens the first screen whose time has come, or else what the player does next.</summary>
    public void InitAutoShowPopup()
    {
        if (MapOffers.ShowNext()) return;
        if (GameSetting.isFirstTimeLoginGame)
        {
            // Whoever has just started the game looks around first, but hears what was delivered meanwhile.
            GameSetting.isFirstTimeLoginGame = false;
            CheckCompleteUpgrade();
        }
        else if (!MapOffers.ShowNews())
        {
            ManageLevel.Instance?.CheckToShowAuto();
        }
    }
}
