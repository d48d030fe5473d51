namespace Zestova.GameServer.Simulated;

/// <summary>What simulated members do in their team.</summary>
internal static class TeamLife
{
    public static void CatchUp(Turn turn, int team)
    {
        ChatRow.RemoveExpired(turn, team);
    }
}
