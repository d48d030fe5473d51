namespace Zestova.Game.Kitchen;

/// <summary>What goes into a machine: a tap on it starts the machine, as a tap on that does.</summary>
/// <param name="Machine">The machine's number in the list of stations.</param>
public sealed record Switch(TypeMovePos Pos, string Place, int Item, int Machine) : Station(Pos, Place, Item)
{
    public override void Tap(ItemClickBase station) => station.Kitchen.LstItemClick[Machine].RestaurantAction();
}
