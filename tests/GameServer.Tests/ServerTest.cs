namespace Zestova.GameServer.Tests;

/// <summary>A server in memory with a clock and dice of its own, and as many games as a test needs.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    // A Thursday evening: the festival is on, the tournament is over.
    protected static readonly DateTimeOffset Evening = new(2026, 3, 5, 18, 20, 11, TimeSpan.Zero);

    private readonly List<IAsyncDisposable> open = [];

    protected FakeTimeProvider Time { get; } = new(Evening);

    protected List<string> Log { get; } = [];

    protected Server Server { get; private set; } = null!;

    protected virtual ServerOptions Options => new() { Time = Time, Seed = 1, Simulated = false, Limits = false, Log = line => { lock (Log) Log.Add(line); } };

    public async ValueTask InitializeAsync() => Server = await Start(Options);

    public virtual async ValueTask DisposeAsync()
    {
        foreach (var one in Enumerable.Reverse(open)) await one.DisposeAsync();
        GC.SuppressFinalize(this);
    }

    protected async Task<Server> Start(ServerOptions options)
    {
        var server = await Server.Start(options);
        open.Add(server);
        return server;
    }

    /// <summary>A new game that has logged in for the first time.</summary>
    protected async Task<Game> NewGame(Server? server = null)
    {
        var game = new Game((server ?? Server).Address);
        open.Add(game);
        await game.LogIn();
        return game;
    }

    /// <summary>Time passes slowly enough for the games to stay connected.</summary>
    protected async Task Pass(TimeSpan span, params Game[] connected)
    {
        var step = TimeSpan.FromSeconds(20);
        for (var passed = TimeSpan.Zero; passed < span; passed += step)
        {
            Time.Advance(step);
            foreach (var game in connected) await game.Tell("team_join_topic", new { team_id = 0 });
        }
    }

    /// <summary>The clock jumps, without any of the moments in between.</summary>
    protected void Jump(TimeSpan span) => Time.AdjustTime(Time.GetUtcNow() + span);

    /// <summary>The clock jumps while these games are away; then they come back.</summary>
    protected async Task Later(TimeSpan span, params Game[] connected)
    {
        foreach (var game in connected) await game.Leave();
        Jump(span);
        foreach (var game in connected) await game.Connect();
    }
}
