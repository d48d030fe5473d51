using System.Text.Json.Nodes;

namespace Zestova.Game.Tests.Server;

/// <summary>The login with a server that answers what the test wants.</summary>
public sealed class LoginTest : GameTest
{
    private const string Player = """{"user_id":1001,"fullname":"Zoë","avatar_id":2,"avatar_frame":2,"server_time":"2026/05/21 08:00:00"}""";

    private int saves = 1;

    public LoginTest()
    {
        Services.Add(new SkeletonIRVExample());
        Step();
    }

    private static int Logins => FakeServer.Asked.Count(static asked => asked.Operation == "user_login_by_device_id");

    [Fact]
    public void AFailedLoginIsTriedAgainAfterALittleLongerEachTime()
    {
        FakeServer.Forget("user_login_by_device_id");
        Login.Begin();
        var times = new List<double>();
        for (var start = App.Clock.Game; times.Count < 6;)
        {
            var before = Logins;
            Step(0.5f);
            if (Logins > before) times.Add(Math.Round(App.Clock.Game - start));
        }
        Assert.Equal([0, 5, 12, 22, 36, 50], times, static (a, b) => Math.Abs(a - b) <= 1.5);

        FakeServer.Answer("user_login_by_device_id", Player);
        Step(15);
        Assert.Equal((1001, "Zoë", 0), (DataLoginUtils.SyncUserId, DataLoginUtils.SyncFullName, DataLoginUtils.SyncLoginType));
        Assert.Equal(2, GameSetting.OwnProfile.avatar_frame);
        Assert.Equal(new DateTime(2026, 5, 21, 8, 0, 0), TimeUtils.GetStableServerTime(), TimeSpan.FromSeconds(15));

        // The next one that fails is tried again as soon as the first was.
        FakeServer.Forget("user_login_by_device_id");
        FakeServer.Asked.Clear();
        Login.Begin();
        Step(7);
        Assert.Equal(2, Logins);
    }

    /// <summary>Otherwise his team would stand in no country's ranking, and he would see none.</summary>
    [Fact]
    public void TheFirstLoginTellsThePlayersCountry()
    {
        FakeServer.Answer("country", static _ => """{"country":"Malta","countryCode":"MT"}""");
        FakeServer.Answer("user_login_by_device_id", Player);
        Login.Begin();
        Step(1);
        var login = FakeServer.Asked.Single(static asked => asked.Operation == "user_login_by_device_id");
        Assert.Contains("Malta", login.Form["client_info"], StringComparison.Ordinal);
        Assert.Equal("Malta", new APITeamTopCountry().GetPostData().ToDictionary()["country"]);
    }

    [Fact]
    public void AServerThatAlwaysWantsAnotherDeviceIsNotAskedWithoutPause()
    {
        FakeServer.Answer("user_login_by_device_id", """{"need_create_new_device":1}""", "6");
        Login.Begin();
        Step(4);
        Assert.Equal(2, Logins);
        Assert.Equal(2, FakeServer.Asked
            .Where(static asked => asked.Operation != "country")
            .Select(static asked => asked.Form["device_id"])
            .Distinct()
            .Count());
    }

    /// <summary>By its id all other servers know the player: there he would lose his team and his letters.</summary>
    [Fact]
    public void NoServerOfOthersTakesTheDevicesId()
    {
        DataUtils.SetString("GameServer", "kitchen.example.com");
        var own = DataLoginUtils.GetDeviceID();
        FakeServer.Answer("user_login_by_device_id", """{"need_create_new_device":1}""", "6");
        Login.Begin();
        Step(4);
        Assert.Equal((1, own), (Logins, DataLoginUtils.GetDeviceID()));
    }

    /// <summary>What it tells of the player is kept, and told to all others. They refuse what is too long.</summary>
    [Fact]
    public void NoServerKeepsThePlayerFromOthers()
    {
        var endless = new string('x', 100_000);
        var answer = $$"""
            {"user_id":1001,"fullname":"{{endless}}","avatar_url":"{{endless}}","sync_last_time":"{{endless}}","chosen_at":{{long.MaxValue}}}
            """;
        FakeServer.Answer("user_login_by_device_id", answer);
        FakeServer.Answer("user_data_push", answer);
        Login.Begin();
        Step(4);
        Assert.Equal(1001, DataLoginUtils.SyncUserId);
        Assert.All<APIBase>(
            [new APILoginByDevice(), new APILoginByFacebook(), new APIChangeProfile(GameSetting.OwnProfile, 1)],
            static question => Assert.InRange(question.GetPostData().Sum(static field => field.Value.Length), 0, 10_000));
        // Also there the next name that he chooses is the newest.
        var before = DataManager.m_DataSocial.Chosen.At;
        FakeServer.Answer("user_change_profile");
        SocialDataManager.ChangeProfile(3, "Zoë", "");
        Assert.True(DataManager.m_DataSocial.Chosen.At > before);
        Step(1);
        Assert.Equal(("Zoë", 3), (GameSetting.OwnProfile.fullname, DataManager.m_DataSocial.avatarId));
    }

    [Fact]
    public void WhoseNewNameGetsNoAnswerIsTold()
    {
        FakeServer.Forget("user_change_profile");
        UIController.Instance.InitChangeProfile();
        Step(1);
        Tap(ButtonOf("OK"), 1);
        Assert.NotNull(UINoInternetHandle.Instance);
    }

    /// <summary>
    /// It doesn't say when a name was chosen.
    /// Another computer of the player has told it a newer one, and this one's would come back with every login.
    /// </summary>
    [Fact]
    public void OnAFriendsOlderServerANameIsToldUntilItIsKnownThere()
    {
        GameSetting.SERVER_API_BASE_URL = "http://friend.example/";
        FakeServer.Answer("user_login_by_device_id", Player);
        FakeServer.Forget("user_change_profile");
        GameSetting.SendProfile(GameSetting.OwnProfile with { fullname = "Anna" });
        LogIn("Anna");
        FakeServer.Answer("user_change_profile");
        LogIn("Anna");
        LogIn("Zoë");

        // The next friend has never heard it.
        GameSetting.SERVER_API_BASE_URL = "http://another.example/";
        LogIn("Anna");
        GameSetting.SERVER_API_BASE_URL = "http://friend.example/";
        LogIn("Zoë");

        // Nor has the first one heard what he chooses now.
        FakeServer.Forget("user_change_profile");
        GameSetting.SendProfile(GameSetting.OwnProfile with { fullname = "Anja" });
        LogIn("Anja");

        void LogIn(string name)
        {
            Login.Begin();
            Step(1);
            Assert.Equal(name, DataLoginUtils.SyncFullName);
        }
    }

    /// <summary>Each server numbers its letters anew: there the gift of another one with the same number would count as taken.</summary>
    [Fact]
    public void WhatOnePlayerHasTakenStillWaitsForAnother()
    {
        FakeServer.Answer("user_login_by_device_id", Player);
        Login.Begin();
        Step(1);
        Mails.Claimed.Add(1);
        FakeServer.Answer("user_login_by_device_id", Player.Replace("1001", "1002"));
        Login.Begin();
        Step(1);
        Assert.Empty(Mails.Claimed);
    }

    /// <summary>No answer comes all evening, or the server calls the player a stranger whenever he asks.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"status":"3","data":{}}""")]
    public void WhatIsNeverAnsweredIsAskedForLessAndLess(string answer)
    {
        FakeServer.Answer("user_login_by_device_id", Player);
        FakeServer.Answer("user_data_push");
        FakeServer.Answer("email_user_claim_gift", _ => answer);
        Login.Begin();
        Step(1);
        FakeServer.Asked.Clear();
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, []));
        for (var minute = 0; minute < 5; minute++)
        {
            AddGems(1);
            Step(60);
        }
        Assert.All(FakeServer.Asked.GroupBy(static asked => asked.Operation), static asked => Assert.InRange(asked.Count(), 1, 16));
    }

    /// <summary>Only the answer tells that another computer has played on. Otherwise the shift would be lost.</summary>
    [Fact]
    public void BeforeAShiftTheSaveIsSentAlsoWhenNothingHasChanged()
    {
        KeepSaves();
        Step(65);
        Assert.True(SaveSync.IsSettled);
        FakeServer.Asked.Clear();
        SaveSync.LookElsewhere();
        Step(1);
        Assert.Contains(FakeServer.Asked, static asked => asked.Operation == "user_data_push");
    }

    /// <summary>The answer to the last save was lost, and the server takes no other one from a game that hasn't heard it.</summary>
    [Fact]
    public void WhoSignsOutAfterALostAnswerIsOutSoon()
    {
        KeepSaves();
        var lost = ++saves;
        PlayerChange.SignOut();
        Until(static () => SaveSync.IsStartingAgain);
        // He doesn't leave before the server has what he has won.
        Assert.Equal(lost + 1, saves);
        Step(2);
        Assert.Equal(0, DataLoginUtils.SyncLoginType);
        // With 0 the server would take him for the account that he has left.
        Assert.Equal("-1", new APITeamMe().GetPostData().ToDictionary()["user_id"]);
    }

    [Fact]
    public void WhoSignsOutAndTapsSomethingOnTheMapMeanwhileIsOutAllTheSame()
    {
        KeepSaves();
        PlayerChange.SignOut();
        LoadingNew.Instance.LoadingData(AreaDoor.Garden);
        Step(4);
        Assert.Equal((GameConstan.id_StartScene, 0), (Scenes.CurrentIndex, DataLoginUtils.SyncLoginType));
    }

    /// <summary>It has lost its newest records, and says so when the player logs in.</summary>
    [Fact]
    public void AServerThatLacksTheSaveGetsIt()
    {
        KeepSaves();
        Step(65);
        Assert.True(SaveSync.IsSettled);
        var before = saves;
        FakeServer.Answer("user_login_by_cloud_username", _ =>
            $$"""{"status":"0","data":{"user_id":1001,"need_force_push":1,"sync_last_time":"{{DataLoginUtils.SyncLastTime}}"} }""");
        Login.Begin();
        Step(1);
        Assert.Equal(before + 1, saves);
    }

    /// <summary>Also when nothing changes any more: another computer would lack what he has won.</summary>
    [Fact]
    public void ASaveThatGotLostIsSentAgain()
    {
        KeepSaves();
        FakeServer.Forget("user_data_push");
        AddGems(1);
        Step(65);
        FakeServer.Asked.Clear();
        Step(65);
        Assert.Contains(FakeServer.Asked, static asked => asked.Operation == "user_data_push");
    }

    /// <summary>A guest was in the second world when she signed out.</summary>
    [Fact]
    public void WhoeverBeginsAfterAGuestHasHisFirstCoins()
    {
        (DataLoginUtils.SaveOwner, GameSetting.IDWorldMap) = ("guest", 2);
        SaveSync.TakeOwn();
        Assert.Equal(200, GameConstan.GetCoin(1));
    }

    /// <summary>A login that refuses another account is over as well: whoever waits for it to sign out goes on.</summary>
    [Fact]
    public void WhoSignsOutBeforeAnotherAccountIsRefusedIsOutSoon()
    {
        KeepSaves();
        Login.Network = new AnotherAccount();
        PlayerChange.SignIn();
        Until(static () => PlayerChange.IsSigningIn);
        PlayerChange.SignOut();
        Step(2);
        Assert.Equal(0, DataLoginUtils.SyncLoginType);
    }

    /// <summary>It asks for whoever was here, and one login at a time is enough.</summary>
    [Fact]
    public void AnAccountThatIsChosenDuringAnotherLoginComesNext()
    {
        KeepSaves();
        FakeServer.Asked.Clear();
        (Login.Network, GameSetting.COUNTRY_NAME) = (new AnotherAccount(), "Malta");
        EventManager.onBeforeLoginEvent += Login.Begin;
        PlayerChange.SignIn();
        Step(1);
        Assert.Equal(["local-1", "local-2"], FakeServer.Asked
            .Where(static asked => asked.Operation == "user_login_by_cloud_username")
            .Select(static asked => asked.Form["username"]));
    }

    /// <summary>His save has arrived all the same, and the next one follows on it.</summary>
    [Fact]
    public void WhoTurnsAwayFromSigningOutNeedsNoOtherLogin()
    {
        KeepSaves();
        FakeServer.Asked.Clear();
        PlayerChange.SignOut();
        App.Stage.Input.Press(Key.Escape);
        AddGems(1);
        Step(65);
        Assert.Equal((1, 2), (DataLoginUtils.SyncLoginType, FakeServer.Asked.Count(static asked => asked.Operation == "user_data_push")));
        Assert.DoesNotContain(FakeServer.Asked, static asked => asked.Operation == "user_login_by_cloud_username");
    }

    [Fact]
    public void WhoIsAskedWhetherHeWantsToSignOutDecides()
    {
        KeepSaves();
        foreach (var (answer, login) in ((string, int)[])[("Button/No", 1), ("Setting/Logout", 0)])
        {
            UIController.Instance.InitWarningLogout();
            Step(1);
            Tap(ButtonOf(answer), 3);
            Assert.Equal(login, DataLoginUtils.SyncLoginType);
        }
    }

    [Fact]
    public void WhoSignsOutWithoutAnAnswerStaysInAndMayTryAgain()
    {
        KeepSaves();
        FakeServer.Forget("user_data_push");
        PlayerChange.SignOut();
        Step(2);
        Assert.Equal(1, DataLoginUtils.SyncLoginType);
        FakeServer.Answer("user_data_push");
        Tap(ButtonOf("Button/Retry"), 2);
        Assert.Equal(0, DataLoginUtils.SyncLoginType);
    }

    [Fact]
    public void WhoIsAStrangerToTheServerLogsInAgain()
    {
        FakeServer.Answer("user_login_by_device_id", Player);
        FakeServer.Answer("team_me", status: "3");
        APIServerManager.SendPostAPI(new APITeamMe(), static _ => Assert.Fail("that is no answer"));
        Step(0.5f);
        Assert.Equal(1, Logins);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("""{"common_i":""")]
    [InlineData("""{"SyncDeviceId":"another","GameServer":"evil.example"}""")]
    [InlineData("""{"LogServer":"https://evil.example"}""")]
    [InlineData("""{"ExperimentServer":"https://evil.example"}""")]
    [InlineData("""{"TermsPage":"https://evil.example"}""")]
    [InlineData("""{"ZV_BundleRes5_133_Game":"0.9.0","CurrentBundleRes":7,"OpenFoodTournament":0}""")]
    [InlineData("""{"PLAYER_COUNTRY":"FR","GameFailed":1,"IAP_REMOVE_ADS":"gem08"}""")]
    [InlineData("""{"PATH_DATABASE0.9.0":"/home/ann/tables","dataName0.9.0":"Tables.zip","VersionDB0.9.0":"7"}""")]
    public void ASaveThatHoldsNothingChangesNothing(string save)
    {
        AddGems(7);
        var before = DataSyncUtils.ToJson();
        Assert.False(DataSyncUtils.SaveData(save));
        Assert.Equal(before, DataSyncUtils.ToJson());
    }

    [Theory]
    [InlineData("cr_i", "null")]
    [InlineData("achi", "null")]
    [InlineData("achi", """{"1":null}""")]
    public void ADamagedSaveIsBehindAWholeOne(string key, string text)
    {
        DataUtils.SetString(key, text);
        Assert.False(DataSyncUtils.IsNoOlderThan("""{"cr_i":"{\"total_stars\":1}"}"""));
    }

    /// <summary>
    /// Here the player has five stars and ten deeds, in his third stretch of play. Each row is a save on the server.
    /// Stars count first, then deeds, then stretches. Of two that are equal the server's is taken, unless it is this very one.
    /// </summary>
    [Theory]
    [InlineData(5, 10, "3 here", true)]
    [InlineData(5, 10, "3 there", false)]
    [InlineData(5, 10, "2 there", true)]
    [InlineData(5, 10, "4 there", false)]
    [InlineData(5, 11, "1 there", false)]
    [InlineData(5, 9, "9 there", true)]
    [InlineData(6, 0, "", false)]
    [InlineData(4, 99, "9 there", true)]
    public void TheSaveThatHasComeFurtherCounts(int stars, int deeds, string stretch, bool staysHere)
    {
        DataSyncUtils.SaveData(Save(5, 10, "3 here"));
        Assert.Equal(staysHere, DataSyncUtils.IsNoOlderThan(Save(stars, deeds, stretch)));

        static string Save(int stars, int deeds, string stretch) => new JsonObject
        {
            ["cr_i"] = $$"""{"total_stars":{{stars}}}""",
            ["achi"] = $$"""{"4":{"id":4,"levelDone":0,"score":{{deeds}} } }""",
            [PlayerPrefKey.SaveStretch] = stretch,
        }.ToJsonString();
    }

    [Fact]
    public void AWholeSaveComesBackAsItWas()
    {
        WorldMapScene.PlayedUpTo(30);
        KitchenItems.Of(1)[0].Raise();
        Achievements.CountWin();
        DataUtils.SetString("Unlocked: Juice machine1", "OK");
        DataUtils.SetFloat("Res9_Time", 0.5f);
        var save = DataSyncUtils.ToJson();
        Assert.True(DataSyncUtils.SaveData(save));
        Assert.True(JsonNode.DeepEquals(JsonNode.Parse(save), JsonNode.Parse(DataSyncUtils.ToJson())));
    }

    [Fact]
    public void AShortFormOfUpgradesIsReadToo()
    {
        Assert.True(DataSyncUtils.SaveData("""
            {
              "upgr_res3": "{\"1\":[1,2,0,0],\"2\":{\"id\":2,\"lvl\":3,\"eff\":0,\"effgp\":1},\"5\":[5,1]}",
              "upgr_res4": "{\"pan\":[1,3,0,0]}",
              "achi": "{\"4\":[4,12,1]}"
            }
            """));
        Assert.Equal((2, 3, 1), (DataManager.GetItemUpgradeData(3, 1), DataManager.GetItemUpgradeData(3, 2), DataManager.GetItemUpgradeData(3, 5)));
        Assert.Equal(1, DataManager.GetItemUpgradeData(4, 1));
        Assert.Equal(12, DataManager.GetDataAchievement().GetScoreAchiment(4));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LevelsAreCountedOnForTheServer(bool isInSecondWorld)
    {
        var first = isInSecondWorld ? GameData.TotalLevels(1) : 20;
        var second = isInSecondWorld ? 3 : 0;
        GameData.OnSetLevelUnlock(1, first);
        GameData.OnSetLevelUnlock(2, second);
        DataManager.m_DataCurrency.TotalStars = 31;
        var form = new APIUserDataPush().GetPostData().ToDictionary();
        Assert.Equal(($"{first + second}", "31"), (form["level"], form["star"]));
        // Nobody has been in a world that is only announced.
        Assert.DoesNotContain("world3", form["all_data"], StringComparison.Ordinal);
    }

    // Logs in with the only account of a server that takes a save only from a game that has heard its answer to the one before.
    private void KeepSaves()
    {
        FakeServer.Answer("user_login_by_cloud_username", form => form["username"] == "local-1" ? Known() : """{"status":"3"}""");
        FakeServer.Answer("user_data_push", form =>
        {
            if (form["known"] != Mark()) return """{"status":"1"}""";
            saves++;
            return Known();
        });
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (1, "local-1");
        Login.Begin();
        Step(1);

        string Mark() => $"2026/05/20 12:00:{saves:00} w-1001";
        string Known() => $$"""{"status":"0","data":{"user_id":1001,"sync_last_time":"{{Mark()}}"} }""";
    }

    private sealed class AnotherAccount : ISocialNetwork
    {
        public void SignIn(Action<SocialAccount?> signedIn) => signedIn(new SocialAccount("local-2", "Zoë", "code"));

        public void SignOut() { }

        public void GetFriends(Action<IReadOnlyCollection<string>> known) { }
    }
}
