namespace Zestova.Game.Tests.Kitchen;

public sealed class PlateTest : KitchenTest
{
    private readonly List<object?> hints = [];

    // What nobody ordered goes into the bin with two quick taps, and only then.
    [Theory]
    [InlineData(0.5, true)]
    [InlineData(0.51, false)]
    public void TwoQuickTapsThrowADishAway(double pause, bool isThrown)
    {
        Open(1);
        Kitchen.lstStorage[0].Put(3);
        Kitchen.lstStorage[0].OnClickServe();
        App.Step((float)pause);
        Assert.Equal((3, false), (Plates[0], GameSetting.BrokenRules[Goals.NoBin]));
        Kitchen.lstStorage[0].OnClickServe();
        Assert.Equal(isThrown, GameSetting.BrokenRules[Goals.NoBin]);
        Assert.Equal(isThrown ? 0 : 3, Plates[0]);
    }

    [Fact]
    public void ADishIsServedWithOneTapAndTheNextOneHitsAnEmptyPlate()
    {
        Open("5");
        Seat(1);
        Kitchen.lstStorage[0].Put(5);
        Tap("slot1 slot1");
        Assert.Equal((1, false), (GameSetting.Current_Dishes, GameSetting.BrokenRules[Goals.NoBin]));
        Assert.DoesNotContain(Kitchen.lstStorage[0].Node.FindFirst<ConfigFoodBase>()!.Children, static layer => layer.IsActive);
    }

    [Fact]
    public void ASliceOfHamIsForOneToast()
    {
        Open(6, upgrades: 1);
        Tap("machine-ham 6");
        foreach (var becomes in (int[])[4, 2])
        {
            Kitchen.lstStorage[0].Put(2);
            Tap("tray-ham");
            Assert.Equal((becomes, false), (Plates[0], Kitchen.Station("machine-ham")._clock!.FriedFood[0].IsActive));
        }
    }

    /// <summary>Whatever stood there before.</summary>
    [Fact]
    public void APlateShowsWhatStandsOnIt()
    {
        foreach (var at in Restaurant.All)
        {
            Open(at.Number, upgrades: 1);
            var plate = Kitchen.lstStorage[0];
            foreach (var dish in at.Dishes.Reverse().Concat(at.Dishes))
            {
                plate.Put(dish.Number);
                var seen = plate.Node.FindFirst<ConfigFoodBase>()!.Children.Where(static layer => layer.IsActive);
                Assert.Equal(DishPictures.Layers(at.Number, dish.Number), seen.Select(static layer => ((Picture)layer).Source));
            }
            Kitchen.Node.DestroyNow();
        }
    }

    /// <summary>The second tap means what has become of it.</summary>
    [Fact]
    public void ADishThatGetsAToppingBetweenTwoTapsIsKept()
    {
        Open(1);
        Kitchen.lstStorage[0].Put(2);
        Tap("slot1 tray-chocolate slot1");
        Assert.Equal((3, false), (Plates[0], GameSetting.BrokenRules[Goals.NoBin]));
    }

    /// <summary>In the tapas bar a cream with a wafer is taller than one without.</summary>
    [Fact]
    public void ADishStaysInItsPlaceWhateverLandsOnIt()
    {
        Open(6);
        var plate = Kitchen.lstStorage[6];
        var food = plate.Node.FindAll<ConfigFoodBase>().Single();
        var place = food.Position;
        plate.Put(10);
        plate.InitFoodStorage(12);
        Step(1);
        Assert.Equal(place, food.Position);
    }

    /// <summary>The first tap came a moment too early: the second one serves, and throws nothing away.</summary>
    [Theory]
    [InlineData(1, "tray-donut 6.1 pan1", "slot1")]
    [InlineData(8, "tray-dough tray-sauce slot1 6", "pan1")]
    public void WhoSitsDownBetweenTwoQuickTapsIsServed(int restaurant, string cook, string serve)
    {
        Open("2", () =>
        {
            KitchenStates.Prepare(restaurant);
            GameSetting._timeDelayInitCus = 60;
        });
        Step(1);
        Tap($"{cook} {serve}");
        Manage.CreateCustomerTus2(0, 0);
        Tap(serve);
        Assert.Equal((1, false), (GameSetting.Current_Dishes, GameSetting.BrokenRules[Goals.NoBin]));
    }

    /// <summary>Quick hands don't look whether they have hit: they hear it, also where there is nothing to take yet.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void WhateverIsTouchedIsHeard(int restaurant)
    {
        Open(restaurant);
        var clips = Resources.List("sounds/effects/").Select(static file => SoundLibrary.Find(Path.GetFileNameWithoutExtension(file))).ToArray();
        Assert.All(Kitchen.Node.Children.OfType<Button>().Where(static thing => thing.IsAwake && thing.Accepts(default)).ToArray(), thing =>
        {
            Step(0.1f);
            var before = Audio.Time;
            Tap(thing);
            Assert.True(clips.Any(clip => clip!.LastPlayed >= before), $"{thing.Name} is silent");
        });
    }

    /// <summary>In the tapas bar a baked cream was made from a baked cream.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    [InlineData(8)]
    public void NoRecipeAsksForTheDishItself(int restaurant)
    {
        Open(restaurant);
        var recipe = new UIInstructionHandle();
        App.Stage.Root.Children.Add(new Node("Instruction") { Components = { recipe } });
        for (var dish = 1; dish <= Menu.Count(restaurant); dish++)
        {
            recipe.Show(dish);
            var pictures = recipe.Node.FindAll<Picture>().Select(static picture => picture.Source).ToArray();
            Assert.True(pictures.Length > 2 && pictures.Distinct().Count() == pictures.Length, $"{dish}: {string.Join(' ', pictures)}");
        }
    }

    /// <summary>Before that a full one would ask to be tapped.</summary>
    [Theory]
    [InlineData(7, 0)]
    [InlineData(8, 1)]
    public void GlassesAreFilledOnceDrinksAreOnTheMenu(int level, int full)
    {
        Open("2", () =>
        {
            KitchenStates.Prepare(1);
            GameSetting.Num_Levels = level;
        });
        Step(9);
        Assert.Equal(full, Kitchen.LstItemClick[0].Lstclock.Count(static cup => cup.Phase == ClockPhase.Done));
    }

    /// <summary>Nobody wants one: it stays, and never goes bad.</summary>
    [Fact]
    public void DrinksWaitForAGuest()
    {
        Open(1, upgrades: 2);
        Tap("5 machine-juice 60 machine-juice");
        Assert.All(Kitchen.LstItemClick[0].Lstclock, cup => Assert.Equal(ClockPhase.Done, cup.Phase));
        Assert.False(GameSetting.BrokenRules[Goals.NoBurning]);
    }

    [Fact]
    public void ABurgerWaitsForItsBun()
    {
        Open(4, upgrades: 1);
        Tap("tray-meat 5.1");
        EventDispatcher.Instance.AddListener(EventName.SetHandError, (_, hint) => hints.Add(hint));
        EventDispatcher.Instance.AddListener(EventName.DestroyHandError, (_, _) => hints.Clear());
        Tap("pan1");
        Assert.Equal([(13, false, 0)], hints);

        Tap("tray-burger-bun");
        Assert.Empty(hints);
        Tap("tray-cheese pan1 tray-cheese");
        Assert.Equal([0, 0, 0, 3, 0, 0], Plates);
        // No room: a hint would be no help.
        Tap("tray-meat 5.1 pan1");
        Assert.Empty(hints);
    }

    /// <summary>What finds no pizza points at what is missing first: sauce (7), dough (6), or nothing where there is no room, or once it is there.</summary>
    [Theory]
    [InlineData("", "tray-salami", 6)]
    [InlineData("", "tray-sauce", 6)]
    [InlineData("slot1", "tray-salami", 7)]
    [InlineData("slot1 slot2 tray-sauce", "tray-dough", 7)]
    [InlineData("slot1 slot2 tray-sauce tray-sauce", "tray-dough", 0)]
    [InlineData("slot1 tray-sauce", "tray-salami", 0)]
    [InlineData("", "tray-salami slot1", 0)]
    [InlineData("", "tray-salami tray-dough", 0)]
    [InlineData("slot1", "slot1", 7)]
    [InlineData("slot1", "slot1 tray-sauce", 0)]
    [InlineData("slot1 tray-sauce slot2", "slot2 tray-salami", 7)]
    public void APizzaIsMadeInOrder(string before, string tap, int hint)
    {
        Open(8, upgrades: 2);
        Tap(before);
        EventDispatcher.Instance.AddListener(EventName.SetHandError, (_, hint) => hints.Add(hint));
        EventDispatcher.Instance.AddListener(EventName.DestroyHandError, (_, _) => hints.Clear());
        Tap(tap);
        Assert.Equal(hint > 0 ? [(hint, false, 0)] : [], hints);
    }

    /// <summary>Bare dough can't be thrown away. A pizza can, but not when something else was tapped in between.</summary>
    [Fact]
    public void PizzasGoIntoAFreeOvenOrWait()
    {
        Open(8, upgrades: 1);
        Tap("slot1 slot1 slot1");
        Assert.True(Kitchen.lstStorage[0] is { isFull: true, IDFood: 0 });

        Tap("tray-sauce slot1 slot1 tray-sauce tray-salami");
        Assert.Equal((10, 2), (Plates[0], ((OvenClock)Kitchen.LstItemClick[1]._clock!).Dish));
        Tap("slot1 tray-dough slot1 1");
        Assert.Equal((10, false), (Plates[0], GameSetting.BrokenRules[Goals.NoBin]));
        Tap("slot1 slot1");
        Assert.Equal((0, true), (Plates[0], GameSetting.BrokenRules[Goals.NoBin]));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("9", false)]
    public void APizzaIsThrownOutOfItsOvenAsItIs(string wait, bool isGood)
    {
        Open(8, upgrades: 1);
        Tap("slot1 tray-sauce slot1");
        var clock = Kitchen.LstItemClick[1]._clock!;
        while (clock.Phase != ClockPhase.Done) Step(0.1f);
        Tap($"{wait} {clock.Node.Name} {clock.Node.Name}");
        Assert.Equal(
            (true, isGood),
            (GameSetting.BrokenRules[Goals.NoBin], EffectController.Instance.ParentEffect.Children.Any(static thrown => thrown is ConfigFoodBase)));
        Assert.DoesNotContain(clock.Station.Node.FindFirst<ConfigFoodBase>()!.Children, static layer => layer.IsActive);
    }
}
