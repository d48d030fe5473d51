namespace Zestova.Game.Kitchen;

/// <summary>Something to put on top: a tap adds it to the first plate with a dish that lacks it.</summary>
public sealed record Topping(TypeMovePos Pos, string Place, KitchenItem Goods, KitchenRow Plates) : Station(Pos, Place, Goods)
{
    public override (int From, int To)[] Steps => field ??= Restaurant.StepsWith(Goods!);

    public string Sound { get; init; } = "snd_kitchen_GetPlate";

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.Play(Sound);
        var isAdded = station.Kitchen.AddTopping(Plates, Steps);
        if (Plates.Ovens is null) return;
        if (!isAdded) StorageRes8.ShowMissing(station.Kitchen.Plates(Plates));
        // Only sauce takes the hand away: it may point there, but never at what lies on the sauce.
        else if (Steps[0].From == 0) EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
    }
}
