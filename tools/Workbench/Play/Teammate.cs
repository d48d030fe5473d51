using System.Diagnostics;
using System.Text.Json;

namespace Zestova.Workbench.Play;

/// <summary>What a game knows at the end, and what it has done.</summary>
/// <param name="Said">The texts that the game believes to be heard, and in which team.</param>
/// <param name="Paid">Gems for teams.</param>
internal sealed record Report(
    string Name, int Id, int Team, string TeamName, int Owner, List<int> Members, List<string> Chat,
    int Lives, int LivesTaken, int Gems, int Paid, int Price, List<Spoken> Said);

internal sealed record Spoken(int Team, string Text);

/// <summary>A player who does nothing but be in a team, by the game's own screens and in real time.</summary>
internal sealed class Teammate
{
    private const int Purse = 5000, Rest = 60;

    private readonly Random dice;
    private readonly string name;
    private readonly List<Spoken> said = [];
    private int texts;
    private string written = "";

    private Teammate(string name, int seed) => (this.name, dice) = (name, new Random(seed));

    private static Node Root => App.Stage.Root;

    /// <param name="seconds">Until the player rests and only watches, for a minute.</param>
    public static int Play(string name, string server, string folder, int seconds, int seed)
    {
        Fresh.Start(folder, TimeProvider.System);
        var log = Path.Combine(folder, "log.txt");
        Log.Output = line => File.AppendAllText(log, $"{App.Clock.UtcNow:HH:mm:ss} {line}\n");
        MapOffers.AreOff = true;
        WorldMapScene.PlayedUpTo(30);
        DataManager.m_DataCurrency.TotalStars = 60;
        DataUtils.SetInt(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        GameConstan.AddGem("test", "test", "test", Purse - GameConstan.GetGem());
        LocalServer.Named = server;
        GameServices.Start();
        Scenes.Open(GameConstan.id_map1);
        var player = new Teammate(name, seed);
        var clock = Stopwatch.StartNew();
        var next = 10.0;
        for (var last = 0.0; clock.Elapsed.TotalSeconds < seconds + Rest;)
        {
            HoldUp.For(TimeSpan.FromMilliseconds(30));
            var now = clock.Elapsed.TotalSeconds;
            // As the window does it: time that nobody saw is not made up for.
            App.Step((float)Math.Min(0.1, now - last));
            last = now;
            player.Listen();
            if (now < next) continue;
            if (now < seconds) player.Act();
            else OpenChat();
            next = now + 1 + (player.dice.NextDouble() * 4);
        }
        App.Preferences.Flush();
        HoldUp.Until(LocalTrace.Written);
        // Whichever question was answered in the end: what was paid is in the records.
        var lives = File.ReadLines(Path.Combine(folder, "trace.jsonl"))
            .Count(static line => line.Contains("\"Social\"", StringComparison.Ordinal) && line.Contains("\"Heart\"", StringComparison.Ordinal));
        File.WriteAllText(Path.Combine(folder, "report.json"), JsonSerializer.Serialize(player.Tell(lives)));
        return 0;
    }

    private static TextButton? Button(string term) => Root.FindAll<TextButton>()
        .LastOrDefault(button => button.IsAwake && button.IsEnabled && button.Label.Text == Texts.Of(term));

    // In the end both tell what they see there, wherever they have been before.
    private static void OpenChat()
    {
        if (UISocialHandle.Instance is not { } screen) UIController.Instance.InitPopupUISocial();
        else if (DataLoginUtils.SyncTeamId > 0 && Root.FindFirst<ChatInput>() is null) screen.UpdateUI(SocialTab.Chat);
    }

    // The line is empty: the team has heard what was in it.
    private void Listen()
    {
        if (written.Length == 0 || Root.FindFirst<ChatInput>()?.FindFirst<TextField>() is not { Text: "" }) return;
        said.Add(new Spoken(DataLoginUtils.SyncTeamId, written));
        written = "";
    }

    private void Act()
    {
        if (UINoInternetHandle.Instance is { } lost)
        {
            if (dice.Next(2) == 0) lost.Close();
            else Button("Button/Retry")?.Tap();
        }
        else if (UISocialHandle.Instance is not { } screen)
        {
            UIController.Instance.InitPopupUISocial();
        }
        else if (dice.Next(15) == 0)
        {
            written = "";
            screen.Close();
        }
        else if (DataLoginUtils.SyncTeamId == 0)
        {
            FindTeam(screen);
        }
        else
        {
            BeMate(screen);
        }
    }

    private void FindTeam(UISocialHandle screen)
    {
        Log.Write("looks for a team: "
            + string.Join(' ', Root.FindAll<TextButton>().Where(static button => button.IsAwake).Select(static button => button.Label.Text)));
        if (Root.FindFirst<AboutTeam>() is not null)
        {
            // Whoever waits to be let in does so for a while.
            if (Button("Social/Join") is { } join) join.Tap();
            else if (Button("Social/Request") is { } ask) ask.Tap();
            else if (dice.Next(10) == 0) Button("Social/CancelRequest")?.Tap();
        }
        else if (Root.FindFirst<FindTeamController>() is { } search)
        {
            search.FindFirst<TextField>()!.Text = "Trial";
            if (search.FindFirst<ItemTeamJoin>() is { } found) found.Tap();
            else if (dice.Next(3) == 0) screen.Back();
            else Button("Social/Search")?.Tap();
        }
        else if (dice.Next(name == "Ann" ? 2 : 8) == 0)
        {
            screen.UpdateUI(SocialTab.Create);
            var form = Root.FindFirst<TeamForm>()!;
            form.FindFirst<TextField>()!.Text = $"Trial {name[0]}{dice.Next(100, 999)}";
            if (dice.Next(3) == 0) form.FindFirst<Stepper>()!.FindFirst<Button>()!.Tap();
            Button("Social/Create")!.Tap();
        }
        else
        {
            screen.Open(new FindTeamController());
        }
    }

    private void BeMate(UISocialHandle screen)
    {
        var input = Root.FindFirst<ChatInput>();
        switch (dice.Next(20))
        {
            case 0 when dice.Next(4) == 0:
                written = "";
                AboutOwnTeam.LeaveTeam();
                break;
            case 1:
                screen.UpdateUI(dice.Next(2) == 0 ? SocialTab.MyTeam : SocialTab.Ranking);
                written = "";
                break;
            case 2 when input is not null:
                GameSocketManager.Instance!.SendStickerMsg(1 + dice.Next(8), 1 + dice.Next(3));
                break;
            case 3 when input is not null:
                GameSocketManager.Instance!.SendRequestHearts();
                break;
            case 4 or 5 when Mails.Lives.FirstOrDefault() is { } letter:
                TakeLife(letter);
                break;
            case < 12 when Button("Social/GiveHelp") is { } help:
                help.Tap();
                break;
            case < 12 when Button("Button/Yes") is { } yes:
                yes.Tap();
                break;
            case var _ when input is null:
                screen.UpdateUI(SocialTab.Chat);
                break;
            default:
                Write(input.FindFirst<TextField>()!);
                break;
        }
    }

    private void Write(TextField line)
    {
        // Sent again as long as nobody has heard it.
        if (written.Length == 0) line.Text = written = $"{name} says {++texts}";
        line.Submitted!(line.Text);
    }

    private void TakeLife(EmailData letter)
    {
        if (GameConstan.GetHeart() >= GameConstan.maxHeart) GameConstan.AddHeart(-1, "test");
        Mails.Claim(letter, UIController.Instance.Node, static _ => { });
    }

    private Report Tell(int livesTaken)
    {
        var social = SocialDataManager.Instance!;
        var team = social.teamData ?? new TeamData();
        var isIn = team.join_status == 0;
        var chat = Root.FindAll<MessageItemBase>().Select(static row => row.data)
            .Where(static row => row.request_type != 5).OrderBy(static row => row.request_id)
            .Select(static row => $"{row.request_id} {row.user_id} {row.request_type} {row.accepted_number} {row.msg}").ToList();
        return new Report(
            name, DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId, isIn ? team.name : "", isIn ? team.owner_id : 0,
            [.. social.memberDatas.Select(static member => member.id).Order()], chat,
            GameConstan.GetHeart(), livesTaken, GameConstan.GetGem(), Purse - GameConstan.GetGem(), Table.CreateTeam.Value.GemCreate, said);
    }
}
