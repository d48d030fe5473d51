namespace Zestova.Game.Decoration;

/// <summary>A place where something can be built now: the ground glows, and a bubble above it says how many cards it takes. A tap on either builds it.</summary>
public sealed class NextPlace : Button
{
    private static readonly TextLook price = Looks.Number with { Size = 34, Outline = 0xFF2C6E1D };

    private readonly Button bubble;

    /// <param name="signs">The layer of the bubbles, in front of all things.</param>
    public NextPlace(AreaPlan.Thing thing, int cards, Node signs, Action build) : base("garden/next-place", build)
    {
        Position = thing.At + new Vector2(0, 26);
        bubble = signs.AddChild(new Button("garden/next-bubble", build) { Position = thing.At + new Vector2(0, 108), Children = { new Label($"{cards}", price, 54, 44) { Position = new Vector2(32, 14) } } });
        Face!.FadeTo(0.55f, 0.9f).Ease(Ease.InOutQuad).Loop();
    }

    /// <summary>Hops, so that the player sees where it goes on.</summary>
    public void Call(float delay)
    {
        bubble.Zoom = 0;
        bubble.ScaleTo(1, 0.35f).Delay(delay).Ease(Ease.OutBack).Then(() => bubble.JumpTo(bubble.Position, 14, 2, 0.7f));
    }

    protected override void OnEnded() => bubble.Destroy();
}
