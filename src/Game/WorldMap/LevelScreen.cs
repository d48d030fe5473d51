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
        boosters = new BoosterRow(_ => ToStore()) { Y = -88, Changed = ShowVideoOffer };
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
        var isHard = Board != "ui/panel";
        var panel = new Panel(740, 610, Title(), Close, Board)
        {
            Y = -28,
            Children =
            {
                IsExtra || GameSetting.IsBonusLevel
                    ? new Label(Texts.Of(IsExtra ? "ExtraLevel/Content" : "LevelScreen/BonusInfo"), Looks.Body, 420, 70) { Y = 190 }
                    : new TierStars(Stars, isHard ? 0.64f : 0.82f) { Y = isHard ? 182 : 192 },
                new LevelCards { Y = 92 },
                boosters,
            },
        };
        if (isHard) AddHardRibbon(panel);
        AddSeasonTag(panel);
        if (GameSetting.IsBonusLevel) panel.Children.Add(new InfoButton(OnclickBtnTutBonusLevel) { Position = new Vector2(300, 190) });
        AddButtons(panel);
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
        if (ConnectDB.NeededUpgrade(GameSetting.IDRestaurant, GameSetting.Num_Levels, Stars + 1) is null) boosters.Recommend();
    }

    /// <summary>Comes back after it has stepped aside for an explanation.</summary>
    public void ShowContent() => BG.IsActive = true;

    /// <summary>What is a bonus level?.</summary>
    private void OnclickBtnTutBonusLevel()
    {
        BG.IsActive = false;
        UIController.Instance.InitPopupTutBonusLevel();
    }

    private void ToStore()
    {
        HidePopup();
        StoreDoor.Open(TAB_IAP.BOOST, static () => UIMapHandle.Instance?.ReshowLevelSceen());
    }

    // Says in words what the board's colour means, and what it is worth.
    private static void AddHardRibbon(Panel panel)
    {
        panel.Title!.Parent!.Y += 4;
        var words = new Row { Position = new Vector2(12, 6), Gap = 8 };
        words.Children.Add(new Label(Texts.Of(GameSetting.isSuperHard ? "LevelScreen/SuperHard" : "LevelScreen/Hard"), Looks.Badge with { Size = 25 }, 190, 36) { Hugs = true });
        if (GameSetting.RewardHardLevel > 0) words.Children.Add([new Label($"+{GameSetting.RewardHardLevel}", Looks.Badge with { Size = 27 }), new Picture("ui/icons/gem", 34, 34)]);
        panel.Children.Add(new Picture(GameSetting.isSuperHard ? "mends/ribbon-superhard" : "mends/ribbon-hard") { Anchor = Spot.Top, Y = -60, Children = { words } });
    }

    /// <summary>Says that a kitchen item isn't good enough for this level.</summary>
    internal static Picture UpgradeHint(KitchenItem needed) => new("ui/row-on", 632, 52)
    {
        Children = { new Row { Gap = 12, Children = { new Picture(needed.LookAt(needed.Level + 1)).Within(70, 44), new Label(Texts.Of("LevelScreen/UpgradeHelps"), Looks.Body, 480, 40) { Hugs = true } } } },
    };

    // Where a better kitchen is what the level needs, the way there is the greenest button.
    private void AddButtons(Panel panel)
    {
        var needed = ConnectDB.NeededUpgrade(GameSetting.IDRestaurant, GameSetting.Num_Levels, Stars + 1);
        Action upgrade = () => UIController.Instance.OnShowUpgrade();
        var row = panel.AddChild(new Row { Y = -214, Gap = 14 });
        if (needed is null)
        {
            row.Gap = 44;
            row.Children.Add(
            [
                new Button("map/button-upgrade", upgrade) { Components = { new TutorialTarget(PosTarget.ButtonUpgradeLS) } },
                new TextButton(Texts.Of("Play"), "green", 310, 106, ClickButton) { Components = { new HandController(), new TutorialTarget(PosTarget.ButtonPlay) } },
            ]);
        }
        else
        {
            panel.Children.Add(UpgradeHint(needed));
            row.Children.Add(
            [
                new TextButton(Texts.Of("Play"), "blue", 220, 106, ClickButton) { Components = { new TutorialTarget(PosTarget.ButtonPlay) } },
                new TextButton(Texts.Of("LevelScreen/Upgrade"), "green", 290, 106, upgrade, "mends/upgrade") { Components = { new TutorialTarget(PosTarget.ButtonUpgradeLS) } },
            ]);
        }
        AddVideoButton(row);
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

    [State("bonus")]
    private static void Bonus() => GameSetting.IsBonusLevel = true;

    [State("hard")]
    private static void Hard() => (GameSetting.isHardLevel, GameSetting.isSuperHard, GameSetting.Condition_Level, GameSetting.Recommend_Boost) = (true, false, 2, 3);

    [State("super hard")]
    private static void SuperHard() => (GameSetting.isSuperHard, GameSetting.Condition_Level) = (true, 3);

    [State("needs a better kitchen")]
    private static void NeedsUpgrade()
    {
        GameSetting.Num_Levels = 1;
        GameSetting.Tier_Level = 2;
        DataManager.SetLevelStage(1, 1, 2);
        ConnectDB.LoadInfoGameplay(1, 3);
    }
}
