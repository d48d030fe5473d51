namespace Zestova.Game.Social;

/// <summary>Friends to tick, one by one or all at once, and a button that does something for those.</summary>
public abstract class FriendPanel : Node
{
    private readonly TeamList list;
    private readonly List<FriendRow> rows = [];
    private readonly TextButton act;
    private readonly TickBox allTicked = new();
    private readonly Row buttons;

    /// <param name="button">What is done for them.</param>
    /// <param name="whenEmpty">Stands there when there is nobody.</param>
    protected FriendPanel(string button, string whenEmpty) : base("FriendPanel")
    {
        list = new TeamList(806, 380, whenEmpty) { Y = 30 };
        var all = new TextButton(Texts.Of("Friends/SelectAll"), "blue", 350, 84, SelectAll);
        all.Label.Parent!.Children.Insert(0, allTicked);
        act = new TextButton(Texts.Of(button), "green", 340, 84, () => Send(Ticked));
        buttons = new Row { Gap = 16, Y = -212, IsActive = false, Children = { all, act } };
        Children.Add([list, buttons]);
    }

    /// <summary>Covers the social screen with it.</summary>
    public void Open() => UISocialHandle.Instance?.Open(new Node("Cover") { Children = { new Panel(900, 600, act.Label.Text, UISocialHandle.Instance.Back) { Y = -26, Children = { this } } } });

    protected bool IsEmpty => rows.Count == 0;

    private List<FriendRow> Ticked => [.. rows.Where(static row => row.IsTicked)];

    /// <summary>Shows friends: an id each, for <see cref="Send"/>, and what is said about them.</summary>
    protected void Show(IEnumerable<(string Id, SocialFriend Friend, string Text)> friends)
    {
        rows.Clear();
        rows.AddRange(friends.Select(friend => new FriendRow(friend.Id, friend.Friend, friend.Text, list.RowWidth, Refresh)));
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

    /// <summary>Does it for those who are ticked. Whoever doesn't wait for the answer has done it all the same: it has no owner.</summary>
    protected abstract void Send(IReadOnlyList<FriendRow> ticked);

    /// <summary>Ticks everybody, or nobody where all are ticked.</summary>
    protected void SelectAll()
    {
        var isOn = !allTicked.IsTicked;
        rows.ForEach(row => row.IsTicked = isOn);
        Refresh();
    }

    private void Refresh() => (buttons.IsActive, act.IsEnabled, allTicked.IsTicked) = (rows.Count > 0, Ticked.Count > 0, Ticked.Count == rows.Count);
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

/// <summary>A friend to tick.</summary>
public sealed class FriendRow : FriendLine
{
    private readonly TickBox box = new() { Corner = Spot.Right, Position = new Vector2(-20, 3) };

    /// <param name="text">What is said about him; without it his stars and his team stand there.</param>
    public FriendRow(string id, SocialFriend friend, string text, float width, Action changed) : base(width)
    {
        (Id, Friend) = (id, friend);
        Tapped = () =>
        {
            IsTicked = !IsTicked;
            changed();
        };
        var known = GameSetting.lstInfoFriends.GetValueOrDefault(friend.id);
        Add(SocialResouces.GetMemberAvatar(known?.id ?? -1, known?.avatar_id ?? 1, known?.avatar_url ?? "", 1, 58), 58);
        Children.Add(box);
        AddEnd(new Node { Width = 40 });
        if (text.Length > 0) AddEnd(new Label(text, Looks.Small with { Size = 22 }, 280, 40) { Align = 1 });
        else if (known is not null) AddDeeds(known);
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
