namespace Zestova.Game.Tutorials;

/// <summary>What something is good for, told in three pictures with an arrow between them. They come in one after the other, and at last the button.</summary>
public abstract class PictureStory : UIPopup
{
    private const float Apart = 350, Entrance = 0.3f, ButtonDelay = 1.05f;

    // Seconds until each picture and the last line come in.
    private static readonly float[] delays = [0, 0.233f, 0.733f];
    private const float LineDelay = 0.4f;

    private readonly List<(Node Piece, float Delay)> pieces = [];
    private readonly TextButton go;

    protected PictureStory() => go = new TextButton(Texts.Of("LetGo"), "green", 330, 100, Close) { Y = -200, Sound = "snd_LevelClose" };

    protected override Counters Above => Counters.None;

    protected abstract string Title { get; }

    /// <summary>What is said below the pictures.</summary>
    protected virtual string Line => Texts.Of("KeepPlay");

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
        for (var i = 1; i < pages.Length; i++) pieces.Add((new Picture("ui/arrow") { Position = new Vector2((i - 1.5f) * Apart, 104), Scale = new Vector2(0.84f) }, delays[i] - 0.1f));
        pieces.Add((new Label(Line, Looks.Body with { Size = 26 }, 1000, 44) { Y = -112 }, LineDelay));
        panel.Children.Add([.. pieces.Select(static piece => piece.Piece), go]);
        foreach (var (piece, _) in pieces) piece.Opacity = 0;
        // It ends the story. At its usual size the popup would bring it in, like all buttons.
        (go.Opacity, go.Zoom) = (0, 0.5f);
        return panel;
    }

    protected override void Opened()
    {
        foreach (var (piece, delay) in pieces)
        {
            var size = piece.Scale;
            piece.Scale *= 0.5f;
            piece.FadeTo(1, Entrance).Delay(delay);
            piece.ScaleTo(size, Entrance).Delay(delay).Ease(Ease.OutBack);
        }
        go.FadeTo(1, 0.2f).Delay(ButtonDelay);
        go.ScaleThrough((1.35f, 0.35f), (1, 0.2f)).Delay(ButtonDelay);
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

    /// <summary>A level of the map with all its stars.</summary>
    protected static Node WonLevel(string picture, int level, uint rim) => new("Level")
    {
        Children =
        {
            new Picture(picture) { Y = 10, Zoom = 1.9f },
            new Label($"{level}", Looks.Number with { Size = 52, Outline = rim }) { Y = 16 },
            new Picture("map/star-3") { Y = -68, Zoom = 1.8f },
        },
    };
}
