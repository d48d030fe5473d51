using System.Globalization;
using SkiaSharp;

namespace Zestova.Game.Tests;

/// <summary>
/// Taps at random through all real screens, closes and restarts the game now and then, and lets days go by. Nothing may fail, nothing may
/// lock the player out, and nothing that he owns may change by a restart. To let it run for long, set MONKEY_MINUTES (of the game's time)
/// and, for other ways, MONKEY_SEED.
/// One way is also looked at (all with MONKEY_EYES=1): every frame is drawn as the window does it, and the window changes its size.
/// </summary>
public sealed class MonkeyTest(ITestOutputHelper output) : GameTest
{
    /// <summary>Game time without any button that could be reached.</summary>
    private const float Patience = 90;

    private static readonly float minutes = Number("MONKEY_MINUTES", 5);

    private static readonly bool hasEyes = Number("MONKEY_EYES", 0) > 0;
    private static readonly View[] sizes = [new(1280, 720), new(1600, 900), new(1024, 768), new(1920, 1080), new(800, 450)];

    private readonly Queue<string> steps = [];
    private readonly SortedSet<string> seen = [];
    private Random random = new(0);
    private double stuckSince;
    private SKSurface? surface;
    private View view;
    private Renderer renderer = new();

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

    [Fact]
    public void CanBeLookedAt()
    {
        Look();
        Play(6, 1, 20, 1);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        base.Dispose();
    }

    protected override void Stepped()
    {
        if (surface is null) return;
        App.Stage.View = view;
        renderer.Draw(surface.Canvas, App.Stage.Root, view, keeps: true);
    }

    // Twenty frames a second, as on a slow computer.
    private void Look()
    {
        Device.ReturnMemory();
        Pace = 20;
        Resize(sizes[0]);
    }

    private void Resize(View size)
    {
        view = size;
        surface?.Dispose();
        surface = SKSurface.Create(new SKImageInfo(size.PixelWidth, size.PixelHeight, SKColorType.Bgra8888, SKAlphaType.Opaque));
        renderer = new Renderer();
    }

    private void Play(int seed, int world, int level, float minutes)
    {
        random = new Random(seed + (int)Number("MONKEY_SEED", 0));
        App.Random = new Random(random.Next());
        Restart(Folder);
        DataUtils.SetInt("FirstInteraction", 1);
        if (level > 1) WorldMapScene.PlayedUpTo(level, world);
        GameConstan.AddGem("", "", "", 200, refresh: true);
        Begin();
        try
        {
            for (var end = App.Clock.Real + (60 * minutes); App.Clock.Real < end;) Act(ref end);
        }
        finally
        {
            output.WriteLine($"seed {seed} has seen {seen.Count} screens: {string.Join(' ', seen)}\nThe last steps:\n{string.Join('\n', steps)}");
        }
    }

    private static float Number(string name, float usual) =>
        float.TryParse(Environment.GetEnvironmentVariable(name), CultureInfo.InvariantCulture, out var set) ? set : usual;

    private void Begin()
    {
        MapOffers.AreOff = false;
        ConnectDB.LoadDataGame();
        GameServices.Start();
        Scenes.Open(DataUtils.GetInt("WorldMap", 1));
        stuckSince = App.Clock.Real;
        Step(2);
    }

    private void Act(ref double end)
    {
        seen.UnionWith(App.Stage.Root.FindAll<PopupBase>().Select(static popup => popup.GetType().Name));
        var buttons = Reachable();
        var asked = TutorialManage.Instance?.AskedFor;
        if (buttons.Count > 0 || asked is not null) stuckSince = App.Clock.Real;
        Assert.True(App.Clock.Real - stuckSince < Patience, $"Nothing can be tapped any more: {Situation()}");

        switch (random.Next(100))
        {
            case < 40 when asked is { } place:
                Note($"tap what the chef asks for at {place}");
                App.Stage.Input.Tap(place);
                break;
            case < 62 when buttons.Count > 0:
                Tap(buttons[random.Next(buttons.Count)], times: random.Next(8) == 0 ? 2 : 1);
                break;
            case < 74:
                var point = Anywhere();
                Note($"tap {point}");
                App.Stage.Input.Tap(point);
                break;
            case < 82:
                Note("escape");
                App.Stage.Input.Press(Key.Escape);
                break;
            case < 86:
                Drag();
                break;
            case 86 when GameManage.Instance is { } shift:
                var wins = random.Next(3) > 0;
                Note(wins ? "win" : "lose");
                shift.TestButton(wins ? 1 : 2);
                break;
            case 87:
                var hours = random.Next(1, 30);
                Note($"{hours} hours later");
                Time.Advance(TimeSpan.FromHours(hours));
                break;
            case 89 when surface is not null && random.Next(4) == 0:
                Resize(sizes[random.Next(sizes.Length)]);
                Note($"resize {view}");
                break;
            case 88 when random.Next(4) == 0:
                var left = end - App.Clock.Real;
                RestartGame();
                end = App.Clock.Real + left;
                break;
            case 90:
                Drag(isMiddleButton: true);
                break;
            case 91:
                Note("type");
                if (random.Next(2) == 0) App.Stage.Input.Press(Key.All);
                App.Stage.Input.Type("Soup");
                App.Stage.Input.Press((Key)random.Next((int)Key.Enter, (int)Key.Tab));
                break;
        }
        Step(random.Next(10) == 0 ? 3 : 0.1f + (random.NextSingle() * 0.6f));
    }

    private void Tap(Node button, int times)
    {
        Note($"tap {Name(button)}{(times > 1 ? " twice" : "")}");
        for (; times > 0; times--) App.Stage.Input.Tap(Middle(button));
    }

    private void Drag(bool isMiddleButton = false)
    {
        var (from, to) = (Anywhere(), Anywhere());
        Note($"drag {from} {to}");
        if (isMiddleButton) App.Stage.Input.Grab(from);
        else App.Stage.Input.Down(from);
        for (var part = 0f; part <= 1; part += 0.25f)
        {
            App.Stage.Input.Move(Vector2.Lerp(from, to, part));
            Step();
        }
        App.Stage.Input.Up(to);
    }

    private void RestartGame()
    {
        Note("restart");
        var before = Goods();
        Restart(Folder);
        var after = Goods();
        Assert.Equal(before, after);
        Begin();
    }

    /// <summary>Everything that belongs to the player; a shift that is left costs a life, so lives are not among it.</summary>
    private static string Goods()
    {
        var currency = DataManager.m_DataCurrency;
        var boosters = Enum.GetValues<BOOST_TYPE>().Select(currency.GetBooster);
        var worlds = new[] { DataManager.GetDataWorld(1), DataManager.GetDataWorld(2) }.Select(static (world, i) =>
            $"{world.Coins}/{world.TotalKeys}/{world.UnlockState}/{Enumerable.Range(1, GameData.TotalLevels(i + 1)).Sum(level => DataManager.GetLevelStage(i + 1, level))}");
        return $"gems {currency.Gems} cards {currency.TotalCard} boosters {string.Join(',', boosters)} worlds {string.Join(' ', worlds)} gifts {Gates.GiftsWaiting}";
    }

    /// <summary>What a tap would reach: buttons, and grounds that wait for one.</summary>
    internal static List<Node> Reachable() =>
    [
        .. App.Stage.Root.FindAll<Node>().Where(static node => node is Button { IsEnabled: true, Tapped: not null } or Blocker { Tapped: not null } && node.IsAwake
            && App.Stage.Input.Blocks == 0 && IsOnScreen(Middle(node)) && App.Stage.Input.At(Middle(node)) == node),
    ];

    internal static Vector2 Middle(Node node) => node.ToStage((Spot.Center - node.Pivot) * node.Size);

    private static bool IsOnScreen(Vector2 point) => MathF.Abs(point.X) < 640 && MathF.Abs(point.Y) < 360;

    private Vector2 Anywhere() => new(random.Next(-640, 640), random.Next(-360, 360));

    private static string Name(Node node) => $"{(node as Button)?.Face?.Source} \"{string.Join(' ', node.FindAll<Label>().Select(static label => label.Text))}\" {node.Path}";

    private static string Situation() => $"scene {Scenes.CurrentIndex}, {App.Stage.Input.Blocks} blocks, {(LoadingNew.Instance.isStartLoading ? "loading, " : "")}the chef says \"{TutorialManage.Instance?.Node.FindFirst<ConversationTutorial>()?.Text}\", " + string.Join(", ", App.Stage.Root.FindAll<Component>().Where(static c => c is PopupBase or GameManage or ManageLevel or TutorialManage && c.Node.IsAwake).Select(static c => c.GetType().Name));

    private void Note(string step)
    {
        if (steps.Count == 40) steps.Dequeue();
        steps.Enqueue($"{App.Clock.Real:0.0} {step}");
    }
}
