namespace Zestova.Game.WorldMap;

/// <summary>
/// The map's screens and what happens when the player arrives: the day's bookkeeping (UIMapHandle.Arrival.cs), then one
/// screen at a time that opens by itself (UIMapHandle.Queue.cs). How a gate opens stands in UIMapHandle.Gate.cs. The map's buttons open their screens
/// themselves (<see cref="MapButtons"/>).
/// </summary>
public sealed partial class UIMapHandle : Component
{
    private static UIMapHandle? instance;

    public static UIMapHandle? Instance => instance.Alive();

    /// <summary>The node that popups of the map go into.</summary>
    public Node canvas => UIController.Instance.Node;

    public void OnShowFindKey() => UIController.Instance.InitPopupFindKey();

    /// <summary>Opens a level's screen again after something has covered it.</summary>
    public void ReshowLevelSceen()
    {
        // A bonus level has no place on the path.
        if (GameSetting.IsBonusLevel) UIController.Instance.InitLevelScreen();
        else ManageLevel.Instance?.ReShowLevel(GameSetting.Num_Levels > 0 ? GameSetting.Num_Levels : GameData.OnGetLevel());
    }

    /// <summary>Says that this needs the internet.</summary>
    /// <param name="isFPE">For the first purchase's event.</param>
    public void OnInitUINoInternet(bool isFPE)
    {
        Templates.Create<UINoInternetHandle>("Prefabs/UINoInternetEvent", UIController.Instance.Node, popup => popup.isFPE = isFPE);
        UINaviagteButtonHandle.Instance?.DisableHand();
    }

    /// <summary>Goes to a world that there is a map of.</summary>
    public static void LoadingMap(int world)
    {
        if (GameWorld.Of(world) is { Map: > 0 and var map }) UIController.Instance.LoadingMap(map);
        else UIController.Instance.InitComingSoon();
    }

    /// <summary>Makes a world the current one: its levels, stars and keys are those that everything asks about.</summary>
    public static void EnterWorld(int world)
    {
        if (GameSetting.IDWorldMap != world) GameSetting.ForgetLevel();
        GameSetting.IDWorldMap = world;
        DataUtils.SetInt(PlayerPrefKey.WorldMap, world);
        var store = DataManager.GetDataWorld(world);
        if (world == 2 && store.FIRSTPLAYMAP2.Length == 0) store.FIRSTPLAYMAP2 = GameSetting.ConvertTimeToString(App.Clock.UtcNow);
        if (store.UnlockState == 0) store.UnlockState = 1;
        ConnectDB.InitStar();
        GameSetting.SetlevelKey();
    }

    protected override void Created()
    {
        instance = this;
        // Makes the controller if there is none yet: it watches for the new day.
        _ = GameController.Instance;
        MapOffers.Begin();
        // A frame later: the next screen may open when one has closed, and comes first.
        this.Listen(EventName.DestroyPopup, () => After(0, TellOfAchievement));
        // Others may ask for the map's screens, too.
        this.Listen(EventName.ClickBtnMap, OnShowPopupWorldMap);
        this.Listen(EventName.ClickBtnBackpack, ShowBackpack);
        this.Listen(EventName.ClickBtnSpin, static () => UIController.Instance.InitPopupSpinWheel());
        this.Listen(EventName.clickBtnSocial, OnShowUISocial);
        this.Listen(EventName.ClickBtnStarterKit, static () => UIController.Instance.InitPopupStarter_Kits());
        this.Listen(EventName.ClickBtnLogin, static () => UIController.Instance.InitPopupFaceBook());
        this.Listen(EventName.ClickBtnResort, static (_, way) => AreaDoor.Enter(way is (true, int area) ? area : 1));
        this.Listen(EventName.clickBtnNextWorld, OnShowUnlockWorld);
        this.Listen(EventName.clickBtnPreviousWorld, OnShowPreviousWorld);
    }

    protected override void Enabled() => GameSetting.ShowAdsLose = 0;

    /// <summary>The map button: all places, or the reward for a world that is done.</summary>
    public static void OnShowPopupWorldMap()
    {
        if (Gates.IsWorldDone(GameSetting.IDWorldMap)) UIController.Instance.InitPopupUnlockNewWorld();
        else UIController.Instance.InitPopupWorldMap();
    }

    // The backpack's button lies in the menu, which folds up again.
    private static void ShowBackpack()
    {
        UIController.Instance.InitBackpack();
        EventDispatcher.Instance.Dispatch(EventName.clickbtnMenu);
    }

    // The sign at the end of the road: first the reward for this world, then the next one.
    private static void OnShowUnlockWorld()
    {
        if (DataManager.GetDataWorld(GameSetting.IDWorldMap).RewardWorld == 0) UIController.Instance.InitPopupUnlockNewWorld();
        else LoadingMap(GameSetting.IDWorldMap + 1);
    }

    private static void OnShowPreviousWorld()
    {
        GameSetting.SeclectMap = true;
        LoadingMap(GameSetting.IDWorldMap - 1);
    }

    /// <summary>The team button.</summary>
    public static void OnShowUISocial()
    {
        if (!GameData.HasReached(GameSetting.LEVEL_UNLOCK_SOCIAL))
        {
            UIController.Instance.InitPopupUnlockSocial();
        }
        else if (!GameConstan.HasInternet())
        {
            Templates.Create("Prefab/UINoInternetCreateTeam", UIController.Instance.Node);
        }
        else if (DataLoginUtils.SyncUserId == 0 || GameSocketManager.Instance is not { IsOpen: true })
        {
            if (ButtonMap.Instance?.Find("team") is { } button) Bubble.Toggle(button, LocalServer.Silence ?? Texts.Of("Social/UNEXPECTED_ERROR_MSG"));
            // The next tap may find the chat open. A connection that is being made already is left alone.
            if (GameSocketManager.Instance is { IsBuilt: false } chat) chat.InitSocket();
        }
        else
        {
            UIController.Instance.InitPopupUISocial();
        }
    }
}
