using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>
/// What the player sees first. The ground alone makes the first picture, as fast as it can be; behind it everything else is
/// prepared: services, the title, and the controllers that lead into the game.
/// </summary>
[Scene(0, "DownloadData")]
public sealed class StartScene : Component
{
    private static readonly string[] pictures = ["title/logo-live", "people/host", "ui/button-green", "ui/spinner"];

    protected override void Created()
    {
        Node.Children.Add(new Picture("title/title-back"));
        Run(Begin());
    }

    private IEnumerator Begin()
    {
        if (Window.Current is not null)
        {
            // A window shows its first frame first.
            while (App.Clock.Frame < 2) yield return null;
            yield return Pictures.Prepare([.. pictures, .. LoadingScreen.Pictures], App.Stage.View.Scale);
            // The first text looks through all fonts of the computer.
            yield return Task.Run(static () => new TextBlock(Texts.Of("Play"), Looks.Title));
        }
        GameServices.Start();
        var canvas = Node.AddChild(new Node("Canvas") { Stretch = Edges.None, Size = Node.Size });
        canvas.Add(new UIController());
        canvas.Add(new EasyDownloaderExample());
        canvas.Add(new DataController());
        canvas.Add(new UILoadingData());
    }
}
