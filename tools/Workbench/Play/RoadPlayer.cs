using Zestova.Workbench.Design;

namespace Zestova.Workbench.Play;

/// <summary>A step on the road: a shift and what the player owned after it.</summary>
/// <param name="Star">The one that was played for.</param>
/// <param name="Kitchen">The upgrade level of each kitchen item, one digit each.</param>
internal readonly record struct Milestone(int World, int Level, int Star, string Kitchen, Attempt Shift, int Lives, int Coins, int Gems, TimeSpan Played);

/// <summary>
/// Goes the way of a new player along the maps of both worlds: taps the real screens, cooks every shift, and comes back later when all
/// lives are gone. Buys only what was earned: no boosters, no videos. A collector wins all stars of a restaurant before the next one. A curious one
/// lets the chef explain everything and does what he asks for. A wild one buys whatever he likes until he loses. A forgetful one closes the game
/// again and again when it has saved something outside a shift, and looks whether all is there the next time.
/// </summary>
internal sealed class RoadPlayer(
    int player, float? slowness = null, bool isForgetful = false, bool isCurious = false, bool isCollector = false, bool isWild = false) : IDisposable
{
    /// <summary>Whoever needs more shifts than this is stuck.</summary>
    private const int MostShifts = 3000, MostRounds = 60;

    private static readonly TimeSpan Shift = TimeSpan.FromMinutes(2), Pause = TimeSpan.FromMinutes(30);

    private readonly Clock clock = new();
    private readonly string? folder = isForgetful ? Directory.CreateTempSubdirectory("road").FullName : null;
    private int lostInARow, savesToCome;
    private DateTime saved;

    /// <summary>How often the game was closed on the way.</summary>
    public int Restarts { get; private set; }

    private static int World => GameSetting.IDWorldMap;

    private static bool IsCooking => GameManage.Instance is not null && GameWin.Instance is null && App.Stage.Root.FindFirst<LevelFailed>() is null;

    // All that a player would miss.
    private static string Goods => string.Join(' ', new object[]
        {
            GameConstan.GetHeart(), GameConstan.GetGem(), DataManager.m_DataCurrency.TotalCard,
            Gates.GiftsWaiting, DataManager.m_DataCurrency.TimeHeartInfinity,
        }
        .Concat(new[] { 1, 2 }.Select(DataManager.GetDataWorld)
            .Select(static world => $"{world.Coins}/{world.TotalKeys}/{world.UnlockState}/{world.KeyUnlock}/{world.RewardWorld}"))
        .Concat(Enum.GetValues<BOOST_TYPE>().Select(static type => (object)DataManager.m_DataCurrency.GetBooster(type))));

    /// <summary>Won levels that still have a star to win, in restaurants whose last level is won.</summary>
    private static IEnumerable<int> Unfinished =>
        Kitchens.All.Where(static at => at.World == World && DataManager.GetLevelStage(World, at.Last) > 0)
            .SelectMany(static at => Enumerable.Range(at.First, at.Last - at.First + 1)).Where(static level => DataManager.GetLevelStage(World, level) < 3);

    /// <summary>Plays until the level is won for the first time; a collector until nothing is left to win before it.</summary>
    public IEnumerable<Milestone> Walk(int world, int level)
    {
        // The same player goes the same way again.
        App.Random = new Random(player);
        // Good and bad days come by chance: with numbers in a row they would take turns, see Hands.
        var days = new Random(player);
        Begin();
        for (var shifts = 0; DataManager.GetLevelStage(world, level) == 0 || (isCollector && Unfinished.Any()); shifts++)
        {
            if (shifts == MostShifts) throw new InvalidOperationException($"level {level} isn't done after {MostShifts} shifts");
            while (!Try(GoToWork)) { }
            var (at, next, star) = (World, GameSetting.Num_Levels, GameSetting.StarPlayedFor);
            var kitchen = string.Concat(KitchenItems.Of(GameSetting.IDRestaurant).Select(static item => item.Level));
            var attempt = LevelPlayer.Join(new Hands(days.Next(), slowness), isCurious);
            clock.Pass(Shift);
            lostInARow = attempt.IsWon ? 0 : lostInARow + 1;
            Try(attempt.IsWon ? TakeWin : GiveUp);
            yield return new Milestone(at, next, star, kitchen, attempt, GameConstan.GetHeart(), GameConstan.GetCoin(), GameConstan.GetGem(), clock.Played);
        }
    }

    public void Dispose()
    {
        Fresh.Start();
        if (folder is not null) Directory.Delete(folder, recursive: true);
    }

    private void Begin()
    {
        var goods = Restarts > 0 ? Goods : null;
        savesToCome = int.MaxValue;
        Easel.Start();
        Fresh.Start(folder, clock);
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = DataUtils.GetInt(PlayerPrefKey.WorldMap, 1);
        if (goods is not null && goods != Goods) throw new InvalidOperationException($"The player had {goods}, and after a restart {Goods}");
        foreach (var world in new[] { 1, 2 })
        {
            var won = Enumerable.Range(1, GameData.TotalLevels(world)).Count(level => GameSetting.CheckKeyDone(world, level));
            if (won != DataManager.GetWorldMapKeys(world))
                throw new InvalidOperationException($"{won} keys were won in world {world}, and {DataManager.GetWorldMapKeys(world)} were paid");
        }
        GameSetting.isFirstTimeLoginGame = true;
        if (!isCurious) KnowEverything();
        // Videos need a connection.
        Services.Add(new SkeletonIRVExample());
        Scenes.Open(World);
        Step(2);
        // Not always at the first one: what follows on it is to be interrupted, too.
        savesToCome = Restarts % 4;
    }

    /// <summary>The chef has explained everything in this world.</summary>
    internal static void KnowEverything()
    {
        MoreTutorialBase.SkipAll();
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        for (var known = 1; known <= GameWorld.Now.Levels; known++) GameSetting.SetTutorial($"Tutorial{World}{known}", 1);
    }

    /// <summary>Does something on the map. False when the game was closed meanwhile; it runs again.</summary>
    private bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (GameClosedException)
        {
            Restarts++;
            Begin();
            return false;
        }
    }

    private void GoToWork()
    {
        while (GameConstan.GetHeart() == 0)
        {
            clock.Pass(Pause);
            Step(2);
        }
        GoIn();
        // The chef may have led into the kitchen already.
        if (GameManage.Instance is not null) return;
        // Nobody buys pans before the chef has shown where.
        if (!isCurious || MoreTutorialBase.IsKnown(TypeMoreTutorial.TutorialUpgrade) || GameData.OnGetLevel(1) > 3) Upgrade();
        // After two losses something else for a change, and for the coins.
        var level = lostInARow % 3 == 2 ? Easier() : Job();
        if (LevelScreen.instance is { } other && GameSetting.Num_Levels != level)
        {
            Leave(other);
            Step(1);
        }
        for (var tries = 0; tries < 10 && LevelScreen.instance is null; tries++)
        {
            Tap(level);
            if (LevelScreen.instance is not null) break;
            // A notice that hung over the level has caught the tap, and opened its own screen. Or the chef has just begun to speak.
            Leave(App.Stage.Root.FindAll<UIPopup>().LastOrDefault());
            if (isCurious) Listen();
            Step(5);
        }
        // Nobody else may need any: a level that is a wall without them has to show.
        if (isWild && lostInARow >= 3) TakeBoosters();
        for (var tries = 0; tries < 5 && GameManage.Instance is null; tries++)
        {
            Tap("Play");
            // The chef may have begun to speak just then.
            if (isCurious) Listen();
            Wait(static () => GameManage.Instance is not null, 10);
        }
    }

    /// <summary>Takes all that he has along.</summary>
    private void TakeBoosters()
    {
        foreach (var slot in App.Stage.Root.FindAll<BoosterSlot>())
        {
            if (BoosterRow.IsUnlocked(slot.Number) && BoosterRow.Owned(slot.Number) > 0) Tap(slot);
        }
    }

    /// <summary>Buys what the next level asks for, then what the game recommends, as long as the money lasts.</summary>
    private void Upgrade()
    {
        var next = Job();
        var restaurant = GameSetting.RestaurantOf(World, next);
        var level = ContentFolder.Find().Read(Table.GamePlay(restaurant, DataManager.GetLevelStage(World, next) + 1))[next];
        var needs = UpgradeTable.Kitchen(Kitchens.Of(restaurant), level.NeedToUpgrade);
        while (Best() is { Next: { } price } item && ManageUpgrade.Buy(item, price.Price, price.Price2)) { }

        KitchenItem? Best() => KitchenItems.Of(restaurant)
            .Where(static item => item.IsUnlocked && TimedUpgrades.Of(item) is null && item.Next is { Recomment: > 0 })
            .OrderBy(_ => isWild && lostInARow == 0 ? App.Random.Next() : 0)
            .ThenBy(item => item.Level >= needs[item.Id]).ThenBy(static item => item.Next!.Recomment)
            .FirstOrDefault();
    }

    /// <summary>Goes through the gate when it opens, takes what waits behind it, and at the end of the first world the train.</summary>
    private void GoIn()
    {
        for (var (calm, rounds) = (0, 0); calm < 5; calm++, rounds++)
        {
            if (rounds > MostRounds)
            {
                throw new InvalidOperationException(
                    $"level {GameData.OnGetLevel()}: the map never comes to rest: {string.Join(", ", App.Stage.Root.FindAll<PopupBase>())}");
            }
            Step(1);
            if (isCurious) Listen();
            if (GameManage.Instance is not null) return;
            var popup = App.Stage.Root.FindAll<UIPopup>().LastOrDefault();
            if (popup is LevelScreen)
            {
                // What it explains begins when it stands.
                Step(1);
                if (!isCurious || !TutorialManage.IsRunning) return;
                continue;
            }
            var isLeaving = World == 1 && Gates.IsComplete(1) && !(isCollector && Unfinished.Any());
            // The next level comes by itself once a notice has left.
            if (achievementNotice.Showing) calm = 0;
            if (popup is null && Gates.Due(World) is null && !isLeaving) continue;
            calm = 0;
            if (popup is MysteryGift)
            {
                Tap("Giftbox_Open");
            }
            else if (popup is UnlockNewWorld && Find("Clam") is not null)
            {
                Tap("Clam");
                Wait(static () => Scenes.CurrentIndex == GameConstan.id_map2, 20);
                continue;
            }
            else if (popup is null && isLeaving)
            {
                ManageLevel.Instance!.Offset = ManageLevel.Instance.Range;
                Step(0.1f);
                Tap(ObjectMap.Instance!.Node.FindFirst<NextWorldSign>()!);
            }
            else if (popup is null)
            {
                Open(Gates.Due(World)!);
            }
            Step(3);
            Leave(popup);
        }
    }

    /// <summary>Does what the chef asks for, wherever that leads, and comes back to the map.</summary>
    private void Listen()
    {
        Pupil.Follow(Step);
        Wait(static () => !LoadingNew.Instance.isStartLoading, 20);
        if (DecorateController.Instance is null) return;
        // There he has more to show.
        Step(3);
        Pupil.Follow(Step);
        AreaDoor.Leave();
        Wait(static () => ManageLevel.Instance is not null, 20);
    }

    /// <summary>The gate leads to what it opens: a restaurant opens itself, a landmark is tapped.</summary>
    private void Open(Opening gate)
    {
        Tap(gate.Level);
        Step(1);
        if (ObjectMap.Instance?.lstLandMark.FirstOrDefault(sight => sight.Opening == gate) is { } landmark) Tap(landmark);
    }

    private int Job()
    {
        var next = NextJob.Find();
        return isCollector ? Unfinished.OrderBy(static level => DataManager.GetLevelStage(World, level)).FirstOrDefault(next) : next;
    }

    /// <summary>A level that was won before, for its next star: first where the kitchen has become better since. Without any the same again.</summary>
    private int Easier()
    {
        var levels = Enumerable.Range(1, GameData.OnGetLevel(World)).Where(static level => DataManager.GetLevelStage(World, level) is 1 or 2)
            .OrderBy(static level => DataManager.GetLevelStage(World, level)).Take(5).DefaultIfEmpty(Job()).ToList();
        return levels[lostInARow % levels.Count];
    }

    private void TakeWin()
    {
        Wait(static () => GameWin.Instance is not null, 20);
        Step(3);
        Leave(GameWin.Instance);
        Step(7);
        GoHome();
    }

    // Somebody may ask how the game is, or have something to sell.
    private void GoHome()
    {
        for (var i = 0; i < 10 && ManageLevel.Instance is null; i++)
        {
            Leave(App.Stage.Root.FindAll<PopupBase>().LastOrDefault(static popup => popup is not (MiniTopbar or GameWin)));
            Step(2);
        }
        if (ManageLevel.Instance is null)
        {
            throw new InvalidOperationException(
                $"level {GameSetting.Num_Levels}: no way out of the kitchen: {string.Join(", ", App.Stage.Root.FindAll<PopupBase>())}");
        }
    }

    private void GiveUp()
    {
        Wait(static () => ContinueOffer.Open is not null, 5);
        ContinueOffer.Open?.GiveUp();
        Tap("Lose/Map");
        Step(5);
        GoHome();
    }

    /// <summary>Closes a window as players do: one that doesn't let them go must hold up this one, too.</summary>
    private static void Leave(PopupBase? popup)
    {
        if (popup.Alive() is { Node.IsAwake: true }) App.Stage.Input.Press(Key.Escape);
    }

    private void Tap(int level)
    {
        // The notice of an achievement may lie on the level.
        Wait(static () => !achievementNotice.Showing, 30);
        ManageLevel.Instance!.Scrollmap1(level);
        Step(0.1f);
        Tap(ManageLevel.Instance.Drag_Level[level - 1]);
    }

    private void Tap(string term)
    {
        Wait(() => Find(term) is not null, 10);
        Step(1);
        Tap(Find(term) ?? throw new InvalidOperationException(
            $"level {GameSetting.Num_Levels}: there is no \"{Texts.Of(term)}\" to tap among {string.Join(", ", App.Stage.Root.FindAll<UIPopup>())}"));
    }

    private static Label? Find(string term) => App.Stage.Root.FindAll<Label>().LastOrDefault(label => label.IsAwake && label.Text == Texts.Of(term));

    private void Tap(Node node)
    {
        App.Stage.Input.Tap(node.StagePosition);
        Step(0.1f);
    }

    private void Wait(Func<bool> isThere, float seconds)
    {
        for (var waited = 0f; waited < seconds && !isThere(); waited += 0.5f) Step(0.5f);
    }

    private void Step(float seconds)
    {
        clock.Pass(TimeSpan.FromSeconds(seconds));
        for (var frames = (int)MathF.Ceiling(seconds * 60); frames > 0; frames--)
        {
            App.Step(1 / 60f);
            if (folder is not null && IsTimeToClose(folder)) throw new GameClosedException();
        }
    }

    private bool IsTimeToClose(string folder)
    {
        App.Preferences.Flush();
        var now = File.GetLastWriteTimeUtc(Path.Combine(folder, "preferences.json"));
        if (now == saved) return false;
        saved = now;
        return !IsCooking && --savesToCome < 0;
    }

    private sealed class GameClosedException : Exception;

    private sealed class Clock : TimeProvider
    {
        private static readonly DateTimeOffset start = new(2026, 5, 20, 12, 0, 0, TimeSpan.Zero);

        public TimeSpan Played { get; private set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => start + Played;

        public void Pass(TimeSpan time) => Played += time;
    }
}
