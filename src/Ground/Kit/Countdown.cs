namespace Zestova.Game.Kit;

/// <summary>Makes a label show the time left: <c>new Label("", Looks.Number) { Components = { new Countdown(() => offer.Left, over: Close) } }</c>.</summary>
/// <param name="over">Called once, when the time is over.</param>
/// <param name="write">How to write it; "2 days" and "05:07:32" if nothing else is said.</param>
public sealed class Countdown(Func<TimeSpan> left, Action? over = null, Func<TimeSpan, string>? write = null) : Component
{
    private bool isOver;

    protected override void Enabled() => Every(1, Show, first: 0);

    protected override void Disabled() => Cancel(Show);

    private void Show()
    {
        var rest = left();
        // The second that has begun still counts: an hour begins with "01:00:00".
        rest = TimeSpan.FromSeconds(Math.Ceiling(Math.Max(0, rest.TotalSeconds)));
        ((Label)Node).Text = write is null ? TimeText.Left(rest) : write(rest);
        if (rest > TimeSpan.Zero || isOver) return;
        isOver = true;
        over?.Invoke();
    }
}
