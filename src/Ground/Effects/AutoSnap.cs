namespace Zestova.Game.Effects;

/// <summary>Keeps its node on a grid, whoever moves it: it goes in steps.</summary>
/// <param name="steps">Canvas units from one line of the grid to the next; an axis with 0 is free.</param>
public sealed class AutoSnap(Vector2 steps) : Component, IUpdate
{
    public void Update(float seconds) => Node.StagePosition = new Vector2(Snap(Node.StagePosition.X, steps.X), Snap(Node.StagePosition.Y, steps.Y));

    // Halfway it is the even one.
    private static float Snap(float place, float step) => step == 0 ? place : MathF.Round(place / step) * step;
}
