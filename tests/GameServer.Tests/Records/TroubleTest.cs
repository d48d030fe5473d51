using System.Diagnostics;
using System.Globalization;
using System.Net;
using Microsoft.Data.Sqlite;
using Zestova.GameServer.Players;
using Zestova.GameServer.Records;
using Zestova.GameServer.Teams;
using Zestova.GameServer.Tests.Wire;
using Zestova.GameServer.Wire;

namespace Zestova.GameServer.Tests.Records;

/// <summary>The server's computer has troubles; every operation is tried with them.</summary>
public sealed class TroubleTest : ServerTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    protected override ServerOptions Options => base.Options with { Folder = folder, Simulated = true };

    private string WorldFile => Path.Combine(folder, "world.db");

    [Fact]
    public async Task AFullDiskLosesNothing()
    {
        var game = await NewGame();
        var mail = (await game.Ask("email_user_get_list")).Data[0].GetProperty("id").GetInt32();
        await Save(game, 100);
        await game.Found("Soup Stars");
        await game.Connect();
        FillDisk();
        Assert.Equal(HttpStatusCode.InternalServerError, (await Assert.ThrowsAsync<HttpRequestException>(() => Save(game, 100_000))).StatusCode);
        // In the chat there may be room for some lines still.
        var said = new List<int>();
        for (var i = 0; i < 20; i++) said.Add((await game.Tell("team_chat_send_message", new { msg = new string('x', 299) })).GetProperty("status").GetInt32());
        Assert.Equal(1, said[^1]);
        // Whatever needs no room still works.
        Assert.Equal("0", (await game.Ask("email_user_get_list")).Status);
        foreach (var (name, form, _) in ExampleTest.Examples())
        {
            Assert.Contains(await Code(game, name, form), new[] { HttpStatusCode.OK, HttpStatusCode.InternalServerError });
        }

        Server.World!.Take(static turn => turn.Value<long>("PRAGMA max_page_count = 1073741823"));
        foreach (var (name, form, _) in ExampleTest.Examples())
        {
            Assert.True(await Code(game, name, form) == HttpStatusCode.OK, name);
        }
        Assert.Equal("0", (await Save(game, 100_000)).Status);
        Assert.Equal("0", (await game.Ask("email_user_claim_gift", ("email_id", mail))).Status);
    }

    [Fact]
    public async Task AServerWhoseLogLiesOnAFullDiskAnswers()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there is a disk that is always full.");
        var own = Path.Combine(folder, "own");
        using var server = Process.Start(
            new ProcessStartInfo("bash", ["-c", "exec ./Zestova.GameServer --port 0 --data \"$0\" > /dev/full", own])
            {
                WorkingDirectory = AppContext.BaseDirectory,
            })!;
        try
        {
            while (AddressFile.Read(own) is null)
            {
                Assert.False(server.HasExited);
                await Task.Delay(10, TestContext.Current.CancellationToken);
            }
            await using var game = new Game(AddressFile.Read(own)!);
            Assert.Equal("0", (await game.LogIn()).Status);
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync(TestContext.Current.CancellationToken);
        }
    }

    [Theory]
    [InlineData("1970-01-01")]
    [InlineData("2024-12-31")]
    [InlineData("2999-12-31")]
    public async Task AWrongClockStopsNothing(string date)
    {
        var game = await NewGame();
        Time.AdjustTime(DateTimeOffset.Parse(date + "T12:00Z", System.Globalization.CultureInfo.InvariantCulture));
        foreach (var (name, form, _) in ExampleTest.Examples()) Assert.True(await Code(game, name, form) == HttpStatusCode.OK, name);
        Time.AdjustTime(Evening);
        foreach (var (name, form, _) in ExampleTest.Examples()) Assert.True(await Code(game, name, form) == HttpStatusCode.OK, name);
    }

    [Fact]
    public async Task ACountryThatWritesNumbersItsOwnWayHasAServer()
    {
        var usual = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = new() { NegativeSign = "\u061C-" } };
            await Start(base.Options with { Seed = -5 });
        }
        finally
        {
            CultureInfo.CurrentCulture = usual;
        }
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("garbage")]
    [InlineData("garbage at the end")]
    [InlineData("newer")]
    public async Task AFileThatCanNotBeReadIsSetAside(string what)
    {
        var game = await NewGame();
        if (what == "newer") Server.World!.Take(static turn => turn.Run("CREATE TABLE future(x)"));
        await Server.DisposeAsync();
        var bytes = File.ReadAllBytes(WorldFile);
        if (what == "newer") bytes[63] = 99;
        File.WriteAllBytes(WorldFile, what switch
        {
            "cut" => bytes[..(bytes.Length / 2)],
            "garbage" => [.. bytes.Reverse()],
            "garbage at the end" => [.. bytes.Take(bytes.Length / 4), .. bytes.Skip(bytes.Length / 4).Reverse()],
            _ => bytes,
        });

        await using var again = new Game((await Start(Options)).Address) { Device = game.Device };
        Assert.Equal("3", (await again.Ask("team_me")).Status);
        Assert.Equal(1, (await again.LogIn()).Number("need_force_push"));
        Assert.Equal(2, Directory.GetFiles(folder, "world.db*").Count(static file => !file.EndsWith("-wal", StringComparison.Ordinal)));
    }

    /// <summary>It noted no time for names. Whoever has another one on a friend's server was called so where he has played last.</summary>
    [Fact]
    public async Task ANameInRecordsOfAFormerServerIsAsNewAsItsPlayersLastVisit()
    {
        var (ann, nobody) = (await NewGame(), await NewGame());
        await ann.Ask("user_change_profile", ("new_profile", """{"fullname":"Ann"}"""));
        Jump(TimeSpan.FromDays(30));
        await ann.LogIn();
        Server.World!.Take(static turn => turn.Run("ALTER TABLE player DROP COLUMN chosen_at; ALTER TABLE team DROP COLUMN once_id; PRAGMA user_version = 2"));
        await Server.DisposeAsync();
        var world = (await Start(Options)).World!;
        Assert.Equal((Time.GetUtcNow().ToUnixTimeSeconds(), 0), (ChosenAt(ann), ChosenAt(nobody)));

        long ChosenAt(Game game) => world.Take(turn => turn.Value<long>("SELECT chosen_at FROM player WHERE id = $1", game.Id));
    }

    /// <summary>Teams, friends and letters were gone, and nobody learned where they lie.</summary>
    [Fact]
    public void ADamageThatIsFoundLaterIsInTheLogWithThePlaceOfTheOldFile()
    {
        Assert.Throws<SqliteException>(() => Server.World!.Take<int>(static _ => throw new SqliteException("damaged", 11)));
        Assert.Contains($"world.db.{Evening:yyyyMMdd-HHmmss}", Log[^1]);
    }

    /// <summary>
    /// Players are numbered anew then.
    /// Whoever was still connected wrote in the name of the one who had his number now, and heard that one's team.
    /// </summary>
    [Fact]
    public async Task NobodyStaysConnectedAsAPlayerOfADamagedWorld()
    {
        var (ann, ben) = (await (await NewGame()).Connect(), await NewGame());
        Assert.Throws<SqliteException>(() => Server.World!.Take<int>(static _ => throw new SqliteException("damaged", 11)));
        await ben.LogIn();
        Assert.Equal((ann.Id, 3), (ben.Id, (await ann.Hear("user_connect_socket_result")).GetProperty("status").GetInt32()));
    }

    [Fact]
    public async Task AWorldThatCouldNotBeginAgainDoesSoLater()
    {
        var game = await NewGame();
        // What seems damaged can't be set aside.
        Directory.CreateDirectory($"{WorldFile}.{Evening:yyyyMMdd-HHmmss}");
        Assert.True(Record.Exception(() => Server.World!.Take<int>(static _ => throw new SqliteException("damaged", 11)))
            is IOException or UnauthorizedAccessException);
        Assert.Equal("1", (await game.Ask("team_me")).Status);
    }

    /// <summary>The world's clock finds it out, and nobody waits for that: what it throws would end the game around the server.</summary>
    [Fact]
    public void ADamagedWorldThatCanNotBeSetAsideEndsNoGame()
    {
        Server.World!.Take(static turn => turn.Run(
            "PRAGMA writable_schema = 1; UPDATE sqlite_schema SET rootpage = 99999 WHERE name = 'mail'; PRAGMA schema_version = 99"));
        Jump(TimeSpan.FromDays(1));
        Directory.CreateDirectory($"{WorldFile}.{Time.GetUtcNow() + Pulse.Every:yyyyMMdd-HHmmss}");
        Time.Advance(Pulse.Every);
        Assert.Contains("missed a beat", Log[^1]);
    }

    /// <summary>The newest of each player and team stay, however old they are.</summary>
    [Fact]
    public async Task AServerThatIsAlwaysOnForgetsWhatIsOld()
    {
        var game = await NewGame();
        var team = await game.Found("Soup Stars");
        Server.World!.Take(turn =>
        {
            for (var i = 0; i < 100; i++)
            {
                Mails.Welcome(turn, game.Id);
                ChatRow.Write(turn, team, game.Id, RowType.Talk, turn.Now, "Hi all");
                turn.Run("INSERT INTO once VALUES ($1, $2, '{}', $now)", game.Id, $"{i}");
                turn.Run("INSERT INTO social_request(type, from_id, to_id, at) VALUES ('send_lives', $1, $2, $now)", i, game.Id);
                turn.Run("INSERT INTO board VALUES ($1, 1, 400)", i);
                turn.Run("INSERT INTO score VALUES ($1, $2, 1, 10, $now, NULL)", i, game.Id);
            }
        });
        Assert.Equal([101, 100, 100, 100, 100, 100], After(days: 1));
        Assert.Equal([50, 50, 50, 50, 6, 6], After(days: 60));

        IEnumerable<int> After(int days)
        {
            Jump(TimeSpan.FromDays(days));
            Time.Advance(Pulse.Every);
            string[] kept = ["mail", $"message WHERE team_id = {team}", "once", "social_request", "score", "board"];
            return kept.Select(rows => Server.World!.Take(turn => turn.Value<int>($"SELECT count(*) FROM {rows}")));
        }
    }

    /// <summary>Otherwise the disk of a computer that is always on could never sleep.</summary>
    [Fact]
    public void WhileNobodyPlaysNothingIsWritten()
    {
        Jump(TimeSpan.FromDays(1));
        Time.Advance(Pulse.Every);
        var written = Written();
        Time.Advance(Pulse.Every);
        Assert.Equal(written, Written());

        long Written() => Server.World!.Take(static turn => turn.Value<long>("SELECT total_changes()"));
    }

    [Fact]
    public async Task ASecondGameUsesTheServerOfTheFirst()
    {
        // A server by itself would announce an address that refuses every friend.
        await Assert.ThrowsAsync<IOException>(() => Start(Options with { IsAlone = true }));
        var second = await Start(Options);
        Assert.Equal(Server.Address, second.Address);
        await second.DisposeAsync();
        var game = await NewGame();
        var rivals = (await game.Ask("event_ft_get_leaderboard", ("event_id", 60))).Text;
        await Server.DisposeAsync();

        // Once that one is gone, its world goes on here, rivals and all.
        await using var again = new Game((await Start(Options with { Seed = null })).Address) { Device = game.Device };
        await again.LogIn();
        Assert.Equal((game.Id, rivals), (again.Id, (await again.Ask("event_ft_get_leaderboard", ("event_id", 60))).Text));
    }

    /// <summary>
    /// While another tool reads the records, the game would tell its secrets to whatever program has the port by now,
    /// and send friends there.
    /// </summary>
    [Fact]
    public async Task AServerThatHasEndedIsFoundNoLonger()
    {
        await Server.DisposeAsync();
        using var tool = new SqliteConnection($"Data Source={WorldFile};Pooling=False");
        tool.Open();
        using var reading = tool.CreateCommand();
        reading.CommandText = "BEGIN IMMEDIATE";
        reading.ExecuteNonQuery();
        await Assert.ThrowsAsync<IOException>(() => Start(Options));
    }

    [Theory]
    [InlineData("world.db")]
    [InlineData("address.txt")]
    public async Task AServerThatCanNotWriteMayTryAgain(string file)
    {
        var place = Directory.CreateDirectory(Path.Combine(folder, "taken", file));
        var options = Options with { Folder = place.Parent!.FullName };
        Assert.True(await Record.ExceptionAsync(() => Start(options)) is IOException or UnauthorizedAccessException);
        place.Delete();
        await Start(options);
    }

    public override async ValueTask DisposeAsync()
    {
        await base.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    // The file may grow no further, and what room it has is taken.
    private void FillDisk()
    {
        Server.World!.Take(static turn => turn.Value<long>("PRAGMA max_page_count = 1"));
        foreach (var size in new[] { 4000, 100, 1 })
        {
            var error = Record.Exception(() =>
            {
                for (var i = 0; i < 100_000; i++)
                {
                    Server.World.Take(turn => turn.Run("INSERT INTO once VALUES (0, $1, $2, 0)", $"{size} {i}", new string('x', size)));
                }
            });
            Assert.Contains("full", error?.Message);
        }
    }

    private static Task<Answer> Save(Game game, int size) =>
        game.Ask("user_data_push", ("last_time_sync", ""), ("star", 1), ("level", 1), ("all_data", $$"""{"a":"{{new string('x', size)}}"}"""));

    private static async Task<HttpStatusCode> Code(Game game, string name, Dictionary<string, string> form)
    {
        form["device_id"] = game.Device;
        form["user_id"] = $"{game.Id}";
        using var content = new FormUrlEncodedContent(form);
        try
        {
            await game.Post(name, content);
            return HttpStatusCode.OK;
        }
        catch (HttpRequestException error)
        {
            return error.StatusCode ?? 0;
        }
    }
}
