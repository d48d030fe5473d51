namespace Zestova.Game.Tests.Startup;

public sealed class ImageUploaderTest : ServerTest
{
    [Fact]
    public async Task SendsAPictureOfTheScreenAndSaysHowThatWent()
    {
        Fresh.Start(Folder, Time);
        var log = new List<string>();
        Log.Output = log.Add;
        Server.Write("/cgi-bin/env.cgi", []);
        Step();
        var uploader = App.Stage.Root.AddChild(new Node()).Add(new ImageUploader(Server.Address + "/cgi-bin/env.cgi?post"));
        uploader.Run(uploader.UploadPNGScreenShot("a picture"u8.ToArray()));
        await WaitUntil(() => log.Count > 0);
        Assert.Equal(["Finished Uploading Screenshot"], log);
        Assert.Matches("(?s)name=\"?fileUpload.*a picture.*name=\"?frameCount", Server.Posted);
    }
}
