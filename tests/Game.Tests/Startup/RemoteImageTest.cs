using SkiaSharp;

namespace Zestova.Game.Tests.Startup;

public sealed class RemoteImageTest : GameTest, IDisposable
{
    private readonly ContentServer server = new();
    private readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;

    public void Dispose()
    {
        Fresh.Start();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public async Task KeepsAPictureThatIsWideEnough(int width, bool isKept)
    {
        Fresh.Start(folder, Time);
        using var bitmap = new SKBitmap(width, 20);
        server.Write("/face.png", bitmap.Encode(SKEncodedImageFormat.Png, 90).ToArray());
        Step();
        var log = new List<string>();
        Log.Output = log.Add;
        var image = App.Stage.Root.AddChild(new Photo(40, 40)).Add(new RemoteImage());
        image.LoadImageFromURL(server.Address + "/face.png");
        for (var tries = 0; tries < 200 && log.Count == 0 && !Directory.Exists(Path.Combine(folder, "CachedImages")); tries++)
        {
            Step();
            await Task.Delay(5, TestContext.Current.CancellationToken);
        }
        Log.Output = Console.Error.WriteLine;
        Assert.Equal((isKept, isKept ? 0 : 1), (Directory.Exists(Path.Combine(folder, "CachedImages")), log.Count));
    }
}
