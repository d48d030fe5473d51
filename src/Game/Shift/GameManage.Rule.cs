using System.Collections;

namespace Zestova.Game.Shift;

/// <summary>The level's rule: nothing thrown away, nothing burnt, or nobody hungry. A second chance forgives a broken one.</summary>
public sealed partial class GameManage
{
    /// <summary>Real seconds in which the player sees which rule was broken.</summary>
    internal const float SeeBrokenRule = 3.5f;

    /// <summary>The rule has just been broken, and the shift is about to stop for it. If the quick-service booster is at work, that ends first.</summary>
    private bool IsBreaking => Phase == ShiftPhase.Open && LevelRule.Now is { IsBroken: true } && CanBeSaved;

    private void BreakRule()
    {
        Phase = ShiftPhase.RuleBroken;
        GameSetting.OnPauseGame();
        TopBar.instance?.RotateIfinish(GameSetting.Condition_Level == Goals.NoBurning ? ConditionBurn() : null);
        Run(OnShowChancePopup());
    }

    /// <summary>Points at what burnt; the next time at something else.</summary>
    private Node? ConditionBurn()
    {
        for (var i = 0; i < LstItemClick.Count; i++)
        {
            if (LstItemClick[i]._clock is not { Phase: ClockPhase.Burnt } || DataUtils.GetInt(PlayerPrefKey.BurnCondition, 1000) == i) continue;
            DataUtils.SetInt(PlayerPrefKey.BurnCondition, i);
            return LstItemClick[i].Node;
        }
        return null;
    }

    private static IEnumerator OnShowChancePopup()
    {
        yield return Wait.Real(SeeBrokenRule);
        yield return Wait.Until(static () => TutorialManage.Instance is not { TutorialBurn: true });
        UIGameplayManager.Instance?.onShowChance();
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialNSC);
    }
}
