namespace Zestova.Game.Social;

/// <summary>Friends to tick, and a button that does something for those. Or each has a button, and another one does it for all.</summary>
public abstract class FriendPanel : Node
{
    private readonly string title;
    private readonly string? each;
    private readonly TeamList list;
    private readonly List<FriendRow> rows = [];
    private readonly TextButton act;
    private readonly TickBox allTicked = new();
    private readonly Row buttons;

    /// <param name="button">What is done for them.</param>
    /// <param name="whenEmpty">Stands there when there is nobody.</param>
    /// <param name="each">What stands on the button of each; without it they can be ticked.</param>
    protected FriendPanel(string button, string whenEmpty, string? each = null) : base("FriendPanel")
    {
        (this.each, title) = (each, Texts.Of(each ?? button));
        list = new TeamList(806, 380, whenEmpty) { Y = 30 };
        var all = new TextButton(Texts.Of("Friends/SelectAll"), "blue", 350, 84, SelectAll) { IsSwitch = true };
        all.Label.Parent!.Children.Insert(0, allTicked);
        act = new TextButton(Texts.Of(button), "green", 340, 84, () => Send(each is null ? Ticked : [.. rows]));
        buttons = new Row { Gap = 16, Y = -212, IsActive = false, Children = { act } };
        if (each is null) buttons.Children.Insert(0, all);
        Children.Add([list, buttons]);
    }

    /// <summary>Covers the social screen with it.</summary>
    public virtual void Open() => UISocialHandle.Instance?.Open(new Node("Cover")
    {
        Children = { new Panel(900, 600, title, UISocialHandle.Instance.Back) { Y = -26, Children = { this } } },
    });

    protected bool IsEmpty => rows.Count == 0;

    private List<FriendRow> Ticked => [.. rows.Where(static row => row.IsTicked)];

    /// <summary>Shows friends: an id each, for <see cref="Send"/>.</summary>
    /// <param name="hasDeeds">Also his stars and his team.</param>
    protected void Show(IEnumerable<(string Id, SocialFriend Friend)> friends, bool hasDeeds = false)
    {
        rows.Clear();
        rows.AddRange(friends.Select(friend => new FriendRow(
            friend.Id, friend.Friend, hasDeeds, list.RowWidth, Refresh, each is null ? null : (Texts.Of(each), SendOne))));
        list.Show(rows);
        Refresh();
    }

    /// <summary>It is done for these. Nobody's other ticks are lost to an answer that comes late.</summary>
    protected void Remove(IEnumerable<string> done)
    {
        if (IsDestroyed) return;
        foreach (var row in rows.Where(row => done.Contains(row.Id)).ToList())
        {
            rows.Remove(row);
            row.DestroyNow();
        }
        if (IsEmpty) list.Show([]);
        Refresh();
    }

    /// <summary>Does it for these. Whoever doesn't wait for the answer has done it all the same: it has no owner.</summary>
    protected abstract void Send(IReadOnlyList<FriendRow> chosen);

    /// <summary>Does it for one, by his own button.</summary>
    protected virtual void SendOne(FriendRow row) => Send([row]);

    /// <summary>Ticks everybody, or nobody where all are ticked.</summary>
    private void SelectAll()
    {
        var isOn = !allTicked.IsTicked;
        rows.ForEach(row => row.IsTicked = isOn);
        Refresh();
    }

    private void Refresh() =>
        (buttons.IsActive, act.IsEnabled, allTicked.IsTicked) =
        (rows.Count > 0, each is not null || Ticked.Count > 0, Ticked.Count == rows.Count);
}

/// <summary>A box with a tick, or none.</summary>
public sealed class TickBox : Node
{
    private readonly Picture mark = new Picture("ui/check") { Position = new Vector2(3, 3) }.Within(46, 46);

    public TickBox() : base("TickBox")
    {
        Size = new Vector2(46);
        Children.Add(new Picture("ui/field", 46, 46) { Children = { mark } });
    }

    public bool IsTicked { get => mark.IsActive; set => mark.IsActive = value; }
}

/// <summary>A friend to tick, or with a button.</summary>
public sealed class FriendRow : FriendLine
{
    private readonly TickBox box = new() { Corner = Spot.Right, Position = new Vector2(-20, 3) };

    /// <param name="hasDeeds">Shows his stars and his team.</param>
    /// <param name="button">Takes the life that he has sent.</param>
    public FriendRow(
        string id, SocialFriend friend, bool hasDeeds, float width, Action changed,
        (string Text, Action<FriendRow> Tapped)? button = null) : base(width)
    {
        (Id, Friend) = (id, friend);
        var known = GameSetting.lstInfoFriends.GetValueOrDefault(friend.id);
        Add(SocialResouces.GetMemberAvatar(known?.id ?? -1, known?.avatar_id ?? 1, known?.avatar_url ?? "", 1, 58), 58);
        if (button is { } act)
        {
            Children.Add(new TextButton(act.Text, "green", 176, 58, () => act.Tapped(this))
            {
                Corner = Spot.Right, Position = new Vector2(-10, 3), IsForQuickHands = true,
            });
            AddEnd(new Node { Width = 146 });
            AddEnd(new Picture("ui/icons/heart").Within(46, 46));
        }
        else
        {
            IsSwitch = true;
            Tapped = () =>
            {
                IsTicked = !IsTicked;
                changed();
            };
            Children.Add(box);
            AddEnd(new Node { Width = 40 });
        }
        if (hasDeeds && known is not null) AddDeeds(known);
        AddName(friend.name);
        IsTicked = false;
    }

    public string Id { get; }

    public SocialFriend Friend { get; }

    public bool IsTicked
    {
        get => box.IsTicked;
        set
        {
            box.IsTicked = value;
            Face!.Source = value ? "ui/row-on" : "ui/row";
        }
    }
}
