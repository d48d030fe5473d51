namespace Zestova.Game.Kitchen;

/// <summary>
/// A pan cooks what an <see cref="Ingredient"/> puts into it. A tap takes the food when it is done; when there is no room
/// for it, it stays and burns on. What is burnt goes into the bin with two quick taps.
/// </summary>
/// <param name="Plates">Where the food goes.</param>
/// <param name="Dish">What it is then.</param>
/// <param name="Figure">What is seen cooking in it.</param>
public record Pan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, int Dish, string Figure, Noise Noise) : Station(Pos, $"pan{(int)Pos + 1}")
{
    public override int FoodIn(int restaurant) => Pans.Food;

    public override void Tap(ItemClickBase station)
    {
        if (station._clock is not { } clock) return;
        if (clock.Burn) station.CheckRemoveFood(() => Throw(station.Kitchen, clock));
        else if (clock.isComplete) Take(station.Kitchen, clock);
    }

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        // Fire burns below pans that stand on a stove.
        var fire = kitchen.Layout.Has("fire-over-pan") ? station.Look.AddChild(new Picture("kitchen1/burner") { Position = kitchen.Layout["fire-over-pan"], IsActive = false }) : null;
        station.Show(KitchenItems.Find(kitchen.Restaurant, Pans.Item)!.PictureAt(kitchen.Level(Pans.Item)));
        station._clock = station.Node.Add(new PanClock
        {
            Kitchen = kitchen,
            Item = Pans.Item,
            _typeClock = TypeClock.PAN1 + (int)Pos,
            Sound = kitchen.SoundOf(Noise),
            Fire = fire,
            ObjProduct = station.Look.AddChild(new Figure($"kitchen{kitchen.Restaurant}/{Figure}", "empty")),
            _clockEffect = station.Node.AddChild(new ClockEffect { Position = kitchen.Layout["dial-over-pan"] }),
        });
    }

    /// <summary>Puts the done food where it belongs, if there is room.</summary>
    protected virtual void Take(ManageRestarant kitchen, ClockBase clock)
    {
        foreach (var plate in kitchen.Plates(Plates))
        {
            if (plate.isFull) continue;
            clock.GetFood();
            plate.Put(Dish);
            return;
        }
    }

    private static void Throw(ManageRestarant kitchen, ClockBase clock)
    {
        AudioManage.instance.PlaySoundTrash();
        kitchen.ClickRecycle();
        clock.GetFood();
        clock.Burn = false;
    }
}

/// <summary>The clock of a pan: shows its food raw, done and burnt.</summary>
public sealed class PanClock : ClockBase
{
    /// <summary>Seen while there is something in the pan.</summary>
    public Node? Fire { get; init; }

    public override void GetFood()
    {
        base.GetFood();
        ObjProduct?.Play("empty");
        if (Fire is not null) Fire.IsActive = false;
    }

    protected override void SetData()
    {
        TimeBurnt = Common.Burn(Kitchen.Restaurant, Item);
        Sound?.CheckPlaySound();
        _clockEffect?.OnPlayEffect1();
        ObjProduct?.Play("cook", seconds: TimeCook);
        if (Fire is not null) Fire.IsActive = true;
    }

    protected override void Cooking()
    {
        isComplete = true;
        _clockEffect?.OnPlayEffect2();
        ObjProduct?.Play("done");
        Sound?.CheckStopSound();
    }

    protected override void CookingBurn()
    {
        base.CookingBurn();
        Sound?.PlayBurnedSound();
        ObjProduct?.Play("burnt");
    }
}
