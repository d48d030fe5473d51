using System.Diagnostics;
using System.Security.Cryptography;

namespace Zestova.GameServer.Records;

/// <summary>
/// Everything that is remembered. One operation after another has its turn: it is written as a whole or not at all,
/// and only then are other players told.
/// </summary>
internal sealed class World : IDisposable
{
    /// <summary>New accounts that an address may make in an hour, and changes of teams that a player may make in ten minutes.</summary>
    public const int MostAccounts = 10, MostTeamChanges = 20;

    private readonly Lock gate = new();
    private readonly string? path;
    private RecordsFile? file;
    private bool isOver;

    public World(ServerOptions options)
    {
        Options = options;
        NewAccounts = new Limit(options.Limits ? MostAccounts : int.MaxValue, TimeSpan.FromHours(1), options.Time);
        TeamChanges = new Limit(options.Limits ? MostTeamChanges : int.MaxValue, TimeSpan.FromMinutes(10), options.Time);
        path = options.Folder is null ? null : Path.Combine(options.Folder, "world.db");
        try
        {
            Begin();
        }
        catch (SqliteException error) when (RecordsFile.IsUnusable(error))
        {
            StartOver(error);
        }
    }

    public ServerOptions Options { get; }

    /// <summary>Tells this world from others in the marks of saves.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Seconds since 1970; a clock at the end of all years stands still.</summary>
    public long Now => Math.Min(Options.Time.GetUtcNow().ToUnixTimeSeconds(), Times.Latest);

    public Dice Dice { get; private set; } = new(0);

    /// <summary>How many accounts an address of the network may make.</summary>
    public Limit NewAccounts { get; }

    /// <summary>How often a player may join a team or change his own.</summary>
    public Limit TeamChanges { get; }

    /// <summary>Hands the news of a turn to the players who are connected.</summary>
    public Action<News> Tell { get; set; } = static _ => { };

    /// <summary>Sends away everybody who is connected: in a new world their numbers belong to others.</summary>
    public Action SendAway { get; set; } = static () => { };

    /// <summary>Gives an operation its turn.</summary>
    /// <param name="answer">Sends the result to the player who asks. Called when it is written, and before others hear the news.</param>
    public T Take<T>(Func<Turn, T> work, Action<T>? answer = null)
    {
        var result = default(T)!;
        Take(turn => { result = work(turn); }, () => answer?.Invoke(result));
        return result;
    }

    public void Take(Action<Turn> work, Action? answer = null)
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(isOver, this);
            try
            {
                // The last new beginning has failed, for example on a full disk.
                if (file is null) Begin();
                Write(work, answer);
            }
            catch (SqliteException error) when (RecordsFile.IsUnusable(error))
            {
                StartOver(error);
                throw;
            }
        }
    }

    /// <summary>One line for each request: no names, texts or secrets.</summary>
    public void Note(string operation, int player, int status, long began)
    {
        if (!Options.IsQuiet)
        {
            Options.Log?.Invoke($"{Times.Text(Now)} {operation} {player} {status} {Stopwatch.GetElapsedTime(began).TotalMilliseconds:0.0} ms");
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            isOver = true;
            file?.Dispose();
        }
    }

    private void Write(Action<Turn> work, Action? answer = null)
    {
        var turn = new Turn(this, file!);
        try
        {
            turn.Run("BEGIN");
            work(turn);
            turn.Run("COMMIT");
            answer?.Invoke();
            foreach (var news in turn.News) Tell(news);
        }
        catch
        {
            // A full disk has ended the transaction already.
            if (file!.InTransaction) turn.Run("ROLLBACK");
            turn.Undone?.Invoke();
            throw;
        }
    }

    /// <summary>The file has turned out to be damaged: a new world begins, and the games bring back what players have won.</summary>
    private void StartOver(SqliteException error)
    {
        SendAway();
        file?.Dispose();
        file = null;
        RecordsFile.SetAside(path, Options.Time, Options.Log, error);
        Begin();
    }

    private void Begin()
    {
        file = RecordsFile.Open(path, Options.Time, Options.Log);
        try
        {
            Write(Prepare);
        }
        catch
        {
            file.Dispose();
            file = null;
            throw;
        }
    }

    private void Prepare(Turn turn)
    {
        if (turn.Value<string>("SELECT value FROM meta WHERE key = 'world'") is null)
        {
            var seed = Options.Seed ?? BitConverter.ToInt64(RandomNumberGenerator.GetBytes(8));
            turn.Run(
                "INSERT INTO meta VALUES ('world', $1), ('seed', $2), ('made_at', $now)",
                RandomNumberGenerator.GetHexString(8, lowercase: true), seed.ToString(CultureInfo.InvariantCulture));
        }
        Name = turn.Value<string>("SELECT value FROM meta WHERE key = 'world'")!;
        Dice = new Dice(long.Parse(turn.Value<string>("SELECT value FROM meta WHERE key = 'seed'")!, CultureInfo.InvariantCulture));
        if (Options.Simulated) Settlers.Begin(turn);
        Tidying.Run(turn);
    }
}
