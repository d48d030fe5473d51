using System.Text;
using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

/// <summary>What must look the same, however it came about and whoever draws it.</summary>
public sealed class LooksTest() : DrawingTest(
    ("ui/flag.picture", Flag),
    ("ui/red.picture", Rectangles(40, 30, (SKColors.Red, SKRect.Create(40, 30)))),
    ("ui/wide.picture", Rectangles(160, 60, [(SKColors.Gray, SKRect.Create(160, 60)), .. Corners(40)])),
    ("ui/frame.picture", Rectangles(
        80, 60, (SKColors.Red, SKRect.Create(80, 60)), (SKColors.White, new SKRect(8, 16, 56, 56)), (SKColors.Blue, new SKRect(8, 35, 56, 37)))),
    ("ui/notch.picture", Rectangles(80, 60, (SKColors.Red, SKRect.Create(80, 45)), (SKColors.Red, SKRect.Create(50, 60)))),
    ("ui/notch-above.picture", Rectangles(80, 60, (SKColors.Red, SKRect.Create(0, 15, 80, 45)), (SKColors.Red, SKRect.Create(50, 60)))),
    ("art/ui/slices.json", """{ "frame": [8, 16, 24, 4] }"""u8.ToArray()),
    ("people/flag.figure", Encoding.UTF8.GetBytes(MovingFlag)),
    ("people/flag#cloth.picture", Flag))
{
    private const string MovingFlag = """
        {
          "size": [80, 60],
          "parts": [{ "name": "cloth", "parent": "", "pivot": [40, 30], "box": [0, 0, 80, 60] }],
          "clips": {
            "still": { "length": 1, "parts": {} },
            "low": { "length": 1, "parts": { "cloth": { "y": [[0, 40]] } } }
          }
        }
        """;

    // Each corner has its own colour: top left, top right, bottom left, bottom right.
    private static readonly SKColor[] colors = [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.White];
    private static readonly View view = new(640, 360);

    private static readonly (string Name, Func<Node> Make)[] kinds =
    [
        ("picture", static () => new Picture("ui/flag")),
        ("larger picture", static () => new Picture("ui/flag", 160, 90)),
        ("joined picture", static () => Joined()),
        ("photo that is too wide", static () => Photo("ui/wide")),
        ("figure", static () => new Figure("people/flag", "still")),
    ];

    private static readonly (string Name, Func<Node> Make, Action<Node> Change)[] changes =
    [
        Case("another picture", static () => new Picture("ui/flag"), static picture => picture.Source = "ui/red"),
        Case("another picture and its size", static () => new Picture("ui/flag"), static picture => picture.Show("ui/red")),
        Case("tint", static () => new Picture("ui/flag"), static picture => picture.Tint = 0xFF8080FF),
        Case("place", static () => new Picture("ui/flag"), static picture => picture.Y += 100),
        Case("size", static () => new Picture("ui/flag"), static picture => picture.Size *= 2),
        Case("mirrored", static () => new Picture("ui/flag"), static picture => picture.Scale = new Vector2(-1, 1)),
        Case("grey", static () => new Node { Children = { new Picture("ui/flag") } }, static node => node.IsGrey = true),
        Case("grey figure", static () => new Figure("people/flag", "still"), static figure => figure.IsGrey = true),
        Case("mirrored figure", static () => new Figure("people/flag", "still"), static figure => figure.Scale = new Vector2(-1, 1)),
        Case("another clip", static () => new Figure("people/flag", "still"), static figure => figure.Play("low")),
        Case("bar", static () => new Picture("ui/flag"), static picture => picture.FillAmount = 0.3f),
        Case("dial", static () => new Picture("ui/flag") { FillAmount = 0.3f }, static picture => picture.FillFrom = Fill.Clock),
        Case("another photo", static () => Photo("ui/flag"), static photo => photo.Show(Png("ui/red"))),
        Case("colour", static () => new Block(0xFFFF0000, 80, 60), static block => block.Color = 0xFF00FF00),
        Case("clipped", static () => Window(), static node => node.IsClipped = true),
        Case("round", static () => Window(isClipped: true), static node => node.CornerRadius = 30),
        Case("words", static () => new Label("One"), static label => label.Text = "Two words"),
        Case("look of words", static () => new Label("One"), static label => label.Look = TextLook.Default with { Size = 50, Color = 0xFFFF0000 }),
        Case("grey words", static () => new Label("One", TextLook.Default with { Color = 0xFFFF0000 }), static label => label.IsGrey = true),
        Case("side of words", static () => new Label("One", null, 300), static label => label.Align = 1),
        Case("letters shown", static () => new Label("One") { LettersShown = 1 }, static label => label.LettersShown = null),
        Case("order", static () => new Node { Children = { new Picture("ui/red"), new Picture("ui/flag") } }, static node => node.Children[0].Order = 1),
        Case("light", static () => Light(new(-50, 0)), static light => light.Holes = [new(new Vector2(50, 0), new Vector2(40, 40), 0)]),
        Case("place of a light", static () => Light(new(-50, 0)), static light => light.X += 60),
    ];

    // What something can be seen behind.
    private static readonly (string Name, Func<Node> Make)[] fronts =
    [
        ("picture with a notch", static () => new Picture("ui/notch", 800, 600)),
        ("picture with a notch above", static () => new Picture("ui/notch-above", 800, 600)),
        ("see-through picture", static () => new Picture("ui/flag", 800, 600) { Opacity = 0.5f }),
        ("see-through block", static () => new Block(0x80FF0000, 800, 600)),
        ("half a picture", static () => new Picture("ui/flag", 800, 600) { FillAmount = 0.5f }),
        ("round window", static () => Window(isClipped: true, size: 500, radius: 250)),
        ("turned window", static () => new Node { Rotation = 45, Children = { Window(isClipped: true, size: 400) } }),
        ("board", static () => new Block(0xFF00FF00, 800, 300, 40)),
    ];

    private static byte[] Flag => Rectangles(80, 60, Corners(0));

    public static TheoryData<string> Kinds => [.. kinds.Select(static kind => kind.Name)];

    public static TheoryData<string> Fronts => [.. fronts.Select(static front => front.Name)];

    public static TheoryData<string> Changes => [.. changes.Select(static change => change.Name)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void EachCornerOfAPictureIsWhereItBelongs(string kind)
    {
        Vector2[] corners = [Spot.TopLeft, Spot.TopRight, Spot.BottomLeft, Spot.BottomRight];
        foreach (var hasCard in (bool[])[false, true])
        {
            using var paper = new Paper(view with { HasCard = hasCard });
            foreach (var pivot in (Vector2[])[Spot.Center, Spot.TopLeft])
            {
                foreach (var (angle, width, height) in ((float, float, float)[])
                    [(0, 1, 1), (0, -1, 1), (0, 1, -1), (90, 1, 1), (0, 3, 2), (30, 1.5f, 1.5f), (30, -1, 1), (180, 0.6f, 0.6f)])
                {
                    var node = Array.Find(kinds, known => known.Name == kind).Make();
                    (node.Pivot, node.Rotation, node.Scale) = (pivot, angle, new Vector2(width, height));
                    Root.Children.Clear();
                    Root.Children.Add([new Block(0xFF000000, 1280, 720), new Node { X = 90, Y = -30, Children = { node } }]);
                    Settle(paper);
                    // Half way from the middle to each corner.
                    var places = corners.Select(corner => (Vector2.Lerp(Spot.Center, corner, 0.5f) - pivot) * node.Size);
                    Assert.Equal(colors, places.Select(place => At(paper, node.ToStage(place))));
                }
            }
        }
    }

    [Fact]
    public void WhatIsTakenBackLooksAsBefore()
    {
        using var paper = new Paper(view);
        var node = new Picture("ui/flag") { Opacity = 0.9f };
        Root.Children.Add([new Block(0xFF604020, 1280, 720), node, new Block(0xFF000000, 20, 100)]);
        Settle(paper);
        var before = paper.Pixels.Bytes;
        foreach (var (change, back) in ((Action, Action)[])
            [
                (static () => Root.IsGrey = true, static () => Root.IsGrey = false),
                (() => node.Opacity = 0.3f, () => node.Opacity = 0.9f),
                (() => node.IsActive = false, () => node.IsActive = true),
                (() => node.Order = 1, () => node.Order = 0),
                (() => node.Rotation = 20, () => node.Rotation = 0),
                (() => node.FillAmount = 0.4f, () => node.FillAmount = 1),
                (() => node.Tint = 0xFF00FF00, () => node.Tint = Pictures.NoTint),
                (() => node.Glow = new Glow { Strength = 1 }, () => node.Glow = null),
            ])
        {
            change();
            Settle(paper);
            Assert.NotEqual(0, Differences(before, paper.Pixels.Bytes));
            back();
            Settle(paper);
            Assert.Equal(0, Differences(before, paper.Pixels.Bytes));
        }
    }

    /// <summary>Pixels that were stretched while it grew are made anew.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    public void WhatHasGrownIsAsSharpAsWhatIsLarge(float zoom)
    {
        var look = TextLook.Default with { Size = 20, Outline = 0 };
        Compare(new Picture("ui/flag"), new Picture("ui/flag", 80 * zoom, 60 * zoom));
        Compare(new Figure("people/flag", "still"), new Picture("ui/flag", 80 * zoom, 60 * zoom));
        Compare(new Label("Ox", look), new Label("Ox", look with { Size = 20 * zoom }));

        void Compare(Node small, Node large) => Assert.Equal(0, Differences(Draw(large), Draw(small, zoom)));

        static byte[] Draw(Node node, float growth = 1)
        {
            using var paper = new Paper(view);
            Root.Children.Clear();
            Root.Children.Add([new Block(0xFF000000, 1280, 720), node]);
            Settle(paper);
            node.Zoom = growth;
            Settle(paper);
            return paper.Pixels.Bytes;
        }
    }

    /// <summary>A long evening leads through many scenes.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PixelsAreKeptAsLongAsScenesAskForThem(bool isAsked)
    {
        var (size, figure) = (new SKSizeI(80, 60), FigureSource.Get("people/flag")!);
        for (var scene = 0; scene < 3; scene++)
        {
            if (scene == 0 || isAsked)
            {
                Pictures.Render("ui/flag", size, 1);
                figure.Images(1);
            }
            // Every scene asks for something else, too.
            Pictures.Render("ui/red", size, 1);
            figure.Images(2);
            Pictures.NextScene();
        }
        Assert.Equal((isAsked, isAsked), (Pictures.Has("ui/flag", size, isGrey: false, Pictures.NoTint), figure.Has(1)));
    }

    /// <summary>Otherwise its first frame would have to make them.</summary>
    [Fact]
    public void ASceneOpensWithItsPictures()
    {
        // So large that it takes a while.
        var load = Scenes.Load(1, ["ui/flag"], zoom: 20);
        Assert.True(SpinWait.SpinUntil(() => load.IsOver, TimeSpan.FromSeconds(20)));
        Assert.True(Pictures.Has("ui/flag", new SKSizeI(1600, 1200), isGrey: false, Pictures.NoTint));
    }

    /// <summary>Each frame begins on another sheet there, with whatever was on it.</summary>
    [Fact]
    public void AGraphicsCardDrawsAllWhereALittleHasChanged()
    {
        using var paper = new Paper(view with { HasCard = true });
        var picture = Root.AddChild(new Picture("ui/flag"));
        paper.Draw();
        picture.X = 200;
        paper.Pixels.Erase(SKColors.White);
        paper.Draw();
        Assert.NotEqual(SKColors.White, paper.Pixels.GetPixel(10, 10));
    }

    /// <summary>What the mouse is over comes a little nearer: its own colours, not only the rim, reach beyond its edge.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void WhatLightsUpGrows(string kind)
    {
        foreach (var hasCard in (bool[])[false, true])
        {
            using var paper = new Paper(new View(1280, 720, hasCard));
            var node = Array.Find(kinds, known => known.Name == kind).Make();
            node.Glow = new Glow { Strength = 1 };
            Root.Children.Clear();
            Root.Children.Add([new Block(0xFF000000, 1280, 720), node]);
            Settle(paper);
            Assert.Equal(SKColors.Lime, At(paper, new Vector2((node.Width / 2) + 1, 10)));
        }
    }

    [Theory]
    [MemberData(nameof(Changes))]
    public void WhatHasChangedLooksAsIfItHadAlwaysBeenSo(string name)
    {
        var (_, make, change) = Array.Find(changes, known => known.Name == name);
        var expected = Draw(hasCard: false, isEarly: true);
        Assert.Equal(0, Differences(expected, Draw(hasCard: false, isEarly: false)));
        Assert.Equal(0, Differences(expected, Draw(hasCard: true, isEarly: true)));
        Assert.Equal(0, Differences(expected, Draw(hasCard: true, isEarly: false)));

        byte[] Draw(bool hasCard, bool isEarly)
        {
            App.Start();
            using var paper = new Paper(view with { HasCard = hasCard });
            var node = make();
            if (isEarly) change(node);
            Root.Children.Add([new Block(0xFF604020, 1280, 720), node]);
            Settle(paper);
            if (isEarly) return paper.Pixels.Bytes;
            var before = paper.Pixels.Bytes;
            change(node);
            Settle(paper);
            Assert.NotEqual(before, paper.Pixels.Bytes);
            return paper.Pixels.Bytes;
        }
    }

    /// <summary>The processor leaves out what nobody can see, and no more.</summary>
    [Theory]
    [MemberData(nameof(Fronts))]
    public void WhatMovesBehindIsSeenWhereItCanBe(string front)
    {
        var (kept, whole) = (Play(hasCard: false), Play(hasCard: false, isAnew: true));
        Compare(kept);
        Compare(Play(hasCard: true));
        // It is seen on its way, and all looks as before when it has gone.
        Assert.Contains(kept, frame => Differences(frame, kept[0]) > 9);
        Assert.InRange(Differences(kept[^1], kept[0]), 0, 9);

        // A pixel of a turned edge may come out otherwise where only a part is drawn.
        void Compare(List<byte[]> frames) => Assert.All(frames.Zip(whole, Differences), static differences => Assert.InRange(differences, 0, 9));

        List<byte[]> Play(bool hasCard, bool isAnew = false)
        {
            App.Start();
            var window = new View(320, 180, hasCard);
            using var paper = new Paper(window);
            var mover = new Block(0xFFFFFFFF, 200, 200);
            Root.Children.Add([new Block(0xFF000000, 1280, 720), mover, Array.Find(fronts, known => known.Name == front).Make()]);
            Settle(paper);
            var frames = new List<byte[]>();
            foreach (var (x, y) in ((int, int)[])[(900, 0), (0, 0), (280, 0), (280, -180), (0, -180), (-280, -180), (-400, 0), (280, 180), (900, 0)])
            {
                mover.Position = new Vector2(x, y);
                Settle(paper, 2);
                frames.Add(isAnew ? DrawAnew(window) : paper.Pixels.Bytes);
            }
            return frames;
        }

        // On new paper nothing is left out.
        static byte[] DrawAnew(View window)
        {
            using var paper = new Paper(window);
            paper.Draw();
            return paper.Pixels.Bytes;
        }
    }

    [Theory]
    [InlineData(300, 200)]
    [InlineData(300, 60)]
    [InlineData(80, 200)]
    public void APanelKeepsItsEdgesWhereItIsStretched(int width, int height)
    {
        using var paper = new Paper(new View(1280, 720));
        Root.AddChild(new Picture("ui/frame", width, height) { Position = new Vector2(width, -height) / 2 });
        Settle(paper);
        // Its top left corner lies in the middle of the window. Between its edges it is white, with a blue line half way down.
        var across = Enumerable.Range(0, 1280).Where(x => paper.Pixels.GetPixel(x, 380) == SKColors.White).ToArray();
        var down = Enumerable.Range(0, 720).Where(y => paper.Pixels.GetPixel(660, y) == SKColors.White).ToArray();
        Assert.Equal((640 + 8, 640 + width - 24, 360 + 16, 360 + height - 4), (across[0], across[^1] + 1, down[0], down[^1] + 1));
        Assert.Equal(SKColors.Blue, paper.Pixels.GetPixel(660, (down[0] + down[^1]) / 2));
    }

    [Fact]
    public void APictureKeepsItsShape()
    {
        var picture = new Picture("ui/flag");
        Assert.Equal(new Vector2(40, 30), picture.Within(40, 100).Size);
        Assert.Equal(new Vector2(80, 60), picture.Within(300, 60).Size);
        picture.Show("ui/red");
        Assert.Equal(new Vector2(40, 30), picture.Size);
    }

    private static void Settle(Paper paper, int frames = 12)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            App.Step(1 / 60f);
            paper.Draw(waits: true);
        }
    }

    private static (string Name, Func<Node> Make, Action<Node> Change) Case<T>(string name, Func<T> make, Action<T> change) where T : Node =>
        (name, make, node => change((T)node));

    private static Node Window(bool isClipped = false, float size = 60, float radius = 0) =>
        new() { Size = new Vector2(size), IsClipped = isClipped, CornerRadius = radius, Children = { new Picture("ui/flag", 3 * size, 3 * size) } };

    private static (SKColor Color, SKRect Place)[] Corners(float left) =>
        [.. colors.Select((color, i) => (color, SKRect.Create(left + (i % 2 * 40), i / 2 * 30, 40, 30)))];

    private static Picture Joined()
    {
        Pictures.Join("joined", new Vector2(160, 120), 2, [new Picture("ui/flag") { Pivot = Spot.BottomLeft, Position = new Vector2(-40, -30) }]);
        return new Picture("joined");
    }

    private static Spotlight Light(Vector2 place) => new(0xA0000000, 6) { Size = new Vector2(1280, 720), Holes = [new(place, new Vector2(40, 40), 0)] };

    private static Photo Photo(string picture)
    {
        var photo = new Photo(80, 60);
        Assert.True(photo.Show(Png(picture)));
        return photo;
    }

    private static byte[] Png(string picture)
    {
        var size = Pictures.Size(picture);
        return Pictures.Render(picture, new SKSizeI((int)size.X, (int)size.Y), 1).Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
