namespace Zestova.Game.Tests.Kitchen;

/// <summary>Every dish that stands on a plate before it is served is made by taps alone.</summary>
public sealed class DishTest : KitchenTest
{
    // The place of a tray, or seconds in which something cooks. Toppings come in any order.
    [Theory]
    [InlineData(1, "tray-donut 6 pan1", "2 tray-chocolate:3 tray-strawberry:4 tray-chocolate,tray-nuts:5 tray-nuts,tray-chocolate:5 tray-strawberry,tray-almonds:6")]
    [InlineData(1, "tray-donut 6 pan1", "tray-almonds:8 tray-chocolate,tray-strawberry,tray-almonds:3")]
    [InlineData(2, "tray-egg 6 pan1", "2 tray-bread:3 tray-meat:4 tray-meat,tray-bread:5 tray-bread,tray-meat,tray-sauce:5")]
    [InlineData(2, "tray-batter 6 pan4", "6 tray-sauce:7 tray-fruit:8 tray-fruit,tray-sauce:9 tray-sauce,tray-fruit:9")]
    public void Dishes(int restaurant, string cooking, string dishes)
    {
        foreach (var dish in dishes.Split(' '))
        {
            var (toppings, result) = dish.Split(':') is [var taps, var number] ? (taps.Replace(',', ' '), number) : ("", dish);
            Open(restaurant);
            Tap($"{cooking} {toppings}");
            Assert.Equal((dish, int.Parse(result)), (dish, Plates.Max()));
            Kitchen.Node.DestroyNow();
        }
    }
}
