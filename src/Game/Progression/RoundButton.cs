namespace Zestova.Game.Progression;

/// <summary>What the map shows of a <see cref="MapButton"/>: its picture, a badge when something waits, a plate for the time left.</summary>
public sealed class RoundButton : Button
{
    private static readonly TextLook badgeLook = new() { Size = 17, Outline = 0xFF8E2116, Drop = 0 };
    private static readonly Vector2 badgePlace = new(28, 28);

    // How much of each button's news the player has seen in this run.
    private static Dictionary<string, int> seen = [];

    private readonly Label number = new("", badgeLook, 28, 24), words = new("", Looks.Plate, 76, 24), amount = new("", Looks.Plate, 60, 24) { Hugs = true };
    private readonly Picture badge, icon = new("ui/icons/gem", 20, 20);
    private readonly Figure gift = AnimbubbleFree.Make();
    private readonly CountingLabel count = new();
    private readonly Picture sum = new("map/button-clock", 70, 26) { Y = 34 };
    private int news, shownAmount;

    public RoundButton(MapButton line) : base($"map/button-{line.Name}")
    {
        Line = line;
        Sound = AudioManage.Opening;
        Tapped = () =>
        {
            seen[line.Name] = news;
            line.Open();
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
        Refresh();
    }

    public MapButton Line { get; }

    /// <summary>Whether something waits behind it.</summary>
    public bool HasBadge => IsActive && badge.IsActive;

    /// <summary>Whether there is something that the player has not looked at yet.</summary>
    public bool IsCalling => IsActive && news > seen.GetValueOrDefault(Line.Name);

    internal static void ForgetLastPlayer() => seen.Clear();

    /// <summary>Asks the feature again whether it is there and what waits.</summary>
    /// <returns>Whether it has come or gone.</returns>
    public bool Refresh()
    {
        var wasThere = IsActive;
        IsActive = Line.IsThere;
        if (!IsActive) return wasThere;
        var waiting = Line.Waiting?.Invoke() ?? 0;
        badge.IsActive = waiting > 0 || Line.HasNews?.Invoke() == true;
        number.Text = waiting > 0 ? $"{waiting}" : "!";
        news = badge.IsActive || Line.IsOffer ? Math.Max(1, waiting) : 0;
        // What was claimed is new when it comes again.
        if (news < seen.GetValueOrDefault(Line.Name)) seen[Line.Name] = news;
        words.Text = Line.Plate?.Invoke() ?? (Line.Left is { } left ? TimeText.Left(left(), Line.CountsBegunDay) : "");
        if (Line.PlateIcon is { } plate)
        {
            icon.IsActive = plate() is not null;
            icon.Source = plate() ?? icon.Source;
        }
        if (Line.HasGift is { } isFull) gift.Get<AnimbubbleFree>()!.Fill(isFull());
        if (Line.Amount is { } text) ShowAmount(text());
        sum.IsActive = amount.Text is not ("" or "0");
        return !wasThere;
    }

    /// <summary>Moves once, to be seen: its badge, or where there is none the button itself.</summary>
    public void Call()
    {
        if (badge.IsActive) badge.Hop(badgePlace);
        else Face!.Wobble();
    }

    /// <summary>Slides to its place; a new one stands there at once.</summary>
    public void GoTo(Vector2 place)
    {
        if (Position == default) Position = place;
        else if (Position != place) this.MoveTo(place, 0.3f);
    }

    // A number that has grown counts up.
    private void ShowAmount(string text)
    {
        var before = shownAmount;
        if (int.TryParse(text, out shownAmount) && before > 0 && before < shownAmount)
        {
            count.CountTo(shownAmount, 0.5f);
        }
        else if (before != shownAmount || shownAmount == 0)
        {
            count.SetValue(shownAmount);
            amount.Text = text;
        }
    }
}
