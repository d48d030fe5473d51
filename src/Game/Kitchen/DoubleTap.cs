namespace Zestova.Game.Kitchen;

/// <summary>Tells the second of two quick taps on the same thing: it throws food away.</summary>
public sealed class DoubleTap
{
    /// <summary>Seconds between the two, at most.</summary>
    public const double Delay = 0.5;

    private double? first;

    /// <summary>Counts a tap. True for the second one; a third begins anew.</summary>
    public bool IsSecond()
    {
        var now = App.Clock.Game;
        // Steps add up to a hair more than half a second.
        var isSecond = first is { } then && now - then <= Delay + 1e-4;
        first = isSecond ? null : now;
        return isSecond;
    }

    /// <summary>The next tap is a first one.</summary>
    public void Forget() => first = null;
}
