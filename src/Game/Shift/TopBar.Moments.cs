namespace Zestova.Game.Shift;

/// <summary>The moment that nobody may miss: the goal is reached.</summary>
public sealed partial class TopBar
{
    private readonly Figure goalDone = new("kitchen1/hud/goal-done") { Zoom = 0.9f, IsActive = false };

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
}
