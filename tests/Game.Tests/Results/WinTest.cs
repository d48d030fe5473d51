namespace Zestova.Game.Tests.Results;

public sealed class WinTest : ResultTest
{
    /// <summary>
    /// A level that has so many stars is won, and its key and card lie on the tiers given.
    /// Columns after those: the stars that it has then, and the key and card that the win brings.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 1, 1, 1)]
    [InlineData(0, 2, 1, 1, 0, 1)]
    [InlineData(0, 1, 2, 1, 1, 0)]
    [InlineData(1, 1, 1, 2, 0, 0)]
    [InlineData(1, 2, 1, 2, 1, 0)]
    [InlineData(1, 1, 2, 2, 0, 1)]
    [InlineData(2, 2, 1, 3, 0, 0)]
    [InlineData(2, 1, 3, 3, 0, 1)]
    [InlineData(3, 1, 3, 3, 0, 0)]
    [InlineData(3, 2, 1, 3, 0, 0)]
    public void PaysOnceWhatTheStarBrings(int stars, int keyTier, int cardTier, int starsAfter, int keys, int cards)
    {
        var level = Enumerable.Range(2, 90).First(l => ConnectDB.GetKeyLevel(l, 1) == keyTier && ConnectDB.GetCardLevel(l, 1) == cardTier);
        Choose(level, stars);
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW, GameSetting.Bonus3Star, GameSetting.RewardHardLevel) = (140, 100, 2, 1);
        var before = Balances;

        Open("UI/Gameplay/GameWin");

        Assert.Equal((before.Coins + 140, before.Gems + 3, before.Keys + keys, before.Cards + cards), Balances);
        // The total is what tells which of two saves has come further.
        Assert.Equal((starsAfter, 1), (DataManager.GetLevelStage(1, level), DataManager.m_DataCurrency.TotalStars));
        Assert.Equal(level + 1, GameData.OnGetLevel(1));
        // The day's tasks ask for all of them.
        Deed[] deeds = [Deed.WinLevel, Deed.WinThirdStar, Deed.WinKey, Deed.WinCard];
        Assert.Equal([1, starsAfter / 3, keys, cards], deeds.Select(static deed => Deeds.GetScore((int)deed)));
        Assert.Equal(1, DataManager.GetDataAchievement().GetScoreAchiment(Restaurant.Of(1)!.WinAchievement));

        // All was paid before anything was shown: what comes now only shows it.
        var paid = Balances;
        Step(6);
        GameWin.Instance!.Close();
        GameWin.Instance.Close();
        Step(1);
        Tap(MiniTopbar.Instance!.imgCoin, 2);
        Assert.Equal(paid, Balances);
        Assert.Equal(["Leave"], Shift.Heard);
        Assert.Null(ShopController.Instance);
    }

    /// <summary>Whoever has seen the coins fly often goes on with a tap; the second of two quick ones isn't meant so.</summary>
    [Theory]
    [InlineData(0.15f, false)]
    [InlineData(0.5f, true)]
    public void ATapWhileTheCoinsFlyGoesOnAtOnce(float pause, bool isHurried)
    {
        Choose(12, 0);
        GameSetting.Current_Coins = 140;
        Open("UI/Gameplay/GameWin");
        Step(4);
        var button = Buttons(Texts.Of("Win/Continue")).Single().StagePosition;
        App.Stage.Input.Tap(button);
        Step(pause);
        App.Stage.Input.Tap(button);
        Step(0.1f);
        Assert.Equal(isHurried, Shift.Heard.Contains("Leave"));
        Step(2);
        Assert.Equal(["Leave"], Shift.Heard);
    }

    /// <summary>Escape doesn't wait for it. In the end no "x2" stands beside a sum that is doubled already.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWayOnComesWhenEverythingWasCounted(bool isHurried)
    {
        Choose(12, 0);
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW, GameSetting.Coins_Combo, GameSetting.Coins_Tip, GameSetting.isDoubleCoin) =
            (140, 100, 25, 15, true);
        var win = Open("UI/Gameplay/GameWin").Node;
        Step(1);
        Assert.DoesNotContain("140", Shown(), StringComparison.Ordinal);
        if (isHurried) App.Stage.Input.Press(Key.Escape);
        else while (Buttons(Texts.Of("Win/Continue")).Single().Zoom == 0) Step(0.1f);
        Step(0.1f);
        Assert.Contains($"140 {Texts.Of("Combos")} +25 {Texts.Of("Tips")} +15", Shown(), StringComparison.Ordinal);
        Assert.Equal(0, win.FindAll<Label>().Single(static label => label.Text == "x2").Parent!.Zoom);

        string Shown() => string.Join(' ', win.FindAll<Label>().Select(static label => label.Text));
    }

    /// <summary>The video that could double it isn't the first thing to be seen.</summary>
    [Fact]
    public void WhatWasEarnedComesWithTheWindow()
    {
        Choose(12, 0);
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW) = (140, 100);
        var win = Open("UI/Gameplay/GameWin").Node;
        Step(0.8f);
        Assert.Contains(win.FindAll<Label>(), static label => label.Text == "100");
    }

    /// <summary>Stars for the game are asked for only where the answer can go somewhere, after so many wins, or never.</summary>
    [Theory]
    [InlineData("", "", 5, false)]
    [InlineData("https://example.org/zestova", "", 5, false)]
    [InlineData("https://example.org/zestova", "chef@example.org", 5, true)]
    [InlineData("https://example.org/zestova", "chef@example.org", 0, false)]
    public void AsksForStarsWhereSomebodyHearsTheAnswer(string store, string mail, int every, bool isAsked)
    {
        Choose(12, 0);
        DataUtils.SetString("StorePage", store);
        GameConstan.MailSupport = mail;
        (GameSetting._showRate, GameSetting.Rate_Num) = (4, every);
        Open("UI/Gameplay/GameWin");
        Step(6);
        GameWin.Instance!.Close();
        Step(3);
        Assert.Equal((isAsked, !isAsked), (App.Stage.Root.FindFirst<RateScript>() is not null, Shift.Heard.Contains("Leave")));
    }

    /// <summary>Ten levels of each round are bonus levels, and the last ones of the world. They bring no coins.</summary>
    [Theory]
    [InlineData(1, 31, 32)]
    [InlineData(1, 40, 61)]
    [InlineData(1, 999, 31)]
    [InlineData(2, 90, 111)]
    [InlineData(2, 999, 21)]
    public void ABonusLevelLeadsToTheNextOneOfItsRound(int world, int level, int next)
    {
        level = Math.Min(level, GameData.TotalLevels(world));
        (GameSetting.IDWorldMap, GameSetting.Num_Levels, GameSetting.IsBonusLevel) = (world, level, true);
        DataManager.SetNewLevelStage(world, level, 3);
        DataUtils.SetInt(PlayerPrefKey.BonusLevelWorld(world), level);
        GameSetting.Current_Coins = 100;
        var coins = GameConstan.GetCoin();
        Assert.Equal(0, WinResult.Pay().Coins);
        Assert.Equal((next, coins), (DataUtils.GetInt(PlayerPrefKey.BonusLevelWorld(world)), GameConstan.GetCoin()));
    }

    /// <summary>An extra shift is played in a level that had all of them before. The map draws another one after it.</summary>
    [Theory]
    [InlineData(2, false, true)]
    [InlineData(3, true, false)]
    public void OnlyAWonStarIsCelebrated(int stars, bool isExtra, bool isWon)
    {
        Choose(12, stars);
        GameSetting.isPlayLevelExtra = isExtra;
        ManageLevelExtras._idlevelExtraRes[1] = 12;
        // Over the shift, and on the map.
        Assert.Equal((isWon, isWon), (WinResult.Pay().HasStar, GameSetting.isEffect3star));
        Assert.Equal(isWon ? 1 : 0, DataManager.m_DataCurrency.TotalStars);
        Assert.Equal(isExtra, ManageLevelExtras._idlevelExtraRes.Count == 0);
    }

    [Fact]
    public void TheLastLevelOpensNoOther()
    {
        Choose(GameData.TotalLevels(1), 0);
        Open("UI/Gameplay/GameWin");
        Assert.Equal(GameData.TotalLevels(1), GameData.OnGetLevel(1));
    }

    /// <summary>Columns: newest level, whether the coins were doubled already, videos watched today, minutes since the last; the video's coins.</summary>
    [Theory]
    [InlineData(20, false, 0, 999, 100)]
    [InlineData(10, false, 0, 999, 0)]
    [InlineData(20, true, 0, 999, 0)]
    [InlineData(20, false, 99, 999, 0)]
    [InlineData(20, false, 1, 9, 0)]
    [InlineData(20, false, 1, 11, 100)]
    public void AVideoPaysTheDishesOnceMore(int newest, bool isDoubled, int watched, int minutes, int coins)
    {
        Choose(5, 0);
        DataManager.GetDataWorld(1).UnlockState = newest;
        GameSetting.isDoubleCoin = isDoubled;
        DataUtils.SetInt(PlayerPrefKey.ADS_GAMEWIN, watched);
        DataUtils.SetString(PlayerPrefKey.ADS_GAMEWIN_TIME, GameSetting.ConvertTimeToString(App.Clock.Now.AddMinutes(-minutes)));
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW) = (140, 100);
        Open("UI/Gameplay/GameWin");
        var before = Balances.Coins;
        Step(5);
        Buttons("+100").FirstOrDefault()?.Tap();
        Step(4);
        Assert.Equal((before + coins, 140 + coins), (Balances.Coins, OnItsWay.Of(REWARD_TYPE.Coins)));
        Assert.Empty(Buttons("+100"));
        GameWin.Instance!.Close();
        Assert.Contains(GameWin.Instance.Node.FindAll<Label>(), label => label.Text == $"{140 + coins}");
    }

    [Fact]
    public void ARestaurantWithAllItsStarsPaysOnce()
    {
        for (var level = 1; level <= 14; level++) DataManager.SetLevelStage(1, level, 3);
        Choose(15, 2);
        Assert.Equal(0, FullStar.Due);
        Open("UI/Gameplay/GameWin");
        Assert.Equal(1, FullStar.Due);

        var gems = Balances.Gems;
        Open("Prefabs/FullStar").Close();
        Assert.Equal(gems + Table.RewardAllStar.Value.Gem, Balances.Gems);
        Assert.Equal(0, FullStar.Due);
        Assert.NotNull(BoxReward2020.Instance);
    }

    [Fact]
    public void FeaturesPayAndShowWhatTheyAddInTheSameStep()
    {
        Choose(12, 0);
        EventDispatcher.Instance.AddListener(EventName.WinLevel, static (_, result) =>
        {
            Rewards.Grant(REWARD_TYPE.Cupcake, 2, "");
            ((WinResult)result!).More.Add(("ui/icons/boost_10", 2));
        });
        Open("UI/Gameplay/GameWin");
        Assert.Equal(2, DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST10));
        Assert.Contains(GameWin.Instance!.Node.FindAll<Picture>(), static picture => picture.Source == "ui/icons/boost_10");
        // Beside the coins, not over them.
        Step(1);
        var cards = GameWin.Instance.Node.FindAll<Picture>().Where(static picture => picture.Source == "ui/card").ToArray();
        Assert.True(cards[1].StagePosition.X - cards[0].StagePosition.X > (cards[0].Width + cards[1].Width) / 2);
    }
}
