namespace Zestova.Game.Tests.Shift;

public sealed class ServingTest : ShiftTest
{
    /// <summary>A coin that lies about is worth something, but not where dishes are counted; it can be taken once.</summary>
    [Theory]
    [InlineData(Goals.Coins, 10)]
    [InlineData(Goals.Dishes, 0)]
    [InlineData(Goals.Likes, 10)]
    public void WhoTapsACoinHasIt(int type, int coins)
    {
        Open("2", () => GameSetting.Type_Level = type);
        CoinsEffect.Drop();
        var coin = Manage.Node.FindFirst<CoinsEffect>()!;
        App.Stage.Input.Tap(coin.StagePosition);
        Shift.Step(0.02f);
        Assert.False(coin.IsActive);
        coin.DestroyCoins();
        Wait(1);
        Assert.Equal(coins, GameSetting.Current_Coins);
    }

    /// <summary>What an order pays: its prices, and the tip of all its dishes, unless nobody tips yet or the wait was too long.</summary>
    [Theory]
    [InlineData("1", 10, 0, 1)]
    [InlineData("2", 10, 0, 1)]
    [InlineData("5 6 3", 10, 0, 3 + 3 + 2)]
    [InlineData("5 6 3", 4, 0, 0)]
    [InlineData("5 6 3", 10, 25, 3 + 3 + 2)]
    [InlineData("5 6 3", 10, 32, 0)]
    public void CustomersPayPricesAndTips(string order, int playerLevel, float wait, int tip)
    {
        Open(order, () => GameData.OnSetLevelUnlock(1, playerLevel));
        Seat(1);
        Wait(wait);
        var prices = 0;
        foreach (var dish in order.Split(' ').Select(int.Parse))
        {
            prices += Common.GetPrice(1, dish);
            Assert.True(Serve(dish));
        }
        Assert.Equal(prices, GameSetting.Coin_New_DW);
        Assert.Equal(prices + tip + GameSetting.Coins_Combo, GameSetting.Current_Coins);
        Assert.Equal(tip, Deeds.GetScore((int)Deed.EarnTips));
        Assert.Equal(order.Split(' ').Length, GameSetting.Current_Dishes);
    }

    /// <summary>One guest is served at once and one after a long wait. The day's tasks and the achievements ask for that.</summary>
    [Fact]
    public void WhatIsServedAndLikedIsCounted()
    {
        Open("2 3, 1", static () => GameSetting.Type_Level = Goals.Likes);
        Seat(2);
        Assert.True(Serve(2));
        Assert.True(Serve(3));
        // Dishes are no part of this goal: none flies to it.
        Assert.Null(App.Stage.Root.FindFirst<ItemPlusDishDW>());
        Wait(25);
        Assert.True(Serve(1));
        Wait(0.1f);
        Assert.Equal([3, 1, 2], new[] { Deed.ServeDish, Deed.MakeGuestHappy, Deed.CollectLikes }.Select(static deed => Deeds.GetScore((int)deed)));
        int[] kinds = [Achievements.Dishes, Achievements.ServedGuests, Achievements.Likes, KitchenItems.Find(1, 4)!.Served];
        Assert.Equal([3, 2, 2, 3], kinds.Select(DataManager.GetDataAchievement().GetScoreAchiment));
    }

    [Fact]
    public void TheLeastPatientIsServedFirst()
    {
        Open("2, 2, 3");
        var guests = Seat(3);
        Wait(5);
        guests[0].StatusObj.TimeLest.AddTimesBoost(99);
        guests[2].StatusObj.TimeLest.ResetTime();

        Assert.True(Serve(2));
        Assert.Empty(guests[1].ProductID);
        Assert.True(Serve(2));
        Assert.Empty(guests[0].ProductID);
        Assert.False(Serve(2));
        Assert.Single(guests[2].ProductID);
    }

    /// <summary>For a dish while others are due, patience comes back, up to all there was; not for the last one.</summary>
    [Fact]
    public void ServedDishesCalmTheGuest()
    {
        Open("2 2 3", () => GameSetting.calExtraTime = 5);
        var patience = Seat(1)[0].StatusObj.TimeLest;
        Serve(2);
        Assert.Equal(patience.times, patience.timeTemp, 0.1f);
        Wait(22);
        Assert.Equal(1, patience.MaxLike);
        var before = patience.timeTemp;
        Serve(2);
        Assert.Equal(before + 5, patience.timeTemp, 0.1f);
        Assert.Equal(2, patience.MaxLike);
        before = patience.timeTemp;
        Serve(3);
        Assert.Equal(before, patience.timeTemp, 0.1f);
    }

    /// <summary>Whoever has everything is content, though the last dish came when hardly any patience was left.</summary>
    [Fact]
    public void TheLastDishMayComeAtTheLastMoment()
    {
        Open("2", () => GameSetting.TIME_CUS = 5);
        var guest = Seat(1)[0];
        Wait(4.9f);
        Shift.Step(guest.StatusObj.TimeLest.timeTemp - 0.01f);
        Assert.True(Serve(2));
        Shift.Step(0.02f);
        Assert.Equal((CustomerPhase.Content, false), (guest.Phase, GameSetting.BrokenRules[Goals.NobodyLeaves]));
        // Nor does his order go on blinking.
        var alarm = guest.StatusObj.Node.FindAll<Picture>().Single(static picture => picture.Source.EndsWith("alarm", StringComparison.Ordinal));
        for (var tenths = 0; tenths < 10; tenths++)
        {
            Assert.False(alarm.IsActive);
            Wait(0.1f);
        }
    }

    /// <summary>Two quick hands, or the helping hand, may bring a whole order in one frame: that is one guest who was served, not one for each dish.</summary>
    [Fact]
    public void DishesThatArriveTogetherMakeOneGuestContent()
    {
        Open("2 3 1");
        var guest = Seat(1)[0];
        foreach (var dish in (int[])[2, 3, 1]) Manage.ServeCustomer(dish, default);
        Until(() => guest.Phase == CustomerPhase.Away);
        Assert.Equal((1, 3), (DataManager.GetDataAchievement().GetScoreAchiment(Achievements.ServedGuests), GameSetting.Current_Dishes));
    }

    /// <summary>From the third dish on a combo pays; after eight it begins anew, and a long wait ends it.</summary>
    [Fact]
    public void CombosPay()
    {
        Open("2 2 2, 2 2 2, 2 2 2, 2 2 2");
        Seat(4);
        int[] coins =
        [
            0, 0, Table.CoinCombo.Value.Combo3, Table.CoinCombo.Value.Combo4, Table.CoinCombo.Value.Combo5,
            Table.CoinCombo.Value.Combo6, Table.CoinCombo.Value.Combo7, Table.CoinCombo.Value.Combo8, 0,
        ];
        for (var i = 0; i < coins.Length; i++)
        {
            var before = GameSetting.Coins_Combo;
            Serve(2);
            Assert.Equal((i % 8) + 1, TopBar.instance!.ComboCount);
            Assert.Equal(coins[i], GameSetting.Coins_Combo - before);
        }
        // The day's tasks ask for the longest, achievements for each that pays.
        int[] kinds = [4, 5, 6, 18, 19, 20];
        Assert.All(kinds, static kind => Assert.Equal(1, DataManager.GetDataAchievement().GetScoreAchiment(kind)));
        Assert.Equal(1, Deeds.GetScore((int)Deed.ReachLongestCombo));
        Wait(4.9f);
        Assert.Equal(1, TopBar.instance!.ComboCount);
        Wait(0.3f);
        Assert.Equal(0, TopBar.instance!.ComboCount);
    }

    [Fact]
    public void WhatIsPaidFliesToTheGoal()
    {
        Open("2");
        Seat(1);
        Serve(2);
        var coin = App.Stage.Root.FindFirst<ItemCoinTipDW>()!.imgCoin;
        var place = coin.StagePosition;
        for (var frames = 0; frames < 300 && !coin.IsDestroyed; frames++)
        {
            place = coin.StagePosition;
            Step();
        }
        Assert.Equal(TopBar.instance!.iconCoins.StagePosition.X, place.X, 30f);
    }

    /// <summary>Of all nine guests, small or tall, also while they bend their knees for a leap of joy.</summary>
    [Fact]
    public void ACombosNumberHidesNoSmile()
    {
        Open("2", static () => GameSetting.CUS_NUM = 60);
        var smiling = new HashSet<string>();
        for (var tenths = 0; tenths < 900 && smiling.Count < 9; tenths++)
        {
            Serve(2);
            Wait(0.1f);
            foreach (var number in EffectController.Instance.ParentEffect.Children.Where(static label => label.Name == "Combo"))
            {
                var guest = Shift.Customers.Single(guest => guest.IsSeated && guest.Node.StagePosition.X == number.StagePosition.X).Node;
                var (figure, text) = (guest.FindFirst<Figure>()!, number.FindFirst<Label>()!);
                smiling.Add(figure.Name);
                Assert.True(
                    number.Y + text.Y + (0.4f * text.Look.Size) < guest.StagePosition.Y + (0.88f * figure.HeightOf("mouthHappy")),
                    figure.Name);
            }
        }
        Assert.Equal(9, smiling.Count);
    }

    /// <summary>Two likes for quick service, one after a long wait. A cupcake that comes too late brings no others to his bubble.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(21, 1)]
    [InlineData(35, 1)]
    public void GuestsLikeQuickService(float wait, int likes)
    {
        Open("2", () => GameSetting.Type_Level = Goals.Likes);
        var patience = Seat(1)[0].StatusObj.TimeLest;
        Wait(wait);
        Assert.Equal((likes == 2, true), (patience.imgLike.IsActive, patience.imgLike2.IsActive));
        patience.AddTimesBoost10();
        Serve(2);
        Wait(1);
        Assert.Equal((likes, false, false), (GameSetting.Current_Likes, patience.imgLike.IsActive, patience.imgLike2.IsActive));
    }
}
