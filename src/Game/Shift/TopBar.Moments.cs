namespace Zestova.Game.Shift;

/// <summary>The two moments that nobody may miss: the goal is reached, and the time runs out.</summary>
public sealed partial class TopBar
{
    private const int Final = 3;

    private static readonly TextLook hurry = numbers with { Color = 0xFFFF7A66 };

    private readonly Figure goalDone = new("kitchen1/hud/goal-done") { Position = new Vector2(107, -4), Zoom = 0.9f, IsActive = false };
    private readonly Figure alarm = new("kitchen1/hud/clock-alarm") { IsActive = false };

    /// <summary>What the whole shift works for: the bar turns to gold and gets its tick.</summary>
    private void ShowReachedGoal()
    {
        if (goalDone.IsActive) return;
        goalDone.IsActive = true;
        // It would hide the end of a long number.
        txtCoins.X = 0;
        goalDone.Ended += _ => goalDone.Play("idle");
        goalDone.Play("reached");
        progressBar.Source = "kitchen1/hud/goal-fill-done";
    }

    /// <summary>From ten seconds on the clock rings and its number is red.</summary>
    private void ShowLastSeconds(int left)
    {
        var isLast = left is > 0 and <= WarnAt;
        IconTypeLevel.Get<EffectClock>()!.IsOn = isLast;
        IconTypeLevel.Source = isLast ? "" : ModePicture;
        alarm.IsActive = isLast;
        txtCUS_NUM.Look = left <= WarnAt ? hurry : numbers;
        if (!isLast) return;
        var clip = left > Final ? "tick" : "last";
        if (alarm.Clip != clip) alarm.Play(clip);
        txtCUS_NUM.ScaleThrough((1.5f, 0.1f), (1.2f, 0.25f));
    }
}
