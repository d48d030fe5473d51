namespace Zestova.Game.Startup;

/// <summary>The title: the logo's letters drop in, the host waves, and the game waits for a tap on Play.</summary>
public class UILoadingData : Component
{
    private static readonly Vector2 characterStart = new(-1142, -415), characterEnd = new(-397, -415);
    private static readonly Vector2 logoStart = new(-3, 500), logoEnd = new(-3, 17);
    private static readonly Vector2 playStart = new(0, -658), playEnd = new(0, -85);

    private static UILoadingData? instance;

    private readonly Figure animationLogo = new("title/logo-live") { Position = new Vector2(3, 121), Speed = 0, Reach = 240 };
    private readonly Figure animationCharacter = new("people/host", "wave") { Position = new Vector2(-55, 353), Zoom = 1.72f };
    private readonly Node waiting = new Row
    {
        Gap = 18,
        IsActive = false,
        Children = { new Picture("ui/spinner", 84, 84), new Label("", Looks.Title with { Size = 56 }) { Components = { new I18nText("Loading") } } },
    };

    private readonly Node rectCharacter, rectLogo, rectPlay;

    // Over the button while it moves: a click would lead nowhere.
    private readonly Blocker moving = new() { Stretch = Edges.None };

    public UILoadingData()
    {
        btnPlay = new TextButton(Texts.Of("Play"), "green", 340, 116) { Y = -111, Name = "Play" };
        btnPlay.Label.Look = Looks.Title with { Size = 58 };
        btnPlay.Label.Add(new I18nText("Play"));
        btnPlay.Add(new UIEffectButton());
        btnPlay.Children.Add(moving);
        rectCharacter = new Node("Host") { Position = characterStart, Children = { animationCharacter } };
        rectLogo = new Node("Logo") { Position = logoEnd, Children = { animationLogo } };
        rectPlay = new Node("PlayPlace") { Position = playStart, Children = { btnPlay } };
    }

    public static UILoadingData? Instance => instance.Alive();

    public TextButton btnPlay { get; }

    /// <summary>The player has tapped Play.</summary>
    public bool IsLeft { get; private set; }

    /// <summary>Moves everything off the screen again. What comes next comes by itself as soon as the game is ready.</summary>
    public void OnClickPlayButton()
    {
        if (IsLeft) return;
        IsLeft = true;
        moving.IsActive = true;
        btnPlay.StopMotion();
        btnPlay.ScaleTo(1.1f, 0.2f);
        rectPlay.MoveTo(playStart, 0.8f).Ease(Ease.InBack);
        rectLogo.MoveTo(logoStart, 0.8f).Ease(Ease.InBack).Delay(0.3f);
        rectCharacter.MoveTo(characterStart, 0.8f).Ease(Ease.InBack).Delay(0.4f);
        After(1.2f, ShowWaiting);
    }

    protected override void Created()
    {
        instance = this;
        Node.Children.Add([rectLogo, rectCharacter, rectPlay, waiting]);
        animationLogo.Play("enter", isCut: true);
        animationLogo.Ended += _ => animationLogo.Play("idle");
    }

    protected override void Started() => OnShowEffect();

    protected void OnShowEffect()
    {
        rectPlay.MoveTo(playEnd, 0.5f).Ease(Ease.OutBack).Then(() =>
        {
            btnPlay.Tapped = OnClickPlayButton;
            moving.IsActive = false;
            OnPlayAnimation(animationLogo, true);
            rectCharacter.MoveTo(characterEnd, 0.9f).Ease(Ease.OutBack);
        });
    }

    protected static void OnPlayAnimation(Figure animation, bool isPlay) => animation.Speed = isPlay ? 1 : 0;

    // A slow connection: the newest settings are still on their way.
    private void ShowWaiting()
    {
        if (EasyDownloaderExample.Instance is null or { IsReady: true }) return;
        waiting.IsActive = true;
        waiting.Children[0].Spin(-360, 1);
        Every(0.1f, HideWaiting);
    }

    private void HideWaiting()
    {
        if (EasyDownloaderExample.Instance is { IsReady: false }) return;
        waiting.IsActive = false;
        Cancel(HideWaiting);
    }
}
