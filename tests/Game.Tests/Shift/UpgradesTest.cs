namespace Zestova.Game.Tests.Shift;

public sealed class UpgradesTest : ShiftTest
{
    [Fact]
    public void AnUpgradeShinesOnce()
    {
        Open("2");
        Assert.Equal(0, Shine());
        KitchenItems.Find(1, 4)!.Raise();
        Assert.Equal(1, Shine());
        Assert.Equal(0, Shine());
    }

    [Fact]
    public void WhateverIsUpgradedIsSeen()
    {
        ConnectDB.LoadDataGame();
        foreach (var restaurant in Restaurant.All)
        {
            ShiftRun.Start(restaurant.Number, restaurant.Last, 1);
            Manage.LoadItem();
            foreach (var item in restaurant.Items)
            {
                item.Raise();
                Assert.True(Shine() > 0, $"Item {item.Id} of restaurant {restaurant.Number} doesn't shine.");
            }
        }
    }

    private static int Shine()
    {
        var before = Lights();
        Manage.LoadItem();
        return Lights() - before;
    }

    private static int Lights() => EffectController.Instance.ParentEffect.Children.Count(static effect => effect.Name == EffectName.EffectDefaul);
}
