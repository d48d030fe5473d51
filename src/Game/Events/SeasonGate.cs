namespace Zestova.Game.Events;

/// <summary>Closes the season's road behind the last level that was reached: a lock, and a golden line above and below it.</summary>
public sealed class SeasonGate : Node
{
    private const string Closed = "festive/season-gate", Open = "festive/season-gate-open";
    private const float Line = 112, Away = 330;

    private readonly Picture padlock = new Picture(Closed).Within(40, 54);
    private readonly Picture top = new("festive/season-line") { Y = Line }, bottom = new("festive/season-line") { Y = -Line };

    public SeasonGate() : base("SeasonGate") => Children.Add([top, bottom, padlock]);

    /// <summary>The lock springs open, and is gone.</summary>
    public Tween MakeWay()
    {
        top.MoveYTo(Away, 0.2f).Ease(Ease.Linear);
        bottom.MoveYTo(-Away, 0.2f).Ease(Ease.Linear);
        this.After(0.6f, () => padlock.Source = Open);
        return padlock.ScaleThrough((1.6f, 0.2f), (0.6f, 0.2f), (1.5f, 0.2f), (1.5f, 0.25f), (0, 0.2f));
    }

    /// <summary>The next one closes the road farther on.</summary>
    public void CloseAt(float place)
    {
        X = place;
        padlock.Source = Closed;
        padlock.ScaleThrough((0, 0.3f), (1.5f, 0.3f), (1, 0.2f));
        top.MoveYTo(Line, 0.2f).Ease(Ease.Linear).Delay(0.6f);
        bottom.MoveYTo(-Line, 0.2f).Ease(Ease.Linear).Delay(0.6f);
    }
}
