namespace Zestova.Game.Kitchen;

/// <summary>The finished pieces on a machine: a tap hands one to a customer who wants it.</summary>
/// <param name="Lying">The name of their places; the second one is in the middle.</param>
public sealed record Pieces(TypeMovePos Pos, string Lying, Machine Machine) : Station(Pos, $"{Lying}2")
{
    public int Dish => Machine.Dish;

    public override int Opens => Food ?? Machine.Opens;

    public override bool Hears(ItemClickBase station) => Clock(station).Ready is not null;

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        if (Clock(station).Ready is { } piece) GameSetting.AnimFood(piece);
        station.ServerFood();
    }

    public override ReadyDish? Ready(ItemClickBase station)
    {
        var clock = Clock(station);
        if (clock.Ready is not { } piece) return null;
        return new(Dish, piece.StagePosition, Lying, () =>
        {
            AudioManage.instance.PlayGetDrink();
            clock.Take(piece);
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
