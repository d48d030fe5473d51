using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>What there is beside the shifts: the season, teams, tasks and gifts. Each starts when its screen opens.</summary>
public sealed partial class MoreTutorialBase
{
    private IEnumerator TutorialSSP()
    {
        yield return TapAnywhere(PosTarget.NONE, UIFocusTypeCT.none);
        yield return TapAnywhere(PosTarget.freeSSP, UIFocusTypeCT.Button);
        yield return TapAnywhere(PosTarget.lockSSP, UIFocusTypeCT.Button);
        Complete();
        yield return Press(PosTarget.QuestionSSP, UIFocusTypeCT.Circle);
    }
}
