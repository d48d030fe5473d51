namespace Zestova.Game.Kitchen;

/// <summary>Raw food: a tap puts it into the first free pan.</summary>
public sealed record Ingredient(TypeMovePos Pos, string Place, KitchenItem Goods, KitchenRow Pans) : Station(Pos, Place, Goods)
{
    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        station.Figure?.Play("active");
        foreach (var pan in station.Kitchen.Stations(Pans))
        {
            if (pan._clock is not { Phase: ClockPhase.Empty } clock) continue;
            clock.IsOn = true;
            return;
        }
    }
}
