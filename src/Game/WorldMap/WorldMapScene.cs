namespace Zestova.Game.WorldMap;

/// <summary>The map of a world: the path with everything on it, the bars and buttons at the edges, and popups in front.</summary>
public abstract class WorldMapScene(int world) : Component
{
    protected override void Created()
    {
        UIMapHandle.EnterWorld(world);
        var loading = new LoadingController();
        var front = new Node("Canvas") { Stretch = Edges.None, Components = { new UIController { _statusGame = STATUSGAME.SceneMap, _loadingMap = loading }, loading } };
        Node.Children.Add(
        [
            new Node("LevelPath") { Stretch = Edges.None, Size = Node.Size, Components = { new ManageLevel(MapPlan.Of(world)) } },
            new Node("TopBar") { Stretch = Edges.None, Components = { new TopBarMap() } },
            new Node("Buttons") { Stretch = Edges.None, Components = { new ButtonMap() } },
            new Node("Navigation") { Stretch = Edges.None, Components = { new UINaviagteButtonHandle() } },
            front,
            new Node("Tutorial") { Components = { new TutorialManage() } },
        ]);
        Node.Add(new UIMapHandle());
    }

    /// <summary>As if the player had won so many levels, with 1 to 3 stars each.</summary>
    internal static void PlayedUpTo(int level)
    {
        ConnectDB.LoadDataGame();
        var store = DataManager.GetDataWorld(1);
        GameSetting.IDWorldMap = 1;
        store.UnlockState = level;
        for (var won = 1; won < level; won++)
        {
            DataManager.SetNewLevelStage(1, won, Math.Max(ConnectDB.GetKeyLevel(won, 1), 1 + (won * 7 % 3)));
            store.TotalKeys++;
        }
        while (Gates.Due(1) is { } opening && opening.Level < level) Gates.Open(opening);
        Gates.GiftsWaiting = 0;
        GameSetting.isFirstTimeLoginGame = true;
    }
}
