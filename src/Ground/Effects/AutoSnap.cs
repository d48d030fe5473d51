namespace Zestova.Game.Effects;

/// <summary>Keeps its node on a grid, whoever moves it: it goes in steps.</summary>
/// <param name="steps">Canvas units from one line of the grid to the next; an axis with 0 is free.</param>
/// <param name="from">Where the grid begins; the middle of the canvas if nothing is said.</param>
public sealed class AutoSnap(Vector2 steps, Node? from = null) : Component, ILateUpdate
{
    public void LateUpdate(float seconds)
    {
        var begin = from?.StagePosition ?? default;
        var way = Node.StagePosition - begin;
        Node.StagePosition = begin + new Vector2(Snap(way.X, steps.X), Snap(way.Y, steps.Y));
    }

    // Halfway it is the even one.
    private static float Snap(float place, float step) => step == 0 ? place : MathF.Round(place / step) * step;
}
