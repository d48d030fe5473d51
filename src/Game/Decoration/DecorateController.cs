namespace Zestova.Game.Decoration;

/// <summary>A decoration area as the player sees it: the ground, everything that stands on it, and the places where it goes on.</summary>
/// <param name="area">1 is the garden, 2 the harbour.</param>
public sealed class DecorateController(int area) : Component, IUpdate
{
    /// <summary>So many places call at a time.</summary>
    public const int MostOpen = 3;

    private const float TimeToAdmire = 1.6f;

    private static DecorateController? instance;

    private readonly AreaPlan plan = AreaPlan.Of(area);
    private readonly Node places = new("Places"), signs = new("Signs");
    private PichZoom view = null!;

    // When the view goes on to the next place; 0 for never.
    private double goesOn;

    /// <summary>Steps back until the whole height is seen, further left or right: for pictures of an area, never for players.</summary>
    internal static Vector2? Overview { get; set; }

    /// <summary>That of the area on the screen, or null.</summary>
    public static DecorateController? Instance => instance.Alive();

    public int IDDecorate => area;

    public AreaState State { get; } = new(area);

    /// <summary>Everything that can stand here, thing 1 first.</summary>
    public IReadOnlyList<itemDecorate> lstClone { get; private set; } = [];

    /// <summary>Points at where it goes on, until the player finds his way about.</summary>
    public Node? Arrow { get; private set; }

    /// <summary>The chef is about to show a new player around.</summary>
    private bool IsChefDue => area == 1 && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE_BUILD);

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

    /// <summary>Shows where something can be built now.</summary>
    public void ShowPlaces(float delay = 0)
    {
        places.Children.Clear();
        foreach (var open in State.Open.Take(MostOpen))
        {
            var place = places.AddChild(new NextPlace(plan.Things[open.ID - 1], open.Card, signs, (id, at) => Begin(id, at)));
            delay += 0.15f;
            place.Call(delay);
        }
    }

    /// <summary>Begins to build something: a card flies there, then the player chooses a look. Whoever has too few is told where to get more.</summary>
    /// <param name="place">Where the card lands.</param>
    /// <param name="list">The popup it was asked for in: it closes.</param>
    public void Begin(int thing, Node place, MissionController? list = null)
    {
        if (CardFlight.IsFlying) return;
        Arrow?.Destroy();
        if (DataManager.m_DataCurrency.TotalCard < State.Price(thing).Card)
        {
            UIController.Instance.InitMoreTicket();
            list?.HidePopup();
            return;
        }
        CardFlight.Start(list?.imgCard ?? TopBarMap.Instance?.imgCard, place, () =>
        {
            if (list is { IsDestroyed: false }) list.Take(thing, () => Pick(thing));
            else Pick(thing);
        });
    }

    /// <summary>Lets the player choose a look for a thing.</summary>
    public void Pick(int thing)
    {
        Arrow?.Destroy();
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
        TopBarMap.Instance?.UpdateCard();
        if (!isNew) return true;
        ShowPlaces(1);
        goesOn = App.Clock.Game + TimeToAdmire;
        if (State.Built < State.Things) return true;
        CongratDecorate.Prepare(State, plan);
        After(1.6f, UIController.Instance.InitCongratDecorate);
        return true;
    }

    // Nothing else calls while a look is chosen, or while the chef explains something.
    public void Update(float seconds)
    {
        places.IsActive = signs.IsActive = SelectOptionController.Instance is null && !TutorialManage.IsRunning && !(LoadingNew.Instance.imgLoading.IsActive && IsChefDue);
        if (!places.IsActive || goesOn == 0 || App.Clock.Game < goesOn) return;
        goesOn = 0;
        if (State.Open is [var next, ..] && !view.Shows(plan.Things[next.ID - 1].At, view.Camera.Place)) LookAhead(next);
    }

    // All open places at once, if the next one can be seen then: it may lie in a corner.
    private void LookAhead(MisionData next)
    {
        var place = plan.Things[next.ID - 1].At;
        var open = State.Open.Take(MostOpen).Select(thing => plan.Things[thing.ID - 1].At).ToArray();
        var middle = open.Aggregate(static (sum, at) => sum + at) / open.Length;
        view.MoveCamera(view.Shows(place, middle) ? middle : place);
    }

    protected override void Created()
    {
        instance = this;
        State.Enter();
        var camera = new Camera2D(plan.Size);
        view = Node.AddChild(new PichZoom(camera) { Size = Node.Size, Moving = () => Arrow?.Destroy() });
        lstClone = [.. plan.Things.Select(thing => new itemDecorate(thing, Tap))];
        camera.Children.Add(plan.Grounds.Select(static ground => new Picture(ground.Picture) { Position = ground.At }));
        // Below the edge lies its reflection: it shows when the area is pulled up from behind the recipe book.
        camera.Children.Add(plan.Grounds.Select(ground => new Picture(ground.Picture) { Position = ground.At - new Vector2(0, plan.Size.Y), Scale = new Vector2(1, -1) }));
        camera.Children.Add(plan.BackToFront.Select(thing => lstClone[thing.Id - 1]));
        var standing = (2 * plan.Grounds.Count) + plan.Things.Count(static thing => thing.IsFlat);
        camera.Children.Insert(standing, places);
        camera.Children.Insert(standing, new AreaLife(area, State, isHigh: false));
        camera.Children.Add(new AreaLife(area, State, isHigh: true));
        camera.Children.Add(signs);
        if (Overview is { } side) camera.Look(side * plan.Size, plan.Size.Y / 2 / Camera2D.Unit);
        else camera.Look(default, camera.View);
        lstClone[0].Add(new TutorialTarget(PosTarget.FirstMission));
        UpdateItemDecorate();
        ShowPlaces();
        this.Listen(EventName.SwitchScene, Arrived);
        // Anything but the normal view says that something is celebrated.
        this.Listen(EventName.ChangeSizeMainCamera, (_, size) => view.blockMove = !Equals(size, GameSetting.MinSizeCamera));
    }

    // The loading screen has gone: the chef shows new players around, all others see where it goes on.
    private void Arrived()
    {
        if (IsChefDue && MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDecorate, screen: null)) return;
        if (State.Open is not [var next, ..]) return;
        LookAhead(next);
        // On its bubble, wherever that hangs.
        if (DataManager.m_DataCurrency.TotalCard >= next.Card) Arrow = signs.AddChild(new Pointer { Position = places.Children[0].Position + new Vector2(30, 74) });
    }

    private void Tap(itemDecorate item)
    {
        // Its book is open already.
        if (SelectOptionController.Instance is not null && SelectOptionController.IDMission == item.ID) return;
        AudioManage.instance.PlayButtonNormalClick();
        Pick(item.ID);
        EventDispatcher.Instance.Dispatch(EventName.EventTutDecorate);
    }
}
