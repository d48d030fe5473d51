namespace Zestova.Game.Decoration;

/// <summary>A thing that can be built in a decoration area, in one of its three looks. Once it stands there, a tap lets the player change it.</summary>
public sealed class itemDecorate : Button
{
    // A tap that lasts longer was meant to move the area, or nothing.
    private const double PressTime = 0.4;

    private static readonly ParticleLook dust = new("garden/dust")
    {
        Burst = 14, Life = (0.4f, 0.8f), Speed = (60, 210), Direction = (-8, 188), Scale = (0.5f, 1.1f), Spread = 1.5f,
        Gravity = 60, Turn = (-60, 60), FadeOut = 0.8f,
    };

    private static readonly ParticleLook sparks = new("map/effects/spark", "map/effects/streak")
    {
        Burst = 26, Life = (0.7f, 1.3f), Speed = (160, 380), Direction = (30, 150), Gravity = 420, Turn = (-260, 260), Spread = 1.5f,
    };

    private readonly AreaPlan.Thing thing;
    private Node body = new();
    private double pressed;
    private bool isChosen;

    public itemDecorate(AreaPlan.Thing thing, Action<itemDecorate> chosen)
    {
        this.thing = thing;
        Name = System.IO.Path.GetFileName(thing.Picture);
        Size = Pictures.Size(thing.Look(1));
        Pivot = Spot.Bottom;
        Position = thing.At;
        Children.Add(body);
        Sound = "";
        Pressed = () => pressed = App.Clock.Real;
        Tapped = () =>
        {
            if (App.Clock.Real - pressed <= PressTime) chosen(this);
        };
    }

    public int ID => thing.Id;

    /// <summary>The look that is shown, 1 to 3; 0 before the first.</summary>
    public int option { get; private set; }

    /// <summary>Where one looks to see it whole.</summary>
    public Vector2 Middle => thing.At + new Vector2(0, Height / 2);

    /// <summary>Whether it stands there, so that it can be tapped.</summary>
    public bool IsBuilt { get; set; }

    public override bool Accepts(Vector2 point) => IsBuilt && base.Accepts(point) && Silhouette.Covers(thing.Look(option), point - new Vector2(0, Height / 2));

    public void Show(int look)
    {
        if (option == look) return;
        option = look;
        var name = thing.Look(look);
        var shown = Being.Look(name);
        (shown.Corner, shown.Scale, shown.Position, shown.Opacity) = (Spot.Bottom, body.Scale, body.Position, body.Opacity);
        body.DestroyNow();
        body = AddChild(shown);
        if (Aquarium.Has(name)) body.Children.Add(new Aquarium(name));
        // Neighbours don't move in step.
        if (body is Figure figure) figure.After(ID * 0.37f % 2, () => figure.Play("idle"));
        if (isChosen) Beckon();
    }

    /// <summary>It falls into its place, lands with a squash, and dust flies. What lies flat unrolls instead.</summary>
    public void AnimBuild()
    {
        AudioManage.instance.PlayUpgrade();
        body.StopMotion();
        body.Opacity = 125 / 255f;
        body.FadeTo(1, 0.5f).Ease(Ease.Linear);
        if (thing.IsFlat)
        {
            body.Scale = new Vector2(0.9f, 0.2f);
            body.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        }
        else
        {
            (body.Position, body.Scale) = (new Vector2(0, 6 * Camera2D.Unit), new Vector2(1, 1.1f));
            body.MoveYTo(-0.1f * Camera2D.Unit, 0.5f).Ease(Ease.InQuad).Then(() => body.MoveYTo(0, 0.1f));
            body.Land().Delay(0.3f);
        }
        After(thing.IsFlat ? 0.1f : 0.45f, () => Children.Add(
        [
            new Particles(dust with { Area = new Vector2(Width * 0.7f, 12) }) { Anchor = Spot.Bottom, Y = 8, DestroysItself = true },
            new Particles(sparks with { Area = Size * 0.5f }) { DestroysItself = true },
        ]));
    }

    /// <summary>The player is choosing a look for it: it wobbles, or what lies flat glimmers.</summary>
    public void Select()
    {
        isChosen = true;
        Beckon();
    }

    /// <summary>No look is chosen for it any more.</summary>
    public void Release()
    {
        isChosen = false;
        Rest();
    }

    // Begins anew with each look that is tried on.
    private void Beckon()
    {
        Rest();
        Every(thing.IsFlat ? 1 : 1.2f, Call, first: 0);
    }

    // It may have been tapped while it still fell.
    private void Rest()
    {
        Cancel(Call);
        body.StopMotion();
        (body.Scale, body.Position, body.Opacity) = (Vector2.One, default, 1);
    }

    private void Call()
    {
        if (thing.IsFlat) body.FadeTo(210 / 255f, 0.3f).Ease(Ease.Linear).Then(() => body.FadeTo(1, 0.3f).Ease(Ease.Linear));
        else body.Wobble(high: 1.1f);
    }
}
