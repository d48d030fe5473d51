namespace Zestova.Game.Progression;

/// <summary>What the map shows of a <see cref="MapButton"/>: its picture, a badge when something waits, a plate for the time left.</summary>
public sealed class RoundButton : Button
{
    private static readonly TextLook badgeLook = new() { Size = 17, Outline = 0xFF8E2116, Drop = 0 };
    private static readonly Vector2 badgePlace = new(28, 28);

    private readonly Label number = new("", badgeLook, 28, 24), words = new("", Looks.Plate, 76, 24), amount = new("", Looks.Plate, 60, 24) { Hugs = true };
    private readonly Picture badge, icon = new("ui/icons/gem", 20, 20);
    private readonly Figure gift = AnimbubbleFree.Make();
    private readonly CountingLabel count = new();
    private readonly Picture sum = new("map/button-clock", 70, 26) { Y = 34 };
    private int? shownAmount;

    public RoundButton(MapButton line) : base($"map/button-{line.Name}")
    {
        Line = line;
        Sound = line.Sound;
        // It folds the others away, and unfolds them.
        IsSwitch = line.Name == "menu";
        // It is looked at once a second: what it leads to may have gone since.
        Tapped = () =>
        {
            if (line.IsThere) line.Open();
        };
        badge = new Picture("map/badge") { Position = badgePlace, Children = { number } };
        if (line.Left is not null || line.Plate is not null)
        {
            var row = new Row { Gap = 3, Children = { words } };
            if (line.PlateIcon is not null)
            {
                words.Hugs = true;
                row.Children.Insert(0, icon);
            }
            Children.Add(new Picture("map/button-clock") { Y = -44, Children = { row } });
        }
        if (line.Amount is not null) Children.Add(sum);
        amount.Components.Add(count);
        var parts = sum.AddChild(new Row { Gap = 3, Children = { amount } });
        if (line.AmountIcon is { } counted) parts.Children.Insert(0, new Picture(counted, 20, 20));
        Components.Add(new UIClickHandle());
        if (line.HasGift is not null) Children.Add(gift.At(Spot.Center, 19, 27));
        Children.Add(badge);
        if (line.Pace > 0) Every(line.Pace, Hop, first: 1);
        Refresh();
    }

    public MapButton Line { get; }

    /// <summary>The menu has folded it away.</summary>
    public bool IsFolded { get; private set; }

    /// <summary>Whether something waits behind it.</summary>
    public bool HasBadge => IsActive && badge.IsActive;

    /// <summary>Asks the feature again whether it is there and what waits.</summary>
    /// <param name="isSeen">Its number counts up to what has come; otherwise that stands there at once.</param>
    /// <returns>Whether it has come or gone.</returns>
    public bool Refresh(bool isSeen = true)
    {
        if (IsFolded) return false;
        var wasThere = IsActive;
        IsActive = Line.IsThere;
        if (!IsActive) return wasThere;
        var waiting = Line.Waiting?.Invoke() ?? 0;
        badge.IsActive = waiting > 0 || Line.HasNews?.Invoke() == true;
        number.Text = waiting > 0 ? $"{waiting}" : "!";
        words.Text = Line.Plate?.Invoke() ?? (Line.Left is { } left ? TimeText.Left(left(), Line.CountsBegunDay) : "");
        if (Line.PlateIcon is { } plate)
        {
            icon.IsActive = plate() is not null;
            icon.Source = plate() ?? icon.Source;
        }
        if (Line.HasGift is { } isFull) gift.Get<AnimbubbleFree>()!.Fill(isFull());
        if (Line.Amount is { } total) ShowAmount(total(), isSeen);
        return !wasThere;
    }

    /// <summary>Moves once, to be seen: its badge, or where there is none the button itself.</summary>
    public void Call()
    {
        if (badge.IsActive) badge.Hop(badgePlace);
        else Face!.Wobble();
    }

    /// <summary>Goes into the menu's button, or comes out of it.</summary>
    public void Fold(bool isAway, Vector2 menu)
    {
        IsFolded = isAway;
        this.StopMotion();
        if (isAway)
        {
            this.MoveTo(menu, 0.2f);
            this.ScaleTo(0, 0.2f);
            this.After(0.2f, () => IsActive = !IsFolded);
        }
        else
        {
            (Position, Zoom) = (menu, 0.2f);
            Refresh(isSeen: false);
            this.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        }
    }

    /// <summary>Slides to its place; a new one stands there at once.</summary>
    public void GoTo(Vector2 place)
    {
        if (Position == default) Position = place;
        else if (Position != place) this.MoveTo(place, 0.3f);
    }

    // An offer always, others when something waits behind them.
    private void Hop()
    {
        if (IsAwake && (badge.IsActive || Line.Waiting is null)) Call();
    }

    private void ShowAmount(int now, bool isSeen)
    {
        // What is hidden doesn't count up.
        sum.IsActive = now > 0 || Line.AmountIcon is not null;
        if (isSeen && shownAmount < now) count.CountTo(now, 0.5f, () => ShowAmount(now, isSeen));
        else if (shownAmount != now) count.SetValue(now);
        shownAmount = now;
        if (!count.IsCounting && Line.AmountWords?.Invoke() is { } words) amount.Text = words;
    }
}
