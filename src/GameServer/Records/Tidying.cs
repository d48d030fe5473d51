namespace Zestova.GameServer.Records;

/// <summary>Clears what nobody needs any more: at the start, and on the first moment of a day.</summary>
internal static class Tidying
{
    private const int MessagesPerTeam = 200, TournamentsKept = 6, NewestKept = 50;

    public static bool Run(Turn turn)
    {
        Clear(turn, "mail", "expires_at", 7 * Times.Day, NewestKept);
        turn.Run("DELETE FROM message WHERE type <> 5 AND at < $now - $1", 14 * Times.Day);
        turn.Run(
            """
            DELETE FROM message WHERE type <> 5 AND id IN (
              SELECT id FROM (SELECT id, row_number() OVER (PARTITION BY team_id ORDER BY id DESC) AS place FROM message) WHERE place > $1)
            """, MessagesPerTeam);
        Clear(turn, "score", "at", TournamentsKept * Times.Week, TournamentsKept);
        turn.Run("DELETE FROM board WHERE event_id NOT IN (SELECT event_id FROM score)");
        Clear(turn, "once", "at", 7 * Times.Day, NewestKept);
        turn.Run("DELETE FROM social_request WHERE at < $now - $1", SocialNetwork.RequestsLast);

        // The clock was far ahead and has been set right: teams must not stand still until it gets there again.
        turn.Run("DELETE FROM message WHERE type <> 5 AND at > $now + $1", 2 * Times.Day);
        turn.Run("UPDATE team SET lived_to = $now WHERE lived_to > $now + $1", 2 * Times.Day);
        return true;
    }

    // The newest of each player stay, however old they seem: the clock may only be wrong today, and what is in them would be lost.
    private static void Clear(Turn turn, string table, string time, int age, int kept) => turn.Run(
        $"""
        DELETE FROM {table} WHERE {time} < $now - $1 AND rowid NOT IN (
          SELECT row FROM (SELECT rowid AS row, row_number() OVER (PARTITION BY player_id ORDER BY rowid DESC) AS place FROM {table}) WHERE place <= $2)
        """, age, kept);
}
