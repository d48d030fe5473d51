using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>
/// What the player sees first. The ground alone makes the first picture, as fast as it can be; behind it everything else is
/// prepared: services, the title, and the controllers that lead into the game.
/// </summary>
[Scene(GameConstan.id_StartScene, "DownloadData")]
public sealed class StartScene : Component
{
    private const string Ground = "title/title-back";
    private static readonly string[] pictures = ["title/logo-live", "people/host", "ui/button-green", "ui/spinner"];
    private static Task? prepared;
    private static float preparedScale;

    /// <summary>Makes what the title shows, the ground first. The program begins with it before there is a window.</summary>
    public static Task Prepare(float scale)
    {
        if (prepared is not null && preparedScale == scale) return prepared;
        preparedScale = scale;
        return prepared = Task.Run(async () =>
        {
            await Pictures.Prepare([Ground], scale);
            // The first text looks through all fonts of the computer.
            await Task.WhenAll(Pictures.Prepare([.. pictures, .. LoadingScreen.Pictures], scale), Task.Run(static () => new TextBlock("Play", Looks.Title)));
        });
    }

    protected override void Created()
    {
        SaveSync.Change();
        Node.Children.Add(new Picture(Ground));
        Run(Begin());
    }

    private IEnumerator Begin()
    {
        if (Window.Current is not null)
        {
            // A window shows its first frame first.
            while (App.Clock.Frame < 2) yield return null;
            // The letters of some languages have a large file of their own.
            yield return Task.WhenAll(Prepare(App.Stage.View.Scale), Task.Run(static () => new TextBlock(Texts.Of("Play"), Looks.Title)));
            prepared = null;
        }
        GameServices.Start();
        var canvas = Node.AddChild(new Node("Canvas") { Stretch = Edges.None, Size = Node.Size });
        canvas.Add(new UIController());
        canvas.Add(new EasyDownloaderExample());
        canvas.Add(new DataController());
        canvas.Add(new UILoadingData());
        Trouble.LookBack();
        SaveSync.TellNews();
    }
}
