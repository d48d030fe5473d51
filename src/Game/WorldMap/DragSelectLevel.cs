using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// A level's button on the map: how it looks follows the saved progress. On the map its tap is the way into the level,
/// for fingers, popups and tutorials alike (see DragSelectLevel.Tap.cs).
/// </summary>
public sealed partial class DragSelectLevel : Button
{
    private const uint LockedEdge = 0xFF5E7180;

    private static readonly Vector2
        keyPlace = new(30, 42), cardPlace = new(-32, 40), starPlace = new(0, -42), superStarPlace = new(0, 51), friendPlace = new(62, -16);

    // By how hard a level is: the picture of one that was played and of the one that comes next, and the edge of their numbers.
    private static readonly (string Played, string Next, uint Edge, uint NextEdge)[] looks =
    [
        ("map/level-done", "map/level-open", 0xFF1B5C92, 0xFF2C6E1D),
        ("map/level-hard", "map/level-next-hard", 0xFF4E2482, 0xFF4E2482),
        ("map/level-superhard", "map/level-next-superhard", 0xFF8E2116, 0xFF8E2116),
    ];

    private readonly Picture icon = new("map/level-locked");
    private readonly Picture gift = new("ui/icons/gift", 44, 44) { Position = starPlace, IsActive = false };
    private readonly Picture star = new("map/star-0") { Position = starPlace };
    private readonly Picture superStar = new("map/superstar") { Position = superStarPlace };
    private readonly Label number;
    private readonly Picture key = new("map/marker-key") { Position = keyPlace, Zoom = 0.8f };
    private readonly Picture card = new("map/marker-card") { Position = cardPlace, Zoom = 0.8f };

    private Node? _loadFriend;

    public DragSelectLevel(int idLevel)
    {
        this.idLevel = idLevel;
        Name = $"Level{idLevel}";
        Size = new Vector2(96, 100);
        WholeReach = 300;
        Sound = "";
        Tapped = TapByHand;
        number = new Label($"{idLevel}", new TextLook()) { Y = 3 };
        Children.Add([icon, number, star, superStar, gift, key, card]);
    }

    public int idLevel { get; }

    /// <summary>The saved stars.</summary>
    public int numberStar { get; private set; }

    /// <summary>Whether the level can be played.</summary>
    public bool unlock { get; private set; }

    public override bool IsInviting => unlock;

    /// <summary>An extra shift is offered here.</summary>
    public bool isLevelExtra { get; private set; }

    private static int World => GameSetting.IDWorldMap;

    private bool IsGate => idLevel == Gates.Next(World)?.Level;

    private bool IsNext => idLevel == GameSetting.LevelFindKey && numberStar < 3;

    /// <summary>Shows what the player has reached.</summary>
    public void UpdateLevelStatus()
    {
        var newest = GameData.OnGetLevel(World);
        numberStar = DataManager.GetLevelStage(World, idLevel);
        unlock = idLevel <= newest && !IsGate;
        // Levels behind the next gate are a surprise.
        IsActive = idLevel <= (Gates.Next(World)?.Level ?? GameData.TotalLevels(World));
        number.IsActive = true;
        star.IsActive = unlock && !isLevelExtra && numberStar < 3;
        superStar.IsActive = unlock && !isLevelExtra && numberStar == 3;
        // An extra shift is purple like a hard level; its gift says that it is an invitation.
        gift.IsActive = isLevelExtra;
        star.Source = $"map/star-{Math.Min(2, numberStar)}";
        key.IsActive = unlock && !GameSetting.CheckKeyDone(World, idLevel);
        card.IsActive = unlock && !GameSetting.CheckCardDone(World, idLevel);
        Look();
    }

    /// <summary>The third star has just been won: all three rise above the number.</summary>
    public IEnumerator AnimCompleteLevel()
    {
        (star.IsActive, superStar.IsActive, gift.IsActive) = (true, false, false);
        yield return 1f;
        (star.IsActive, superStar.IsActive) = (false, true);
        (superStar.Position, superStar.Zoom) = (starPlace, 0.3f);
        superStar.MoveTo(superStarPlace, 0.4f).Ease(Ease.OutBack);
        superStar.ScaleThrough((1.5f, 0.4f), (1, 0.4f));
        EffectController.Instance.RunEffect(superStar, EffectName.EffectStar);
        AudioManage.instance.PlayOpenFood();
        // Nothing opens over it so soon.
        yield return 1.333f;
        // With its last star the restaurant may have chosen this very level for an extra shift.
        if (isLevelExtra) UpdateLevelStatus();
    }

    /// <summary>Offers an extra shift here.</summary>
    public void ChangeUILevelExtra()
    {
        isLevelExtra = true;
        UpdateLevelStatus();
    }

    /// <summary>A friend has come as far as this; null for nobody.</summary>
    public void ShowFriendLevel(InfoFriends? friend)
    {
        _loadFriend?.Destroy();
        _loadFriend = friend is null
            ? null
            : AddChild(new Node("Friend") { Position = friendPlace, Zoom = 0.52f, Components = { new LoadAvata { Friend = friend } } });
    }

    /// <summary>Its gate has opened: a key flies here, and where it arrives the level's number appears.</summary>
    /// <param name="from">Where the keys are counted.</param>
    public void TakeKey(Vector2 from)
    {
        number.IsActive = false;
        EffectController.Instance.ParentEffect.AddChild(new Picture("ui/icons/key", 150, 150) { Position = from, Components = { new EffectUnlockLevel() } })
            .Get<EffectUnlockLevel>()!.OnMove(StagePosition, number);
    }

    /// <summary>Falls onto the path, is squashed and stretches again.</summary>
    public void DropIn()
    {
        var place = Position;
        Position = place + new Vector2(0, 135);
        this.FadeTo(1, 0.15f);
        AudioManage.instance.PlayButtonNormalClick();
        this.MoveTo(place, 0.3f).Ease(Ease.InQuad).Then(() => this.Land());
    }

    private void Look()
    {
        var look = looks[isLevelExtra ? 1 : HardLevels.GradeOf(World, idLevel, numberStar)];
        icon.Source = !unlock ? "map/level-locked" : IsNext ? look.Next : look.Played;
        number.Look = new TextLook { Size = IsNext ? 30 : 26, Outline = !unlock ? LockedEdge : IsNext ? look.NextEdge : look.Edge };
        icon.StopMotion();
        icon.Zoom = 1;
        if (IsNext && unlock) icon.ScaleTo(1.15f, 0.6f).Ease(Ease.InOutQuad).Loop();
    }
}
