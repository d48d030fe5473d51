using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

public sealed class RasterTest : EngineTest
{
    /// <summary>Texts that count are drawn again and again: a sheet of its own for each would fill the memory.</summary>
    [Fact]
    public void ManyImagesAreDrawnOnFewSheets()
    {
        var sheets = new HashSet<SKCanvas>();
        for (var i = 0; i < 5; i++) Raster.Draw(20, 20, sheets, static (canvas, sheets) => sheets.Add(canvas)).Dispose();
        // Another thread may have one of them right now.
        Assert.InRange(sheets.Count, 1, 3);
    }
}
