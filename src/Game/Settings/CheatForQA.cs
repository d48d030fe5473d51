namespace Zestova.Game.Settings;

/// <summary>
/// Tools for testers: a button at the left edge leads through pages of small commands, and some screens have keys.
/// Only there when the program was started with --qa.
/// </summary>
public sealed class CheatForQA : Singleton<CheatForQA>
{
    private const string Reason = "CheatQA";

    private static readonly TextLook words = new() { Size = 17, Outline = 0 };

    private static readonly (string Title, (string Name, Action Run)[] Commands)[] pages =
    [
        ("GameVar",
        [
            ("GameWin", static () => GameManage.Instance?.TestButton(1)),
            ("GameLose", static () => GameManage.Instance?.TestButton(2)),
            ("Bonus Coin", CoinsEffect.Drop),
            ("Likes", static () => Array.ForEach([0, 1, 2, 3], ManageLike.ShowLikeEffect)),
            ("Add Coins", static () => GameConstan.AddCoin(Reason, Reason, Reason, 5000)),
            ("Add Gems", static () => GameConstan.AddGem(Reason, Reason, Reason, 100)),
            ("Add Heart", static () => OnMap(static () => GameConstan.AddHeart(5, "CheatForQA"))),
        ]),
        ("Map",
        [
            ("Add Key", static () => DataManager.SetWorldMapKeys(GameSetting.IDWorldMap, GameSetting.GetKeyUnlock() - 1)),
            ("World 2", static () => UIMapHandle.LoadingMap(2)),
            ("Delete, unlock", static () => OnMap(UIController.Instance.InitPopupUnlockTest)),
            ("Ad", static () => UIMapHandle.Instance?.OnShowAds()),
        ]),
        ("Card",
        [
            ("Add Card", static () => DataManager.m_DataCurrency.TotalCard += 100),
            ("Reset Gems", static () => GameConstan.AddGem(Reason, Reason, Reason, -GameConstan.GetGem())),
            ("Reset Coin", static () => GameConstan.AddCoin(Reason, Reason, Reason, -GameConstan.GetCoin())),
            ("Reset All Boost", ResetBoosters),
        ]),
        ("Navigation",
        [
            ("All screens (key 3)", AllScreens.Open),
            ("FULL STAR", FillStars),
            ("WelcomeBack", static () => DataUtils.SetString(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(-96)))),
            ("Thank Update", static () => UIController.Instance.InitThankUpdate()),
            ("Newsletter", static () => Templates.Create("Prefabs/Newsletter", UIController.Instance.Node)),
            ("Send screenshot", ImageUploader.Send),
            ("Invite friends", SocialPlatformManager.Invite),
            ("Jump", static () => UINaviagteButtonHandle.Instance?.ToggleButton()),
            ("Show Upgrade", UpgradeManage.ShowUpgrade),
            ("Hide Upgrade", UpgradeManage.HideUpgrade),
            ("Upgrade Reward", UIRewardHandle.onShowReward),
        ]),
        ("Season",
        [
            ("Up Level Max SSP", static () => AddPoints(602)),
            ("PlusPOINSSP", static () => AddPoints(2)),
            ("Bonus level", EventLevelPlay.Open),
            ("Event reward", EventRewardPopup.Open),
        ]),
        ("Sound",
        [
            ("Volume Music Up", static () => AudioManage.instance.Music.Volume += 0.05f),
            ("Volume Music Down", static () => AudioManage.instance.Music.Volume -= 0.05f),
            ("On AB TEST", MyFirebaseTracking.OnABTest),
        ]),
    ];

    // The levels that "FULL STAR" fills, the last one with two stars, and the newest that can be played then.
    private static readonly (int First, int Last, int Next)[] levels =
        [default, (1, 10, 11), (11, 30, 31), (31, 60, 61), (66, 95, 95), (1, 30, 31), (31, 60, 61), (61, 90, 90), (91, 130, 130)];

    private readonly Column window = new() { Corner = Spot.TopLeft, Position = new Vector2(8, -230), Gap = 4 };
    private readonly Label title = new("QA", words);
    private int page = -1;

    /// <summary>The title of the page that is open, or "None".</summary>
    public string currentAds => page < 0 ? "None" : pages[page].Title;

    /// <summary>The next page; after the last one they are gone.</summary>
    public void ShowNext()
    {
        page = page + 1 == pages.Length ? -1 : page + 1;
        title.Text = page < 0 ? "QA" : currentAds;
        window.Children.Clear();
        if (page >= 0) window.Children.Add(pages[page].Commands.Select(static command => MakeButton(new Label(command.Name, words, 150, 26), 40, command.Run)));
    }

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        Node.Order = 100;
        var next = MakeButton(title, 60, ShowNext);
        next.Corner = Spot.TopLeft;
        next.Position = new Vector2(8, -160);
        Node.Children.Add([next, window]);
    }

    protected override void Enabled() => HearKeys(OnKey);

    private static bool OnKey(Key key)
    {
        if (key == Key.One) UIController.Instance.InitSuperWelcomePack();
        if (key == Key.Two) UIController.Instance.InitWelcomeBack();
        if (key == Key.Three) AllScreens.Open();
        return key is Key.One or Key.Two or Key.Three;
    }

    private static Button MakeButton(Label name, float height, Action run) =>
        new(run) { Size = new Vector2(166, height), Children = { new Block(0xD0222840, 166, height, 8), name } };

    private static void OnMap(Action run)
    {
        if (UIMapHandle.Instance is not null) run();
    }

    private static void AddPoints(int points)
    {
        PointSeasonPass.PlusPoint(points);
        SeasonPassControl.Instance?.ShowPoints();
    }

    private static void ResetBoosters()
    {
        GameSetting.TypeItemOrvane = "Cheat_QA";
        foreach (var type in Enum.GetValues<BOOST_TYPE>()) DataManager.m_DataCurrency.AddBooster(type, -DataManager.m_DataCurrency.GetBooster(type));
    }

    private static void FillStars()
    {
        var restaurant = GameSetting.IDRestaurant;
        if (restaurant is < 1 or > 8) return;
        var (first, last, next) = levels[restaurant];
        var world = GameSetting.CheckWoldMap(restaurant);
        for (var level = first; level <= last; level++) DataManager.SetLevelStage(world, level, level == last ? 2 : 3);
        DataManager.GetDataWorld(world).UnlockState = next;
        // The map shows it when it is opened again.
        if (UIMapHandle.Instance is not null) UIMapHandle.LoadingMap(world);
    }
}
