namespace Zestova.Game.Startup;

/// <summary>The way into the game: loads the content tables, then opens the map, or for a new player the very first shift.</summary>
public sealed class DataController : Component
{
    private static DataController? instance;

    private readonly ProcessLoading loading = new();
    private readonly Label txtVersion = new(GameConstan.AppVersion, Looks.Badge) { Corner = Spot.BottomRight, Position = new Vector2(-14, 8), Opacity = 0.7f };

    private bool isStartGame;

    public static DataController? Instance => instance.Alive();

    /// <summary>Asks for an update where there is one, or else begins the game.</summary>
    public void CheckUpdateVersion()
    {
        ConnectDB.LoadInfoVersion();
        if (GameSetting.strState == "ON" && GameConstan.compareString(GameConstan.AppVersion, GameSetting.strVersion)) Templates.Create("Startup/Update", Node);
        else StartGame();
    }

    /// <summary>Begins the game, once.</summary>
    public void StartGame()
    {
        if (isStartGame) return;
        isStartGame = true;
        PlayGame();
    }

    /// <summary>The restaurant that a player works in who has come so far.</summary>
    internal static int GetIDRes(int idWorld) => Math.Max(1, GameSetting.RestaurantOf(idWorld, DataManager.GetWorldmapLevels(idWorld)));

    protected override void Created() => Node.Children.Add(txtVersion);

    protected override void Enabled()
    {
        instance = this;
        Node.AddChild(new Node("Loading")).Add(loading);
        DataUtils.DeleteKey(PlayerPrefKey.isUpdateAvailable);
    }

    protected override void Started()
    {
        GameSetting.isShowEvent = true;
        MapOffers.NoteStart();
        ConnectDB.InitStar();
        if (DataUtils.HasKey(PlayerPrefKey.VipUser)) DataManager.m_DataCurrency.TypeUser = DataUtils.GetString(PlayerPrefKey.VipUser);
        MyFirebaseTracking.SetStartVersion();
        GameSetting.isCheck2Day = GameSetting.CheckActive2Day();
    }

    private void PlayGame()
    {
        GameSetting.isPlayGame = GameSetting.OpenGame = true;
        // Perhaps for another player: nothing of the last one counts.
        Until.NextPlayer.Comes();
        Until.NextShift.Comes();
        ConnectDB.LoadInfoTestButton();
        MyFirebaseTracking.SetUserProperties("IS_DEBUB_USER", "0");
        ConnectDB.LoadDataGame();
        if (GameSetting.isLoadIAPDone)
        {
            // At another start the store has told the prices of the former tables.
            GameSetting.isLoadIAPDone = false;
            IAPControler.Instance.DoReInit();
        }
        var player = DataManager.m_DataCurrency;
        if (player.TimeActiveGame.Length == 0) player.TimeActiveGame = GameSetting.ConvertTimeToString(App.Clock.Now);
        GameSetting.isFirstTimeLoginGame = true;
        SaveRepairs.ForceData();
        // Worlds beyond the second are only announced: whoever was noted there comes back to the first.
        if (GameWorld.Of(GameSetting.IDWorldMap) is not { Map: > 0 }) GameSetting.IDWorldMap = 1;
        GameSetting.IDRestaurant = GetIDRes(GameSetting.IDWorldMap);
        if (GameSetting.IDWorldMap == 2) EnterWorld2();
        else if (DataManager.GetTutorial("Tutorial11") != 0 || GameData.OnGetLevel(1) > 1) Enter(GameConstan.id_map1);
        else EnterFirstShift();
        MyFirebaseTracking.LevelStart();
    }

    private void Enter(int scene)
    {
        GameSetting.SetlevelKey();
        loading.StartLoading(scene, 1);
    }

    private void EnterWorld2()
    {
        if (ContentPack.Map2.IsCurrent)
        {
            Enter(GameConstan.id_map2);
            return;
        }
        // There is a newer map: it is fetched first, behind the loading screen.
        GameSetting.SetlevelKey();
        Node.AddChild(new Node("LoadingMap")).Add(new LoadingController()).Download(GameConstan.id_map2);
    }

    private void EnterFirstShift()
    {
        GameSetting.isFirstTimeLoginGame = false;
        LevelStart.Choose(1);
        ConnectDB.LoadUnlockFood(1);
        ConnectDB.LoadPriceFood();
        GameData.OnSetLevelUnlock(1, 1);
        GameConstan.SetHeart(GameConstan.FirstLives);
        Enter(GameConstan.id_MainScene);
    }
}
