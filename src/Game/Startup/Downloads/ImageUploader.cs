using System.Collections;

namespace Zestova.Game.Startup.Downloads;

/// <summary>Sends a picture of the screen to whoever wants to see what a tester sees.</summary>
public sealed class ImageUploader(string API_URL) : Component
{
    protected override void Started() => Window.Current?.Capture(picture => Run(UploadPNGScreenShot(picture)));

    private IEnumerator UploadPNGScreenShot(byte[] picture)
    {
        var request = WebRequest.PostFile(API_URL, "fileUpload", "screenShot.png", picture, ("frameCount", $"{App.Clock.Frame}"));
        yield return request;
        Log.Write(request.Error ?? "Finished Uploading Screenshot");
    }
}
