namespace Zestova.Game.Kitchen;

/// <summary>
/// The names by which the chef's lessons point at a restaurant's stations, each at one; which of them means what is up to the restaurant.
/// A new station takes any that is free there. (Its place on the screen stands in the kitchen's layout.)
/// </summary>
public enum TypeMovePos
{
    PAN1, PAN2, PAN3, PAN4, PAN5, PAN6,
    POINT1, POINT2, POINT3, POINT4, POINT5, POINT6, POINT7, POINT8, POINT9, POINT10,
    POINT11, POINT12, POINT13, POINT14, POINT15, POINT16, POINT17, POINT18, POINT19, POINT20,
}

/// <summary>A dish that waits in a station for a guest who wants it.</summary>
/// <param name="Place">The layout's name for the place it lies in, which has a size of its own.</param>
/// <param name="Taken">Called when a guest takes it.</param>
public sealed record ReadyDish(int Dish, Vector2 From, string Place, Action Taken);

/// <summary>
/// One line in the table of a kitchen: a station, what a tap on it does, and how it looks. The kinds of stations are the rules
/// of all kitchens; they hold nothing that changes (see <see cref="ItemClickBase"/> for that).
/// </summary>
/// <param name="Place">Its name in the kitchen's layout.</param>
/// <param name="Goods">What is in it, which gives it its picture; null for pans and machines.</param>
public abstract record Station(TypeMovePos Pos, string Place, KitchenItem? Goods = null)
{
    /// <summary>The number of its goods, or 0.</summary>
    public int Item => Goods?.Id ?? 0;

    /// <summary>The food of the "Food" table with which it opens, where that isn't the food its goods belong to. 0 is there from the start.</summary>
    public int? Food { get; init; }

    /// <summary>Its picture, where it isn't that of the upgrade screen.</summary>
    public string? Picture { get; init; }

    /// <summary>The food that brings it; 0 for none.</summary>
    public virtual int Opens => Food ?? Goods?.Food ?? 0;

    /// <summary>What a tap does to dishes on plates: which one becomes which.</summary>
    public virtual (int From, int To)[] Steps => [];

    /// <summary>What moves in it, if anything does.</summary>
    public string? Figure { get; init; }

    /// <summary>Whether a tap means this station, or what lies behind it.</summary>
    public virtual bool Hears(ItemClickBase station) => true;

    /// <summary>What a tap does.</summary>
    public abstract void Tap(ItemClickBase station);

    /// <summary>The dish that it has for a guest now. A tap offers it, and so does the booster's helper.</summary>
    public virtual ReadyDish? Ready(ItemClickBase station) => null;

    /// <summary>The kitchen opens: what works by itself begins.</summary>
    public virtual void Open(ItemClickBase station) { }

    /// <summary>Gives it its look, and its clock if it has one.</summary>
    public virtual void Dress(ItemClickBase station) => Show(station, Item);

    /// <summary>Shows it as good as a kitchen item has become, and on it what moves.</summary>
    protected void Show(ItemClickBase station, int item)
    {
        var kitchen = station.Kitchen;
        station.Show(new Picture(kitchen.PictureOf(item, Picture)));
        if (Figure is not null) station.Look.Children.Add(MakeFigure(kitchen, Figure));
    }

    /// <summary>What moves in a station: after whatever a tap makes it do, it is idle again.</summary>
    protected static Figure MakeFigure(ManageRestarant kitchen, string name)
    {
        var figure = new Figure(KitchenArt.Figure(kitchen.Restaurant, name), "idle");
        figure.Ended += _ => figure.Play("idle");
        return figure;
    }
}
