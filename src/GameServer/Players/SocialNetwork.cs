namespace Zestova.GameServer.Players;

/// <summary>Stands in for a social network: friends are everybody who has signed in here. There is no real one behind it.</summary>
internal static class SocialNetwork
{
    private const int MostFriends = 500, MostRequests = 50;

    public const int RequestsLast = 14 * Times.Day;

    // What lies further ahead than any answer was written by a wrong clock, or is read by one.
    private const int LatestAnswer = Times.Hour;

    // One of the simulated friends needs a life about so often.
    private const int AskEvery = 8 * Times.Hour;

    private enum Draw
    {
        AnswerAfter = 200, AskAt, Asker,
    }

    public static readonly Operation[] Operations =
    [
        new("social_friend_get_list", static (turn, _) => Signed(turn) ? Friends(turn) : throw NotSignedIn()),
        new("friend_add_facebook_friends", CheckFriends),
        new("user_info_get_list_facebook", About),
        new("social_request_send", Send),
        new("social_request_get_list", Requests),
        new("social_request_delete", Delete) { Once = true },
    ];

    /// <summary>Nothing runs for simulated friends: when a player comes back, one may have asked him for a life since he was last seen.</summary>
    public static void CatchUp(Turn turn, int player)
    {
        var friends = turn.Rows("SELECT id FROM player WHERE simulated = 1 AND social_id IS NOT NULL ORDER BY id", static row => row.GetInt32(0));
        if (friends.Count == 0 || turn.Value<string>("SELECT social_id FROM player WHERE id = $1", player) is null) return;
        var slot = turn.Now / AskEvery;
        var at = AskedAt(slot) <= turn.Now ? AskedAt(slot) : AskedAt(slot - 1);
        if (at > turn.Value<long>("SELECT seen_at FROM player WHERE id = $1", player))
        {
            Add(turn, "ask_lives", friends[turn.Dice.Between(0, friends.Count, (int)Draw.Asker, player, at)], player, at);
        }

        long AskedAt(long slot) => (slot * AskEvery) + turn.Dice.Between(0, AskEvery, (int)Draw.AskAt, player, slot);
    }

    private static bool Signed(Turn turn) => turn.Value<string>("SELECT social_id FROM player WHERE id = $1", turn.Me) is not null;

    private static Refusal NotSignedIn() => new(Why.NotNow, "not signed in");

    private static object Friends(Turn turn) => turn.Rows("SELECT social_id, name FROM player WHERE social_id IS NOT NULL AND id <> $1 ORDER BY id LIMIT $2",
        static row => new { Id = row.GetString(0), Name = row.GetString(1) }, turn.Me, MostFriends);

    // The next operation brings the same list again, so it needn't be kept.
    private static object CheckFriends(Turn turn, Form form)
    {
        _ = Ids(form, "friend_fb_ids");
        return Json.Empty;
    }

    private static object About(Turn turn, Form form)
    {
        var ids = Ids(form, "user_ids");
        if (!Signed(turn)) return Json.Empty;
        var friends = turn.Rows(
            $"SELECT player.id, name, {Shown.Star}, level, team_id, social_id, avatar_id, avatar_url, simulated "
            + "FROM player WHERE social_id IN (SELECT value FROM json_each($1))",
            static row => new
            {
                Id = row.GetInt32(0),
                Name = row.GetString(1),
                Star = row.GetInt32(2),
                Level = row.GetInt32(8) == 0 ? row.GetString(3) : $"{Math.Max(1, row.GetInt32(2) / 3)}",
                TeamId = row.IsDBNull(4) ? 0 : row.GetInt32(4),
                Username = row.GetString(5),
                AvatarId = row.GetInt32(6),
                AvatarUrl = row.GetString(7),
                LoginType = 1,
            }, Json.Write(ids));
        return Json.Keyed(friends, static friend => friend.Id);
    }

    private static object Send(Turn turn, Form form)
    {
        if (!Signed(turn)) throw NotSignedIn();
        var type = form.Text("type");
        if (type is not ("ask_lives" or "send_lives")) throw Form.Bad("type");
        var to = turn.Rows("SELECT id, social_id FROM player WHERE social_id IN (SELECT value FROM json_each($1)) AND id <> $2",
            static row => (Player: row.GetInt32(0), SocialId: row.GetString(1)), Json.Write(Ids(form, "to").Take(MostRequests).ToList()), turn.Me);
        foreach (var (player, _) in to)
        {
            if (player > Accounts.LastSimulated)
            {
                Add(turn, type, turn.Me, player, turn.Now);
            }
            // Simulated friends send a life when they are asked for one, some minutes later.
            else if (type == "ask_lives")
            {
                Add(
                    turn, "send_lives", player, turn.Me,
                    turn.Now + turn.Dice.Between(Times.Minute, LatestAnswer, (int)Draw.AnswerAfter, player, turn.Now));
            }
        }
        return new { To = string.Join(',', to.Select(static friend => friend.SocialId)) };
    }

    // One of a kind is open from one player to another. One that nobody sees any more makes room.
    private static void Add(Turn turn, string type, int from, int to, long at) => turn.Run(
        """
        INSERT INTO social_request(type, from_id, to_id, at) VALUES ($1, $2, $3, $4)
        ON CONFLICT DO UPDATE SET at = excluded.at WHERE at <= $now - $5
        """, type, from, to, at, RequestsLast);

    private static object Requests(Turn turn, Form form) => Signed(turn)
        ? turn.Rows(
            """
            SELECT social_request.id, type, social_id, name FROM social_request JOIN player ON player.id = from_id
            WHERE to_id = $1 AND at > $now - $2 AND at NOT BETWEEN $now + 1 AND $now + $3 ORDER BY at LIMIT $4
            """,
            static row => new
            {
                Id = $"{row.GetInt32(0)}",
                Data = $$"""{"type":"{{row.GetString(1)}}","userId":""}""",
                From = new { Id = row.GetString(2), Name = row.GetString(3) },
            }, turn.Me, RequestsLast, LatestAnswer, MostRequests)
        : throw NotSignedIn();

    private static object Delete(Turn turn, Form form)
    {
        if (!Signed(turn)) throw NotSignedIn();
        return turn.Run("DELETE FROM social_request WHERE id = $1 AND to_id = $2", form.Number("request_id"), turn.Me) == 1
            ? new { Success = true } : throw new Refusal(Why.NoSuchThing, "no such request");
    }

    private static List<string> Ids(Form form, string name) =>
        [.. form.List(name, MostFriends).Select(id => id.ValueKind == JsonValueKind.String ? id.GetString()! : throw Form.Bad(name))];
}
