namespace Zestova.Game.Tests.Tutorials;

public sealed class HintTest : Kitchen.KitchenTest
{
    // Restaurant, dishes on the plates, the dish that is wanted, and where the hand points: at a plate, a topping, a pan or raw food.
    [Theory]
    [InlineData(1, "2", 2, "slot1")]
    [InlineData(1, "4 2", 3, "tray-chocolate")]
    [InlineData(1, "2 3", 5, "tray-nuts")]
    [InlineData(1, "2", 6, "tray-strawberry")]
    [InlineData(1, "", 4, "tray-donut")]
    [InlineData(1, "3 3 3 3", 4, null)]
    [InlineData(1, "2", 7, null)]
    [InlineData(1, "7", 5, "tray-chocolate")]
    [InlineData(2, "4", 5, "tray-bread")]
    [InlineData(2, "2", 5, "tray-bread")]
    [InlineData(2, "3", 5, "tray-meat")]
    [InlineData(2, "0 0 0 8", 9, "tray-sauce")]
    [InlineData(2, "0 0 0 7", 9, "tray-fruit")]
    [InlineData(2, "2", 7, "tray-batter")]
    [InlineData(2, "", 10, "machine-yogurt")]
    public void KnowsTheWayToADish(int restaurant, string plates, int dish, string? expected)
    {
        Open(restaurant);
        var place = 0;
        foreach (var food in plates.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse))
        {
            if (food > 0) Kitchen.lstStorage[place].Put(food);
            place++;
        }
        Assert.Equal(expected, NextTap.Find(Kitchen, dish).Target?.Name);
    }

    [Fact]
    public void PointsAtAGlassOnceItIsFull()
    {
        Open(1);
        Assert.Null(NextTap.Find(Kitchen, Drinks.Dish).Target);
        Step(15);
        Assert.Equal(ClockPhase.Done, NextTap.Find(Kitchen, Drinks.Dish).Target?.Get<ClockBase>()?.Phase);
    }

    [Fact]
    public void PointsAtThePanThatIsDone()
    {
        Open(1);
        Tap("tray-donut tray-donut 7");
        Assert.Equal("pan1", NextTap.Find(Kitchen, 4).Target?.Name);
    }

    [Theory]
    [InlineData(0, "pan1")]
    [InlineData(Goals.NoBin, null)]
    public void WhatHasBurntIsPointedAtWhereItMayBeThrownAway(int rule, string? expected)
    {
        Open(1);
        GameSetting.Condition_Level = rule;
        Tap("tray-donut tray-donut tray-donut tray-donut 20");
        Assert.Equal(expected, NextTap.Find(Kitchen, 4).Target?.Name);
    }

    // Dishes on the plates, what the guests wait for, and the plate that has to be cleared.
    [Theory]
    [InlineData("3 3 3 3", "4", "slot1")]
    [InlineData("3 3 3 3", "4 5", null)]
    [InlineData("3 3 3", "4", null)]
    [InlineData("3 3 3 3", "1", null)]
    [InlineData("7 7 7 7", "5", null)]
    public void ClearsAPlateWhenAllHoldWhatNobodyWants(string plates, string orders, string? expected)
    {
        Open(1);
        foreach (var (dish, place) in plates.Split(' ').Select(int.Parse).Zip(Kitchen.lstStorage)) place.Put(dish);
        Assert.Equal(expected, NextTap.InTheWay(Kitchen, orders.Split(' ').Select(int.Parse))?.Name);
        GameSetting.Condition_Level = Goals.NoBin;
        Assert.Null(NextTap.InTheWay(Kitchen, [4]));
    }
}
