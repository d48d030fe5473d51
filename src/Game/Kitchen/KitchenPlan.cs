namespace Zestova.Game.Kitchen;

/// <summary>A whole kitchen as a table: what stands in it and what it does.</summary>
public sealed record KitchenPlan
{
    public required string Music { get; init; }

    /// <summary>Everything that can be tapped. Boosters, hints and tutorials find a station by its place in this list.</summary>
    public required Station[] Stations { get; init; }

    /// <summary>The places for dishes on the counter, likewise in order.</summary>
    public required KitchenRow[] Plates { get; init; }

    /// <summary>The foods of the "Food" table, in the order in which they are shown when several come at once.</summary>
    public required int[] Foods { get; init; }

    /// <summary>New foods come without a sound.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Pictures below everything else, by their place in the layout.</summary>
    public string[] Ground { get; init; } = ["stove"];

    /// <summary>Figures that move in the room behind the guests, by their place in the layout; some have several.</summary>
    public string[] Lively { get; init; } = [];
}
