namespace Zestova.Game.Shift;

/// <summary>Signs that come and go: the one on the door, the icons that the goal banner brings, and the broken rule.</summary>
public sealed partial class TopBar
{
    private const float SignShown = -108, SignHidden = 0;

    private readonly Label Close_txt = new("", Looks.Counter, 96, 26) { Y = -11 };
    private Picture? sign;
    private bool isClosed;

    /// <summary>"Open" on green or "Closed" on red. It hangs behind the bar.</summary>
    private Picture ObjClose => sign ??= new Picture("kitchen1/hud/sign-closed") { Anchor = Spot.Top, Y = SignHidden, Children = { Close_txt } };

    /// <summary>Turns the sign: closed when nobody comes any more, open when the shift begins or goes on.</summary>
    public void ShowCloseCus(bool isActive)
    {
        // Several guests may sit down after the last one has come: the bell rings once.
        if (isActive && isClosed) return;
        isClosed = isActive;
        ObjClose.StopMotion();
        ObjClose.MoveYTo(SignShown, 0.5f).Ease(Ease.OutBack);
        Write("Close", "kitchen1/hud/sign-closed");
        if (isActive)
        {
            ObjClose.Scale = Vector2.One;
            AudioManage.instance.PlayTimeUpSound();
            return;
        }
        ObjClose.ScaleTo(new Vector2(0, 1), 0.15f).Delay(0.4f).Then(() =>
        {
            Write("Open", "kitchen1/hud/sign-open");
            ObjClose.ScaleTo(Vector2.One, 0.15f);
            ObjClose.MoveYTo(SignHidden, 0.5f).Delay(2);
        });
    }

    private void Write(string term, string board)
    {
        Close_txt.Text = Texts.Of(term);
        ObjClose.Source = board;
    }

    /// <summary>The rule was broken: it comes to the middle of the screen, is read, and goes back.</summary>
    /// <param name="culprit">What broke it stays bright.</param>
    public void RotateIfinish(Node? culprit = null)
    {
        const float Way = 0.7f, Fade = 0.3f, Back = GameManage.SeeBrokenRule - Way;
        AudioManage.instance.PlayShowError();
        EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
        var dark = new Spotlight(0xB01B1A3D, 20) { Stretch = Edges.None, Size = Node.Size, Opacity = 0 };
        if (culprit is not null)
        {
            var width = MathF.Max(culprit.Width, culprit.Height) * 1.3f;
            dark.Holes = [new(Node.FromStage(culprit.StagePosition), new Vector2(width), width)];
        }
        var icon = new Picture(iconFinish.Source) { Zoom = iconFinish.Zoom };
        var note = new Label(Texts.Of(LevelRule.Now!.Term), Looks.Title, 900, 80) { Y = -110, Zoom = 0, Opacity = 0 };
        Node.Children.Add([dark, icon, note]);
        var home = iconFinish.StagePosition;
        icon.StagePosition = home;
        iconFinish.Opacity = 0;
        dark.FadeTo(1, Fade);
        icon.ScaleTo(3, Way);
        icon.MoveToStage(new Vector2(0, 40), Way);
        note.FadeTo(1, Fade).Delay(Way);
        note.ScaleTo(1, Fade).Delay(Way).Ease(Ease.OutBack);
        note.FadeTo(0, Fade).Delay(Back - Fade);
        dark.FadeTo(0, Way).Delay(Back).Then(dark.Destroy);
        icon.ScaleTo(iconFinish.Zoom, Way).Delay(Back);
        icon.MoveToStage(home, Way).Delay(Back).Then(() =>
        {
            icon.Destroy();
            note.Destroy();
            iconFinish.Opacity = 1;
        });
    }

    private static void Pop(Node icon)
    {
        icon.Opacity = 1;
        var size = icon.Zoom;
        icon.ScaleThrough((size * 1.5f, 0.1f), (size * 0.95f, 0.1f), (size, 0.1f));
    }

    private void ScaleIconTyleAfterGoal() => Pop(iconCoins);

    private void ScaleIconModeAfterGoal() => Pop(IconTypeLevel);

    private void scaleIconConditionAfterGoal() => Pop(iconFinish);
}
