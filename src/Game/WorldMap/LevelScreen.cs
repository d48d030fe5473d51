namespace Zestova.Game.WorldMap;

/// <summary>The screen before a level: what it asks, what can be won, boosters to take along, and Play.</summary>
[Template("Prefabs/LevelScreen")]
public sealed partial class LevelScreen : UIPopup
{
    private readonly BoosterRow boosters;

    /// <summary>What depends on the kitchen: the hint and the buttons.</summary>
    private readonly Node ways = new("Ways");
    private KitchenItem? needed;

    public LevelScreen()
    {
        BoosterRow.Clear();
        boosters = new BoosterRow(_ => ToStore()) { Y = -88, Changed = ShowVideoOffer };
    }

    /// <summary>The one that is open, or null.</summary>
    public static LevelScreen? instance => Newest<LevelScreen>();

    /// <summary>The board of the level's screens: it tells a hard level.</summary>
    public static string Board => GameSetting.isSuperHard ? "ui/panel-superhard" : GameSetting.isHardLevel ? "ui/panel-hard" : "ui/panel";

    /// <summary>Words that stand on that board itself.</summary>
    public static TextLook BoardText => Board == "ui/panel" ? Looks.Body : Looks.Badge with { Size = 24 };

    /// <summary>"Level 12-2": the level, and which of its three tiers is played.</summary>
    public static string Title()
    {
        if (GameSetting.IsBonusLevel) return Texts.Of("Levsreen13");
        return Texts.Of("Level1", GameSetting.isPlayLevelExtra ? $"{GameSetting.Num_Levels}" : $"{GameSetting.Num_Levels}-{GameSetting.StarPlayedFor}");
    }

    /// <summary>The board of the chosen level: how hard it is, the stars that are won, and what it asks.</summary>
    internal static Panel MakePanel(Action close, params Node[] more)
    {
        var isHard = Board != "ui/panel";
        var panel = new Panel(740, 610, Title(), close, Board)
        {
            Y = -28,
            Children =
            {
                GameSetting.IsBonusLevel ? MakeBonusInfo(isHard)
                    : GameSetting.isPlayLevelExtra ? new Label(Texts.Of("ExtraLevel/Content"), BoardText, 560, isHard ? 52 : 70) { Y = isHard ? 181 : 192 }
                    : new TierStars(GameSetting.Tier_Level, isHard ? 0.62f : 0.76f) { Y = isHard ? 184 : 196 },
                new LevelCards { Y = 92 },
            },
        };
        panel.Children.Add(more);
        if (isHard) AddHardRibbon(panel);
        AddSeasonTag(panel);
        return panel;
    }

    // A bonus level has no place on the road: its world stands in place of the number.
    private static Row MakeBonusInfo(bool isHard) => new()
    {
        Position = new Vector2(-46, isHard ? 181 : 193), Gap = 12,
        Children =
        {
            new Picture($"worlds/world-{GameSetting.IDWorldMap}").Within(196, isHard ? 60 : 74),
            new Label(Texts.Of("LevelScreen/BonusInfo"), BoardText, 330, isHard ? 60 : 70),
        },
    };

    protected override void OnClose()
    {
        // Escape is also heard behind the loading screen: there its shift has begun already.
        GameSetting.IsBonusLevel &= onClickPlay;
        ManageLevel.Instance?.isAutoShowLevel = false;
        HidePopup();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        // The player has looked around and chosen a level. From now on the map goes on by itself again,
        // and no longer tells of a shift that was left before the start.
        GameSetting.isFirstTimeLoginGame = false;
        DataUtils.DeleteKey(PlayerPrefKey.IsShiftLeft);
        var panel = MakePanel(Close, boosters, ways);
        AddSignIn(panel);
        if (GameSetting.IsBonusLevel) panel.Children.Add(new InfoButton(OnclickBtnTutBonusLevel) { Position = new Vector2(291, 193) });
        panel.Close!.Sound = "snd_LevelClose";
        // It comes before every shift: nobody waits for it to grow.
        panel.Add(new EFPopupBtn { popuptaty = true });
        needed = NeededUpgrades.OfChosenLevel;
        ShowWays();
        return panel;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Every(4, boosters.Wobble, first: 2);
        this.Listen(EventName.TriggerUpgrade, OnUpgradesClosed);
    }

    protected override void Disabled() => EventDispatcher.Instance.Dispatch(EventName.DestroyHand);

    protected override void Opened()
    {
        if (GameSetting.IDWorldMap == 1 && GameData.OnGetLevel(1) == 3 && PopupUpgrade.CanLearn) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade, this);
        if (video is { IsActive: true }) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialPlayWithAds, this);
        EventDispatcher.Instance.Dispatch(EventName.ShowHand, 0.5f);
        boosters.Recommend();
    }

    /// <summary>Comes back after it has stepped aside for an explanation.</summary>
    public void ShowContent() => BG.IsActive = true;

    /// <summary>Explains what a bonus level is.</summary>
    private void OnclickBtnTutBonusLevel()
    {
        BG.IsActive = false;
        UIController.Instance.InitPopupTutBonusLevel();
    }

    private void ToStore()
    {
        GameSetting.OnLogEvent("Click_ShowShop", 1);
        HidePopup();
        StoreDoor.Open(TAB_IAP.BOOST, static () => UIMapHandle.Instance?.ReshowLevelSceen());
    }

    private void ClickFindKey()
    {
        GameSetting.IsBonusLevel = false;
        NextJob.Go(this);
    }

    // Beside the board, whose own room is for the level. Whoever has signed in, or doesn't want to, comes back to it.
    private static void AddSignIn(Panel panel)
    {
        if (GameSetting.OpenLoginFb != 1) return;
        var button = panel.AddChild(new Button(UIController.Instance.InitPopupFaceBook)
        {
            Name = "SignIn", Anchor = Spot.BottomLeft, Position = new Vector2(-86, 58), Size = new Vector2(150, 104),
            Children = { new Picture("social/friends", 66, 66) { Y = 16 }, new Label(Texts.Of("Setting/Login"), Looks.Badge, 150, 30) { Y = -32 } },
        });
        panel.Follow(static () => SocialPlatformManager.IsLoggedIn, isLoggedIn => button.IsActive = !isLoggedIn);
    }

    // Says in words what the board's colour means, and what it is worth.
    private static void AddHardRibbon(Panel panel)
    {
        panel.Title!.Parent!.Y += 4;
        var words = new Row { Position = new Vector2(12, 6), Gap = 8 };
        words.Children.Add(new Label(
            Texts.Of(GameSetting.isSuperHard ? "LevelScreen/SuperHard" : "LevelScreen/Hard"), Looks.Badge with { Size = 25 }, 190, 36)
        {
            Hugs = true,
        });
        if (GameSetting.RewardHardLevel > 0)
            words.Children.Add([new Label($"+{GameSetting.RewardHardLevel}", Looks.Badge with { Size = 27 }), new Picture("ui/icons/gem", 34, 34)]);
        panel.Children.Add(new Picture(GameSetting.isSuperHard ? "ui/tag-superhard" : "ui/tag-hard") { Anchor = Spot.Top, Y = -60, Children = { words } });
    }

    /// <summary>Says that a kitchen item isn't good enough for this level, and leads to a better one.</summary>
    internal static Button UpgradeHint(KitchenItem needed)
    {
        var better = new Picture(needed.LookAt(needed.Level + 1)) { Components = { new ItTimeUpgrade() } }.Within(70, 44);
        // Advice that can be followed at once is as green as the button that follows it.
        return new(needed.IsPayable ? "ui/row-on" : "ui/row", ToUpgrades, LevelCards.Whole, 52)
        {
            Children = { new Row { Gap = 12, Children = { better, new Label(Texts.Of("LevelScreen/UpgradeHelps"), Looks.Body, 520, 40) { Hugs = true } } } },
        };
    }

    private static void ToUpgrades() => UIController.Instance.OnShowUpgrade();

    // The kitchen may be good enough now. A screen that is closing stays as it is.
    private void OnUpgradesClosed()
    {
        if (IsClosing) return;
        needed = NeededUpgrades.OfChosenLevel;
        ShowWays();
        EventDispatcher.Instance.Dispatch(EventName.ShowHand, 1f);
    }

    private void ShowWays()
    {
        ways.Children.Clear();
        if (needed is not null) ways.Children.Add(UpgradeHint(needed));
        ways.Children.Add(MakeButtons());
    }

    // One button is green, the one that leads on: Play, or the way to a better kitchen where the hint above advises it and it can be paid.
    private Row MakeButtons()
    {
        const int Gap = 14, Side = 96, High = 100;
        var isAdvised = needed is { IsPayable: true };
        var upgrade = new Button(isAdvised ? "ui/button-green" : "ui/button-blue", ToUpgrades, Side, High)
        {
            Components = { new TutorialTarget(PosTarget.ButtonUpgradeLS) },
            Children = { new Picture("ui/upgrade") { Y = 4 } },
        };
        List<Button> others = [upgrade];
        if (MakeVideoButton() is { } offer) others.Add(offer);
        if (NextJob.IsElsewhere)
        {
            others.Add(new Button("ui/button-blue", ClickFindKey, Side, High)
            {
                Name = "FindKey", Children = { new Picture("ui/icons/key", 64, 64) { Y = 4 } },
            });
        }
        var play = new TextButton(
            Texts.Of("Play"), isAdvised ? "blue" : "green",
            LevelCards.Whole - others.Sum(static button => button.Width + Gap), High, ClickButton)
        {
            Components = { new TutorialTarget(PosTarget.ButtonPlay) },
        };
        if (!isAdvised) play.Add(new HandController());
        return new Row { Y = -210, Gap = Gap, Children = { upgrade, play, others.Skip(1) } };
    }

    /// <summary>Prepares a level of the first restaurant for the looks of all screens that speak of it.</summary>
    /// <param name="reached">The level that the player has come to.</param>
    internal static void Example(int level, int reached)
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        GameSetting.Num_Levels = level;
        DataManager.GetDataWorld(1).UnlockState = reached;
    }

    [State]
    private static void Example()
    {
        Example(12, reached: 16);
        DataManager.SetLevelStage(1, 12, 1);
        ConnectDB.LoadInfoGameplay(12, 2);
        DataManager.m_DataCurrency.Boost3 = 3;
    }

    [State("next level")]
    private static void Next() => DataManager.GetDataWorld(1).UnlockState = 12;

    [State("extra")]
    private static void Extra()
    {
        DataManager.SetLevelStage(1, 12, 3);
        GameSetting.isPlayLevelExtra = true;
    }

    [State("bonus")]
    private static void Bonus() => GameSetting.IsBonusLevel = true;

    [State("hard")]
    private static void Hard() =>
        (GameSetting.isHardLevel, GameSetting.isSuperHard, GameSetting.Condition_Level, GameSetting.Recommend_Boost) =
        (true, false, Goals.NoBurning, Booster.DoubleCoins);

    [State("super hard")]
    private static void SuperHard() => (GameSetting.isSuperHard, GameSetting.Condition_Level) = (true, Goals.NobodyLeaves);

    [State("extra, super hard")]
    private static void HardExtra()
    {
        Extra();
        SuperHard();
    }

    [State("needs a better kitchen")]
    private static void NeedsUpgrade()
    {
        DataManager.GetDataWorld(1).UnlockState = 3;
        GameSetting.Num_Levels = 1;
        DataManager.SetLevelStage(1, 1, 2);
        ConnectDB.LoadInfoGameplay(1, 3);
    }
}
