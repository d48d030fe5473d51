namespace Zestova.Game.Daily;

/// <summary>The lucky wheel, and one button: free first, then for a video, then for gems. What it brings is the player's before it turns.</summary>
[Template("Prefabs/SpinWheel")]
public sealed class SpinWheel : UIPopup
{
    private const float Middle = 248, Wide = 280, High = 116;

    private readonly SoundSource audioSource = new() { Group = Audio.Sounds };
    private readonly Figure host = new("people/host", "wave") { Position = new Vector2(Middle, 66), Zoom = 1.06f };
    private readonly Node place = new("Spin") { Y = -174, Components = { new AnimationButtonScale() } };
    private readonly Picture rest = new("ui/card", 390, High) { Position = new Vector2(181, -174) };
    private readonly WheelFace Wheel = new() { Position = new Vector2(-236, -22) };
    private Panel panel = null!;
    private Button btnSpin = null!;
    private (SpinPrice Price, (int Left, int Most) Turns) shown;

    public static SpinWheel? Instance => Newest<SpinWheel>();

    /// <summary>It turns, or shows what it has brought.</summary>
    public bool Spin { get; private set; }

    /// <summary>While it turns it stays open; what it has brought is taken first.</summary>
    protected override void OnClose()
    {
        if (Spin)
        {
            Node.FindFirst<SpinPrize>()?.Clam();
            return;
        }
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapSpinWel, "Ads inter SpinWell");
    }

    protected override Counters Above => Counters.Coins | Counters.Gems | Counters.Lives;

    protected override void Created()
    {
        base.Created();
        Node.Add(audioSource);
        rest.Children.Add(new Label("", Looks.Body with { Size = 26 }, 350, 96)
        {
            Components = { new Countdown(static () => LuckyWheel.NextIn, write: static left => $"{Texts.Of("SpinWheel/Next")} {TimeText.Left(left)}") },
        });
    }

    protected override Node Build()
    {
        // While it turns the button stays as it is.
        Follow(() => Spin ? shown : (LuckyWheel.Price, LuckyWheel.Turns), MakeButton);
        panel = new Panel(Texts.Of("SpinWheel/Title"), Close)
        {
            Children = { Wheel, host, rest, place },
        };
        return panel;
    }

    /// <summary>A tap on the button: turns the wheel, or shows the video that pays for it.</summary>
    public void DoSpin()
    {
        if (Spin) return;
        if (LuckyWheel.Price == SpinPrice.Video)
        {
            AllAdsController.Watch("SpinWheel", "Reward_SpinWheel", () =>
            {
                GameSetting.AttributionLogEvent("reward_ads_dailyspin");
                MyFirebaseTracking.TrackAdsSpinWheel();
                LuckyWheel.AddVideo();
            });
            return;
        }
        if (LuckyWheel.Spin() is not { } slot) return;
        OnItsWay.Add(Node, LuckyWheel.Prizes.ElementAt(slot));
        SetSpinning(true);
        audioSource.PlayOnce("wheel_turns");
        Wheel.TurnTo(slot, () => Show(slot));
    }

    private void Show(int slot) => Node.AddChild(new SpinPrize(LuckyWheel.Prizes.ElementAt(slot), () => SetSpinning(false)));

    private void SetSpinning(bool isSpinning)
    {
        Spin = isSpinning;
        panel.Close!.IsActive = btnSpin.IsEnabled = place.Get<AnimationButtonScale>()!.IsOn = !isSpinning;
        if (isSpinning) AudioManage.instance.Music.Pause();
        host.Play(isSpinning ? "idle" : "wave");
    }

    private void MakeButton((SpinPrice Price, (int Left, int Most) Turns) now)
    {
        shown = now;
        btnSpin = shown.Price switch
        {
            SpinPrice.Video => new TextButton(Texts.Of("Free"), "yellow", Wide, High, DoSpin, "ui/video"),
            SpinPrice.Gems => MakePrice(),
            _ => new TextButton($"{Texts.Of("Free")} ({shown.Turns.Left}/{shown.Turns.Most})", "green", Wide, High, DoSpin),
        };
        place.Children.Clear();
        place.Children.Add(btnSpin);
        // A price stands beside the place of what was free: whoever taps on there pays nothing.
        rest.IsActive = shown.Price == SpinPrice.Gems;
        place.X = rest.IsActive ? 449 : Middle;
    }

    private Button MakePrice()
    {
        var price = new Label($"{LuckyWheel.Rules.GemToSpin}", Looks.Number with { Size = 38 });
        return new Button("ui/button-green", DoSpin, 122, High)
        {
            Children = { new Column { Y = 4, Children = { new Picture("ui/icons/gem", 50, 50), price } } },
        };
    }

    protected override void Disabled()
    {
        if (Spin) AudioManage.instance.Music.Resume();
    }

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;

    [State("video")]
    private static void Video()
    {
        DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        Services.Add(new SkeletonIRVExample());
    }

    [State("won")]
    private static void Won() => App.Stage.Root.After(0.6f, static () => Instance?.Show(2));

    [State("won for later")]
    private static void WonForLater() => App.Stage.Root.After(0.6f, static () => Instance?.Show(6));

    [State("gems")]
    private static void Gems()
    {
        DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        DataUtils.SetString(PlayerPrefKey.TIME_SPIN_WATCH_ADS, GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddMinutes(-20)));
    }
}
