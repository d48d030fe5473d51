namespace Zestova.Game.Ads;

/// <summary>Keeps taps away and turns a wheel while something is on its way: <c>GameSetting.InitLoadAds</c>.</summary>
[Template("Prefab/LoadAds")]
public sealed class LoadAds : Component
{
    // Seconds after which the player sees how to turn away.
    private const float Patience = 3;

    private static LoadAds? open;

    private readonly Node sign = new("Sign") { Stretch = Edges.None, Opacity = 0 };

    public static LoadAds? Open => open.Alive();

    /// <summary>What the player waits for, as a term. Set it before the overlay is shown.</summary>
    public string Words { get; set; } = "Ads/Loading";

    /// <summary>Called when the player waits no longer; null where it is over soon by itself. Set it before the overlay is shown.</summary>
    public Action? TurnedAway { get; set; }

    protected override void Created()
    {
        open = this;
        Node.Stretch = Edges.None;
        Node.Order = 39;
        var wheel = new Picture("ui/spinner") { Y = 30 };
        wheel.Spin(-360, 1.2f).RealTime();
        sign.Children.Add([new Block(0xB01B1A3D) { Stretch = Edges.None, Opacity = 0.6f }, wheel, new Label(Texts.Of(Words), Looks.Number) { Y = -60 }]);
        // What is there in a moment shows no sign, and whoever is writing goes on.
        sign.FadeTo(1, 0.2f).Delay(0.25f).RealTime().Then(static () => App.Stage.Input.Focus = null);
        Node.Children.Add([new Blocker { Stretch = Edges.None }, sign]);
        if (TurnedAway is null) return;
        var close = sign.AddChild(new Button("ui/close", Leave) { Y = -150, Opacity = 0, Sound = AudioManage.Closing });
        close.FadeTo(1, 0.2f).Delay(Patience).RealTime();
    }

    protected override void Enabled() => HearKeys(key =>
    {
        if (key != Key.Escape) return false;
        if (TurnedAway is null) return true;
        // Before it has been seen the key is meant for what is behind it, too.
        if (sign.Opacity < 1)
        {
            TurnedAway();
            return false;
        }
        AudioManage.instance.PlayButtonClose();
        Leave();
        return true;
    });

    // What lies behind may have stayed empty: the player reads why.
    private void Leave()
    {
        TurnedAway!();
        TipText.CreateSocialError("Social/UNEXPECTED_ERROR_MSG");
    }

    /// <summary>Goes away after so many seconds.</summary>
    internal void End(float seconds)
    {
        StopRoutines();
        this.InvokeSafe(Node.Destroy, seconds);
    }
}
