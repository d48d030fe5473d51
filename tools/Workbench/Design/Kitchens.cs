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

/// <summary>What the designer has to know of a restaurant beyond what stands in its own file.</summary>
/// <param name="Pay">What a shift on the first tier earns halfway through; upgrades are priced by it.</param>
/// <param name="Opens">How many levels into the restaurant each food of the "Food" table comes, from food 1 on.</param>
/// <param name="Values">
/// Every kitchen item before its first upgrade: the seconds that a machine or pan takes, the coins that a food brings.
/// </param>
internal sealed record KitchenPlan(int Id, int Pay, int[] Opens, int[] Values)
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

    public int ItemCount => Values.Length;

    public bool IsFood(int item) => Kind(item) == ItemKind.Goods;

    public bool Burns(int item) => Kind(item) == ItemKind.Pan;

    public bool Holds(int item) => Kind(item) == ItemKind.Holder;

    public int Value(int item) => Values[item - 1];

    public int Top(int item) => KitchenItems.Find(Id, item)!.TopLevel;

    /// <summary>Places of a pan, machine or holder. Donut pans and stands come in pairs.</summary>
    public int Places(int item, int upgrade) => Top(item) == 2 ? upgrade * 2 : upgrade;

    /// <summary>A machine that makes as many pieces as another item has plates for them.</summary>
    public bool FillsPlates(int item) => Lines.Any(line => line.Way == Way.Batch && line.Cooker == item && line.Holder > 0);

    /// <summary>The level that brings a food of the "Food" table.</summary>
    public int OpenLevel(int food) => food == 0 || food > Opens.Length ? First : First + Opens[food - 1];

    private ItemKind Kind(int item) => KitchenItems.Find(Id, item)!.Kind;

    private static Line? LineOf(Restaurant place, Station station) => station switch
    {
        Drinks => new(Way.Drink, Drinks.Machine, 0, place.Dishes[0].Items[0]),
        ArmDrinks => new(Way.Arm, Drinks.Machine, 0, place.Dishes[0].Items[0]),
        ToppingPan pan => new(Way.Pan, pan.Pans.Item, 0, pan.Makes!.Id),
        BunPan pan => new(Way.Bun, pan.Pans.Item, pan.Plates.Item, pan.Buns.Item),
        Oven oven => place.Stations.OfType<Bun>().First(bun => bun.Plates.Ovens == oven.Pans) is var dough ? new(Way.Oven, oven.Pans.Item, dough.Plates.Item, dough.Item) : null,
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
        new(1, 290, [0, 7, 3, 5, 10],
            [5, 5, 5, 8, 4, 3, 5, 3, 0]),
        new(2, 480, [0, 0, 0, 2, 7, 4, 11, 14],
            [4, 4, 5, 6, 6, 9, 4, 6, 10, 4, 5, 8, 0, 0]),
        new(3, 600, [0, 0, 0, 2, 4, 8, 13, 17, 21, 24],
            [4, 4, 6, 6, 11, 4, 4, 14, 4, 5, 8, 4, 5, 7, 0, 0]),
        new(4, 520, [0, 0, 1, 3, 6, 11, 15, 21],
            [5, 5, 5, 6, 8, 4, 10, 4, 4, 4, 10, 4, 4, 10, 0, 0]),
        new(5, 690, [0, 0, 0, 2, 4, 8, 13, 18],
            [3, 3, 3, 5, 0, 0, 6, 13, 5, 4, 14, 5, 7, 8]),
        new(6, 580, [0, 0, 1, 2, 4, 7, 11, 14, 18, 24],
            [4, 4, 6, 6, 5, 0, 0, 7, 11, 4, 4, 12, 5, 6, 10, 5, 5]),
        new(7, 720, [0, 0, 1, 2, 4, 8, 12, 16, 21],
            [4, 4, 4, 5, 5, 0, 0, 8, 14, 5, 5, 6, 9, 12, 6, 5]),
        new(8, 540, [0, 0, 2, 14, 0, 2, 0, 0, 0, 1, 4, 11, 17, 2, 8, 21, 14],
            [4, 4, 4, 5, 0, 0, 8, 8, 4, 4, 5, 5, 6, 14, 5, 5, 9]),
    ];

    public static KitchenPlan Of(int restaurant) => All[restaurant - 1];
}
