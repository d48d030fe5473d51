namespace Zestova.Game.Tests.Startup;

public sealed class UILoadingDataTest : GameTest
{
    /// <summary>On its way in and out it clicked, and led nowhere.</summary>
    [Fact]
    public void PlayIsHeardOnceAndOnlyWhereItStands()
    {
        _ = AudioManage.instance;
        var title = new UILoadingData();
        App.Stage.Root.Children.Add(new Node("Title") { Components = { title } });
        var click = SoundLibrary.Find("snd_BtnNormal")!;
        var heard = new List<bool>();
        foreach (var wait in (float[])[0.3f, 0.5f, 0.3f])
        {
            Step(wait);
            var before = click.LastPlayed;
            Tap(title.btnPlay);
            heard.Add(click.LastPlayed > before);
        }
        Assert.Equal([false, true, false], heard);
    }

    /// <summary>Who taps Play finds room for what comes next.</summary>
    [Fact]
    public void TheLogoAndTheHostComeLiveAndMakeRoom()
    {
        var title = new UILoadingData();
        App.Stage.Root.Children.Add(new Node("Title") { Components = { title } });
        Step(4);
        Assert.Equal(["wave", "idle"], title.Node.FindAll<Figure>().OrderBy(static figure => Middle(figure).X).Select(static figure => figure.Clip));
        Assert.Equal([true, true, true], Seen());
        Tap(title.btnPlay, 2);
        Assert.Equal([false, false, false], Seen());

        IEnumerable<bool> Seen() => title.Node.FindAll<Figure>().Append<Node>(title.btnPlay).Select(Middle)
            .Select(static middle => MathF.Abs(middle.X) < 640 && MathF.Abs(middle.Y) < 360);
    }
}
