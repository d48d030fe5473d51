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

/// <summary>What tells one restaurant from the next.</summary>
/// <param name="First">Its first level, by the world's count.</param>
/// <param name="Pay">What a shift on the first tier earns halfway through; upgrades are priced by it.</param>
/// <param name="Opens">How many levels into the restaurant each food of the "Food" table comes, from food 1 on.</param>
/// <param name="Values">
/// Every kitchen item before its first upgrade: the seconds that a machine or pan takes, the coins that a food brings.
/// </param>
internal sealed record Restaurant(int Id, int World, int First, int Last, int Pay, int[] Opens, Line[] Lines, int[] Values)
{
    public int Levels => Last - First + 1;

    public int ItemCount => Values.Length;

    public bool IsFood(int item) => Kind(item) == ItemKind.Goods;

    public bool Burns(int item) => Kind(item) == ItemKind.Pan;

    public bool Holds(int item) => Kind(item) == ItemKind.Holder;

    public int Value(int item) => Values[item - 1];

    public int Top(int item) => KitchenItems.Find(Id, item)!.TopLevel;

    /// <summary>Places of a pan, machine or holder. Donut pans and stands come in pairs.</summary>
    public int Places(int item, int upgrade) => Top(item) == 2 ? upgrade * 2 : upgrade;

    /// <summary>The level that brings a food of the "Food" table.</summary>
    public int OpenLevel(int food) => food == 0 || food > Opens.Length ? First : First + Opens[food - 1];

    private ItemKind Kind(int item) => KitchenItems.Find(Id, item)!.Kind;
}

internal static class Kitchens
{
    public static readonly Restaurant[] All =
    [
        new(1, 1, 1, 15, 320, [0, 7, 3, 5, 10],
            [new(Way.Drink, 1, 0, 3), new(Way.Pan, 2, 9, 4)],
            [5, 6, 5, 8, 4, 3, 5, 3, 0]),
        new(2, 1, 16, 35, 420, [0, 0, 0, 2, 7, 4, 11, 14],
            [new(Way.Drink, 1, 0, 5), new(Way.Pan, 2, 13, 6), new(Way.Pan, 3, 14, 9), new(Way.Batch, 4, 0, 12)],
            [5, 5, 5, 6, 6, 9, 4, 6, 10, 4, 5, 8, 0, 0]),
        new(3, 1, 36, 65, 550, [0, 0, 0, 2, 4, 8, 13, 17, 21, 24],
            [new(Way.Drink, 1, 0, 14), new(Way.Pan, 2, 15, 5), new(Way.Pan, 3, 16, 8), new(Way.Batch, 4, 0, 11)],
            [5, 5, 6, 6, 11, 4, 4, 14, 4, 5, 8, 4, 5, 7, 0, 0]),
        new(4, 1, 66, 95, 500, [0, 0, 1, 3, 6, 11, 15, 21],
            [new(Way.Drink, 1, 0, 5), new(Way.Bun, 2, 15, 6), new(Way.Bun, 3, 16, 10), new(Way.Batch, 4, 0, 14)],
            [5, 5, 5, 6, 8, 4, 10, 4, 4, 4, 10, 4, 4, 10, 0, 0]),
        new(5, 2, 1, 30, 570, [0, 0, 0, 2, 4, 8, 13, 18],
            [new(Way.Drink, 1, 0, 7), new(Way.Pan, 3, 5, 8), new(Way.Pan, 2, 6, 11), new(Way.Batch, 4, 0, 14)],
            [5, 4, 4, 5, 0, 0, 6, 13, 5, 4, 14, 5, 7, 8]),
        new(6, 2, 31, 60, 480, [0, 0, 0, 2, 4, 7, 11, 14, 18, 24],
            [new(Way.Drink, 1, 0, 8), new(Way.Pan, 2, 6, 12), new(Way.Pan, 3, 7, 9), new(Way.Batch, 4, 0, 15), new(Way.Batch, 5, 0, 14)],
            [5, 5, 6, 6, 5, 0, 0, 7, 11, 4, 4, 12, 5, 6, 10, 5, 5]),
        new(7, 2, 61, 90, 520, [0, 0, 1, 2, 4, 8, 12, 16, 21],
            [new(Way.Drink, 1, 0, 8), new(Way.Pan, 2, 6, 9), new(Way.Pan, 3, 0, 10), new(Way.Batch, 4, 0, 13), new(Way.Batch, 5, 7, 14)],
            [4, 4, 4, 5, 5, 0, 0, 8, 14, 5, 5, 6, 9, 12, 6, 5]),
        new(8, 2, 91, 130, 540, [0, 0, 2, 14, 0, 2, 0, 0, 0, 1, 4, 11, 17, 2, 8, 21, 14],
            [new(Way.Arm, 1, 0, 7), new(Way.Oven, 2, 5, 8), new(Way.Batch, 3, 6, 14), new(Way.Batch, 4, 0, 17)],
            [4, 4, 4, 5, 0, 0, 8, 8, 4, 4, 5, 5, 6, 14, 5, 5, 9]),
    ];

    public static Restaurant Of(int restaurant) => All[restaurant - 1];
}
