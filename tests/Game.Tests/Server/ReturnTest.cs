using System.Text.Json;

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
        Save();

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
        Save();
        Assert.Equal((10, 1, "Zoë", 3), (GameConstan.GetGem(), Mails.Number, DataLoginUtils.SyncFullName, DataManager.m_DataSocial.avatarId));
        Assert.Equal((5, 1010102, "Soup Stars"), (DataLoginUtils.SyncTeamId, DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName));
        string[] friend = [.. App.Stage.Root.FindFirst<SocialItemFriends>()!.FindAll<Label>().Select(static label => label.Text)];
        Assert.All(["Mia", "Donut Club"], known => Assert.Contains(known, friend));
    }

    /// <summary>The server was away for a quarter of an hour. It tells of each letter only once, and only whoever is connected.</summary>
    [Fact]
    public void WhoIsConnectedAgainHasAllAtOnce()
    {
        var status = ReachabilityStatus.NetVerified;
        InternetReachabilityVerifier.Instance.Look = () => Task.FromResult(new Reachability(status, HasNetwork: true));
        Services.Add(new SkeletonIRVExample());
        FakeServer.Answer("user_login_by_device_id", """{"user_id":1001}""");
        Scenes.Open(GameConstan.id_map1);
        Step(5);
        status = ReachabilityStatus.Error;
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [new GameRewardItem((int)REWARD_TYPE.Gems, 10)]));
        (Pace, var former) = (10, GameConstan.GetGem());
        Step(900);
        (Pace, status) = (60, ReachabilityStatus.NetVerified);
        FakeServer.Answer("email_user_claim_gift");
        FakeServer.Answer("email_user_get_list", """[{"id":1,"title":"plain"}]""");
        Step(4);
        Assert.Equal((10, 1), (GameConstan.GetGem() - former, Mails.Number));
    }

    /// <summary>Whoever runs a server for friends says which one he knows.</summary>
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
    }

    /// <summary>Somebody else has changed it, or another save has come. A look at the team screen isn't needed.</summary>
    [Fact]
    public void WhateverHappensToHisTeamIsKnownAtOnce()
    {
        Services.Add(new SocialDataManager());
        Step();
        var team = 5;
        FakeServer.Answer("team_me", _ => $$$"""{"status":"0","data":{"team_info":"{\"id\":{{{team}}},\"join_status\":0}","mem":"[]"} }""");
        Action[] news =
        [
            static () => EventManager.RaiseAcceptOrRejectEvent(accept: true), EventManager.RaiseOnTeamEditEvent, EventManager.RaiseAfterChooseDataEvent,
            static () => EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_type = (int)MessageKind.Joined }),
            static () => EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_type = (int)MessageKind.Left }),
        ];
        foreach (var tell in news)
        {
            team++;
            tell();
            Step(1);
            Assert.Equal(team, DataLoginUtils.SyncTeamId);
        }
    }

    /// <summary>The server has founded it, but only his team says so.</summary>
    [Fact]
    public void ATeamWhoseFoundingHadNoAnswerIsAsHeWantedItAndPaidOnce()
    {
        Services.Add(new SocialDataManager());
        Step();
        SaveSync.Phase = SavePhase.Here;
        DataLoginUtils.SyncUserId = 1001;
        AddGems(70);
        FakeServer.Forget("team_create");
        FakeServer.Answer("team_me", static _ =>
        {
            var form = FakeServer.Asked.First(static asked => asked.Operation == "team_create").Form;
            var team = new TeamData(
                5, form["team_name"], int.Parse(form["team_avatar_id"]), type: int.Parse(form["team_type"]), description: form["team_description"],
                owner_id: 1001, join_status: 0, require_star: int.Parse(form["require_star"]));
            var answer = new { status = "0", data = new { team_info = JsonSerializer.Serialize(team), mem = "[]", once_id = form["once_id"] } };
            return JsonSerializer.Serialize(answer);
        });
        var wanted = new TeamData(name: "Soups", avatar_id: 1010102, type: 1, description: "Only soups", require_star: 30);
        APIServerManager.SendPostAPI(new APICreateTeam(wanted, price: 50));
        Step(60);
        Assert.Equal((20, false), (GameConstan.GetGem(), Unanswered.Own().Any()));
        Assert.Equal(wanted with { id = 5, owner_id = 1001, join_status = 0 }, SocialDataManager.GetMyTeamData());
    }

    private void Save()
    {
        Step(0.1f);
        App.Preferences.Flush();
        Step(0.1f);
    }
}
