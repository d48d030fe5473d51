using System.Collections;

namespace Zestova.Game.Decoration;

/// <summary>The postcard of an area: how much of it is built, and the way there. Where there is a newer harbour, that is fetched first.</summary>
public sealed class ChooseDecorateItem : Node
{
    private readonly int area;
    private readonly ChooseDecorate chooser;
    private readonly LoadingBar bar = new(250) { Y = -109, Zoom = 0.88f };

    public ChooseDecorateItem(int area, ChooseDecorate chooser) : base("Postcard")
    {
        (this.area, this.chooser) = (area, chooser);
        var plan = AreaPlan.Of(area);
        var state = new AreaState(area);
        var isDone = state.Built == state.Things;
        Size = new Vector2(392, 490);
        (bar.Progress, bar.Text) = (state.Built / (float)state.Things, $"{state.Built} / {state.Things}");
        var go = !IsCurrent ? new TextButton(Texts.Of("Download/Button"), "green", 250, 74, StartDownloadDeco)
            : isDone ? new TextButton(Texts.Of("Button/Visit"), "blue", 250, 74, LoadDeco)
            : new TextButton(Texts.Of("Button/Go"), "green", 250, 74, LoadDeco);
        go.Y = -174;
        Children.Add(
        [
            // The whole card leads there.
            new Button(go.Tap) { Size = Size, Sound = "" },
            new Picture("areas/postcard"),
            new Picture($"areas/view-{plan.Folder}") { Y = 89, IsGrey = !IsCurrent },
            new Label(Texts.Of($"Decorate/Decorate{area}_Name"), Looks.Body with { Size = 28 }, 340, 38) { Y = -69 },
            bar,
            go,
        ]);
        if (isDone) Children.Add(new Picture("festive/check-stamp") { Position = new Vector2(166, 222), Zoom = 1.1f });
    }

    // The garden comes with the game.
    private bool IsCurrent => area == 1 || ContentPack.Decorate2.IsCurrent;

    /// <summary>Goes there.</summary>
    public void LoadDeco()
    {
        chooser.Block();
        AreaDoor.Enter(area);
    }

    /// <summary>Fetches the newest harbour, then goes there.</summary>
    public void StartDownloadDeco()
    {
        if (ListUrl.IsReachable) Run(Download());
        else UIController.Instance.InitUINoInternetEvent();
    }

    private IEnumerator Download()
    {
        var button = Children.OfType<TextButton>().First();
        button.IsEnabled = false;
        var coming = new PackDownload(ContentPack.Decorate2, "decorate2");
        var work = Run(coming.Run());
        while (!work.IsOver)
        {
            (bar.Progress, bar.Text) = (coming.Progress, Texts.Of("Percent", (int)(coming.Progress * 100)));
            yield return null;
        }
        if (coming.IsDone)
        {
            LoadDeco();
            yield break;
        }
        button.IsEnabled = true;
        button.Label.Text = Texts.Of("Download/Reload");
        UIController.Instance.InitUINoInternetEvent();
    }
}
