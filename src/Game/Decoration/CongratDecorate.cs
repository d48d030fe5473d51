namespace Zestova.Game.Decoration;

/// <summary>The last thing of an area stands in its place: a photo of all that the player has built, in the looks he has chosen.</summary>
[Template("Prefabs/CongratDecorate")]
public sealed class CongratDecorate : UIPopup
{
    private const float Scale = 0.356f, PhotoWidth = 644, PhotoHeight = 380;

    private readonly int area = DecorateController.Instance?.IDDecorate ?? 1;

    /// <summary>Makes the pictures of the photo while nobody waits for them.</summary>
    public static void Prepare(AreaState state, AreaPlan plan) => _ = Pictures.Prepare(plan.Pictures(state), Scale * App.Stage.View.Scale);

    protected override Counters Above => Counters.None;

    protected override Node Build() => new Node("Congrat")
    {
        Children =
        {
            new Rays { Zoom = 2.3f },
            new Picture("store/confetti") { Y = 130 },
            new Node("Polaroid")
            {
                Position = new Vector2(16, -22),
                Rotation = -2.5f,
                Children =
                {
                    new Node("Photo") { Y = 32, Size = new Vector2(PhotoWidth, PhotoHeight), IsClipped = true, Children = { MakePhoto() } },
                    new Picture("areas/polaroid"),
                    new Label(Texts.Of($"Decorate/Decorate{area}_Name"), Looks.Body with { Size = 38 }, 500, 54) { Y = -204 },
                    new Picture("festive/check-stamp") { Position = new Vector2(318, -196), Rotation = -10, Zoom = 1.7f },
                },
            },
            new Figure("people/host", "wave") { Position = new Vector2(-514, -150), Zoom = 1.1f },
            new WinRibbon(Texts.Of("Congrat")) { Y = 278, Zoom = 1.15f },
            new Label(Texts.Of("TaptoContinue"), Looks.Number, 700, 44) { Y = -324 },
            new Blocker(Close) { Size = new Vector2(1600, 720) },
        },
    };

    protected override void Enabled()
    {
        base.Enabled();
        AudioManage.instance.PlayGameWin();
    }

    // The harbour is wider than the photo: it passes by.
    private Node MakePhoto()
    {
        var plan = AreaPlan.Of(area);
        var state = DecorateController.Instance?.State ?? new AreaState(area);
        var photo = new Node("Land") { Zoom = Scale };
        photo.Children.Add(plan.Grounds.Select(static ground => new Picture(ground.Picture) { Position = ground.At }));
        photo.Children.Add(plan.BackToFront.Select(thing => new Picture(thing.Look(state.Look(thing.Id))) { Pivot = Spot.Bottom, Position = thing.At }));
        var way = MathF.Max(0, ((plan.Size.X * Scale) - PhotoWidth) / 2);
        photo.X = way;
        if (way > 50) photo.MoveXTo(-way, way / 40).Delay(0.8f).Ease(Ease.InOutQuad).Loop();
        return photo;
    }
}
