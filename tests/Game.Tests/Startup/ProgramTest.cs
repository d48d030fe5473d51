using System.Diagnostics;

namespace Zestova.Game.Tests.Startup;

/// <summary>The program as players start it, on a screen that nobody sees.</summary>
public sealed class ProgramTest : GameTest
{
    private readonly List<Process> running = [];

    // The file that the program plays its sounds into.
    private string Sound => Path.Combine(Folder, "sound");

    /// <summary>Whoever starts it again has the same window before him. Only those who are invited come in from the network.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task ItRunsOnceWithItsServerAndKeepsWhatIsPlayed(bool isOpen)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there can a test close a program as its player does, and come in from the network.");
        var port = new Uri(ContentServer.FreeAddress()).Port;
        string[] args = ["--data", Folder, "--port", $"{port}", .. isOpen ? (string[])["--open"] : []];
        var game = Begin(args);
        await WaitUntil(() => Answers("127.0.0.1"));
        Assert.Equal(isOpen, Answers("127.0.0.2"));
        await WaitUntil(() => File.Exists(Sound));

        Assert.Equal((0, ""), await End(Begin(args)));
        Assert.False(game.HasExited);

        using var close = Process.Start("sh", ["-c", $"kill {game.Id}"]);
        var (code, told) = await End(game);
        Assert.Equal(0, code);
        // On a busy computer the chat may have been late. Nothing else was wrong.
        Assert.All(
            told.Split('\n', StringSplitOptions.RemoveEmptyEntries),
            static line => Assert.StartsWith("The chat server can't be reached:", line, StringComparison.Ordinal));
        Assert.False(Answers("127.0.0.1"));
        Restart(Folder);
        Assert.Equal((true, "German"), (DataUtils.HasKey(PlayerPrefKey.ThanksVersion), Texts.Language));

        bool Answers(string address)
        {
            var question = WebRequest.PostForm($"http://{address}:{port}/apix/config_get_time_server", []);
            return question.WaitForEnd(TimeSpan.FromSeconds(1)) && question.IsSuccess;
        }
    }

    [Fact]
    public async Task WhoNamesAFriendsServerPlaysThere()
    {
        using var friend = new ContentServer();
        _ = Begin("--data", Folder, "--server", friend.Address);
        await WaitUntil(() => friend.Headers.ContainsKey("/apix/user_login_by_device_id"));
        Assert.False(Directory.Exists(Path.Combine(Folder, "server")));
    }

    /// <summary>In his language, as soon as that is known.</summary>
    [Theory]
    [InlineData("switch", "There is no switch \"--fast\".")]
    [InlineData("archive", "Some of the game's files are missing or damaged.")]
    [InlineData("folder", "Das Spiel kann in diesem Ordner nichts ablegen:")]
    [InlineData("save", "Dein Spielstand lässt sich gerade nicht öffnen")]
    [InlineData("screen", "Das Spiel kann nicht starten: no screen")]
    public async Task WhoCantPlayIsToldWhy(string trouble, string reason)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there can a test choose the computer's language.");
        var (folder, file) = (Path.Combine(Folder, "data"), Path.Combine(Folder, "file"));
        File.WriteAllText(file, "");
        if (trouble == "folder") folder = Path.Combine(file, "data");
        if (trouble == "save") Directory.CreateDirectory(Path.Combine(folder, "login"));
        var place = trouble == "archive" ? CopyWithoutContent() : AppContext.BaseDirectory;
        string[] args = ["--data", folder, .. trouble == "switch" ? (string[])["--fast"] : []];
        var (code, told) = await End(Begin(args, trouble == "screen" ? "none" : "dummy", place));
        Assert.Equal(1, code);
        Assert.Contains(reason, told, StringComparison.Ordinal);
        if (trouble is "folder" or "save") Assert.EndsWith($"\n{folder}\n", told, StringComparison.Ordinal);
        // What a player can't read is in the log, for whoever helps him.
        Assert.Equal(trouble is "save" or "screen", File.Exists(Path.Combine(folder, "log.txt")));
    }

    public override void Dispose()
    {
        foreach (var game in running)
        {
            game.Kill();
            game.WaitForExit();
            game.Dispose();
        }
        base.Dispose();
    }

    private static async Task<(int Code, string Told)> End(Process game)
    {
        // One that begins to play would never end.
        var told = await game.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromSeconds(60));
        await game.WaitForExitAsync(TestContext.Current.CancellationToken);
        return (game.ExitCode, told);
    }

    // As an archive has it that was unpacked in part.
    private string CopyWithoutContent()
    {
        var place = Directory.CreateDirectory(Path.Combine(Folder, "program")).FullName;
        foreach (var file in Directory.GetFiles(AppContext.BaseDirectory).Select(Path.GetFileName).Where(static name => name != "content.pack"))
            File.Copy(Path.Combine(AppContext.BaseDirectory, file!), Path.Combine(place, file!));
        return place;
    }

    private Process Begin(params string[] args) => Begin(args, "dummy", AppContext.BaseDirectory);

    private Process Begin(string[] args, string screen, string place)
    {
        var game = Process.Start(new ProcessStartInfo(Path.Combine(place, "Zestova"), args)
        {
            RedirectStandardError = true,
            Environment =
            {
                ["SDL_VIDEO_DRIVER"] = screen, ["SDL_AUDIO_DRIVER"] = "disk", ["SDL_AUDIO_DISK_OUTPUT_FILE"] = Sound, ["SDL_LOGGING"] = "audio=quiet",
                ["LANG"] = "de_DE.UTF-8", ["LANGUAGE"] = "",
            },
        })!;
        running.Add(game);
        return game;
    }
}
