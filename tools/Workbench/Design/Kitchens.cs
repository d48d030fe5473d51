namespace Zestova.Workbench.Design;

/// <summary>How a kind of food comes about in a kitchen.</summary>
internal enum Way
{
    /// <summary>Cups that fill by themselves.</summary>
    Drink,

    /// <summary>The same, one cup after the other.</summary>
    Arm,

    /// <summary>Pans that cook, wait, and burn; done food goes onto a plate.</summary>
    Pan,

    /// <summary>Pans whose food needs a bun on the plate.</summary>
    Bun,

    /// <summary>A switch starts a batch, as many pieces as the machine has places.</summary>
    Batch,

    /// <summary>Put together on a plate first, then baked.</summary>
    Oven,
}

/// <summary>One line of a kitchen, by kitchen items: what cooks, what holds it (0: the machine itself), and the food that starts there.</summary>
internal sealed record Line(Way Way, int Cooker, int Holder, int Food);

/// <summary>A restaurant as the designer sees it: most stands in its own file, and in the tables "Food" and "Upgrade".</summary>
/// <param name="Pay">What a shift on the first tier earns halfway through; upgrades are priced by it.</param>
internal sealed record KitchenPlan(int Id, int Pay)
{
    private readonly Restaurant place = Restaurant.Of(Id)!;

    public int World => place.World;

    /// <summary>Its first level, by the world's count.</summary>
    public int First => place.First;

    public int Last => place.Last;

    /// <summary>How its food comes about, read from its stations: first the drinks, then the pans, then the machines.</summary>
    public Line[] Lines { get; } =
    [
        .. Restaurant.Of(Id)!.Stations.Select(station => LineOf(Restaurant.Of(Id)!, station)).OfType<Line>().Distinct()
            .OrderBy(static line => line.Way is Way.Drink or Way.Arm ? 0 : line.Way == Way.Batch ? line.Cooker : 1),
    ];

    public int Levels => Last - First + 1;

    public int ItemCount => place.Items.Count;

    public bool IsFood(int item) => Kind(item) == ItemKind.Goods;

    public bool Burns(int item) => Kind(item) == ItemKind.Pan;

    public bool Holds(int item) => Kind(item) == ItemKind.Holder;

    /// <summary>Before its first upgrade: the seconds that a machine or pan takes, the coins that a food brings.</summary>
    public int Value(int item) => Upgrades.GetValueOrDefault(item) is [{ Index: > 0 } first, ..]
        ? first.Index
        : throw new InvalidDataException(
            $"tables/Upgrade{Id}.json: item {item} needs a first row with its \"Index\", "
            + $"the {(IsFood(item) ? "coins that it brings" : "seconds that it takes")}");

    public int Top(int item) => KitchenItems.Find(Id, item)!.TopLevel;

    /// <summary>Places of a pan, machine or holder. Donut pans and stands come in pairs.</summary>
    public int Places(int item, int upgrade) => Top(item) == 2 ? upgrade * 2 : upgrade;

    /// <summary>A machine that makes as many pieces as another item has plates for them.</summary>
    public bool FillsPlates(int item) => Lines.Any(line => line.Way == Way.Batch && line.Cooker == item && line.Holder > 0);

    /// <summary>The level that brings a food of the "Food" table.</summary>
    public int OpenLevel(int food) => food == 0 ? First : Opens.ElementAtOrDefault(food - 1) is > 0 and var level
        ? level
        : throw new InvalidDataException($"tables/Food.json: restaurant {Id} needs a level for \"Food{food}\"");

    // Read when first needed: no table may be read before the first Fresh.Start.
    private int[] Opens => field ??= Table.Food[Id].Levels;

    private Dictionary<int, List<TableUpgrade>> Upgrades => field ??= Table.Upgrade(Id).Value;

    private ItemKind Kind(int item) => KitchenItems.Find(Id, item)!.Kind;

    private static Line? LineOf(Restaurant place, Station station) => station switch
    {
        Drinks => new(Way.Drink, Drinks.Machine, 0, place.Dishes[0].Items[0]),
        ArmDrinks => new(Way.Arm, Drinks.Machine, 0, place.Dishes[0].Items[0]),
        ToppingPan pan => new(Way.Pan, pan.Pans.Item, 0, pan.Makes!.Id),
        BunPan pan => new(Way.Bun, pan.Pans.Item, pan.Plates.Item, pan.Buns.Item),
        Oven oven => place.Stations.OfType<Bun>().First(bun => bun.Plates.Ovens == oven.Pans) is var dough
            ? new(Way.Oven, oven.Pans.Item, dough.Plates.Item, dough.Item)
            : null,
        Pan pan => new(Way.Pan, pan.Pans.Item, pan.Plates.Item, pan.Makes!.Id),
        // What stays on the machine needs no other place.
        Machine machine => new(Way.Batch, machine.Maker, machine.Plates is { } plates && plates.Item != machine.Maker ? plates.Item : 0, machine.Makes.Id),
        _ => null,
    };
}

internal static class Kitchens
{
    public static readonly KitchenPlan[] All =
    [
        new(1, 290),
        new(2, 480),
        new(3, 600),
        new(4, 520),
        new(5, 690),
        new(6, 580),
        new(7, 720),
        new(8, 540),
    ];

    public static KitchenPlan Of(int restaurant) => All[restaurant - 1];
}
