namespace Zestova.Game.Daily;

/// <summary>Who can do what a daily task asks for, and where: an entry for each deed that not everybody can do in any level.</summary>
internal sealed record DeedRule(Deed Deed)
{
    // So many levels are won by whoever plays for it.
    private const int LevelsADay = 7;

    // Likes are counted in levels that ask for them; before this one there are too few.
    private const int FirstLikes = 10;

    private static readonly DeedRule[] all =
    [
        // Boosters of a level's end count, too, but nobody knows whether they will be offered.
        new(Deed.UseDifferentBoosters) { IsPossible = static goal => BoosterLesson.All.Count(static lesson => BoosterRow.IsUnlocked(lesson.Number)) >= goal },
        new(Deed.UseDeepBreath) { IsPossible = static _ => BoosterRow.IsUnlocked(Booster.DeepBreath) },
        new(Deed.UseDoubleCoins) { IsPossible = static _ => BoosterRow.IsUnlocked(Booster.DoubleCoins) },
        new(Deed.GiveCupcake) { IsPossible = static _ => BoosterRow.IsUnlocked(Booster.Cupcake) },
        new(Deed.SpendCoinsOnUpgrades) { IsPossible = static goal => UpgradesLeft.Sum(static upgrade => upgrade?.Price ?? 0) >= goal, Way = OpenUpgrades },
        new(Deed.BuyUpgrade) { IsPossible = static goal => UpgradesLeft.Count() >= goal, Way = OpenUpgrades },
        new(Deed.SpendGems) { Way = static () => Call("shop") },
        new(Deed.WatchGiftVideo) { Way = static () => Call("video") },
        new(Deed.SpinWheel) { Way = static () => UIController.Instance.InitPopupSpinWheel() },
        new(Deed.WinFromSpinOrVideo) { Way = static () => UIController.Instance.InitPopupSpinWheel() },
        new(Deed.WinCard)
        {
            IsPossible = static goal => LevelsLeft(GameSetting.CheckCardDone) >= goal,
            Brings = static (world, level, star) => star == ConnectDB.GetCardLevel(level, world),
            EndsWithWorld = true,
        },
        new(Deed.WinKey)
        {
            IsPossible = static goal => LevelsLeft(GameSetting.CheckKeyDone) >= goal,
            Brings = static (world, level, star) => star == ConnectDB.GetKeyLevel(level, world),
            EndsWithWorld = true,
        },
        new(Deed.GetGems) { Way = static () => Call("video") },
        new(Deed.EarnTips) { IsPossible = static _ => GameData.OnGetLevel(1) >= CustomerObject.FirstTips },
        new(Deed.CollectLikes)
        {
            IsPossible = static _ => GameData.OnGetLevel(1) >= FirstLikes && Of((int)Deed.CollectLikes).FindLevel() > 0,
            Brings = static (world, level, star) => ConnectDB.GoalOf(GameSetting.RestaurantOf(world, level), level, star) == LEVEL_TYPE.LIKE,
            EndsWithWorld = true,
        },
        new(Deed.WinThirdStar) { Brings = static (_, _, star) => star == 3 },
        new(Deed.BuildDecoration)
        {
            IsPossible = static goal => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_DECORATE
                && AreaState.OfWorld(World).Sum(static area => area.Things - area.Built) >= goal,
            Way = AreaDoor.Open,
        },
        new(Deed.OpenRestaurant) { IsPossible = static _ => IsGateNear && Gates.Next(World) is { Restaurant: > 0 }, EndsWithWorld = true },
        new(Deed.OpenPlace) { IsPossible = static _ => IsGateNear, EndsWithWorld = true },
    ];

    /// <summary>Whether the player can do it so many times on the day that asks for it.</summary>
    public Func<int, bool> IsPossible { get; init; } = static _ => true;

    /// <summary>The way to where it is done, unless that is a level.</summary>
    private Action? Way { get; init; }

    /// <summary>Whether a level's next star does it, by world, level and star; null where any will do.</summary>
    private Func<int, int, int, bool>? Brings { get; init; }

    /// <summary>Where a complete world has no more of it, the next one has: keys, cards, likes and new places.</summary>
    private bool EndsWithWorld { get; init; }

    private static int World => GameSetting.IDWorldMap;

    // What can be bought in the newest restaurant.
    private static IEnumerable<TableUpgrade?> UpgradesLeft =>
        KitchenItems.Of(Gates.NewestRestaurant(World))
            .Where(static item => item is { IsUnlocked: true, IsComplete: false })
            .SelectMany(static item => Enumerable.Range(item.Level + 1, item.TopLevel - item.Level)
                .Select(level => ConnectDB.UpgradeRow(item.Restaurant, item.Id, level)));

    private static bool IsGateNear => Gates.Next(World) is { } next && next.Keys - DataManager.GetWorldMapKeys(World) <= LevelsADay;

    /// <summary>The rule for what a task asks for.</summary>
    public static DeedRule Of(int task) => Array.Find(all, rule => rule.Deed == Deeds.Of(task)) ?? new DeedRule(Deeds.Of(task));

    /// <summary>Leads from the map to the place where it can be done.</summary>
    public void Go()
    {
        if (Way is not null) Way();
        else if (FindLevel() is > 0 and var level) ManageLevel.Instance?.ReShowLevel(level);
        else if (ManageLevel.Instance is { } path) PlayOn(path);
    }

    private void PlayOn(ManageLevel path)
    {
        path.isAutoShowLevel = true;
        // An extra level keeps nobody here who has stars to win in the next world.
        var isDoneHere = !EndsWithWorld && (NextJob.Find() > 0 || GameSetting.CheckFullStarGame());
        if (!Gates.IsComplete(World))
            path.AutoShowLevelKey();
        else if (!isDoneHere && (Gates.IsWorldDone(World) || ItemSeparateWorld.IsOpen(World + 1)))
            EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
        else
            NextJob.Go();
    }

    // The newest open level whose next star does what not every level does; 0 when there is none, or any will do.
    private int FindLevel()
    {
        if (Brings is null) return 0;
        for (var level = GameData.OnGetLevel(World); level > 0; level--)
        {
            var star = DataManager.GetLevelStage(World, level) + 1;
            if (star <= 3 && level != Gates.Next(World)?.Level && Brings(World, level, star)) return level;
        }
        return 0;
    }

    // The way from a complete world leads on to the next.
    private static int LevelsLeft(Func<int, int, bool> isWon) =>
        GameWorld.All.Where(static at => at.Number >= World).Sum(at => Enumerable.Range(1, at.Levels).Count(level => !isWon(at.Number, level)));

    private static void OpenUpgrades()
    {
        if (Gates.NewestRestaurant(World) is > 0 and var newest) UIController.Instance.OnShowUpgradeRes(newest);
        else UIController.Instance.InitPopupInfoRes(GameSetting.RestaurantOf(World, 1));
    }

    // The map's button behind which it can be done hops as soon as it is back on the screen. Where there are no videos, the store has some.
    private static void Call(string name)
    {
        if ((ButtonMap.Instance?.Find(name) ?? ButtonMap.Instance?.Find("shop")) is not RoundButton button) return;
        foreach (var hop in (ReadOnlySpan<float>)[0.7f, 1.5f, 2.3f]) button.After(hop, button.Call);
    }
}
