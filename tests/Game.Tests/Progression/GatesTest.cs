namespace Zestova.Game.Tests.Progression;

public sealed class GatesTest : GameTest
{
    // Gate by gate, as the player meets them: the restaurant that opens, 0 for a sight.
    [Theory]
    [InlineData(1, 16, new[] { 2, 0, 3, 0, 0, 4, 0, 0 })]
    [InlineData(2, 11, new[] { 0, 0, 6, 0, 0, 7, 0, 0, 8, 0, 0, 0 })]
    public void LeadThroughTheWholeWorld(int world, int level, int[] restaurants)
    {
        GameSetting.IDWorldMap = world;
        var store = DataManager.GetDataWorld(world);
        store.UnlockState = 1;
        if (world == 2) Assert.NotNull(Gates.Open(Gates.Due(2)!));
        var opened = new List<int>();
        for (; Gates.Next(world) is not null; level += 10)
        {
            Assert.Equal(level, store.KeyUnlock);
            Assert.Null(Gates.Due(world));
            store.UnlockState = level;
            store.TotalKeys = level - 2;
            Assert.Null(Gates.Due(world));
            // A gift may bring more keys than the gate asks for; none is taken away.
            store.TotalKeys = level + 2;
            var due = Gates.Due(world)!;
            opened.Add(due.Restaurant);
            Assert.NotNull(Gates.Open(due));
            Assert.Null(Gates.Open(due));
            Assert.Equal(level + 2, store.TotalKeys);
        }
        Assert.Equal(GameData.TotalLevels(world), store.KeyUnlock);
        Assert.Equal(restaurants, opened.Take(restaurants.Length));
        // Tasks of the day ask for them. The second world's first restaurant has opened before.
        Assert.Equal(
            (opened.Count(static restaurant => restaurant > 0) + world - 1, opened.Count + world - 1),
            (Deeds.GetScore((int)Deed.OpenRestaurant), Deeds.GetScore((int)Deed.OpenPlace)));
        // A save that has lost its marks still knows how far the gate has moved.
        foreach (var restaurant in Restaurant.In(world)) DataManager.GetDataRes(restaurant.Number).UnlockRes = "";
        Assert.All(Restaurant.In(world), static restaurant => Assert.True(Gates.IsOpen(restaurant.Number)));
    }

    [Fact]
    public void AMissingKeyIsFoundInEveryLevelBeforeTheGate()
    {
        GameSetting.IDWorldMap = 1;
        var store = DataManager.GetDataWorld(1);
        store.UnlockState = 16;
        for (var level = 1; level <= 15; level++) DataManager.SetLevelStage(1, level, level == 3 ? ConnectDB.GetKeyLevel(3, 1) - 1 : 3);
        store.TotalKeys = 14;
        Assert.Equal(3, NextJob.Find());
    }

    /// <summary>Columns: the level that was chosen last, and where "find" leads from there; 0 for the world's last level.</summary>
    [Theory]
    [InlineData(80, 40)]
    [InlineData(30, 40)]
    [InlineData(0, 0)]
    public void InACompleteWorldMissingStarsBeforeTheChosenLevelComeFirst(int chosen, int expected)
    {
        (GameSetting.IDWorldMap, GameSetting.Num_Levels) = (1, chosen);
        var store = DataManager.GetDataWorld(1);
        var last = GameData.TotalLevels(1);
        store.UnlockState = store.KeyUnlock = store.TotalKeys = last;
        for (var level = 1; level <= last; level++) DataManager.SetLevelStage(1, level, level == 40 || level == last ? 2 : 3);
        Assert.Equal(expected > 0 ? expected : last, NextJob.Find());
    }

    [Theory]
    [InlineData(4, 500, 30, "4 Gems, 500 Coins, 30 HeartIntiny")]
    [InlineData(0, 500, 0, "500 Coins")]
    public void ANewRestaurantPaysWhatItsRowSays(int gems, int coins, int minutes, string expected)
    {
        var row = Table.RewardRest[3];
        (row.RewardGems, row.RewardCoins, row.RewardIH) = (gems, coins, minutes);
        Assert.Equal(expected, string.Join(", ", Gates.RewardsOf(Gates.Of(3)!)!.Select(static prize => $"{prize.Amount} {prize.Kind}")));
    }
}
