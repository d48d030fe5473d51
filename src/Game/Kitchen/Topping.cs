namespace Zestova.Game.Kitchen;

/// <summary>Something to put on top: a tap adds it to the first plate with a dish that lacks it.</summary>
/// <param name="Steps">Which dish becomes which.</param>
public sealed record Topping(TypeMovePos Pos, string Place, int Item, KitchenRow Plates, params (int From, int To)[] Steps) : Station(Pos, Place, Item)
{
    public string Sound { get; init; } = "snd_kitchen_GetPlate";

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.Play(Sound);
        var isAdded = station.Kitchen.AddTopping(Plates, Steps);
        if (Plates.Ovens is null) return;
        if (isAdded) EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
        else StorageRes8.ShowMissing(station.Kitchen.Plates(Plates));
    }
}
