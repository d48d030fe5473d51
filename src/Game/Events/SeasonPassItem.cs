namespace Zestova.Game.Events;

/// <summary>A level of the season pass: its free gift above the road, the paid one below.</summary>
public sealed class SeasonPassItem : Node
{
    /// <summary>From one level to the next.</summary>
    public const float Step = 134;

    private const float Row = 113;

    private readonly Picture badge = new("festive/season-level", 64, 64) { Y = 2 };

    // Hangs on the next level to come.
    private readonly Picture padlock = new Picture("ui/lock") { Position = new Vector2(27, 24) }.Within(28, 32);

    /// <param name="level">The level that the pass shows as reached.</param>
    public SeasonPassItem(SeasonPassControl pass, int id, int level) : base("SeasonPassItem")
    {
        ID = id;
        Size = new Vector2(126, 392);
        Free = new SeasonCell(pass, id, isPaid: false) { Y = Row };
        Paid = new SeasonCell(pass, id, isPaid: true) { Y = -Row };
        badge.Children.Add(new Label($"{id}", Looks.Number with { Size = 22 }) { Y = 3 });
        Children.Add([badge, padlock, Free, Paid]);
        Refresh(level);
    }

    public int ID { get; }

    public SeasonCell Free { get; }

    public SeasonCell Paid { get; }

    public bool ShowsGifts { set => Free.IsActive = Paid.IsActive = value; }

    /// <param name="level">The level that the pass shows as reached.</param>
    public void Refresh(int level)
    {
        badge.Source = ID <= level ? PointSeasonPass.Icon : "festive/season-level";
        padlock.IsActive = ID == level + 1;
        Free.Refresh();
        Paid.Refresh();
    }

    /// <summary>The level has just been reached: its lock springs open.</summary>
    public void Celebrate()
    {
        var wasLocked = padlock.IsActive;
        Refresh(ID);
        padlock.IsActive = wasLocked;
        padlock.ScaleThrough((1.6f, 0.15f), (1.3f, 0.15f), (0, 0.2f));
        badge.PunchScale(new Vector2(1.5f), 0.7f);
        EffectController.Instance.RunEffect(badge, EffectName.EffectCollectCoin);
        foreach (var cell in (ReadOnlySpan<SeasonCell>)[Free, Paid]) cell.PunchScale(new Vector2(1.1f), 0.6f);
    }

    /// <summary>The level before it has just been reached: once that one's lock is open, the next one pops up here.</summary>
    public void Lock()
    {
        Refresh(ID - 1);
        padlock.Zoom = 0;
        padlock.ScaleThrough((0, 0.8f), (1.5f, 0.3f), (1, 0.2f));
    }
}
