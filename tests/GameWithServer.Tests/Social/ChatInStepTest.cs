using Zestova.Game.Tests.Server;
using Helping = Zestova.GameServer.Teams.Helping;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Social;

/// <summary>Whatever happens while the server or the connection is away: afterwards the chat says what was said, once.</summary>
public sealed class ChatInStepTest : TeamTest
{
    private static TextField Line => App.Stage.Root.FindFirst<ChatInput>()!.FindFirst<TextField>()!;

    /// <summary>Blanks that the server tidies, the same text twice, and a connection that breaks before or after the server has heard.</summary>
    [Fact]
    public async Task NoMessageIsLostOrSentTwice()
    {
        var ben = await NewMate();
        await ben.Found("Soup Stars");
        await Play("Ann");
        var ann = await NewMate(DataLoginUtils.GetDeviceID());
        await ann.Ask("team_join", ("team_id", 1), ("confirmed", 1));
        await ann.Ask("user_change_profile", ("new_profile", """{"avatar_frame":2}"""));
        GameSetting.DicProfile[DataLoginUtils.SyncUserId] = GameSetting.OwnProfile with { avatar_frame = 2 };
        await OpenTeams();
        await WaitUntil(static () => ChatController.instance is not null && GameSocketManager.Instance!.IsOpen);
        await ben.Connect();
        await ben.Emit("team_chat_send_message", new { msg = "Hi" });
        await WaitUntil(static () => Said("Hi") == 1);
        // Other authors' profiles don't take the place of one's own.
        Assert.Equal(2, GameSetting.OwnProfile.avatar_frame);

        await Say("Two  blanks");
        Assert.Equal(1, Said("Two blanks"));
        await Say("thanks");

        // After the server has it, and before the game knows.
        Line.Text = "see you";
        Line.Press(Key.Enter);
        while (!$"{await ben.Hear("team_chat_send_message_result")}".Contains("see you", StringComparison.Ordinal)) { }
        GameSocketManager.Instance!.InitSocket();
        await WaitUntil(static () => Line.Text.Length == 0);
        Step(5);

        // Before the server has it: it stays in the line, whatever was said earlier.
        Line.Text = "thanks";
        var port = server.Address.Port;
        await server.DisposeAsync();
        Line.Press(Key.Enter);
        await WaitUntil(static () => !GameSocketManager.Instance!.IsOpen);
        server = await OwnServer.Start(Options with { Port = port });
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        Step(5);
        await WaitUntil(static () => Said("thanks") == 1);
        Assert.Equal("thanks", Line.Text);
        Line.Press(Key.Enter);
        await WaitUntil(static () => Said("thanks") == 2 && Line.Text.Length == 0);

        // What isn't finished waits for the player, too.
        Line.Type("half a sen");
        Step(1);
        UISocialHandle.Instance!.Close();
        Step(1);
        await OpenTeams();
        await WaitUntil(static () => ChatController.instance is not null);
        Assert.Equal("half a sen", Line.Text);
    }

    /// <summary>Of the puppy's stickers she has won a single one.</summary>
    [Fact]
    public async Task AStickerThatWasWonReachesTheTeamAndEachBoosterOnOfferMayBeAskedFor()
    {
        var ben = await MeetInChat();
        DataManager.m_DataCurrency.Own(REWARD_TYPE.Emoji_puppy_2);
        StickerController.Open();
        Step(1);
        Tap(App.Stage.Root.FindFirst<StickerController>()!.Node.FindFirst<Choice>()!.Children[^1], 1);
        Tap(ButtonWith("social/sticker-4-2"));
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgSticker>() is { data: { sticker_cate: 4, sticker_id: 2 } });

        AskBoostController.Open();
        Step(1);
        // The server refuses none of them.
        var offered = App.Stage.Root.FindFirst<AskBoostController>()!.Node.FindFirst<Choice>()!.Children;
        Assert.Equal(offered.Count, Helping.Boosters.Count(static booster => ButtonWith(RewardCell.Icon((REWARD_TYPE)booster)) is not null));
        await ben.DisposeAsync();
    }

    [Fact]
    public async Task AMateWhoNeedsLivesGetsOneByATap()
    {
        var ben = await MeetInChat();
        await ben.Tell("team_send_request_heart", new { });
        await WaitUntil(static () => ButtonOf("Social/GiveHelp") is not null);
        ButtonOf("Social/GiveHelp")!.Tap();
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgHeart>() is { data.accepted_number: 1 });
        // Others have to give the rest.
        Assert.Null(ButtonOf("Social/GiveHelp"));
        await ben.DisposeAsync();
    }

    /// <summary>Each login builds the connection anew, and that may take a moment only.</summary>
    [Fact]
    public async Task WhatIsSaidBetweenTwoConnectionsIsThere()
    {
        var ben = await MeetInChat();
        var isIn = false;
        EventManager.onAfterLoginEvent += (_, _) => isIn = true;
        Login.Begin();
        await WaitUntil(() => isIn, 0.01f);
        await ben.Tell("team_chat_send_message", new { msg = "Hi" });
        await WaitUntil(static () => Said("Hi") == 1, 0.01f);
        await ben.DisposeAsync();
    }

    /// <summary>The panel lies over the chat.</summary>
    [Fact]
    public async Task WhatIsSaidWhileHeLooksAtHisTeamIsThere()
    {
        var ben = await MeetInChat();
        AboutTeam.OpenOwn();
        await WaitUntil(static () => ButtonOf("Social/Leave") is not null);
        await ben.Tell("team_chat_send_message", new { msg = "Hi" });
        await Listen();
        UISocialHandle.Instance!.Back();
        await WaitUntil(static () => Said("Hi") == 1);
        await ben.DisposeAsync();
    }

    /// <summary>The names of an earlier answer's authors come late.</summary>
    [Fact]
    public async Task AnOlderChatDoesntTakeThePlaceOfANewerOne()
    {
        var ben = await MeetInChat();
        var asked = 0;
        Slow(operation => operation == "user_data_get_list_id" && ++asked == 1 ? (0, 20) : default);
        await Reopen();
        await WaitUntil(() => asked == 1);
        await ben.Tell("team_chat_send_message", new { msg = "Hi" });
        await WaitUntil(static () => Said("Hi") == 1);
        var isHeard = false;
        EventManager.onGetChatCurrentMsgEvent += _ => isHeard = true;
        await Reopen();
        await WaitUntil(() => isHeard);
        Step(20);
        await Listen();
        Assert.Equal((2, 1), (asked, Said("Hi")));
        await ben.DisposeAsync();

        async Task Reopen()
        {
            GameSocketManager.Instance!.InitSocket();
            await WaitUntil(static () => GameSocketManager.Instance.IsOpen);
        }
    }

    /// <summary>The question who its authors are today is lost.</summary>
    [Fact]
    public async Task TheChatIsThereWithoutTheNewestNames()
    {
        Slow(static operation => operation == "user_data_get_list_id" ? (0, SlowNetwork.Broken) : default);
        var ben = await MeetInChat();
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgJoinTeam>() is not null);
        await ben.DisposeAsync();
    }

    [Fact]
    public async Task WhoGetsNoAnswerWhenHeSignsInStillHearsHisTeam()
    {
        var ben = await MeetInChat();
        Slow(static operation => operation == "user_login_by_cloud_username" ? (0, SlowNetwork.Broken) : default);
        Login.Network = new SocialPlatformManager();
        PlayerChange.SignIn();
        Step(1);
        App.Stage.Root.FindFirst<SignInPopup>()!.Node.FindFirst<TextButton>()!.Tap();
        await WaitUntil(static () => !GameSocketManager.Instance!.IsOpen, 0.01f);
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        await ben.Tell("team_chat_send_message", new { msg = "Hi" });
        await WaitUntil(static () => Said("Hi") == 1);
        await ben.DisposeAsync();
    }

    /// <summary>A team mate gives it while an earlier answer is still on its way.</summary>
    [Fact]
    public async Task ALifeThatHasComeStaysAmongTheLetters()
    {
        var ben = await MeetInChat();
        var asked = 0;
        Slow(operation => operation == "email_user_get_list" && ++asked == 1 ? (0, 20) : default);
        Mails.Load();
        GameSocketManager.Instance!.SendRequestHearts();
        await WaitUntil(() => asked == 1 && App.Stage.Root.FindFirst<ItemMsgHeart>() is not null);
        await ben.Tell("team_accept_request_heart", new { request_id = App.Stage.Root.FindFirst<ItemMsgHeart>()!.data.request_id });
        await WaitUntil(static () => Mails.Lives.Any());
        Step(30);
        await Listen();
        Assert.Single(Mails.Lives);
        await ben.DisposeAsync();
    }

    /// <summary>It was to take the place of the one here, but the player has come further meanwhile.</summary>
    [Fact]
    public async Task TheChatLivesOnWhenAnotherComputersSaveIsTurnedDown()
    {
        var ben = await MeetInChat();
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        var here = DataSyncUtils.ToJson();
        DataManager.m_DataCurrency.TotalStars = 5;
        using var form = new FormUrlEncodedContent(new APIUserDataPush().GetPostData());
        DataSyncUtils.SaveData(here);
        using var web = new HttpClient();
        await web.PostAsync(new Uri(GameSetting.SERVER_API_BASE_URL + "user_data_push"), form, TestContext.Current.CancellationToken);

        AllAdsController.ShowRewardedVideo(static _ => { }, "test");
        Login.Begin();
        await WaitUntil(static () => SaveSync.Phase == SavePhase.There);
        DataManager.m_DataCurrency.TotalStars = 9;
        await WaitUntil(static () => SaveSync.Phase != SavePhase.There);
        Step(1);
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        await ben.Tell("team_chat_send_message", new { msg = "Hi" });
        await WaitUntil(static () => Said("Hi") == 1);
        Assert.Equal(9, DataManager.m_DataCurrency.TotalStars);
        await ben.DisposeAsync();
    }

    /// <summary>The server tells it to those who have stayed.</summary>
    [Theory]
    [InlineData("talks")]
    [InlineData("asks for lives")]
    [InlineData("helps")]
    public async Task WhoHasLeftOnAnotherComputerDoesntTalkToNobody(string deed)
    {
        var ben = await MeetInChat();
        await ben.Tell("team_send_request_heart", new { });
        await WaitUntil(static () => ButtonOf("Social/GiveHelp") is not null);
        await (await NewMate(DataLoginUtils.GetDeviceID())).Ask("team_leave", ("team_id", Team!.id), ("confirmed", 1));
        Line.Text = "Hi";
        if (deed == "talks") Line.Press(Key.Enter);
        else if (deed == "helps") ButtonOf("Social/GiveHelp")!.Tap();
        else GameSocketManager.Instance!.SendRequestHearts();
        await WaitUntil(static () => UISocialHandle.Instance!.Shown == SocialTab.Create);
        await ben.DisposeAsync();
    }

    private static int Said(string text) => App.Stage.Root.FindAll<ItemChat>().Count(row => row.data.msg == text);

    private async Task Say(string text)
    {
        Line.Text = text;
        Line.Press(Key.Enter);
        await WaitUntil(static () => Line.Text.Length == 0);
        Step(5);
    }
}
