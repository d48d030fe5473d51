namespace Zestova.Game.WorldMap;

/// <summary>The screen before a level: what it asks, what can be won, boosters to take along, and Play.</summary>
[Template("Prefabs/LevelScreen")]
public sealed partial class LevelScreen : UIPopup
{
    private static LevelScreen? open;
    private readonly BoosterRow boosters;

    public LevelScreen()
    {
        Priority = 10;
        BoosterRow.Clear();
        boosters = new BoosterRow(_ => ToStore()) { Y = -78, Changed = ShowVideoOffer };
    }

    /// <summary>The one that is open, or null.</summary>
    public static LevelScreen? instance => open.Alive();

    /// <summary>The board of the level's screens: it tells a hard level.</summary>
    public static string Board => GameSetting.isSuperHard ? "ui/panel-superhard" : GameSetting.isHardLevel ? "ui/panel-hard" : "ui/panel";

    /// <summary>Words that stand on that board itself.</summary>
    public static TextLook BoardText => Board == "ui/panel" ? Looks.Body : Looks.Badge with { Size = 24 };

    private static bool IsExtra => GameSetting.Tier_Level == 4;

    /// <summary>The stars that are won already.</summary>
    private static int Stars => Math.Min(3, GameSetting.Tier_Level);

    public override NamePopups GetNamePopup() => NamePopups.LevelScreen;

    /// <summary>"Level 12-2": the level, and which of its three tiers is played.</summary>
    public static string Title()
    {
        if (GameSetting.IsBonusLevel) return Texts.Of("Levsreen13");
        return Texts.Of("Level1", IsExtra ? $"{GameSetting.Num_Levels}" : $"{GameSetting.Num_Levels}-{Math.Min(3, Stars + 1)}");
    }

    public override void Close()
    {
        GameSetting.IsBonusLevel = false;
        ManageLevel.Instance?.isAutoShowLevel = false;
        HidePopup();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        open = this;
        if (!GameSetting.IsBonusLevel) GameSetting.NumLastLevelShow = GameSetting.Num_Levels;
        var panel = new Panel(740, 610, Title(), Close, Board)
        {
            Y = -28,
            Children =
            {
                IsExtra || GameSetting.IsBonusLevel
                    ? new Label(Texts.Of(IsExtra ? "ExtraLevel/Content" : "LevelScreen/BonusInfo"), Looks.Body, 600, 70) { Y = 190 }
                    : new TierStars(Stars) { Y = 212 },
                new LevelCards { Y = 84 },
                new Label(Texts.Of("LevelScreen/Boosters"), BoardText, 300, 30) { Y = 2 },
                boosters,
                new TextButton(Texts.Of("Play"), "green", 310, 106, ClickButton) { Y = -210, Components = { new HandController(), new TutorialTarget(PosTarget.ButtonPlay) } },
            },
        };
        AddSeasonTag(panel);
        AddUpgradeButton(panel);
        AddVideoButton(panel);
        return panel;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Every(4, boosters.Wobble, first: 2);
    }

    protected override void Disabled()
    {
        base.Disabled();
        open = null;
        EventDispatcher.Instance.Dispatch(EventName.DestroyHand);
    }

    protected override void Opened()
    {
        if (GameSetting.IDWorldMap == 1 && GameData.OnGetLevel(1) == 3 && PopupUpgrade.CanLearn) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade);
        if (video is { IsActive: true }) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialPlayWithAds);
        EventDispatcher.Instance.Dispatch(EventName.ShowHand, 1f);
        boosters.Recommend();
    }

    private void ToStore()
    {
        HidePopup();
        StoreDoor.Open(TAB_IAP.BOOST, static () => UIMapHandle.Instance?.ReshowLevelSceen());
    }

    private static void AddUpgradeButton(Panel panel)
    {
        var button = new Button("map/button-upgrade", () => UIController.Instance.OnShowUpgrade()) { Position = new Vector2(-252, -206), Components = { new TutorialTarget(PosTarget.ButtonUpgradeLS) } };
        if (IsUpgradeDue()) button.Children.Add(new Node("itTime") { Position = new Vector2(28, 28), Components = { new ItTimeUpgrade(IsUpgradeDue) } });
        panel.Children.Add(button);

        static bool IsUpgradeDue() => ConnectDB.CheckShowItTimeToUp(GameSetting.IDRestaurant, GameSetting.Num_Levels, Stars + 1);
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        GameSetting.Num_Levels = 12;
        GameSetting.Tier_Level = 1;
        DataManager.GetDataWorld(1).UnlockState = 16;
        DataManager.SetLevelStage(1, 12, 1);
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadInfoGameplay(12, 2);
        DataManager.m_DataCurrency.Boost3 = 3;
    }

    [State("extra")]
    private static void Extra() => GameSetting.Tier_Level = 4;

    [State("hard")]
    private static void Hard() => (GameSetting.isHardLevel, GameSetting.isSuperHard, GameSetting.Condition_Level, GameSetting.Recommend_Boost) = (true, false, 2, 3);

    [State("super hard")]
    private static void SuperHard() => (GameSetting.isSuperHard, GameSetting.Condition_Level) = (true, 3);
}
