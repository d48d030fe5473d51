namespace Zestova.Game.Social;

/// <summary>The friends tab: who plays, too, and lives to ask for, to send and to take. Signed out it only has the way in.</summary>
public sealed class SocialFriends : Component
{
    private TeamList? list;

    /// <summary>Makes the tab's page.</summary>
    public static Node Make() => new("Friends") { Components = { new SocialFriends() } };

    protected override void Enabled()
    {
        EventManager.onFriendsEvent += RefreshData;
        EventManager.onAfterLoginEvent += OnLogin;
        Afterwards(() =>
        {
            EventManager.onFriendsEvent -= RefreshData;
            EventManager.onAfterLoginEvent -= OnLogin;
        });
        RefreshData();
        // Others may have signed in since.
        APIServerManager.CheckSendFriendDataToServer();
    }

    private void OnLogin(bool result, bool loginCloud) => RefreshData();

    private void RefreshData()
    {
        if (!SocialPlatformManager.IsLoggedIn)
        {
            Node.Children.Clear();
            Node.Children.Add(MakeInvitation());
            return;
        }
        if (list?.Parent is null)
        {
            // A code opens nothing on a computer that has only its own server.
            var hasCode = LocalServer.Meeting is not null;
            list = hasCode ? new(UISocialHandle.PageWidth, 376) { Y = 62 } : new(UISocialHandle.PageWidth, 406) { Y = 47 };
            Node.Children.Clear();
            Node.Children.Add([list, MakeButtons()]);
            if (hasCode) Node.Children.Add(new WordButton(Texts.Of("Friends/Code"), SignInCode.Open, 400) { Y = -150 });
        }
        var friends = GameSetting.lstInfoFriends.Values.OrderByDescending(static friend => friend.star).ToList();
        if (friends.Count == 0) friends.Add(Own());
        list.Show(friends.Select((friend, i) => new SocialItemFriends(i + 1, friend, list.RowWidth)));
    }

    private static InfoFriends Own() => new(
        DataLoginUtils.SyncUserId, DataLoginUtils.SyncFullName, DataManager.m_DataCurrency.TotalStars, team_id: DataLoginUtils.SyncTeamId,
        avatar_id: DataManager.m_DataSocial.avatarId, avatar_url: DataManager.m_DataSocial.avatarUrl);

    private static Row MakeButtons() => new()
    {
        Gap = 8,
        Y = -205,
        Children =
        {
            new TextButton(Texts.Of("Friends/Ask"), "green", 288, 76, Ask, "social/ask-heart"),
            new TextButton(Texts.Of("F15"), "blue", 288, 76, static () => new SendHeartController().Open(), "social/help"),
            new TextButton(Texts.Of("F29"), "blue", 288, 76, static () => new AcceptHeartController().Open(), "ui/icons/heart"),
        },
    };

    private static void Ask()
    {
        if (!UINoInternetHandle.Stops()) new AskHeartController().Open();
    }

    private static Node MakeInvitation() => new("Invitation")
    {
        Children =
        {
            new Node("Reward") { Y = 92, Components = { new PanelFB() } },
            new TextButton(Texts.Of("Profile/Connect"), "blue", 400, 108, UIController.Instance.InitPopupFaceBook) { Y = -26 },
        },
    };
}

/// <summary>A line about a friend.</summary>
public abstract class FriendLine(float width, bool isOwn = false) : ListRow(width, 70, null, isOwn)
{
    /// <summary>Adds his stars, and the team he cooks in.</summary>
    protected void AddDeeds(InfoFriends friend)
    {
        AddCount("ui/icons/star", NumberText.Of(friend.star), 112);
        if (friend.team_id > 0) SocialDataManager.Instance?.GetTeamData(friend.team_id, AddTeam);
    }

    private void AddTeam(TeamData team) => AddEnd(new Row
    {
        Fits = false, Align = Spot.Left, Gap = 10, Size = new Vector2(260, 56),
        Children = { new ItemBadgeController(team.avatar_id, 54), new Label(team.name, Looks.Small with { Size = 22 }, 200, 34) { Hugs = true } },
    });
}

/// <summary>A friend in the ranking.</summary>
public sealed class SocialItemFriends : FriendLine
{
    public SocialItemFriends(int rank, InfoFriends friend, float width) : base(width, friend.id == DataLoginUtils.SyncUserId)
    {
        AddRank(rank);
        Add(SocialResouces.GetMemberAvatar(friend.id, friend.avatar_id, friend.avatar_url, 1, 60), 60);
        AddDeeds(friend);
        AddName(friend.name);
    }
}
