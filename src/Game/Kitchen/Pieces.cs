namespace Zestova.Game.Kitchen;

/// <summary>The finished pieces on a machine: a tap hands one to a customer who wants it.</summary>
/// <param name="Lying">The name of their places; the second one is in the middle.</param>
public sealed record Pieces(TypeMovePos Pos, string Lying, Machine Machine) : Station(Pos, $"{Lying}2")
{
    public int Dish => Machine.Dish;

    public override int Opens => Food ?? Machine.Opens;

    public override bool Hears(ItemClickBase station) => Array.IndexOf(Clock(station).LstCoffee, 1) >= 0;

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        var clock = Clock(station);
        if (Array.IndexOf(clock.LstCoffee, 1) is >= 0 and var next) GameSetting.AnimFood(clock.FriedFood[next]);
        ServerFood(station);
    }

    public override void ServerFood(ItemClickBase station)
    {
        var clock = Clock(station);
        var next = Array.IndexOf(clock.LstCoffee, 1);
        if (next < 0) return;
        var piece = clock.FriedFood[next];
        station.Kitchen.Serve(Dish, piece.StagePosition, () =>
        {
            AudioManage.instance.PlayGetDrink();
            clock.LstCoffee[next] = 0;
            clock.isComplete = false;
            piece.IsActive = false;
        });
    }

    public override void Dress(ItemClickBase station)
    {
        // As wide as the whole machine, so that no piece is hard to hit.
        var layout = station.Kitchen.Layout;
        station.Node.Size = new Vector2((layout[$"{Lying}3"].X - layout[$"{Lying}1"].X) * 1.5f, 84);
        station.Node.Order = 1;
    }

    private ClockBase Clock(ItemClickBase station) => station.Kitchen.Station(Machine.Place)._clock!;
}
