namespace Zestova.Game.Ads;

/// <summary>Keeps taps away and turns a wheel while something is on its way: <c>GameSetting.InitLoadAds</c>.</summary>
[Template("Prefab/LoadAds")]
public sealed class LoadAds : Component
{
    private static LoadAds? open;

    public static LoadAds? Open => open.Alive();

    /// <summary>What the player waits for, as a term. Set it before the overlay is shown.</summary>
    public string Words { get; set; } = "Ads/Loading";

    protected override void Created()
    {
        open = this;
        Node.Stretch = Edges.None;
        Node.Order = 39;
        var wheel = new Picture("ui/spinner") { Y = 30 };
        wheel.Spin(-360, 1.2f).RealTime();
        var sign = new Node("Sign")
        {
            Stretch = Edges.None, Opacity = 0,
            Children = { new Block(0xB01B1A3D) { Stretch = Edges.None, Opacity = 0.6f }, wheel, new Label(Texts.Of(Words), Looks.Number) { Y = -60 } },
        };
        // What is there in a moment shows no sign.
        sign.FadeTo(1, 0.2f).Delay(0.25f).RealTime();
        Node.Children.Add([new Blocker { Stretch = Edges.None }, sign]);
    }

    /// <summary>Goes away after so many seconds.</summary>
    internal void End(float seconds)
    {
        StopRoutines();
        this.InvokeSafe(Node.Destroy, seconds);
    }
}
