using SkiaSharp;

namespace Zestova.Workbench.Commands;

/// <summary>Windows shows a program file with the icon inside it: the game's own one, drawn in each size.</summary>
internal sealed class Icon : ICommand
{
    private static readonly int[] sizes = [16, 20, 24, 32, 40, 48, 64, 128, 256];

    public string Help => "makes the icon of the Windows program anew from title/icon: src/Desktop/Zestova.ico";

    public int Run(string[] args)
    {
        var pictures = Array.ConvertAll(sizes, Draw);
        using var file = new BinaryWriter(File.Create(ContentFolder.Find().File("../src/Desktop/Zestova.ico")));
        file.Write([0, 0, 1, 0, (byte)sizes.Length, 0]);
        var place = 6 + (16 * sizes.Length);
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            // 256 is written as 0. Then one plane of 32 bits.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(place);
            place += picture.Length;
        }
        foreach (var picture in pictures) file.Write(picture);
        return 0;
    }

    private static byte[] Draw(int size)
    {
        var picture = Pictures.Source("title/icon")!;
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / picture.CullRect.Width, size / picture.CullRect.Height);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
