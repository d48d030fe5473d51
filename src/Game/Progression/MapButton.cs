namespace Zestova.Game.Progression;

/// <summary>Where on the map a button stands. Each group begins in its corner and closes up when a button is missing.</summary>
public enum MapCorner
{
    /// <summary>Upper left: what today brings.</summary>
    Today,

    /// <summary>Upper right: the settings, then offers.</summary>
    Offers,

    /// <summary>Lower left: where to go.</summary>
    Journey,

    /// <summary>Lower right: what belongs to the player.</summary>
    MyThings,
}

/// <summary>
/// One of the map's round buttons, told in one line of <see cref="MapButtons"/>: its picture ("map/button-" and this name), its corner, and the
/// operation of <see cref="UIController"/> that opens its screen.
/// </summary>
public sealed record MapButton(string Name, MapCorner Corner, string? Screen = null)
{
    /// <summary>The level of the first world from which it is there. Other worlds have it from the start.</summary>
    public int Level { get; init; }

    /// <summary>Any other rule for when it is there.</summary>
    public Func<bool>? When { get; init; }

    /// <summary>How many things wait behind it: a badge shows the number until there are none.</summary>
    public Func<int>? Waiting { get; init; }

    /// <summary>Whether something waits that can't be counted: the badge shows "!".</summary>
    public Func<bool>? HasNews { get; init; }

    /// <summary>Whether a free gift waits: it floats beside the button in a bubble.</summary>
    public Func<bool>? HasGift { get; init; }

    /// <summary>Counts down on a plate below it. When the time is over, the button leaves.</summary>
    public Func<TimeSpan>? Left { get; init; }

    /// <summary>The day that has begun counts: with 49 hours left it says "3 days".</summary>
    public bool CountsBegunDay { get; init; }

    /// <summary>Any other words for the plate, and a picture before them.</summary>
    public Func<string>? Plate { get; init; }

    public Func<string?>? PlateIcon { get; init; }

    /// <summary>The menu folds it away.</summary>
    public bool IsInMenu { get; init; }

    /// <summary>A number in its corner that is no news, like the gems in the piggy bank. A larger one is counted up to.</summary>
    public Func<int>? Amount { get; init; }

    /// <summary>What this number counts, where the button doesn't say so. A 0 is shown, too.</summary>
    public string? AmountIcon { get; init; }

    /// <summary>Words in place of the number, once it was counted; null for none.</summary>
    public Func<string?>? AmountWords { get; init; }

    /// <summary>Seconds from one little hop to the next: of its badge, or for an offer of the button itself. 0 for one that lies still.</summary>
    public float Pace { get; init; }

    /// <summary>What a tap sounds like; null for one that opens nothing.</summary>
    public string? Sound { get; init; } = AudioManage.Opening;

    /// <summary>Instead of opening the screen.</summary>
    public Action? Tapped { get; init; }

    public bool IsThere => GameData.HasReached(Level) && When?.Invoke() != false && (Left is null || Left() > TimeSpan.Zero);

    public void Open()
    {
        if (Tapped is not null) Tapped();
        else UIController.Instance.Show(Screen!);
    }
}
