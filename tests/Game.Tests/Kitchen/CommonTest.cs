namespace Zestova.Game.Tests.Kitchen;

public sealed class CommonTest : GameTest
{
    // Dish by dish, the kitchen items whose prices it adds up, and its tip.
    [Theory]
    [InlineData(1, 6, "4 7 8", 3)]
    [InlineData(2, 5, "6 7 8", 3)]
    [InlineData(3, 12, "11 13", 2)]
    [InlineData(4, 9, "10 11 12 13", 4)]
    [InlineData(5, 9, "11 12 13", 3)]
    [InlineData(6, 4, "12 14", 2)]
    [InlineData(7, 10, "9 10 11 12", 4)]
    [InlineData(8, 13, "8 9 12 13", 4)]
    [InlineData(8, 21, "14 15 16", 3)]
    [InlineData(1, 7, "", 2)]
    public void ADishCostsWhatIsInIt(int restaurant, int dish, string items, int tip)
    {
        GameSetting.IDRestaurant = restaurant;
        var sum = items.Split(' ', StringSplitOptions.RemoveEmptyEntries).Sum(item => ConnectDB.UpgradeRow(restaurant, int.Parse(item), 1)!.Index);

        Assert.Equal((sum, tip), (Common.GetPrice(restaurant, dish), Common.GetCoinTips(dish)));
        GameSetting.isDoubleCoin = true;
        Assert.Equal(sum * 2, Common.GetPrice(restaurant, dish));
    }

    [Fact]
    public void AnUpgradeCountsAtOnce()
    {
        GameSetting.IDRestaurant = 2;
        Common.LoadFoodPrice(2);
        var (price, time) = (Common.Price(2, 6), Common.Cook(2, 2));
        KitchenItems.Find(2, 6)!.Raise();
        KitchenItems.Find(2, 2)!.Raise();

        Assert.True(Common.Price(2, 6) > price);
        Assert.True(Common.Cook(2, 2) < time);
        Assert.Equal(Common.Cook(2, 2), App.Preferences.GetFloat("Res2_TimeCookEgg"));
    }
}
