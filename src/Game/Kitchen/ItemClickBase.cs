namespace Zestova.Game.Kitchen;

/// <summary>A station of the running kitchen: something to tap. What happens then, its <see cref="Station"/> says.</summary>
public sealed class ItemClickBase(ManageRestarant kitchen, Station station) : Component
{
    private readonly float size = kitchen.Layout.Scale(station.Place);

    public ManageRestarant Kitchen => kitchen;

    public Station Station => station;

    public TypeMovePos TypePos => station.Pos;

    public DoubleTap Taps { get; } = new();

    /// <summary>The clock of a pan or a machine.</summary>
    public ClockBase? _clock { get; set; }

    /// <summary>The clocks of a drink machine's cups.</summary>
    public List<ClockBase> Lstclock { get; } = [];

    /// <summary>What is seen of it: everything that hops when it is tapped.</summary>
    public Node Look { get; } = new("Look") { Components = { new ItemClickEffect() } };

    /// <summary>What moves in it.</summary>
    public Figure? Figure => Look.FindFirst<Figure>();

    /// <summary>Taps it.</summary>
    public void RestaurantAction()
    {
        Look.Get<ItemClickEffect>()!.OnClick();
        station.Tap(this);
    }

    /// <summary>Offers what is ready in it, also without a tap, as the booster's helper does.</summary>
    public void ServerFood()
    {
        if (station.Ready(this) is { } food) GameManage.Instance?.ServeCustomer(food.Dish, food.From, food.Taken, size: kitchen.Layout.Scale(food.Place));
    }

    /// <summary>Throws food away, on the second of two quick taps: true then.</summary>
    public bool CheckRemoveFood(Action? callBack)
    {
        if (!Taps.IsSecond()) return false;
        GameSetting.BrokenRules[Goals.NoBin] = true;
        DataUtils.DeleteKey(PlayerPrefKey.BurnCondition);
        callBack?.Invoke();
        return true;
    }

    /// <summary>Adds a picture to its look. The first one says how large the station is.</summary>
    public void Show(Node picture)
    {
        if (Node.Size == default) Node.Size = picture.Size * size;
        Look.Children.Add(picture);
    }

    protected override void Created()
    {
        Look.Zoom = size;
        Node.Children.Add(Look);
        station.Dress(this);
    }
}
