using SkiaSharp;

namespace Zestova.Game.Tests.WorldMap;

public sealed class MapStripTest : GameTest
{
    /// <summary>Behind level 16 it runs down at 45 degrees: in each column more grass lies above it, by one pixel.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1257, 663)]
    [InlineData(1366, 705)]
    [InlineData(1797, 719)]
    public void TheRoadRunsOnWhereTwoPicturesMeetAndTheGroundToItsEnd(int width, int height)
    {
        WorldMapScene.PlayedUpTo(15);
        using var paper = new Paper(new View(width, height));
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var (path, scale) = (ManageLevel.Instance!, App.Stage.View.Scale);
        var left = (width - (App.Stage.View.Canvas.X * scale)) / 2;
        for (var way = 0f; way < 3; way += 0.3f)
        {
            Show(1900 + way);
            var meet = (int)(left + ((660 - way) * scale));
            Assert.All(Enumerable.Range(meet - 10, 20), x => Assert.InRange(GrassAbove(x + 1) - GrassAbove(x), 0.7f, 1.3f));
        }
        Show(path.Range);
        // Something may drive across it.
        Assert.DoesNotContain(
            Enumerable.Range(0, width),
            x => Enumerable.Range(0, height).Count(y => paper.Pixels.GetPixel(x, y) == new SKColor(0x2B, 0x17, 0x0C)) > height * 0.9f);

        void Show(float offset)
        {
            path.Offset = offset;
            for (var frame = 0; frame < 3; frame++) paper.Draw(path.Node, waits: true);
        }

        float GrassAbove(int x) => Enumerable.Range((int)(262 * scale), (int)(56 * scale)).Sum(y => (207f - paper.Pixels.GetPixel(x, y).Blue) / 52);
    }

    /// <summary>The frame in which he first comes to one of these large pictures would wait for it.</summary>
    [Fact]
    public async Task TheGroundIsDrawnBeforeThePlayerGoesThere()
    {
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(static () => MapPlan.Of(1).Panels.TrueForAll(
            static panel => Pictures.Has(panel, new SKSizeI(1280, 720), isGrey: false, Pictures.NoTint)));
    }

    /// <summary>For a third of a second it had slid there, past the dark.</summary>
    [Fact]
    public void TheGroundReachesTheEndOfAWindowThatGrows()
    {
        WorldMapScene.PlayedUpTo(15);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var path = ManageLevel.Instance!;
        path.Offset = path.Range;
        App.Stage.View = new View(1560, 720);
        Step();
        Assert.Equal(path.Range, path.Offset);
    }
}
