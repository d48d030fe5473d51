using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>Presents that come every day.</summary>
public sealed partial class MoreTutorialBase
{
    /// <summary>Two tasks were claimed: the tap unpacks their gift.</summary>
    private IEnumerator TutorialDailyTask()
    {
        yield return 0.5f;
        yield return TapOn(PosTarget.GiftDaily1, UIFocusTypeCT.Circle, hand: 1);
        Complete();
        Tap(PosTarget.GiftDaily1);
    }

    /// <summary>The two boxes in the store, and the button that opens the first one.</summary>
    private IEnumerator TutorialDailyWeeklyGift()
    {
        yield return 1f;
        yield return Ask(tapped => Show(PosTarget.weeklyGift, UIFocusTypeCT.TwoCircle, hand: 0, isAnywhere: true).SetCircle2(Vector2.One, PosTarget.dailyGift)
            .SetBlockInput(true, tapped).SetTarget(UIFocusTypeCT.TwoCircle));
        step++;
        yield return TapAnywhere(PosTarget.btnDaily, UIFocusTypeCT.Button);
        Complete();
    }
}
