using Mate = Zestova.GameServer.Tests.Game;

namespace Zestova.Game.Tests.Social;

/// <summary>One player taps through the real screens, the other one writes to the same server from a game of his own.</summary>
public sealed class TwoGamesTest : TeamTest
{
    private static IEnumerable<MessageItemBase> Chat => App.Stage.Root.FindAll<MessageItemBase>();

    /// <summary>Whatever the two do, the connection breaks right after it.</summary>
    [Fact]
    public async Task TheyMeetWriteAndHelpThoughTheConnectionBreaksAllTheTime()
    {
        var ben = new Mate(server.Address);
        await ben.LogIn();
        var team = await ben.Found("Soup Stars", type: 1);
        await ben.Connect();
        await Play("Ann");
        var ann = DataLoginUtils.SyncUserId;
        DataManager.m_DataCurrency.TotalStars = 5;
        UIController.Instance.InitPopupUISocial();

        // Ben doesn't want her at first.
        foreach (var answer in new[] { "team_request_reject", "team_request_accept" })
        {
            AboutTeam.Open(team);
            await WaitUntil(static () => ButtonOf("Social/Request") is not null);
            ButtonOf("Social/Request")!.Tap();
            await WaitUntil(static () => ButtonOf("Social/CancelRequest") is { IsAwake: true });
            await Cut(ben);
            Assert.Equal("0", (await ben.Ask(answer, ("user_id_request", ann), ("team_id", team))).Status);
            if (answer == "team_request_accept") continue;
            await WaitUntil(static () => SocialDataManager.GetMyTeamData() is { id: 0 });
            UISocialHandle.Instance!.Back();
        }
        await WaitUntil(() => DataLoginUtils.SyncTeamId == team && ChatController.instance is not null);
        await Cut(ben);

        var line = App.Stage.Root.FindFirst<ChatInput>()!.FindFirst<TextField>()!;
        line.Text = "Hello!";
        line.Press(Key.Enter);
        await WaitUntil(static () => Texts("Hello!") == 1);
        Assert.Equal("", line.Text);
        await ben.Hear("team_chat_send_message_result");
        await Cut(ben);
        await ben.Tell("team_chat_send_message", new { team_id = team, request_type = -1, sticker_id = 2, sticker_cate = 1, msg = "2" });
        await WaitUntil(static () => Chat.OfType<ItemMsgSticker>().Count() == 1);
        await Cut(ben);

        await ben.Tell("team_send_request_boost", new { team_id = team, boost_id = (int)REWARD_TYPE.DoubleCoins });
        await WaitUntil(static () => ButtonOf("Social/GiveHelp") is not null);
        ButtonOf("Social/GiveHelp")!.Tap();
        await WaitUntil(static () => Chat.OfType<ItemMsgBoost>().Single().data.accepted_number == 1);
        await Cut(ben);
        var gifts = (await ben.Ask("email_user_get_list")).Data.EnumerateArray().Select(static letter => $"{letter.GetProperty("gift")}");
        Assert.Contains(gifts, static gift => gift.Contains($"\"type\":{(int)REWARD_TYPE.DoubleCoins}", StringComparison.Ordinal));

        GameSocketManager.Instance!.SendRequestHearts();
        await WaitUntil(static () => Chat.OfType<ItemMsgHeart>().Count() == 1);
        await Cut(ben);
        var help = await ben.Tell("team_accept_request_heart", new { team_id = team, request_id = Chat.OfType<ItemMsgHeart>().Single().data.request_id });
        Assert.Equal(0, help.GetProperty("status").GetInt32());
        await WaitUntil(static () => Chat.OfType<ItemMsgHeart>().Single().data.accepted_number == 1);
        await Cut(ben);
        await WaitUntil(static () => GameSetting.datas?.Exists(static letter => letter.IsLives) == true);
        Assert.Equal((1, 1, 1), (Texts("Hello!"), Chat.OfType<ItemMsgSticker>().Count(), Chat.OfType<ItemMsgHeart>().Count()));

        AboutOwnTeam.LeaveTeam();
        await WaitUntil(static () => DataLoginUtils.SyncTeamId == 0 && UISocialHandle.Instance!.Shown == SocialTab.Create);
        var isDisturbed = false;
        EventManager.onNewMsgRecieveEvent += _ => isDisturbed = true;
        await ben.Tell("team_chat_send_message", new { team_id = team, request_type = -1, msg = "Where is she?" });
        await Listen();
        Assert.False(isDisturbed);
        await ben.DisposeAsync();

        static int Texts(string text) => Chat.OfType<ItemChat>().Count(row => row.data.msg == text);
    }

    [Fact]
    public async Task TheOwnerFoundsATeamAndLetsSomebodyIn()
    {
        await Play("Ann");
        AddGems(60);
        var gems = GameConstan.GetGem();
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var form = App.Stage.Root.FindFirst<TeamForm>()!;
        form.FindFirst<TextField>()!.Type("Soup Stars");
        form.FindFirst<Stepper>()!.FindFirst<Button>()!.Tap();
        // Twice, as fast as she can: one team, one price.
        var create = ButtonOf("Social/Create")!;
        create.Tap();
        create.Tap();
        await WaitUntil(static () => ChatController.instance is not null && GameSocketManager.Instance!.IsOpen);
        Assert.Equal(gems - Table.CreateTeam.Value.GemCreate, GameConstan.GetGem());

        var ben = new Mate(server.Address);
        await ben.LogIn();
        Assert.Equal("0", (await ben.Ask("team_join", ("team_id", DataLoginUtils.SyncTeamId), ("confirmed", 1))).Status);
        await WaitUntil(static () => Chat.OfType<ItemMsgAcceptTeam>().Any());
        ButtonOf("Button/Yes")!.Tap();
        await WaitUntil(static () => Chat.OfType<ItemMsgJoinTeam>().Any() && !Chat.OfType<ItemMsgAcceptTeam>().Any());
        Assert.Equal(DataLoginUtils.SyncTeamId, (await ben.Team()).GetProperty("id").GetInt32());

        // He takes one place, before and after her game has heard that he is a member.
        Table.CreateTeam.Value.Member = 3;
        await WaitUntil(static () => SocialDataManager.GetMyTeamData() is { member: 2 });
        Assert.False(SocialDataManager.Instance!.IsFull);

        // Her list of members goes with the time, and with what she changes.
        UISocialHandle.Instance!.UpdateUI(SocialTab.MyTeam);
        await WaitUntil(static () => Members == 2);
        UISocialHandle.Instance.Open(new EditTeamInfo(SocialDataManager.GetMyTeamData()!));
        App.Stage.Root.FindFirst<TeamForm>()!.FindFirst<TextField>()!.Text = "Solo";
        ButtonOf("OK")!.Tap();
        await WaitUntil(static () => App.Stage.Root.FindFirst<MyTeam>()!.FindAll<Label>().Any(static label => label.Text == "Solo"));
        Assert.DoesNotContain(UISocialHandle.Instance.Node.FindAll<Label>(), static label => label.Text == "Soup Stars");
        await ben.Ask("team_leave", ("team_id", DataLoginUtils.SyncTeamId));
        await WaitUntil(static () => Members == 1);
        await ben.DisposeAsync();
    }

    [Fact]
    public async Task TwoPlayersMeetInATeamAndItsChat()
    {
        await Play("Ann");
        Create("Soup Stars", price: 0);
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        var isHeard = false;
        EventManager.onNewMsgRecieveEvent += _ => isHeard = true;
        GameSocketManager.Instance!.SendChatMsg("Hello!");
        await WaitUntil(() => isHeard);
        var team = DataLoginUtils.SyncTeamId;

        await Play("Ben");
        APIServerManager.SendPostAPI(new APITeamJoin(team), static _ => SocialDataManager.Instance!.LoadTeamDatas());
        await WaitUntil(static () => SocialDataManager.Instance!.IsJoinTeam());
        Assert.Equal((2, $"2/{Table.CreateTeam.Value.Member}"), (SocialDataManager.Instance!.memberDatas.Count, SocialDataManager.Instance.teamData!.Places));
        List<MessageData> chat = [];
        EventManager.onGetChatCurrentMsgEvent += all => chat = all;
        GameSocketManager.Instance!.EmitTeamGetCurrentMsg();
        await WaitUntil(() => chat.Count > 0);
        Assert.Equal(("Hello!", "Ann"), chat
            .Where(static message => message.request_type == -1)
            .Select(static message => (message.msg, message.fullname))
            .Single());
        MessageData? wish = null;
        EventManager.onNewMsgRecieveEvent += message => wish = message;
        GameSocketManager.Instance.SendRequestHearts();
        await WaitUntil(() => wish is { request_type: 0 });

        await Play("Ann");
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen && SocialDataManager.Instance!.IsJoinTeam());
        MessageData? helped = null;
        EventManager.onAcceptItemResultEvent += message => helped = message;
        GameSocketManager.Instance!.AcceptRequestHeart(wish!.request_id);
        await WaitUntil(() => helped is not null);
        Assert.Equal(0, helped!.msg_error);

        await Play("Ben");
        await WaitUntil(static () => GameSetting.datas is { Count: > 1 });
        var letter = GameSetting.datas!.Single(static letter => letter.IsLives);
        Assert.Equal("Ann", letter.Sender);
    }

    private static int Members => App.Stage.Root.FindAll<ItemMember>().Count;

    private async Task Cut(Mate other)
    {
        await Cut();
        await other.Hear("user_connect_socket_result");
    }
}
