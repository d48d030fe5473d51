namespace Zestova.Game.Ads;

/// <summary>
/// What the player sees where a real ads service would play a video: a card that says that it is only practice, and how long it takes.
/// Closed early it pays nothing, as a real one.
/// </summary>
[Template("Ads/PracticeVideo")]
public sealed class PracticeVideo : UIPopup, IUpdate
{
    private const float Length = 3;

    private readonly Label left = new("", Looks.Small with { Size = 22 }, 400, 30) { Y = -96 };
    private readonly LoadingBar bar = new(396) { Y = -140 };
    private double end;
    private AdEnd answer = AdEnd.ClosedEarly;

    /// <summary>How it ends when it is watched to its end.</summary>
    public AdEnd Answer { get; set; } = AdEnd.Rewarded;

    /// <summary>Hears once how it ended.</summary>
    public Action<AdEnd>? Ended { get; set; }

    void IUpdate.Update(float seconds)
    {
        if (IsClosing) return;
        var rest = end - App.Clock.Real;
        bar.Progress = 1 - (float)(rest / Length);
        left.Text = Texts.Of("Ads/Left", ("seconds", Math.Max(0, (int)Math.Ceiling(rest))));
        if (rest > 0) return;
        answer = Answer;
        HidePopup();
    }

    protected override void Enabled()
    {
        base.Enabled();
        // In front of whatever asked for it.
        Node.Order = 40;
        end = App.Clock.Real + Length;
    }

    protected override Node Build() => new Panel(600, 430, close: Close)
    {
        Children =
        {
            new Picture("store/video", 190, 152) { Y = 96 },
            new Label(Texts.Of("Ads/StandIn"), Looks.Body with { Size = 28 }, 480, 80) { Y = -12 },
            left,
            bar,
        },
    };

    public override void Hide()
    {
        base.Hide();
        // The answer may open the next video.
        var ended = Ended;
        Ended = null;
        ended?.Invoke(answer);
    }
}
