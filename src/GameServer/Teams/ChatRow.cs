namespace Zestova.GameServer.Teams;

/// <summary>Kinds of chat rows, by the numbers that the game knows.</summary>
internal enum RowType
{
    /// <summary>A text or a sticker.</summary>
    Talk = -1,
    AsksForLives = 0,
    AsksForBooster = 1,

    /// <summary>For the owner's eyes only.</summary>
    AsksToJoin = 5,
    Joined = 6,
    Left = 7,
}

/// <summary>One row of a team's chat, as the game shows it.</summary>
internal sealed record MessageData(
    string Msg, int UserId, string Fullname, int AvatarId, string AvatarUrl, int AvatarFrame,
    int RequestId, int ObjectType, int RequestType, int RequestNumber, int AcceptedNumber,
    string TimeRequest, string TimeExpired, string AcceptedUsers, int StickerId, int StickerCate, string? OnceId = null);

/// <summary>Writes and reads the rows of a chat and tells the team of them.</summary>
internal static class ChatRow
{
    /// <summary>What the team hears of a text or a sticker.</summary>
    public const string Talk = "team_chat_send_message_result";

    private const long OpenFor = Times.Day;

    private const int Shown = 50;

    private const string Select =
        """
        SELECT message.text, message.player_id, player.name, player.avatar_id, player.avatar_url, player.avatar_frame, message.id, message.boost, message.type,
          message.at, message.expires_at, message.helpers, json_array_length(message.helpers), message.sticker_id, message.sticker_cate, message.once_id
        FROM message JOIN player ON player.id = message.player_id

        """;

    public static MessageData? Find(Turn turn, int id) => turn.Row(Select + "WHERE message.id = $1", Read, id);

    /// <summary>A request that isn't there any more, with the reason.</summary>
    public static MessageData Gone(int id, RowType type, string reason) =>
        new(reason, 0, "", 1, "", 1, id, 0, (int)type, Helping.Needed(type), 0, "", "", "[]", 0, 0);

    /// <summary>The last rows and every open request, oldest first.</summary>
    public static List<MessageData> Current(Turn turn, int team, bool isOwner) => turn.Rows(
        Select +
        """
        WHERE message.team_id = $1 AND (message.type <> 5 OR $2)
          AND (message.type IN (0, 1, 5) OR message.id IN (SELECT id FROM message WHERE team_id = $1 ORDER BY id DESC LIMIT $3))
        ORDER BY message.id
        """, Read, team, isOwner, Shown);

    public static int Write(
        Turn turn, int team, int player, RowType type, long at,
        string text = "", int sticker = 0, int category = 0, int booster = 0, string onceId = "")
    {
        text = type switch
        {
            RowType.AsksToJoin => "would like to join",
            RowType.Joined => "has joined",
            RowType.Left => "has left",
            _ => text,
        };
        long? expires = type is RowType.AsksForLives or RowType.AsksForBooster ? at + OpenFor : null;
        var id = turn.Value<int>(
            "INSERT INTO message(team_id, player_id, type, text, sticker_id, sticker_cate, boost, at, expires_at, once_id) "
            + "VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10) RETURNING id",
            team, player, (int)type, text, sticker, category, booster, at, expires, onceId);
        turn.Run("UPDATE team SET lived_to = max(lived_to, $1) WHERE id = $2", at, team);
        Tell(turn, team, id);
        return id;
    }

    /// <summary>A row is new, or somebody has helped.</summary>
    public static void Tell(Turn turn, int team, int id)
    {
        var row = Find(turn, id)!;
        var name = row.RequestType == (int)RowType.Talk ? Talk : "team_has_request_change_result";
        if (row.RequestType == (int)RowType.AsksToJoin) turn.Tell([Membership.OwnerOf(turn, team)], name, row);
        else TellTeam(turn, team, name, row);
    }

    /// <summary>Takes a player's open requests out of the chat.</summary>
    public static void Remove(Turn turn, int team, int player, RowType first, RowType last) => Removed(
        turn, team, first,
        turn.Rows(
            "DELETE FROM message WHERE team_id = $1 AND player_id = $2 AND type BETWEEN $3 AND $4 RETURNING id",
            Id, team, player, (int)first, (int)last));

    /// <summary>Ends the requests whose time is over.</summary>
    public static void RemoveExpired(Turn turn, int team) => Removed(
        turn, team, RowType.AsksForLives,
        turn.Rows("DELETE FROM message WHERE team_id = $1 AND expires_at <= $now RETURNING id", Id, team));

    public static void TellTeam(Turn turn, int team, string name, object data) =>
        turn.Tell(turn.Rows("SELECT id FROM player WHERE team_id = $1 AND simulated = 0", Id, team), name, data);

    private static void Removed(Turn turn, int team, RowType type, List<int> ids)
    {
        if (ids.Count == 0) return;
        if (type == RowType.AsksToJoin) turn.Tell([Membership.OwnerOf(turn, team)], "team_has_request_remove_result", ids);
        else TellTeam(turn, team, "team_has_request_remove_result", ids);
    }

    private static int Id(SqliteDataReader row) => row.GetInt32(0);

    private static MessageData Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetInt32(1), row.GetString(2), row.GetInt32(3), row.GetString(4), row.GetInt32(5), row.GetInt32(6),
        ObjectType: row.GetInt32(7), RequestType: row.GetInt32(8), RequestNumber: Helping.Needed((RowType)row.GetInt32(8)),
        AcceptedNumber: row.GetInt32(12), Times.Text(row.GetInt64(9)), row.IsDBNull(10) ? "" : Times.Text(row.GetInt64(10)),
        AcceptedUsers: row.GetString(11), StickerId: row.GetInt32(13), StickerCate: row.GetInt32(14),
        OnceId: row.GetString(15) is { Length: > 0 } once ? once : null);
}
