namespace Zestova.Game.Ads;

/// <summary>
/// What the player sees where a real ads service would play a video: a card that says that it is only practice, and how long it takes.
/// Closed early it pays nothing, as a real one.
/// </summary>
[Template("Ads/PracticeVideo")]
public sealed class PracticeVideo : UIPopup, IUpdate
{
    private const float Length = 3;

    private static readonly string[] cast = ["girl", "grandma", "student", "tourist", "nurse", "rocker", "builder", "businessman"];

    private readonly Label left = new("", Looks.Small with { Size = 22 }, 400, 30) { Y = -138 };
    private readonly LoadingBar bar = new(396) { Y = -178 };
    private double end;

    /// <summary>How it ends when it is watched to its end.</summary>
    public AdEnd Answer { get; set; } = AdEnd.Rewarded;

    /// <summary>How it has ended.</summary>
    public AdEnd End { get; private set; } = AdEnd.ClosedEarly;

    void IUpdate.Update(float seconds)
    {
        // Closed early it stands still.
        if (IsClosing) return;
        var rest = end - App.Clock.Real;
        bar.Progress = 1 - (float)(rest / Length);
        left.Text = Texts.Of("Ads/Left", ("seconds", Math.Max(0, (int)Math.Ceiling(rest))));
        if (rest > 0) return;
        End = Answer;
        HidePopup();
    }

    protected override void Enabled()
    {
        base.Enabled();
        // In front of whatever asked for it.
        Node.Order = 40;
        end = App.Clock.Real + Length;
    }

    protected override Node Build() => new Panel(600, 530, close: Close)
    {
        Children =
        {
            new Picture("store/stage-blue-low") { Y = 102, Children = { Film() } },
            new Picture("store/video", 110, 88) { Position = new Vector2(212, 18) },
            new Label(Texts.Of("Ads/StandIn"), Looks.Body with { Size = 26 }, 480, 76) { Y = -66 },
            left,
            bar,
        },
    };

    /// <summary>Three guests of the street pop up and are happy.</summary>
    private static Node Film()
    {
        var film = new Node("Film") { Size = new Vector2(460, 225), IsClipped = true };
        var guests = cast.ToArray();
        App.Random.Shuffle(guests);
        for (var i = 0; i < 3; i++)
        {
            var guest = film.AddChild(new Figure($"people/{guests[i]}", "happy")
            {
                Pivot = Spot.Bottom,
                Position = new Vector2((i - 1) * 140, -420),
                Zoom = 0.7f,
            });
            guest.MoveYTo(-186, 0.4f).Ease(Ease.OutBack).Delay(0.2f + (0.7f * i)).RealTime();
        }
        return film;
    }
}
