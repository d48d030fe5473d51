namespace Zestova.Game.Kitchen;

/// <summary>Buns: a tap puts one on a free plate, ready for what comes out of the pan.</summary>
/// <param name="Dish">The bare bun.</param>
public sealed record Bun(TypeMovePos Pos, string Place, int Item, KitchenRow Plates, int Dish) : Station(Pos, Place, Item)
{
    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayGetPlate();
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
/// <param name="Buns">The place of the buns.</param>
public sealed record BunPan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, int Bun, int Dish, string Buns, string Cooking, Noise Noise)
    : Pan(Pos, Pans, Plates, Dish, Cooking, Noise)
{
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
        if (hasRoom) EventDispatcher.Instance.Dispatch(EventName.SetHandError, (kitchen.LstItemClick.IndexOf(kitchen.Station(Buns)), false, 0));
    }
}
