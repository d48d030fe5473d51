namespace Zestova.Game.Progression;

/// <summary>A won key shows what it is for: it flies from its level to the gate that asks for keys, whose counter goes up when it lands.</summary>
internal sealed class AddKeyCard : Node
{
    private const float Waits = 0.5f, Flight = 0.75f;

    private static AddKeyCard? flying;

    /// <param name="from">Where on the road.</param>
    public AddKeyCard(Vector2 from, Infokey gate) : base("AddKeyCard")
    {
        flying = this;
        Anchor = Spot.Left;
        Position = from;
        Opacity = 0;
        Children.Add(new Picture("ui/icons/key", 52, 52));
        this.FadeTo(1, 0.1f).Delay(Waits);
        this.MoveTo(gate.Position, Flight).Delay(Waits).Then(() =>
        {
            DestroyNow();
            gate.Refresh();
            gate.PunchScale(new Vector2(1.25f), 0.4f);
        });
    }

    public static bool IsFlying => flying.Alive() is not null;
}
