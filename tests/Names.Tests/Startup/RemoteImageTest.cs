using SkiaSharp;

namespace Zestova.Game.Tests.Startup;

public sealed class RemoteImageTest : ServerTest
{
    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public async Task KeepsAPictureThatIsWideEnough(int width, bool isKept)
    {
        Fresh.Start(Folder, Time);
        using var bitmap = new SKBitmap(width, 20);
        Server.Write("/face.png", bitmap.Encode(SKEncodedImageFormat.Png, 90).ToArray());
        Step();
        var log = new List<string>();
        Log.Output = line =>
        {
            if (line.StartsWith("Remote image", StringComparison.Ordinal)) log.Add(line);
        };
        var image = App.Stage.Root.AddChild(new Photo(40, 40)).Add(new RemoteImage());
        image.LoadImageFromURL(Server.Address + "/face.png");
        await WaitUntil(() => log.Count > 0 || Directory.Exists(Path.Combine(Folder, "CachedImages")));
        Assert.Equal((isKept, isKept ? 0 : 1), (Directory.Exists(Path.Combine(Folder, "CachedImages")), log.Count));
    }
}
