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

        // All players were last seen later than now: the clock is wrong today, and the times in the records are right.
        if (turn.Value<int>("SELECT count(*) FROM player WHERE seen_at <= $now") == 0) return;
        // What lies more than two days ahead was written while the clock was wrong. Until then teams would stand still, and requests for lives stay open.
        turn.Run("DELETE FROM message WHERE type IN (0, 1) AND at > $now + $1", 2 * Times.Day);
        turn.Run("UPDATE team SET lived_to = $now, made_at = min(made_at, $now) WHERE lived_to > $now + $1", 2 * Times.Day);
        // The clock may have been days behind: what is written already isn't lived again.
        turn.Run("UPDATE team SET lived_to = max(lived_to, coalesce((SELECT max(at) FROM message WHERE team_id = team.id AND at <= $now), 0))");
    }

    // The newest rows of each player stay, however old they seem: perhaps only the clock is wrong today, and they would be lost.
    private static void Clear(Turn turn, string table, string owner, string time, int age, int kept) => turn.Run(
        $"""
        DELETE FROM {table} WHERE {time} < $now - $1 AND rowid NOT IN (
          SELECT row FROM (SELECT rowid AS row, row_number() OVER (PARTITION BY {owner} ORDER BY rowid DESC) AS place FROM {table}) WHERE place <= $2)
        """, age, kept);
}
