namespace Zestova.Game.WorldMap;

/// <summary>The map of a world: the path with everything on it, the bars and buttons at the edges, and popups in front.</summary>
public abstract class WorldMapScene(int world) : Component
{
    protected override void Created()
    {
        UIMapHandle.EnterWorld(world);
        var loading = new LoadingController();
        var path = new ManageLevel(MapPlan.Of(world));
        var front = new Node("Canvas")
        {
            Stretch = Edges.None,
            Components = { new UIController { _statusGame = STATUSGAME.SceneMap, _loadingMap = loading }, loading },
        };
        Node.Children.Add(
        [
            new Node("LevelPath") { Stretch = Edges.None, Size = Node.Size, Components = { path } },
            Snow.Falls ? new Snow() : new Node("Air"),
            new Node("Buttons") { Stretch = Edges.None, Components = { new ButtonMap(MapButtons.All) } },
            new Node("TopBar") { Stretch = Edges.None, Components = { new TopBarMap() } },
            new Node("Navigation") { Stretch = Edges.None, Components = { new UINaviagteButtonHandle() } },
            path.imgOvelay,
            front,
            new Node("Tutorial") { Components = { new TutorialManage() } },
        ]);
        Node.Add(new UIMapHandle());
        Node.Add(new UserDataLogin());
    }

    /// <summary>The same on a lively day: events run, and on nearly every button something waits.</summary>
    internal static void LivelyDay(int level, int world = 1)
    {
        PlayedUpTo(level, world);
        // Nobody explains anything: the map is to be seen.
        MapTutorials.Skip(world, level + 1);
        var now = App.Clock.UtcNow;
        DataManager.GetDataModel().dataSeasonPass.SSP_TIME_START = GameSetting.ConvertTimeToString(now.AddDays(-17));
        Festival.End.Start(TimeSpan.FromHours(40));
        OfferTimes.Piggy.Start(TimeSpan.FromHours(60));
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 45);
        GameSetting.EventInfo = new EventTournamentInfo
        {
            id = 61,
            status = 1,
            time_from = GameSetting.ConvertTimeToString(now.AddDays(-4)),
            time_to = GameSetting.ConvertTimeToString(now.AddHours(5.12)),
            time_show_to = GameSetting.ConvertTimeToString(now.AddDays(2)),
        };
        GameSetting.datas = [new EmailData(1), new EmailData(2)];
    }

    /// <summary>The level after the last one of a world, whichever that is.</summary>
    internal const int BeyondTheLast = int.MaxValue;

    /// <summary>As if the player had won all levels before this one, with 1 to 3 stars each; for the second world the whole first one, too.</summary>
    internal static void PlayedUpTo(int level, int world = 1)
    {
        level = Math.Min(level, GameData.TotalLevels(world) + 1);
        if (world > 1)
        {
            PlayedUpTo(BeyondTheLast, world - 1);
            DataManager.GetDataWorld(world - 1).RewardWorld = 1;
        }
        ConnectDB.LoadDataGame();
        var store = DataManager.GetDataWorld(world);
        GameSetting.IDWorldMap = world;
        store.UnlockState = Math.Min(level, GameData.TotalLevels(world));
        for (var won = 1; won < level; won++)
        {
            var stars = Math.Max(ConnectDB.GetKeyLevel(won, world), 1 + (won * 7 % 3));
            DataManager.m_DataCurrency.TotalStars += stars - DataManager.GetLevelStage(world, won);
            DataManager.SetNewLevelStage(world, won, stars);
        }
        store.TotalKeys = level - 1;
        var player = DataManager.m_DataCurrency;
        var (gems, coins, lives) = (player.Gems, store.Coins, player.TimeHeartInfinity);
        while (Gates.Due(world) is { } opening && opening.Level < level) Gates.Open(opening);
        // What the gates have paid is spent long ago.
        (player.Gems, store.Coins, player.TimeHeartInfinity) = (gems, coins, lives);
        Gates.GiftsWaiting = GameSetting.Num_LevelsTmp = 0;
        MapTutorials.Skip(world, level);
        GameSetting.isFirstTimeLoginGame = true;
    }

    /// <summary>The player comes to the map from a shift.</summary>
    protected static void ComeFrom(int level)
    {
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = level;
        GameSetting.isFirstTimeLoginGame = false;
    }
}
