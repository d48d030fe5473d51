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

    /// <summary>The logo has come alive, and the host waves.</summary>
    [Fact]
    public void AllThatTheTitleShowsMakesRoomForWhatFollowsPlay()
    {
        var title = new UILoadingData();
        App.Stage.Root.Children.Add(new Node("Title") { Components = { title } });
        Step(4);
        var (logo, host) = (title.Node.Find("Logo")!.FindFirst<Figure>()!, title.Node.Find("Host")!.FindFirst<Figure>()!);
        Assert.Equal(("idle", "wave"), (logo.Clip, host.Clip));
        Node[] parts = [logo, host, title.btnPlay];
        Assert.All(parts, static part => Assert.True(IsOnScreen(part)));
        Tap(title.btnPlay, 2);
        Assert.All(parts, static part => Assert.False(IsOnScreen(part)));

        static bool IsOnScreen(Node part) => Middle(part) is { X: > -640 and < 640, Y: > -360 and < 360 };
    }
}
