namespace Zestova.Game.Kitchen;

/// <summary>A pizza oven. What is done in it goes straight to a customer; two quick taps throw it away.</summary>
public sealed record Oven(TypeMovePos Pos, KitchenRow Ovens, Noise Noise) : Pan(Pos, Ovens, Ovens, null, "oven", Noise)
{
    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        var clock = station._clock!;
        station.ServerFood();
        if (clock.Phase is ClockPhase.Done or ClockPhase.Burnt) station.CheckRemoveFood(() => Throw(clock));
    }

    public override ReadyDish? Ready(ItemClickBase station) =>
        station._clock is OvenClock { Phase: ClockPhase.Done } clock ? new(clock.Dish, station.Node.StagePosition, "pizza-in-pan", clock.GetFood) : null;

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        Show(station, Pans.Item);
        // From back to front: the fire, the pizza, the smoke.
        var fire = station.Look.AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, "oven-fire"), "empty"));
        var pizza = new ConfigFoodBase(kitchen.Restaurant) { Components = { new ItemClickEffect() } };
        var burnt = new Picture(KitchenArt.Path(kitchen.Restaurant, "pizza-burnt"));
        station.Look.Children.Add(new Node("Pizza")
        {
            Position = kitchen.Layout["pizza-over-pan"],
            Zoom = kitchen.Layout.Scale("pizza-in-pan"),
            Children = { pizza, burnt },
        });
        burnt.IsActive = false;
        station._clock = station.Node.Add(new OvenClock(station, this, fire, pizza, burnt)
        {
            ObjProduct = station.Look.AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, Cooking), "empty")),
            _clockEffect = kitchen.AddDial(station, "dial-over-pan"),
        });
    }
}

/// <summary>The clock of an oven, which knows the pizza in it.</summary>
public sealed class OvenClock(ItemClickBase station, Oven oven, Figure fire, ConfigFoodBase pizza, Node burnt) : PanClock(station, oven)
{
    public int Dish { get; private set; }

    public void Bake(int dish)
    {
        Dish = dish;
        pizza.SetFood(dish);
        IsOn = true;
    }

    public override Node MakeWaste() => Phase == ClockPhase.Burnt ? base.MakeWaste() : ConfigFoodBase.Ordered(Kitchen.Restaurant, Dish);

    protected override void Play(string clip)
    {
        base.Play(clip);
        fire.Play(clip);
        burnt.IsActive = clip == "burnt";
        if (clip == "done")
        {
            pizza.SetFood(Dish, isReady: true);
            pizza.Get<ItemClickEffect>()!.OnClick();
        }
        if (clip == "empty") pizza.ResetFood();
    }
}
