using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>What there is beside the shifts: the season, teams, tasks and gifts. Each starts when its screen opens.</summary>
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
        yield return TapOn(PosTarget.btnAskHeartSocial, hand: 1);
        Complete();
    }

    /// <summary>The ladder of free gifts for videos.</summary>
    private IEnumerator TutorialWatchAds()
    {
        Complete();
        yield return TapAnywhere(PosTarget.RewardAds, UIFocusTypeCT.Button);
        yield return TapAnywhere(PosTarget.DiamondAvailable, UIFocusTypeCT.Button);
        yield return TapAnywhere(PosTarget.LastGiftPopupAds, UIFocusTypeCT.Button);
    }

    private IEnumerator TutorialSSP()
    {
        yield return TapAnywhere(PosTarget.NONE, UIFocusTypeCT.none);
        yield return TapAnywhere(PosTarget.freeSSP, UIFocusTypeCT.Button);
        yield return TapAnywhere(PosTarget.lockSSP, UIFocusTypeCT.Button);
        Complete();
        yield return Press(PosTarget.QuestionSSP, UIFocusTypeCT.Circle);
    }
}
