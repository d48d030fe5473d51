using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>A motion of its own that a button, a badge or a bubble carries: it begins whenever it is shown and ends when it is hidden.</summary>
public abstract class Beat : Component
{
    private Tween tween;

    protected abstract IEnumerator Steps();

    protected override void Enabled() => Run(Steps());

    protected override void Disabled() => Stop();

    protected void Stop()
    {
        StopRoutines();
        tween.Cancel();
    }

    /// <summary>The motion that is stopped with the beat.</summary>
    protected Tween Keep(Tween motion) => tween = motion;
}

/// <summary>Breathes: a little wide, a little high.</summary>
public sealed class AnimationButtonScale : Beat
{
    /// <summary>A gift breathes larger.</summary>
    public bool Gift { get; init; }

    protected override IEnumerator Steps()
    {
        var (high, wide) = Gift ? (new Vector2(1.17f, 1.23f), new Vector2(1.2f, 1.17f)) : (new Vector2(0.98f, 1.03f), new Vector2(1.02f, 0.98f));
        while (true)
        {
            yield return Keep(Node.ScaleTo(high, 0.6f));
            yield return Keep(Node.ScaleTo(wide, 0.6f));
        }
    }

    protected override void Disabled()
    {
        base.Disabled();
        Node.Zoom = 1;
    }
}

/// <summary>Grows and shrinks slowly, also while the game stands still.</summary>
public sealed class AnimationsMapButon : Beat
{
    /// <summary>Grows once.</summary>
    public void callAnimations() => Keep(Node.ScaleTo(1.15f, 1).RealTime());

    protected override IEnumerator Steps()
    {
        Keep(Node.ScaleTo(1.1f, 1).Loop().RealTime());
        yield break;
    }
}

/// <summary>Shrinks and grows slowly: the player's picture.</summary>
public sealed class UIAvatarAnimation : Beat
{
    protected override IEnumerator Steps()
    {
        Keep(Node.ScaleTo(0.85f, 1).Loop().RealTime());
        yield break;
    }
}

/// <summary>Zooms in and out until it is stopped.</summary>
public sealed class ZoomBtn : Beat
{
    public void playBtn()
    {
        Stop();
        Run(Steps());
    }

    public void KillZoom() => Stop();

    protected override IEnumerator Steps()
    {
        while (true)
        {
            yield return Keep(Node.ScaleTo(1.1f, 0.5f).RealTime());
            yield return Keep(Node.ScaleTo(0.95f, 0.5f).RealTime());
        }
    }
}

/// <summary>Goes ahead a little, stands, comes back and rests: it can hardly wait.</summary>
public sealed class AnimbtnResortMap : Beat
{
    private const float Way = 100;

    protected override IEnumerator Steps()
    {
        while (true)
        {
            yield return Keep(Node.MoveXTo(Way, 1));
            yield return 2f;
            yield return Keep(Node.MoveXTo(0, 1));
            yield return 1.5f;
        }
    }
}

/// <summary>A dial that fills up when it is shown.</summary>
public sealed class CircleEffect : Beat
{
    private Picture Dial => (Picture)Node;

    protected override IEnumerator Steps()
    {
        Dial.FillAmount = 0;
        yield return Wait.EndOfFrame;
        Keep(Node.Animate(0.3f, part => Dial.FillAmount = part));
    }

    protected override void Disabled()
    {
        base.Disabled();
        Dial.FillAmount = 0;
    }
}

/// <summary>Pops once and fades away.</summary>
public sealed class UIBubbleAnimation : Beat
{
    protected override IEnumerator Steps()
    {
        yield return Node.ScaleTo(1.1f, 0.2f).Ease(Ease.OutBack);
        yield return Node.ScaleTo(0.9f, 0.2f).Ease(Ease.OutBack);
        Node.FadeTo(0, 1).Ease(Ease.Linear);
        Node.ScaleTo(1, 0.2f).Ease(Ease.OutBack);
    }
}

/// <summary>Turns upright while it grows to its full size.</summary>
public sealed class AnimationTutEvent : Beat
{
    protected override IEnumerator Steps()
    {
        Node.RotateTo(0, 0.4f).Ease(Ease.Linear);
        Node.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        yield break;
    }
}

/// <summary>A sign that springs up large and wobbles.</summary>
public sealed class StatePopupAnimation : Beat
{
    /// <summary>How large it stays.</summary>
    public float Size { get; init; } = 1.3f;

    protected override void Enabled()
    {
        AudioManage.instance.PlayShowBubble();
        Node.Zoom = 0;
        base.Enabled();
    }

    protected override IEnumerator Steps()
    {
        yield return Node.ScaleTo(Size, 0.2f);
        Node.ScaleThrough(
            (new Vector2(Size, Size * 1.08f), 0.08f), (new Vector2(Size), 0.08f),
            (new Vector2(Size, Size * 1.025f), 0.08f), (new Vector2(Size), 0.08f));
    }
}

/// <summary>A bubble that slides in, stays a moment, slides away and comes again.</summary>
public sealed class AnimationDailyBonus : Beat
{
    private const float Away = 130;

    protected override IEnumerator Steps()
    {
        Node.Position = new Vector2(Away, 0);
        while (true)
        {
            yield return Keep(Node.MoveTo(default, 0.3f).RealTime());
            yield return 1.2f;
            yield return Keep(Node.MoveTo(Away, 0, 0.3f).RealTime());
            yield return 3f;
        }
    }
}
