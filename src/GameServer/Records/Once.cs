namespace Zestova.GameServer.Records;

/// <summary>
/// The game names each act that pays or costs something with an id of its own and sends it again until it has an answer.
/// The server keeps its "yes" by that id and says it again, so a lost reply neither loses nor doubles anything.
/// </summary>
internal static class Once
{
    private const int LongestId = 64;

    // A game waits for few answers at a time. Of nobody are more kept, or whoever asks without end would fill the disk.
    private const int Kept = 1000;

    /// <summary>The act's own id; null where the game gives none.</summary>
    public static string? Id(Form form) => form.Find("once_id") is not { Length: > 0 } id ? null : id.Length <= LongestId ? id : throw Form.Bad("once_id");

    /// <summary>What the operation returns, or a reply that is written already.</summary>
    public static object Answer(Turn turn, Operation operation, Form form)
    {
        if (!operation.Once || Id(form) is not { } id) return operation.Work(turn, form);
        if (turn.Value<string>("SELECT reply FROM once WHERE player_id = $1 AND id = $2", turn.Me, id) is { } known)
        {
            return new Reply(0, Encoding.UTF8.GetBytes(known));
        }

        var reply = Reply.Of(operation.Work(turn, form));
        if (reply.Status != 0) return reply;
        turn.Run("INSERT INTO once VALUES ($1, $2, $3, $now)", turn.Me, id, Encoding.UTF8.GetString(reply.Data));
        turn.Run(
            """
            DELETE FROM once WHERE player_id = $1
              AND rowid <= (SELECT rowid FROM once WHERE player_id = $1 ORDER BY rowid DESC LIMIT 1 OFFSET $2)
            """, turn.Me, Kept);
        return reply;
    }
}
