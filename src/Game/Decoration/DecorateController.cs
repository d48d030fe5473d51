namespace Zestova.Game.Decoration;

/// <summary>A decoration area as the player sees it: the ground, everything that stands on it, and the places where it goes on.</summary>
/// <param name="area">1 is the garden, 2 the harbour.</param>
public sealed class DecorateController(int area) : Component
{
    /// <summary>So many places call at a time.</summary>
    public const int MostOpen = 3;

    private static DecorateController? instance;

    private readonly AreaPlan plan = AreaPlan.Of(area);
    private readonly Node places = new("Places"), signs = new("Signs");
    private PichZoom view = null!;

    /// <summary>Steps back until the whole height is seen, further left or right: for pictures of an area, never for players.</summary>
    internal static Vector2? Overview { get; set; }

    /// <summary>That of the area on the screen, or null.</summary>
    public static DecorateController? Instance => instance.Alive();

    public int IDDecorate => area;

    public AreaState State { get; } = new(area);

    /// <summary>Everything that can stand here, thing 1 first.</summary>
    public IReadOnlyList<itemDecorate> lstClone { get; private set; } = [];

    /// <summary>Everything looks as it was saved: what was only tried on is taken back.</summary>
    public void UpdateItemDecorate()
    {
        foreach (var item in lstClone)
        {
            item.Release();
            item.IsBuilt = item.IsActive = State.IsBuilt(item.ID);
            if (item.IsBuilt) item.Show(State.Look(item.ID));
        }
    }

    /// <summary>Shows where something can be built now.</summary>
    public void ShowPlaces(float delay = 0)
    {
        places.Children.Clear();
        foreach (var open in State.Open.Take(MostOpen))
        {
            var place = places.AddChild(new NextPlace(plan.Things[open.ID - 1], open.Card, signs, () => Begin(open.ID)));
            place.Call(delay += 0.15f);
        }
    }

    /// <summary>Begins to build something.</summary>
    public void Begin(int thing)
    {
        var item = lstClone[thing - 1];
        view.MoveCamera(item.Middle);
        if (!State.Choose(thing, AreaState.UsualLook)) return;
        UpdateItemDecorate();
        item.AnimBuild();
        ShowPlaces(1);
    }

    protected override void Created()
    {
        instance = this;
        var camera = new Camera2D(plan.Size);
        view = Node.AddChild(new PichZoom(camera) { Size = Node.Size });
        lstClone = [.. plan.Things.Select(thing => new itemDecorate(thing, Choose))];
        camera.Children.Add(plan.Grounds.Select(static ground => new Picture(ground.Picture) { Position = ground.At }));
        camera.Children.Add(lstClone.Where(item => plan.Things[item.ID - 1].IsFlat));
        camera.Children.Add(places);
        // What stands farther back is drawn first.
        camera.Children.Add(lstClone.Where(item => !plan.Things[item.ID - 1].IsFlat).OrderByDescending(static item => item.Y));
        camera.Children.Add(signs);
        if (Overview is { } side) camera.Look(side * plan.Size, plan.Size.Y / 2 / Camera2D.Unit);
        else camera.Look(default, camera.View);
        UpdateItemDecorate();
        ShowPlaces();
    }

    private void Choose(itemDecorate item)
    {
        view.MoveCamera(item.Middle);
        item.Select();
    }
}
