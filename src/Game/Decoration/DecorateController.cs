namespace Zestova.Game.Decoration;

/// <summary>A decoration area as the player sees it: the ground, and everything that stands on it. What comes next is chosen in the to-do list.</summary>
/// <param name="area">1 is the garden, 2 the harbour.</param>
public sealed class DecorateController(int area) : Component
{
    private static DecorateController? instance;

    private readonly AreaPlan plan = AreaPlan.Of(area);
    private PichZoom view = null!;

    /// <summary>Steps back until the whole height is seen, further left or right: for pictures of an area, never for players.</summary>
    internal static Vector2? Overview { get; set; }

    /// <summary>That of the area on the screen, or null.</summary>
    public static DecorateController? Instance => instance.Alive();

    public int IDDecorate => area;

    public AreaState State { get; } = new(area);

    /// <summary>Everything that can stand here, thing 1 first.</summary>
    public IReadOnlyList<itemDecorate> lstClone { get; private set; } = [];

    /// <summary>Points at the to-do list while something can be built, until the player finds his way about.</summary>
    public Pointer? Arrow { get; private set; }

    /// <summary>Everything looks as it was saved: what was only tried on is taken back.</summary>
    public void UpdateItemDecorate()
    {
        view.Covered = 0;
        foreach (var item in lstClone)
        {
            item.Release();
            item.IsBuilt = item.IsActive = State.IsBuilt(item.ID);
            if (item.IsBuilt) item.Show(State.Look(item.ID));
        }
    }

    /// <summary>Lets the player choose a look for a thing.</summary>
    public void Pick(int thing)
    {
        Arrow?.Destroy();
        AudioManage.instance.PlayButtonNormalClick();
        SelectOptionController.Open(thing);
        lstClone[thing - 1].Select();
        view.Covered = SelectOptionController.Height;
        // In the middle of what the book leaves free.
        view.MoveCamera(lstClone[thing - 1].Middle, SelectOptionController.Height / 2);
    }

    /// <summary>Shows a look of a thing that isn't bought yet.</summary>
    public void Preview(int thing, int look)
    {
        lstClone[thing - 1].IsActive = true;
        lstClone[thing - 1].Show(look);
    }

    /// <summary>Builds a thing, or changes it, and celebrates that.</summary>
    /// <returns>False when it couldn't be paid.</returns>
    public bool Choose(int thing, int look, bool isPaid)
    {
        var isNew = !State.IsBuilt(thing);
        if (!State.Choose(thing, look, isPaid)) return false;
        UpdateItemDecorate();
        lstClone[thing - 1].AnimBuild();
        if (!isNew || State.Built < State.Things) return true;
        CongratDecorate.Prepare(State, plan);
        // It comes only once: no tap leads away from it.
        var shield = UIController.Instance.Node.AddChild(new Blocker { Stretch = Edges.None });
        After(1.6f, () =>
        {
            shield.Destroy();
            UIController.Instance.InitCongratDecorate();
        });
        return true;
    }

    protected override void Created()
    {
        instance = this;
        State.Enter();
        var camera = new Camera2D(plan.Size) { IsOnPixels = true };
        view = Node.AddChild(new PichZoom(camera) { Size = Node.Size, Moving = () => Arrow?.Destroy() });
        lstClone = [.. plan.Things.Select(thing => new itemDecorate(thing, Tap))];
        // What lies below the edge shows when the area is pulled up from behind the recipe book.
        // It reaches a little under the ground, or whole pixels would leave a gap.
        camera.Children.Add(plan.Meadow is { } meadow
            ? [new Picture(meadow) { Pivot = Spot.Top, Y = 2 - (plan.Size.Y / 2) }]
            : plan.Grounds.Select(ground => new Picture(ground.Picture)
            {
                Position = ground.At - new Vector2(0, plan.Size.Y - 2),
                Scale = new Vector2(1, -1),
            }));
        camera.Children.Add(plan.Grounds.Select(static ground => new Picture(ground.Picture) { Position = ground.At }));
        camera.Children.Add(plan.BackToFront.Select(thing => lstClone[thing.Id - 1]));
        camera.Children.Insert((2 * plan.Grounds.Count) + plan.Things.Count(static thing => thing.IsFlat), new AreaLife(area, State, isHigh: false));
        camera.Children.Add(new AreaLife(area, State, isHigh: true));
        if (Overview is { } side) camera.Look(side * plan.Size, plan.Size.Y / 2 / Camera2D.Unit);
        else camera.Look(default, camera.View);
        lstClone[0].Add(new TutorialTarget(PosTarget.FirstMission));
        UpdateItemDecorate();
        this.Listen(EventName.SwitchScene, Arrived);
        // Anything but the normal view says that something is celebrated.
        this.Listen(EventName.ChangeSizeMainCamera, (_, size) => view.blockMove = !Equals(size, GameSetting.MinSizeCamera));
    }

    // The loading screen has gone: the chef shows new players around, all others see where it goes on.
    private void Arrived()
    {
        if (area == 1 && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE_BUILD)
            && MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDecorate, screen: null))
        {
            return;
        }
        if (State.Open is not [var next, ..]
            || DataManager.m_DataCurrency.TotalCard < next.Card
            || PositionTarget.Find(PosTarget.btnMissionDecorate) is not { } list)
        {
            return;
        }
        Arrow = list.AddChild(new Pointer());
        Arrow.PointAt(list.StagePosition, list.Size);
    }

    private void Tap(itemDecorate item)
    {
        // Its book is open already.
        if (SelectOptionController.Instance is not null && SelectOptionController.IDMission == item.ID) return;
        Pick(item.ID);
        EventDispatcher.Instance.Dispatch(EventName.EventTutDecorate);
    }
}
