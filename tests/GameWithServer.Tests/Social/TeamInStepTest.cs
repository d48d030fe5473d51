using Zestova.Game.Tests.Server;

namespace Zestova.Game.Tests.Social;

/// <summary>Whatever happens while the server or the connection is away: afterwards the team screen says what the server says.</summary>
public sealed class TeamInStepTest : TeamTest
{
    [Fact]
    public async Task WhatTheOwnerDoesWhileTheConnectionIsAwayIsKnownAfterwards()
    {
        var ben = await NewMate();
        var team = await ben.Found("Soup Stars", type: 1);
        await Play("Ann");
        var ann = DataLoginUtils.SyncUserId;
        DataManager.m_DataCurrency.TotalStars = 5;
        await OpenTeams();
        AboutTeam.Open(team);
        await WaitUntil(static () => ButtonOf("Social/Request") is not null);
        ButtonOf("Social/Request")!.Tap();
        await WaitUntil(static () => ButtonOf("Social/CancelRequest") is not null);
        await Cut(async () => Assert.Equal("0", (await ben.Ask("team_request_accept", ("user_id_request", ann), ("team_id", team))).Status));
        await WaitUntil(() => DataLoginUtils.SyncTeamId == team && ChatController.instance is not null);

        // Ben goes while her team screen is closed: she follows him, and hears who wants to join.
        UISocialHandle.Instance!.Close();
        await Cut(async () => Assert.Equal("0", (await ben.Ask("team_leave", ("team_id", team), ("confirmed", 1))).Status));
        await WaitUntil(() => Team!.owner_id == ann);
        var eve = await NewMate();
        Assert.Equal("0", (await eve.Ask("team_join", ("team_id", team), ("confirmed", 1))).Status);
        await OpenTeams();
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgAcceptTeam>() is not null);
    }

    /// <summary>It was away so shortly, perhaps while the computer woke up, that nothing but the chat has missed it.</summary>
    [Fact]
    public async Task ALifeThatComesWhileTheConnectionIsAwayIsKnownAfterwards()
    {
        var ben = await MeetInChat();
        InternetReachabilityVerifier.Instance.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.NetVerified, HasNetwork: true));
        GameSocketManager.Instance!.SendRequestHearts();
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgHeart>() is not null);
        var wish = App.Stage.Root.FindFirst<ItemMsgHeart>()!.data.request_id;
        UISocialHandle.Instance!.Close();
        Step(1);
        await Cut(async () =>
        {
            await ben.Hear("user_connect_socket_result");
            await ben.Tell("team_accept_request_heart", new { team_id = DataLoginUtils.SyncTeamId, request_id = wish });
        });
        await WaitUntil(static () => Mails.Lives.Any());
        await ben.DisposeAsync();
    }

    /// <summary>Only the owner is told who wants to join: what was kept from her until then comes, too.</summary>
    [Fact]
    public async Task WhoBecomesTheOwnerInTheOpenChatSeesWhoWaits()
    {
        var (ben, eve) = (await NewMate(), await NewMate());
        var team = await ben.Found("Soup Stars");
        await Play("Ann");
        var ann = await NewMate(DataLoginUtils.GetDeviceID());
        await ann.Ask("team_join", ("team_id", team), ("confirmed", 1));
        await ben.Ask(
            "team_edit",
            ("team_name", "Soup Stars"), ("team_avatar_id", 1010102), ("team_avatar_url", ""),
            ("team_type", 1), ("team_description", ""), ("require_star", 1), ("team_id", team));
        await OpenTeams();
        await WaitUntil(static () => ChatController.instance is not null && GameSocketManager.Instance!.IsOpen);
        await eve.Ask("team_join", ("team_id", team), ("confirmed", 1));
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<ItemMsgAcceptTeam>());
        await ben.Ask("team_leave", ("team_id", team), ("confirmed", 1));
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgAcceptTeam>() is not null);
    }

    [Fact]
    public async Task ThePanelAboutTheTeamFollowsWhoDecidesInIt()
    {
        var ben = await NewMate();
        var team = await ben.Found("Soup Stars");
        await Play("Ann");
        await (await NewMate(DataLoginUtils.GetDeviceID())).Ask("team_join", ("team_id", team), ("confirmed", 1));
        await OpenTeams();
        await WaitUntil(() => DataLoginUtils.SyncTeamId == team && GameSocketManager.Instance!.IsOpen);
        AboutTeam.OpenOwn();
        await WaitUntil(static () => ButtonOf("Social/Leave") is not null);
        Assert.Null(ButtonOf("Social/Edit"));
        await ben.Ask("team_leave", ("team_id", team), ("confirmed", 1));
        await WaitUntil(static () => ButtonOf("Social/Edit") is not null);
    }

    [Fact]
    public async Task WhoChangesToATeamOnRequestIsToldWhereHeStands()
    {
        var (ben, eve) = (await NewMate(), await NewMate());
        var (old, team) = (await eve.Found("Donut Club"), await ben.Found("Soup Stars", type: 1));
        await Play("Ann");
        var ann = await NewMate(DataLoginUtils.GetDeviceID());
        await ann.Ask("team_join", ("team_id", old), ("confirmed", 1));
        DataManager.m_DataCurrency.TotalStars = 5;
        await OpenTeams();
        await WaitUntil(() => DataLoginUtils.SyncTeamId == old);
        AboutTeam.Open(team);
        await WaitUntil(static () => ButtonOf("Social/Request") is not null);
        ButtonOf("Social/Request")!.Tap();
        Step(1);
        Assert.True(IsSaid(Texts.Of("Social/ChangeAndAsk")));
        ButtonOf("Social/Request")!.Tap();
        await WaitUntil(static () => ButtonOf("Social/CancelRequest") is not null);
        Assert.Equal((0, team), (DataLoginUtils.SyncTeamId, Team!.id));

        await Cut(async () => Assert.Equal(
            "0",
            (await ben.Ask("team_request_reject", ("user_id_request", DataLoginUtils.SyncUserId), ("team_id", team))).Status));
        await WaitUntil(static () => IsSaid(Texts.Of("Social/Refused", "Soup Stars")));

        // And while she is connected.
        ButtonOf("Social/Request")!.Tap();
        await WaitUntil(static () => ButtonOf("Social/CancelRequest") is not null);
        await ben.Ask("team_request_reject", ("user_id_request", DataLoginUtils.SyncUserId), ("team_id", team));
        await WaitUntil(static () => ButtonOf("Social/Request") is not null);
    }

    /// <summary>Friends in the player's own team stand in a list that knows other teams from before.</summary>
    [Fact]
    public async Task TheTeamsNewNameIsKnownEverywhere()
    {
        var ben = await NewMate();
        var team = await ben.Found("Soup Stars");
        await Play("Ann");
        SocialDataManager.Instance!.GetTeamDataList([team]);
        await WaitUntil(() => Name() == "Soup Stars");
        await (await NewMate(DataLoginUtils.GetDeviceID())).Ask("team_join", ("team_id", team), ("confirmed", 1));
        await ben.Ask(
            "team_edit",
            ("team_name", "Donut Club"), ("team_avatar_id", 1010102), ("team_avatar_url", ""),
            ("team_type", 0), ("team_description", ""), ("require_star", 1), ("team_id", team));
        SocialDataManager.Instance.LoadTeamDatas();
        await WaitUntil(static () => Team is { name: "Donut Club" });
        Assert.Equal("Donut Club", Name());

        string Name()
        {
            var name = "";
            SocialDataManager.Instance!.GetTeamData(team, known => name = known.name);
            return name;
        }
    }

    /// <summary>Somebody still waits to be let in.</summary>
    [Fact]
    public async Task WhoHasLeftHisOwnTeamOnAnotherComputerLetsNobodyIn()
    {
        await Play("Ann");
        var ann = await NewMate(DataLoginUtils.GetDeviceID());
        var team = await ann.Found("Soup Stars", type: 1);
        await (await NewMate()).Ask("team_join", ("team_id", team), ("confirmed", 1));
        await OpenTeams();
        await WaitUntil(static () => ButtonOf("Button/Yes") is not null);
        await ann.Ask("team_leave", ("team_id", team), ("confirmed", 1));
        ButtonOf("Button/Yes")!.Tap();
        await WaitUntil(static () => UISocialHandle.Instance!.Shown == SocialTab.Create);
    }

    /// <summary>The server has done it, and the player doesn't try again.</summary>
    [Fact]
    public async Task WhoHearsNoAnswerSeesWhereHeStands()
    {
        var ben = await MeetInChat();
        var eve = await NewMate();
        var team = await eve.Found("Donut Club", type: 1);
        DataManager.m_DataCurrency.TotalStars = 5;
        Slow(static operation => operation is "team_leave" or "team_join" or "team_request_cancel" ? (0, SlowNetwork.Broken) : default);
        AboutOwnTeam.LeaveTeam();
        await GiveUp();
        await WaitUntil(static () => UISocialHandle.Instance!.Shown == SocialTab.Create);
        AboutTeam.Open(team);
        foreach (var (tapped, next) in new[] { ("Social/Request", "Social/CancelRequest"), ("Social/CancelRequest", "Social/Request") })
        {
            await WaitUntil(() => ButtonOf(tapped) is not null);
            ButtonOf(tapped)!.Tap();
            await GiveUp();
            await WaitUntil(() => ButtonOf(next) is not null);
        }
        Assert.False(IsSaid(Texts.Of("Social/Refused", "Donut Club")));
        await ben.DisposeAsync();

        async Task GiveUp()
        {
            await WaitUntil(static () => UINoInternetHandle.Instance is not null);
            UINoInternetHandle.Instance!.Close();
        }
    }

    private static bool IsSaid(string text) => App.Stage.Root.FindAll<Label>().Any(label => label.Text == text);
}
