using System.Globalization;
using System.Text;
using SkiaSharp;
using Zestova.Engine.Tests.Drawing;

namespace Zestova.Engine.Tests.Figures;

/// <summary>A cook with a spoon in his hand, which hangs on his arm, and with two faces.</summary>
public sealed class FigureTest() : PackTest(
    ("people/cook.figure", Encoding.UTF8.GetBytes(Cook)),
    Part("body", SKColors.Red, SKRect.Create(40, 20, 20, 80)),
    Part("arm", SKColors.Lime, SKRect.Create(50, 50, 50, 10)),
    Part("spoon", SKColors.Blue, SKRect.Create(90, 30, 10, 30)),
    Part("smile", SKColors.White, SKRect.Create(42, 22, 16, 16)),
    Part("tears", SKColors.Cyan, SKRect.Create(42, 22, 16, 16)))
{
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

    /// <summary>Steps are heard, and whoever waits for the end of a clip goes on.</summary>
    [Theory]
    [InlineData("fall", "0.5 thud, 1 oh, 1 fall")]
    [InlineData("fall", "0.25 thud, 0.5 oh, 0.5 fall", null, 0, 2)]
    [InlineData("fall", "1 thud, 2 oh, 2 fall", null, 2)]
    [InlineData("fall", "0.5 thud, 1 oh, 1.5 thud, 2 oh, 2.5 thud", true)]
    [InlineData("stir", "0.25 clink, 1.25 clink, 2.25 clink")]
    [InlineData("stir", "0.125 clink, 0.5 clink, 0.75 clink, 1.125 clink, 1.5 clink, 1.75 clink, 2.125 clink, 2.5 clink", null, 0, 3)]
    [InlineData("stir", "0.25 clink, 1 stir", false)]
    [InlineData("stir", "", null, 0, 0)]
    public void AClipTellsWhatHappens(string clip, string expected, bool? loop = null, float seconds = 0, float speed = 1)
    {
        var (heard, now) = (new List<string>(), 0f);
        var figure = Root.AddChild(new Figure("people/cook") { Speed = speed });
        figure.Happened += Hear;
        figure.Ended += Hear;
        figure.Play(clip, loop, seconds: seconds);
        while (now < 2.5f)
        {
            now += 0.125f;
            App.Step(0.125f);
        }
        Assert.Equal(expected, string.Join(", ", heard));

        void Hear(string what) => heard.Add(string.Create(CultureInfo.InvariantCulture, $"{now} {what}"));
    }

    /// <summary>Whoever turns to something else on the way hears no more of it.</summary>
    [Fact]
    public void WhatIsBrokenOffNeverEnds()
    {
        var heard = new List<string>();
        var cook = Root.AddChild(new Figure("people/cook", "fall"));
        cook.Happened += _ => cook.Play("sad");
        cook.Ended += heard.Add;
        App.Step(1.2f);
        App.Step(0.5f);
        Assert.Empty(heard);
        App.Step(0.6f);
        Assert.Equal(["sad"], heard);
        cook.Play("juggle");
        Assert.Equal("sad", cook.Clip);
        Assert.Equal((1, 0, 45), (cook.LengthOf("stir"), cook.LengthOf("none"), cook.HeightOf("arm")));
    }

    /// <summary>The spoon and the face are looked at, in the figure's own units.</summary>
    [Theory]
    [InlineData("stir", null, 0, 95, 45, 50, 30, false)]
    [InlineData("stir", null, 0.25f, 89, 80, 50, 30, false)]
    [InlineData("stir", null, 0.5f, 60, 100, 50, 30, false)]
    [InlineData("stir", "sad", 0.5f, 60, 100, 50, 30, true)]
    [InlineData("fall", null, 1, 105, 145, 120, 100, true)]
    public void EachPartMovesWithTheOneItHangsOn(string clip, string? worn, float time, float spoonX, float spoonY, float faceX, float faceY, bool isCrying)
    {
        foreach (var hasCard in (bool[])[false, true])
        {
            using var paper = new Paper(view with { HasCard = hasCard });
            Root.Children.Clear();
            var cook = new Figure("people/cook");
            Root.Children.Add([new Block(0xFF000000, 1280, 720), cook]);
            cook.Play(clip, face: worn);
            App.Step(time);
            paper.Draw();
            Assert.Equal(
                (SKColors.Blue, isCrying ? SKColors.Cyan : SKColors.White),
                (At(paper, new Vector2(spoonX - 50, 50 - spoonY)), At(paper, new Vector2(faceX - 50, 50 - faceY))));
        }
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
        cook.Play("sad");
        var faces = Enumerable.Range(0, 20).Select(_ =>
        {
            App.Step(1 / 60f);
            paper.Draw(waits: true);
            return At(paper, new Vector2(0, 20));
        });
        Assert.Equal([SKColors.White, SKColors.Cyan], faces.Distinct());
    }

    /// <summary>An empty pan isn't full for another moment, and nobody walks backwards.</summary>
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

    /// <summary>The processor draws only what has changed, and keeps each look.</summary>
    [Theory]
    [InlineData("stir")]
    [InlineData("fall")]
    public void AFigureMovesAlikeHoweverItIsDrawn(string clip)
    {
        var (kept, whole) = (Play(hasCard: false), Play(hasCard: true));
        for (var frame = 0; frame < kept.Count; frame++)
        {
            Assert.InRange(Apart(kept[frame], whole[frame]), 0, 100);
        }

        List<byte[]> Play(bool hasCard)
        {
            App.Start();
            using var paper = new Paper(new View(320, 180, hasCard));
            Root.Children.Add([new Block(0xFF000000, 1280, 720), new Figure("people/cook", clip) { Zoom = 4, Y = 100 }]);
            var frames = new List<byte[]>();
            for (var frame = 0; frame < 24; frame++)
            {
                App.Step(0.0501f);
                // The look that the first one asks for is there for the second.
                for (var i = 0; i < 2; i++) paper.Draw(waits: true);
                if (frame > 2) frames.Add(paper.Pixels.Bytes);
            }
            return frames;
        }
    }

    private static (string Name, byte[] Bytes) Part(string name, SKColor color, SKRect place) =>
        ($"people/cook#{name}.picture", Drawing(100, 100, (color, place)));
}
