namespace Zestova.Game.Kitchen;

/// <summary>
/// What the eight restaurants serve. A dish is made of kitchen items (the numbers of the "Upgrade" tables) and costs what
/// they cost together. The first items are the ones that get cooked or filled, the others are put on top.
/// </summary>
public static class Menu
{
    private static readonly int[][][] dishes =
    [
        [],
        // 1 donuts: 3 juice, 4 donut, 5 chocolate, 6 nuts on chocolate, 7 strawberry cream, 8 nuts on strawberry
        [[3], [4], [4, 5], [4, 7], [4, 5, 6], [4, 7, 8]],
        // 2 breakfast: 5 juice, 6 egg, 7 bread, 8 meat, 9 pancake, 10 syrup, 11 fruit, 12 yogurt
        [[5], [6], [6, 7], [6, 8], [6, 7, 8], [9], [9, 10], [9, 11], [9, 10, 11], [12]],
        // 3 seafood: 5 crab, 6 vegetables, 7 crab sauce, 8 lobster, 9 lemon, 10 lobster sauce, 11 ice cream, 12 chocolate, 13 cherry, 14 juice
        [[14], [5], [5, 6], [5, 7], [5, 6, 7], [8], [8, 9], [8, 10], [8, 10, 9], [11], [11, 12], [11, 13]],
        // 4 burgers: 5 coffee, 6 bun, 7 patty, 8 tomato, 9 lettuce, 10 roll, 11 sausage, 12 vegetables, 13 ketchup, 14 fries
        [[5], [6, 7], [6, 7, 9], [6, 7, 8], [6, 7, 9, 8], [10, 11], [10, 11, 12], [10, 11, 13], [10, 11, 12, 13], [14]],
        // 5 bistro: 7 juice, 8 duck, 9 potatoes, 10 beans, 11 fish, 12 avocado, 13 caviar, 14 macaron
        [[7], [8], [8, 9], [8, 10], [8, 9, 10], [11], [11, 12], [11, 13], [11, 12, 13], [14]],
        // 6 tapas: 8 juice, 9 tortilla, 10 olives, 11 tomato, 12 bread, 13 cheese, 14 ham, 15 cream, 16 berries, 17 wafer
        [[8], [12], [12, 13], [12, 14], [12, 13, 14], [9], [9, 10], [9, 11], [9, 10, 11], [15], [15, 16], [15, 17]],
        // 7 tavern: 8 juice, 9 meat, 10 red cabbage, 11 broccoli, 12 dumplings, 13 fruit, 14 pretzel, 15 sausage, 16 cheese
        [[8], [13], [9], [9, 10], [9, 11], [9, 10, 11], [9, 12], [9, 12, 10], [9, 11, 12], [9, 10, 11, 12], [14], [14, 15], [14, 16]],
        // 8 pizza: 7 drink, 8 dough, 9 sauce, 10 arugula, 11 black olives, 12 mozzarella, 13 salami, 14 ham, 15 green and 16 brown olives, 17 cannoli
        [
            [7], [8, 9], [8, 9, 10], [8, 9, 11], [8, 9, 10, 11], [8, 9, 12], [8, 9, 10, 12], [8, 9, 11, 12], [8, 9, 10, 11, 12],
            [8, 9, 13], [8, 9, 10, 13], [8, 9, 11, 13], [8, 9, 12, 13], [8, 9, 10, 11, 13], [8, 9, 10, 12, 13], [8, 9, 11, 12, 13], [8, 9, 10, 11, 12, 13],
            [14], [14, 15], [14, 16], [14, 15, 16], [17],
        ],
    ];

    // Longer than the menu where a kitchen has half-made dishes.
    private static readonly int[] usualTips = [1, 1, 2, 2, 3, 1, 2, 2, 3, 1, 2, 2];
    private static readonly int[][] tips =
    [
        [],
        [1, 1, 2, 2, 3, 3, 2, 2],
        [1, 1, 2, 2, 3, 1, 2, 1, 3, 1, 2],
        usualTips,
        [1, 2, 3, 3, 4, 2, 3, 3, 4, 1],
        [1, 1, 2, 2, 3, 1, 2, 2, 3, 1],
        usualTips,
        [1, 1, 1, 2, 2, 3, 2, 3, 3, 4, 1, 2, 2],
        [1, 2, 3, 3, 4, 3, 4, 4, 5, 3, 4, 4, 4, 5, 5, 5, 6, 1, 2, 2, 3, 1],
        [1, 1, 2, 2, 2, 3, 3, 3, 1, 2, 2, 2, 3, 3, 3, 1, 1, 1, 1],
    ];

    // The food of the "Food" table that brings an item, at the item's place; 0 for machines, pans and plates.
    private static readonly int[][] foods =
    [
        [],
        [0, 0, 0, 2, 1, 1, 4, 3, 5, 0],
        [0, 0, 0, 0, 0, 2, 1, 4, 5, 1, 6, 7, 8, 0, 0],
        [0, 0, 0, 0, 0, 1, 4, 6, 1, 5, 7, 8, 9, 10, 2, 0, 0],
        [0, 0, 0, 0, 0, 2, 1, 1, 4, 6, 3, 3, 5, 7, 8, 0, 0],
        [0, 0, 0, 0, 0, 0, 0, 2, 1, 4, 6, 3, 5, 7, 8],
        [0, 0, 0, 0, 0, 0, 0, 0, 2, 3, 5, 7, 1, 4, 6, 8, 9, 10],
        [0, 0, 0, 0, 0, 0, 0, 0, 2, 1, 5, 7, 9, 3, 4, 6, 8],
        [0, 0, 0, 0, 0, 0, 0, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17],
    ];

    // Achievements by restaurant: those from a dish on count towards the second number, until the next.
    private static readonly (int From, int Type)[][] achievements =
    [
        [],
        [(1, 9), (7, 0)],
        [(2, 15), (6, 14), (10, 0)],
        [(2, 12), (6, 11), (10, 0)],
        [(2, 25), (6, 26), (10, 0)],
        [(2, 28), (6, 29), (10, 0)],
        [(2, 31), (6, 32), (10, 0)],
        [(2, 34), (11, 35), (14, 0)],
        [(2, 37), (18, 38), (22, 0)],
    ];

    /// <summary>The number of dishes that can be ordered; they are numbered from 1.</summary>
    public static int Count(int restaurant) => restaurant is > 0 and <= 8 ? dishes[restaurant].Length : 0;

    /// <summary>The kitchen items in a dish; none when the restaurant doesn't sell it.</summary>
    public static ReadOnlySpan<int> Items(int restaurant, int dish) => dish > 0 && dish <= Count(restaurant) ? dishes[restaurant][dish - 1] : [];

    /// <summary>What a content customer adds for a dish.</summary>
    public static int Tip(int restaurant, int dish) =>
        restaurant > 0 && restaurant < tips.Length && dish > 0 && dish <= tips[restaurant].Length ? tips[restaurant][dish - 1] : 0;

    /// <summary>The kind of achievement that a served dish counts towards, 0 for none.</summary>
    public static int Achievement(int restaurant, int dish) => restaurant is > 0 and <= 8 ? achievements[restaurant].LastOrDefault(a => a.From <= dish).Type : 0;

    /// <summary>The food of the "Food" table that has to be there before an item can be served.</summary>
    public static int Food(int restaurant, int item) => foods[restaurant][item];
}
