namespace Zestova.Game.Social;

/// <summary>A friend's place and score by itself. Nothing keeps scores among friends, so nothing shows it.</summary>
[Template("Prefab/Social/ItemHeightScore")]
public sealed class ItemHeightScore : Component
{
    /// <summary>Set it before the row is shown.</summary>
    public (int Rank, InfoFriends Friend) Score { get; set; } = (2, new(name: "Olivia", star: 742, avatar_id: 2));

    protected override void Created() => Node.Children.Add(new SocialItemFriends(Score.Rank, Score.Friend, UISocialHandle.PageWidth));
}

/// <summary>A friend's picture. A tap slides the name out from behind it, and back.</summary>
[Template("Prefab/Social/LoadAvata")]
public sealed class LoadAvata : Component
{
    private const float Size = 96, Open = 122, Shut = 10;

    private static readonly Vector2 shut = new(0, 1);

    private readonly Picture rectname = new("ui/row", 190, 60) { X = Shut, Scale = shut };

    /// <summary>Set it before the picture is shown.</summary>
    public InfoFriends Friend { get; set; } = new(name: "Olivia", avatar_id: 2);

    /// <summary>The name can be read.</summary>
    public bool isHideName { get; private set; }

    protected override void Created()
    {
        rectname.Children.Add(new Label(Friend.name, Looks.Body with { Size = 34 }, 146, 44) { Position = new Vector2(9, 2) });
        Node.Children.Add(
        [
            rectname,
            new Button(ShowName)
            {
                Size = new Vector2(Size), IsSwitch = true,
                Children = { SocialResouces.GetMemberAvatar(Friend.id, Friend.avatar_id, Friend.avatar_url, 1, Size) },
            },
        ]);
    }

    public void ShowName()
    {
        isHideName = !isHideName;
        // On the map the next level would hide it, also one that shows a name itself.
        if (Node.Parent is DragSelectLevel level) level.Order = isHideName ? level.Parent!.Children.Count - level.idLevel : 0;
        var seconds = isHideName ? 0.3f : 0.2f;
        rectname.StopMotion();
        rectname.ScaleTo(isHideName ? Vector2.One : shut, seconds);
        rectname.MoveXTo(isHideName ? Open : Shut, seconds);
    }

    [State("name")]
    private static void WithName() => App.Stage.Root.After(0.1f, static () => App.Stage.Root.FindFirst<LoadAvata>()?.ShowName());
}
