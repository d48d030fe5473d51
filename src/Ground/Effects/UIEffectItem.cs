using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>A new kitchen item squashes, hops and settles.</summary>
public sealed class UIEffectItem : Component
{
    private const float Step = 0.1f;

    private Vector2 localScale = Vector2.One;

    public void PlayEffect()
    {
        Node.ScaleThrough((Squashed, Step), (localScale * new Vector2(1, 1.2f), Step), (Squashed, Step), (localScale, Step));
        var y = Node.Y;
        Node.MoveYTo(y + 5, Step).Delay(Step).Then(() => Node.MoveYTo(y, Step));
    }

    protected override void Enabled() => localScale = Node.Scale;

    protected override void Disabled() => Node.Scale = localScale;

    private Vector2 Squashed => localScale * new Vector2(1.1f, 0.95f);
}

/// <summary>Counts a label's number up or down, ten steps a second.</summary>
public sealed class CountingLabel : Component
{
    private const float stepTime = 0.1f;

    private int countValue, targetValue;

    public bool IsCounting => countValue != targetValue;

    public void SetValue(int value)
    {
        StopRoutines();
        countValue = targetValue = value;
        ((Label)Node).Text = NumberText.Of(value);
    }

    public void CountTo(int target, float timeCount = 1, Action? onCountFinish = null)
    {
        StopRoutines();
        targetValue = target;
        Run(Count(countValue, target, (int)MathF.Max(1, MathF.Round(timeCount / stepTime)), onCountFinish));
    }

    // Hidden in the middle of it, it would go on showing too little.
    protected override void Disabled()
    {
        if (IsCounting) SetValue(targetValue);
    }

    private IEnumerator Count(int from, int target, int steps, Action? then)
    {
        for (var step = 1; step <= steps; step++)
        {
            yield return stepTime;
            countValue = from + (int)((long)(target - from) * step / steps);
            ((Label)Node).Text = NumberText.Of(countValue);
        }
        then?.Invoke();
    }
}

/// <summary>Lets a text appear letter by letter.</summary>
public sealed class RollingTextFade : Component
{
    /// <summary>Higher is faster; 25 shows everything at once.</summary>
    public float FadeSpeed { get; init; } = 23;

    /// <summary>The text stands there in full.</summary>
    public bool isCompleteText { get; private set; }

    protected override void Started()
    {
        var text = (Label)Node;
        // The last letters need a moment more to fade in.
        var letters = text.Letters + 3;
        text.LettersShown = 0;
        text.Animate(letters * (0.25f - (FadeSpeed * 0.01f)), part => text.LettersShown = letters * part).Ease(Ease.Linear).RealTime().Then(() =>
        {
            text.LettersShown = null;
            isCompleteText = true;
        });
    }
}
