namespace Zestova.Game.Kit;

/// <summary>A hand that points at its own position and taps there, again and again.</summary>
public sealed class Pointer : Node
{
    private const float Round = 0.9f, Quick = 0.25f, Lowest = -250, Rightmost = 560, Large = 0.72f;

    // The picture's fingertip, and how far it goes away between taps.
    private static readonly Vector2 tip = new(30 / 120f, 1 - (7 / 140f)), away = new(14, -18);

    private readonly Picture hand;
    private readonly Label times = new("", Looks.Number with { Size = 34 }) { Position = new Vector2(60, 0) };

    public Pointer() : base("Pointer")
    {
        hand = AddChild(new Picture("ui/hand") { Pivot = tip, Zoom = Large });
        hand.Animate(Round, part => hand.Position = away * Lift(part)).Ease(Ease.Linear).Loop(back: false);
        Children.Add(times);
    }

    // Its rim would stay behind while it moves.
    protected override bool StaysUnlit => true;

    /// <summary>2 for two quick taps: it says so, too.</summary>
    public int Taps
    {
        get;
        set
        {
            field = value;
            times.Text = value == 2 ? "x2" : "";
        }
    } = 1;

    /// <summary>
    /// Points at a place of the canvas; at a thing of some size near its edge, so that what stands on it can be read. Near the lower edge
    /// the hand comes from the side, near the right one from the left: there it is seen whole.
    /// </summary>
    public void PointAt(Vector2 place, Vector2 size = default)
    {
        var edge = size * new Vector2(0.42f, -0.16f);
        var side = place.X + edge.X > Rightmost ? -1 : 1;
        place += edge * new Vector2(side, 1);
        StagePosition = place;
        Scale = new Vector2(side, 1);
        Rotation = place.Y < Lowest ? 60 * side : 0;
        // Its words stand upright all the same.
        times.Scale = Scale;
        times.Rotation = -side * Rotation;
    }

    /// <summary>Grows for a moment: here, not there!</summary>
    public void Insist() => hand.ScaleThrough((Large * 1.4f, 0.12f), (Large, 0.2f));

    private float Lift(float part) =>
        Taps == 1 ? (1 - MathF.Cos(part * MathF.Tau)) / 2
        : part < Quick ? 0.7f * MathF.Sin(part / Quick * MathF.PI)
        : MathF.Sin((part - Quick) / (1 - Quick) * MathF.PI);
}
