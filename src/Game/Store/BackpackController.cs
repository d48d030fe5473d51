namespace Zestova.Game.Store;

/// <summary>The boosters that the player owns, and what each one does.</summary>
[Template("Prefabs/Backpack")]
public sealed class BackpackController : UIPopup
{
    // Quick Service, which comes last of all, also lies there last.
    private static readonly int[] boosters = [.. Booster.Numbers.OrderBy(static number => number == Booster.QuickService)];

    private readonly Picture icon = new("ui/icons/boost_1") { Position = new Vector2(74, 54) };
    private readonly Label name = new("", Looks.Body with { Size = 30 }, 280, 44) { Y = -41 };
    private readonly Label info = new("", Looks.Body with { Size = 23 }, 280, 116) { Y = -122 };
    private readonly Label count = new("", Looks.Body, 280, 34) { Y = -207 };

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        var cells = new Grid { Columns = 5, Gap = new Vector2(7, 8) };
        foreach (var number in boosters)
        {
            if (BoosterRow.Owned(number) is > 0 and var owned) cells.Children.Add(new itemBackpack(number, owned, ShowBoostInfo));
        }
        // There is room for ten, or for twelve smaller ones.
        if (cells.Children.Count > 10) (cells.Columns, cells.Zoom) = (6, 0.83f);
        var bag = new Picture("ui/card", 318, 494)
        {
            Position = new Vector2(-366, -9),
            Children = { new Picture("festive/backpack") { Y = 121, Zoom = 0.8f } },
        };
        var shelf = new Picture("ui/card", 722, 494) { Position = new Vector2(164, -9), Children = { cells } };
        if (cells.Children.FirstOrDefault() is itemBackpack first)
        {
            bag.Children.Add([icon, name, info, count]);
            // A few boosters stand in the upper row, where all of them begin.
            cells.Corner = Spot.TopLeft;
            cells.Position = new Vector2(17, -17);
            first.Tapped!();
        }
        else
        {
            // Nothing stands below it.
            bag.Children[0].Y = 0;
            shelf.Children.Add(new EmptyPlace("festive/crumbs", Texts.Of("Backpack/Empty")));
        }
        return new Panel(Texts.Of("Backpack/Title"), Close) { Children = { bag, shelf } };
    }

    protected override void OnClose()
    {
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapBackpack, "Ads inter BackPack");
    }

    private void ShowBoostInfo(itemBackpack cell)
    {
        foreach (var other in cell.Parent!.Children) ((itemBackpack)other).IsChosen = other == cell;
        icon.Source = $"ui/icons/boost_{cell.Number}";
        icon.StopMotion();
        icon.Zoom = 0.6f;
        icon.ScaleTo(1.05f, 0.3f).Ease(Ease.OutBack).RealTime();
        (name.Text, info.Text, count.Text) = (Texts.Of($"Boost_{cell.Number}"), BoosterRow.Explain(cell.Number), Texts.Of("YouhaveBoost", cell.Owned));
    }

    [State("full")]
    private static void Full()
    {
        foreach (var number in boosters) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 1 + (number * 7 % 9));
    }

    [State("new")]
    private static void New() { }

    [State("empty")]
    private static void Empty()
    {
        foreach (var number in boosters) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 0);
    }
}

/// <summary>One kind of booster, and how many there are.</summary>
public sealed class itemBackpack : Button
{
    public itemBackpack(int number, int owned, Action<itemBackpack> tapped) : base("ui/row", width: 132, height: 226)
    {
        (Number, Owned) = (number, owned);
        Tapped = () => tapped(this);
        Children.Add(
        [
            new Picture($"ui/icons/boost_{number}") { Y = 26, Zoom = 1.15f },
            new Label($"x{owned}", Looks.Number with { Size = 34 }, 112, 48) { Y = -70 },
        ]);
    }

    public int Number { get; }

    public int Owned { get; }

    public bool IsChosen { set => Face!.Source = value ? "ui/row-on" : "ui/row"; }
}
