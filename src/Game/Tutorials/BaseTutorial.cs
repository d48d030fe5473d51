using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>
/// The tutorial of a level, as the table "Tutorials" has it: guests sit down, the chef explains, and the player does exactly what comes next.
/// Seen to its end, it never comes again.
/// </summary>
public sealed class BaseTutorial(StepTut script) : TutorialScript
{
    private readonly string key = KeyOf(GameSetting.Num_Levels);

    public override string Name => key;

    /// <summary>Plays a level's script, unless it was seen or the player lacks the booster that it explains.</summary>
    public static void Begin(StepTut script)
    {
        if (TutorialManage.Instance is not { } overlay || IsKnown(GameSetting.Num_Levels)) return;
        if (script.StepTutorialLevel.TrueForAll(static step => BoosterOf(step) is not { } booster || BoosterRow.Owned(booster) > 0))
        {
            overlay.Play(new BaseTutorial(script));
        }
    }

    /// <summary>Whether the player has seen the tutorial of a level in this world.</summary>
    internal static bool IsKnown(int level) => GameSetting.HasTutorial(KeyOf(level));

    protected override IEnumerator Play()
    {
        foreach (var step in script.StepTutorialLevel)
        {
            foreach (var bar in step.CusID) Overlay.CreateCusTut(bar);
            for (var i = 0; i < step.FoodInit.Length; i++) ManageRestarant.Instance?.lstStorage[i].Put(step.FoodInit[i]);
            if (step.pauseTimeWaitCus == 1)
            {
                yield return LosePatience();
                continue;
            }
            if (step.WaitNextStep > 0)
            {
                Show(step, null);
                yield return WaitFor(step.WaitNextStep);
            }
            else
            {
                yield return Ask(tapped => Show(step, tapped));
            }
            // Noted before the last action: whatever that brings, nobody has to learn it twice.
            var isLast = step.isFinish == 1 || step == script.StepTutorialLevel[^1];
            if (isLast) GameSetting.SetTutorial(key, 1);
            yield return Act(step);
            if (isLast) yield break;
        }
    }

    private static string KeyOf(int level) => $"Tutorial{GameSetting.IDWorldMap}{level}";

    /// <summary>The booster that a step's tap uses.</summary>
    private static int? BoosterOf(StepTutorialLevel step) => step.numAction switch
    {
        4 => Booster.Cupcake,
        5 => Booster.DeepBreath,
        6 => Booster.QuickService,
        _ => null,
    };

    /// <summary>Everybody at the bar is about to leave: time for something that helps.</summary>
    private static IEnumerator LosePatience()
    {
        foreach (var bar in GameManage.Instance?.lstBar ?? []) bar.ObjCustomerCurrent?.StatusObj.TimeLest.SetTimeCupcake();
        yield return 0.2f;
    }

    /// <summary>1 to 3: until everything is cooked that is in the pans; else so many seconds.</summary>
    private static object WaitFor(float wait) =>
        wait is 1 or 2 or 3
            ? Wait.Until(static () =>
                ManageRestarant.Instance?.Clocks.Any(static clock => clock is { IsPan: true, Phase: ClockPhase.Cooking }) != true)
            : wait;

    private static void Show(StepTutorialLevel step, Action? tapped)
    {
        var overlay = Overlay;
        var isAnywhere = step.idClick == 0;
        overlay.OnClear();
        overlay.SetBlockInput(true, isAnywhere ? tapped : null);
        var (scale, target) = (new Vector2(step.ScaleTarget[0], step.ScaleTarget[1]), (PosTarget)step.PosTarget1);
        var kind = (UIFocusTypeCT)step.EnumTarget;
        switch (kind)
        {
            case UIFocusTypeCT.Circle:
                overlay.SetCircle1(scale, target);
                break;
            case UIFocusTypeCT.TwoCircle:
                overlay.SetCircle1(scale, target).SetCircle2(new Vector2(step.ScaleTarget2[0], step.ScaleTarget2[1]), (PosTarget)step.PosTarget2);
                break;
            case UIFocusTypeCT.Button:
                overlay.SetButton(scale, target);
                break;
            case UIFocusTypeCT.timeWait:
                overlay.SetTimeWait(scale, target);
                break;
        }
        overlay.SetTarget(kind, isAnywhere ? null : tapped);
        if (step.ShowConverstion != 0)
        {
            overlay.SetConversation(
                new Vector2(step.converPos[0], step.converPos[1]), Texts.Of(step.keyI2), step.ShowConverstion,
                isAnywhere && tapped is not null);
        }
        if (step.ShowHand == 1) overlay.SetHand(target, 1);
        if (step.DontMoveCus == 1) overlay.DontMoveCus = true;
    }

    /// <summary>Does what the step's tap is for.</summary>
    private static IEnumerator Act(StepTutorialLevel step)
    {
        // The last one that was shown: the second circle, unless the hand points at the first.
        var target = (PosTarget)((UIFocusTypeCT)step.EnumTarget == UIFocusTypeCT.TwoCircle && step.ShowHand != 1 ? step.PosTarget2 : step.PosTarget1);
        switch (step.numAction)
        {
            case 0:
                PositionTarget.Station((PosTarget)step.PosTarget1)?.RestaurantAction();
                break;
            // 9 is a raw pizza, which a tap puts into the oven.
            case 1 or 9:
                PositionTarget.Plate(target)?.OnClickServe();
                break;
            case 3:
                ManageRestarant.Instance?.LstItemClick[0].RestaurantAction();
                break;
            case 7:
                AudioManage.instance.PlayButtonNormalClick();
                Overlay.OnClear();
                Overlay.SetBlockInput(true);
                PositionTarget.Station((PosTarget)step.PosTarget1)?.RestaurantAction();
                yield return 0.5f;
                break;
            default:
                if (BoosterOf(step) is not { } booster) break;
                AudioManage.instance.PlayButtonNormalClick();
                BoostGameplay.Instance?.Use(booster);
                break;
        }
    }
}
