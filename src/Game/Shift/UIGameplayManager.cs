using System.Collections;

namespace Zestova.Game.Shift;

/// <summary>
/// The scene of a shift: from back to front the kitchen with its guests, what the player reads, and the popups. The chosen level
/// must have been loaded (<see cref="ShiftRun.Load"/> does it for tests and pictures).
/// </summary>
[Scene(GameConstan.id_MainScene, "Gameplay")]
public sealed partial class UIGameplayManager : Component
{
    private static readonly string[] people = ["student", "grandma", "builder", "rocker", "girl", "businessman", "nurse", "tourist", "chefcritic"];

    private static UIGameplayManager? instance;

    private readonly Node canvas = new("Canvas") { Stretch = Edges.None };
    // Below the popups. It is there unless the kitchen is open: taps that come too early or too late do nothing.
    private readonly Blocker _lockClick = new() { Stretch = Edges.None };

    public static UIGameplayManager? Instance => instance.Alive();

    /// <summary>Everybody who may come. Who is here now stands in <c>GameSetting.LstCustomerCreate</c>.</summary>
    public List<CustomerObject> lstCustomer { get; } = [];

    /// <summary>The player reads a window before the shift goes on: what still flies stays behind it. With a store above, what flies belongs there.</summary>
    private bool IsInterrupted =>
        GameSetting.isOnPause && !GameManage.HasStopped
        && canvas.Children.Count(static child => child.Get<UIPopup>() is { IsClosing: false }) == 1;

    /// <summary>Keeps all taps from the shift, or lets them through again.</summary>
    public void ShowLockClick(bool isActive) => _lockClick.IsActive = isActive;

    /// <summary>A small bubble that explains something; one at a time.</summary>
    public void initPopUpWarning(int idType, Node anchor, string content, Vector2 endPos)
    {
        if (Bubble.MakeRoom(open => open.Text == content && open.Node.Parent == anchor))
            UIController.Instance.InitPopupWarning(idType, anchor, content, endPos, 1);
    }

    protected override void Created()
    {
        var size = Node.Size;
        var room = new Node("Room") { Stretch = Edges.None, Size = size };
        var hud = new Node("Hud") { Stretch = Edges.None, Size = size };
        instance = this;
        // Opened by itself, without a map to choose from.
        if (GameSetting.IDRestaurant == 0) ShiftRun.Load(1, 1, 1);
        // It shows what the shift earns.
        _ = GameController.Instance;
        Node.Children.Add([room, hud]);
        Templates.Create($"Prefab/Restaurant/Restaurant{GameSetting.IDRestaurant}", room);

        var guests = ManageRestarant.Instance?.Guests ?? room;
        if (ManageRestarant.Instance is { } kitchen)
        {
            ManageAI.Open(kitchen);
            DoorEffect.Open(kitchen);
        }
        // Behind the guests: it would flutter over their orders.
        guests.Children.Add(new Node("Air") { Components = { new ButterflyEffect() } });
        var customers = guests.AddChild(new Node("Customers"));
        var orders = guests.AddChild(new Node("Orders"));
        BarClick[] bar =
        [
            new() { typeBar = TypeBar.BAR1 }, new() { typeBar = TypeBar.BAR2 },
            new() { typeBar = TypeBar.BAR3 }, new() { typeBar = TypeBar.BAR4 },
        ];
        customers.Children.Add(new Node("Bar") { Components = { bar[0], bar[1], bar[2], bar[3] } });
        hud.Add(new GameManage { LstCustomer = customers, lstBar = bar });
        foreach (var person in people)
        {
            var customer = new CustomerObject(person) { Orders = orders };
            // Awake once, so that nobody has to be built during the shift.
            customers.AddChild(new Node(person) { Components = { customer } }).IsActive = false;
            lstCustomer.Add(customer);
        }
        hud.Children.Add(new Node("Boosters") { Stretch = Edges.None, Size = size, Components = { new BoostGameplay() } });
        hud.Children.Add(new Node("TopBar") { Size = size, Components = { new TopBar() } });
        hud.Children.Add(new Node("Instruction") { Stretch = Edges.None, Size = size, Components = { new UIInstructionHandle() } });
        Node.Children.Add(
        [
            new Node("Hint") { Components = { new AutoTutorial() } },
            _lockClick,
            canvas,
            new Node("Tutorial") { Components = { new TutorialManage() } },
        ]);
        canvas.Add(new UIController { _statusGame = STATUSGAME.SceneGamePlay });
        Follow(static () => GameManage.Phase != ShiftPhase.Open, ShowLockClick);
        // Whatever the shift waits for is looked at first: the click that brings the window back decides nothing there.
        Follow(static () => GameManage.IsRunning, static isRunning => Window.Current?.TakesFirstClick = isRunning);
        Follow(() => !IsInterrupted, static isSeen => EffectController.Instance.IsSeen = isSeen);
    }

    protected override void Enabled()
    {
        HearKeys(OnKey);
        Window.Current?.FocusLost += TurnAway;
        AudioManage.instance.Resumed += TurnAway;
    }

    protected override void Started() => Run(Open());

    protected override void Disabled()
    {
        Window.Current?.FocusLost -= TurnAway;
        AudioManage.instance.Resumed -= TurnAway;
        Window.Current?.TakesFirstClick = true;
        instance = null;
    }

    private static IEnumerator Open()
    {
        // Nobody could read the goal through the loading screen.
        while (LoadingNew.IsHiding) yield return null;
        // Whoever turned to another window while it loaded may still be there.
        if (Window.Current is { IsAway: true }) Instance?.TurnAway();
        GameManage.Instance?.StartGameplay();
    }
}
