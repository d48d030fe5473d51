namespace Zestova.Game.Social;

/// <summary>
/// The friends by themselves: whom to send lives, what they have sent, whom to ask, and who has come how far. The social screen has a tab
/// for them, so only testers open it.
/// </summary>
[Template("Prefabs/MyFriends")]
public sealed class MyFriends : UIPopup
{
    private const int Inbox = 1;

    // He has cooked here for ages, and takes part in no ranking.
    private static readonly (string Name, int Level) bruno = ("Chef Bruno", 185);

    private readonly Label waiting = new("", Looks.Badge, 24, 22);

    protected override Node Build()
    {
        var titles = new[]
        {
            (Texts.Of("F15"), "social/help"),
            (Texts.Of("F29"), "ui/icons/heart"),
            (Texts.Of("Friends/TabAsk"), "social/ask-heart"),
            (Texts.Of("Social/TabRanking"), "social/score"),
        };
        var tabs = new TabCard(1050, 496, titles, MakePage) { Y = -25 };
        tabs.Tabs[Inbox].Children.Add(new Picture("map/badge")
        {
            Corner = Spot.TopRight, Position = new Vector2(12, 0), IsActive = false, Children = { waiting },
        });
        return new Panel(Texts.Of("Friends/Title"), Close) { Children = { tabs } };
    }

    protected override void Opened() => APIServerManager.SendPostAPI(new APISocialRequests(), reply =>
    {
        waiting.Text = $"{reply.requests.Count}";
        waiting.Parent!.IsActive = reply.requests.Count > 0;
    }, owner: this);

    private static Node MakePage(int tab) => tab switch
    {
        0 => new SendHeartController { Y = 15 },
        Inbox => new AcceptHeartController { Y = 15 },
        2 => new AskHeartController { Y = 15 },
        _ => MakeRanking(),
    };

    private static TeamList MakeRanking()
    {
        var own = new InfoFriends(
            DataLoginUtils.SyncUserId, DataLoginUtils.SyncFullName,
            level: $"{GameWorld.Now.LevelsBefore + Math.Max(1, GameData.OnGetLevel())}",
            avatar_id: DataManager.m_DataSocial.avatarId);
        var friends = GameSetting.lstInfoFriends.Values.Where(friend => friend.id != own.id).Append(own).OrderByDescending(LevelOf);
        var list = new TeamList(1000, 480);
        list.Show(
        [
            .. friends.Select((friend, i) => new FriendsItem(i + 1, friend, LevelOf(friend), list.RowWidth)),
            new FriendsItem(0, new InfoFriends(name: bruno.Name, avatar_id: 2), bruno.Level, list.RowWidth),
        ]);
        return list;
    }

    private static int LevelOf(InfoFriends friend) => int.TryParse(friend.level, out var level) ? level : 1;

    [State("signed in")]
    private static void Example() => Templates.Prepare("Prefabs/UISocial", "friends");
}

/// <summary>How far a friend has come.</summary>
public sealed class FriendsItem : ListRow
{
    /// <param name="rank">0 for none.</param>
    /// <param name="level">Counted through all worlds.</param>
    public FriendsItem(int rank, InfoFriends friend, int level, float width) : base(width, 70, null, friend.id > 0 && friend.id == DataLoginUtils.SyncUserId)
    {
        var (world, number) = GameWorld.At(level);
        if (rank > 0) AddRank(rank);
        Add(SocialResouces.GetMemberAvatar(friend.id, friend.avatar_id, friend.avatar_url, 1, 60), 60);
        AddEnd(new Label($"{Texts.Of($"Mapname_{world}")} {number}", Looks.Body with { Size = 24 }, 340, 40) { Align = 1 });
        AddName(friend.name);
    }
}
