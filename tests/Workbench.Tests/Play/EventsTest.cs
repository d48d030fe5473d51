using Zestova.Game.Tests;
using Zestova.GameServer;
using Zestova.Workbench.Design;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Tests.Play;

/// <summary>
/// Season, festival and tournament over their whole length:
/// shifts that are really cooked, a real server with its rivals, and a clock that runs through the days.
/// </summary>
public sealed class EventsTest : GameTest, IAsyncLifetime
{
    private const int ShiftsADay = 12;

    private GameServer.Server server = null!;
    private int cooked;

    private static int Bank => DataUtils.GetInt("Score_Event" + GameSetting.EventInfo.id);

    private static int MyScore => GameSetting.ItemsLeaderB.Find(static row => row.user_id == DataLoginUtils.SyncUserId)?.score ?? 0;

    public EventsTest()
    {
        Pace = 10;
        // A Friday: the tournament has begun, and the festival runs until Monday.
        Time.SetUtcNow(new DateTimeOffset(2026, 5, 22, 9, 0, 0, TimeSpan.Zero));
    }

    public async ValueTask InitializeAsync() => server = await StartServer(0);

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Dispose();
    }

    [Fact]
    public async Task AWholeWeekBringsWhatItPromises()
    {
        await OpenGame();
        Tournament.Join();
        var (festival, points, season) = (0, 0, 0);
        var rivals = new Dictionary<int, int>();
        // Four shifts a day from Friday to Tuesday.
        for (var day = 0; day < 5; day++)
        {
            for (var shift = 0; shift < 4; shift++)
            {
                var isFestival = Festival.Counts;
                Assert.Equal(day < 3, isFestival);
                // The third one of each day is given up.
                var isWon = Cook(2 + cooked, givesUp: shift == 2);
                if (isWon) points += GameSetting.ScorePlus;
                if (isWon) season++;
                if (!isWon) festival = festival switch { < 5 => 0, < 10 => 5, < 20 => 10, _ => 20 };
                else if (isFestival) festival = Math.Min(20, festival + 1);
                await OpenMap();
                Assert.Equal(festival, Festival.Score);
            }
            await WaitUntil(() => Bank == 0 && MyScore == points);
            Assert.Equal(20, GameSetting.ItemsLeaderB.Count);
            foreach (var row in GameSetting.ItemsLeaderB)
            {
                Assert.True(row.score >= rivals.GetValueOrDefault(row.user_id));
                rivals[row.user_id] = row.score;
            }
            Time.Advance(TimeSpan.FromDays(1));
        }
        Assert.InRange(season, 5, 15);
        Assert.True(PointSeasonPass.Point >= 2 * season);
        Assert.True(rivals.Values.Sum() > points);

        // Wednesday morning: the judges are done, and a new festival has begun.
        await OpenMap();
        await WaitUntil(static () => Festival.Score == 0 && Tournament.HasPrize && GameSetting.ItemsLeaderB.Count == 20);
        var rank = GameSetting.ItemsLeaderB.FindIndex(static row => row.user_id == DataLoginUtils.SyncUserId) + 1;
        var prize = GameSetting.rewardInfos.Of(rank)!.Value.Prizes[0];
        var before = Balance(prize.Kind);
        Tournament.Open();
        Step(1);
        var box = EventLeaderboard.Instance!.Node.FindAll<ItemLeaderboard>().First(static row => row is { IsOwn: true, IsAwake: true }).FindAll<Button>()[^1];
        box.Tap();
        box.Tap();
        await WaitUntil(static () => !Tournament.HasPrize);
        Assert.Equal(before + prize.Amount, Balance(prize.Kind));
        await OpenGame();
        Time.Advance(TimeSpan.FromDays(7));
        await OpenMap();
        await Listen(60);
        Assert.Equal(before + prize.Amount, Balance(prize.Kind));
    }

    [Fact]
    public async Task WhoWasAwayAtTheEndGetsThePrizeLater()
    {
        await OpenGame();
        Tournament.Join();
        while (!Cook(2 + cooked)) { }
        await OpenMap();
        await WaitUntil(static () => MyScore > 0);
        var (coins, gems) = (Balance(REWARD_TYPE.Coins), Balance(REWARD_TYPE.Gems));
        Time.Advance(TimeSpan.FromDays(10));
        await OpenGame();
        await WaitUntil(() => Balance(REWARD_TYPE.Coins) + Balance(REWARD_TYPE.Gems) > coins + gems);
        var paid = (Balance(REWARD_TYPE.Coins), Balance(REWARD_TYPE.Gems));
        await OpenGame();
        await Listen(60);
        Assert.Equal(paid, (Balance(REWARD_TYPE.Coins), Balance(REWARD_TYPE.Gems)));
    }

    [Fact]
    public async Task PointsOfTwoDaysWithoutAServerArriveOnce()
    {
        await OpenGame();
        Tournament.Join();
        var port = server.Address.Port;
        await server.DisposeAsync();
        var points = 0;
        for (var day = 0; day < 2; day++)
        {
            for (var shift = 0; shift < 2; shift++)
            {
                if (Cook(2 + cooked)) points += GameSetting.ScorePlus;
                Scenes.Open(GameConstan.id_map1);
                Step(1);
            }
            Time.Advance(TimeSpan.FromDays(1));
        }
        Assert.True(points > 0);
        server = await StartServer(port);
        await WaitUntil(() => Bank == 0 && MyScore == points);
        await Listen(60);
        Tournament.LoadRanking();
        await Listen(60);
        Assert.Equal((0, points), (Bank, MyScore));
    }

    /// <summary>Whoever cooks a dozen shifts a day reaches the last step in thirty days, and the paid row then pays backwards.</summary>
    [Fact]
    public void AnEagerPlayerReachesAllThirtyStepsWithoutPaying()
    {
        Begin();
        Season.Begin();
        var days = 0;
        for (; days < 30 && !PointSeasonPass.IsAtEnd; days++)
        {
            for (var shift = 0; shift < ShiftsADay; shift++) CookNext();
            // An hour of it has passed at the stove.
            Time.Advance(TimeSpan.FromHours(23));
        }
        Assert.InRange(days, 15, 29);
        var gems = GameConstan.GetGem();
        for (var step = 0; step <= 30; step++) Assert.NotEmpty(Season.Take(step, isPaid: false));
        Assert.True(GameConstan.GetGem() > gems);
        Assert.All(Enumerable.Range(0, 31), static step => Assert.Empty(Season.Take(step, isPaid: true)));
        Zestova.Game.Store.Packs.SeasonPass.Bought!("");
        Assert.All(Enumerable.Range(0, 31), static step => Assert.NotEmpty(Season.Take(step, isPaid: true)));
    }

    private static int Balance(REWARD_TYPE kind) => kind == REWARD_TYPE.Gems ? GameConstan.GetGem() : GameConstan.GetCoin();

    private Task<GameServer.Server> StartServer(int port) =>
        GameServer.Server.Start(new ServerOptions { Time = Time, Folder = Path.Combine(Folder, "server"), Port = port, Seed = 7 });

    /// <summary>A cook who has won the first star of every level up to 39.</summary>
    private void Begin()
    {
        Restart(Path.Combine(Folder, "game"));
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        MoreTutorialBase.SkipAll();
        foreach (var world in new[] { 1, 2 })
        {
            for (var level = 1; level <= GameData.TotalLevels(world); level++) GameSetting.SetTutorial($"Tutorial{world}{level}", 1);
        }
        if (GameData.OnGetLevel(1) >= 40) return;
        GameData.OnSetLevelUnlock(1, 40);
        for (var level = 1; level < 40; level++) DataManager.SetNewLevelStage(1, level, 1);
    }

    private async Task OpenGame()
    {
        Begin();
        Step(0.1f);
        DataUtils.SetString("GameServer", $"127.0.0.1:{server.Address.Port}");
        GameServices.Start();
        Login.Begin();
        await WaitUntil(static () => DataLoginUtils.SyncUserId > 0);
        await OpenMap();
    }

    private async Task OpenMap()
    {
        // The suitcase for whoever was away may hold coins, too.
        DataUtils.DeleteKey(PlayerPrefKey.TIMEWELCOMEBACK);
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(static () => GameSetting.EventInfo.id > 0 && GameSetting.rewardInfos.id == GameSetting.EventInfo.id);
        await Listen(60);
    }

    /// <summary>Cooks a level with the pans that it asks for. A shift that can't be won is given up.</summary>
    private bool Cook(int level, int world = 1, bool givesUp = false)
    {
        cooked++;
        GameSetting.IDWorldMap = world;
        Assert.True(LevelStart.Choose(level));
        var at = Kitchens.All.First(static kitchen => kitchen.Id == GameSetting.IDRestaurant);
        var row = ContentFolder.Find().Read(Table.GamePlay(at.Id, Math.Min(3, GameSetting.Tier_Level + 1)))[level];
        var pans = UpgradeTable.Kitchen(at, row.NeedToUpgrade);
        for (var item = 1; item < pans.Length; item++) DataManager.GetDataRes(at.Id).dataUpgrade.SetData(new ModelUpgradeData { id = item, lvl = pans[item] });
        ConnectDB.LoadUnlockFood(at.Id);
        Common.LoadFoodPrice(at.Id);
        Scenes.Open(GameConstan.id_MainScene);
        if (givesUp) ShiftRun.Join();
        var isWon = !givesUp && LevelPlayer.Join(new Hands(cooked)).IsWon;
        if (!isWon) GameManage.Instance!.InitGameLose(IShift.GoalMissed);
        Time.Advance(TimeSpan.FromMinutes(5));
        return isWon;
    }

    // New levels first, in both worlds, then more stars.
    private void CookNext()
    {
        var next = (
            from stars in Enumerable.Range(0, 3)
            from world in new[] { 1, 2 }
            from level in Enumerable.Range(1, GameData.TotalLevels(world))
            select (stars, world, level)).First(static at => DataManager.GetLevelStage(at.world, at.level) == at.stars);
        Cook(next.level, next.world);
    }
}
