using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

/// <summary>Drawing only what changed must end in the same picture as drawing everything.</summary>
public sealed class RendererTest : DrawingTest
{
    private static readonly View view = new(640, 360);

    [Fact]
    public void DrawingTheChangesGivesTheSamePictureAsDrawingAll()
    {
        Assert.All(Play(hasCard: true).Zip(Play(hasCard: false), Differences), static differences => Assert.Equal(0, differences));
    }

    /// <summary>A light that spreads far is seen whole, so is the trail of what flies fast, and nothing of them stays behind.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ParticlesAreDrawnWholeAndGoWhole(bool isTrail)
    {
        var look = isTrail
            ? new ParticleLook("light") { RatePerUnit = 0.05f, Duration = 0.3f, Life = (0.2f, 0.2f), Speed = (0, 0), Scale = (0.2f, 0.2f), StaysBehind = true }
            : new ParticleLook("light") { Burst = 1, Life = (0.5f, 0.5f), Speed = (0, 0), Scale = (0.5f, 6) };
        var lights = ((bool[])[true, false]).Select(hasCard =>
        {
            App.Start();
            var source = new Particles(look);
            Root.Children.Add([new Block(0xFF000000, 1280, 720), source]);
            if (isTrail) source.MoveTo(new Vector2(500, 0), 0.3f);
            using var paper = new Paper(view with { HasCard = hasCard });
            return Enumerable.Range(0, 40).Select(_ =>
            {
                App.Step(1 / 60f);
                paper.Draw();
                return Enumerable.Range(0, view.PixelWidth).Count(x => paper.Pixels.GetPixel(x, view.PixelHeight / 2).WithAlpha(0) != SKColor.Empty);
            }).ToArray();
        }).ToArray();
        Assert.True(lights[0].Max() > 50);
        Assert.Equal(0, lights[0][^1]);
        Assert.Equal(lights[0], lights[1]);
    }

    /// <summary>What is there instead is never black, and the same at both sides.</summary>
    [Theory]
    [InlineData(64, 96, 64 * 36)]
    [InlineData(241, 64, 139 * 64)]
    public void NothingIsSeenBesideTheCanvas(int width, int height, int canvas)
    {
        using var paper = new Paper(new View(width, height));
        Root.Children.Add(new Block(0xFFFFFFFF, 4000, 4000));
        paper.Draw();
        var white = 0;
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var color = paper.Pixels.GetPixel(x, y);
                var opposite = paper.Pixels.GetPixel(width - 1 - x, height - 1 - y);
                Assert.InRange(color.Red - opposite.Red, -2, 2);
                Assert.NotEqual(0, color.Red);
                if (color == SKColors.White) white++;
            }
        }
        Assert.Equal(canvas, white);
    }

    [Theory]
    [InlineData(0, 0, 150, 0)]
    [InlineData(90, 0, 0, 150)]
    [InlineData(0, 800, 150, -100)]
    public void ParticlesFlyWhereTheyAreSentAndFall(float direction, float gravity, float x, float y)
    {
        var look = new ParticleLook("light") { Burst = 1, Speed = (300, 300), Direction = (direction, direction), Gravity = gravity };
        Root.Children.Add([new Block(0xFF000000, 1280, 720), new Particles(look)]);
        Step(0.5f);
        using var paper = new Paper(view);
        paper.Draw();
        Assert.NotEqual(SKColors.Black, At(paper, new Vector2(x, y)));
    }

    /// <summary>Ten a second fly to the right, each for a second. They come for ever, for half a second, or until somebody stops them.</summary>
    [Theory]
    [InlineData(0, 0, 0.5f, 5)]
    [InlineData(0, 0, 1.2f, 10)]
    [InlineData(0.5f, 0, 0.8f, 5)]
    [InlineData(0.5f, 0, 1.2f, 3)]
    [InlineData(0.5f, 0, 1.7f, 0)]
    [InlineData(0, 0.55f, 0.8f, 5)]
    [InlineData(0, 0.55f, 1.7f, 0)]
    public void ParticlesComeAndGoInTime(float duration, float stoppedAt, float seconds, int seen)
    {
        var look = new ParticleLook("light")
        {
            Rate = 10.01f, Duration = duration, Speed = (400, 400), Direction = (0, 0), Life = (1, 1), Scale = (0.2f, 0.2f), FadeOut = 0,
        };
        var source = new Particles(look) { X = -300, DestroysItself = true };
        Root.Children.Add([new Block(0xFF000000, 1280, 720), source]);
        if (stoppedAt > 0) source.After(stoppedAt, source.Stop);
        Step(seconds);
        using var paper = new Paper(view);
        paper.Draw();
        // One begins where the pixel before it is dark.
        Assert.Equal(seen, Enumerable.Range(1, view.PixelWidth - 1).Count(x => IsLit(x) && !IsLit(x - 1)));
        Assert.Equal(seen == 0, source.IsDestroyed);

        bool IsLit(int x) => paper.Pixels.GetPixel(x, view.PixelHeight / 2) != SKColors.Black;
    }

    [Fact]
    public void ASparkFadesAwayInItsColourEachTime()
    {
        var spark = new Particles(new ParticleLook("light") { Burst = 1, Speed = (0, 0), Life = (1, 1), Tint = 0xFFFF0000, FadeOut = 0.8f });
        Root.Children.Add([new Block(0xFF000000, 1280, 720), spark]);
        using var paper = new Paper(view);
        var shades = Watch();
        Assert.Equal(shades.Distinct().OrderDescending(), shades);
        Assert.Equal(0, shades[^1]);
        spark.Play();
        Assert.Equal(shades, Watch());

        // How red it is until it has gone.
        byte[] Watch() => [.. Enumerable.Range(0, 4).Select(_ =>
        {
            Step(0.3f);
            paper.Draw();
            var color = At(paper, Vector2.Zero);
            Assert.Equal((0, 0), (color.Green, color.Blue));
            return color.Red;
        })];
    }

    [Fact]
    public void ParticlesBeginAllOverTheirArea()
    {
        var look = new ParticleLook("light") { Burst = 50, Speed = (0, 0), Scale = (0.1f, 0.1f), Area = new Vector2(1200, 0) };
        Root.Children.Add([new Block(0xFF000000, 1280, 720), new Particles(look)]);
        Step(0.1f);
        using var paper = new Paper(view);
        paper.Draw();
        var lit = Enumerable.Range(0, view.PixelWidth).Where(x => paper.Pixels.GetPixel(x, view.PixelHeight / 2) != SKColors.Black).ToArray();
        Assert.True(lit[^1] - lit[0] > 400);
    }

    [Fact]
    public void AWindowOfAnotherSizeShowsWhatANewOneWould()
    {
        var list = new ScrollView(new Column { Children = { new Block(0xFF80C0FF, 300, 500) } }, 300, 200);
        Root.Children.Add([new Block(0xFFFFFFFF, 1280, 720), list, new Label("One") { Y = 200 }]);
        // The window keeps its renderer, each paper has a new one.
        var renderer = new Renderer();
        foreach (var size in (View[])[new(320, 180), new(640, 360), new(300, 300), new(900, 300)])
        {
            using var paper = new Paper(size);
            App.Step(1);
            using var surface = SKSurface.Create(paper.Pixels.Info);
            renderer.Draw(surface.Canvas, Root);
            paper.Draw();
            using var window = surface.PeekPixels();
            Assert.True(window.GetPixelSpan().SequenceEqual(paper.Pixels.GetPixelSpan()), $"{size}");
        }
    }

    /// <summary>What the chef points at stays bright, all the rest is equally dark, without a seam.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASpotlightDarkensAllButItsPlaces(bool hasCard)
    {
        const int Soft = 10, Radius = 40;
        Vector2[] places = [new(-200, 50), new(150, -80)];
        var size = new Vector2(120, 80);
        Root.Children.Add(
        [
            new Block(0xFFFFFFFF, 1280, 720),
            new Spotlight(0xCC000000, Soft) { Size = new Vector2(1280, 720), Holes = [.. places.Select(place => new Spotlight.Hole(place, size, Radius))] },
        ]);
        using var paper = new Paper(view with { HasCard = hasCard });
        paper.Draw();
        for (var y = 0; y < view.PixelHeight; y++)
        {
            for (var x = 0; x < view.PixelWidth; x++)
            {
                var point = view.ToCanvas(new Vector2(x + 0.5f, y + 0.5f));
                var distance = places.Min(place => Distance(point - place));
                if (MathF.Abs(distance) > 2 * Soft) Assert.Equal(distance > 0 ? 0x33 : 0xFF, paper.Pixels.GetPixel(x, y).Red);
            }
        }
        // Its edge is soft.
        Assert.InRange(At(paper, places[0] - new Vector2((size.X / 2) + 4, 0)).Red, 0x40, 0xC0);

        // From the round edge of a place, negative within it.
        float Distance(Vector2 point) => Vector2.Max(Vector2.Abs(point) - (size / 2) + new Vector2(Radius), Vector2.Zero).Length() - Radius;
    }

    /// <summary>Few windows have a size at which it ends on whole pixels.</summary>
    [Fact]
    public void APictureAsLargeAsTheCanvasLeavesNoGapAtItsEdges()
    {
        for (var width = 400; width < 410; width++)
        {
            using var paper = new Paper(new View(width, 400));
            Root.Children.Clear();
            Root.Children.Add(new HalfWhite { Size = new Vector2(1280, 720) });
            paper.Draw();
            var column = Enumerable.Range(0, 400).Select(y => paper.Pixels.GetPixel(width / 4, y)).ToList();
            Assert.DoesNotContain(
                new SKColor(0x2B, 0x17, 0x0C),
                (SKColor[])[column[column.IndexOf(SKColors.White) - 1], column[column.LastIndexOf(SKColors.White) + 1]]);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatPopsOutOfNothingIsNoBlockOfOneColour(bool isSoft)
    {
        var picture = new HalfWhite { Size = new Vector2(200), Zoom = 0.005f, IsSoft = isSoft };
        Root.Children.Add(picture);
        using var paper = new Paper(view);
        paper.Draw();
        picture.Zoom = 0.5f;
        paper.Draw();
        Assert.Equal((SKColors.White, SKColors.Black), (paper.Pixels.GetPixel(310, 180), paper.Pixels.GetPixel(330, 180)));
    }

    [Theory]
    [InlineData(Fill.Left)]
    [InlineData(Fill.Clock)]
    public void ABarOrClockIsSeenToFill(Fill from)
    {
        var picture = new HalfWhite { Size = new Vector2(200), FillFrom = from };
        Root.Children.Add(picture);
        using var paper = new Paper(view);
        foreach (var fill in (float[])[0.2f, 0.9f])
        {
            picture.FillAmount = fill;
            paper.Draw();
            Assert.Equal(fill > 0.5f, paper.Pixels.GetPixel(310, 180) == SKColors.White);
            // A clock begins at the top, with the black half.
            Assert.Equal(fill > 0.5f || from == Fill.Clock, paper.Pixels.GetPixel(330, 150) == SKColors.Black);
        }
    }

    [Fact]
    public void APhotoFillsItsFrame()
    {
        using var white = new SKBitmap(10, 20);
        white.Erase(SKColors.White);
        var photo = Root.AddChild(new Photo(200, 100));
        Assert.True(photo.Show(white.Encode(SKEncodedImageFormat.Png, 100).ToArray()));
        using var paper = new Paper(view);
        paper.Draw();
        Assert.Equal(SKColors.White, paper.Pixels.GetPixel(275, 180));
    }

    /// <summary>The workbench takes a new one for each picture.</summary>
    [Fact]
    public void ANewRendererShowsWhatHasChangedSinceTheLastOne()
    {
        var picture = new HalfWhite { Size = new Vector2(200) };
        Root.Children.Add(picture);
        foreach (var color in (SKColor[])[SKColors.White, SKColors.Red])
        {
            picture.Left = color;
            using var paper = new Paper(view);
            paper.Draw();
            Assert.Equal(color, paper.Pixels.GetPixel(310, 180));
        }
    }

    [Fact]
    public void WhatMovesOnWholePixelsDoesNotTremble()
    {
        var ground = new Node
        {
            IsOnPixels = true,
            Children = { new HalfWhite { Size = new Vector2(60), X = -100 }, new HalfWhite { Size = new Vector2(60), X = 100.9f } },
        };
        Root.Children.Add(ground);
        using var paper = new Paper(view);
        var apart = new HashSet<int>();
        for (; ground.X < 4; ground.X += 0.3f)
        {
            paper.Draw();
            var white = Enumerable.Range(0, view.PixelWidth).Where(x => paper.Pixels.GetPixel(x, view.PixelHeight / 2) == SKColors.White).ToArray();
            apart.Add(white[^1] - white[0]);
        }
        Assert.Single(apart);
    }

    [Fact]
    public void TheRimOfWhatLightsUpIsMadeOnceWhileItGrows()
    {
        var glow = new Glow();
        Root.Children.Add(new Block(0xFFFFFFFF, 200, 100) { Glow = glow });
        using var paper = new Paper(view);
        var rims = new HashSet<SKImage>();
        for (var strength = 0.2f; strength <= 1; strength += 0.2f)
        {
            glow.Strength = strength;
            paper.Draw();
            rims.Add(glow.Rim!);
        }
        Assert.Single(rims);
    }

    [Fact]
    public void TheRimStaysWithWhatMovesInItsBox()
    {
        var steam = new Steam { Size = new Vector2(200, 100), Glow = new Glow { Strength = 1 } };
        Root.Children.Add([new Block(0xFF000000, 640, 360), steam]);
        using var paper = new Paper(view);
        foreach (var isThere in (bool[])[true, false])
        {
            steam.At = isThere ? -60 : 60;
            App.Step(0.1f);
            paper.Draw();
            Assert.Equal(isThere, At(paper, new Vector2(-84, 0)).Red > 0);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHandOnAButtonStaysUnlit(bool isLit)
    {
        Node hand = isLit ? new Node() : new Unlit();
        hand.Children.Add(new Block(0xFFFFFFFF, 40, 40) { X = 150 });
        Root.Children.Add([new Block(0xFF000000, 640, 360), new Block(0xFFFFFFFF, 100, 100) { Glow = new Glow { Strength = 1 }, Children = { hand } }]);
        using var paper = new Paper(view);
        paper.Draw();
        Assert.Equal(isLit, At(paper, new Vector2(184, 0)).Red > 0);
    }

    [Theory]
    [InlineData(400, 0, 255, 0)]
    [InlineData(400, 150, 0, 0)]
    [InlineData(400, 300, 0, 255)]
    [InlineData(100, 100, 255, 255)]
    [InlineData(400, 0, 255, 0, true)]
    [InlineData(400, 300, 0, 255, true)]
    public void AListFadesAwayWhereItsEndsCutARow(int length, int offset, int first, int last, bool isSideways = false)
    {
        var size = isSideways ? new Vector2(length, 100) : new Vector2(100, length);
        // Each is cut off by a frame, as a player's picture is.
        var rows = Enumerable.Range(0, 400 / length)
            .Select(_ => new Node { Size = size, IsClipped = true, Children = { new Block(0xFFFFFFFF, size.X + 9, size.Y + 9) } });
        var list = new ScrollView(isSideways ? new Row { Children = { rows } } : new Column { Children = { rows } }, 100, 100, isSideways);
        Root.Children.Add([new Block(0xFF000000, 640, 360), list]);
        using var paper = new Paper(view);
        Show(0);
        Show(offset);
        // A tenth of a fade is left at the very edge.
        Assert.InRange(Shade(-24), first - 50, first + 50);
        Assert.Equal(255, Shade(0));
        Assert.InRange(Shade(23), last - 50, last + 50);

        void Show(int at)
        {
            list.Offset = at;
            App.Step(1 / 60f);
            paper.Draw();
        }

        // So many pixels behind the middle of the list.
        int Shade(int behind) => (isSideways ? paper.Pixels.GetPixel(320 + behind, 180) : paper.Pixels.GetPixel(320, 180 + behind)).Red;
    }

    [Fact]
    public void WhatCantBeDrawnLeavesTheOthersAsTheyAre()
    {
        var lines = new List<string>();
        (Safely.Strict, Log.Output) = (false, lines.Add);
        Root.Children.Add([new Broken(), new Block(0xFFFFFFFF, 100, 100)]);
        using var paper = new Paper(view);
        paper.Draw();
        Assert.Equal(SKColors.White, paper.Pixels.GetPixel(320, 180));
        Assert.Contains(lines, static line => line.Contains("can't be drawn", StringComparison.Ordinal));
    }

    private static List<byte[]> Play(bool hasCard)
    {
        App.Start();
        var chance = new Random(5);
        var nodes = new List<Node>();
        for (var i = 0; i < 30; i++)
        {
            var node = new Block(0xFF000000 | (uint)chance.Next(0xFFFFFF), chance.Next(40, 500), chance.Next(40, 500), i % 3 * 10)
            {
                Position = Place(),
                IsClipped = i % 5 == 0,
            };
            (i % 4 == 0 && nodes.Count > 0 ? nodes[chance.Next(nodes.Count)] : Root).Children.Add(node);
            nodes.Add(node);
        }
        var list = new ScrollView(
            new Column { Gap = 9, Children = { Enumerable.Range(0, 30).Select(static _ => new Block(0xFFFFFFFF, 260, 30, 8)) } },
            300, 300);
        nodes[7].Children.Add(list);
        using var paper = new Paper(view with { HasCard = hasCard });
        var frames = new List<byte[]>();
        for (var frame = 0; frame < 70; frame++)
        {
            var node = nodes[chance.Next(nodes.Count)];
            switch (frame % 8)
            {
                case 0: node.Position = Place(); break;
                case 1: node.Rotation += 20; break;
                case 2: node.IsActive = !node.IsActive; break;
                case 3: node.Opacity = chance.NextSingle(); break;
                case 4: node.Order = chance.Next(-3, 3); break;
                case 5: node.Zoom = 0.5f + chance.NextSingle(); break;
                case 6: node.Glow = node.Glow is null ? new Glow { Strength = 1 } : null; break;
                default: ((Block)node).Color ^= 0xFFFFFF; break;
            }
            if (frame % 3 == 0) list.Offset += 11;
            App.Step(1 / 60f);
            paper.Draw();
            frames.Add(paper.Pixels.Bytes);
        }
        return frames;

        Vector2 Place() => new(chance.Next(-500, 500), chance.Next(-300, 300));
    }

    private sealed class Unlit : Node
    {
        protected internal override bool StaysUnlit => true;
    }

    private sealed class Broken : Node
    {
        protected internal override bool HasLook => true;

        protected internal override void Draw(Painter painter)
        {
            painter.Canvas.Save();
            painter.Canvas.ClipRect(SKRect.Create(1, 1));
            painter.EnterUnits();
            throw new InvalidDataException("broken");
        }
    }

    private sealed class Steam : Node
    {
        public float At
        {
            get;
            set
            {
                field = value;
                Redraw();
            }
        }

        protected internal override bool HasLook => true;

        protected internal override void Draw(Painter painter)
        {
            painter.EnterUnits();
            painter.Canvas.DrawRect(At - 20, -20, 40, 40, painter.Paint(SKColors.White));
            painter.LeaveUnits();
        }
    }

    private sealed class HalfWhite() : Sprite(null)
    {
        public SKColor Left
        {
            get;
            set
            {
                field = value;
                Renew();
            }
        } = SKColors.White;

        protected override bool IsShared => true;

        protected override SKImage Render(SKSizeI pixels, float scale, bool isGrey)
        {
            using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height));
            surface.Canvas.Clear(SKColors.Black);
            surface.Canvas.DrawRect(0, 0, pixels.Width / 2f, pixels.Height, new SKPaint { Color = Left });
            return surface.Snapshot();
        }
    }
}
