namespace Zestova.Workbench.Play;

/// <summary>For each tutorial of a feature the moment that brings it to a player.</summary>
internal static class Occasions
{
    public static readonly IReadOnlyDictionary<TypeMoreTutorial, Action> All = new Dictionary<TypeMoreTutorial, Action>(
        BoosterLesson.All.ToDictionary(static lesson => lesson.Type, static lesson => (Action)(() => Arrive(lesson.Level, world: lesson.World))))
    {
        [TypeMoreTutorial.TutorialBurn] = () => Cook(9, Burn),
        [TypeMoreTutorial.TutorialTips] = () => Cook(9, static () =>
            EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (3, new Vector2(-100, 40), false))),
        [TypeMoreTutorial.TutorialMaxCombo] = () => Cook(9, static () =>
        {
            for (var dish = 0; dish < 8; dish++) TopBar.instance!.UpdateClockCombo(new Vector2(0, 60));
        }),
        [TypeMoreTutorial.TutorialCondition] = () => Cook(9, rule: Goals.NobodyLeaves),
        [TypeMoreTutorial.TutorialNeedMoreTime] = () => Cook(13, static () => (GameSetting.CUS_NUM, GameSetting.Current_Coins) = (1, GameSetting.GOAL - 1)),
        [TypeMoreTutorial.TutorialNeedMoreCus] = () => Cook(9, static () =>
        {
            GameSetting.Current_Coins = GameSetting.GOAL - 1;
            GameManage.Instance!.OnCheckInitBoostNM();
        }),
        [TypeMoreTutorial.TutorialNSC] = () => Cook(9, Burn, rule: Goals.NoBurning),
        [TypeMoreTutorial.TutorialPlayWithAds] = () => Cook(66, static () =>
        {
            Services.Add(new SkeletonIRVExample());
            UIGameplayManager.Instance!.onShowGameLose();
        }),
        [TypeMoreTutorial.TutorialLevel2] = () => Arrive(2),
        [TypeMoreTutorial.TutorialUpgrade] = () => Arrive(
            3, static () => ManageLevel.Instance!.Drag_Level[2].ClickButton(), prepare: static () => GameConstan.AddCoin("", "", "", 2000)),
        [TypeMoreTutorial.TutorialUpgradeDone] = () => Open("Prefabs/UIUpgrade", "on its way", TypeMoreTutorial.TutorialUpgradeDone),
        [TypeMoreTutorial.TutorialInfinityHeart] = () => Arrive(4),
        [TypeMoreTutorial.TutorialDecorate] = () => Arrive(GameSetting.LEVEL_UNLOCK_DECORATE),
        [TypeMoreTutorial.TutorialShop] = () => Arrive(13),
        [TypeMoreTutorial.TutorialSocial] = () => Arrive(GameSetting.LEVEL_UNLOCK_SOCIAL),
        [TypeMoreTutorial.TutorialReplay] = () => Arrive(16, static () => ManageLevel.Instance!.AutoShowLevelKey(), prepare: static () =>
        {
            DataManager.SetNewLevelStage(1, 12, 0);
            DataManager.GetDataWorld(1).TotalKeys = 14;
        }),
        [TypeMoreTutorial.TutorialNewCoin] = () => Arrive(1, world: 2, prepare: static () =>
        {
            Gates.Open(Gates.Due(2)!);
            Gates.GiftsWaiting = 0;
        }),
        [TypeMoreTutorial.TutorialAskHeartSocial] = () =>
        {
            Open("Prefabs/UISocial", "chat", TypeMoreTutorial.TutorialAskHeartSocial);
            // The chat asks for it while it is built, and here the chef comes after that.
            MoreTutorialBase.Begin(TypeMoreTutorial.TutorialAskHeartSocial);
        },
        [TypeMoreTutorial.TutorialDailyTask] = () => Open("Prefabs/DailyTask", "gift ready", TypeMoreTutorial.TutorialDailyTask),
        [TypeMoreTutorial.TutorialDailyWeeklyGift] = () => Open("Prefabs/Shop", "boosters", TypeMoreTutorial.TutorialDailyWeeklyGift),
        [TypeMoreTutorial.TutorialPopupAds] = () => Open("Prefabs/PopupWatchAds", "", TypeMoreTutorial.TutorialPopupAds),
        [TypeMoreTutorial.TutorialSSP] = () => Open("Prefabs/SeasonPass", "", TypeMoreTutorial.TutorialSSP),
    };

    private static void Burn()
    {
        ManageRestarant.Instance!.LstItemClick[5].RestaurantAction();
        Easel.Step(16);
    }

    /// <summary>A shift whose level was explained before.</summary>
    private static void Cook(int level, Action? then = null, int rule = 0)
    {
        DataManager.GetDataWorld(1).UnlockState = level;
        GameSetting.SetTutorial($"Tutorial1{level}", 1);
        ShiftRun.Load(GameSetting.RestaurantOf(1, level), level, 1);
        GameSetting.Condition_Level = rule;
        if (rule > 0 && then is not null) GameSetting.SetTutorial(PlayerPrefKey.TUT_NOBURN, 1);
        ShiftRun.Start(hasTutorials: true);
        then?.Invoke();
    }

    private static void Arrive(int level, Action? then = null, int world = 1, Action? prepare = null)
    {
        WorldMapScene.PlayedUpTo(level, world);
        MapOffers.AreOff = true;
        prepare?.Invoke();
        Scenes.Open(world);
        if (then is null) return;
        Easel.Step(3);
        then();
    }

    /// <summary>A screen in one of its looks, which has to bring its lesson by itself.</summary>
    private static void Open(string screen, string state, TypeMoreTutorial type)
    {
        var language = Texts.Language;
        Easel.Open(screen, state, language);
        MoreTutorialBase.Forget(type);
        GameConstan.AddGem("", "", "", 50);
        App.Stage.Root.AddChild(new Node("Tutorial")).Add(new TutorialManage());
        Easel.Step(1);
    }
}
