namespace Zestova.Game.Kit;

/// <summary>Makes a label show how much time is left: <c>new Label("", Looks.Number) { Components = { new Countdown(() => offer.Left, over: Close) } }</c>.</summary>
/// <param name="over">Called once, when the time is over.</param>
/// <param name="write">How to write it; "47:59:59" if nothing else is said.</param>
public sealed class Countdown(Func<TimeSpan> left, Action? over = null, Func<TimeSpan, string>? write = null) : Component
{
    private bool isOver;

    /// <summary>"47:59:59": hours go on counting after a day.</summary>
    public static string Text(TimeSpan left) => $"{(int)left.TotalHours:00}:{left:mm\\:ss}";

    /// <summary>"3 days", and the usual text on the last day.</summary>
    /// <param name="countsBegunDay">With 49 hours left it says "3 days" instead of "2 days".</param>
    public static string WholeDays(TimeSpan left, bool countsBegunDay = false)
    {
        // The second that has begun still counts: a day begins with "1 day".
        left = TimeSpan.FromSeconds(Math.Ceiling(left.TotalSeconds));
        return left.Days > 0 ? Texts.Of("SSP/main_days", left.Days + (countsBegunDay ? 1 : 0)) : Text(left);
    }

    /// <summary>"5 d 07 h", and the usual text on the last day.</summary>
    public static string Days(TimeSpan left) => left.Days > 0 ? Texts.Of("Time/Days", left.Days, $"{left.Hours:00}") : Text(left);

    protected override void Enabled() => Every(1, Show, first: 0);

    protected override void Disabled() => Cancel(Show);

    private void Show()
    {
        var rest = left();
        // The second that has begun still counts: an hour begins with "01:00:00".
        rest = TimeSpan.FromSeconds(Math.Ceiling(Math.Max(0, rest.TotalSeconds)));
        ((Label)Node).Text = (write ?? Text)(rest);
        if (rest > TimeSpan.Zero || isOver) return;
        isOver = true;
        over?.Invoke();
    }
}
