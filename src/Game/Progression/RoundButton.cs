namespace Zestova.Game.Progression;

/// <summary>What the map shows of a <see cref="MapButton"/>: its picture, a badge when something waits, and the time left on a plate.</summary>
public sealed class RoundButton : Button
{
    private static readonly TextLook badgeLook = new() { Size = 17, Outline = 0xFF8E2116, Drop = 0 };
    private static readonly TextLook plateLook = new() { Size = 17, Color = Looks.Brown, Outline = 0xFFFFF8E6, Drop = 0 };

    private readonly Label number = new("", badgeLook, 28, 24);
    private readonly Picture badge;

    public RoundButton(MapButton line) : base($"map/button-{line.Name}", line.Open)
    {
        Line = line;
        badge = new Picture("map/badge") { Position = new Vector2(28, 28), Children = { number } };
        if (line.Left is { } left) Children.Add(new Picture("map/button-clock") { Y = -44, Children = { new Label("", plateLook, 78, 24) { Components = { new Countdown(left, write: Days) } } } });
        Children.Add(badge);
        Refresh();
    }

    public MapButton Line { get; }

    /// <summary>Asks the feature again whether it is there and what waits.</summary>
    /// <returns>Whether it has come or gone.</returns>
    public bool Refresh()
    {
        var wasThere = IsActive;
        IsActive = Line.IsThere;
        if (!IsActive) return wasThere;
        var waiting = Line.Waiting?.Invoke() ?? 0;
        number.Text = waiting > 0 ? $"{waiting}" : "!";
        badge.IsActive = waiting > 0 || Line.HasNews?.Invoke() == true;
        return !wasThere;
    }

    /// <summary>Slides to its place; a new one stands there at once.</summary>
    public void GoTo(Vector2 place)
    {
        if (Position == default) Position = place;
        else if (Position != place) this.MoveTo(place, 0.3f);
    }

    /// <summary>"3 days", and on the last day "05:07:09".</summary>
    private static string Days(TimeSpan left) => left.Days > 0 ? Texts.Of("SSP/main_days", left.Days) : Countdown.Text(left);
}
