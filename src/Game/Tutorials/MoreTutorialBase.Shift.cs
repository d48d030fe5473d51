using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>What happens to a cook for the first time: a fire, a tip, a rule, a shift that is nearly lost.</summary>
public sealed partial class MoreTutorialBase
{
    /// <summary>Slow taps on burnt food after which the last one counts twice.</summary>
    private const int Enough = 4;

    /// <summary>Food has burnt: two quick taps throw it away. The kitchen stands still until they were made.</summary>
    private IEnumerator TutorialBurn()
    {
        if (ManageRestarant.Instance is not { } kitchen
            || kitchen.LstItemClick.Find(static station => station._clock is { Phase: ClockPhase.Burnt }) is not { } station)
        {
            yield break;
        }
        Overlay.TutorialBurn = true;
        for (var taps = 1; station._clock!.Phase == ClockPhase.Burnt; taps++)
        {
            // In words, whatever the row's ShowConverstion: light and hand alone don't tell how quick the two taps must be.
            yield return Ask(tapped => Show(PositionTarget.TargetOf(station), UIFocusTypeCT.Circle, hand: 2, Texts.Of(rows[0].Text), lit: tapped));
            station.RestaurantAction();
            // Not every finger is so quick: nobody is kept here for ever.
            if (taps == Enough && station._clock.Phase == ClockPhase.Burnt) station.RestaurantAction();
        }
        Complete();
    }

    private IEnumerator TutorialTips()
    {
        Overlay.DontMoveCus = true;
        yield return TapAnywhere(PosTarget.coinTips, UIFocusTypeCT.Circle);
        Complete();
    }

    private IEnumerator TutorialMaxCombo()
    {
        Overlay.DontMoveCus = true;
        var label = TopBar.instance?.posCombo.Alive();
        label?.StopMotion();
        yield return TapAnywhere(PosTarget.comboMax, UIFocusTypeCT.Button);
        Complete();
        // It goes on as it would have gone.
        if (label is not null) FlyEffectComobo.Leave(label);
    }

    private IEnumerator TutorialCondition()
    {
        yield return TapAnywhere(PosTarget.coditionTopbar, UIFocusTypeCT.Circle, Texts.Of(LevelRule.Now!.Lesson.Term));
        Complete();
    }

    private IEnumerator TutorialNeedMoreTime()
    {
        yield return 0.3f;
        yield return TapAnywhere(PosTarget.modeTopBar, UIFocusTypeCT.Circle);
        GameManage.Instance?.InitNeedBuyTimer();
        yield return TakeOffer(PosTarget.ButtonNeedMore);
    }

    private IEnumerator TutorialNeedMoreCus()
    {
        yield return 0.3f;
        var goal = GameSetting.GoalType switch
        {
            LEVEL_TYPE.DISH => "Tutorial/NeedMoreCus_Dishes",
            LEVEL_TYPE.LIKE => "Tutorial/NeedMoreCus_Likes",
            _ => rows[0].Text,
        };
        yield return TapAnywhere(PosTarget.TxtCoinTopBar, UIFocusTypeCT.Button, Texts.Of(goal, GameSetting.GOAL));
        UIGameplayManager.Instance?.onShowNMC();
        yield return TakeOffer(PosTarget.ButtonNeedMore);
    }

    private IEnumerator ShowTutNSC() => TakeOffer(PosTarget.ButtonNSC);

    /// <summary>The shift can go on: this once also for those who have no booster for it.</summary>
    private IEnumerator TakeOffer(PosTarget button)
    {
        // The gift comes first: the button would name a price otherwise.
        Complete();
        ContinueOffer.Open?.TakeGift();
        yield return 0.6f;
        // Whoever still taps plates hasn't looked up.
        yield return Wait.Until(static () => ContinueOffer.Open is not { IsResting: true });
        yield return TapOn(button, hand: 1);
        AudioManage.instance.PlayButtonNormalClick();
        ContinueOffer.Open?.UseBoostItem();
    }

    /// <summary>Points at the button with the video, for a moment only.</summary>
    private IEnumerator TutorialPlayWithAds()
    {
        yield return 0.5f;
        if (PositionTarget.Find(PosTarget.buttonPlayWithAds) is null) yield break;
        yield return PressOrLeave(PosTarget.buttonPlayWithAds, most: 4.5f);
        Complete();
    }
}
