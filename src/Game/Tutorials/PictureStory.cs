namespace Zestova.Game.Tutorials;

/// <summary>
/// What something is good for, told in three pictures with an arrow between them. They come in one after the other, on each of them one thing follows
/// the other, too, and at last comes the button.
/// </summary>
public abstract class PictureStory : UIPopup
{
    private const float Apart = 350, Entrance = 0.3f, ButtonDelay = 1.05f;

    // Seconds until each picture and the last line come in.
    private static readonly float[] delays = [0, 0.233f, 0.733f];
    private const float LineDelay = 0.4f;

    // Until the first thing on a picture comes in, and from one to the next.
    private const float Curtain = 0.1f, Beat = 0.12f;

    private readonly List<(Node Piece, float Delay)> pieces = [];
    private readonly TextButton go;

    protected PictureStory() => go = new TextButton(Texts.Of("LetGo"), "green", 330, 100, Close) { Y = -200, Sound = "snd_LevelClose" };

    protected override Counters Above => Counters.None;

    protected abstract string Title { get; }

    /// <summary>The three pictures.</summary>
    protected abstract Node[] Pages { get; }

    protected override Node Build()
    {
        var panel = new Panel(Title);
        var pages = Pages;
        for (var i = 0; i < pages.Length; i++)
        {
            pages[i].Position = new Vector2((i - 1) * Apart, 80);
            pieces.Add((pages[i], delays[i]));
        }
        // The arrows lie over the cards, and point at the one that comes next.
        for (var i = 1; i < pages.Length; i++)
            pieces.Add((new Picture("ui/arrow") { Position = new Vector2((i - 1.5f) * Apart, 104), Scale = new Vector2(0.84f) }, delays[i] - 0.1f));
        pieces.Add((new Label(Texts.Of("KeepPlay"), Looks.Body with { Size = 26 }, 1000, 44) { Y = -112 }, LineDelay));
        panel.Children.Add([.. pieces.Select(static piece => piece.Piece), go]);
        foreach (var (piece, _) in pieces) piece.Opacity = 0;
        // It ends the story. At its usual size the popup would bring it in, like all buttons.
        (go.Opacity, go.Zoom) = (0, 0.5f);
        return panel;
    }

    protected override void Enabled()
    {
        base.Enabled();
        foreach (var (piece, delay) in pieces)
        {
            piece.FadeTo(1, Entrance).Delay(delay);
            Grow(piece, 0.5f, delay);
            if (piece.Find("Scene") is not { } scene) continue;
            var next = delay + Curtain;
            foreach (var thing in scene.Children) Grow(thing, 0, next += Beat);
        }
        go.FadeTo(1, 0.2f).Delay(ButtonDelay);
        go.ScaleThrough((1.35f, 0.35f), (1, 0.2f)).Delay(ButtonDelay);

        static void Grow(Node node, float from, float delay)
        {
            var size = node.Scale;
            node.Scale *= from;
            node.ScaleTo(size, Entrance).Delay(delay).Ease(Ease.OutBack);
        }
    }

    /// <summary>A card with a picture on a stage and a caption.</summary>
    protected static Picture Page(string stage, string caption, params Node[] scene) => new("ui/row", 306, 316)
    {
        Children =
        {
            new Picture($"store/stage-{stage}") { Y = 32, Zoom = 0.65f },
            new Node("Scene") { Y = 32, Children = { scene } },
            new Label(caption, Looks.Body with { Size = 27 }, 276, 60) { Y = -120 },
        },
    };

    /// <summary>A level of the map, and then its stars.</summary>
    protected static Node[] WonLevel(string picture, int level, uint rim) =>
    [
        new Node("Level")
        {
            Children =
            {
                new Picture(picture) { Y = 10, Zoom = 1.9f },
                new Label($"{level}", Looks.Number with { Size = 52, Outline = rim }) { Y = 16 },
            },
        },
        Star(-45, -64), Star(0, -70), Star(45, -64),
    ];

    private static Picture Star(float x, float y) => new("ui/star-on", 52, 52) { Position = new Vector2(x, y) };
}
