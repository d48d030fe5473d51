using System.Net;
using SDL;
using Zestova.GameServer;

namespace Zestova.Workbench.Play;

/// <summary>
/// Clicks in the game's real window, mostly where something is bought, claimed, built, upgraded or won, and says what is in each save before it is written:
/// whoever started the process may kill it at any moment and compare.
/// </summary>
internal sealed class ClickingRobot(Random random, string goal) : Component, IUpdate
{
    /// <summary>Ends what it says: a line may be cut off when the game is killed.</summary>
    public const string LineEnd = " .";

    private static readonly string[] claims = ["InitPopupUIAchievements", "InitDailyTask", "InitPopupSpinWheel"];

    private double next = 1;

    private static string Saved => Belongings.Saved + LineEnd;

    /// <summary>A player who can afford everything, and has much to claim.</summary>
    public static void Prepare(string folder)
    {
        new Commands.Save().Run(["60", folder]);
        GameConstan.AddGem("", "", "", 100_000);
        foreach (var world in new[] { 1, 2 }) DataManager.GetDataWorld(world).Coins += 10_000_000;
        DataManager.m_DataCurrency.TotalCard += 5000;
        // What is looked at for the first time gets its first value.
        DataManager.m_DataCurrency.TotalBoost();
        foreach (var kind in Table.Achievement.Value.Keys) DataManager.GetDataAchievement().SetScoreAchiment(kind, 1_000_000);
        foreach (var deed in Enum.GetValues<Deed>()) Deeds.Count(deed, 1_000_000);
        RoadPlayer.KnowEverything();
        // As large as the canvas, also on a screen that shows everything larger: the clicks count on it.
        App.Preferences.SetString(Window.LastPlace, "- - 1280 720 0");
        Fresh.Start();
    }

    /// <summary>Plays until somebody ends the process.</summary>
    /// <param name="goal">What to steer towards; empty for nothing: then it doesn't click.</param>
    public static void Play(string folder, int seed, string goal)
    {
        App.Start(folder);
        Fresh.Register();
        Console.WriteLine($"has {Saved}");
        App.Preferences.Saving = static () => Console.WriteLine($"saves {Saved}");
        // Whoever waits for an answer stays where he is.
        var player = App.Preferences.Keys.Any(static key => key.StartsWith(Unanswered.Start, StringComparison.Ordinal)) ? 0 : DataLoginUtils.SyncUserId;
        LocalServer.Start = async (folder, port, _) =>
        {
            var server = await Server.Start(new ServerOptions { Folder = folder, Port = port, Listen = IPAddress.Loopback, Log = Dawdle });
            if (player > 0) server.World!.Take(turn => Invite(turn, player));
            return (server.Address, () => server.IsOpen, server);
        };
        using var window = new Window("Zestova");
        if (goal.Length > 0) Services.Add(new ClickingRobot(new Random(seed), goal));
        ConnectDB.LoadDataGame();
        MapOffers.AreOff = goal != "claim";
        GameServices.Start();
        Scenes.Open(GameConstan.id_map1);
        window.Run();
    }

    public void Update(float seconds)
    {
        if (App.Clock.Real < next) return;
        next = App.Clock.Real + 0.05 + (random.NextDouble() * 0.3);
        var buttons = (UIController.Instance.Newest?.Node ?? App.Stage.Root).FindAll<Button>().Where(Easel.CanBeTapped).ToList();
        // What pays, buys, builds or begins.
        var inviting = buttons.FindAll(static button => button.Face?.Source is { } face
            && (face.Contains("green", StringComparison.Ordinal) || face == "areas/button-yes"));
        var chance = random.Next(10);
        if (ManageLevel.Instance is not null && UIController.Instance.Newest is null) Visit();
        else if (GameManage.Instance is { } shift && GameManage.IsBusy) shift.TestButton(1);
        else if (goal == "team" && App.Stage.Root.FindFirst<TextField>() is { Text.Length: 0 } name) Name(name);
        else if (chance < 7 && inviting.Count > 0) Click(Easel.Middle(inviting[random.Next(inviting.Count)]));
        else if (chance < 9 && buttons.Count > 0) Click(Easel.Middle(buttons[random.Next(buttons.Count)]));
        else App.Stage.Input.Press(Key.Escape);
    }

    private void Name(TextField field)
    {
        if (field.IsFocused) App.Stage.Input.Type($"Soup {random.Next()}");
        else Click(Easel.Middle(field));
    }

    /// <summary>Goes from the map to where the goal is.</summary>
    private void Visit()
    {
        if (LoadingNew.Instance.isStartLoading) return;
        switch (goal)
        {
            case "purchase":
                StoreDoor.Open((TAB_IAP)random.Next(3));
                break;
            case "claim":
                UIController.Instance.Show(claims[random.Next(claims.Length)]);
                break;
            case "letter":
                UIController.Instance.InitUIMailbox();
                break;
            case "team":
                UIController.Instance.InitPopupUISocial();
                break;
            case "build":
                AreaDoor.Enter(random.Next(2) + 1);
                break;
            case "upgrade":
                UIController.Instance.OnShowUpgradeRes(random.Next(3) + 1);
                break;
            case "win" when LevelStart.Choose(random.Next(59) + 1):
                LevelStart.Play();
                break;
        }
    }

    // What was asked for is done, but its answer takes some time.
    private static void Dawdle(string line)
    {
        if (line.Contains("email_user_claim_gift", StringComparison.Ordinal) || line.Contains("team_create", StringComparison.Ordinal))
            HoldUp.For(TimeSpan.FromMilliseconds(Environment.TickCount64 % 3000));
    }

    // There are new letters, and no team.
    private static void Invite(GameServer.Records.Turn turn, int player)
    {
        for (var letter = 0; letter < 3; letter++) GameServer.Players.Mails.Welcome(turn, player);
        turn.Run("UPDATE player SET team_id = NULL, team_since = NULL WHERE id = $1", player);
    }

    // As the system would tell it.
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
