namespace Zestova.Game.Events;

/// <summary>A level of the season pass: its free gift above the road, the paid one below.</summary>
public sealed class SeasonPassItem : Node
{
    /// <summary>From one level to the next.</summary>
    public const float Step = 134;

    private const float Row = 113;

    private readonly Picture badge = new("festive/season-level", 64, 64) { Y = 2 };

    /// <param name="level">The level that the pass shows as reached.</param>
    public SeasonPassItem(SeasonPassControl pass, int id, int level) : base("SeasonPassItem")
    {
        ID = id;
        Size = new Vector2(126, 392);
        Free = new SeasonCell(pass, id, isPaid: false) { Y = Row };
        Paid = new SeasonCell(pass, id, isPaid: true) { Y = -Row };
        badge.Children.Add(new Label($"{id}", Looks.Number with { Size = 22 }) { Y = 3 });
        Children.Add([badge, Free, Paid]);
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
        Free.Refresh();
        Paid.Refresh();
    }
}
