namespace Zestova.Game.Decoration;

/// <summary>A page of the recipe book: one look of a thing, and how to get it.</summary>
public sealed class LookPage : Button
{
    private const float PageWidth = 296, PageHeight = 216;

    private readonly Picture marker = new("ui/row-on", PageWidth, PageHeight) { IsActive = false };
    private readonly Node price;

    public LookPage(AreaPlan.Thing thing, int look, LookOffer offer, Action chosen) : base(chosen)
    {
        (Look, Offer) = (look, offer.Kind);
        Size = new Vector2(PageWidth, PageHeight);
        price = Price(offer);
        // With nothing below it there is more room for the picture.
        var isAlone = offer.Kind == OfferKind.None;
        Children.Add([marker, isAlone ? new Picture(thing.Look(look)) { Y = 4 }.Within(250, 176) : new Picture(thing.Look(look)) { Y = 30 }.Within(220, 140)]);
        if (offer.Kind == OfferKind.Owned) Children.Add(new Picture("ui/check") { Y = -70 }.Within(52, 42));
        else if (!isAlone) Children.Add(price);
    }

    public int Look { get; }

    public OfferKind Offer { get; }

    /// <summary>Only the one that is tried on says what it costs.</summary>
    public bool IsChosen { set => marker.IsActive = price.IsActive = value; }

    /// <summary>As long as it is folded onto its neighbour, a tap there means that one.</summary>
    public override bool Accepts(Vector2 point) => Scale.X > 0 && base.Accepts(point);

    /// <summary>Turns over like a page that was folded onto its neighbour.</summary>
    public void Unfold(float delay, float wait)
    {
        var isLeft = X < 0;
        var content = Children.ToArray();
        var side = new Block(0xFFFDF3DC, PageWidth, PageHeight, 6);
        Children.Insert(0, side);
        Pivot = isLeft ? Spot.Right : Spot.Left;
        X += isLeft ? PageWidth / 2 : -PageWidth / 2;
        Turn(0);
        this.Animate(0.5f, Turn).Delay(delay + wait).Then(() =>
        {
            side.Destroy();
            Pivot = Spot.Center;
            X += isLeft ? -PageWidth / 2 : PageWidth / 2;
        });

        // From 150 degrees to none: past the right angle one sees its front.
        void Turn(float part)
        {
            var width = MathF.Cos((1 - part) * 150 * MathF.PI / 180);
            Scale = new Vector2(MathF.Abs(width) < 0.02f ? 0.02f : width, 1);
            foreach (var node in content) node.Opacity = width > 0 ? 1 : 0;
        }
    }

    private static Row Price(LookOffer offer)
    {
        var (icon, text) = offer.Kind == OfferKind.Video ? ("ui/video", Texts.Of("Free")) : ("ui/icons/gem", $"{offer.Gems}");
        return new Row
        {
            Y = -70,
            Gap = 8,
            Children = { new Picture(icon).Within(52, 42), new Label(text, Looks.Body with { Size = 25 }, 200, 40) { Hugs = true } },
        };
    }
}
