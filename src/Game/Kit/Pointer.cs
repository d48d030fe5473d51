namespace Zestova.Game.Kit;

/// <summary>A hand that points at its own position and taps there, again and again.</summary>
public sealed class Pointer : Node
{
    private const float Round = 0.9f, Quick = 0.25f, Lowest = -250, Rightmost = 560;

    // The picture's fingertip, and how far it goes away between taps.
    private static readonly Vector2 tip = new(30 / 120f, 1 - (7 / 140f)), away = new(14, -18);

    public Pointer() : base("Pointer")
    {
        var hand = AddChild(new Picture("ui/hand") { Pivot = tip, Zoom = 0.72f });
        hand.Animate(Round, part => hand.Position = away * Lift(part)).Ease(Ease.Linear).Loop(back: false);
    }

    /// <summary>2 for two quick taps.</summary>
    public int Taps { get; set; } = 1;

    /// <summary>Points at a place of the canvas. Near the lower edge the hand comes from the side, near the right one from the left: there it is seen whole.</summary>
    public void PointAt(Vector2 place)
    {
        StagePosition = place;
        var side = place.X > Rightmost ? -1 : 1;
        Scale = new Vector2(side, 1);
        Rotation = place.Y < Lowest ? 48 * side : 0;
    }

    private float Lift(float part) =>
        Taps == 1 ? (1 - MathF.Cos(part * MathF.Tau)) / 2
        : part < Quick ? 0.7f * MathF.Sin(part / Quick * MathF.PI)
        : MathF.Sin((part - Quick) / (1 - Quick) * MathF.PI);
}
