namespace Zestova.Game.Tests;

/// <summary>
/// Keeps the player's books beside the game. He owns what he owned before and what the resource log says since; a gift comes once, and so does
/// a price; a shift costs one life at most, a won one none.
/// </summary>
internal sealed class Books
{
    // Two taps that want it once are less than so many seconds apart.
    private const double DoubleTap = 0.09;

    // Seconds until the map has opened what came late.
    private const double LongestWay = 5;

    private static readonly (BOOST_TYPE Type, string Name)[] boosters =
        [.. Enum.GetValues<BOOST_TYPE>().Select(static type => (type, GameSetting.CheckNameBoost(type)))];

    private readonly Dictionary<Entry, double> seen = [];
    private readonly List<string> paid = [];
    private Dictionary<string, int> owned = Count();
    private List<Entry> news = [];
    private TraceLine? read = LocalTrace.Recent.LastOrDefault();
    private GameManage? shift = GameManage.Instance;
    private (bool HasKey, bool HasCard) level = Level();
    private bool isWon = GameManage.Phase == ShiftPhase.Won;
    private int lives;
    private double lateSince = App.Clock.Real;
    private Node? scene;

    // What the counters of a scene have said, and what was spent since.
    private readonly Dictionary<string, int> counters = [], spent = [];

    private readonly record struct Entry(string What, int Amount, string Why);

    /// <summary>Looks at what has happened since the last frame.</summary>
    public void Check()
    {
        news = Read();
        CheckBalance();
        CheckGifts();
        CheckShift();
        CheckCounters();
    }

    private void CheckBalance()
    {
        var now = Count();
        foreach (var (what, count) in now)
        {
            // Keys and cards are in no log.
            if (what is "key" or "card") news.Add(new Entry(what, count - owned[what], ""));
            Ensure(owned[what] + Change(what) == count, $"{owned[what]} {what} are {count} now");
            Ensure(count >= 0, $"{count} {what}");
        }
        owned = now;
    }

    private void CheckGifts()
    {
        // What comes for something else may come as often as he likes; the window takes a life along when it goes away.
        var goods = news.FindAll(static entry => entry.Amount != 0 && entry.Why != "GamePlay");
        if (goods.Exists(static entry => entry.Amount > 0) && goods.Exists(static entry => entry.Amount < 0)) return;
        if (goods.Exists(static entry => entry.Amount < 0 && entry.What != "Heart")) paid.Add(string.Join(", ", goods));
        // The season pass brings the gifts of many days at once, and some are alike.
        if (goods.Exists(static entry => entry.Why == "BUY_IAP")) goods.RemoveAll(static entry => entry.Why == "Reward_missionBig");
        foreach (var entry in goods)
        {
            Ensure(!seen.TryGetValue(entry, out var at) || App.Clock.Real - at > DoubleTap, $"{entry} comes twice");
            seen[entry] = App.Clock.Real;
        }
    }

    // Where nothing is shown any more, nothing is on its way to a counter. And none falls by more than was spent.
    private void CheckCounters()
    {
        var late = Enum.GetValues<REWARD_TYPE>().Where(static kind => OnItsWay.Of(kind) > 0);
        if (UIMapHandle.Instance is null || !UIMapHandle.IsQuiet || !late.Any()) lateSince = App.Clock.Real;
        Ensure(App.Clock.Real - lateSince < LongestWay, $"{string.Join(", ", late)} never landed");

        foreach (var entry in news.Where(static entry => entry.Amount < 0)) spent[entry.What] = spent.GetValueOrDefault(entry.What) + entry.Amount;
        if (scene != Scenes.Current) counters.Clear();
        scene = Scenes.Current;
        foreach (var (what, number) in Counters())
        {
            var least = counters.GetValueOrDefault(what) + spent.GetValueOrDefault(what);
            Ensure(number >= least, $"the counter says {number} {what}, and {least} would be left of what it has said");
            counters[what] = number;
            spent[what] = 0;
        }
    }

    // What the player sees of what he owns.
    private static IEnumerable<(string What, int Number)> Counters()
    {
        var (map, above) = (TopBarMap.Instance is { Showing: true } bar ? bar : null, MiniTopbar.Instance);
        if (IsSeen(above?.imgGem, map?.imgGems)) yield return ("Gem", Math.Max(0, GameConstan.GetGem() - OnItsWay.Of(REWARD_TYPE.Gems)));
        if (IsSeen(above?.imgCoin, map?.imgCoins)) yield return ("coin", Math.Max(0, GameConstan.GetCoin() - OnItsWay.Of(REWARD_TYPE.Coins)));
        if (IsSeen(null, map?.imgCard)) yield return ("card", Math.Max(0, DataManager.m_DataCurrency.TotalCard - OnItsWay.Of(REWARD_TYPE.Card)));
        if (IsSeen(above?.imgHeart, map?.imgHeart)) yield return ("Heart", Math.Max(0, GameConstan.GetHeart() - OnItsWay.Of(REWARD_TYPE.Heart)));

        static bool IsSeen(Node? above, Node? map) => above?.Parent is { Y: < 0 } || map is { IsAwake: true };
    }

    private void CheckShift()
    {
        var (isWin, before) = (GameManage.Phase == ShiftPhase.Won && !isWon, level);
        level = Level();
        Ensure(!isWin || Change("key") == (level.HasKey && !before.HasKey ? 1 : 0), "a win brings another number of keys than it should");
        Ensure(!isWin || Change("card") == (level.HasCard && !before.HasCard ? 1 : 0), "a win brings another number of cards than it should");
        isWon |= isWin;

        if (GameManage.Instance is { } current && current != shift) (shift, lives, isWon) = (current, 0, false);
        // The life that is taken while the window is away comes back with it.
        lives += news.Where(static entry => entry.What == "Heart" && (entry.Amount < 0 || entry.Why == "GamePlay")).Sum(static entry => entry.Amount);
        Ensure(lives >= (isWon ? 0 : -1), $"a shift costs {-lives} lives{(isWon ? ", though it is won" : "")}");

        // Where nothing more can be won he pays to go on.
        if (GameManage.HasStopped && GameManage.Phase is not (ShiftPhase.Won or ShiftPhase.Lost)) return;
        Ensure(paid.Count <= 1, $"to go on he pays {string.Join(" and ", paid)}");
        paid.Clear();
    }

    private int Change(string what) => news.Where(entry => entry.What == what).Sum(static entry => entry.Amount);

    private void Ensure(bool isRight, string wrong)
    {
        if (!isRight) Assert.Fail($"{wrong}; the log says: {string.Join(", ", news)}");
    }

    private List<Entry> Read()
    {
        if (LocalTrace.Recent.LastOrDefault() is not { } newest || newest == read) return [];
        var (from, entries) = (read, new List<Entry>());
        read = newest;
        foreach (var line in LocalTrace.Recent.Reverse().TakeWhile(line => line != from).Where(static line => line.Name == "resource"))
        {
            // Coins are named after the world that the player is in, not always the one whose coins change.
            var what = $"{line["currency"]}" is var name && name.StartsWith("Coin", StringComparison.Ordinal) ? "coin" : name;
            entries.Add(new Entry(what, (int)(long)line["amount"]! * (line["flowType"] is FlowType.Source ? 1 : -1), $"{line["itemType"]}"));
        }
        // Lives grow by themselves.
        entries.RemoveAll(static entry => entry.Why is "countTimeHeart" or "TopbarHeart");
        return entries;
    }

    private static Dictionary<string, int> Count()
    {
        var currency = DataManager.m_DataCurrency;
        var count = new Dictionary<string, int>
        {
            ["Gem"] = currency.Gems,
            ["coin"] = GameConstan.GetCoin(1) + GameConstan.GetCoin(2),
            ["key"] = DataManager.GetWorldMapKeys(1) + DataManager.GetWorldMapKeys(2),
            ["card"] = currency.TotalCard,
        };
        // Some have one name together.
        foreach (var (type, name) in boosters) count[name] = count.GetValueOrDefault(name) + currency.GetBooster(type);
        return count;
    }

    private static (bool HasKey, bool HasCard) Level() =>
        (GameSetting.CheckKeyDone(GameSetting.IDWorldMap, GameSetting.Num_Levels), GameSetting.CheckCardDone(GameSetting.IDWorldMap, GameSetting.Num_Levels));
}
