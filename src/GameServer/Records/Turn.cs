namespace Zestova.GameServer.Records;

/// <summary>What some players are told as soon as a turn is written.</summary>
internal sealed record News(IReadOnlyCollection<int> Players, string Name, object Data);

/// <summary>One operation's turn with the records: who asks, what time it is, and the way to read and write.</summary>
internal sealed class Turn(World world, RecordsFile file)
{
    public World World => world;

    public ServerOptions Options => world.Options;

    public Dice Dice => world.Dice;

    /// <summary>Seconds since 1970; the same for the whole turn.</summary>
    public long Now { get; } = world.Now;

    /// <summary>The player who asks; 0 before the first login.</summary>
    public int Me { get; set; }

    /// <summary>The address of a game on another computer; null for those on this one.</summary>
    public string? Visitor { get; set; }

    public List<News> News { get; } = [];

    /// <summary>Called when the turn fails and nothing is written: takes back what was changed outside the records.</summary>
    public Action? Undone { get; set; }

    public void Tell(IReadOnlyCollection<int> players, string name, object data) => News.Add(new News(players, name, data));

    /// <summary>Writes, and says how many records it has changed. In every statement $1, $2 … are the values and $now is the time.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values) => file.Run(sql, Now, values);

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values) => file.Rows(sql, read, Now, values);

    /// <summary>The first record, or null.</summary>
    public T? Row<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values) where T : class =>
        file.Rows(sql, read, Now, values) is [var first, ..] ? first : null;

    /// <summary>The first record's first column, or its type's default.</summary>
    public T? Value<T>(string sql, params ReadOnlySpan<object?> values) =>
        file.Rows(sql, static row => row.IsDBNull(0) ? default : row.GetFieldValue<T>(0), Now, values) is [var first, ..] ? first : default;
}
