namespace Zestova.Game.Kitchen;

/// <summary>Buns: a tap puts one on a free plate, ready for what comes out of the pan.</summary>
public sealed record Bun(TypeMovePos Pos, string Place, KitchenItem Goods, KitchenRow Plates) : Station(Pos, Place, Goods)
{
    /// <summary>The bare bun.</summary>
    public int Dish => Restaurant.DishOf(Goods!);

    public string Sound { get; init; } = "snd_kitchen_GetPlate";

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.Play(Sound);
        foreach (var plate in station.Kitchen.Plates(Plates))
        {
            if (plate.isFull) continue;
            plate.Put(Dish);
            EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
            return;
        }
        if (Plates.Ovens is not null) StorageRes8.ShowMissing(station.Kitchen.Plates(Plates));
    }
}

/// <summary>A pan whose food needs a bun on the plate. A hand shows where the buns are when there is none.</summary>
public sealed record BunPan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, KitchenItem Makes, Bun Buns, string Cooking, Noise Noise)
    : Pan(Pos, Pans, Plates, Makes, Cooking, Noise)
{
    public int Bun => Buns.Dish;

    public override int Dish => Array.Find(Restaurant.StepsWith(Makes!), step => step.From == Bun).To;

    protected override void Take(ManageRestarant kitchen, ClockBase clock)
    {
        var hasRoom = false;
        foreach (var plate in kitchen.Plates(Plates))
        {
            hasRoom |= !plate.isFull;
            if (!plate.isFull || plate.IDFood != Bun) continue;
            clock.GetFood();
            plate.InitFoodStorage(Dish);
            return;
        }
        if (hasRoom) EventDispatcher.Instance.Dispatch(EventName.SetHandError, (kitchen.LstItemClick.IndexOf(kitchen.Station(Buns.Place)), false, 0));
    }
}
