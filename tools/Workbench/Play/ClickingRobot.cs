using System.IO.Hashing;
using System.Net;
using System.Text;
using SDL;
using Zestova.GameServer;

namespace Zestova.Workbench.Play;

/// <summary>
/// Clicks at random in the game's real window, and says what the player owns before each save is written:
/// whoever started the process may kill it at any moment and compare.
/// </summary>
internal sealed class ClickingRobot(Random random) : Component, IUpdate
{
    /// <summary>What brings or costs something.</summary>
    private static readonly string[] screens =
    [
        "InitPopupUIAchievements", "InitDailyTask", "InitPopupSpinWheel", "InitUIMailbox", "InitPopupUpgrade", "InitPiggyBank", "InitPopupStarter_Kits",
        "InitPopupHeart", "InitBackpack", "InitExchangeCoinShop", "InitWelcomePack", "InitFreeCoins", "InitSuperWelcomePack", "InitHelperPack",
    ];

    private double next = 1;

    /// <summary>All that a player would miss, and a sum over everything that is saved.</summary>
    public static string Goods
    {
        get
        {
            var currency = DataManager.m_DataCurrency;
            var worlds = new[] { 1, 2 }.Select(DataManager.GetDataWorld).Select(static world => $"{world.Coins}/{world.TotalKeys}/{world.UnlockState}");
            var boosters = Enum.GetValues<BOOST_TYPE>().Select(currency.GetBooster);
            var goods = $"gems {currency.Gems} cards {currency.TotalCard} stars {currency.TotalStars} worlds {string.Join(' ', worlds)} boosters {string.Join(',', boosters)} bought {currency.CountPurchase}";
            // Reading may have added first values.
            var sum = new XxHash64();
            foreach (var key in App.Preferences.Keys.Order(StringComparer.Ordinal).ToArray()) sum.Append(Encoding.UTF8.GetBytes($"{key}={App.Preferences.Get(key)}\n"));
            return $"{goods} all {sum.GetCurrentHashAsUInt64():x}";
        }
    }

    /// <summary>Plays until somebody ends the process.</summary>
    public static void Play(string folder, int seed, bool isCalm)
    {
        App.Start(folder);
        Fresh.Register();
        Console.WriteLine($"has {Goods}");
        App.Preferences.Saving = static () => Console.WriteLine($"saves {Goods} | {string.Join(' ', App.Preferences.Keys.Where(static key => key.StartsWith(PracticeStore.Receipt, StringComparison.Ordinal)))}");
        LocalServer.Start = static async (folder, port, _) =>
        {
            var server = await Server.Start(new ServerOptions { Folder = folder, Port = port, Listen = IPAddress.Loopback });
            return (server.Address, server);
        };
        using var window = new Window("Zestova");
        if (!isCalm) Services.Add(new ClickingRobot(new Random(seed)));
        // Mostly at once to where there is something to win.
        var isOnMap = seed % 4 > 0;
        if (isOnMap)
        {
            ConnectDB.LoadDataGame();
            GameServices.Start();
        }
        Scenes.Open(isOnMap ? DataUtils.GetInt("WorldMap", 1) : 0);
        window.Run();
    }

    public void Update(float seconds)
    {
        if (App.Clock.Real < next) return;
        next = App.Clock.Real + 0.05 + (random.NextDouble() * 0.3);
        var buttons = App.Stage.Root.FindAll<Button>().Where(static button => button is { IsEnabled: true, Tapped: not null } && App.Stage.Input.At(Middle(button)) == button).ToList();
        // Green is what pays, buys, builds or begins.
        var green = buttons.FindAll(static button => button.Face?.Source?.Contains("green", StringComparison.Ordinal) == true);
        var chance = random.Next(100);
        if (chance < 20 && TutorialManage.Instance?.AskedFor is { } asked) Click(asked);
        else if (chance < 55 && green.Count > 0) Click(Middle(green[random.Next(green.Count)]));
        else if (chance < 75 && buttons.Count > 0) Click(Middle(buttons[random.Next(buttons.Count)]));
        else if (chance < 82) Click(new Vector2(random.Next(-640, 640), random.Next(-360, 360)));
        else if (chance < 90 && ManageLevel.Instance is not null && !LoadingNew.Instance.isStartLoading) Visit();
        else if (chance < 94 && GameManage.Instance is { } shift && GameSetting.isStartGame) shift.TestButton(random.Next(4) > 0 ? 1 : 2);
        else if (chance < 97) App.Stage.Input.Press(Key.Escape);
    }

    private static Vector2 Middle(Node node) => node.ToStage((Spot.Center - node.Pivot) * node.Size);

    private void Visit()
    {
        if (random.Next(4) == 0) AreaDoor.Enter(1);
        else if (UIController.Instance.Newest is null) UIController.Instance.Show(screens[random.Next(screens.Length)]);
    }

    // As the system would tell it: the window has the canvas's own size.
    private static unsafe void Click(Vector2 place)
    {
        var (x, y) = (place.X + 640, 360 - place.Y);
        var move = new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = x, y = y } };
        SDL3.SDL_PushEvent(&move);
        foreach (var type in (ReadOnlySpan<SDL_EventType>)[SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP])
        {
            var click = new SDL_Event { button = new() { type = type, button = 1, x = x, y = y } };
            SDL3.SDL_PushEvent(&click);
        }
    }
}
