using System.Text;
using SkiaSharp;
using Zestova.Engine.Tests.Drawing;

namespace Zestova.Engine.Tests.Figures;

/// <summary>Clips move the parts of a figure, and each part takes along what hangs on it.</summary>
public sealed class FigureTest() : DrawingTest(
    ("people/cook.figure", Encoding.UTF8.GetBytes(Cook)),
    Part("body", SKColors.Red, SKRect.Create(40, 20, 20, 80)),
    Part("arm", SKColors.Lime, SKRect.Create(50, 50, 50, 10)),
    Part("spoon", SKColors.Blue, SKRect.Create(90, 30, 10, 30)),
    Part("smile", SKColors.White, SKRect.Create(42, 22, 16, 16)),
    Part("tears", SKColors.Cyan, SKRect.Create(42, 22, 16, 16)))
{
    // The cook has a spoon in his hand, and two faces.
    private const string Cook = """
        {
          "size": [100, 100],
          "parts": [
            { "name": "body", "parent": "", "pivot": [50, 100], "box": [40, 20, 20, 80] },
            { "name": "arm", "parent": "body", "pivot": [50, 55], "box": [50, 50, 50, 10] },
            { "name": "spoon", "parent": "arm", "pivot": [95, 55], "box": [90, 30, 10, 30] },
            { "name": "smile", "parent": "body", "pivot": [50, 30], "box": [42, 22, 16, 16] },
            { "name": "tears", "parent": "body", "pivot": [50, 30], "box": [42, 22, 16, 16] }
          ],
          "clips": {
            "stir": {
              "length": 1, "loop": true, "events": [[0.25, "clink"]],
              "parts": { "arm": { "rotation": [[0, 0], [0.5, 90], [1, 0]] }, "tears": { "opacity": [[0, 0]] } }
            },
            "fall": { "length": 1, "events": [[0.5, "thud"], [1, "oh"]], "parts": { "body": { "rotation": [[0, 0], [0.8, 90]] } } },
            "sad": { "length": 1, "parts": { "arm": { "rotation": [[0, -90]] }, "smile": { "opacity": [[0, 0]] }, "tears": { "opacity": [[0, 1]] } } },
            "vanish": { "length": 1, "parts": { "arm": { "rotation": [[0, -90]] }, "spoon": { "opacity": [[0, 0.5]] } } }
          }
        }
        """;

    private static readonly View view = new(640, 360);

    [Theory]
    [InlineData("fall", 1, "0.5 thud, 1 oh, 1 fall")]
    [InlineData("fall", 2, "0.25 thud, 0.5 oh, 0.5 fall")]
    [InlineData("stir", 1, "0.25 clink, 1.25 clink, 2.25 clink")]
    [InlineData("stir", 3, "0.125 clink, 0.5 clink, 0.75 clink, 1.125 clink, 1.5 clink, 1.75 clink, 2.125 clink, 2.5 clink")]
    [InlineData("stir", 0, "")]
    public void AClipTellsWhatHappensAndWhenItIsOver(string clip, float speed, string expected) =>
        Assert.Equal(expected, Heard(cook => cook.Play(clip), speed));

    [Fact]
    public void AClipCanBeStretchedRepeatedOrPlayedOnce()
    {
        Assert.Equal("1 thud, 2 oh, 2 fall", Heard(static cook => cook.Play("fall", seconds: 2)));
        Assert.Equal("0.5 thud, 1 oh, 1.5 thud, 2 oh, 2.5 thud", Heard(static cook => cook.Play("fall", loop: true)));
        Assert.Equal("0.25 clink, 1 stir", Heard(static cook => cook.Play("stir", loop: false)));
    }

    [Fact]
    public void AClipThatIsBrokenOffNeverEnds()
    {
        var ended = new List<string>();
        var cook = Root.AddChild(new Figure("people/cook", "fall"));
        cook.Happened += _ => cook.Play("sad");
        cook.Ended += ended.Add;
        App.Step(1.2f);
        App.Step(0.5f);
        Assert.Empty(ended);
        App.Step(0.6f);
        Assert.Equal(["sad"], ended);
    }

    [Fact]
    public void AMissingClipLeavesTheFigureAsItIs()
    {
        var cook = Root.AddChild(new Figure("people/cook", "stir"));
        cook.Play("juggle");
        Assert.Equal("stir", cook.Clip);
    }

    /// <summary>Others wait for the end of a clip, or put something beside a part.</summary>
    [Fact]
    public void AFigureTellsHowLongAClipTakesAndHowHighAPartHangs()
    {
        var cook = new Figure("people/cook");
        Assert.Equal((1, 0), (cook.LengthOf("stir"), cook.LengthOf("juggle")));
        Assert.Equal(45, cook.HeightOf("arm"));
    }

    /// <summary>The place of the spoon is counted from the middle of the figure, y up.</summary>
    [Theory]
    [InlineData("stir", 0, 45, 5)]
    [InlineData("stir", 0.25f, 39, -30)]
    [InlineData("stir", 0.5f, 10, -50)]
    [InlineData("fall", 1, 55, -95)]
    public void TheSpoonGoesWhereArmAndBodyTakeIt(string clip, float time, float x, float y)
    {
        foreach (var hasCard in (bool[])[false, true])
        {
            using var paper = new Paper(view with { HasCard = hasCard });
            Root.Children.Clear();
            Root.Children.Add([new Block(0xFF000000, 1280, 720), new Figure("people/cook", clip)]);
            App.Step(time);
            paper.Draw();
            Assert.Equal(SKColors.Blue, At(paper, new Vector2(x, y)));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFigureCanWearTheFaceOfAnotherClip(bool hasCard)
    {
        using var paper = new Paper(view with { HasCard = hasCard });
        var cook = Root.AddChild(new Figure("people/cook"));
        cook.Play("stir", face: "sad");
        App.Step(0.5f);
        paper.Draw();
        // The spoon is where it is without that face, too.
        Assert.Equal((SKColors.Cyan, SKColors.Blue), (At(paper, new Vector2(0, 20)), At(paper, new Vector2(10, -50))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APartCanBeHalfThere(bool hasCard)
    {
        using var paper = new Paper(view with { HasCard = hasCard });
        Root.Children.Add([new Block(0xFF000000, 1280, 720), new Figure("people/cook", "vanish")]);
        paper.Draw();
        Assert.InRange(At(paper, new Vector2(-20, 40)).Blue, 126, 129);
    }

    [Fact]
    public void OneFaceNeverShinesThroughAnother()
    {
        using var paper = new Paper(view);
        var cook = Root.AddChild(new Figure("people/cook", "stir"));
        paper.Draw();
        var faces = new List<SKColor> { At(paper, new Vector2(0, 20)) };
        cook.Play("sad");
        for (var frame = 0; frame < 20; frame++)
        {
            App.Step(1 / 60f);
            paper.Draw(waits: true);
            faces.Add(At(paper, new Vector2(0, 20)));
        }
        Assert.Equal([SKColors.White, SKColors.Cyan], faces.Distinct());
    }

    /// <summary>A pan that has been emptied never looks full, and nobody walks backwards.</summary>
    [Fact]
    public void ACutAndATurnAreSeenAtOnce()
    {
        using var paper = new Paper(view);
        var cook = Root.AddChild(new Figure("people/cook", "stir"));
        paper.Draw();
        cook.Play("sad", isCut: true);
        paper.Draw();
        Assert.Equal((SKColors.Cyan, SKColors.Blue), (At(paper, new Vector2(0, 20)), At(paper, new Vector2(-10, 40))));
        cook.Scale = new Vector2(-1, 1);
        paper.Draw();
        Assert.Equal(SKColors.Blue, At(paper, new Vector2(10, 40)));
    }

    /// <summary>The processor shows twenty looks a second and keeps them, a graphics card draws each frame anew.</summary>
    [Theory]
    [InlineData("stir")]
    [InlineData("fall")]
    public void AFigureMovesAlikeHoweverItIsDrawn(string clip)
    {
        // The edges of what is turned may differ.
        Assert.All(Play(hasCard: false).Zip(Play(hasCard: true), Differences), static differences => Assert.InRange(differences, 0, 100));

        List<byte[]> Play(bool hasCard)
        {
            App.Start();
            using var paper = new Paper(new View(320, 180, hasCard));
            Root.Children.Add([new Block(0xFF000000, 1280, 720), new Figure("people/cook", clip) { Zoom = 4, Y = 100 }]);
            var frames = new List<byte[]>();
            for (var frame = 0; frame < 24; frame++)
            {
                // Just past the moment of the next look.
                App.Step(0.0501f);
                // The look that is missing in the first drawing is there for the second.
                for (var i = 0; i < 2; i++) paper.Draw(waits: true);
                // Until then it is stretched.
                if (frame > 2) frames.Add(paper.Pixels.Bytes);
            }
            return frames;
        }
    }

    // What the cook tells in two and a half seconds, and when.
    private static string Heard(Action<Figure> play, float speed = 1)
    {
        var (heard, now) = (new List<string>(), 0f);
        var cook = Root.AddChild(new Figure("people/cook") { Speed = speed });
        cook.Happened += Hear;
        cook.Ended += Hear;
        play(cook);
        while (now < 2.5f)
        {
            now += 0.125f;
            App.Step(0.125f);
        }
        return string.Join(", ", heard);

        void Hear(string what) => heard.Add(FormattableString.Invariant($"{now} {what}"));
    }

    private static (string Name, byte[] Bytes) Part(string name, SKColor color, SKRect place) =>
        ($"people/cook#{name}.picture", Rectangles(100, 100, (color, place)));
}
