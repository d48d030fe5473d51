using System.Reflection;
using System.Text;
using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

/// <summary>
/// What pops up from nothing or flies towards the player is drawn at any size, and the next scene comes all the same.
/// When it has gone, its pixels have, too.
/// </summary>
public sealed class AnySizeTest() : DrawingTest(
    ("ui/star.picture", TestPack.Drawing(60, 60)),
    ("ui/board.picture", TestPack.Drawing(120, 100)),
    ("ui/bubble.picture", TestPack.Drawing(100, 96)),
    ("art/ui/slices.json", Encoding.UTF8.GetBytes(Slices)),
    ("people/cook.figure", Encoding.UTF8.GetBytes(Cook)),
    ("people/cook#body.picture", TestPack.Drawing(100, 200)),
    ("people/cook#hand.picture", TestPack.Drawing(30, 40, 70, 80)))
{
    private const string Slices = """{ "board": [20, 20, 20, 24], "bubble": [56, 32, 32, 48] }""";
    private const string Cook = """
        {
          "size": [100, 200],
          "parts": [
            { "name": "body", "parent": "", "pivot": [50, 100], "box": [0, 0, 100, 200] },
            { "name": "hand", "parent": "body", "pivot": [80, 90], "box": [70, 80, 30, 40] }
          ],
          "clips": {
            "wave": { "length": 0.4, "loop": true, "parts": { "hand": { "rotation": [[0, 0], [0.2, 90], [0.4, 0]] } } },
            "fetch": { "length": 1, "parts": { "hand": { "x": [[0, -200], [0.1, 0], [1, 1]] } } },
            "point": { "length": 1, "parts": { "hand": { "x": [[0, -200], [1, -200]] } } },
            "turn": { "length": 1, "parts": { "hand": { "x": [[0, -200]], "rotation": [[0, 90]] } } },
            "squash": { "length": 1, "parts": { "body": { "scaleY": [[0, 0.5]] } } }
          }
        }
        """;

    private static readonly View view = new(640, 360);

    private static readonly (string Name, Func<Node> Make)[] kinds =
    [
        ("plain", static () => new Picture("ui/star")),
        ("stretched", static () => new Picture("ui/board", 300, 90)),
        ("stretched, with one large corner", static () => new Picture("ui/bubble", 150, 110)),
        ("tinted", static () => new Picture("ui/board", 300, 90) { Tint = 0xFF80C0FF }),
        ("dyed", static () => new Picture("ui/star", 300, 200) { Dye = 0x80C0FF }),
        ("grey", static () => new Picture("ui/board", 500, 400) { IsGrey = true }),
        ("partly filled", static () => new Picture("ui/board", 300, 90) { FillAmount = 0.4f, FillFrom = Fill.Clock }),
        ("clipped", static () => new Node("Window")
        {
            Size = new Vector2(200, 200), IsClipped = true, CornerRadius = 30, Children = { new Picture("ui/board", 500, 400) },
        }),
        ("missing", static () => new Picture("ui/there-is-none", 100, 100)),
        ("text", static () => new Label("Enjoy your meal!", null, 200, 80)),
        ("text that writes itself", static () => new Label("Enjoy your meal!") { LettersShown = 6.5f }),
        ("figure", static () => new Figure("people/cook", "wave")),
        ("missing figure", static () => new Figure("people/nobody", "wave")),
        ("block", static () => new Block(0xFF00FF00, 200, 100, 20)),
        ("light", static () => new Spotlight(0xA0000000, 20) { Size = new Vector2(1280, 720), Holes = [new(Vector2.Zero, new Vector2(90, 90), 45)] }),
        ("sparks", static () => new Particles(new ParticleLook("ui/star") { Burst = 5 })),
        ("lit up", static () => new Picture("ui/board", 300, 90) { Glow = new Glow { Strength = 1 } }),
    ];

    public static TheoryData<string> Kinds => [.. kinds.Select(static kind => kind.Name)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void EverySizeCanBeDrawn(string kind)
    {
        // What fails on the workshop's thread is only told in the log.
        var lines = new List<string>();
        (Safely.Strict, Log.Output) = (false, lines.Add);
        Log.Forget();
        foreach (var hasCard in new[] { false, true })
        {
            using var paper = new Paper(view with { HasCard = hasCard });
            var node = Root.AddChild(Array.Find(kinds, known => known.Name == kind).Make());
            foreach (var zoom in new[] { 0, 1e-7f, 0.0005f, 0.003f, 0.005f, 0.01f, 0.3f, 1, 9, 5000, float.PositiveInfinity, float.NaN })
            {
                foreach (var size in new[] { new Vector2(zoom), new Vector2(-zoom, 1) })
                {
                    node.Scale = size;
                    // Pixels are made anew when it has settled.
                    for (var frame = 0; frame < 3; frame++)
                    {
                        App.Step(1 / 60f);
                        paper.Draw();
                    }
                }
            }
            SpinWait.SpinUntil(static () => !Workshop.IsBusy);
            node.DestroyNow();
            Assert.Empty(PixelsOf(node, []));
            // What was kept for one scene goes with the next but one.
            for (var scene = 0; scene < 3; scene++) Pictures.NextScene();
        }
        Assert.DoesNotContain(lines, static line => line.Contains("   at ", StringComparison.Ordinal));
    }

    /// <summary>A dial dips to nearly nothing and is back at once: it isn't drawn from the few pixels that it had there.</summary>
    [Fact]
    public void WhatPopsBackFromNearlyNothingIsSharp()
    {
        using var paper = new Paper(view);
        var node = Root.AddChild(new Picture("ui/star"));
        foreach (var zoom in new[] { 1, 1, 1, 0.5f, 0.102f, 0.1f, 0.101f, 0.4f, 0.8f })
        {
            node.Zoom = zoom;
            App.Step(1 / 60f);
            paper.Draw();
        }
        // It is round: its box has empty corners.
        Assert.Equal(SKColors.Orange, paper.Pixels.GetPixel(320, 180));
        Assert.NotEqual(SKColors.Orange, paper.Pixels.GetPixel(310, 170));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFigureThatHasBecomeLargerIsSharp(bool hasCard)
    {
        using var paper = new Paper(view with { HasCard = hasCard });
        var cook = Root.AddChild(new Figure("people/cook", "wave"));
        for (var frame = 0; frame < 9; frame++)
        {
            if (frame == 3) cook.Zoom = 8;
            App.Step(1 / 60f);
            paper.Draw(waits: true);
        }
        // Where its round body begins: the ground, the body, and hardly anything between them.
        var colors = Enumerable.Range(100, 80).Select(x => paper.Pixels.GetPixel(x, 10)).Distinct().ToList();
        Assert.Equal(SKColors.Orange, colors[^1]);
        Assert.InRange(colors.Count, 2, 4);
    }

    [Theory]
    [InlineData("tinted", 0xFF807C00)]
    [InlineData("dyed", 0xFF80C0FF)]
    [InlineData("dyed", 0xFF80C0FF, 6)]
    [InlineData("grey", 0xFFAAAAAA)]
    public void WhatIsColouredHasItsColour(string kind, uint color, int larger = 1)
    {
        using var paper = new Paper(new View(640 * larger, 360 * larger));
        Root.AddChild(Array.Find(kinds, known => known.Name == kind).Make());
        App.Step(1 / 60f);
        paper.Draw();
        Assert.Equal(new SKColor(color), paper.Pixels.GetPixel(320 * larger, 180 * larger));
    }

    /// <summary>A graphics card draws its parts one by one: no part shines through another, and none stays dark.</summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(1, 1)]
    public void AFigureFadesAndLightsUpAsAWhole(float opacity, float light)
    {
        Root.Children.Add(
        [
            new Block(0xFF000000, 640, 360),
            new Figure("people/cook", "wave") { Opacity = opacity, Glow = new Glow { Strength = light } },
            new Block(0xFF808080, 20, 20) { X = 200 },
        ]);
        App.Step(1 / 60f);
        var colors = ((bool[])[false, true]).SelectMany(hasCard =>
        {
            using var paper = new Paper(view with { HasCard = hasCard });
            paper.Draw();
            // What is drawn after it neither fades nor lights up.
            Assert.Equal(SKColors.Gray, At(paper, new Vector2(200, 0)));
            // The body alone, and with the hand before it.
            return (SKColor[])[paper.Pixels.GetPixel(310, 180), paper.Pixels.GetPixel(337, 180)];
        });
        Assert.DoesNotContain(Assert.Single(colors.Distinct()), new[] { SKColors.Orange, SKColors.Black });
    }

    /// <summary>The soft rim follows what moves.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NoLightStaysWhereAHandWas(bool hasCard)
    {
        using var paper = new Paper(view with { HasCard = hasCard });
        Root.Children.Add([new Block(0xFF000000, 640, 360), new Figure("people/cook", "fetch") { Reach = 200, Glow = new Glow { Strength = 1 } }]);
        var colors = Enumerable.Range(0, 30).Select(_ =>
        {
            App.Step(1 / 60f);
            // Where the processor draws, a figure's next look is made on another thread.
            paper.Draw(waits: true);
            return paper.Pixels.GetPixel(236, 180);
        }).ToArray();
        Assert.NotEqual(SKColors.Black, colors[0]);
        Assert.Equal(SKColors.Black, colors[^1]);
    }

    [Fact]
    public void AFigureThatIsSquashedIsAsWideAsBefore()
    {
        using var paper = new Paper(view);
        Root.AddChild(new Figure("people/cook", "squash"));
        App.Step(1 / 60f);
        paper.Draw();
        Assert.Equal((SKColors.Orange, false), (paper.Pixels.GetPixel(300, 180), paper.Pixels.GetPixel(320, 145) == SKColors.Orange));
    }

    [Fact]
    public void AHandTurnsAsAClockDoes()
    {
        using var paper = new Paper(view);
        Root.AddChild(new Figure("people/cook", "turn") { Reach = 200 });
        App.Step(1 / 60f);
        paper.Draw();
        Assert.Equal(SKColors.Orange, paper.Pixels.GetPixel(225, 177));
    }

    /// <summary>The look between two clips is made on another thread, too. Nobody stays in it, not even a figure that is frozen on the way.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void AFigureTurnsFromOneClipToAnother(float speed)
    {
        using var paper = new Paper(view);
        var cook = Root.AddChild(new Figure("people/cook", "wave") { Reach = 200 });
        var hands = Enumerable.Range(0, 20).Select(frame =>
        {
            if (frame == 5)
            {
                cook.Play("point");
                cook.Speed = speed;
            }
            App.Step(1 / 60f);
            paper.Draw(waits: true);
            // Half way, and where it points.
            return Array.FindIndex([285, 237], x => paper.Pixels.GetPixel(x, 180) == SKColors.Orange);
        });
        Assert.Equal([-1, 0, 1], hands.Distinct());
    }

    /// <summary>Another thread may be reading right then: what it finds is no longer so.</summary>
    [Fact]
    public void WhatWasReadWhileAPackOpenedIsReadAgain()
    {
        foreach (var isThere in (Func<bool>[])
            [
                static () => Pictures.Exists("ui/board"),
                static () => Silhouette.Covers("ui/board", new Vector2(50, 0)),
                static () => FigureSource.Get("people/cook") is not null,
            ])
        {
            Resources.Close("test");
            Log.Forget();
            // It opens when something has just been missed.
            Log.Output = line =>
            {
                if (line.StartsWith("no ", StringComparison.Ordinal)) Resources.Open("test", Pack);
            };
            isThere();
            Assert.True(isThere());
        }
    }

    // A popup that has gone is still known as the last of its kind: with its pixels it would fill the memory.
    private static IEnumerable<SKImage> PixelsOf(object thing, HashSet<object> known)
    {
        if (thing is SKImage image) return [image];
        if (thing is not (System.Collections.IList or NodeList or Node or Glow or FigureFrames.Frame) || !known.Add(thing)) return [];
        var parts = thing is System.Collections.IList list ? list.Cast<object?>() : Fields(thing.GetType()).Select(field => field.GetValue(thing));
        return parts.OfType<object>().SelectMany(part => PixelsOf(part, known));
    }

    private static IEnumerable<FieldInfo> Fields(Type? type) =>
        type is null
            ? []
            : type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Concat(Fields(type.BaseType));
}
