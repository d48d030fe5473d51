using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

/// <summary>Looks at what is drawn, if need be with pictures and figures of its own.</summary>
public abstract class DrawingTest : EngineTest
{
    private readonly Action<string> output = Log.Output;

    protected DrawingTest(params (string Name, byte[] Bytes)[] content)
    {
        TestPack.Write(Pack, content);
        Assert.True(Resources.Open("test", Pack));
    }

    protected string Pack { get; } = Path.GetTempFileName();

    public override void Dispose()
    {
        Log.Output = output;
        Resources.Close("test");
        File.Delete(Pack);
        base.Dispose();
    }

    /// <summary>A picture of coloured rectangles, from back to front.</summary>
    protected static byte[] Rectangles(float width, float height, params (SKColor Color, SKRect Place)[] parts)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(width, height));
        foreach (var (color, place) in parts) canvas.DrawRect(place, new SKPaint { Color = color });
        using var picture = recorder.EndRecording();
        return picture.Serialize().ToArray();
    }

    /// <summary>How many colours differ clearly. Smoothed edges come out a shade apart when only a part of a shape is drawn.</summary>
    protected static int Differences(byte[] one, byte[] other)
    {
        var differences = 0;
        for (var i = 0; i < one.Length; i++)
        {
            if (Math.Abs(one[i] - other[i]) > 64) differences++;
        }
        return differences;
    }

    /// <summary>The colour at a point of the canvas, which is counted from its middle, y up.</summary>
    private protected static SKColor At(Paper paper, Vector2 point)
    {
        var pixel = Vector2.Transform(point, App.Stage.View.ToPixels);
        return paper.Pixels.GetPixel((int)pixel.X, (int)pixel.Y);
    }
}
