using Zestova.GameServer;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>Base of tests that play with a real server.</summary>
public abstract class ServedTest : GameTest, IAsyncLifetime
{
    protected OwnServer server { get; set; } = null!;

    protected virtual ServerOptions Options => new() { Time = Time, Simulated = false };

    public async ValueTask InitializeAsync()
    {
        server = await OwnServer.Start(Options);
        Templates.Register(typeof(PopupBase).Assembly);
    }

    public async ValueTask DisposeAsync()
    {
        Dispose();
        await server.DisposeAsync();
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game of a player on a computer of his own, and waits for the login.</summary>
    protected async Task Play(string name)
    {
        Fresh.Start(Path.Combine(Folder, name), Time);
        Step();
        DataUtils.SetString("GameServer", $"127.0.0.1:{server.Address.Port}");
        GameServices.Start();
        APIServerManager.Instance.DoLogin();
        await WaitUntil(static () => DataLoginUtils.SyncUserId > 0 && SocialDataManager.Instance!.teamData is not null);
        if (DataLoginUtils.SyncFullName == name) return;
        SocialDataManager.ChangeProfile(1, name, "");
        await WaitUntil(() => DataLoginUtils.SyncFullName == name);
    }
}
