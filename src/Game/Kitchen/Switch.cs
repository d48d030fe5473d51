namespace Zestova.Game.Kitchen;

/// <summary>What goes into a machine: a tap on it starts the machine, as a tap on that does.</summary>
public sealed record Switch(TypeMovePos Pos, string Place, KitchenItem Goods, Machine Machine) : Station(Pos, Place, Goods)
{
    public override void Tap(ItemClickBase station) => station.Kitchen.Station(Machine.Place).RestaurantAction();
}
