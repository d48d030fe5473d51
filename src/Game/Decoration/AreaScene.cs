namespace Zestova.Game.Decoration;

/// <summary>A decoration area as a scene: the land, the bars and buttons at the edges, and popups in front.</summary>
public abstract class AreaScene(int area) : Component
{
    protected override void Created()
    {
        Node.Children.Add(
        [
            new Node("Area") { Stretch = Edges.None, Size = Node.Size, Components = { new DecorateController(area) } },
            new Node("TopBar") { Stretch = Edges.None, Components = { new TopBarMap { IsInArea = true } } },
            new Node("Buttons") { Stretch = Edges.None, Components = { new ButtonMap(LstBtnLeftMap4.Round), new LstBtnLeftMap4() } },
            new Node("Canvas") { Stretch = Edges.None, Components = { new UIController { _statusGame = STATUSGAME.SceneDecorate } } },
            new Node("Tutorial") { Components = { new TutorialManage() } },
        ]);
        this.Listen(EventName.ClickBtnResort, AreaDoor.Leave);
        this.Listen(EventName.ClickBtnMission, static () => UIController.Instance.InitMissionNew());
        this.Listen(EventName.ClickBtnSpin, static () => UIController.Instance.InitPopupSpinWheel());
    }

    /// <summary>As if the player had built so much, each thing in another look, and stepped back to see it all.</summary>
    /// <param name="from">-1 looks at the western half, 1 at the eastern one.</param>
    protected static void Build(int area, int things, int from = 0, bool isClose = false)
    {
        WorldMapScene.PlayedUpTo(40);
        DataManager.m_DataCurrency.TotalCard = 1000;
        var state = new AreaState(area);
        for (var thing = 1; thing <= things; thing++) state.Choose(thing, 1 + (thing * 7 % 3));
        (DataManager.m_DataCurrency.TotalCard, DataManager.m_DataCurrency.Gems) = (23, 86);
        DecorateController.Overview = isClose ? null : new Vector2(from, 0);
    }
}

/// <summary>The first area.</summary>
[Scene(AreaDoor.Garden, "Garden")]
public sealed class GardenScene() : AreaScene(1)
{
    [State("empty")]
    private static void Empty() => Build(1, 0);

    [State("half built")]
    private static void HalfBuilt() => Build(1, 12);

    [State("complete")]
    private static void Complete() => Build(1, 24);

    /// <summary>As players see it.</summary>
    [State("close")]
    private static void Close() => Build(1, 8, isClose: true);

    [State("new")]
    private static void New() => Build(1, 0, isClose: true);
}

/// <summary>The second one.</summary>
[Scene(AreaDoor.Harbour, "Harbour")]
public sealed class HarbourScene() : AreaScene(2)
{
    [State("west empty")]
    private static void WestEmpty() => Build(2, 0, -1);

    [State("west half built")]
    private static void WestHalfBuilt() => Build(2, 9, -1);

    [State("west complete")]
    private static void WestComplete() => Build(2, 18, -1);

    [State("east empty")]
    private static void EastEmpty() => Build(2, 18, 1);

    [State("east half built")]
    private static void EastHalfBuilt() => Build(2, 27, 1);

    [State("east complete")]
    private static void EastComplete() => Build(2, 36, 1);

    /// <summary>As players see it.</summary>
    [State("close")]
    private static void Close() => Build(2, 36, isClose: true);
}
