namespace Zestova.Game.Effects;

/// <summary>Makes a button answer a finger with more than the little that all buttons give way. Sizes are parts of its own size.</summary>
public abstract class PressMotion(params (Vector2 Size, float Seconds)[] steps) : Component
{
    private Vector2 rest;

    protected Button Button => (Button)Node;

    // Not each time it wakes: one that comes back may still grow.
    protected override void Created() => rest = Node.Scale;

    protected void OnPlayEffect() => Node.ScaleThrough(Array.ConvertAll(steps, step => (step.Size * rest, step.Seconds))).RealTime();
}

/// <summary>Shrinks deeply and trembles back.</summary>
public sealed class UIButtonClickHandle() : PressMotion(
    (new(0.7f), 0.15f), (new(1), 0.15f), (new(1.01f), 0.03f), (new(0.98f), 0.03f), (new(1.01f), 0.03f), (new(0.98f), 0.03f), (new(1), 0.03f))
{
    protected override void Started() => Button.Pressed += OnPlayEffect;
}

/// <summary>Stays small as long as a finger is on it, and trembles back.</summary>
public sealed class UIButtonHandle() : PressMotion(
    (new(1), 0.15f), (new(1.01f), 0.04f), (new(0.98f), 0.04f), (new(1.01f), 0.04f), (new(0.98f), 0.04f), (new(1), 0.04f))
{
    protected override void Started()
    {
        Button.Pressed += () => Node.ScaleTo(0.7f, 0.2f).RealTime();
        Button.Released += OnPlayEffect;
    }
}

/// <summary>Squashes like dough when it was tapped.</summary>
public sealed class UIClickHandle() : PressMotion((new(1.08f, 0.94f), 0.1f), (new(1, 1.1f), 0.1f), (new(1.08f, 0.94f), 0.1f), (new(1), 0.1f))
{
    protected override void Started() => Button.Tapped += OnPlayEffect;
}

/// <summary>Squashes like dough as soon as a finger is on it.</summary>
public sealed class UIClickHandle1() : PressMotion((new(1.08f, 0.94f), 0.1f), (new(1, 1.1f), 0.1f), (new(1.08f, 0.94f), 0.1f), (new(1), 0.1f))
{
    protected override void Started() => Button.Pressed += OnPlayEffect;
}

/// <summary>Kitchen things that spring when they are tapped or filled. A new tap begins anew from the size at rest.</summary>
public sealed class ItemClickEffect : Component
{
    private Vector2 _localScale;

    public void OnClick() => Punch(0.1f, 0.6f, null);

    public void OnClickScale(Action? callback = null) => Punch(0.2f, 0.6f, callback);

    public void OnClickScaleStorage(Action? callback = null) => Punch(0.2f, 0.5f, callback);

    protected override void Enabled() => _localScale = Node.Scale;

    protected override void Disabled()
    {
        Node.StopMotion();
        Node.Scale = _localScale;
    }

    private void Punch(float share, float seconds, Action? callback)
    {
        if (!Node.IsAwake) return;
        Node.StopMotion();
        Node.Scale = _localScale;
        Node.PunchScale(_localScale + new Vector2(_localScale.X * share), seconds).Then(() => callback?.Invoke());
    }
}

/// <summary>Swells and shrinks until it is hidden: the one button that leads on.</summary>
public sealed class UIEffectButton : Component
{
    private Tween tween;

    protected override void Started() => tween = Node.ScaleTo(1.1f, 1).Ease(Ease.InOutQuad).Loop();

    protected override void Disabled() => tween.Cancel();
}

/// <summary>Grows out of nothing when it first appears, also while the game stands still.</summary>
public sealed class UIBubbleHandle : Component
{
    public float timeTween { get; init; } = 0.6f;

    protected override void Created() => Node.Zoom = 0;

    protected override void Started() => Node.ScaleTo(1, timeTween).Ease(Ease.OutBack).RealTime();
}

/// <summary>Somebody who says a line and then stands there.</summary>
public sealed class UICharacterHandle : Component
{
    protected override void Started()
    {
        var figure = (Figure)Node;
        figure.Ended += clip =>
        {
            if (clip == "say") figure.Play("idle", loop: true);
        };
    }
}
