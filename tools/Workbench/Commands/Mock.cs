using System.Text.Json;
using SkiaSharp;
using Svg.Skia;

namespace Zestova.Workbench.Commands;

/// <summary>Draws a scene file of content/art/mocks: how a screen will look, before there is any code for it.</summary>
internal sealed class Mock : ICommand
{
    /// <summary>A picture or a text; places count from the middle of the canvas, y upwards.</summary>
    private sealed record Piece(string? Picture, string? Text, float X, float Y, float Scale = 1, float Rotation = 0, bool Flip = false, float Size = 30, string Color = "#ffffff", string Outline = "#4a2511");

    public string Help => "FILE.json OUT.png: draws a scene file of content/art/mocks";

    public int Run(string[] args)
    {
        if (args is not [var file, var output]) return ICommand.Misused;
        var folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        var canvas = surface.Canvas;
        foreach (var piece in JsonSerializer.Deserialize<Piece[]>(File.ReadAllText(file), JsonSerializerOptions.Web)!)
        {
            canvas.Save();
            canvas.Translate(640 + piece.X, 360 - piece.Y);
            canvas.RotateDegrees(-piece.Rotation);
            canvas.Scale(piece.Flip ? -piece.Scale : piece.Scale, piece.Scale);
            if (piece.Picture is not null) Draw(canvas, Path.Combine(folder, piece.Picture));
            if (piece.Text is not null) Write(canvas, piece);
            canvas.Restore();
        }
        using var image = surface.Snapshot();
        Easel.Save(image, output);
        return 0;
    }

    private static void Draw(SKCanvas canvas, string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file} is no readable picture");
        canvas.DrawPicture(picture, -picture.CullRect.Width / 2, -picture.CullRect.Height / 2);
    }

    private static void Write(SKCanvas canvas, Piece piece)
    {
        using var face = SKTypeface.FromStream(typeof(App).Assembly.GetManifestResourceStream("OpenSans-ExtraBold.ttf"));
        using var font = new SKFont(face, piece.Size) { Subpixel = true };
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = piece.Size / 4.5f, StrokeJoin = SKStrokeJoin.Round, Color = SKColor.Parse(piece.Outline) };
        using var ink = new SKPaint { IsAntialias = true, Color = SKColor.Parse(piece.Color) };
        var line = piece.Size * 0.36f;
        canvas.DrawText(piece.Text, 0, line + 2, SKTextAlign.Center, font, rim);
        canvas.DrawText(piece.Text, 0, line, SKTextAlign.Center, font, rim);
        canvas.DrawText(piece.Text, 0, line, SKTextAlign.Center, font, ink);
    }
}
