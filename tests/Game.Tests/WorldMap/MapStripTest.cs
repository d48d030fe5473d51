using SkiaSharp;

namespace Zestova.Game.Tests.WorldMap;

public sealed class MapStripTest : GameTest
{
    /// <summary>Behind level 16 it runs down at 45 degrees: in each column more grass lies above it, by one pixel.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1257, 663)]
    [InlineData(1366, 705)]
    public void TheRoadRunsOnWhereTwoPicturesMeetAndTheGroundToItsEnd(int width, int height)
    {
        WorldMapScene.PlayedUpTo(15);
        App.Stage.View = new View(width, height);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var (path, scale) = (ManageLevel.Instance!, App.Stage.View.Scale);
        using var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        var renderer = new Renderer();
        for (var way = 0f; way < 3; way += 0.3f)
        {
            Show(1900 + way);
            var meet = (int)((660 - way) * scale);
            Assert.All(Enumerable.Range(meet - 10, 20), x => Assert.InRange(GrassAbove(x + 1) - GrassAbove(x), 0.7f, 1.3f));
        }
        Show(path.Range);
        Assert.NotEqual(new SKColor(0x2B, 0x17, 0x0C), picture.GetPixel(width - 1, height / 2));

        void Show(float offset)
        {
            path.Offset = offset;
            for (var frame = 0; frame < 3; frame++)
            {
                renderer.Draw(canvas, path.Node, App.Stage.View, keeps: true);
                SpinWait.SpinUntil(static () => !Workshop.IsBusy);
            }
        }

        float GrassAbove(int x) => Enumerable.Range((int)(262 * scale), (int)(56 * scale)).Sum(y => (207f - picture.GetPixel(x, y).Blue) / 52);
    }
}
