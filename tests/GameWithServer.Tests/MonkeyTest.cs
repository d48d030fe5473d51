using System.Globalization;
using System.Text.RegularExpressions;
using Zestova.Tests;

namespace Zestova.Game.Tests;

/// <summary>
/// Taps at random through all real screens, turns away or closes the game now and then, and lets days go by. Nothing may fail, nothing may
/// lock the player out, what he owns must follow from the books, a restart may change nothing of it, and he must hear what belongs to the place.
/// To let it run for long, set MONKEY_MINUTES (of the game's time) and, for other ways, MONKEY_SEED.
/// One way is also looked at (more with MONKEY_EYES=1): every frame is drawn as the window does it, which changes its size and has a graphics card at times.
/// </summary>
public sealed partial class MonkeyTest(ITestOutputHelper output) : GameTest
{
    /// <summary>Game time without any button that could be reached.</summary>
    private const float Patience = 90;

    private static readonly float minutes = Number("MONKEY_MINUTES", 2.5f);
    private static readonly int way = (int)Number("MONKEY_SEED", 0);
    private static readonly bool hasEyes = Number("MONKEY_EYES", 0) > 0;
    private static readonly View[] sizes = [new(1280, 720), new(1600, 900, HasCard: true), new(1024, 768), new(1920, 1080), new(800, 450, HasCard: true)];

    private Random random = new(0);
    private Books? books;
    private Ears? ears;
    private Action? meet;
    private bool hasServer;
    private double stuckSince;
    private Paper? paper;

    // What belongs to a shift, which he finds by himself; examples, and the list that leads to them; what nobody closes;
    // looks that taps of their own make; keys that fit no levels.
    [GeneratedRegex("Gameplay|Restaurant/|SampleShift|Gallery/|AllScreens|LoadAds|open letter|sign-in code|keys missing")]
    private static partial Regex IsNoBeginning();

    /// <summary>Columns: the way that it takes, the world and the level that were reached before.</summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 1, 12)]
    [InlineData(3, 1, 30)]
    [InlineData(4, 1, 95)]
    [InlineData(5, 2, 40)]
    public void NeitherFailsNorLocksNorLosesAnything(int seed, int world, int level)
    {
        if (hasEyes) Look();
        Play(seed, world, level, minutes);
    }

    /// <summary>With rivals, team mates, letters and friends. When their answers come is up to the machine.</summary>
    [Fact]
    public void MeetsOthers()
    {
        hasServer = true;
        Play(7, 1, 60, minutes);
    }

    /// <summary>Almost every look of every screen is a place to begin: he stays there for a minute.</summary>
    [Fact]
    public void BeginsAnywhere()
    {
        var looks = Scenes.All
            .SelectMany(static scene => Templates.States(scene.Name).Select(state => (Path: scene.Name, State: state)))
            .Concat(Templates.Looks)
            .Where(static look => !IsNoBeginning().IsMatch($"{look.Path} {look.State}"))
            .ToArray();
        var chance = new Random(way);
        for (var minute = 0; minute < minutes; minute++)
        {
            var (path, state) = looks[chance.Next(looks.Length)];
            Play(8 + minute, 1, 30, 1, () =>
            {
                Note($"begin at {path} \"{state}\"");
                Templates.Prepare(path, state);
                // Whoever is signed in there has his own save: no server would bring it, and until then all gifts wait.
                DataLoginUtils.SaveOwner = DataLoginUtils.Guest;
                var scene = Scenes.All.FirstOrDefault(scene => scene.Name == path);
                Scenes.Open(scene.Name is null ? GameSetting.IDWorldMap : scene.Index);
                if (scene.Name is null) Templates.Create(path, UIController.Instance.Node);
            });
        }
    }

    [Fact]
    public void CanBeLookedAt()
    {
        Look();
        Play(6, 1, 20, 1);
    }

    public override void Dispose()
    {
        paper?.Dispose();
        base.Dispose();
    }

    protected override void Stepped()
    {
        books?.Check();
        ears?.Check();
        paper?.Draw();
    }

    // Twenty frames a second, as on a slow computer.
    private void Look()
    {
        Device.ReturnMemory();
        Pace = 20;
        paper = new Paper(sizes[0]);
    }

    private void Play(int seed, int world, int level, float minutes, Action? arrive = null)
    {
        random = new Random(seed + way);
        App.Random = new Random(random.Next());
        Restart(Folder);
        DataUtils.SetInt("FirstInteraction", 1);
        if (level > 1) WorldMapScene.PlayedUpTo(level, world);
        AddGems(200);
        Begin(arrive);
        try
        {
            for (var end = App.Clock.Real + (60 * minutes); App.Clock.Real < end;)
            {
                PatienceAttribute.Renew();
                Act(ref end);
            }
        }
        finally
        {
            books = null;
            ears = null;
            output.WriteLine($"seed {seed} has seen {seen.Count} screens: {string.Join(' ', seen)}\nThe last steps:\n{string.Join('\n', steps)}");
        }
    }

    private static float Number(string name, float usual) =>
        float.TryParse(Environment.GetEnvironmentVariable(name), CultureInfo.InvariantCulture, out var set) ? set : usual;

    private void Begin(Action? arrive = null)
    {
        // Not every computer is a quick one.
        if (paper is null) Pace = 60 / random.Next(1, 4);
        MapOffers.AreOff = false;
        ConnectDB.LoadDataGame();
        if (hasServer) LocalServer.Start = Serve;
        meet?.Invoke();
        GameServices.Start();
        // The title stands there for a while, too.
        Step();
        if (arrive is null) Scenes.Open(DataUtils.GetInt("WorldMap", 1));
        else arrive();
        stuckSince = App.Clock.Real;
        books = new Books();
        ears = new Ears();
        Step(2);
    }

    private async Task<(Uri, Func<bool>, IAsyncDisposable)> Serve(string folder, int port, bool isOpen)
    {
        var server = await Zestova.GameServer.Server.Start(new() { Folder = folder, Port = port, Time = Time });
        return (server.Address, () => server.IsOpen, server);
    }

    private void RestartGame()
    {
        Note("restart");
        books = null;
        ears = null;
        var before = Goods();
        Restart(Folder);
        Assert.Equal(before, Goods());
        Begin();
    }

    /// <summary>Everything that belongs to the player; a shift that is left costs a life, so lives are not among it.</summary>
    private static string Goods()
    {
        var currency = DataManager.m_DataCurrency;
        var boosters = Enum.GetValues<BOOST_TYPE>().Select(currency.GetBooster);
        var worlds = new[] { DataManager.GetDataWorld(1), DataManager.GetDataWorld(2) }.Select(static (world, i) =>
            $"{world.Coins}/{world.TotalKeys}/{world.UnlockState}/"
            + $"{Enumerable.Range(1, GameData.TotalLevels(i + 1)).Sum(level => DataManager.GetLevelStage(i + 1, level))}");
        return $"gems {currency.Gems} cards {currency.TotalCard} boosters {string.Join(',', boosters)}"
            + $" worlds {string.Join(' ', worlds)} gifts {Gates.GiftsWaiting}";
    }
}
