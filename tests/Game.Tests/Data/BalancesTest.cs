namespace Zestova.Game.Tests.Data;

public sealed class BalancesTest : GameTest
{
    private readonly List<object?> raised = [];

    public BalancesTest()
    {
        GameSetting.IDWorldMap = 1;
        _ = GameConstan.GetCoin() + GameConstan.GetHeart();
        EventDispatcher.Instance.AddListener(EventName.UpdateUI, (_, data) => raised.Add(data));
        DataSyncUtils.ClearSyncDatas();
    }

    /// <summary>Bus, log and change record hear of each change once.</summary>
    [Theory]
    [InlineData("Coin_map1", 50, "world1_i", "map_coin", 250)]
    [InlineData("Coin_map1", -30, "world1_i", "map_coin", 170)]
    [InlineData("Gem", 12, "cr_i", "pg", 12)]
    public void EachChangeIsToldOnce(string currency, int number, string category, string key, int balance)
    {
        if (currency == "Gem") GameConstan.AddGem("why", "where", "", number);
        else GameConstan.AddCoin("why", "where", "", number);
        Assert.Equal([true], raised);
        Assert.Equal(balance, DataSyncUtils.dictDataSync[category].Changed[key]);
        var line = Assert.Single(LocalTrace.Recent, line => line.Name == "resource");
        Assert.Equal((currency, (long)Math.Abs(number), number > 0 ? FlowType.Source : FlowType.Sink), (line["currency"], line["amount"], line["flowType"]));
        Assert.Equal(number, Assert.Single(LocalTrace.Recent, line => line.Kind == "event")["value_change_new"]);
    }

    /// <summary>Daily tasks ask for gems that come and for gems that go, an achievement for those that come.</summary>
    [Fact]
    public void GemsCountWhenTheyComeAndWhenTheyGo()
    {
        AddGems(10);
        AddGems(2);
        AddGems(-5);
        Assert.Equal((7, 12, 5), (GameConstan.GetGem(), Deeds.GetScore((int)Deed.GetGems), Deeds.GetScore((int)Deed.SpendGems)));
        Assert.Equal(12, DataManager.GetDataAchievement().GetScoreAchiment(DataAchievement.Gems));
        // Nobody owes any.
        AddGems(-8);
        Assert.Equal(0, GameConstan.GetGem());
    }

    [Fact]
    public void LivesAreToldOnceToo()
    {
        GameConstan.AddHeart(-1, "lost");
        Assert.Equal([true], raised);
        Assert.Equal("Heart", Assert.Single(LocalTrace.Recent, line => line.Name == "resource")["currency"]);
    }

    [Theory]
    [InlineData(REWARD_TYPE.HeartIntiny, 30, 30)]
    [InlineData(REWARD_TYPE.CookDouble, 2, 2)]
    [InlineData(REWARD_TYPE.HelpingHand, 3, 3)]
    [InlineData(REWARD_TYPE.Heart, 2, 2)] // the maximum rises to 8
    [InlineData(REWARD_TYPE.Heart, 20, 3)]
    [InlineData(REWARD_TYPE.Coins, 500, 500)]
    [InlineData(REWARD_TYPE.Gems, 5, 5)]
    [InlineData(REWARD_TYPE.Card, 4, 4)]
    [InlineData(REWARD_TYPE.Avar_puppy_2, 1, 1)]
    [InlineData(REWARD_TYPE.NoAds, 1, 1)]
    [InlineData(REWARD_TYPE.keys, 5, 0)]
    [InlineData(REWARD_TYPE.Medal, 5, 0)]
    [InlineData(REWARD_TYPE.Coins, 0, 0)]
    [InlineData(REWARD_TYPE.Coins, -5, 0)]
    public void ARewardSaysWhatWasReallyPaid(REWARD_TYPE kind, int amount, int paid)
    {
        var before = Owned();
        Assert.Equal(paid, Rewards.Grant(kind, amount, "test"));
        Assert.Equal(paid, Owned() - before);
    }

    /// <summary>Only its coins and keys are that world's own.</summary>
    [Fact]
    public void AnotherWorldsRewardIsPaidThere()
    {
        var (first, second) = (GameConstan.GetCoin(1), GameConstan.GetCoin(2));
        // Nobody can be paid a medal.
        var paid = Rewards.Grant([(REWARD_TYPE.Coins, 500), (REWARD_TYPE.Medal, 3), (REWARD_TYPE.keys, 2), (REWARD_TYPE.Gems, 7)], "test", world: 2);

        Assert.Equal([new(REWARD_TYPE.Coins, 500) { World = 2 }, new(REWARD_TYPE.keys, 2) { World = 2 }, new(REWARD_TYPE.Gems, 7)], paid);
        Assert.Equal((first, second + 500), (GameConstan.GetCoin(1), GameConstan.GetCoin(2)));
        Assert.Equal((0, 2, 7), (DataManager.GetWorldMapKeys(1), DataManager.GetWorldMapKeys(2), GameConstan.GetGem()));
        Assert.Equal([true, true, false], paid.Select(static prize => prize.IsOfAnotherWorld));
        GameSetting.IDWorldMap = 2;
        Assert.DoesNotContain(paid, static prize => prize.IsOfAnotherWorld);
    }

    [Fact]
    public void InTheLogTheSecondWorldsLevelsFollowThoseOfTheFirst()
    {
        GameSetting.IDWorldMap = 2;
        GameData.OnSetLevelUnlock(2, 3);
        AddCoins(1);
        Assert.Equal(GameData.TotalLevels(1) + 3, LocalTrace.Recent.Last(static line => line.Name == "resource")["level"]);
    }

    /// <summary>Frames, pictures and stickers can be won one by one.</summary>
    [Fact]
    public void WhoeverWinsSomethingToWearHasThatAndNothingElse()
    {
        string[] won = [];
        for (var kind = REWARD_TYPE.Frame_puppy; kind <= REWARD_TYPE.Emoji_puppy_3; kind++)
        {
            Rewards.Grant(kind, 1, "test");
            won = [.. won, $"{kind}"];
            var owned = typeof(DataCurrency).GetProperties().Where(static thing => thing.GetValue(DataManager.m_DataCurrency) is "owned");
            // Avar_puppy_1 is kept as Avartar_puppy_1.
            Assert.Equal(won, owned.Select(static thing => thing.Name.Replace("Avartar", "Avar", StringComparison.Ordinal)));
        }
    }

    [Theory]
    [InlineData(REWARD_TYPE.Avar_puppy_1, 4)]
    [InlineData(REWARD_TYPE.Avar_puppy_2, 5)]
    [InlineData(REWARD_TYPE.Avar_puppy_3, 6)]
    public void APictureThatWasWonCanBeWorn(REWARD_TYPE won, int picture)
    {
        Rewards.Grant(won, 1, "test");
        Assert.Equal([1, 2, 3, picture], Enumerable.Range(1, 6).Where(GameSetting.OwnsAvatar));
    }

    /// <summary>A number that only boosters know would soon be given to another reward, too.</summary>
    [Fact]
    public void EveryBoosterIsAReward() => Assert.DoesNotContain(Booster.Numbers, static number => !Enum.IsDefined((REWARD_TYPE)number));

    // Each reward raises this by its amount.
    private static int Owned()
    {
        var currency = DataManager.m_DataCurrency;
        return GameConstan.GetCoin() + currency.Gems + currency.TotalCard + currency.TotalBoost() + Math.Min(GameConstan.GetHeart(), 8)
            + DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART) + DataManager.GetWorldMapKeys(1)
            + (currency.Avartar_puppy_2 == "owned" ? 1 : 0) + (currency.IsFreeOfAds ? 1 : 0);
    }
}
