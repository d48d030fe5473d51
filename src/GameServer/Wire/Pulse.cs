namespace Zestova.GameServer.Wire;

/// <summary>What happens by itself, every few seconds: lost connections are noticed, teams with somebody connected live on, old records go.</summary>
internal sealed class Pulse(World world, Sockets sockets)
{
    public static readonly TimeSpan Every = TimeSpan.FromSeconds(5);

    private long day = world.Now / Times.Day;

    public void Beat()
    {
        sockets.Pulse();
        try
        {
            // First, because a clock that was wrong may have set teams back: they would live those days once more.
            if (world.Now / Times.Day is var today && today != day)
            {
                day = today;
                world.Take(Tidying.Run);
            }
            if (sockets.Players is { Count: > 0 } players) world.Take(turn => CatchUp(turn, players));
        }
        // A damaged file may not let itself be set aside, either.
        catch (Exception error) when (error is SqliteException or ObjectDisposedException or InvalidOperationException
            or IOException or UnauthorizedAccessException)
        {
            world.Options.Log?.Invoke($"The world's clock missed a beat: {error.Message}");
        }
    }

    private static void CatchUp(Turn turn, List<int> players)
    {
        var teams = turn.Rows(
            "SELECT DISTINCT coalesce(team_id, asked_team_id) FROM player "
            + "WHERE id IN (SELECT value FROM json_each($1)) AND coalesce(team_id, asked_team_id) > 0",
            static row => row.GetInt32(0), Json.Write(players));
        foreach (var team in teams) TeamLife.CatchUp(turn, team);
    }
}
