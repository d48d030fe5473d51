using System.Collections;

namespace Zestova.Game.Decoration;

/// <summary>The postcard of an area: its name, and the way there. Where there is a newer harbour, that is fetched first.</summary>
public sealed class ChooseDecorateItem : Node
{
    private readonly int area;
    private readonly ChooseDecorate chooser;
    private readonly LoadingBar bar = new(250) { Y = -172, IsActive = false };

    public ChooseDecorateItem(int area, ChooseDecorate chooser) : base("Postcard")
    {
        (this.area, this.chooser) = (area, chooser);
        var plan = AreaPlan.Of(area);
        Size = new Vector2(392, 490);
        var go = IsCurrent
            ? new TextButton(Texts.Of("Button/Go"), "green", 250, 74, LoadDeco)
            : new TextButton(Texts.Of("Download/Button"), "green", 250, 74, StartDownloadDeco);
        go.Y = -174;
        Children.Add(
        [
            // The whole card leads there.
            new Button(go.Tap) { Size = Size, Sound = "" },
            new Picture("areas/postcard"),
            new Picture($"areas/view-{plan.Folder}") { Y = 89, IsGrey = !IsCurrent },
            new Label(Texts.Of($"Decorate/Decorate{area}_Name"), Looks.Body with { Size = 30 }, 340, 40) { Y = -89 },
            bar,
            go,
        ]);
    }

    // The garden comes with the game.
    private bool IsCurrent => area == 1 || ContentPack.Decorate2.IsCurrent;

    /// <summary>Goes there.</summary>
    public void LoadDeco()
    {
        chooser.Block();
        AreaDoor.Enter(area);
    }

    /// <summary>Fetches the newest harbour, then goes there. Where it can't be had, the one that is here opens.</summary>
    public void StartDownloadDeco() => Run(Download());

    private IEnumerator Download()
    {
        (Children.OfType<TextButton>().First().IsActive, bar.IsActive) = (false, true);
        var coming = new PackDownload(ContentPack.Decorate2, "decorate2");
        var work = Run(coming.Run());
        while (!work.IsOver)
        {
            (bar.Progress, bar.Text) = (coming.Progress, Texts.Of("Percent", (int)(coming.Progress * 100)));
            yield return null;
        }
        // Whoever has just closed the chooser stays where he is.
        if (!IsLeaving) LoadDeco();
    }
}
