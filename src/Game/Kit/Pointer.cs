namespace Zestova.Game.Kit;

/// <summary>A hand that points at its own position and taps there, again and again.</summary>
public sealed class Pointer : Node
{
    // The picture's fingertip.
    private static readonly Vector2 tip = new(30 / 120f, 1 - (7 / 140f));

    public Pointer() : base("Pointer")
    {
        var hand = AddChild(new Picture("ui/hand") { Pivot = tip, Zoom = 0.72f });
        hand.MoveTo(14, -18, 0.45f).Ease(Ease.InOutQuad).Loop();
    }
}
