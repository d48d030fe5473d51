namespace Zestova.Game.Social;

/// <summary>The tabs of the social screen. Which of them are there depends on whether the player has a team.</summary>
public enum SocialTab
{
    Create, Chat, Find, MyTeam, Ranking, Friends,
}

/// <summary>
/// The social screen: tabs on the left, their page on a card, the player's team in the corner. What needs more room covers it all for a while:
/// <c>UISocialHandle.Instance?.Open(new FindTeamController())</c>, and <see cref="Back"/>. It follows the player into a team and out again by itself.
/// </summary>
[Template("Prefabs/UISocial")]
public sealed partial class UISocialHandle : UIPopup
{
    /// <summary>The size of the card, and how far a page may go on it.</summary>
    public const float Width = 910, Height = 518, PageWidth = 882;

    private const float TabHeight = 80, TabStep = 87;

    private static readonly (SocialTab Tab, string Term, string Title, string Icon, Func<Node> Page)[] all =
    [
        (SocialTab.Create, "Social/TabCreate", "Social/Title", "social/team", static () => new CreateTeam()),
        (SocialTab.Chat, "Social/TabChat", "Social/Title", "social/chat", static () => new Node("ChatPage") { Components = { new ChatController() } }),
        (SocialTab.Find, "Social/TabFind", "Social/Title", "social/search", static () => new JoinTeam()),
        (SocialTab.MyTeam, "Social/TabMyTeam", "Social/TabMyTeam", "social/members", static () => new MyTeam()),
        (SocialTab.Ranking, "Social/TabRanking", "Social/TabRanking", "social/score", static () => new RatingController()),
        (SocialTab.Friends, "Social/TabFriends", "Friends/Title", "social/friends", SocialFriends.Make),
    ];

    private readonly Node screen = new("Screen"), tabs = new("Tabs"), team = new("Team") { Position = new Vector2(-456, -196) };
    private readonly Picture card = new("ui/card", Width, Height) { Position = new Vector2(81, -11) };
    private Panel panel = null!;
    private Node? page;

    // The team that the tabs are for.
    private int teamId = -1;

    public static UISocialHandle? Instance => Newest<UISocialHandle>();

    public SocialTab Shown { get; private set; }

    protected override Counters Above => Counters.Gems | Counters.Lives;

    /// <summary>Shows a tab; its page is made anew.</summary>
    public void UpdateUI(SocialTab tab)
    {
        Shown = tab;
        var about = Array.Find(all, one => one.Tab == tab);
        panel.Title!.Text = Texts.Of(about.Title);
        ShowTabs();
        page?.DestroyNow();
        page = card.AddChild(about.Page());
    }

    /// <summary>Shows the tabs for whoever has a team, or for whoever has none, and the first of them.</summary>
    public void StateUI()
    {
        teamId = DataLoginUtils.SyncTeamId;
        while (screen.Children.Count > 1) Back();
        UpdateUI(teamId == 0 ? SocialTab.Create : SocialTab.Chat);
    }

    /// <summary>Covers the screen with a panel.</summary>
    public void Open(Node cover)
    {
        screen.Children[^1].IsActive = false;
        screen.AddChild(cover);
        cover.Zoom = 0.9f;
        cover.ScaleTo(1, 0.2f).Ease(Ease.OutBack).RealTime();
    }

    /// <summary>Takes the newest cover away.</summary>
    public void Back()
    {
        screen.Children[^1].DestroyNow();
        screen.Children[^1].IsActive = true;
    }

    protected override void OnClose()
    {
        if (screen.Children.Count > 1)
        {
            Back();
            return;
        }
        HidePopup();
        GameSetting.showAdsInterOnce(ref GameSetting.iapAds, "Ads inter Social");
    }

    protected override Node Build()
    {
        panel = new Panel(1150, 640, Texts.Of("Social/Title"), Close) { Y = -30, Children = { team, tabs, card } };
        screen.Children.Add(panel);
        StateUI();
        Follow(() => (teamId == 0 ? 0 : DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName), ShowTeam);
        return screen;
    }

    protected override void Enabled()
    {
        base.Enabled();
        EventManager.onTeamDataEvent += OnTeamData;
        Afterwards(() => EventManager.onTeamDataEvent -= OnTeamData);
        SocialDataManager.Instance?.LoadTeamDatas();
    }

    private void OnTeamData(TeamData? former, TeamData? now)
    {
        // On its way out it stays as it is.
        if (IsClosing) return;
        if (DataLoginUtils.SyncTeamId != teamId) StateUI();
        else if (former != now && Shown == SocialTab.MyTeam) UpdateUI(Shown);
        (screen.Children[^1] as AboutTeam)?.StateButton();
        if (former != now && now is not null && screen.Children[^1] is AboutOwnTeam)
        {
            Back();
            Open(new AboutOwnTeam(now));
        }
        if (SocialDataManager.Instance is not { Refusal: { } refused } social) return;
        social.Refusal = null;
        TipText.CreateSocialError(Texts.Of("Social/Refused", refused.name));
    }

    private void ShowTeam((int Badge, string Name) now)
    {
        var (badge, name) = now;
        team.Children.Clear();
        if (badge < 1)
        {
            team.Children.Add(new Picture("social/team") { Y = 6 }.Within(112, 112));
            return;
        }
        team.Children.Add(
        [
            new Button(AboutTeam.OpenOwn) { Size = new Vector2(120, 120), Y = 18, Children = { new ItemBadgeController(badge, 112) } },
            new Label(name, Looks.Body with { Size = 20 }, 160, 30) { Y = -54 },
        ]);
    }

    private void ShowTabs()
    {
        tabs.Children.Clear();
        card.Children.OfType<Button>().ToList().ForEach(static tab => tab.DestroyNow());
        var y = 206f;
        foreach (var (tab, term, _, icon, _) in all.Where(IsThere))
        {
            var isShown = tab == Shown;
            var word = new Label(Texts.Of(term), Looks.Button with { Size = isShown ? 21 : 19 }, 100, 50) { Align = 0, X = 27 };
            if (isShown) TextStyle.Of(word).ChangeStyleText(TYPE_TEXT.ContentNumber);
            else TextStyle.Of(word).ChangeStyleTextCustomize(TextStyle.colorMenuSocial, TYPE_OUTLINE_SHADOW.None);
            var button = new Button(isShown ? "social/side-tab-on" : "social/side-tab-off", () => UpdateUI(tab), isShown ? 170 : 166, TabHeight)
            {
                Name = $"{tab}",
                Position = new Vector2(isShown ? -453 : -455, y),
                Children =
                {
                    new Picture(icon) { X = -50 }.Within(42, 42), word,
                },
            };
            // The chosen one is open, and lies over the card's edge. A list that stayed empty for want of an answer can be asked for again there.
            (button.IsEnabled, button.IsGrey) = (!isShown || tab is SocialTab.Find or SocialTab.MyTeam, false);
            if (isShown) card.AddChild(button).Position -= card.Position;
            else tabs.AddChild(button);
            y -= TabStep;
        }
    }

    private bool IsThere((SocialTab Tab, string, string, string, Func<Node>) one) => one.Tab switch
    {
        SocialTab.Create or SocialTab.Find => teamId == 0,
        SocialTab.Chat or SocialTab.MyTeam => teamId != 0,
        SocialTab.Friends => SocialPlatformManager.IsLoggedIn || GameSetting.OpenLoginFb != 0,
        _ => true,
    };
}
