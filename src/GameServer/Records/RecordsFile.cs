namespace Zestova.GameServer.Records;

/// <summary>The SQLite file. Statements are prepared once; $1, $2 … in them are the values given, $now is the time.</summary>
internal sealed class RecordsFile : IDisposable
{
    // SQLite's numbers for a file that is damaged and for one that never was a database.
    private const int Damaged = 11, NoDatabase = 26, Busy = 5, ReadOnly = 8;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];

    private RecordsFile(SqliteConnection connection) => this.connection = connection;

    public static bool IsUnusable(SqliteException error) => error.SqliteErrorCode is Damaged or NoDatabase;

    public static bool IsInUse(SqliteException error) => error.SqliteErrorCode == Busy;

    /// <summary>
    /// Opens the file and brings it to the newest version. One that can't be read, or that a newer server has written, is set aside:
    /// what players have won is in their games and comes back with their next login.
    /// </summary>
    public static RecordsFile Open(string? path, TimeProvider time, Action<string>? log)
    {
        if (path is null) return Ready(":memory:");
        try
        {
            return Ready(path);
        }
        catch (SqliteException error) when (IsUnusable(error))
        {
            SetAside(path, time, log, error);
            return Ready(path);
        }
    }

    public bool InTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    public int Run(string sql, long now, ReadOnlySpan<object?> values) => Prepare(sql, now, values).ExecuteNonQuery();

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, long now, ReadOnlySpan<object?> values)
    {
        var rows = new List<T>();
        using var reader = Prepare(sql, now, values).ExecuteReader();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    public static void SetAside(string? path, TimeProvider time, Action<string>? log, SqliteException error)
    {
        if (path is null) return;
        var aside = $"{path}.{time.GetUtcNow():yyyyMMdd-HHmmss}";
        log?.Invoke($"The world's file can't be read and is set aside as {Path.GetFileName(aside)}: {error.Message}");
        File.Move(path, aside, overwrite: true);
        if (File.Exists(path + "-wal")) File.Move(path + "-wal", aside + "-wal", overwrite: true);
    }

    private static RecordsFile Ready(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            connection.Open();
            // Otherwise SQLite would speak of a disk error.
            if (SQLitePCL.raw.sqlite3_db_readonly(connection.Handle, "main") == 1)
            {
                throw new SqliteException($"This user may not write to {Path.GetFileName(path)}.", ReadOnly);
            }
            var file = new RecordsFile(connection);
            // Nobody else writes into the file, so its lock is taken once and no shared memory is needed.
            file.Run("PRAGMA locking_mode=EXCLUSIVE; PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL;", 0, []);
            var version = file.Rows("PRAGMA user_version", static row => row.GetInt32(0), 0, [])[0];
            if (version > Migrations.All.Length) throw new SqliteException("A newer server has written it.", NoDatabase);
            for (; version < Migrations.All.Length; version++)
            {
                file.Run($"BEGIN IMMEDIATE; {Migrations.All[version]} PRAGMA user_version={version + 1}; COMMIT;", 0, []);
            }
            return file;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    private SqliteCommand Prepare(string sql, long now, ReadOnlySpan<object?> values)
    {
        if (!prepared.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            if (sql.Contains("$now", StringComparison.Ordinal)) command.Parameters.AddWithValue("$now", 0L);
            for (var i = 1; i <= values.Length; i++) command.Parameters.Add(new SqliteParameter { ParameterName = $"${i}" });
            prepared[sql] = command;
        }
        var at = 0;
        if (command.Parameters.Count > values.Length) command.Parameters[at++].Value = now;
        foreach (var value in values) command.Parameters[at++].Value = value ?? DBNull.Value;
        return command;
    }
}
