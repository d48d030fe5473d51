using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>The garden: from the map into it, the first thing built there, and its look changed again.</summary>
public sealed partial class MoreTutorialBase
{
    private IEnumerator TutorialDecorate() => DecorateController.Instance is null ? ShowGarden() : BuildGate();

    private IEnumerator ShowGarden()
    {
        yield return TapOn(PosTarget.ButtonDecorate, UIFocusTypeCT.Circle, hand: 1);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_MAP, 1);
        Tap(PosTarget.ButtonDecorate);
    }

    private IEnumerator BuildGate()
    {
        // What was said on the map comes first in the table.
        step = 1;
        yield return 0.5f;
        yield return TapAnywhere(PosTarget.NONE, UIFocusTypeCT.none);
        yield return TapAnywhere(PosTarget.NONE, UIFocusTypeCT.none);
        yield return Press(PosTarget.btnMissionDecorate, UIFocusTypeCT.Circle);
        yield return Find(PosTarget.btnDoItMission);
        yield return 0.6f;
        yield return Press(PosTarget.btnDoItMission);
        // With too few cards he is told where to get more.
        if (UIPopup.InFront is MoreTicket) yield break;
        yield return TryOn();
        yield return TapOn(PosTarget.btnChoose, UIFocusTypeCT.Circle, hand: 1);
        // Saved together with the gate.
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_BUILD, 1);
        Complete();
        Tap(PosTarget.btnChoose);
        yield return 1.5f;
        yield return TapAnywhere(PosTarget.NONE, UIFocusTypeCT.none);
        yield return 0.3f;
        yield return Heard(() => Show(PosTarget.FirstMission, UIFocusTypeCT.Circle, hand: 1), isPointing: true);
        yield return TryOn();
        var name = DataLoginUtils.SyncFullName is { Length: > 0 } chosen && chosen != DataLoginUtils.UsualName ? chosen : Texts.Of("Profile/Chef");
        yield return Ask(tapped => Show(PosTarget.btnChoose, UIFocusTypeCT.Circle, hand: 1, Texts.Of(rows[step].Text, name), lit: tapped));
        Tap(PosTarget.btnChoose);
    }

    /// <summary>The recipe book is open: the player looks around freely until he has tried on another look.</summary>
    private IEnumerator TryOn()
    {
        yield return Find(PosTarget.btnChoose);
        yield return 0.3f;
        yield return Heard(() => Show(PosTarget.NONE, UIFocusTypeCT.none, hand: 0).SetBlockInput(false));
    }

    /// <summary>Shows a row until the player has done in the area what it asks for.</summary>
    /// <param name="isPointing">Only what is lit up can be tapped: when that has left the screen, it goes on.</param>
    private IEnumerator Heard(Action show, bool isPointing = false)
    {
        var isHeard = false;
        this.Listen(EventName.EventTutDecorate, () => isHeard = true);
        show();
        for (var lost = 0f; !isHeard && lost < Blink;)
        {
            yield return null;
            lost = isPointing && Overlay.AskedFor is null ? lost + App.Clock.RealDelta : 0;
        }
        Overlay.Rest();
        step++;
    }
}
