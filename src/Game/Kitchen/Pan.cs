namespace Zestova.Game.Kitchen;

/// <summary>
/// A pan cooks what an <see cref="Ingredient"/> puts into it. A tap takes the food when it is done; when there is no room
/// for it, it stays and burns on. What is burnt goes into the bin with two quick taps.
/// </summary>
/// <param name="Plates">Where the food goes.</param>
/// <param name="Makes">What is cooked in it; null where that changes.</param>
/// <param name="Cooking">What is seen cooking in it.</param>
public record Pan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, KitchenItem? Makes, string Cooking, Noise Noise) : Station(Pos, $"pan{(int)Pos + 1}")
{
    /// <summary>The dish that comes out of it; 0 for what only goes onto others.</summary>
    public virtual int Dish => Makes is null ? 0 : Restaurant.DishOf(Makes);

    /// <summary>It stands on a stove, whose fire is seen.</summary>
    public bool HasFire { get; init; }

    /// <summary>The whole row of such pans.</summary>
    public IEnumerable<Station> Row => Enumerable.Range(0, Pans.Counts[^1]).Select(i => this with { Pos = Pos + i, Place = $"pan{(int)Pos + i + 1}" });

    public override int Opens => Pans.Food;

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        var clock = station._clock!;
        if (clock.Phase == ClockPhase.Burnt) station.CheckRemoveFood(() => Throw(clock));
        else if (clock.Phase == ClockPhase.Done) Take(station.Kitchen, clock);
    }

    public override void Dress(ItemClickBase station)
    {
        var layout = station.Kitchen.Layout;
        var fire = HasFire
            ? station.Look.AddChild(new Picture("kitchen1/burner") { Position = layout["fire-over-pan"], Zoom = layout.Scale("fire"), IsActive = false })
            : null;
        Show(station, Pans.Item);
        station._clock = station.Node.Add(new PanClock(station, this)
        {
            Fire = fire,
            ObjProduct = station.Look.AddChild(new Figure(KitchenArt.Figure(station.Kitchen.Restaurant, Cooking), "empty")),
            _clockEffect = station.Kitchen.AddDial(station, "dial-over-pan"),
        });
    }

    /// <summary>Puts the done food where it belongs, if there is room.</summary>
    protected virtual void Take(ManageRestarant kitchen, ClockBase clock)
    {
        if (kitchen.FreePlate(Plates) is not { } plate) return;
        clock.GetFood();
        plate.Put(Dish);
    }

    protected static void Throw(ClockBase clock)
    {
        AudioManage.instance.PlaySoundTrash();
        clock.Kitchen.ClickRecycle(clock.MakeWaste(), clock.Station.Node.StagePosition);
        clock.GetFood();
    }
}

/// <summary>A pan whose food goes onto a dish that lacks it, never onto a plate of its own.</summary>
public sealed record ToppingPan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, KitchenItem Makes, string Cooking, Noise Noise)
    : Pan(Pos, Pans, Plates, Makes, Cooking, Noise)
{
    public override (int From, int To)[] Steps => field ??= Restaurant.StepsWith(Makes!);

    public override int Dish => 0;

    protected override void Take(ManageRestarant kitchen, ClockBase clock)
    {
        if (kitchen.AddTopping(Plates, Steps)) clock.GetFood();
    }
}
