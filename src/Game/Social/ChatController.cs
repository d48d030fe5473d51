namespace Zestova.Game.Social;

/// <summary>The chat tab: what the team says, the line to write, and lives that came as letters on a tab of their own.</summary>
public sealed class ChatController : Component
{
    private static ChatController? m_instance;

    private readonly ChatLog log = ChatLog.Last;
    private readonly Column rows = new() { Gap = 8, Padding = new Edges(0, 6) };
    private readonly Dictionary<int, MessageItemBase> shown = [];
    private readonly ChatInput input = new() { Y = -211 };
    private readonly Label waiting = new("3", Looks.Badge, 24, 22);
    private readonly Node team = new("Team") { Y = 219 };
    private readonly Button newest;
    private Node tabChat = null!, tabMail = null!;
    private ScrollView view = null!;
    private Choice tabs = null!;

    // Which connection was asked for the whole chat; 0 for none.
    private int connection;

    public ChatController() => newest = new Button("ui/button-green", ShowNewest, 76, 58)
    {
        Name = "Newest", Y = -138, IsActive = false,
        Children = { new Picture("ui/arrow") { Y = 4, Zoom = 0.5f, Rotation = -90 } },
    };

    public static ChatController? instance => m_instance.Alive();

    private bool IsAtEnd => view.Offset >= view.Range - 4;

    /// <summary>Shows the chat (0) or the letters (1).</summary>
    public void ChangeTabChat(int tab)
    {
        tabs.Chosen = tab;
        foreach (var (i, button) in tabs.Children.OfType<Button>().Index()) (button.IsEnabled, button.IsGrey) = (i != tab, false);
        (tabChat.IsActive, tabMail.IsActive) = (tab == 0, tab == 1);
    }

    protected override void Created()
    {
        m_instance = this;
        WordFilterManager.Init();
        var cell = new Vector2(286, 60);
        tabs = new Choice(cell, 2,
        [
            Choice.Word("social/chat", Texts.Of("Social/TabChat"), cell.X),
            Choice.Word("ui/letter", Texts.Of("Social/TabMail"), cell.X),
        ], ChangeTabChat)
        {
            Position = new Vector2(150, 217),
        };
        tabs.Children[1].AddChild(new Picture("map/badge")
        {
            Name = "Waiting", Corner = Spot.TopRight, Position = new Vector2(10, 10), Children = { waiting },
        });
        view = new ScrollView(rows, UISocialHandle.PageWidth - ScrollBar.Side, 356) { FollowsEnd = true, Position = new Vector2(-ScrollBar.Side / 2, 6) };
        tabChat = new Node("Chat") { Children = { view, new ScrollBar(view), newest, input } };
        tabMail = new SocialMail(UISocialHandle.PageWidth, 420) { Y = -36 };
        Node.Children.Add([team, tabs, tabChat, tabMail]);
        ChangeTabChat(0);
        // Until the answer is there, which may take its time.
        foreach (var message in log.Rows) Put(message);
        Follow(static () => (DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName), ShowTeam);
        Follow(() => IsAtEnd, isAtEnd => newest.IsActive &= !isAtEnd);
        Follow(static () => Mails.LivesWaiting, count => (waiting.Text, waiting.Parent!.IsActive) = ($"{count}", count > 0));
        Every(10, ShowTimes);
    }

    protected override void Enabled()
    {
        EventManager.onGetChatCurrentMsgEvent += OnGetCurrentMsgEvent;
        EventManager.onNewMsgRecieveEvent += OnNewMsgRecieveEvent;
        EventManager.onAcceptItemResultEvent += OnAcceptItemResult;
        EventManager.onTeamHasRemoveEvent += OnTeamHasRemoveEvent;
        EventManager.onGetRequestTimeEvent += input.OnGetRequestTimeEvent;
        EventManager.onTeamDataEvent += OnTeamData;
        Afterwards(() =>
        {
            EventManager.onGetChatCurrentMsgEvent -= OnGetCurrentMsgEvent;
            EventManager.onNewMsgRecieveEvent -= OnNewMsgRecieveEvent;
            EventManager.onAcceptItemResultEvent -= OnAcceptItemResult;
            EventManager.onTeamHasRemoveEvent -= OnTeamHasRemoveEvent;
            EventManager.onGetRequestTimeEvent -= input.OnGetRequestTimeEvent;
            EventManager.onTeamDataEvent -= OnTeamData;
        });
        connection = 0;
        Every(0.5f, Watch, first: 0);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialAskHeartSocial, UISocialHandle.Instance);
    }

    protected override void Disabled() => Cancel(Watch);

    private void ShowTeam((int Badge, string Name) now)
    {
        team.Children.Clear();
        team.Children.Add(
        [
            new ItemBadgeController(now.Badge, 60) { X = -408 },
            new Label(now.Name, Looks.Body with { Size = 27 }, 210, 40) { Align = 0, X = -264 },
        ]);
    }

    // What was said while there was no connection is told by the whole chat. It may have been away for a moment only.
    private void Watch()
    {
        if (GameSocketManager.Instance is not { IsOpen: true } open || open.TimesOpened == connection) return;
        connection = open.TimesOpened;
        Ask();
    }

    // Only the owner is told who wants to join.
    private void OnTeamData(TeamData? former, TeamData? now)
    {
        if (connection > 0 && former?.owner_id != now?.owner_id) Ask();
    }

    private void Ask()
    {
        log.Asked();
        GameSocketManager.Instance!.EmitTeamGetCurrentMsg();
        GameSocketManager.Instance.EmitGetUserRequestTime();
        Mails.Load();
    }

    private void OnGetCurrentMsgEvent(List<MessageData> all)
    {
        log.Replace(all);
        rows.Children.Clear();
        shown.Clear();
        foreach (var message in log.Rows) Put(message);
        all.ForEach(input.Heard);
    }

    private void OnNewMsgRecieveEvent(MessageData message)
    {
        if (!log.Add(message)) return;
        var isNew = !shown.ContainsKey(message.request_id);
        newest.IsActive |= isNew && !IsAtEnd;
        Put(message);
        ShowTimes();
        if (isNew) shown[message.request_id].ScaleThrough((0.85f, 0), (1.03f, 0.15f), (1, 0.1f));
        input.Heard(message);
        // Whoever writes sees it, however far he has scrolled back.
        if (isNew && message.user_id == DataLoginUtils.SyncUserId) After(0.05f, ShowNewest);
    }

    // All at the same time, or a text could look older than the one above it.
    private void ShowTimes()
    {
        foreach (var text in rows.Children.OfType<ItemChat>()) text.ShowTime();
    }

    private void ShowNewest() => view.ScrollTo(view.Range);

    private void OnTeamHasRemoveEvent(List<int> ids)
    {
        foreach (var id in ids)
        {
            log.Remove(id);
            if (shown.Remove(id, out var row)) row.Destroy();
        }
    }

    private void OnAcceptItemResult(MessageData message)
    {
        if (message.msg_error == 1 && shown.TryGetValue(message.request_id, out var row)) TipText.Create(message.msg, row);
    }

    private void Put(MessageData message)
    {
        var row = MessageItemBase.Make(message);
        var place = rows.Children.Count;
        if (shown.TryGetValue(message.request_id, out var old))
        {
            place = rows.Children.IndexOf(old);
            old.DestroyNow();
        }
        rows.Children.Insert(place, row);
        shown[message.request_id] = row;
    }
}
