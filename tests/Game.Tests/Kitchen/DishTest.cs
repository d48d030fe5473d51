namespace Zestova.Game.Tests.Kitchen;

/// <summary>Every dish is made by taps alone.</summary>
public sealed class DishTest : KitchenTest
{
    // "6" and the like wait until it is cooked.
    [Theory]
    [InlineData(1, 2, "")]
    [InlineData(1, 3, "tray-chocolate")]
    [InlineData(1, 4, "tray-strawberry")]
    [InlineData(1, 5, "tray-chocolate tray-nuts")]
    [InlineData(1, 5, "tray-nuts tray-chocolate")]
    [InlineData(1, 6, "tray-strawberry tray-almonds")]
    [InlineData(1, 6, "tray-almonds tray-strawberry")]
    [InlineData(1, 3, "tray-chocolate tray-strawberry tray-almonds tray-chocolate")]
    public void MadeInAPan(int restaurant, int dish, string toppings)
    {
        Open(restaurant);
        Tap("tray-donut 6 pan1");
        if (toppings.Length > 0) Tap(toppings);
        Assert.Equal(dish, Plates[0]);
    }
}
