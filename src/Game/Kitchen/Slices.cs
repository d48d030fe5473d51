namespace Zestova.Game.Kitchen;

/// <summary>Toppings that a machine has to cut first: a tap adds a piece to the first plate with a dish that lacks it.</summary>
/// <param name="Machine">The machine's place.</param>
/// <param name="Steps">Which dish becomes which.</param>
public sealed record Slices(TypeMovePos Pos, string Place, int Item, string Machine, KitchenRow Plates, params (int From, int To)[] Steps) : Station(Pos, Place, Item)
{
    public override void Tap(ItemClickBase station)
    {
        var clock = station.Kitchen.Station(Machine)._clock!;
        var next = Array.IndexOf(clock.LstCoffee, 1);
        if (next < 0) return;
        AudioManage.instance.PlayGetPlate();
        if (!station.Kitchen.AddTopping(Plates, Steps)) return;
        clock.LstCoffee[next] = 0;
        clock.FriedFood[next].IsActive = false;
        clock.isComplete = false;
    }
}
