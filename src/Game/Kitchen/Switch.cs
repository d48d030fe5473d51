namespace Zestova.Game.Kitchen;

/// <summary>What goes into a machine: a tap on it starts the machine, as a tap on that does.</summary>
/// <param name="Machine">The machine's place.</param>
public sealed record Switch(TypeMovePos Pos, string Place, int Item, string Machine) : Station(Pos, Place, Item)
{
    public override void Tap(ItemClickBase station) => station.Kitchen.Station(Machine).RestaurantAction();
}
