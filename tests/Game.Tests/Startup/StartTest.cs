using System.Runtime.CompilerServices;
using System.Text;

namespace Zestova.Game.Tests.Startup;

/// <summary>From the program's start into the game, whatever the content server says.</summary>
public sealed class StartTest : ServerTest
{
    private const string VersionPath = "/content/android/version130/DB.json", DatabasePath = "/content/android/version130/Database.zip";

    public static TheoryData<string, string?, byte[]?, bool> Servers
    {
        get
        {
            var good = ContentServer.Zip(("Database/CoinCombo.json", Text("""{ "Combo3": 777 }""")));
            var damaged = good.ToArray();
            damaged[60]++;
            return new()
            {
                { "nothing there", null, null, false },
                { "a version file that is none", "<html>Please log in</html>", good, false },
                { "a list", "[1, 2]", good, false },
                { "nothing in it", "{}", good, false },
                { "the same version", """{ "db": "1" }""", good, false },
                { "a newer version", """{ "db": "2", "OpenPiggy": "many", "modeExtra": 3 }""", good, true },
                { "as other programs write it", "\uFEFF" + """{ "db": "2", }""", ContentServer.Zip(
                    ("Database/CoinCombo.json", [.. Encoding.UTF8.Preamble, .. Text("""{ "Combo3": 777, }""")])), true },
                { "numbers that are too large", """{ "db": "2" }""", ContentServer.Zip(
                    ("Database/CoinCombo.json", Text("""{ "Combo3": 777 }""")), ("Database/Shop.json", Text("""{ "7": { "IDBoost": "3,99999999999" } }""")),
                    ("Database/BoostShop.json", Text("""{ "99999999999": {} }"""))), true },
                { "a newer version that isn't there", """{ "db": "2" }""", null, false },
                { "half an archive", """{ "db": "2" }""", good[..(good.Length / 2)], false },
                { "a damaged archive", """{ "db": "2" }""", damaged, false },
                { "an empty archive", """{ "db": "2" }""", ContentServer.Zip(), false },
                { "a table that is none", """{ "db": "2" }""", ContentServer.Zip(("Database/CoinCombo.json", Text("{ \"Combo3\": "))), false },
                { "a way out", """{ "db": "2" }""", ContentServer.Zip(("Database/CoinCombo.json", Text("{}")), ("../../outside.json", Text("{}"))), false },
            };
        }
    }

    [Theory]
    [MemberData(nameof(Servers))]
    public async Task AlwaysEndsInTheGame(string what, string? version, byte[]? database, bool isNew)
    {
        if (version is not null) Server.Write(VersionPath, Text(version));
        if (database is not null) Server.Write(DatabasePath, database);
        foreach (var address in new[] { Server.Address, Server.Folder })
        {
            var data = Path.Combine(Folder, address == Server.Folder ? "b" : "a", "data");
            Begin(data);
            DataUtils.SetString("VersionDB" + GameConstan.AppVersion, "1");
            ListUrl.Server = address;
            await PlayUntil(static () => GameSetting.isPlayGame);

            Assert.True(Table.CoinCombo.Value.Combo3 == 777 == isNew, what);
            Assert.Equal(isNew ? "2" : "1", DataUtils.GetString("VersionDB" + GameConstan.AppVersion));
            Assert.Empty(Directory.GetFiles(Folder, "outside.json", SearchOption.AllDirectories));
        }
    }

    [Fact]
    public async Task ANewPlayerAnswersTheQuestionAndCooksALaterOneSeesTheMap()
    {
        Begin(Folder, asks: true);
        await PlayUntil(static () => App.Stage.Root.FindFirst<PolycyControl>() is not null);
        Step(1);
        Assert.False(GameSetting.isPlayGame);
        foreach (var (word, page) in App.Stage.Root.FindAll<WordButton>().Zip((string[])["Privacy/Policy", "Privacy/Terms"]))
        {
            Tap(word, 1);
            Assert.Equal((Texts.Of(page), page), (word.FindFirst<Label>()!.Text, App.Stage.Root.FindFirst<Leaflet>()!.Term));
            App.Stage.Root.FindFirst<Leaflet>()!.Close();
            Step(1);
        }
        Tap(ButtonOf("Privacy/Decline"));
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_MainScene);
        Assert.Equal(
            (0, 1, 1, GameConstan.FirstLives),
            (DataUtils.GetInt("GDPR", -1), GameSetting.IDRestaurant, GameSetting.Num_Levels, GameConstan.GetHeart()));
        Assert.True(GameSetting.Max_Cus > 0);

        GameData.OnSetLevelUnlock(1, 2);
        var firstDay = DataManager.m_DataCurrency.TimeActiveGame;
        App.Preferences.Flush();
        Time.Advance(TimeSpan.FromDays(1));
        Begin(Folder, asks: true);
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
        Assert.Equal((2, firstDay), (GameData.OnGetLevel(1), DataManager.m_DataCurrency.TimeActiveGame));
    }

    /// <summary>Whoever signs out begins anew in the same program.</summary>
    [Fact]
    public async Task AtEachStartNewerTablesHold()
    {
        Begin(Path.Combine(Folder, "data"));
        DataUtils.SetString("VersionDB" + GameConstan.AppVersion, "1");
        GameData.OnSetLevelUnlock(1, 2);
        ListUrl.Server = Server.Address;
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
        Assert.NotEqual(77, GameSetting.getIAPPriceInt("gem03"));
        Assert.Equal(0, HardLevels.GradeOf(1, 1, 0));

        Server.Write(VersionPath, Text("""
            {
              "db": "2", "Lv_UnlockAdsInter": 8, "Lv_UnlockAdsGamewin": 20, "TimeDelayCus": 0.5, "mailsupport": "chef@zestova.example",
              "login_facbook": 2, "OpenXmas": 3, "OpenPiggy": 4, "OpenFoodTournament": 5, "modeExtra": 6,
              "bundleres2": "res2", "bundleres3": "res3", "bundleres4": "res4", "bundleres5": "res5", "bundleres6": "res6", "bundleres7": "res7",
              "bundleres8": "res8", "bundlemap2": "map2", "bundleresort2": "decorate2"
            }
            """));
        Server.Write(DatabasePath, ContentServer.Zip(
            ("Database/StorePrices.json", Text("""{ "gem03": 77 }""")),
            ("Database/GamePlay11.json", Text("""{ "1": { "CusNum": 5, "Goal": 40, "TimeWait": 20, "FlagHard": 1 } }"""))));
        Scenes.Open(GameConstan.id_StartScene);
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
        Assert.Equal((77, 77), (Table.StorePrices.Value["gem03"], GameSetting.getIAPPriceInt("gem03")));
        Assert.Equal((8, 20), (GameSetting.LEVEL_UNLOCK_ADS_INTERTISAL, GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN));
        Assert.Equal((1, 0.5f, "chef@zestova.example"), (HardLevels.GradeOf(1, 1, 0), GameSetting._timeDelayInitCus, GameConstan.MailSupport));
        Assert.Equal([2, 3, 4, 5, 6], [
            GameSetting.OpenLoginFb, GameSetting.OpenNoel, GameSetting.OpenPiggy, GameSetting.OpenFoodTournament, ManageLevelExtras.idModeExtra,
        ]);
        // Each pack has got its own version, which isn't here yet.
        Assert.All(ContentPack.All, static pack => Assert.Equal((pack.Name, false), (pack.Version, pack.IsCurrent)));
        // Whoever fetches one still lacks the others.
        ContentPack.OfRestaurant(7)!.MarkInstalled();
        Assert.Equal(["res7"], ContentPack.All.Where(static pack => pack.IsCurrent).Select(static pack => pack.Name));
    }

    /// <summary>Also after a program that was stopped while it unpacked some, or while it exchanged them.</summary>
    [Fact]
    public async Task EachNewerSetOfTablesTakesThePlaceOfTheLastOne()
    {
        var tables = Path.Combine(Folder, "data", "Database");
        Directory.CreateDirectory(Path.Combine($"{tables}.new", "Database"));
        File.WriteAllText(Path.Combine($"{tables}.new", "Database", "CoinCombo.json"), """{ "Combo3": 777 }""");
        Begin(Path.Combine(Folder, "data"));
        DataUtils.SetString("VersionDB" + GameConstan.AppVersion, "1");
        GameData.OnSetLevelUnlock(1, 2);
        ListUrl.Server = Server.Address;
        for (var version = 2; version <= 4; version++)
        {
            Server.Write(VersionPath, Text($$"""{ "db": "{{version}}", "TimeDelayCus": 1e999 }"""));
            Server.Write(DatabasePath, ContentServer.Zip(("Database/StorePrices.json", Text($$"""{ "gem03": {{version}} }"""))));
            Scenes.Open(GameConstan.id_StartScene);
            await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
            Assert.Equal((version, false), (Table.StorePrices.Value["gem03"], Table.CoinCombo.Value.Combo3 == 777));
        }
        // The first guest never came.
        Assert.Equal(1.5f, GameSetting._timeDelayInitCus);

        Directory.Delete($"{tables}.old", recursive: true);
        Directory.Move(tables, $"{tables}.old");
        Scenes.Open(GameConstan.id_StartScene);
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
        Assert.Equal(4, Table.StorePrices.Value["gem03"]);
    }

    /// <summary>He has closed the game in the middle of a shift. The content server, which had said that it snows, is away by now.</summary>
    [Fact]
    public async Task WhoComesBackFindsTheMapAsItShouldBe()
    {
        Begin(Path.Combine(Folder, "data"));
        WorldMapScene.PlayedUpTo(6);
        DataUtils.SetInt(PlayerPrefKey.OpenNoel, 1);
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
        Step(1);
        GameConstan.SetHeart(2);
        DataUtils.SetString(PlayerPrefKey.IsShiftLeft, "ok");
        // From a former version, which nobody needs any more.
        DataUtils.SetString("DateTimeUpgrade", "{}");
        App.Preferences.Flush();

        Begin(Path.Combine(Folder, "data"));
        FakeServer.Answer("user_get_update_version", """{"status":"yes","version":"99.0"}""");
        await PlayUntil(static () => LoadingNew.Instance.imgLoading.FindFirst<LoadingBar>()!.IsAwake);
        Assert.InRange(LoadingNew.Instance.imgLoading.Progress, 0, 0.9f);
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
        Step(3);
        Assert.Contains(App.Stage.Root.FindFirst<Notice>()!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Lives/ShiftLeft"));
        Assert.Contains(FakeServer.Asked, static asked => asked.Operation == "user_get_update_version");
        Assert.True(Snow.Falls);
        Assert.True(AudioManage.instance.Music.Volume > 0);
        Assert.False(DataUtils.HasKey("DateTimeUpgrade"));
        // A smaller computer draws fewer.
        if (Device.MemoryMegabytes > 3072) Assert.Equal(60, App.FrameRate);
    }

    /// <summary>A third world is only announced: whose save names it begins in the first.</summary>
    [Theory]
    [InlineData(2, GameConstan.id_map2, 2, 5)]
    [InlineData(3, GameConstan.id_map1, 1, 4)]
    public async Task EverybodyBeginsInTheWorldWhereHeWas(int last, int map, int world, int restaurant)
    {
        Begin(Path.Combine(Folder, "data"));
        WorldMapScene.PlayedUpTo(2, 2);
        DataUtils.SetInt(PlayerPrefKey.WorldMap, last);
        Scenes.Open(GameConstan.id_StartScene);
        await PlayUntil(() => Scenes.CurrentIndex == map);
        Assert.Equal((world, restaurant), (GameSetting.IDWorldMap, GameSetting.IDRestaurant));
    }

    /// <summary>Nobody else starts them: there would be no chat, no videos, no new day.</summary>
    [Fact]
    public void WhatOutlivesAllScenesIsThereFromTheStart()
    {
        Begin(Path.Combine(Folder, "data"));
        Step(1);
        var services = typeof(GameServices).Assembly.GetTypes().Select(static type => type.BaseType)
            .Where(static type => type is { IsConstructedGenericType: true } && type.GetGenericTypeDefinition() == typeof(SingletonPersistent<>));
        Assert.All(services, static service => Assert.NotNull(service!.GetProperty("Instance")!.GetValue(null)));
        Assert.True(DataUtils.HasKey(PlayerPrefKey.LAST_TIME_LOGIN));
        Assert.NotNull(Login.Network);
    }

    [Fact]
    public void WhoseGameHadToCloseReadsOnceWhereItSaysWhy()
    {
        var told = new List<bool>();
        Begin(Path.Combine(Folder, "data"));
        // He has played before: whatever this computer speaks, his language is known.
        Texts.Language = "French";
        App.Preferences.SetInt(Window.Failed, 1);
        for (var start = 0; start < 2; start++)
        {
            Scenes.Open(GameConstan.id_StartScene);
            Step(1);
            told.Add(App.Stage.Root.FindAll<Label>().Any(static label => label.Text.StartsWith(Texts.Of("Start/Ended"), StringComparison.Ordinal)));
        }
        Assert.Equal([true, false], told);
    }

    [Theory]
    [InlineData("99.0.0", true)]
    [InlineData("99.0.0", true, true)]
    [InlineData("0.9.0", false)]
    public async Task OnlyANewerVersionIsOffered(string version, bool isOffered, bool isForced = false)
    {
        Begin(Path.Combine(Folder, "data"));
        DataUtils.SetString("VersionDB" + GameConstan.AppVersion, "1");
        GameData.OnSetLevelUnlock(1, 2);
        ListUrl.Server = Server.Address;
        Server.Write(VersionPath, Text("""{ "db": "2" }"""));
        var force = isForced ? "YES" : "NO";
        Server.Write(DatabasePath, ContentServer.Zip(
            ("Database/Version.json", Text($$"""{ "Version": "{{version}}", "State": "ON", "ForceUpdate": "{{force}}" }"""))));
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1 || App.Stage.Root.FindFirst<CheckNewVersion>() is not null);
        Assert.Equal(isOffered, App.Stage.Root.FindFirst<CheckNewVersion>() is not null);
        // Whoever closes the window doesn't want it now. Where the new version is needed, the window stays.
        Step(1);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.Equal(isForced, App.Stage.Root.FindFirst<CheckNewVersion>() is not null);
        if (!isForced) await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
    }

    /// <summary>The title is empty by then.</summary>
    [Fact]
    public async Task WhoWaitsForASlowServerIsToldSoUntilItAnswers()
    {
        Begin(Path.Combine(Folder, "data"), asks: true);
        ListUrl.Server = Server.Address;
        Server.Parts = new SemaphoreSlim(0);
        Server.Write(VersionPath, Text("""{ "db": "2" }"""));
        await PlayUntil(IsTold);
        Server.Parts.Release(10);
        await WaitUntil(static () => App.Stage.Root.FindFirst<PolycyControl>() is not null);
        Step(1);
        Assert.False(IsTold());

        static bool IsTold() => App.Stage.Root.FindAll<Label>().Any(static label => label.IsAwake && label.Text == Texts.Of("Loading"));
    }

    /// <summary>Nobody knows who has written a save that comes from another server.</summary>
    [Fact]
    public async Task ATimeAtTheEndOfAllYearsKeepsNobodyAtTheTitle()
    {
        Begin(Path.Combine(Folder, "data"));
        Assert.True(DataSyncUtils.SaveData(
            """{ "world1_i": "{\"unlock\":20}", "season_pass_1_s": "{\"SSP_TIME_START\":\"9999/12/31 23:59:59\"}" }"""));
        await PlayUntil(static () => Scenes.CurrentIndex == GameConstan.id_map1);
    }

    /// <summary>Her last shift was an extra one, which brings no stars.</summary>
    [Fact]
    public async Task WhoIsNewOnHerComputerWinsHisFirstStar()
    {
        Begin(Path.Combine(Folder, "data"));
        GameData.OnSetLevelUnlock(1, 20);
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level.Single(static level => level.isLevelExtra).ClickButton();
        Step(1);
        LevelScreen.instance!.ClickButton();
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_MainScene);

        await SignInAnother(level: 1);
        WinResult.Pay();
        Assert.Equal((1, 1), (DataManager.m_DataCurrency.TotalStars, DataManager.GetWorldMapKeys(1)));
    }

    /// <summary>She had just won a key, and looked at the next level with a booster to take along.</summary>
    [Fact]
    public async Task WhoSignsInOnHerComputerFindsNothingOfHersOnTheMap()
    {
        Begin(Path.Combine(Folder, "data"));
        (GameSetting.Num_Levels, GameSetting.isShowKey, GameSetting.isDoubleCoin) = (12, true, true);
        await SignInAnother(level: 3);
        Step(0.5f);
        Assert.Equal((null, false), (App.Stage.Root.FindFirst<KeyEffect>(), GameSetting.isDoubleCoin));
    }

    /// <summary>Both have all stars of the first restaurant, and one extra level is left to each.</summary>
    [Fact]
    public async Task WhoSignsInOnHerComputerPlaysHisOwnExtraLevel()
    {
        Begin(Path.Combine(Folder, "data"));
        LeaveOne(7);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.True(ManageLevel.Instance!.Drag_Level[6].isLevelExtra);

        await SignInAnother(level: 16, static () => LeaveOne(12));
        Assert.True(ManageLevel.Instance!.Drag_Level[11].isLevelExtra);

        static void LeaveOne(int left)
        {
            GameData.OnSetLevelUnlock(1, 16);
            for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
            DataUtils.SetString("LstLevelExtraRes1", $"[{string.Join(',', Enumerable.Range(6, 10).Where(level => level != left))}]");
        }
    }

    [Theory]
    [InlineData("de", 1, "German")]
    [InlineData("de", 0, "English")]
    [InlineData("xx", 1, "English")]
    public void SpeaksTheSystemsLanguageWhereItIsSwitchedOn(string system, int isOn, string language)
    {
        GameSetting.Languages = new() { ["German"] = isOn, ["English"] = 1 };
        // The title is there before the language is known.
        var title = new UILoadingData();
        App.Stage.Root.Children.Add(new Node("Title") { Components = { title } });
        Step();
        EasyDownloaderExample.OnSetDefaultLanguage(system);
        Assert.Equal((language, Texts.Of("Play")), (Texts.Language, title.btnPlay.Label.Text));
        // Once chosen it stays.
        EasyDownloaderExample.OnSetDefaultLanguage("fr");
        Assert.Equal(language, Texts.Language);
    }

    [Theory]
    [InlineData(1, 15, 1)]
    [InlineData(1, 16, 2)]
    [InlineData(1, 65, 3)]
    [InlineData(1, 95, 4)]
    [InlineData(2, 0, 5)]
    [InlineData(2, 91, 8)]
    public void TheNewestLevelLeadsToItsRestaurant(int world, int level, int restaurant)
    {
        DataManager.GetDataWorld(world).UnlockState = level;
        Assert.Equal(restaurant, DataController.GetIDRes(world));
    }

    private static byte[] Text(string text) => Encoding.UTF8.GetBytes(text);

    /// <param name="asks">Whether the privacy question comes where it wasn't answered yet.</param>
    private void Begin(string data, bool asks = false)
    {
        Fresh.Start(data, Time);
        if (!asks) DataUtils.SetInt("FirstInteraction", 1);
        Scenes.Open(GameConstan.id_StartScene);
    }

    // The game begins anew in the same program.
    private async Task SignInAnother(int level, Action? prepare = null)
    {
        Assert.True(DataSyncUtils.ChangeOwner("guest"));
        GameData.OnSetLevelUnlock(1, level);
        prepare?.Invoke();
        Scenes.Open(GameConstan.id_StartScene);
        await PlayUntil(() => Scenes.CurrentIndex == (level == 1 ? GameConstan.id_MainScene : GameConstan.id_map1));
    }

    private async Task PlayUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        Step(0.6f);
        UILoadingData.Instance!.btnPlay.Tap();
        await WaitUntil(condition, what: what);
    }
}
