using Zestova.GameServer;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>Base of tests that play with a real server.</summary>
public abstract class ServedTest : GameTest, IAsyncLifetime
{
    private readonly HttpClient network = WebRequest.Network;

    protected OwnServer server { get; set; } = null!;

    protected virtual ServerOptions Options => new() { Folder = Path.Combine(Folder, "world"), Time = Time, Simulated = false };

    public async ValueTask InitializeAsync() => server = await OwnServer.Start(Options);

    /// <summary>From now on each operation's question and its answer are on their way for so many seconds.</summary>
    protected void Slow(Func<string, (double There, double Back)> pace) =>
        WebRequest.Network = new HttpClient(new SlowNetwork(Time) { Pace = pace }) { Timeout = Timeout.InfiniteTimeSpan };

    public virtual async ValueTask DisposeAsync()
    {
        WebRequest.Network = network;
        // Its records may lie in the test's folder, and Windows deletes no open file.
        await server.DisposeAsync();
        Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The server is gone and comes back, with its records.</summary>
    /// <param name="meanwhile">What the game doesn't hear of.</param>
    protected async Task Cut(Func<Task>? meanwhile = null)
    {
        var port = server.Address.Port;
        await server.DisposeAsync();
        await WaitUntil(static () => !GameSocketManager.Instance!.IsOpen);
        server = await OwnServer.Start(Options with { Port = port });
        if (meanwhile is not null) await meanwhile();
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
    }

    /// <summary>The player wins some gems on another computer, and the game here doesn't hear of it.</summary>
    protected static async Task WinElsewhere(int gems)
    {
        var former = DataSyncUtils.ToJson();
        AddGems(gems);
        DataUtils.SetString("SaveStretch", "another computer's");
        using var form = new FormUrlEncodedContent(new APIUserDataPush().GetPostData());
        DataSyncUtils.SaveData(former);
        using var web = new HttpClient();
        await web.PostAsync(new Uri(GameSetting.SERVER_API_BASE_URL + "user_data_push"), form, TestContext.Current.CancellationToken);
    }

    /// <summary>Starts the game of a player on a computer of his own, and waits for the login.</summary>
    protected async Task Play(string name, string? computer = null)
    {
        Fresh.Start(Path.Combine(Folder, computer ?? name), Time);
        Step();
        DataUtils.SetString("GameServer", $"127.0.0.1:{server.Address.Port}");
        GameServices.Start();
        Login.Begin();
        await WaitUntil(static () => DataLoginUtils.SyncUserId > 0 && SocialDataManager.Instance!.teamData is not null);
        if (DataLoginUtils.SyncFullName == name) return;
        SocialDataManager.ChangeProfile(1, name, "");
        await WaitUntil(() => DataLoginUtils.SyncFullName == name);
    }
}
