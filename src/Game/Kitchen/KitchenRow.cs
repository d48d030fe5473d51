namespace Zestova.Game.Kitchen;

/// <summary>Like places side by side: pans, plates. How many of them are in use, the upgrade level of an item says.</summary>
/// <param name="Tool">The item that is upgraded.</param>
/// <param name="Food">The food of the "Food" table with which they come; 0 from the start.</param>
public sealed record KitchenRow(KitchenItem Tool, int Food = 0)
{
    /// <summary>The number of the first one in the kitchen's list.</summary>
    public int First { get; internal set; }

    public int Item => Tool.Id;

    /// <summary>How many there are at each level.</summary>
    public int[] Counts { get; init; } = [1, 2, 3];

    /// <summary>The picture of an empty place, where it isn't that of the upgrade screen.</summary>
    public string? Picture { get; init; }

    /// <summary>The ovens that what is on these plates goes into, if it has to be baked.</summary>
    public KitchenRow? Ovens { get; init; }

    /// <summary>The whole plate hops when something is put on it, not only the food.</summary>
    public bool IsLively { get; init; }

    /// <summary>What stands on these plates, as the layout calls it where it says how high and how large.</summary>
    public string Kind { get; init; } = "food";
}
