using Zestova.GameServer;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>Base of tests in which players sign in and out, also on other computers and servers.</summary>
public abstract class AccountTest : ServedTest
{
    /// <summary>The player's own server, and a friend's: <see cref="BeginAway"/> starts it.</summary>
    protected OwnServer home { get; private set; } = null!;

    /// <inheritdoc cref="home"/>
    protected OwnServer away { get; private set; } = null!;

    public override async ValueTask DisposeAsync()
    {
        if (away is not null)
        {
            await home.DisposeAsync();
            await away.DisposeAsync();
        }
        await base.DisposeAsync();
        GC.SuppressFinalize(this);
    }

    /// <summary>Ann's second computer: it logs in as she does, and has nothing else of hers.</summary>
    protected void BringOtherComputer() => File.Copy(
        Path.Combine(Folder, "Ann", "login"),
        Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "other")).FullName, "login"));

    /// <summary>The player comes further, and wins 50 gems.</summary>
    protected async Task Win()
    {
        DataManager.GetDataAchievement().AddScoreAchiment(16, 1);
        AddGems(50);
        await Settle();
    }

    /// <summary>Starts a friend's server. Somebody is there already, so the player has another number.</summary>
    protected async Task BeginAway()
    {
        (home, away) = (server, await OwnServer.Start(new ServerOptions { Time = Time, Simulated = false }));
        server = away;
        await Play("Friend");
        server = home;
    }

    /// <summary>Ann goes on at another server.</summary>
    protected async Task GoTo(OwnServer place)
    {
        await Settle();
        server = place;
        Fresh.Start(Path.Combine(Folder, "Ann"), Time);
        Step();
        DataUtils.SetString("GameServer", $"127.0.0.1:{place.Address.Port}");
        GameServices.Start();
        Login.Begin();
        await WaitUntil(static () => SocialDataManager.Instance!.teamData is not null);
        await Settle();
    }

    /// <summary>Waits until the server has everything.</summary>
    protected async Task Settle()
    {
        Step(2);
        await WaitUntil(static () => !LoadingNew.Instance.isStartLoading && DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
    }

    /// <param name="code">Another player's, or the own one.</param>
    protected async Task SignIn(string code = "")
    {
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn);
        await Settle();
    }

    protected async Task SignOut()
    {
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn && DataLoginUtils.SyncUserId > 0);
        await Settle();
    }

    /// <summary>The practice network without its window.</summary>
    private protected sealed class Typed(string code, string? name = null) : ISocialNetwork
    {
        public void SignIn(Action<SocialAccount?> signedIn)
        {
            var account = SocialPlatformManager.AccountOf(code.Length > 0 ? code : SocialPlatformManager.OwnCode(), name ?? DataLoginUtils.SyncFullName)!;
            signedIn(account with { IsKnown = code.Length > 0 });
        }

        public void SignOut() => new SocialPlatformManager().SignOut();

        public void GetFriends(Action<IReadOnlyCollection<string>> known) => known([]);
    }
}
