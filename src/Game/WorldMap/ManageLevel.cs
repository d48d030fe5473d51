using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// The level path of a world: the long strip that carries the ground, the buildings and the level buttons.
/// What opens by itself after a shift stands in ManageLevel.Next.cs, what the last shift brought in ManageLevel.Won.cs.
/// </summary>
/// <param name="plan">Of the world that the player is in.</param>
public sealed partial class ManageLevel(MapPlan plan) : Component
{
    private static ManageLevel? instance;

    private readonly MapStrip strip = new(plan);
    private readonly Blocker overlay = new() { Stretch = Edges.None, IsActive = false };
    private readonly MCMap chef = new();
    private ScrollView view = null!;

    public static ManageLevel? Instance => instance.Alive();

    /// <summary>Where everything stands.</summary>
    public MapPlan Plan => plan;

    /// <summary>The level buttons, level 1 first.</summary>
    public DragSelectLevel[] Drag_Level { get; private set; } = [];

    /// <summary>Keeps taps from the map and its buttons while something is shown on it; nothing opens by itself then. The scene puts it in front.</summary>
    public Node imgOvelay => overlay;

    /// <summary>Between the ground and the level buttons: buildings, landmarks, signs.</summary>
    public Node Sights { get; } = new("Sights") { Corner = Spot.Left, Components = { new ObjectMap(plan) } };

    /// <summary>The chef's middle, counted like the levels' places.</summary>
    public Vector2 Chef => chef.Position + new Vector2(0, 57);

    /// <summary>How far the map is scrolled, and how far it can be.</summary>
    public float Offset
    {
        get => view.Offset;
        set => view.Offset = Math.Clamp(value, 0, view.Range);
    }

    public float Range => view.Range;

    // Where the player has left this world's map.
    private ref Vector2 LeftAt => ref plan.World == 1 ? ref GameSetting.PosGripSceneMap1 : ref GameSetting.PosGripSceneMap2;

    /// <summary>Shows a level in the middle, after a short ride.</summary>
    public void ScrollMap(int level) => view.ScrollTo(OffsetOf(level));

    /// <summary>Shows the restaurant that the player has chosen in the middle, after a short ride.</summary>
    public void ScrollToRestaurant(int restaurant)
    {
        // Whoever has chosen where to go isn't taken elsewhere.
        isAutoShowLevel = false;
        ScrollTo(HouseOf(restaurant));
    }

    /// <summary>Shows a place of the map in the middle, after a short ride.</summary>
    public void ScrollTo(float x) => view.ScrollTo(Math.Clamp(x - (view.Width / 2), 0, view.Range));

    /// <summary>Shows a level in the middle at once.</summary>
    public void Scrollmap1(int level) => Offset = OffsetOf(level);

    /// <summary>All levels look at the saved progress again.</summary>
    public void UpdateLevels()
    {
        GameSetting.SetlevelKey();
        foreach (var level in Drag_Level) level.UpdateLevelStatus();
        Infokey.Instance?.Refresh();
        BoosterMarker.Place(Drag_Level);
        PlaceChef(Math.Max(1, GameSetting.LevelFindKey));
    }

    protected override void Created()
    {
        instance = this;
        Unseen.Hold();
        overlay.Tapped = Hurry;
        Sights.Size = strip.Size;
        Drag_Level = [.. plan.Levels.Select((place, i) => new DragSelectLevel(i + 1) { Anchor = Spot.Left, Position = place })];
        strip.Children.Add([new StreetLife(plan), new MapLife(plan)]);
        // In front of what flies about, so that no bee hides a prize; behind houses, signs and levels: they never take a tap from the road.
        strip.Children.Add(new Node("Bubbles") { Size = strip.Size, Anchor = Spot.Left, Pivot = Spot.Left, Components = { new ManageAdsButtonMap() } });
        strip.Children.Add(Sights);
        strip.Children.Add(chef);
        strip.Children.Add(Drag_Level);
        strip.Add(new MapFriends(Drag_Level));
        strip.Children.Add(new Infokey());
        view = new ScrollView(strip, Node.Width, Node.Height, isHorizontal: true) { Stretch = Edges.None, IsHard = true };
        Node.Children.Add(view);
        UpdateLevels();
        ManageLevelExtras.Show(Drag_Level);
        Node.Arrange();
        Scrollmap1(OpensAt());
        // Whoever comes back from the next world finds this map where he has left it.
        if (GameSetting.SeclectMap && LeftAt != default) Offset = LeftAt.X;
        if (GameSetting.ChooseRes > 0) Offset = HouseOf(GameSetting.ChooseRes) - (view.Width / 2);
        GameSetting.SeclectMap = false;
        GameSetting.ChooseRes = 0;
    }

    protected override void Enabled()
    {
        AudioManage.instance.Music.Volume = GameSetting.VolumeMap;
        AudioManage.instance.PlayMusicMap();
        // Whoever has left a shift from its pause comes out of the silence.
        GameSetting.PlayAllAudio();
        Run(PrepareGround());
        FlareUp();
        ReUpdateUI();
    }

    protected override void Disabled() => overlay.IsActive = false;

    // Its height says that somebody was here, also at the map's very beginning.
    protected override void Destroyed() => LeftAt = new Vector2(Offset, 360);

    protected override void Started() => MyFirebaseTracking.SetCurrentMap(GameSetting.IDWorldMap);

    /// <summary>The level that was just played, unless the next one is the newest anyway.</summary>
    private static int OpensAt()
    {
        var newest = Math.Max(1, GameData.OnGetLevel());
        var played = GameSetting.Num_LevelsTmp;
        return played > 0 && played < newest - 1 ? played : newest;
    }

    // Beside the level and turned to it, if possible where she hides neither a neighbour nor a button.
    private void PlaceChef(int level)
    {
        var place = plan.Levels[level - 1];
        var taken = plan.Levels.Where(other => other != place).Concat(plan.Places.Select(MapRestaurant.ButtonOf)).ToArray();
        Vector2[] sides = [new(-74, 0), new(74, 0), new(-74, -50), new(74, -50)];
        var side = Array.Find(sides, side => IsFree(place + side));
        if (side == default) side = sides[0];
        chef.Position = place + side - new Vector2(0, 40);
        chef.Scale = new Vector2(side.X > 0 ? -1 : 1, 1);

        // She is taller than a level, and stars hang below each of them.
        bool IsFree(Vector2 at) => !taken.Any(other => MathF.Abs(other.X - at.X) < 72 && other.Y - at.Y is > -72 and < 125);
    }

    // Where a restaurant's house stands. For one of the other world that is the middle of the view: the map stays where it is.
    private float HouseOf(int restaurant) => plan.Places.Find(place => place.Picture == MapPlan.House(restaurant))?.At.X ?? (Offset + (view.Width / 2));

    private float OffsetOf(int level) => Math.Clamp(plan.Levels[Math.Clamp(level, 1, plan.Levels.Count) - 1].X - (view.Width / 2), 0, view.Range);

    // The ground's pictures are made in the window's size: anew whenever that changes.
    private IEnumerator PrepareGround()
    {
        while (true)
        {
            var scale = App.Stage.View.Scale;
            yield return PreparePanels();
            yield return Wait.Until(() => App.Stage.View.Scale != scale);
        }
    }

    // The nearest first, one after the other: no frame waits for one of these large pictures.
    private IEnumerator PreparePanels()
    {
        var here = (Offset + 640) / MapPlan.Step;
        foreach (var panel in plan.Panels
            .Select((picture, i) => (Picture: picture, Way: MathF.Abs(i + 0.5f - here)))
            .OrderBy(p => p.Way).Select(p => p.Picture).ToArray())
        {
            yield return Pictures.Prepare([panel], App.Stage.View.Scale);
        }
        yield return Pictures.Prepare(plan.Places.Select(static place => place.Picture), App.Stage.View.Scale);
        foreach (var (picture, size) in Plot.PicturesOf(plan.World)) yield return Pictures.Prepare([picture], App.Stage.View.Scale * size);
    }
}
