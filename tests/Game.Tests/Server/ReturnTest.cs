namespace Zestova.Game.Tests.Server;

/// <summary>Something waits for the player at the server: he meets it without asking for it.</summary>
public sealed class ReturnTest : GameTest
{
    /// <summary>The game ended before the answer to his gift came. Meanwhile others have written, and he has played on elsewhere.</summary>
    [Fact]
    public void WhoLogsInFindsAllThatHasWaited()
    {
        Restart(Folder);
        Step();
        FakeServer.Forget("email_user_claim_gift");
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [new GameRewardItem((int)REWARD_TYPE.Gems, 10)]));
        WaitForSave();

        Restart(Folder);
        Services.Add(new SkeletonIRVExample());
        Services.Add(new SocialDataManager());
        Login.Network = new SocialPlatformManager();
        Templates.Prepare("Prefabs/UISocial", "friends");
        GameSetting.lstInfoFriends = [];
        UIController.Instance.InitPopupUISocial();
        // The save here is his.
        DataLoginUtils.SaveOwner = DataLoginUtils.Guest;
        Step(1);
        FakeServer.Answer("user_login_by_cloud_username", """{"user_id":1001,"fullname":"Zoë","avatar_id":3}""");
        FakeServer.Answer("email_user_claim_gift");
        FakeServer.Answer("email_user_get_list", """[{"id":1,"title":"plain"}]""");
        FakeServer.Answer("team_me", """{"team_info":"{\"id\":5,\"name\":\"Soup Stars\",\"avatar_id\":1010102,\"join_status\":0}","mem":"[]"}""");
        FakeServer.Answer("social_friend_get_list", """[{"id":"local-12","name":"Mia"}]""");
        FakeServer.Answer("friend_add_facebook_friends");
        FakeServer.Answer("user_info_get_list_facebook", """{"12":"{\"id\":12,\"name\":\"Mia\",\"username\":\"local-12\",\"team_id\":41}"}""");
        FakeServer.Answer("team_info_get_list", """{"41":"{\"id\":41,\"name\":\"Donut Club\"}"}""");
        Login.Begin();
        Step(1);
        WaitForSave();
        Assert.Equal((10, 1), (GameConstan.GetGem(), Mails.Number));
        Assert.Equal(("Zoë", 3), (DataLoginUtils.SyncFullName, DataManager.m_DataSocial.avatarId));
        Assert.Equal((5, "Soup Stars", 1010102), (DataLoginUtils.SyncTeamId, DataManager.m_DataSocial.teamName, DataManager.m_DataSocial.avatarTeamId));
        string[] friend = [.. App.Stage.Root.FindFirst<SocialItemFriends>()!.FindAll<Label>().Select(static label => label.Text)];
        Assert.Contains("Mia", friend);
        Assert.Contains("Donut Club", friend);
    }

    /// <summary>The server was away for five minutes. It tells of each letter only once, and only whoever is connected.</summary>
    [Fact]
    public void WhoIsConnectedAgainHasAllAtOnce()
    {
        var status = ReachabilityStatus.NetVerified;
        InternetReachabilityVerifier.Instance.Look = () => Task.FromResult(new Reachability(status, HasNetwork: true));
        Services.Add(new SkeletonIRVExample());
        FakeServer.Answer("user_login_by_device_id", """{"user_id":1001}""");
        Scenes.Open(GameConstan.id_map1);
        Step(5);
        var gems = GameConstan.GetGem();
        status = ReachabilityStatus.Error;
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [new GameRewardItem((int)REWARD_TYPE.Gems, 10)]));
        Pace = 10;
        Step(300);
        Pace = 60;
        status = ReachabilityStatus.NetVerified;
        FakeServer.Answer("email_user_claim_gift");
        FakeServer.Answer("email_user_get_list", """[{"id":1,"title":"plain"}]""");
        Step(4);
        Assert.Equal((gems + 10, 1), (GameConstan.GetGem(), Mails.Number));
    }

    /// <summary>The server names the newest version that whoever runs it knows.</summary>
    [Theory]
    [InlineData("99.0", true)]
    [InlineData("0.9", false)]
    public void OnlyANewerVersionIsNews(string version, bool isNews)
    {
        FakeServer.Answer("user_get_update_version", $$"""{"status":"yes","version":"{{version}}"}""");
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.PlayedUpTo(12);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        LevelScreen.instance?.Close();
        Step(2);
        Assert.Equal(isNews, App.Stage.Root.FindFirst<UpdateAvailable>() is not null);
        // He hears it once.
        App.Stage.Root.FindFirst<UpdateAvailable>()?.Close();
        Step(3);
        Assert.Null(App.Stage.Root.FindFirst<UpdateAvailable>());
    }
}
