using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zestova.Game.Tests.Tables;

public sealed class ConnectDBTest : GameTest
{
    private static readonly JsonSerializerOptions fields = new() { IncludeFields = true };

    private readonly List<string> log = [];

    public ConnectDBTest()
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

    [Fact]
    public void LivesAndBoostersCostAndDoWhatTheirRowsSay()
    {
        foreach (var row in Table.BoostShop.Value.Values) (row.PriceBoost, row.Infor) = (100 + row.ID, row.ID);
        Assert.Equal((113, 6, 11), (GameSetting.priceBuyHeart, GameSetting.valueBoost_6, GameSetting.valueBoost_11));
        // Whoever buys several at once saves something.
        Assert.Equal(17, new TableBoostShop { PriceBoost = 7, Quantity = 3, BonusX3 = 4 }.PackPrice);
    }

    [Fact]
    public void EachKitchenHasItsOwnItemsAndPrices()
    {
        for (var restaurant = 1; restaurant <= 8; restaurant++)
        {
            foreach (var (item, rows) in Table.Upgrade(restaurant).Value)
            {
                for (var level = 1; level <= rows.Count; level++) Assert.Same(rows[level - 1], ConnectDB.UpgradeRow(restaurant, item, level));
                // Beyond its levels an item is as at the nearest one.
                Assert.Same(rows[0], ConnectDB.UpgradeRow(restaurant, item, 0));
                Assert.Same(rows[^1], ConnectDB.UpgradeRow(restaurant, item, rows.Count + 1));
            }
            Table.GemRestConvert[restaurant].Value = restaurant;
            Assert.Equal(restaurant, ConnectDB.GetGemRestConvert(restaurant));
        }
    }

    [Fact]
    public void EachWorldHasItsOwnKeysAndCards()
    {
        Table.ControlKey_1.Value[5] = new TableControlKey { Key = 1, Card = 2 };
        Table.ControlKey_2.Value[5] = new TableControlKey { Key = 2, Card = 3 };
        Assert.Equal((1, 2), (ConnectDB.GetKeyLevel(5, 1), ConnectDB.GetCardLevel(5, 1)));
        Assert.Equal((2, 3), (ConnectDB.GetKeyLevel(5, 2), ConnectDB.GetCardLevel(5, 2)));
    }

    [Fact]
    public void EveryPlayerCanBuildTheWholeGardenAnew()
    {
        // The one before him on this computer has built everything.
        for (var area = 1; area <= 2; area++)
        {
            foreach (var thing in ConnectDB.FirstMissionProgress(area)) thing.Builted = true;
            foreach (var gift in ConnectDB.FirstBigMissionProgress(area)) gift.Rewarded = true;
        }
        // What newer tables have added may lack a row here.
        Table.ProcessMission.Value.RemoveAt(3);
        Table.ProcessMissionBig2.Value.RemoveAt(Table.ProcessMissionBig2.Value.Count - 1);
        for (var area = 1; area <= 2; area++)
        {
            var things = ConnectDB.FirstMissionProgress(area);
            Assert.Equal(
                ConnectDB.Missions(area).Values.Select(static thing => (thing.ID, thing.Phase)),
                things.Select(static thing => (thing.ID, thing.Phase)).Order());
            Assert.DoesNotContain(things, static thing => thing.Builted);
            var gifts = ConnectDB.FirstBigMissionProgress(area);
            Assert.Equal(ConnectDB.BigMissions(area).Values.Select(static gift => gift.Level), gifts.Select(static gift => gift.Level));
            Assert.DoesNotContain(gifts, static gift => gift.Rewarded);
        }
    }

    [Fact]
    public void ALevelIsPlayedAsItsRowSaysAndWithoutARowNothingIsLeftOfTheOneBefore()
    {
        var row = new TableGameplay
        {
            Mode = 1, Type = 2, Codition = 3, CusNum = 4, Goal = 5, TimeWait = 6, TimeInit = 7, TimeCombo = 8, ExtraTime = 9, RewardGem = 10, Boost = 11,
        };
        Assert.True(ConnectDB.SetDataGameplay(new() { [7] = row }, 7));
        IsPlayed(row);
        Assert.False(ConnectDB.SetDataGameplay(new() { [7] = row }, 8));
        IsPlayed(new TableGameplay());

        static void IsPlayed(TableGameplay row)
        {
            Assert.Equal((row.Mode, row.Type, row.Codition), (GameSetting.Mode_Level, GameSetting.Type_Level, GameSetting.Condition_Level));
            Assert.Equal((row.CusNum, row.CusNum, row.Goal), (GameSetting.CUS_NUM, GameSetting.CacheTarget, GameSetting.GOAL));
            Assert.Equal((row.TimeWait, row.TimeInit, row.TimeCombo), (GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer, GameSetting.Time_Combo));
            Assert.Equal((row.ExtraTime, row.ExtraTime), (GameSetting.extraTime, GameSetting.calExtraTime));
            Assert.Equal((row.RewardGem, row.Boost), (GameSetting.Bonus3Star, GameSetting.Recommend_Boost));
        }
    }

    [Theory]
    [InlineData(0, 0, false, false)]
    [InlineData(1, 1, true, false)]
    [InlineData(1, 2, false, true)]
    public void AHardLevelPaysAGemAndASuperHardOneTwo(int flag, int gems, bool isHard, bool isSuperHard)
    {
        ConnectDB.SetDataGameplay(new() { [7] = new TableGameplay { FlagHard = flag, GemRewardHard = gems } }, 7);
        Assert.Equal((isHard, isSuperHard, gems), (GameSetting.isHardLevel, GameSetting.isSuperHard, GameSetting.RewardHardLevel));
    }

    [Fact]
    public void EachStarOfALevelMayAskForSomethingElse()
    {
        Table.GamePlay(1, 3).Value[15].Type = Goals.Likes;
        Assert.Equal((LEVEL_TYPE.LIKE, LEVEL_TYPE.NONE), (ConnectDB.GoalOf(1, 15, 3), ConnectDB.GoalOf(1, 999, 3)));
    }

    [Fact]
    public void GuestsOrderWhatTheTableOfTheirLevelSays()
    {
        Assert.True(ConnectDB.LoadCusNum("Cus_Order23", 25));
        Assert.Equal(
            Table.CusOrder(2, 3)[25].Select(static order => (order.IdFood1, order.IdFood2, order.IdFood3)),
            GameSetting._infoCusLevel.Values.Select(static guest => (guest.IDFood1, guest.IDFood2, guest.IDFood3)));
        Assert.True(GameSetting.Max_Cus > 1);
        // This level belongs to another restaurant.
        Assert.False(ConnectDB.LoadCusNum("Cus_Order11", 16));
        Assert.Equal(0, GameSetting.Max_Cus);
    }

    [Fact]
    public void EachKitchenIsAsLoudAsTheTableSays()
    {
        StartWithDownloads();
        Download("VolumeMusic", $"[{string.Join(',', Enumerable.Range(0, 10).Select(static row => $$"""{ "Volume": {{row}} }"""))}]");
        ConnectDB.LoadVolumeMusic();
        Assert.Equal(
            [0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f],
            [
                GameSetting.VolumeMap, GameSetting.VolumeRes1, GameSetting.VolumeRes2, GameSetting.VolumeRes3, GameSetting.VolumeUpgrade,
                GameSetting.VolumeRes4, GameSetting.VolumeRes5, GameSetting.VolumeRes6, GameSetting.VolumeRes7, GameSetting.VolumeRes8,
            ]);
    }

    /// <summary>With that of another one it would be fetched again at every start.</summary>
    [Fact]
    public void EachRestaurantThatIsFetchedHasItsOwnVersion()
    {
        StartWithDownloads();
        Download("VersionBundle", JsonSerializer.Serialize(ContentPack.All.ToDictionary(static pack => pack.RemoteKey, static pack => pack.Name)));
        ConnectDB.LoadVersionBundle();
        Assert.All(ContentPack.All, static pack => Assert.Equal(pack.Name, pack.Version));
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

    /// <summary>Food2 belongs to the second food, Res3 to the third restaurant, and Combo4 to the fourth dish in a row.</summary>
    [Theory]
    [InlineData(typeof(TableFood), nameof(TableFood.Levels))]
    [InlineData(typeof(TableFreeBoostAds), nameof(TableFreeBoostAds.OnOff))]
    [InlineData(typeof(TableCoinCombo), nameof(TableCoinCombo.Coins))]
    public void NumberedColumnsAreListedInTheirOrder(Type table, string list)
    {
        var row = Activator.CreateInstance(table)!;
        foreach (var (i, column) in table.GetFields().Where(static column => !column.IsLiteral).Index()) column.SetValue(row, i);
        var listed = (int[])table.GetProperty(list)!.GetValue(row)!;
        Assert.Equal(Enumerable.Range(listed[0], listed.Length), listed);
    }

    /// <summary>Whoever buys a pack would pay for another one.</summary>
    [Fact]
    public void TheTablesNameTheSameProductForEachPackAsTheGame()
    {
        var before = Products();
        ConnectDB.LoadDataGame();
        Assert.True(App.Preferences.Has(nameof(GameConstan.IAP_COMBO1)) && before.Length > 30);
        Assert.Equal(before, Products());
        // That offer is the bundle's sale.
        Assert.Distinct(before.Where(static pack => pack.Name != nameof(GameConstan.IAP_LimatedSale)).Select(static pack => pack.Id));
    }

    [Fact]
    public void NewerTablesMayNameOtherProducts()
    {
        var before = Products();
        StartWithDownloads();
        foreach (var table in (string[])["KeysIAPGem", "KeysIAPBundle"])
        {
            var text = Encoding.UTF8.GetString(Resources.Read($"tables/{table}.json")!);
            Download(table, text.Replace(": \"", ": \"new-", StringComparison.Ordinal));
        }
        ConnectDB.LoadDataGame();
        Assert.Equal(before.Select(static pack => HasColumn(pack.Name) ? (pack.Name, "new-" + pack.Id) : pack), Products());

        static bool HasColumn(string pack) =>
            !pack.StartsWith("IAP_FEATURE_PACK", StringComparison.Ordinal) && !pack.StartsWith("IAP_REMOVE_ADS", StringComparison.Ordinal);
    }

    /// <summary>Two amounts that change places would pay 60 gems for 20 minutes of endless lives.</summary>
    [Theory]
    [InlineData(typeof(TableDailyBonus), """{"Coins":1,"Gems":2,"intHeart":3,"Boost":6}""", "Coins 1, Gems 2, HeartIntiny 3, FastCooking 1")]
    [InlineData(typeof(TableDailyBonus), """{"Coins":1}""", "Coins 1")]
    [InlineData(typeof(GiftBoxDaily), """{"Type1":14,"Num1":1,"TypeBoost1":6,"Numboost1":2,"TypeBoost2":15,"Numboost2":3}""", "Coins 1, FastCooking 2, Gems 3")]
    [InlineData(typeof(TableRewardFullStarRes), """{"Heart_intiny":1,"Gem":2,"Cupcake":3,"DoubleCoin":4}""", "Gems 2, HeartIntiny 1, Cupcake 3, DoubleCoins 4")]
    [InlineData(typeof(TableCompleteWorld), """{"Coin":1,"Gem":2,"Heart":3,"Boost1":2,"Boost3":6}""", "Coins 1, Gems 2, HeartIntiny 3, FastCooking 1")]
    [InlineData(typeof(TableFBLogin), """{"RewardGem":1,"RewardHeart":2}""", "Gems 1, HeartIntiny 2")]
    [InlineData(typeof(AdsDecoMission), """{"NumType1":1,"NumType2":2,"NumType3":3}""", "Coins 1, Gems 2, HeartIntiny 3")]
    [InlineData(typeof(FeatureData), """{"Gem":1,"IH":2,"Coin":3,"LstIDBoost":[2,8],"LstQuantityReward":[1,4]}""", "Coins 3, Gems 1, HeartIntiny 2, NMT 4")]
    [InlineData(typeof(MissionBigData), """{"TypeReward1":14,"NumberReward1":1,"TypeReward2":6,"NumberReward2":2}""", "Coins 1, FastCooking 2")]
    // Nobody can have booster 12.
    [InlineData(typeof(TableShop), """{"Coins2":1,"Gems2":2,"IH":3,"AllBoost":4,"IDBoost":"6,12"}""", "Coins 1, Gems 2, HeartIntiny 3, FastCooking 4")]
    [InlineData(typeof(TableDailyGift), """{"Reward":15,"Quantity":1,"GemBuy":9}""", "Gems 1")]
    [InlineData(typeof(TableWeeklyGift), """{"Reward":"14,15","Quantity":"1,2","GemBuy":9}""", "Coins 1, Gems 2")]
    [InlineData(typeof(RewardWelcomback), """{"Type":15,"Quantity":2}""", "Gems 2")]
    [InlineData(typeof(TableBundle), """{"Gem":1,"AllBoost":2,"IDBoost":"6"}""", "Gems 1, FastCooking 2")]
    [InlineData(typeof(TableStarterKit), """{"Coin":1,"Gem":2,"AllBoost":3,"IDBoost":"6"}""", "Coins 1, Gems 2, FastCooking 3")]
    public void ARowPaysWhatItsColumnsName(Type table, string row, string prizes) =>
        Assert.Equal(prizes, string.Join(", ", ((Prize[])table.GetProperty("Prizes")!.GetValue(JsonSerializer.Deserialize(row, table, fields))!)
            .Select(static prize => $"{prize.Kind} {prize.Amount}")));

    /// <summary>The wheel shows and pays them in the order of the columns.</summary>
    [Fact]
    public void EachSlotOfTheWheelIsItsColumn()
    {
        var row = new SpinWheelData();
        Assert.Equal(typeof(SpinWheelData).GetFields().Select(column => column.GetValue(row)).OfType<ItemSpinWheel>(), row.Slots);
    }

    /// <summary>Each row here has just the columns that it needs: without one of them something would be free, empty or endless.</summary>
    [Theory]
    [InlineData(typeof(MisionData), """{"ID":1,"Card":9,"Gem":0}""")]
    [InlineData(typeof(TableGameplay), """{"Goal":1,"CusNum":1,"TimeWait":1}""")]
    [InlineData(typeof(TableControlKey), """{"Key":1}""")]
    [InlineData(typeof(RevertUpgrade), """{"Revert_Time_Gem":1}""")]
    [InlineData(typeof(TableConvertGem), """{"Value":1}""")]
    [InlineData(typeof(DailyTaskRefresh), """{"Numprice":1}""")]
    [InlineData(typeof(SpinWheelData), """{"GemToSpin":1,"Coins":{"reward":1,"percent":1}}""")]
    [InlineData(typeof(TableDailyGift), """{"Reward":0,"GemBuy":1}""")]
    [InlineData(typeof(TableDailyGift), """{"Reward":0,"ID":2}""")]
    [InlineData(typeof(TableWeeklyGift), """{"Reward":"14","GemBuy":1}""")]
    [InlineData(typeof(TableWeeklyGift), """{"Reward":"14","ID":2}""")]
    [InlineData(typeof(TableCreateTeam), """{"GemCreate":0,"Member":1}""")]
    [InlineData(typeof(ItemExchanceCoinData), """{"ID":0,"CoinPrice":1}""")]
    [InlineData(typeof(TableBoostShop), """{"PriceBoost":1,"Quantity":1}""")]
    [InlineData(typeof(TableBoostShop), """{"PriceBoost":1,"ID":13}""")]
    [InlineData(typeof(TableShop), """{"ID":20}""")]
    public void ARowWithoutAPriceOrItsGoodsIsOfNoUse(Type table, string row)
    {
        Assert.True(IsOfUse(table, row));
        foreach (var column in JsonNode.Parse(row)!.AsObject())
        {
            var rest = JsonNode.Parse(row)!.AsObject();
            rest.Remove(column.Key);
            Assert.False(IsOfUse(table, rest.ToJsonString()), $"without {column.Key}");
        }
    }

    [Theory]
    [InlineData(typeof(TableShop), """{"Coins2":1,"IDBoost":"6"}""")]
    [InlineData(typeof(TableWeeklyGift), """{"GemBuy":1,"Reward":"14,15","Quantity":"1,2"}""")]
    [InlineData(typeof(SeasonPassItemData), """{"TypeRewardBuy":"14","CountRewardBuy":"1","TypeRewardFree":"14","CountRewardFree":"1"}""")]
    [InlineData(typeof(LastGiftSSPData), """{"TypeReward":"14","CountReward":"1"}""")]
    [InlineData(typeof(FoodFestData), """{"TypeReward1":"1","CountReward1":"1","TypeReward2":"1","CountReward2":"1","TypeReward3":"1","CountReward3":"1"}""")]
    public void ARowWhoseListCantBeReadIsOfNoUse(Type table, string row)
    {
        Assert.True(IsOfUse(table, row));
        foreach (var (column, value) in JsonNode.Parse(row)!.AsObject())
        {
            if (value!.GetValueKind() != JsonValueKind.String) continue;
            var slip = JsonNode.Parse(row)!.AsObject();
            slip[column] = $"{value};2";
            Assert.False(IsOfUse(table, slip.ToJsonString()), column);
        }
    }

    /// <summary>Where hardly anybody buys, more videos are offered; whoever has bought something all the same has his own.</summary>
    [Theory]
    [InlineData(null, 0, nameof(Table.FreeBoostAds))]
    [InlineData("US", 0, nameof(Table.FreeBoostAds))]
    [InlineData("ZZ", 0, nameof(Table.FreeBoostAdsCountry))]
    [InlineData("ZZ", 0.99f, nameof(Table.FreeBoostAdsIAP))]
    public void VideosGoByWhoThePlayerIs(string? country, float paid, string table)
    {
        if (country is not null) DataUtils.SetString(PlayerPrefKey.PLAYER_COUNTRY, country);
        DataManager.m_DataCurrency.TotalPurchases = paid;
        ConnectDB.LoadDataGame();
        Assert.Same(((Rows<TableFreeBoostAds>)typeof(Table).GetProperty(table)!.GetValue(null)!)[1], ConnectDB.FreeVideo(1));
        Assert.Equal(country == "ZZ" ? 2 : 1, ConnectDB.CountryRow);
    }

    [Fact]
    public void AWorldWithoutARowPaysWhatTheLastOneDid()
    {
        var second = ConnectDB.RewardWorld(2);

        Assert.Contains((REWARD_TYPE.Coins, Table.CompleteWorld.Value[2].Coin), second);
        Assert.Equal(second, ConnectDB.RewardWorld(3));
    }

    [Fact]
    public void VideosOfTheMapPayMoreAndMoreAndNeverLess()
    {
        var coins = new List<int>();
        for (GameSetting.WatchAds = 0; GameSetting.WatchAds < 20; GameSetting.WatchAds++) coins.Add(ConnectDB.MapVideo.Coins);
        Assert.Equal(coins.Order(), coins);
        // None is left out.
        Assert.Equal(Table.RewardWatchVideo.Value.Values.Select(static row => row.Coins).Distinct(), coins.Distinct());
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

    /// <summary>The first segment that fits counts, so none of the former table may come before it. One without rules has no ads.</summary>
    [Fact]
    public void ANewerTableSaysWhichSegmentsThereAre()
    {
        StartWithDownloads();
        Download("TypeUser", """{ "11": { "ID": 11 }, "1": { "Keys": 100 } }""");
        InterstitialGates.Ask(1);
        Assert.Equal((0, 0), (InterstitialGates.Segment(), DataUtils.GetInt("NumAdsShowInter")));
        DataManager.m_DataCurrency.CountPurchase = 1;
        Assert.Equal(11, InterstitialGates.Segment());
    }

    [Theory]
    [InlineData("0", false)]
    [InlineData("2_2", false)]
    [InlineData("2_2,4_3", true)]
    [InlineData("x,4_3", false)]
    public void ALevelHintsAtMissingUpgrades(string needs, bool isMissing)
    {
        StartWithDownloads();
        Download("GamePlay13", $$"""{ "7": { "Level": 7, "CusNum": 9, "Goal": 9, "TimeWait": 9, "NeedToUpgrade": "{{needs}}" } }""");
        GameSetting.IDRestaurant = 1;
        KitchenItems.Find(1, 2)!.Raise();
        KitchenItems.Find(1, 4)!.Raise();

        Assert.Equal(isMissing, ConnectDB.NeededUpgrade(1, 7, 4) is not null);
    }

    /// <summary>The map asks for them every second.</summary>
    [Fact]
    public void VideosWhoseGiftsCantBeReadAreClosed()
    {
        StartWithDownloads();
        Download("RewardAdsMap", """{ "1": { "NumStep": 2, "LstIDReward": "[14; 15]", "LstNumReward": "[100, 2]" } }""");
        Assert.False(VideoLadder.IsOpen);
    }

    /// <summary>A newer one may come while the program runs: the gift of an old step lay in the finale's place.</summary>
    [Fact]
    public void AShorterSeasonEndsWithItsOwnFinale()
    {
        Fresh.Start(Folder, Time);
        ConnectDB.LoadDataGame();
        UseDownloads();
        Download("SeasonPass", """{ "0": { "ID": 0 }, "1": { "ID": 1, "Point": 3 } }""");
        Download("SeasonPass_LastGift", """[{ "ID": 31, "Point": 3, "TypeReward": "15", "CountReward": "77" }]""");
        ConnectDB.LoadDataGame();
        Assert.Equal([(REWARD_TYPE.Gems, 77)], Season.Gifts(2, isPaid: true));
        PointSeasonPass.Point = 3 + 3;
        Assert.True(PointSeasonPass.IsFinaleReached);
    }

    [Theory]
    [InlineData(29, false)]
    [InlineData(31, false)]
    [InlineData(31, true)]
    public void WhatWasReachedInAnEndedSeasonIsPaidOnce(int daysAgo, bool isBought)
    {
        GameSetting.IDWorldMap = 1;
        var season = DataManager.GetDataModel().dataSeasonPass;
        // He has come to its third step.
        season.SSP_POINT = Enumerable.Range(1, 3).Sum(static step => Table.SeasonPass.Value[step].Point);
        season.SSP_TIME_START = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(-daysAgo));
        if (isBought) season.SSP_PURCHASE = "OK";
        var coins = GameConstan.GetCoin();
        if (daysAgo > 30) coins += Gifts(isPaid: false) + (isBought ? Gifts(isPaid: true) : 0);

        ConnectDB.LoadDataGame();
        ConnectDB.LoadDataGame();

        Assert.Equal(coins, GameConstan.GetCoin());

        static int Gifts(bool isPaid) => Enumerable.Range(0, 4).Sum(step => Prize.Total(Season.Gifts(step, isPaid), REWARD_TYPE.Coins));
    }

    /// <summary>Each pack that is sold for money, and the store's product that it is.</summary>
    private static (string Name, string Id)[] Products() =>
    [
        .. typeof(GameConstan).GetProperties().Where(static pack => pack.Name.StartsWith("IAP_", StringComparison.Ordinal))
            .Select(static pack => (pack.Name, (string)pack.GetValue(null)!)),
    ];

    private static bool IsOfUse(Type table, string row) => ((ICheckedRow)JsonSerializer.Deserialize(row, table, fields)!).IsOfUse;

    /// <summary>A fresh game for which newer tables have come: each <see cref="Download"/> is one.</summary>
    private void StartWithDownloads()
    {
        Fresh.Start(Folder, Time);
        UseDownloads();
    }

    /// <summary>What was downloaded is for this version of the game.</summary>
    private static void UseDownloads() => DataUtils.SetString(PlayerPrefKey.VersionDB, "2");

    private void Download(string table, string text)
    {
        Directory.CreateDirectory(Path.Combine(Folder, "Database"));
        File.WriteAllText(Path.Combine(Folder, "Database", table + ".json"), text);
    }
}
