namespace Zestova.GameServer.Records;

/// <summary>Clears what nobody needs any more: at the start, and on the first moment of a day.</summary>
internal static class Tidying
{
    private const int MessagesPerTeam = 200, TournamentsKept = 6;

    public static bool Run(Turn turn)
    {
        turn.Run("DELETE FROM mail WHERE expires_at < $now - $1", 7 * Times.Day);
        turn.Run("DELETE FROM message WHERE type <> 5 AND at < $now - $1", 14 * Times.Day);
        turn.Run(
            """
            DELETE FROM message WHERE type <> 5 AND id IN (
              SELECT id FROM (SELECT id, row_number() OVER (PARTITION BY team_id ORDER BY id DESC) AS place FROM message) WHERE place > $1)
            """, MessagesPerTeam);
        var oldest = (EventDates.Tournament(turn.Now)?.Id ?? 0) - TournamentsKept;
        turn.Run("DELETE FROM score WHERE event_id < $1", oldest);
        turn.Run("DELETE FROM board WHERE event_id < $1", oldest);
        turn.Run("DELETE FROM once WHERE at < $now - $1", 7 * Times.Day);
        turn.Run("DELETE FROM social_request WHERE at < $now - $1", SocialNetwork.RequestsLast);

        // The clock was far ahead and has been set right: teams must not stand still until it gets there again.
        turn.Run("DELETE FROM message WHERE type <> 5 AND at > $now + $1", 2 * Times.Day);
        turn.Run("UPDATE team SET lived_to = $now WHERE lived_to > $now + $1", 2 * Times.Day);
        return true;
    }
}
