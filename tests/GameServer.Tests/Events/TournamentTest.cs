using Zestova.GameServer.Records;

namespace Zestova.GameServer.Tests.Events;

public class TournamentTest : ServerTest
{
    // The tournament of week 61: five days from Friday on.
    private static readonly DateTimeOffset Friday = new(2026, 3, 6, 0, 0, 0, TimeSpan.Zero), End = Friday.AddDays(5);

    protected override ServerOptions Options => base.Options with { Simulated = true };

    [Theory]
    [InlineData("2026-03-03T23:59:59Z", 0)]
    [InlineData("2026-03-04T00:00:00Z", 61)]
    [InlineData("2026-03-08T23:59:59Z", 61)]
    [InlineData("2026-03-09T00:00:00Z", 0)]
    [InlineData("2026-03-11T00:00:00Z", 62)]
    [InlineData("2024-03-06T00:00:00Z", 0)]
    public async Task TheFestivalRunsFromWednesdayToSunday(string now, int id)
    {
        await using var game = new Game((await At(now)).Address);
        var festival = (await game.Ask("event_fsc_get_event_info_this_week")).Data;
        Assert.Equal(id, festival.TryGetProperty("id", out var number) ? number.GetInt32() : 0);
    }

    [Theory]
    [InlineData("2026-03-05T23:59:59Z", 60, "1", "0")]
    [InlineData("2026-03-06T00:00:00Z", 61, "0", "1")]
    [InlineData("2026-03-11T00:00:59Z", 61, "0", "1")]
    [InlineData("2026-03-11T00:01:00Z", 61, "1", "1")]
    [InlineData("2026-03-11T00:04:59Z", 61, "1", "1")]
    [InlineData("2026-03-11T00:05:00Z", 61, "1", "0")]
    [InlineData("2026-03-13T00:00:00Z", 62, "0", "1")]
    public async Task PointsCountWhileTheTournamentRunsAndRewardsFollow(string now, int id, string points, string claim)
    {
        var game = await NewGame(await At(now));
        var tournament = (await game.Ask("event_ft_get_current")).Data[0];
        // It is shown until the next one begins: then the game asks for that.
        var next = Friday.AddDays(7 * (id - 60));
        Assert.Equal(
            (id, Times.Text(next.ToUnixTimeSeconds())),
            (tournament.GetProperty("id").GetInt32(), tournament.GetProperty("time_show_to").GetString()));
        Assert.Equal((points, claim), ((await Push(game, id, "10")).Status, (await game.Ask("event_ft_claiming_reward", ("event_id", id))).Status));
        Assert.Equal("4", (await game.Ask("event_ft_get_leaderboard", ("event_id", id + 1))).Status);
    }

    [Theory]
    [InlineData("0", "6", 0)]
    [InlineData("-5", "6", 0)]
    [InlineData("1e9", "6", 0)]
    [InlineData("\"x\"", "6", 0)]
    [InlineData("[7]", "6", 0)]
    [InlineData("5001", "0", 5000)]
    [InlineData("2147483648", "0", 5000)]
    public async Task AScoreStaysWithinWhatAShiftCanBring(string score, string status, int counted)
    {
        Time.AdjustTime(Friday.AddDays(1));
        var game = await NewGame();
        Assert.Equal(status, (await Push(game, 61, score)).Status);
        Assert.Equal(counted, await Score(game));
    }

    [Fact]
    public async Task NobodyServesFasterThanACookCanAndAPushCountsOnce()
    {
        Time.AdjustTime(Friday);
        var game = await NewGame();
        for (var i = 0; i < 5; i++) await Push(game, 61, "5000");
        Assert.Equal(40, await Score(game));

        Jump(TimeSpan.FromMinutes(10));
        var once = Guid.NewGuid();
        for (var i = 0; i < 2; i++) await Push(game, 61, "7", once);
        Assert.Equal(47, await Score(game));
    }

    /// <summary>Whoever plays as usual, for 400 points, comes tenth.</summary>
    [Theory]
    [InlineData(5000, 1, """[{"type":15,"quantity":30},{"type":0,"quantity":120},{"type":9,"quantity":2}]""")]
    [InlineData(1000, 2, """[{"type":15,"quantity":20},{"type":0,"quantity":60},{"type":8,"quantity":1}]""")]
    [InlineData(850, 3, """[{"type":15,"quantity":15},{"type":0,"quantity":60}]""")]
    [InlineData(750, 4, """[{"type":15,"quantity":8},{"type":0,"quantity":30}]""")]
    [InlineData(530, 7, """[{"type":15,"quantity":8},{"type":0,"quantity":30}]""")]
    [InlineData(400, 10, """[{"type":14,"quantity":300}]""")]
    [InlineData(1, 20, """[{"type":14,"quantity":300}]""")]
    public async Task EachPlaceHasItsPrizeAndIsPaidOnce(int points, int place, string prize)
    {
        Time.AdjustTime(Friday.AddDays(4));
        var game = await NewGame();
        await Push(game, 61, $"{points}");
        Time.AdjustTime(End.AddMinutes(5));
        var own = (await Rows(game)).Single(row => row.GetProperty("user_id").GetInt32() == game.Id);
        Assert.Equal(place, own.GetProperty("rank").GetInt32());

        var paid = await game.Ask("event_ft_claiming_reward", ("event_id", 61));
        Assert.Equal(prize, paid.String("reward_gift"));
        Assert.Equal("{}", (await game.Ask("event_ft_claiming_reward", ("event_id", 61))).Data.ToString());
        Assert.Equal(1, (await Rows(game)).Single(row => row.GetProperty("user_id").GetInt32() == game.Id).GetProperty("is_claimed").GetInt32());
    }

    /// <summary>Within limits: nobody loses once to win the next time by a single shift.</summary>
    [Theory]
    [InlineData(new[] { 400, 2000, 2000 }, new[] { 10, 1, 10 })]
    [InlineData(new[] { 1, 150 }, new[] { 20, 10 })]
    [InlineData(new[] { 5000, 3000 }, new[] { 1, 10 })]
    public async Task RivalsAreAsStrongAsThePlayerWasLastTime(int[] points, int[] places)
    {
        var game = await NewGame();
        var ranks = new List<int>();
        for (var week = 0; week < points.Length; week++)
        {
            Time.AdjustTime(Friday.AddDays((7 * week) + 4));
            await Push(game, 61 + week, $"{points[week]}");
            Time.AdjustTime(End.AddDays(7 * week).AddMinutes(5));
            ranks.Add((await Rows(game, 61 + week)).FindIndex(row => row.GetProperty("user_id").GetInt32() == game.Id) + 1);
        }
        Assert.Equal(places, ranks);
    }

    [Fact]
    public async Task OfEqualScoresTheOneThatWasThereFirstIsBetter()
    {
        Time.AdjustTime(Friday.AddDays(1));
        var (ann, bo) = (await NewGame(), await NewGame());
        foreach (var (game, points) in new[] { (ann, "10"), (bo, "20"), (ann, "10") })
        {
            await Push(game, 61, points);
            Jump(TimeSpan.FromMinutes(1));
        }
        var players = (await Rows(ann)).Select(static row => row.GetProperty("user_id").GetInt32()).ToList();
        Assert.True(players.IndexOf(bo.Id) < players.IndexOf(ann.Id));
    }

    [Fact]
    public async Task NoScoreEverFallsAndPeopleMeetOnOneBoard()
    {
        Time.AdjustTime(Friday);
        var (ann, bo) = (await NewGame(), await NewGame());
        await Push(ann, 61, "30");
        await Push(bo, 61, "20");
        var before = new Dictionary<int, int>();
        for (var hour = 0; hour <= 121; hour++)
        {
            var rows = await Rows(ann);
            Assert.Equal(20, rows.Select(static row => row.GetProperty("user_id").GetInt32()).Distinct().Count());
            Assert.Contains(rows, row => row.GetProperty("user_id").GetInt32() == bo.Id);
            foreach (var row in rows)
            {
                var (player, score) = (row.GetProperty("user_id").GetInt32(), row.GetProperty("score").GetInt32());
                Assert.True(score >= before.GetValueOrDefault(player), $"{player} after {hour} hours");
                before[player] = score;
            }
            Jump(TimeSpan.FromHours(1));
        }
        Assert.True(before.Values.Max() > 900);
        // Whoever looks in without a point has one of the places.
        Assert.Equal(20, (await Rows(await NewGame())).Count);
    }

    [Fact]
    public async Task TheEleventhPersonPlaysOnAnotherBoard()
    {
        Time.AdjustTime(Friday);
        var games = new List<Game>();
        for (var person = 0; person < 12; person++)
        {
            games.Add(await NewGame());
            await Push(games[^1], 61, "1");
        }
        Assert.Equal((10, 2), (await People(games[0]), await People(games[^1])));

        static async Task<int> People(Game game) => (await Rows(game)).Count(static row => row.GetProperty("user_id").GetInt32() > 1000);
    }

    /// <summary>Only the newest answers to him are kept.</summary>
    [Fact]
    public async Task WhoPushesPointsWithoutEndFillsNoDisk()
    {
        var server = await At("2026-03-06T00:00:00Z");
        var (game, last) = (await NewGame(server), Guid.NewGuid());
        for (var i = 0; i < 1100; i++) await Push(game, 61, "1");
        for (var twice = 0; twice < 2; twice++) Assert.Equal("0", (await Push(game, 61, "1", last)).Status);
        Assert.Equal(1000, server.World!.Take(static turn => turn.Value<int>("SELECT count(*) FROM once")));
    }

    private async Task<Server> At(string now)
    {
        var clock = new FakeTimeProvider(DateTimeOffset.Parse(now, System.Globalization.CultureInfo.InvariantCulture));
        return await Start(Options with { Time = clock });
    }

    private static Task<Answer> Push(Game game, int id, string score, Guid? once = null) =>
        game.Ask("event_ft_add_multi", ("list_score", $$"""{"event_id":{{id}},"score":{{score}}}"""), ("once_id", once ?? Guid.NewGuid()));

    private static async Task<List<JsonElement>> Rows(Game game, int id = 61) =>
        [.. (await game.Ask("event_ft_get_leaderboard", ("event_id", id))).Data.EnumerateArray()];

    private static async Task<int> Score(Game game) =>
        (await Rows(game)).Single(row => row.GetProperty("user_id").GetInt32() == game.Id).GetProperty("score").GetInt32();
}
