namespace Zestova.Game.Tests.Upgrades;

/// <summary>Buying: what is paid, and what comes for it.</summary>
public sealed class ManageUpgradeTest : GameTest
{
    public static TheoryData<int, bool> Kitchens => new(
        from restaurant in Restaurant.All
        from isTimed in new[] { false, true }
        select (restaurant.Number, isTimed));

    [Theory]
    [MemberData(nameof(Kitchens))]
    public void EveryItemGoesToItsTopForItsPriceAndNoFurther(int restaurant, bool isTimed)
    {
        Enter(restaurant, isTimed ? 600 : 0);
        var (bought, coins) = (new int[2], 0);
        foreach (var item in KitchenItems.Of(restaurant))
        {
            for (var level = 1; level < item.TopLevel; level++)
            {
                var next = item.Next!;
                Own(next.Price - 1, next.Price2);
                Assert.False(ManageUpgrade.Buy(item, next.Price, next.Price2));
                Assert.Equal((next.Price - 1, next.Price2, level), (GameConstan.GetCoin(), GameConstan.GetGem(), item.Level));

                Own(next.Price, next.Price2);
                Assert.False(ManageUpgrade.Buy(item, next.Price, next.Price2 + 1));
                Assert.True(ManageUpgrade.Buy(item, next.Price, next.Price2));
                Assert.Equal((0, 0), (GameConstan.GetCoin(), GameConstan.GetGem()));
                bought[item.Kind == ItemKind.Goods ? 1 : 0]++;
                coins += next.Price;
                if (isTimed)
                {
                    Own(next.Price, next.Price2);
                    Assert.False(ManageUpgrade.Buy(item, next.Price, next.Price2));
                    Assert.Equal((level, 600), (item.Level, TimedUpgrades.Of(item)!.Left));
                    Time.Advance(TimeSpan.FromMinutes(10));
                    Assert.True(TimedUpgrades.Finish(TimedUpgrades.Done(GameSetting.IDWorldMap)!));
                }
                Assert.Equal(level + 1 == item.TopLevel ? 3 : level + 1, item.Level);
                if (item.Kind == ItemKind.Goods)
                {
                    Assert.Equal(next.Index, Common.Price(restaurant, item.Id));
                }
                else if (item.Kind != ItemKind.Holder)
                {
                    Assert.Equal((next.Index, next.TimeBurn), (Common.Cook(restaurant, item.Id), Common.Burn(restaurant, item.Id)));
                }
            }
            Own(99999, 99999);
            Assert.False(ManageUpgrade.Buy(item, 0, 0));
            Assert.Equal((null, 3), (item.Next, item.Level));
        }
        Assert.True(KitchenItems.AreComplete(restaurant));
        // Tasks of the day and achievements ask for them.
        Assert.Equal((bought.Sum(), coins), (Deeds.GetScore((int)Deed.BuyUpgrade), Deeds.GetScore((int)Deed.SpendCoinsOnUpgrades)));
        Assert.Equal(bought, new[] { 21, 22 }.Select(DataManager.GetDataAchievement().GetScoreAchiment));
    }

    // Videos halve what is really left; the last half hour they bring at once.
    [Fact]
    public void VideosAndGemsShortenTheWait()
    {
        // A gem buys five minutes, a video the last half hour.
        var worth = Table.Revert_Upgrade.Load()[1];
        (worth.Revert_Time_Gem, worth.Revet_Time_Ads) = (300, 1800);
        Enter(1, 8000);
        var machine = KitchenItems.Find(1, 1)!;
        Assert.True(ManageUpgrade.Buy(machine, 0, 0));
        // The form that servers and older saves know.
        Assert.Equal(
            """{"1_1":{"IDItem":1,"IDRes":1,"TimeWait":8000,"TimeClick":"2026/05/20 12:00:00","valueUp1":4,"valueUp2":2,"valueUp3":0}}""",
            DataManager.m_DataCurrency.DataTimeUpgrade);
        Time.Advance(TimeSpan.FromSeconds(1999));
        var wait = TimedUpgrades.Of(machine)!;
        Assert.Equal((6001, 21), (wait.Left, TimedUpgrades.GemPrice(wait)));
        Time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal((6000, 20), (wait.Left, TimedUpgrades.GemPrice(wait)));
        Assert.False(TimedUpgrades.Shorten(wait));
        Assert.Equal(3000, TimedUpgrades.Of(machine)!.Left);

        Own(0, 9);
        Assert.False(TimedUpgrades.FinishForGems(wait, 20));
        Assert.Equal((9, 1), (GameConstan.GetGem(), machine.Level));
        Assert.False(TimedUpgrades.Shorten(wait));
        Assert.True(TimedUpgrades.Shorten(wait));
        // What has come is neither paid nor delivered twice.
        Assert.False(TimedUpgrades.FinishForGems(wait, 20));
        Assert.False(TimedUpgrades.Shorten(wait));
        Assert.Equal((9, 2), (GameConstan.GetGem(), machine.Level));

        // The computer has slept over the last hours of the next one, and its button still tells of 7 gems.
        Assert.True(ManageUpgrade.Buy(machine, 0, 0));
        Time.Advance(TimeSpan.FromHours(3));
        Assert.True(TimedUpgrades.FinishForGems(TimedUpgrades.Of(machine)!, 7));
        Assert.Equal((9, 3), (GameConstan.GetGem(), machine.Level));
    }

    [Fact]
    public void AnItemAtALandmarkWaitsForTheLandmark()
    {
        Enter(3, 0);
        var item = KitchenItems.Find(3, 5)!;
        foreach (var row in ConnectDB.SetUpgradeRest(3)[5]) row.levelUnlock = 46;
        var world = DataManager.GetDataWorld(1);
        (world.KeyUnlock, world.UnlockState) = (46, 45);
        Assert.False(item.IsUnlocked);
        world.UnlockState = 46;
        Assert.False(item.IsUnlocked);
        DataUtils.SetString("Unlock146", "Ok");
        Assert.True(item.IsUnlocked);
    }

    [Fact]
    public void UpgradesOfOlderSavesStillCome()
    {
        DataUtils.SetString(
            "DateTimeUpgrade",
            """{"2_7":{"IDItem":7,"IDRes":2,"TimeWait":600,"TimeClick":"2026/05/20 11:55:00","valueUp1":9,"valueUp2":0,"valueUp3":0}}""");
        SaveRepairs.ForceData();
        Assert.Equal(300, TimedUpgrades.Of(KitchenItems.Find(2, 7)!)!.Left);
        Assert.False(DataUtils.HasKey("DateTimeUpgrade"));

        // Such a version was played once more: what is on its way here goes on.
        DataUtils.SetString("DateTimeUpgrade", "{}");
        SaveRepairs.ForceData();
        Assert.Equal(300, TimedUpgrades.Of(KitchenItems.Find(2, 7)!)!.Left);
    }

    [Fact]
    public void TheRewardForUpgradingIsPaidBeforeItIsShown()
    {
        Step();
        Enter(1, 0);
        var before = GameConstan.GetCoin();
        UIRewardHandle.onShowReward();
        Assert.Equal(before + 50, GameConstan.GetCoin());
    }

    private static void Enter(int restaurant, int wait)
    {
        (GameSetting.IDRestaurant, GameSetting.IDWorldMap) = (restaurant, GameSetting.CheckWoldMap(restaurant));
        foreach (var row in ConnectDB.SetUpgradeRest(restaurant).Values.SelectMany(static rows => rows)) row.TimeWait = wait;
    }

    private static void Own(int coins, int gems) => (DataManager.GetDataWorld(GameSetting.IDWorldMap).Coins, DataManager.m_DataCurrency.Gems) = (coins, gems);
}
