using SkiaSharp;

namespace Zestova.Engine.Tests;

/// <summary>Content that a test brings along.</summary>
internal static class TestPack
{
    public static void Write(string file, params (string Name, byte[] Bytes)[] entries)
    {
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("ZPK1"u8);
        writer.Write(entries.Length);
        var place = 0L;
        foreach (var (name, bytes) in entries)
        {
            writer.Write(name);
            writer.Write(place);
            writer.Write(bytes.Length);
            place += bytes.Length;
        }
        foreach (var (_, bytes) in entries) writer.Write(bytes);
    }

    /// <summary>A picture as the packer makes it: an orange one that touches all its sides.</summary>
    public static byte[] Drawing(float width, float height, float left = 0, float top = 0)
    {
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint { Color = SKColors.Orange };
        recorder.BeginRecording(SKRect.Create(left, top, width, height)).DrawOval(SKRect.Create(left, top, width, height), paint);
        using var picture = recorder.EndRecording();
        return picture.Serialize().ToArray();
    }
}
