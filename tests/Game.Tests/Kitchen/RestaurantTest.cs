using Zestova.Game.Kitchen.Restaurants;

namespace Zestova.Game.Tests.Kitchen;

public sealed class RestaurantTest
{
    /// <summary>Tables and saves know things by number, so a new one may stand beside its like.</summary>
    [Fact]
    public void WhatIsNewStandsWhereItBelongs()
    {
        var kiosk = new Kiosk();

        Assert.Equal([1, 2, 3], kiosk.Items.Select(static item => item.Id));
        Assert.Equal([1, 2, 3, 0], kiosk.Dishes.Select(static dish => dish.Number));
        Assert.Equal(3, kiosk.Count);
    }

    /// <summary>Some look otherwise there than in an order.</summary>
    [Fact]
    public void NoDishStandsOnTheCounterLikeAnother() =>
        Assert.All(Restaurant.All, static at => Assert.Distinct(at.Dishes.Select(static dish => dish.Look.Split('|')[0])));

    private sealed class Kiosk : Restaurant
    {
        public Kiosk() : base(1, world: 1, first: 1, last: 2)
        {
            var waffle = Goods(1, food: 1, "", "");
            var syrup = Goods(3, food: 1, "", "");
            var juice = Goods(2, food: 2, "", "");
            Sell(2, tip: 1, "", waffle);
            HalfMade(0, tip: 0, "", syrup);
            Sell(3, tip: 1, "", waffle, syrup);
            Sell(1, tip: 1, "", juice);
        }
    }
}
