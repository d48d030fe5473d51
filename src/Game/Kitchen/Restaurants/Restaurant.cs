namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>
/// All there is to say about one restaurant. Each has a file in this folder: what can be upgraded there, what is sold, its dishes,
/// and the stations that make them. One names the other by its variable; numbers are only what tables, texts and saves know things by.
/// </summary>
public abstract class Restaurant
{
    // A new restaurant is added here.
    private static readonly Restaurant[] all =
    [
        new Donuts(), new Breakfast(), new Seafood(), new Burgers(),
        new Bistro(), new Tapas(), new Tavern(), new Pizzeria(),
    ];

    private readonly List<KitchenItem> items = [];
    private readonly List<Dish> dishes = [];
    private readonly KitchenRow[] plates = [];
    private readonly Station[] stations = [];

    /// <param name="first">Its first level in its world.</param>
    protected Restaurant(int number, int world, int first, int last) => (Number, World, First, Last) = (number, world, first, last);

    public static IReadOnlyList<Restaurant> All => all;

    public int Number { get; }

    public int World { get; }

    public int First { get; }

    public int Last { get; }

    public string Music { get; protected init; } = "";

    /// <summary>How loud its music is, from 0 to 1.</summary>
    public Func<float> Volume { get; protected init; } = static () => 1;

    /// <summary>The foods of the "Food" table that the kitchen introduces when a level brings them.</summary>
    public int[] Foods { get; protected init; } = [];

    /// <summary>New foods come without a sound.</summary>
    public bool IsQuiet { get; protected init; }

    /// <summary>Pictures on the counter, below plates and stations, by their place in the layout.</summary>
    public string[] Ground { get; protected init; } = ["stove"];

    /// <summary>Figures that move in the room behind the guests, by their place in the layout; some have several.</summary>
    public string[] Lively { get; protected init; } = [];

    /// <summary>How guests come in.</summary>
    public WayIn WayIn { get; protected init; } = WayIn.FromTheStreet;

    /// <summary>The kind of achievement that a won level counts towards.</summary>
    public int WinAchievement { get; protected init; }

    /// <summary>Added to the term of an item's name it gives the newer name, where there is one: "Upgrade/Res1Item1_141".</summary>
    public string NewerNames { get; protected init; } = "";

    /// <summary>Dishes on the plates of a busy kitchen, for pictures of it; 0 is an empty plate.</summary>
    public int[] Busy { get; protected init; } = [];

    /// <summary>What can be upgraded, by number.</summary>
    public IReadOnlyList<KitchenItem> Items => field ??= [.. items.OrderBy(static item => item.Id)];

    /// <summary>What can be ordered, by number, and then what is only on its way there.</summary>
    public IReadOnlyList<Dish> Dishes => field ??= [.. dishes.OrderBy(static dish => !dish.IsSold).ThenBy(static dish => dish.Number)];

    /// <summary>How many can be ordered.</summary>
    public int Count { get; private set; }

    /// <summary>The places for dishes on the counter.</summary>
    public KitchenRow[] Plates
    {
        get => plates;
        protected init
        {
            plates = value;
            for (var i = 1; i < plates.Length; i++) plates[i].First = plates[i - 1].First + plates[i - 1].Counts[^1];
        }
    }

    /// <summary>Everything that can be tapped, except the places for dishes.</summary>
    public Station[] Stations
    {
        get => stations;
        protected init
        {
            stations = value;
            for (var i = stations.Length - 1; i >= 0; i--)
            {
                if (stations[i] is Pan pan) pan.Pans.First = i;
            }
        }
    }

    /// <summary>Those of a world, from its road's beginning on.</summary>
    public static IEnumerable<Restaurant> In(int world) => all.Where(at => at.World == world);

    /// <summary>By number, from 1 on; null for one that isn't there.</summary>
    public static Restaurant? Of(int number) => number >= 1 && number <= all.Length ? all[number - 1] : null;

    /// <summary>The dish of this number, also a half-made one.</summary>
    public Dish? Dish(int number) => dishes.Find(dish => dish.Number == number);

    /// <summary>The dish that is made of this alone; 0 for none.</summary>
    public static int DishOf(KitchenItem item) => Of(item.Restaurant)!.dishes.Find(dish => dish.Of.Length == 1 && dish.Of[0] == item)?.Number ?? 0;

    /// <summary>Which dish becomes which when this is added to it.</summary>
    public static (int From, int To)[] StepsWith(KitchenItem added)
    {
        var dishes = Of(added.Restaurant)!.dishes;
        return
        [
            .. from dish in dishes
            where dish.Of.Contains(added)
            from other in dishes
            where other.Of.Length == dish.Of.Length - 1 && other.Of.All(item => item != added && dish.Of.Contains(item))
            select (other.Number, dish.Number),
        ];
    }

    /// <summary>Whether one dish is the other, or can still become it.</summary>
    public bool LeadsTo(int from, int dish) => Dish(from) is { } part && Dish(dish) is { } whole && part.Of.All(whole.Of.Contains);

    /// <summary>A layer of a dish as it looks in an order.</summary>
    internal virtual string InOrder(string layer) => layer;

    /// <summary>Fills or makes something in its own time.</summary>
    /// <param name="time">The key under which its seconds are saved.</param>
    /// <param name="burns">Saves have a burning time for some, too, though nothing burns in them.</param>
    protected KitchenItem Machine(int number, string picture, string time, string burns = "") =>
        Add(new KitchenItem(Number, number, ItemKind.Machine, Path(picture)) { Key = time, BurnKey = burns });

    /// <summary>Cooks, and burns what is left in it.</summary>
    /// <param name="time">The key under which its seconds are saved.</param>
    /// <param name="burns">The same for those until its food burns.</param>
    protected KitchenItem Pan(int number, string picture, string time, string burns, int top = GameConstan.MaxUpgrade) =>
        Add(new KitchenItem(Number, number, ItemKind.Pan, Path(picture)) { Key = time, BurnKey = burns, TopLevel = top });

    /// <summary>Holds finished food.</summary>
    protected KitchenItem Holder(int number, string picture, int top = GameConstan.MaxUpgrade) =>
        Add(new KitchenItem(Number, number, ItemKind.Holder, Path(picture)) { TopLevel = top });

    /// <summary>Is sold: its level says its price.</summary>
    /// <param name="food">The food of the "Food" table that brings it.</param>
    /// <param name="price">The key under which its price is saved.</param>
    /// <param name="served">The kind of achievement that dishes count towards which begin with it.</param>
    protected KitchenItem Goods(int number, int food, string picture, string price, int served = 0) =>
        Add(new KitchenItem(Number, number, ItemKind.Goods, Path(picture)) { Food = food, Key = price, Served = served });

    /// <summary>A dish that guests order.</summary>
    /// <param name="look">Its pictures from the plate upwards; after a "|" how it looks in an order, where that is different.</param>
    /// <param name="of">What it is made of, first what gets cooked or filled.</param>
    protected void Sell(int number, int tip, string look, params KitchenItem[] of)
    {
        dishes.Add(new Dish(number, tip, look, of) { IsSold = true });
        Count++;
    }

    /// <summary>What stands on a plate on its way to a dish.</summary>
    protected void HalfMade(int number, int tip, string look, params KitchenItem[] of) => dishes.Add(new Dish(number, tip, look, of));

    private string Path(string picture) => KitchenArt.Folder(Number) + picture;

    private KitchenItem Add(KitchenItem item)
    {
        items.Add(item);
        return item;
    }
}
