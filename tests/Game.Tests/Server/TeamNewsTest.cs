using System.Text.Json;

namespace Zestova.Game.Tests.Server;

/// <summary>Where the player stands with his team, whoever changes it and whatever gets lost.</summary>
public sealed class TeamNewsTest : GameTest
{
    public TeamNewsTest()
    {
        Services.Add(new SocialDataManager());
        Step();
    }

    private static SocialDataManager Team => SocialDataManager.Instance!;

    /// <summary>Somebody else has changed it, or another save has come. A look at the team screen isn't needed.</summary>
    [Fact]
    public void WhateverHappensToHisTeamIsKnownAtOnce()
    {
        Action[] news =
        [
            static () => EventManager.RaiseAcceptOrRejectEvent(accept: true),
            EventManager.RaiseOnTeamEditEvent,
            EventManager.RaiseAfterChooseDataEvent,
            static () => EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_type = (int)MessageKind.Joined }),
            static () => EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_type = (int)MessageKind.Left }),
        ];
        var team = 5;
        foreach (var tell in news)
        {
            team++;
            FakeServer.Answer("team_me", $$$"""{"team_info":"{\"id\":{{{team}}},\"join_status\":0}","mem":"[]"}""");
            tell();
            Step(1);
            Assert.Equal(team, DataLoginUtils.SyncTeamId);
        }
    }

    /// <summary>The server has founded it. The game hears that only when it asks for his team.</summary>
    [Fact]
    public void ATeamWhoseFoundingHadNoAnswerIsAsHeWantedItAndPaidOnce()
    {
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

    /// <summary>The answer was on its way when the former one signed out.</summary>
    [Fact]
    public void NobodyIsInTheTeamOfAnother()
    {
        FakeServer.Answer("team_me", """{"team_info":"{\"id\":5,\"join_status\":0}","mem":"[]"}""");
        Team.LoadTeamDatas();
        EventManager.RaiseLogoutEvent();
        Step(0.1f);
        Assert.Equal((0, null), (DataLoginUtils.SyncTeamId, Team.teamData));
    }

    /// <summary>Whoever has taken back his wish isn't refused.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void OnlyWhoWaitsIsToldThatATeamHasTurnedHimAway(bool hasGivenUp, bool isTold)
    {
        FakeServer.Answer("team_me", """{"team_info":"{\"id\":5,\"join_status\":1}","mem":"[]"}""");
        Team.LoadTeamDatas();
        Step(0.1f);
        FakeServer.Answer("team_me", status: "1");
        // The server has heard that he waits no longer, but its answer is lost.
        if (hasGivenUp) APIServerManager.SendPostAPI(new APITeamCancel(5));
        else Team.LoadTeamDatas();
        Step(0.1f);
        Assert.Equal((0, isTold), (Team.teamData!.id, Team.Refusal is not null));
    }

    /// <summary>One place is left. The server says no, or nothing.</summary>
    [Theory]
    [InlineData("""{"status":"1"}""")]
    [InlineData("")]
    public void WhoIsNotLetInTakesNoPlace(string answer)
    {
        FakeServer.Answer("team_me", $$$"""{"team_info":"{\"id\":5,\"member\":{{{Table.CreateTeam.Value.Member - 1}}} }","mem":"[]"}""");
        Team.LoadTeamDatas();
        Step(0.1f);
        FakeServer.Answer("team_request_accept", _ => answer);
        APIServerManager.SendPostAPI(new APITeamRequestAccept(7));
        Step(0.1f);
        Assert.False(Team.IsFull);
    }

    /// <summary>He has gone to another one while its members' names were on their way.</summary>
    [Fact]
    public void TheChatOfAFormerTeamIsNotShown()
    {
        EventManager.onGetChatCurrentMsgEvent += static _ => Assert.Fail("it is the former team's");
        EventManager.RaiseGetChatCurrentMsgEvent([new MessageData()]);
        DataLoginUtils.SyncTeamId = 6;
        Step(0.1f);
    }
}
