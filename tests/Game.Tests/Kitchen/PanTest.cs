namespace Zestova.Game.Tests.Kitchen;

public sealed class PanTest : KitchenTest
{
    private ClockBase Pan => Kitchen.LstItemClick[1]._clock!;

    /// <summary>In better pans it has more time until then.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void FoodIsRawThenDoneThenBurnt(int upgrades)
    {
        Open(1, upgrades);
        var burns = ConnectDB.UpgradeRow(1, 2, upgrades)!.TimeBurn;
        Tap($"tray-donut pan1 {Common.Cook(1, 2) - 0.1f} pan1");
        Assert.Equal((ClockPhase.Cooking, 0), (Pan.Phase, Plates[0]));

        Step(0.2f);
        Assert.Equal((ClockPhase.Done, false), (Pan.Phase, GameSetting.BrokenRules[Goals.NoBurning]));

        Step(burns - 0.3f);
        Assert.Equal(ClockPhase.Done, Pan.Phase);
        Step(0.4f);
        Assert.Equal((ClockPhase.Burnt, true), (Pan.Phase, GameSetting.BrokenRules[Goals.NoBurning]));
        Tap("tray-donut");
        Assert.Equal(ClockPhase.Cooking, Kitchen.LstItemClick[2]._clock!.Phase);
    }

    [Fact]
    public void ADoneDonutWaitsOnItsPanUntilAPlateIsFree()
    {
        Open(1, upgrades: 1);
        Tap("tray-donut tray-donut 6.1 pan1 pan2 tray-donut 6.1 pan1");
        Assert.Equal([2, 2, 0, 0], Plates);
        Assert.Equal(ClockPhase.Done, Pan.Phase);

        Kitchen.lstStorage[1].ServerDone();
        Tap("pan1");
        Assert.Equal([2, 2, 0, 0], Plates);
        Assert.Equal(ClockPhase.Empty, Pan.Phase);
    }

    // Half a second is still quick; a tap that comes too late is the first of the next two.
    [Theory]
    [InlineData(0.5, true)]
    [InlineData(0.51, false)]
    public void TwoQuickTapsThrowBurntFoodAway(double pause, bool isThrown)
    {
        Open(1, upgrades: 1);
        Tap("tray-donut 15");

        Kitchen.LstItemClick[1].RestaurantAction();
        App.Step((float)pause);
        Assert.False(GameSetting.BrokenRules[Goals.NoBin]);
        Kitchen.LstItemClick[1].RestaurantAction();
        Assert.Equal((isThrown, isThrown ? ClockPhase.Empty : ClockPhase.Burnt), (GameSetting.BrokenRules[Goals.NoBin], Pan.Phase));

        App.Step(0.4f);
        Kitchen.LstItemClick[1].RestaurantAction();
        Assert.True(GameSetting.BrokenRules[Goals.NoBin]);
    }

    [Fact]
    public void TapsOnTwoPansDontAddUp()
    {
        Open(1, upgrades: 1);
        Tap("tray-donut tray-donut 15 pan1 pan2");
        Assert.False(GameSetting.BrokenRules[Goals.NoBin]);
    }

    [Fact]
    public void NothingBurnsWithTheBoosterOrWhileTheShiftStandsStill()
    {
        Open(1, upgrades: 1);
        Tap("tray-donut 7");
        GameSetting.isOnPause = true;
        Step(20);
        GameSetting.isOnPause = false;
        Assert.Equal(ClockPhase.Done, Pan.Phase);

        GameSetting.isNofire = true;
        Tap("tray-donut 30 pan2");
        Assert.Equal(2, Plates[0]);
    }

    /// <summary>Its lid is just opening.</summary>
    [Fact]
    public void APanThatIsEmptiedQuicklyLooksEmpty()
    {
        Open(2);
        Tap("tray-batter");
        var pan = Kitchen.Station("pan4")._clock!;
        Until(() => pan.Phase == ClockPhase.Done);
        Tap("pan4 0.5");
        Assert.Equal((6, "empty"), (Plates[3], pan.ObjProduct!.Clip));
    }

    [Fact]
    public void FastCookingHelpsWhatIsInThePanAlready()
    {
        Open("1");
        GameSetting.valueBoost_6 = 1;
        Tap("tray-donut 2");
        Manage.StartBooster(Booster.TurboStove);
        Tap("tray-donut 1.1");
        Assert.All(Kitchen.LstItemClick[1..3], pan => Assert.Equal(ClockPhase.Done, pan._clock!.Phase));
        // The seconds that it has saved don't burn anything.
        Assert.InRange(Pan.Progress, 0, 0.2f);
    }

    [Fact]
    public void PansAreHeardUntilTheLastOneIsDone()
    {
        Open(1, upgrades: 1);
        Tap("tray-donut 3 tray-donut 2.5");
        Assert.True(Sizzles());
        Step(1);
        Assert.True(Sizzles());
        Step(3);
        Assert.False(Sizzles());

        static bool Sizzles() => Kitchen.Node.FindAll<SoundSource>().Any(source => source.Clip == "snd_kitchen_OvenWorking" && source.IsPlaying);
    }

    /// <summary>Just as long, also with a Turbo Stove.</summary>
    [Theory]
    [InlineData(3, "kitchen_MachineBegin")]
    [InlineData(4, "snd_kitchen_OvenWorking")]
    public void MachinesAreHeardWhileTheyWork(int restaurant, string clip)
    {
        Open(restaurant);
        (GameSetting.isUsingFaskcook, GameSetting.valueBoost_6) = (true, 1);
        Kitchen.LstItemClick.First(static station => station.Station is Machine).RestaurantAction();
        Step(0.5f);
        Assert.True(Hums());
        Step(1);
        Assert.False(Hums());

        bool Hums() => Kitchen.Node.FindAll<SoundSource>().Any(source => source.Clip == clip && source.IsPlaying);
    }

    /// <summary>Nobody has to guess how long a pan, a machine or a glass will take.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(8)]
    public void WhateverWorksHasItsDial(int restaurant)
    {
        Open(restaurant);
        foreach (var station in Kitchen.LstItemClick.Where(static station => station.Station is Machine or Ingredient)) station.RestaurantAction();
        Step();

        var dials = Kitchen.Node.FindAll<ClockEffect>().Where(static dial => dial.IsAwake).Select(static dial => dial.Clock!);
        Assert.Equal(Kitchen.Clocks.Where(static clock => clock.IsOn).ToHashSet(), dials.ToHashSet());
    }
}
