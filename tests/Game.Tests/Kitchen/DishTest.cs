namespace Zestova.Game.Tests.Kitchen;

public sealed class DishTest : KitchenTest
{
    // Dishes that are cooked and served alike, from the first one's number on, with what goes on top of each.
    [Theory]
    [InlineData(1, 1, "", "machine-juice", "")]
    [InlineData(1, 2, "tray-donut 5 pan1", "slot1", "", "tray-chocolate", "tray-strawberry", "tray-chocolate tray-nuts", "tray-almonds tray-strawberry")]
    [InlineData(2, 1, "", "machine-juice", "")]
    [InlineData(2, 2, "tray-egg 4 pan1", "slot1", "", "tray-bread", "tray-meat", "tray-meat tray-bread")]
    [InlineData(2, 6, "tray-batter 4 pan4", "slot4", "", "tray-sauce", "tray-fruit", "tray-sauce tray-fruit")]
    [InlineData(2, 10, "machine-yogurt 5", "yogurt2", "")]
    [InlineData(3, 1, "", "machine-juice", "")]
    [InlineData(3, 2, "tray-crab 4 pan1", "slot1", "", "tray-vegetables", "tray-crab-sauce", "tray-vegetables tray-crab-sauce")]
    [InlineData(3, 6, "tray-lobster 5 pan4", "slot4", "", "tray-lemon", "tray-lobster-sauce", "tray-lobster-sauce tray-lemon")]
    [InlineData(3, 10, "machine-cream 5", "slot7", "", "tray-chocolate", "tray-cherry tray-chocolate")]
    [InlineData(4, 1, "", "machine-coffee", "")]
    [InlineData(4, 2, "tray-burger-bun tray-meat 4 pan1", "slot4", "", "tray-cheese", "tray-tomato", "tray-tomato tray-cheese")]
    [InlineData(4, 6, "tray-sausage 4 tray-hotdog-bun pan4", "slot1", "", "tray-vegetables", "tray-ketchup", "tray-ketchup tray-vegetables")]
    [InlineData(4, 10, "fryer 5", "fries2", "")]
    [InlineData(5, 1, "", "machine-juice", "")]
    [InlineData(5, 2, "tray-duck 5 pan1", "slot1", "", "tray-potatoes", "tray-beans", "tray-beans tray-potatoes")]
    [InlineData(5, 6, "tray-fish 4 pan4", "slot4", "", "tray-avocado", "tray-caviar", "tray-avocado tray-caviar")]
    [InlineData(5, 10, "machine-macaron 5", "macaron2", "")]
    [InlineData(6, 1, "", "machine-juice", "")]
    [InlineData(6, 2, "machine-ham tray-bread 4 pan1", "slot1", "", "tray-cheese", "tray-ham", "tray-ham tray-cheese")]
    [InlineData(6, 6, "tray-egg 5 pan4", "slot4", "", "tray-olive", "tray-tomato", "tray-tomato tray-olive")]
    [InlineData(6, 10, "tray-cream 5", "slot7", "", "tray-berry", "tray-wafer")]
    [InlineData(7, 1, "", "machine-juice", "")]
    [InlineData(7, 2, "machine-fruit 5", "fruit2", "")]
    [InlineData(7, 3, "tray-meat 5 pan1", "slot1", "", "tray-cabbage 4 pan4", "tray-broccoli", "tray-broccoli tray-cabbage 4 pan4", "tray-dumplings",
        "tray-cabbage 4 pan4 tray-dumplings", "tray-dumplings tray-broccoli", "tray-dumplings tray-cabbage 4 pan4 tray-broccoli")]
    [InlineData(7, 11, "oven 5", "slot4", "", "tray-sausage", "tray-cheese tray-sausage")]
    [InlineData(8, 1, "", "machine-juice", "")]
    [InlineData(8, 2, "tray-dough tray-sauce", "slot1 4 pan1", "", "tray-arugula", "tray-black-olives", "tray-black-olives tray-arugula", "tray-mozzarella",
        "tray-arugula tray-mozzarella", "tray-mozzarella tray-black-olives", "tray-arugula tray-black-olives tray-mozzarella", "tray-salami",
        "tray-salami tray-arugula", "tray-black-olives tray-salami", "tray-salami tray-mozzarella", "tray-salami tray-black-olives tray-arugula",
        "tray-arugula tray-mozzarella tray-salami", "tray-mozzarella tray-salami tray-black-olives",
        "tray-salami tray-mozzarella tray-black-olives tray-arugula")]
    [InlineData(8, 18, "machine-ham 4", "slot4", "", "tray-green-olives", "tray-brown-olives", "tray-brown-olives tray-green-olives")]
    [InlineData(8, 22, "machine-cannoli 5", "cannoli2", "")]
    public void EveryDishIsMadeByTapsAndSoldForItsPrice(int restaurant, int first, string cook, string serve, params string[] toppings)
    {
        Open(string.Join(',', toppings.Select((_, i) => first + i)), () =>
        {
            KitchenStates.Prepare(restaurant, upgrades: 3);
            GameData.OnSetLevelUnlock(1, 10);
            GameSetting.TIME_CUS = 9999;
            GameSetting.Time_Combo = 0.1f;
        });
        for (var i = 0; i < toppings.Length; i++)
        {
            var dish = first + i;
            Until(() => Shift.Customers.Any(guest => guest.IsSeated && guest.ProductID.Contains(dish)));
            // Drinks fill by themselves, and things that are introduced hop.
            Step(4);
            Tap($"{cook} {toppings[i]}");
            var (coins, tips, tip) = (GameSetting.Current_Coins, GameSetting.Coins_Tip, Common.GetCoinTips(dish));
            Tap($"{serve} 1");
            Assert.Equal((dish, Common.GetPrice(restaurant, dish) + tip, tip), (dish, GameSetting.Current_Coins - coins, GameSetting.Coins_Tip - tips));
            // What else was made makes room for the next one.
            foreach (var plate in Kitchen.lstStorage) plate.ServerDone();
        }
    }

    /// <summary>The booster finds drinks, machines and ovens in every kitchen.</summary>
    [Theory]
    [InlineData(1, "1", "")]
    [InlineData(2, "1, 10", "machine-yogurt")]
    [InlineData(3, "1, 10", "machine-cream")]
    [InlineData(4, "1, 10", "fryer")]
    [InlineData(5, "1, 10", "machine-macaron")]
    [InlineData(6, "1, 10", "machine-cream")]
    [InlineData(7, "1, 2, 11", "machine-fruit oven")]
    [InlineData(8, "1, 22, 18, 2", "machine-cannoli machine-ham tray-dough tray-sauce 3 slot1")]
    public void TheHelpingHandServesWhatIsReady(int restaurant, string orders, string taps)
    {
        Open(orders, () =>
        {
            KitchenStates.Prepare(restaurant);
            GameSetting.ChosenBoosts[Booster.HelpingHand] = true;
        });
        Step(4);
        Tap(taps);
        Until(() => GameSetting.Current_Dishes == orders.Split(',').Length, most: 20);
        Assert.False(GameSetting.BrokenRules[Goals.NoBin]);
    }

    /// <summary>Two guests want what is there once: the second tap has nothing for the other one. Nobody gets what is burnt.</summary>
    [Theory]
    [InlineData(1, "1, 1", "4 machine-juice machine-juice", 1)]
    [InlineData(4, "10, 10", "fryer 9 fries2 fries2", 1)]
    [InlineData(8, "1, 1", "4 machine-juice machine-juice", 1)]
    [InlineData(8, "2, 2", "tray-dough tray-sauce slot1 5 pan1 pan1", 1)]
    [InlineData(8, "2, 2", "tray-dough tray-sauce slot1 20 pan1", 0)]
    public void WhatIsGoneOrBurntIsServedToNobody(int restaurant, string orders, string taps, int served)
    {
        Open(orders, () => KitchenStates.Prepare(restaurant));
        Seat(2);
        Tap($"{taps} 1");
        Assert.Equal(served, GameSetting.Current_Dishes);
    }

    /// <summary>Two are ready, and both are taken: there is room for two more, and nothing is seen there until those are ready.</summary>
    [Theory]
    [InlineData(1, 1, "machine-juice", "machine-juice")]
    [InlineData(2, 10, "machine-yogurt", "yogurt2")]
    [InlineData(8, 1, "machine-juice", "machine-juice")]
    public void MachinesMakeMoreOfWhatWasTaken(int restaurant, int dish, string machine, string take)
    {
        Open($"{dish} {dish} {dish}, {dish}", () => KitchenStates.Prepare(restaurant, upgrades: 2));
        var station = Kitchen.Station(machine);
        Seat(2);
        foreach (var served in (int[])[2, 4])
        {
            if (machine != take) Tap(machine);
            Until(() => Ready() == 2);
            Tap($"{take} {take}");
            Assert.Equal((served, 0), (GameSetting.Current_Dishes, Ready()));
        }

        int Ready() => station.Node.FindAll<ConfigFoodBase>().Count(static food => food.IsAwake);
    }

    [Fact]
    public void TheHelpingHandServesNoRawPizza()
    {
        Open("2", static () =>
        {
            KitchenStates.Prepare(8);
            GameSetting.ChosenBoosts[Booster.HelpingHand] = true;
        });
        Tap("tray-dough tray-sauce");
        Until(() => Shift.Customers.Any(static guest => guest.IsSeated));
        Step(4);
        Assert.Equal((2, 0), (Plates[0], GameSetting.Current_Dishes));
    }
}
