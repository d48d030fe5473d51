namespace Zestova.Game.Tests.Upgrades;

/// <summary>Upgrades that take their time, until the player has been told that they are there.</summary>
public sealed class DeliveryTest : UpgradeScreenTest
{
    [Fact]
    public void WhatIsOnItsWayStillTellsWhatItWillBring()
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        Assert.True(ManageUpgrade.Buy(machine, 0, 0));
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        Assert.Contains(InfoUpgrade.Instance!.FindAll<Label>(), static label => label.Text == Texts.Of("Up10"));
    }

    /// <summary>Half of the time that is left is gone; the last half hour goes at once. Whoever lacks the gems for that is told.</summary>
    [Fact]
    public void VideosBringWhatIsOnItsWaySooner()
    {
        StartAgain(9);
        Services.Add(new SkeletonIRVExample());
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        TimedUpgrades.Start(machine, new TableUpgrade { TimeWait = 3600 });
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        DataManager.m_DataCurrency.Gems = 0;
        Tap(PositionTarget.Find(PosTarget.BtnGetNow), 1);
        Assert.IsType<ShopAI>(UIController.Instance.Newest).Close();
        Step(1);
        TapVideo("Upgrade/btn_watchvideo");
        Assert.Equal((2, true), (machine.Level, TimedUpgrades.Of(machine) is { Left: > 1700 and < 1800 }));
        TapVideo("Upgrade/btn_GetNow");
        Assert.Equal((3, null), (machine.Level, InfoUpgrade.Instance));
        Assert.IsType<ItemUpgradeDone>(UIController.Instance.Newest);

        void TapVideo(string word)
        {
            var video = ButtonWith("ui/video")!;
            Assert.Equal(Texts.Of(word), video.FindFirst<Label>()!.Text);
            Tap(video, 7);
        }
    }

    [Fact]
    public void WhatIsOnItsWayComesThoughTheGameIsClosedAndIsToldOnce()
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        DataManager.GetDataWorld(1).Coins = 5000;
        Assert.True(ManageUpgrade.Buy(machine, machine.Next!.Price, 0));
        // It is the last one.
        foreach (var other in KitchenItems.Of(1).Where(other => other != machine))
        {
            while (!other.IsComplete) other.Raise();
        }
        App.Preferences.Flush();

        Time.Advance(TimeSpan.FromMinutes(9));
        StartAgain(9);
        Assert.Equal((2, null, false), (machine.Level, App.Stage.Root.FindFirst<ItemUpgradeDone>(), SaysMax()));
        Time.Advance(TimeSpan.FromMinutes(1));
        StartAgain(9);
        Assert.Equal((3, true), (machine.Level, SaysMax()));
        App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<ItemUpgradeDone>());
        StartAgain(9);
        Assert.Null(App.Stage.Root.FindFirst<ItemUpgradeDone>());

        static bool SaysMax() => App.Stage.Root.FindFirst<BtnUpgradeManage>()!.FindFirst<Label>()!.IsActive;
    }

    /// <summary>The map was open all the while and hadn't told of them. Then the game ends in the middle of the shift, and begins with a wrong date.</summary>
    [Fact]
    public void WhatHasComeIsInTheNextShiftAndIsToldAfterwards()
    {
        StartAgain(9);
        KitchenItem[] items = [KitchenItems.Find(1, 1)!, KitchenItems.Find(1, 3)!];
        foreach (var item in items) TimedUpgrades.Start(item, new TableUpgrade { TimeWait = 60 });
        Time.Advance(TimeSpan.FromMinutes(1));
        Assert.True(LevelStart.Choose(9));
        LevelStart.Play();
        Assert.Equal([2, 2], items.Select(static item => item.Level));
        App.Preferences.Flush();
        Time.AdjustTime(Time.GetUtcNow().AddSeconds(-30));
        StartAgain(9, static () => Texts.Language = "German");
        foreach (var item in items)
        {
            var told = App.Stage.Root.FindFirst<ItemUpgradeDone>()!;
            Assert.Contains(told.Node.FindAll<Label>(), label => label.Text == Texts.Of(item.Term));
            told.Close();
            Step(1);
        }
        Assert.Equal((0, null), (TimedUpgrades.All().Count, App.Stage.Root.FindFirst<ItemUpgradeDone>()));
        Assert.Equal([2, 2], items.Select(static item => item.Level));
    }

    /// <summary>The player is just asked for something else.</summary>
    [Fact]
    public void TwoThatComeTogetherAreToldOneAfterTheOtherWhenThereIsTime()
    {
        StartAgain(9);
        KitchenItem[] items = [KitchenItems.Find(1, 1)!, KitchenItems.Find(1, 2)!];
        for (var i = 0; i < 2; i++) TimedUpgrades.Start(items[i], new TableUpgrade { TimeWait = 4 + i });
        ShowUpgrades(1);
        UIController.Instance.InitPopupConvertCoinToGem(100, 1);
        Step(5);
        Assert.Null(App.Stage.Root.FindFirst<ItemUpgradeDone>());
        ConvertCoinToGem.Instance!.Close();
        Step(2);
        App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        Step(1);
        Assert.Equal((0, null), (TimedUpgrades.All().Count, PopupUpgrade.Instance));
        App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        Step(1);
        Assert.Equal((null, null), (App.Stage.Root.FindFirst<ItemUpgradeDone>(), PopupUpgrade.Instance));
    }

    /// <summary>
    /// The player has opened the upgrades himself: no level follows, however many have come.
    /// And an Escape that was meant for the list doesn't close what he hasn't seen.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void AfterDeliveriesTheMapIsThere(int restaurant, int count)
    {
        StartAgain(12);
        GameSetting.isFirstTimeLoginGame = false;
        GameSetting.Num_LevelsTmp = 12;
        ShowUpgrades(1);
        for (var id = 3; id < 3 + count; id++) TimedUpgrades.Start(KitchenItems.Find(restaurant, id)!, new TableUpgrade { TimeWait = 1 });
        // The list tells of its own ones; of the others the map does, when it closes.
        Step(1);
        if (restaurant == 2) PopupUpgrade.Instance!.Close();
        Until(static () => App.Stage.Root.FindFirst<ItemUpgradeDone>() is not null);
        App.Stage.Input.Press(Key.Escape);
        for (; count > 0; count--)
        {
            Step(1);
            App.Stage.Root.FindFirst<ItemUpgradeDone>()!.Close();
        }
        Step(2);
        Assert.Null(UIController.Instance.Newest);
    }
}
