using Zestova.Game.Daily;
using Zestova.Game.Data;
using Zestova.Game.Progression;
using Zestova.Game.Results;
using Zestova.Game.Shell;
using Zestova.Game.Shift;
using Zestova.Game.Startup;
using Zestova.Game.Tables;
using Zestova.Game.Tutorials;
using Zestova.Game.Upgrades;
using Zestova.Game.WorldMap;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Play;

/// <summary>A step on the road: a shift and what the player owned after it.</summary>
internal readonly record struct Milestone(int Level, bool IsWon, int Lives, int Coins, int Gems, TimeSpan Played);

/// <summary>Goes the way of a new player along the map: taps the real screens, cooks every shift, and comes back later when all lives are gone.</summary>
internal sealed class RoadPlayer(int player)
{
    /// <summary>Whoever needs more shifts than this is stuck.</summary>
    private const int MostShifts = 300;

    private static readonly TimeSpan Shift = TimeSpan.FromMinutes(2), Pause = TimeSpan.FromMinutes(30);

    private readonly Clock clock = new();
    private int lostInARow;

    /// <summary>Plays until the level is won for the first time.</summary>
    public IEnumerable<Milestone> Walk(int level)
    {
        Begin();
        for (var shifts = 0; shifts < MostShifts && DataManager.GetLevelStage(1, level) == 0; shifts++)
        {
            Upgrade();
            var next = Choose();
            var attempt = LevelPlayer.Join(player + shifts);
            clock.Pass(Shift);
            lostInARow = attempt.IsWon ? 0 : lostInARow + 1;
            if (attempt.IsWon) TakeWin();
            else GiveUp();
            Step(5);
            yield return new Milestone(next, attempt.IsWon, GameConstan.GetHeart(), GameConstan.GetCoin(), GameConstan.GetGem(), clock.Played);
        }
    }

    private void Begin()
    {
        Easel.Start();
        Fresh.Start(time: clock);
        ConnectDB.LoadDataGame();
        GameSetting.isFirstTimeLoginGame = true;
        Array.ForEach(Enum.GetValues<TypeMoreTutorial>(), MoreTutorialBase.Skip);
        for (var known = 1; known <= 95; known++) GameSetting.SetTutorial($"Tutorial1{known}", 1);
        Scenes.Open(1);
        Step(2);
    }

    /// <summary>Buys what the next level asks for, then what the game recommends, as long as the money lasts.</summary>
    private static void Upgrade()
    {
        var next = NextJob.Find();
        var restaurant = GameSetting.RestaurantOf(1, next);
        var level = ContentFolder.Find().Rows<TableGameplay>($"GamePlay{restaurant}{DataManager.GetLevelStage(1, next) + 1}")[next];
        var needs = UpgradeTable.Kitchen(Kitchens.Of(restaurant), level.NeedToUpgrade);
        while (Best() is { Next: { } price } item && ManageUpgrade.Buy(item, price.Price, price.Price2)) { }

        KitchenItem? Best() => KitchenItems.Of(restaurant)
            .Where(static item => item.IsUnlocked && TimedUpgrades.Of(item) is null && item.Next is { Recomment: > 0 })
            .OrderBy(item => item.Level >= needs[item.Id]).ThenBy(static item => item.Next!.Recomment)
            .FirstOrDefault();
    }

    /// <summary>Goes through the gate when it opens, and takes what waits behind it.</summary>
    private void GoIn()
    {
        for (var calm = 0; calm < 5; calm++)
        {
            Step(1);
            var popup = App.Stage.Root.FindFirst<UIPopup>();
            if (popup is LevelScreen) return;
            if (popup is null && Gates.Due(1) is null) continue;
            calm = 0;
            if (popup is null) Open(Gates.Due(1)!);
            else if (popup is MysteryGift) Tap("Giftbox_Open");
            Step(3);
            popup?.Close();
        }
    }

    /// <summary>The gate leads to what it opens: a restaurant opens itself, a landmark is tapped.</summary>
    private void Open(Opening gate)
    {
        Tap(gate.Level);
        Step(1);
        if (ObjectMap.Instance?.lstLandMark.FirstOrDefault(sight => sight.Opening == gate) is { } landmark) Tap(landmark);
    }

    private int Choose()
    {
        while (GameConstan.GetHeart() == 0)
        {
            clock.Pass(Pause);
            Step(2);
        }
        GoIn();
        if (lostInARow >= 2)
        {
            // The coins for better pans come from an easier level.
            LevelScreen.instance?.Close();
            Step(1);
            Tap(Easier());
        }
        else if (LevelScreen.instance is null)
        {
            Tap(NextJob.Find());
        }
        Tap("Play");
        Wait(static () => GameManage.Instance is not null, 10);
        return GameSetting.Num_Levels;
    }

    /// <summary>Another level of the newest restaurant that still has a star to win; each time the next one.</summary>
    private int Easier()
    {
        var newest = GameData.OnGetLevel(1);
        var restaurant = GameSetting.RestaurantOf(1, newest);
        var levels = Enumerable.Range(1, newest).Where(level => GameSetting.RestaurantOf(1, level) == restaurant && DataManager.GetLevelStage(1, level) < 3).ToList();
        return levels[lostInARow % levels.Count];
    }

    private void TakeWin()
    {
        Wait(static () => GameWin.Instance is not null, 20);
        Step(3);
        GameWin.Instance!.Close();
        Step(2);
    }

    private void GiveUp()
    {
        Wait(static () => ContinueOffer.Open is not null, 5);
        ContinueOffer.Open?.GiveUp();
        Tap("Lose/Map");
    }

    private void Tap(int level)
    {
        ManageLevel.Instance!.Scrollmap1(level);
        Step(0.1f);
        Tap(ManageLevel.Instance.Drag_Level[level - 1]);
    }

    private void Tap(string term)
    {
        var word = Texts.Of(term);
        Label? Find() => App.Stage.Root.FindAll<Label>().LastOrDefault(label => label.IsAwake && label.Text == word);
        Wait(() => Find() is not null, 10);
        Step(1);
        Tap(Find() ?? throw new InvalidOperationException($"level {GameSetting.Num_Levels}: there is no \"{word}\" to tap among {string.Join(", ", App.Stage.Root.FindAll<UIPopup>())}"));
    }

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
        for (var frames = (int)MathF.Ceiling(seconds * 60); frames > 0; frames--) App.Step(1 / 60f);
    }

    private sealed class Clock : TimeProvider
    {
        private static readonly DateTimeOffset start = new(2026, 5, 20, 12, 0, 0, TimeSpan.Zero);

        public TimeSpan Played { get; private set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => start + Played;

        public void Pass(TimeSpan time) => Played += time;
    }
}
