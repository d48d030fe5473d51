namespace Zestova.Game.Tests.Kitchen;

public sealed class UpgradeTest : KitchenTest
{
    // Pans that can be filled, plates that take what comes out, and cups.
    [Theory]
    [InlineData(1, 1, "tray-donut", 2, 2, 1)]
    [InlineData(1, 2, "tray-donut", 4, 4, 2)]
    [InlineData(1, 3, "tray-donut", 4, 4, 3)]
    [InlineData(2, 1, "tray-egg", 1, 1, 1)]
    [InlineData(5, 2, "tray-fish", 2, 2, 2)]
    [InlineData(7, 3, "tray-meat", 3, 3, 3)]
    public void BetterKitchensHaveMoreOfEverything(int restaurant, int level, string tray, int pans, int plates, int cups)
    {
        Open(restaurant, level);
        for (var i = 0; i < 5; i++) Tap(tray);
        var busy = Kitchen.LstItemClick.Where(station => station._clock is { Phase: ClockPhase.Cooking }).ToArray();
        Assert.Equal(pans, busy.Length);

        Step(6.1f);
        foreach (var pan in busy) pan.RestaurantAction();
        Assert.Equal(plates, Plates.Count(dish => dish > 0));
        Assert.Equal(cups, Kitchen.LstItemClick.Sum(station => station.Lstclock.Count(cup => cup.Phase == ClockPhase.Done)));
    }

    [Fact]
    public void MachinesFillAsManyPlatesAsThereAreAndLeaveWhatIsThere()
    {
        Open(3, upgrades: 2);
        Tap("machine-cream 6 tray-cherry machine-cream 6");
        Assert.Equal([12, 10, 0], Plates[6..]);
    }

    /// <summary>The upgrade screen promises as many more pans, plates, cups and pieces as there then are.</summary>
    [Fact]
    public void UpgradesBringAsMuchAsTheyPromise()
    {
        foreach (var restaurant in Restaurant.All.Select(static at => at.Number))
        {
            KitchenStates.Prepare(restaurant);
            var before = Places(restaurant);
            foreach (var item in KitchenItems.Of(restaurant).Where(static item => item.Kind != ItemKind.Goods))
            {
                var promised = InfoUpgrade.Values(item, item.Now, item.Next!)
                    .Where(static value => value.Term == "Up11")
                    .Sum(static value => int.Parse(value.After) - int.Parse(value.Before));
                item.Raise();
                var after = Places(restaurant);
                Assert.Equal((item.Term, promised), (item.Term, after - before));
                before = after;
            }
        }

        static int Places(int restaurant)
        {
            Templates.Create($"Prefab/Restaurant/Restaurant{restaurant}", App.Stage.Root);
            App.Step(0);
            Kitchen.OpenFood();
            var pans = Kitchen.LstItemClick.Count(static station => station is { _clock: PanClock, Node.IsAwake: true });
            var cups = Kitchen.LstItemClick.Sum(static station => station.Lstclock.Count + (station._clock?.LstCoffee.Length ?? 0));
            var plates = Kitchen.lstStorage.Count(static plate => plate.Node.IsAwake);
            Kitchen.Node.DestroyNow();
            return pans + cups + plates;
        }
    }

    /// <summary>A level's news is introduced once, and simply there in the next shift.</summary>
    [Fact]
    public void FoodsComeWithTheirLevels()
    {
        KitchenStates.Prepare(2);
        string[] trays = ["tray-egg", "tray-bread", "tray-fruit", "machine-yogurt"];
        foreach (var (level, expected) in new[] { (16, "tray-egg"), (20, "tray-egg tray-bread"), (29, "tray-egg tray-bread tray-fruit") })
        {
            GameSetting.Num_Levels = level;
            Templates.Create("Prefab/Restaurant/Restaurant2", App.Stage.Root);
            Step();
            var before = Shown();
            Kitchen.OpenFood();
            Assert.Equal(expected, Shown());
            Assert.NotEqual(expected, before);
            Kitchen.Node.DestroyNow();

            Templates.Create("Prefab/Restaurant/Restaurant2", App.Stage.Root);
            Step();
            Assert.Equal(expected, Shown());
            Kitchen.OpenFood();
            Assert.Empty(Kitchen.Node.FindAll<UIEffectItem>());
            Kitchen.Node.DestroyNow();
        }

        string Shown() => string.Join(' ', trays.Where(tray => Kitchen.Node.Find(tray)!.IsAwake));
    }
}
