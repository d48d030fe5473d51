namespace Zestova.Game.Kitchen;

/// <summary>Toppings that a machine has to cut first: a tap adds a piece to the first plate with a dish that lacks it.</summary>
public sealed record Slices(TypeMovePos Pos, string Place, KitchenItem Goods, Machine Machine, KitchenRow Plates) : Station(Pos, Place, Goods)
{
    public override (int From, int To)[] Steps => field ??= Restaurant.StepsWith(Goods!);

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayGetPlate();
        var clock = station.Kitchen.Station(Machine.Place)._clock!;
        if (clock.Ready is not { } piece || !station.Kitchen.AddTopping(Plates, Steps)) return;
        clock.Take(piece);
        piece.IsActive = false;
    }
}
