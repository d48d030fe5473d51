namespace Zestova.GameServer.Records;

/// <summary>Clears what nobody needs any more: at the start, and on the first moment of a day.</summary>
internal static class Tidying
{
    private const int MessagesPerTeam = 200, TournamentsKept = 6, NewestKept = 50;

    public static void Run(Turn turn)
    {
        Clear(turn, "mail", "player_id", "expires_at", 7 * Times.Day, NewestKept);
        turn.Run(
            """
            DELETE FROM message WHERE type <> 5 AND id IN (
              SELECT id FROM (SELECT id, at, row_number() OVER (PARTITION BY team_id ORDER BY id DESC) AS place FROM message)
              WHERE place > $1 OR (place > $2 AND at < $now - $3))
            """, MessagesPerTeam, NewestKept, 14 * Times.Day);
        Clear(turn, "score", "player_id", "at", TournamentsKept * Times.Week, TournamentsKept);
        turn.Run("DELETE FROM board WHERE event_id NOT IN (SELECT event_id FROM score)");
        Clear(turn, "once", "player_id", "at", 7 * Times.Day, NewestKept);
        Clear(turn, "social_request", "to_id", "at", SocialNetwork.RequestsLast, NewestKept);

        // Nobody has ever been seen so early: the clock is wrong today, and right is what stands in the records.
        if (turn.Value<int>("SELECT count(*) FROM player WHERE seen_at <= $now") == 0) return;
        // It was far ahead and has been set right: teams must not stand still until it gets there again, nor be asked for lives until then.
        turn.Run("DELETE FROM message WHERE type IN (0, 1) AND at > $now + $1", 2 * Times.Day);
        turn.Run("UPDATE team SET lived_to = $now, made_at = min(made_at, $now) WHERE lived_to > $now + $1", 2 * Times.Day);
    }

    // The newest of each player or team stay, however old they seem: the clock may only be wrong today, and what is in them would be lost.
    private static void Clear(Turn turn, string table, string owner, string time, int age, int kept) => turn.Run(
        $"""
        DELETE FROM {table} WHERE {time} < $now - $1 AND rowid NOT IN (
          SELECT row FROM (SELECT rowid AS row, row_number() OVER (PARTITION BY {owner} ORDER BY rowid DESC) AS place FROM {table}) WHERE place <= $2)
        """, age, kept);
}
