namespace Zestova.Game.Kit;

/// <summary>A card with a clock and the time that is left: "18 days", and on the last day "05:07:32".</summary>
public sealed class TimeCard : Node
{
    /// <param name="countsBegunDay">With 49 hours left it says "3 days".</param>
    /// <param name="isOver">What it says when the time is over; "00:00:00" if nothing else is said.</param>
    public TimeCard(Func<TimeSpan> left, float width, bool countsBegunDay = false, Func<string>? isOver = null) : base("TimeCard")
    {
        Size = new Vector2(width, 64);
        var word = new Label("", Looks.Body with { Size = 27 }, width - 84, 40) { Hugs = true };
        word.Components.Add(new Countdown(left, write: time => time <= TimeSpan.Zero && isOver is not null ? isOver() : TimeText.Left(time, countsBegunDay)));
        Children.Add([new Picture("ui/card", width, 64), new Row { Gap = 10, Y = 1, Children = { new Picture("kitchen1/hud/clock", 44, 44), word } }]);
    }
}
