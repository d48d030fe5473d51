using System.Collections;

namespace Zestova.Game.Startup.Downloads;

/// <summary>Sends a picture of the screen to whoever wants to see what a tester sees.</summary>
public sealed class ImageUploader(string API_URL = "http://localhost/cgi-bin/env.cgi?post") : Component
{
    /// <summary>Sends what is on the screen now.</summary>
    public static void Send() => UIController.Instance.Node.Add(new ImageUploader());

    protected override void Started() => Window.Current?.Capture(picture => Run(UploadPNGScreenShot(picture)));

    internal IEnumerator UploadPNGScreenShot(byte[] picture)
    {
        var request = WebRequest.PostFile(API_URL, "fileUpload", "screenShot.png", picture, ("frameCount", $"{App.Clock.Frame}"));
        yield return request;
        Log.Write(request.Error ?? "Finished Uploading Screenshot");
    }
}
