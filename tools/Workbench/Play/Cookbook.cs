namespace Zestova.Workbench.Play;

/// <summary>Which dish becomes which in a kitchen, read from its stations.</summary>
internal sealed class Cookbook(IEnumerable<Station> stations)
{
    private readonly (int From, int To)[] all = [.. stations.SelectMany(Steps)];
    private readonly Dictionary<(int, int), bool> known = [];

    /// <summary>What a station adds to dishes that stand on plates.</summary>
    public static (int From, int To)[] Steps(Station station) => station switch
    {
        Topping topping => topping.Steps,
        Slices slices => slices.Steps,
        ToppingPan pan => pan.Steps,
        BunPan pan => [(pan.Bun, pan.Dish)],
        _ => [],
    };

    /// <summary>What a station puts onto empty plates, if it does.</summary>
    public static (KitchenRow Plates, int Dish)? Beginning(Station station) => station switch
    {
        BunPan or ToppingPan or Oven => null,
        Pan pan => (pan.Plates, pan.Dish),
        Bun bun => (bun.Plates, bun.Dish),
        Machine { Plates: { } plates } machine => (plates, machine.Dish),
        _ => null,
    };

    /// <summary>Whether one dish is the other, or can still become it.</summary>
    public bool LeadsTo(int from, int dish)
    {
        if (from == dish) return true;
        if (known.TryGetValue((from, dish), out var leads)) return leads;
        return known[(from, dish)] = Array.Exists(all, step => step.From == from && LeadsTo(step.To, dish));
    }
}
