namespace Zestova.Game.Tests.Tables;

/// <summary>The game begins with the tables that it has brought along, and with newer ones that were downloaded.</summary>
public sealed class NewerTablesTest : GameTest
{
    private readonly List<string> log = [];

    public NewerTablesTest()
    {
        // Another test may have said the same already.
        Log.Forget();
        Log.Output = log.Add;
    }

    [Fact]
    public void TheStartFindsAllItsTables()
    {
        ConnectDB.LoadDataGame();

        Assert.Empty(log);
        Assert.Equal((true, false, 3), (GameSetting.ShowHandButton, GameSetting.isUserTest, GameSetting.AB_Test_Lv_Ads));
    }

    /// <summary>Whoever runs the game's servers changes them without a new version of the game.</summary>
    [Fact]
    public void EachSettingOfATableGoesWhereItBelongs()
    {
        StartWithDownloads();
        Download("RateAds", """{ "Rate_Num": 1, "Ads_Num": 2, "Ads_On": 3, "Ads_Gamewin": 4, "SP_Num": 5, "SP_On": 6, "TimeLoadAds": 7.5 }""");
        ConnectDB.LoadRateAds();
        Assert.Equal((1, 2, 3, 4), (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.Ads_On, GameSetting.State_AdsWin));
        Assert.Equal((5, 6, 7.5f), (GameSetting.SP_Num, GameSetting.SP_On, GameSetting.TimeCallAds));

        Download("Version", """{ "Version": "1", "State": "2", "ForceUpdate": "3", "Title": "4", "Content": "5", "GemX": 6 }""");
        ConnectDB.LoadInfoVersion();
        Assert.Equal(("1", "2", "3"), (GameSetting.strVersion, GameSetting.strState, GameSetting.strForce));
        Assert.Equal(("4", "5", 6), (GameSetting.strTitle, GameSetting.strContent, GameSetting.ratioGemUpdate));

        Download("TestButton", $$"""{ "{{Device.Id}}": { "State": 8, "LevelUnlock": 9 } }""");
        ConnectDB.LoadInfoTestButton();
        Assert.Equal((true, 8, 9), (GameSetting.isUserTest, GameSetting.StateTestButton, GameSetting.levelUlockTestbutton));

        Download("HandController", """{ "OpenHand": 0 }""");
        ConnectDB.LoadHandController();
        Assert.False(GameSetting.ShowHandButton);

        Download("ControllModeCus", """{ "StateMoveCus": 1 }""");
        ConnectDB.LoadControMoveCus();
        Assert.Equal(ModeMove.MOVE_OUTDOOR, GameSetting._modeMoveCus);

        Download("Language", """{ "Czech": 1 }""");
        ConnectDB.LoadCoutryLanguage();
        Assert.Equal(["Czech"], GameSetting.Languages.Keys);
    }

    [Fact]
    public void ADownloadedTableCountsForItsVersionOfTheGameOnly()
    {
        var (videos, combo) = (Table.Ads.Value.VideoAds, Table.CoinCombo.Value.Combo8);
        // Written by hand, in an editor that puts a mark before the text.
        Download("Ads", "\uFEFF" + """{ "videoads": 77, "new column": [{ "a": 1 }], /* for ever */ "BtnAdsmap": 78, }""");

        Fresh.Start(Folder, Time);
        Table.Ads.Load();
        Assert.Equal(videos, Table.Ads.Value.VideoAds);

        UseDownloads();
        Table.Ads.Load();
        Table.CoinCombo.Load();
        Assert.Equal((77, 78, combo), (Table.Ads.Value.VideoAds, Table.Ads.Value.BtnAdsmap, Table.CoinCombo.Value.Combo8));
    }

    [Fact]
    public void ATableThatAnotherProgramHoldsIsThePackagedOne()
    {
        var packaged = Table.Ads.Value.VideoAds;
        Download("Ads", """{ "videoads": 77 }""");
        StartWithDownloads();
        using (File.Open(Path.Combine(Folder, "Database", "Ads.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Equal(packaged, Table.Ads.Value.VideoAds);
        }
    }

    /// <summary>Whoever looks after the tables has made a slip: nobody's game may fail to start.</summary>
    [Theory]
    [InlineData("{ broken")]
    [InlineData("[]")]
    [InlineData("""{ "3": { "Gems2": 77.5 } }""")]
    [InlineData("""{ "3": { "Gems2": "77" } }""")]
    [InlineData("""{ "3": { "Gems2": 77 }, "third": {} }""")]
    [InlineData("""{ "3": { "Gems2": 77 }, "99999999999": {} }""")]
    public void ATableThatCantBeReadIsThePackagedOne(string text)
    {
        var packaged = Table.Shop[3].Gems2;
        StartWithDownloads();
        Download("Shop", text);
        Assert.Equal(packaged, Table.Shop[3].Gems2);
    }

    /// <summary>
    /// Whoever signs out begins anew in the same program.
    /// What has been downloaded by then counts as a whole, also where the former table was in use.
    /// </summary>
    [Fact]
    public void TheNextStartReadsAllNewerTables()
    {
        Fresh.Start(Folder, Time);
        Read();
        UseDownloads();
        Download("Food", """{ "1": { "Food2": 77 } }""");
        Download("ControlKey_1", """{ "1": { "Key": 1, "Card": 77 } }""");
        Download("Upgrade1", """{ "2": [{ "Price": 77 }] }""");
        Download("StorePrices", """{ "gems": 77 }""");
        Download("Achievement", """{ "1": { "Level1": 77 } }""");
        Download("DailyTask", """{ "1": [{ "Goal": 77 }] }""");
        Download("ExchanceCoinShop", """[{ "ID": 6, "MaxValue": 77, "CoinPrice": 9 }]""");
        Download("FeaturePack", """{ "1": { "LevelUnlock": 77 } }""");
        Download("FirstPurchaseEvent", """[{ "Type": 14, "Quantity": 77 }]""");
        Download("AdsIntertitialReward", """{ "UpgradeCoin": 77 }""");
        Download("RewardWatchVideo", """{ "1": { "Coins": 77 } }""");
        Assert.Equal(Enumerable.Repeat(77, 11), Read());

        static int[] Read()
        {
            ConnectDB.LoadDataGame();
            ConnectDB.LoadUnlockFood(1);
            return
            [
                GameSetting.UnlockFood[2], ConnectDB.GetCardLevel(1, 1), ConnectDB.UpgradeRow(1, 2, 1)!.Price,
                (int)Table.StorePrices.Value.GetValueOrDefault("gems"), Table.Achievement.Value[1].Level1, GameSetting.lstTaskAllGroup[1][0].Goal,
                Table.ExchanceCoinShop.Value[0].MaxValue, Table.FeaturePack.Value[1].LevelUnlock,
                Table.FirstPurchaseEvent.Value[0].Quantity, Table.AdsIntertitialReward.Value.UpgradeCoin, ConnectDB.MapVideo.Coins,
            ];
        }
    }

    /// <summary>
    /// Newer tables with slips in them: packs were sold that held nothing, boosters cost nothing, levels couldn't be played, the garden stayed
    /// shut, a gift opened without end, teams were full, a new restaurant and a day of the login bonus paid nothing, and music was at its loudest.
    /// </summary>
    [Fact]
    public void WhatNewerTablesLackIsAsTheGameHasBroughtItAlong()
    {
        Fresh.Start(Folder, Time);
        var before = Read();
        StartWithDownloads();
        Download(
            "Shop",
            """{ "2": { "Coins2": 9, "Gems2": 60 }, "3": { "Gems": 100 }, "7": { "IDBoost": "3;5" }, "8": { "Coins2": 77, "IDBoost": "1" },"""
            + """ "9": { "ID": 9 }, "15": { "IH": 30 }, "20": { "ID": 20 } }""");
        foreach (var table in (string[])
            [
                "HandController", "Food", "MissionBig", "StorePrices", "FeaturePack",
                "RewardRest", "DailyBonus", "DailyTaskGif", "CustomerAds",
            ])
        {
            Download(table, "{}");
        }
        foreach (var table in (string[])
            [
                "GiftboxLandmark", "ProcessMission", "ProcessMissionBig", "FirstPurchaseEvent", "ExchanceCoinShop", "SeasonPass_LastGift",
            ])
        {
            Download(table, "[]");
        }
        Download("VolumeMusic", """[{ "Volume": 5 }]""");
        Download("Bundle", """{ "1": { "AllBoost": 2 } }""");
        Download("StarterKit", """{ "1": { "ID": 1 } }""");
        Download("KeysIAPGem", """{ "1": {} }""");
        Download("Mission", """{ "1": { "ID": 1 } }""");
        Download("BoostShop", """{ "1": { "PriceBoost": 5 } }""");
        Download("SpinWheel", """{ "1": { "FreeSpin": 9 } }""");
        Download("GiftDaily", """{ "1": { "Reward": 15, "Quantity": 9 } }""");
        Download("GiftWeekly", """{ "1": { "Reward": "[14]", "Quantity": "[9]", "GemBuy": 9 } }""");
        Download("CreateTeam", """{ "GemCreate": 9 }""");
        Download("WelcomeBack", """[{ "Quantity": 500 }]""");
        Download("ControlKey_1", """{ "9": { "Card": 3 }, "10": { "Key": 4 } }""");
        foreach (var table in (string[])["Cus_Order11", "Upgrade1"]) Download(table, """{ "2": [] }""");
        Download("GamePlay11", """{ "2": { "Goal": 9, "TimeWait": 9 }, "3": { "CusNum": 9, "Goal": 9 } }""");
        Download("SeasonPass", """{ "0": { "TypeRewardBuy": "14;15" } }""");
        Download("FoodFest", """{ "TypeReward2": "14;15" }""");
        Download("CompleteWorld", """{ "3": { "Prizes": 1 } }""");
        Download("GemRestConvert", """{ "1": {} }""");
        // So many coins would be taken as gems.
        Download("DailyTaskRefresh", """{ "1": { "Typeprice": 14, "Numprice": 300 } }""");
        Assert.Equal(before, Read());
        // A price alone would be paid for nothing.
        Download("SpinWheel", """{ "1": { "GemToSpin": 9 } }""");
        foreach (var table in (string[])["GiftDaily", "GiftWeekly"]) Download(table, """{ "1": { "GemBuy": 9 } }""");
        // And without a price all the rest would be free.
        Download("CreateTeam", """{ "Member": 99 }""");
        Download("Mission", """{ "1": { "ID": 1, "Card": 9 } }""");
        Download("ExchanceCoinShop", """[{ "ID": 6, "MaxValue": 9 }]""");
        Download("DailyTaskRefresh", """{ "1": { "Typeprice": 15, "NumAds": 9 } }""");
        Assert.Equal(before, Read());
        Assert.Equal((77, 0), (Table.Shop[8].Coins2, Table.Shop[20].Gems));
        Assert.Equal([(REWARD_TYPE.HeartIntiny, 30)], Packs.Helper.Prizes);
        Assert.Equal([(REWARD_TYPE.Gems, 60)], Packs.Gems[1].Prizes);
        Assert.Contains("The table \"Shop\" says nothing of use in row 7", log);
        Assert.Contains("A newer table \"VolumeMusic\" lacks something and isn't used", log);

        static object[] Read()
        {
            ConnectDB.LoadDataGame();
            ConnectDB.LoadUnlockFood(1);
            GameSetting.IDRestaurant = 1;
            return
            [
                Table.Shop[1].Gems2, Table.Shop[3].Gems2, Table.Shop[7].Coins2,
                Table.Shop[7].Boosters.Count, Table.Shop[9].Coins2, Table.Bundle[1].Gem, Table.StarterKit[1].Gem,
                Table.GiftboxLandmark.Value.Count, GameSetting.VolumeMap, GameSetting.ShowHandButton,
                Table.BoostShop[1].PriceBoost, GameSetting.priceBuyHeart,
                ConnectDB.LoadInfoGameplay(3, 1), GameSetting.TIME_CUS, ConnectDB.LoadInfoGameplay(2, 1), GameSetting.GOAL,
                ConnectDB.LoadCusNum("Cus_Order11", 2), GameSetting.Max_Cus, ConnectDB.UpgradeRow(1, 2, 2)?.Price ?? 0, GameSetting.UnlockFood[2],
                new AreaState(1).Open.Count, new AreaState(1).Big?.Row.CountNeed ?? 0, ConnectDB.RewardWorld(1).Length,
                Table.StorePrices.Value.Count, GameConstan.IAP_GEM_PACK1, ConnectDB.GetGemRestConvert(1),
                Table.FirstPurchaseEvent.Value.Count, Table.ExchanceCoinShop.Value.Count,
                Table.SeasonPass.Value.Count, Table.SeasonPass_LastGift.Value.Count, Table.FoodFest.Value.Point1,
                ConnectDB.GetKeyLevel(9, 1), ConnectDB.GetCardLevel(9, 1), ConnectDB.GetKeyLevel(10, 1), Table.FeaturePack.Value.Count,
                Gates.RewardsOf(Gates.Of(2)!) is null, Gates.RewardsOf(Gates.Of(3)!)?.Count() ?? 0,
                LoginBonus.PrizesOf(7).Length, DailyTasks.PrizesOf(2).Length, LuckyWheel.FreeLeft, Table.CustomerAds[1].Coins,
                new AreaState(1).Price(1).Card, GiftBox.Daily.Gems, GiftBox.Weekly.Gems, Table.CreateTeam.Value.Member, Table.WelcomeBack.Value.Count,
                TaskSwap.Gems,
            ];
        }
    }
}
