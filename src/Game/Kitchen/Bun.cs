namespace Zestova.Game.Kitchen;

/// <summary>Buns or dough: a tap puts one on a free plate.</summary>
public sealed record Bun(TypeMovePos Pos, string Place, KitchenItem Goods, KitchenRow Plates) : Station(Pos, Place, Goods)
{
    /// <summary>The bare bun.</summary>
    public int Dish => Restaurant.DishOf(Goods!);

    public string Sound { get; init; } = "snd_kitchen_GetPlate";

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.Play(Sound);
        if (station.Kitchen.FreePlate(Plates) is { } plate)
        {
            plate.Put(Dish);
            EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
        }
        else if (Plates.Ovens is not null)
        {
            StorageRes8.ShowMissing(station.Kitchen.Plates(Plates));
        }
    }
}

/// <summary>A pan whose food needs a bun on the plate. A hand shows where the buns are when there is none.</summary>
public sealed record BunPan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, KitchenItem Makes, Bun Buns, string Cooking, Noise Noise)
    : Pan(Pos, Pans, Plates, Makes, Cooking, Noise)
{
    public override (int From, int To)[] Steps => field ??= Restaurant.StepsWith(Makes!);

    public override int Dish => Array.Find(Steps, step => step.From == Buns.Dish).To;

    protected override void Take(ManageRestarant kitchen, ClockBase clock)
    {
        if (kitchen.AddTopping(Plates, Steps))
            clock.GetFood();
        else if (kitchen.FreePlate(Plates) is not null)
            EventDispatcher.Instance.Dispatch(EventName.SetHandError, (kitchen.LstItemClick.IndexOf(kitchen.Station(Buns.Place)), false, 0));
    }
}
