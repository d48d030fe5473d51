using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>What there is beside the shifts: the season, teams, tasks and gifts.</summary>
public sealed partial class MoreTutorialBase
{
    private IEnumerator TutorialSocial()
    {
        yield return TapOn(PosTarget.ButtonSocial, UIFocusTypeCT.Circle, hand: 1);
        Complete();
        Tap(PosTarget.ButtonSocial);
    }

    /// <summary>Only points at the button: whether to ask is the player's choice.</summary>
    private IEnumerator TutorialAskHeartSocial()
    {
        yield return 0.5f;
        yield return Find(PosTarget.btnAskHeartSocial);
        yield return TapAnywhere(PosTarget.btnAskHeartSocial, UIFocusTypeCT.Button, hand: 1);
        Complete();
    }

    /// <summary>Two tasks were claimed: the tap unpacks their gift.</summary>
    private IEnumerator TutorialDailyTask()
    {
        yield return 0.5f;
        yield return Find(PosTarget.GiftDaily1);
        Complete();
        yield return TapOn(PosTarget.GiftDaily1, UIFocusTypeCT.Circle, hand: 1);
        Tap(PosTarget.GiftDaily1);
    }

    /// <summary>The two boxes in the store, and the button that opens the first one.</summary>
    private IEnumerator TutorialDailyWeeklyGift()
    {
        yield return 1f;
        yield return Ask(tapped => Show(PosTarget.weeklyGift, UIFocusTypeCT.TwoCircle, hand: 0, anywhere: tapped).SetCircle2(Vector2.One, PosTarget.dailyGift));
        step++;
        yield return TapAnywhere(PosTarget.btnDaily, UIFocusTypeCT.Button, hand: 1);
        Complete();
    }

    /// <summary>The ladder of free gifts for videos.</summary>
    private IEnumerator TutorialWatchAds()
    {
        Complete();
        yield return TapAnywhere(PosTarget.RewardAds, UIFocusTypeCT.Frame);
        yield return TapAnywhere(PosTarget.DiamondAvailable, UIFocusTypeCT.Frame);
        yield return TapAnywhere(PosTarget.LastGiftPopupAds, UIFocusTypeCT.Frame);
    }

    private IEnumerator TutorialSSP()
    {
        yield return TapAnywhere(PosTarget.NONE, UIFocusTypeCT.none);
        yield return TapAnywhere(PosTarget.freeSSP, UIFocusTypeCT.Frame);
        yield return TapAnywhere(PosTarget.lockSSP, UIFocusTypeCT.Frame);
        Complete();
        yield return Press(PosTarget.QuestionSSP, UIFocusTypeCT.Circle);
    }
}
