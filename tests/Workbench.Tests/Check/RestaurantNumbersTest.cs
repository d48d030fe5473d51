using Zestova.Game.Kitchen;
using Zestova.Game.Kitchen.Restaurants;
using Zestova.Workbench.Check;

namespace Zestova.Workbench.Tests.Check;

public sealed class RestaurantNumbersTest
{
    [Fact]
    public void WhoeverAddsARestaurantHearsWhatItLacks()
    {
        var content = ContentFolder.Find(new Dictionary<string, string?> { ["art/kitchen9/layout.json"] = """{ "tray-bread": 1 }""" });
        Assert.Equal(
            [
                "Bakery.cs: Kitchens.cs lacks restaurant 9, so nobody designs or checks its levels",
                "Bakery.cs: what can be upgraded has to be numbered from 1 to 3",
                "Bakery.cs: what is sold has to be numbered from 1 to 2",
                "Bakery.cs: dish 3 is there twice",
                "Bakery.cs: two stations are called POINT1",
                "Bakery.cs: Foods lacks 2, so what comes with it is never shown",
                "Bakery.cs: Foods lacks 4, so what comes with it is never shown",
                "art/kitchen9/layout.json: has no place for \"tray-rolls\"",
                "tables/Achievement.json: has no row 98, which Bakery.cs counts towards",
                "tables/Achievement.json: has no row 99, which Bakery.cs counts towards",
            ],
            RestaurantNumbers.Find(content, new Bakery()));
    }

    private sealed class Bakery : Restaurant
    {
        public Bakery() : base(9, world: 2, first: 131, last: 140)
        {
            Foods = [1];
            WinAchievement = 99;
            var board = Holder(1, "Board");
            var bread = Goods(2, food: 1, "Bread", "Bread_Price", served: 98);
            var rolls = Goods(2, food: 2, "Rolls", "Rolls_Price");
            Sell(1, tip: 1, "Bread", bread);
            Sell(3, tip: 1, "Rolls", rolls);
            HalfMade(3, tip: 1, "Dough", bread, rolls);
            Plates = [new KitchenRow(board, Food: 4)];
            Stations = [new Ingredient(TypeMovePos.POINT1, "tray-bread", bread, Plates[0]), new Ingredient(TypeMovePos.POINT1, "tray-rolls", rolls, Plates[0])];
        }
    }
}
