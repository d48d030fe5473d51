namespace Zestova.Game.Decoration;

/// <summary>A place where something can be built now: the ground glows, and a bubble above it says how many cards it takes. A tap on either builds it.</summary>
public sealed class NextPlace : Node
{
    private static readonly TextLook price = Looks.Number with { Size = 34, Outline = 0xFF2C6E1D };

    private readonly Node sign;

    /// <param name="signs">The layer in front of all things: there it can be tapped, whatever stands before it.</param>
    /// <param name="build">Gets the thing's number, and where the card flies to.</param>
    public NextPlace(AreaPlan.Thing thing, int cards, Node signs, Action<int, Node> build) : base("NextPlace")
    {
        // What lies flat is built in its middle: at its foot somebody else may want to stand.
        Position = thing.At + new Vector2(0, thing.IsFlat ? Pictures.Size(thing.Look(1)).Y / 2 : 26);
        Children.Add(new Picture("garden/next-place"));
        Bubble = new Button("garden/next-bubble", Build) { Y = 82, Children = { new Label($"{cards}", price, 54, 44) { Position = new Vector2(32, 14) } } };
        // Whoever has too few cards sees it before he taps; a video brings some.
        Follow(() => cards > DataManager.m_DataCurrency.TotalCard, isDear => Bubble.Face!.IsGrey = isDear);
        sign = signs.AddChild(new Node("Sign") { Position = Position, Children = { new Button(Build) { Size = new Vector2(150, 64) }, Bubble } });

        void Build() => build(thing.Id, Bubble!);
    }

    public Button Bubble { get; }

    /// <summary>Pops up and hops, so that the player sees where it goes on.</summary>
    public void Call(float delay)
    {
        Bubble.Zoom = 0;
        Bubble.ScaleTo(1, 0.35f).Delay(delay).Ease(Ease.OutBack).Then(() => Bubble.JumpTo(Bubble.Position, 14, 2, 0.7f));
    }

    protected override void OnShown() => Children[0].FadeTo(0.55f, 0.9f).Ease(Ease.InOutQuad).Loop();

    protected override void OnHidden() => Children[0].StopMotion();

    protected override void OnEnded() => sign.Destroy();
}
