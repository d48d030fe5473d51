using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Zestova.Workbench.Commands;

/// <summary>Windows and Macs show a program with the icon that comes with it: the game's own one, drawn in each size.</summary>
internal sealed class Icon : ICommand
{
    private static readonly int[] sizes = [16, 20, 24, 32, 40, 48, 64, 128, 256];

    // By their names in an .icns.
    private static readonly (string Name, int Size)[] macSizes = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public string Help => "makes the program's icons anew from title/icon: Zestova.ico and Zestova.icns in src/Desktop";

    public int Run(string[] args)
    {
        WriteForWindows();
        WriteForMac();
        return 0;
    }

    private static void WriteForWindows()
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
    }

    private static void WriteForMac()
    {
        var pictures = Array.ConvertAll(macSizes, static size => Draw(size.Size));
        using var file = File.Create(ContentFolder.Find().File("../src/Desktop/Zestova.icns"));
        Head("icns", pictures.Sum(static picture => 8 + picture.Length));
        foreach (var (size, picture) in macSizes.Zip(pictures))
        {
            Head(size.Name, picture.Length);
            file.Write(picture);
        }

        void Head(string name, int length)
        {
            Span<byte> head = stackalloc byte[8];
            Encoding.ASCII.GetBytes(name, head);
            BinaryPrimitives.WriteInt32BigEndian(head[4..], 8 + length);
            file.Write(head);
        }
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
