namespace Zestova.Game.WorldMap;

/// <summary>The map of the first world: the path with everything on it, the bars and buttons at the edges, and popups in front.</summary>
[Scene(1, "Map1")]
public sealed class WorldMapScene : Component
{
    protected override void Created()
    {
        UIMapHandle.EnterWorld(1);
        var loading = new LoadingController();
        var front = new Node("Canvas") { Stretch = Edges.None, Components = { new UIController { _statusGame = STATUSGAME.SceneMap, _loadingMap = loading }, loading } };
        Node.Children.Add(
        [
            new Node("LevelPath") { Stretch = Edges.None, Size = Node.Size, Components = { new ManageLevel() } },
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

    [State("new")]
    private static void New() => PlayedUpTo(1);

    [State("level 14")]
    private static void Level14() => PlayedUpTo(14);

    [State("restaurant due")]
    private static void Due() => PlayedUpTo(16);

    [State("lives lost")]
    private static void LivesLost()
    {
        PlayedUpTo(14);
        GameConstan.AddHeart(-3, "");
    }

    [State("endless lives")]
    private static void EndlessLives()
    {
        PlayedUpTo(14);
        GameConstan.AddInfinityHeart(180);
    }

    [State("after a win")]
    private static void AfterWin()
    {
        PlayedUpTo(13);
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 12;
        GameSetting.isFirstTimeLoginGame = false;
        GameSetting.isShowKey = GameSetting.isShowCard = GameSetting.isEffectKeyCard = GameSetting.isEffect3star = true;
        DataManager.SetLevelStage(1, 12, 3);
    }

    [State("restaurant opens")]
    private static void Opens()
    {
        PlayedUpTo(16);
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 15;
        GameSetting.isFirstTimeLoginGame = false;
    }

    [State("sight wakes up")]
    private static void SightWakesUp()
    {
        PlayedUpTo(26);
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 25;
        GameSetting.isFirstTimeLoginGame = false;
    }

    [State("level 50")]
    private static void Level50() => PlayedUpTo(50);

    [State("end")]
    private static void End() => PlayedUpTo(95);
}
