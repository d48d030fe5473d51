using System.Globalization;

namespace Zestova.Game.Tests.Social;

public sealed class ChatLogTest : GameTest
{
    [Fact]
    public void WhatIsHeardWhileTheChatIsOnItsWayIsNewerThanTheChat()
    {
        var log = new ChatLog();
        log.Add(Row(1, 0));
        log.Asked();
        log.Add(Row(3, 2));
        log.Add(Row(5, 0));
        log.Remove(2);
        log.Replace([Row(2, 0), Row(3, 1), Row(4, 0)]);
        Assert.Equal([(3, 2), (4, 0), (5, 0)], log.Rows.Select(static row => (row.request_id, row.accepted_number)));

        // The next one replaces all that was heard before it was asked for.
        log.Asked();
        log.Replace([Row(3, 3)]);
        Assert.Equal([(3, 3)], log.Rows.Select(static row => (row.request_id, row.accepted_number)));
    }

    /// <summary>The new team's own has yet to come.</summary>
    [Theory]
    [InlineData(5, 1)]
    [InlineData(6, 0)]
    public void NobodyReadsTheChatOfHisFormerTeam(int team, int rows)
    {
        DataLoginUtils.SyncTeamId = 5;
        ChatLog.Last.Add(Row(1, 0));
        DataLoginUtils.SyncTeamId = team;
        Assert.Equal(rows, ChatLog.Last.Rows.Count);
    }

    /// <summary>The server answers only so often.</summary>
    [Fact]
    public void QuickTapsOnTheTabsEmptyNoChat()
    {
        Templates.Prepare("Prefabs/UISocial", "chat");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var chat = ChatController.instance;
        var rows = Rows();
        Open("Chat");
        Assert.Equal((true, chat), (rows > 0, ChatController.instance));
        // What the server takes out doesn't come back with a tab.
        EventManager.RaiseTeamHasRemoveEvent([2]);
        Open("MyTeam");
        Open("Chat");
        Assert.Equal(rows - 1, Rows());

        static int Rows() => App.Stage.Root.FindAll<MessageItemBase>().Count();

        void Open(string tab) => Tap(App.Stage.Root.FindAll<Button>().First(button => button.Name == tab), 0.5f);
    }

    /// <summary>No text looks older than the one above it, nor does one that was long on its way.</summary>
    [Theory]
    [InlineData(0, 16)]
    [InlineData(3, 0)]
    public void TextsGrowOlderTogether(int onItsWay, float seen)
    {
        Templates.Prepare("Prefabs/UISocial", "chat");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Say(20, 0);
        Step(5 + onItsWay);
        Say(21, onItsWay);
        Step(seen);
        Assert.Equal(5, Age(20) - Age(21));

        static void Say(int id, int onItsWay) => EventManager.RaiseNewMsgRecieveEvent(new MessageData
        {
            request_id = id,
            request_type = -1,
            msg = "Hi",
            time_request = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddSeconds(-onItsWay)),
        });

        static int Age(int id)
        {
            var words = App.Stage.Root.FindAll<ItemChat>().Single(row => row.data.request_id == id).FindAll<Label>().Select(static label => label.Text);
            return Enumerable.Range(1, 59).Single(seconds => words.Contains(Texts.Of("Time/SecondsAgo", seconds)));
        }
    }

    /// <summary>He reads what was said before, and a new text has come below.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapOnTheArrowOrHisOwnWordsLeadToTheNewest(bool writes)
    {
        Templates.Prepare("Prefabs/UISocial", "news below");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var arrow = App.Stage.Root.FindAll<Button>().Single(static button => button.Name == "Newest");
        Assert.True(arrow.IsActive);
        var own = new MessageData { request_id = 20, request_type = -1, user_id = DataLoginUtils.SyncUserId, msg = "Me!" };
        if (writes) EventManager.RaiseNewMsgRecieveEvent(own);
        else Tap(arrow);
        Step(1);
        var view = ChatController.instance!.Node.FindFirst<ScrollView>()!;
        Assert.Equal((view.Range, false), (view.Offset, arrow.IsActive));
        // There he sees what comes next without the arrow.
        EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_id = 21, request_type = -1, user_id = 12, msg = "You!" });
        Step(1);
        Assert.Equal((view.Range, false), (view.Offset, arrow.IsActive));
    }

    /// <summary>What he has written stays in the line.</summary>
    [Theory]
    [InlineData(300, "Social/TipText_Chat_Msg_Long")]
    [InlineData(0, "Social/TipText_Chat_Msg_Input")]
    [InlineData(299, null)]
    public void WhoeverWritesTooMuchOrNothingIsToldSo(int letters, string? told)
    {
        var line = App.Stage.Root.AddChild(new ChatInput()).FindFirst<TextField>()!;
        line.Text = new string('a', letters);
        line.Press(Key.Enter);
        Step();
        Assert.Equal((letters, told is null ? null : Texts.Of(told)), (line.Text.Length, App.Stage.Root.FindFirst<TipText>()?.Node.FindFirst<Label>()!.Text));
        // Only a whole text needs a connection.
        Assert.Equal(told is null, UINoInternetHandle.Instance is not null);
    }

    /// <summary>The request that somebody has answered is told anew.</summary>
    [Fact]
    public void WhoeverReadsFurtherUpStaysThereWhenAMateHelpsHim()
    {
        Templates.Prepare("Prefabs/UISocial", "news below");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var request = App.Stage.Root.FindAll<ItemMsgHeart>().First(static row => row.data.user_id == DataLoginUtils.SyncUserId).data;
        EventManager.RaiseNewMsgRecieveEvent(request);
        Step(1);
        Assert.Equal(0, ChatController.instance!.Node.FindFirst<ScrollView>()!.Offset);
        var rows = App.Stage.Root.FindAll<MessageItemBase>().Select(static row => row.data.request_id).ToList();
        Assert.Equal(rows.Order(), rows);
    }

    [Fact]
    public void OnlyTheOwnerSeesWhoWantsToJoin()
    {
        var log = new ChatLog();
        Assert.False(log.Add(new MessageData { request_id = 1, request_type = 5, user_id = 7 }));
        log.Replace([new MessageData { request_id = 2, request_type = 5, user_id = 7 }]);
        Assert.Empty(log.Rows);
    }

    /// <summary>The server would turn away whoever is let in. The last place may have been given away only now.</summary>
    [Theory]
    [InlineData(30, 0)]
    [InlineData(29, 1)]
    public void WhoWantsToJoinAFullTeamGoesOnWaiting(int members, int letIn)
    {
        Services.Add(new SocialDataManager());
        Step();
        (Table.CreateTeam.Value.Member, SocialDataManager.Instance!.teamData) = (30, new TeamData(5, member: members, join_status: 0));
        FakeServer.Answer("team_request_accept");
        foreach (var player in new[] { 7, 8 })
        {
            App.Stage.Root.AddChild(MessageItemBase.Make(new MessageData { request_type = (int)MessageKind.AsksToJoin, user_id = player }))
                .FindFirst<TextButton>()!.Tap();
        }
        Step(0.1f);
        Assert.Equal(letIn, FakeServer.Asked.Count);
        Assert.NotNull(App.Stage.Root.FindFirst<TipText>());
    }

    /// <summary>After a "no" from the server the game asks for the team: the owner may have left it on another computer.</summary>
    [Theory]
    [InlineData("Button/Yes", "team_request_accept", "0")]
    [InlineData("Button/No", "team_request_reject", "0")]
    [InlineData("Button/No", "team_request_reject", "1")]
    public void TheOwnersAnswerIsForWhoeverHasAsked(string button, string answer, string status)
    {
        Services.Add(new SocialDataManager());
        FakeServer.Answer(answer, status: status);
        var request = App.Stage.Root.AddChild(MessageItemBase.Make(new MessageData { request_type = (int)MessageKind.AsksToJoin, user_id = 7 }));
        Step();
        Tap(ButtonOf(button, request), 0.1f);
        Assert.Equal(status == "0" ? [answer] : [answer, "team_me"], FakeServer.Asked.Select(static asked => asked.Operation));
        // Whoever is still there can be answered again.
        Assert.Equal(("7", true), (FakeServer.Asked[0].Form["user_id_request"], ButtonOf(button, request)!.IsEnabled));
    }

    /// <summary>He has left again before the game has heard of him. An answer that was on its way when he was let in doesn't count him.</summary>
    [Fact]
    public void WhoeverIsLetInTakesAPlaceUntilTheTeamIsLoadedAnew()
    {
        Services.Add(new SocialDataManager());
        Step();
        Table.CreateTeam.Value.Member = 30;
        FakeServer.Answer("team_request_accept");
        FakeServer.Answer("team_me", """{"team_info":"{\"id\":5,\"member\":29,\"join_status\":0}","mem":"[]"}""");
        var team = SocialDataManager.Instance!;
        team.LoadTeamDatas();
        APIServerManager.SendPostAPI(new APITeamRequestAccept(7));
        Step(0.1f);
        Assert.Equal((29, true), (team.teamData!.member, team.IsFull));
        team.LoadTeamDatas();
        Step(0.1f);
        Assert.False(team.IsFull);
    }

    [Theory]
    [InlineData(7, 1, 2, "[\"8\"]", true)]
    [InlineData(7, 1, 2, "[\"8\",\"1001\"]", false)]
    [InlineData(7, 1, 3, "[]", false)]
    [InlineData(7, -1, 0, "[]", false)]
    [InlineData(1001, 1, 0, "[]", false)]
    public void HelpIsOfferedWhereTheServerTakesIt(int asker, int hoursLeft, int helped, string helpers, bool isOffered)
    {
        DataLoginUtils.SyncUserId = 1001;
        var request = MessageItemBase.Make(new MessageData
        {
            request_type = (int)MessageKind.AsksForLives, user_id = asker, accepted_number = helped, accepted_users = helpers,
            time_expired = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(hoursLeft)),
        });
        Assert.Equal(isOffered, request.FindFirst<TextButton>() is not null);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void OnlyWhoeverCouldNotHelpIsToldWhy(int error, bool isTold)
    {
        Templates.Prepare("Prefabs/UISocial", "chat");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var request = App.Stage.Root.FindFirst<ItemMsgHeart>()!.data;
        EventManager.RaiseAcceptItemEvent(new MessageData { request_id = request.request_id, msg_error = error, msg = "Social/NotNow" });
        Step();
        Assert.Equal(isTold ? Texts.Of("Social/NotNow") : null, App.Stage.Root.FindFirst<TipText>()?.Node.FindFirst<Label>()!.Text);
    }

    [Fact]
    public void ABadWordIsCoveredWhileTheNextOneIsTyped()
    {
        Templates.Prepare("Prefabs/UISocial", "chat");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var line = App.Stage.Root.FindFirst<ChatInput>()!.FindFirst<TextField>()!;
        line.Type("What the fuck ");
        Step(2);
        line.Type("is fuck");
        Step(2);
        Assert.Equal("What the **** is fuck", line.Text);
        // Others may play with another game, which lets everything through.
        var heard = MessageItemBase.Make(new MessageData { request_type = (int)MessageKind.Talk, msg = "What the fuck" });
        Assert.Equal("What the ****", heard.FindAll<Label>().Last().Text);
    }

    /// <summary>He reads the chat, or the list of letters.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ALifeThatComesAsALetterIsToldOfAndCanBeTakenAtOnce(int tab)
    {
        Templates.Prepare("Prefabs/UISocial", "letters");
        var letters = GameSetting.datas!;
        GameSetting.datas = [];
        UIController.Instance.InitPopupUISocial();
        Step(1);
        ChatController.instance!.ChangeTabChat(tab);
        var badge = App.Stage.Root.FindAll<Picture>().Single(static picture => picture.Name == "Waiting");
        Assert.False(badge.IsActive);
        GameSetting.datas = letters[..1];
        EventManager.RaiseMailEvent();
        Step();
        ChatController.instance.ChangeTabChat(1);
        Assert.Equal((true, "1", true), (badge.IsActive, badge.FindFirst<Label>()!.Text, ButtonOf("Clam") is not null));
    }

    [Theory]
    [InlineData(4 * 3600, "4 Hour")]
    [InlineData(150, "\n2:30")]
    [InlineData(20, "20 Sec")]
    public void WhoeverHasAskedForLivesMayStillAskForABooster(int seconds, string said)
    {
        var input = App.Stage.Root.AddChild(new ChatInput());
        var now = TimeUtils.GetStableServerTime();
        input.OnGetRequestTimeEvent(boost: now, heart: now.AddSeconds(seconds), server: now);
        Step();
        var waits = Assert.Single(input.FindAll<Button>(), static button => button.Face!.Source == "ui/button-grey");
        Assert.Contains(waits.FindAll<Picture>(), static icon => icon.Source == "social/ask-heart");
        Assert.NotSame(waits, App.Stage.Input.At(Middle(waits)));
        var parts = said.Split(' ');
        Assert.Contains(Texts.Of(parts[^1], parts[0]).Replace(' ', '\u00A0'), waits.FindFirst<Label>()!.Text);
    }

    /// <summary>Who comes and goes is told in the player's language; any other news in the words of its server.</summary>
    [Theory]
    [InlineData(MessageKind.Joined, "Social/Joined")]
    [InlineData(MessageKind.Left, "Social/Left")]
    [InlineData(MessageKind.GoodNews, "The team is second in town")]
    [InlineData(MessageKind.BadNews, "The team is second in town")]
    public void ANoticeTellsWhatHasHappened(MessageKind kind, string told) =>
        Assert.Equal(
            Texts.Of(told, ("name", "Ann")),
            MessageItemBase.Make(new MessageData { request_type = (int)kind, fullname = "Ann", msg = "The team is second in town" })
                .FindFirst<Label>()!.Text);

    /// <summary>The label itself knows where a line may end in them.</summary>
    [Theory]
    [InlineData("a")]
    [InlineData("m")]
    [InlineData("🇩🇪")]
    [InlineData("ปลา")]
    [InlineData("ه")]
    public void EndlessWordsStayAsTheyAreAndInTheirBubble(string part)
    {
        var text = string.Concat(Enumerable.Repeat(part, 90));
        var words = MessageItemBase.Make(new MessageData { request_type = (int)MessageKind.Talk, msg = text })
            .FindAll<Label>().Single(label => label.Text == text);
        Assert.Equal(1, words.Fit);
        Assert.InRange(words.TextSize.X, 200, 541);
    }

    private static MessageData Row(int id, int helped) => new() { request_id = id, accepted_number = helped };
}
