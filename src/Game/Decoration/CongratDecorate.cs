namespace Zestova.Game.Decoration;

/// <summary>The last thing of an area stands in its place: a photo of all that the player has built, in the looks he has chosen.</summary>
[Template("Prefabs/CongratDecorate")]
public sealed class CongratDecorate : UIPopup
{
    private const float PhotoWidth = 644, PhotoHeight = 380;

    // Seconds.
    private const float Admired = 0.9f, Straightens = 0.5f;

    /// <summary>For pictures of it.</summary>
    private static int example = 1;

    private readonly int area = DecorateController.Instance?.IDDecorate ?? example;

    /// <summary>Takes the photo, and makes what is large around it, while nobody waits for them.</summary>
    public static void Prepare(AreaState state, AreaPlan plan) =>
        _ = Pictures.Prepare([Take(state, plan), "ui/rays", "areas/polaroid", "people/host"], App.Stage.View.Scale);

    protected override Counters Above => Counters.None;

    protected override Node Build() => new Node("Congrat")
    {
        Children =
        {
            new Rays { Zoom = 2.3f },
            MakePolaroid(),
            new Figure("people/host", "wave") { Position = new Vector2(-514, -150), Zoom = 1.1f },
            Confetti.Shot().At(Spot.Center, 0, -60),
            new WinRibbon(Texts.Of("Congrat")) { Y = 278, Zoom = 1.15f },
            new Label(Texts.Of("TaptoContinue"), Looks.Number, 700, 44) { Y = -324 },
            new Blocker(Leave) { Size = new Vector2(1600, 720) },
        },
    };

    private void Leave()
    {
        AudioManage.instance.PlayButtonClose();
        Close();
    }

    protected override void Enabled()
    {
        base.Enabled();
        AudioManage.instance.PlayGameWin();
    }

    private Node MakePolaroid()
    {
        var photo = new Picture(Take(DecorateController.Instance?.State ?? new AreaState(area), AreaPlan.Of(area)));
        var polaroid = new Node("Polaroid")
        {
            Position = new Vector2(16, -22),
            Rotation = -2.5f,
            Children =
            {
                new Node("Photo") { Y = 32, Size = new Vector2(PhotoWidth, PhotoHeight), IsClipped = true, Children = { photo } },
                new Picture("areas/polaroid"),
                new Label(Texts.Of($"Decorate/Decorate{area}_Name"), Looks.Body with { Size = 38 }, 500, 54) { Y = -204 },
                new Picture("festive/check-stamp") { Position = new Vector2(318, -196), Rotation = -10, Zoom = 1.7f },
            },
        };
        // Areas are wider than the photo: it is held straight, then they pass by. To move turned pixels takes ten times as long.
        var way = (photo.Width - PhotoWidth) / 2;
        photo.X = way;
        polaroid.RotateTo(0, Straightens).Delay(Admired).Ease(Ease.OutBack);
        photo.MoveXTo(-way, 2 + (way / 50)).Delay(Admired + Straightens).Ease(Ease.InOutQuad).Loop();
        return polaroid;
    }

    /// <returns>The name of the picture: each choice of looks has its own.</returns>
    private static string Take(AreaState state, AreaPlan plan)
    {
        var name = $"{plan.Folder}/photo-{string.Concat(plan.Things.Select(thing => state.Look(thing.Id)))}";
        var scale = PhotoHeight / plan.Size.Y;
        Pictures.Join(name, plan.Size * scale, scale,
        [
            .. plan.Grounds.Select(static ground => new Picture(ground.Picture) { Position = ground.At }),
            .. plan.BackToFront.Select(thing => new Picture(thing.Look(state.Look(thing.Id))) { Pivot = Spot.Bottom, Position = thing.At }),
        ]);
        return name;
    }

    [State]
    private static void Garden() => example = 1;

    [State("harbour")]
    private static void Harbour() => example = 2;
}
