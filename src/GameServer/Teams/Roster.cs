namespace Zestova.GameServer.Teams;

/// <summary>A team as the asker sees it: JoinStatus is 0 for a member, 1 for whoever waits to become one, -1 for others.</summary>
internal sealed record TeamData(
    int Id, string Name, int AvatarId, string AvatarUrl, int Type, string Description, int Member, int Request, int Score,
    int OwnerId, string OwnerName, int OwnerAvatarId, string OwnerAvatarUrl, int TotalHelpBoost, int TotalHelpHeart, int JoinStatus, int RequireStar);

internal sealed record MemberData(
    int Id, string Name, int Star, int AvatarId, string AvatarUrl, int Leader, int BoostPoint, int HeartPoint, int Score,
    int TeamId, int AvatarFrame, string Username, int Rank);

/// <summary>Reads teams and their members. A team's members, stars and help are counted here, never stored.</summary>
internal static class Roster
{
    private static string Team { get; } =
        $"""
        SELECT team.id, team.name, team.badge, team.type, team.description, team.require_star, owner.id, owner.name, owner.avatar_id, owner.avatar_url,
          count(*), sum({Shown.Star}), sum({Shown.Boosters}), sum({Shown.Hearts}),
          (SELECT count(*) FROM player AS asker WHERE asker.asked_team_id = team.id),
          CASE team.id WHEN me.team_id THEN 0 WHEN me.asked_team_id THEN 1 ELSE -1 END
        FROM team JOIN player ON player.team_id = team.id JOIN player AS owner ON owner.id = team.owner_id LEFT JOIN player AS me ON me.id = $1

        """;

    private static string Member { get; } =
        $"""
        SELECT player.id, player.name, {Shown.Star} AS stars, player.avatar_id, player.avatar_url, player.id = team.owner_id,
          {Shown.Boosters}, {Shown.Hearts}, player.team_id, player.avatar_frame
        FROM player LEFT JOIN team ON team.id = player.team_id

        """;

    public static TeamData? Find(Turn turn, int team) => turn.Row(Team + "WHERE team.id = $2 GROUP BY team.id", ReadTeam, turn.Me, team);

    public static List<TeamData> Find(Turn turn, List<int> teams) =>
        turn.Rows(Team + "WHERE team.id IN (SELECT value FROM json_each($2)) GROUP BY team.id", ReadTeam, turn.Me, Json.Write(teams));

    /// <summary>With room for one more; those that let everybody in come first, and of them the asker's own country, whose words he reads.</summary>
    public static List<TeamData> WithRoom(Turn turn, int most) => turn.Rows(
        Team + "GROUP BY team.id HAVING count(*) < $2 ORDER BY team.type, team.country = me.country DESC, count(*) DESC, team.id LIMIT $3",
        ReadTeam, turn.Me, turn.Options.TeamSize, most);

    public static List<TeamData> Named(Turn turn, string part, int from, int most) => turn.Rows(
        Team + "WHERE instr(team.name_key, $2) > 0 GROUP BY team.id ORDER BY team.name_key LIMIT $3 OFFSET $4",
        ReadTeam, turn.Me, part.ToUpperInvariant(), most, from);

    /// <summary>By their members' stars; of one country, or of all.</summary>
    public static List<TeamData> Best(Turn turn, string? country, int from, int most) => turn.Rows(
        Team + $"WHERE $2 IS NULL OR team.country = $2 GROUP BY team.id ORDER BY sum({Shown.Star}) DESC, team.id LIMIT $3 OFFSET $4",
        ReadTeam, turn.Me, country, most, from);

    public static List<MemberData> Members(Turn turn, int team) =>
    [
        .. turn.Rows(Member + "WHERE player.team_id = $1 ORDER BY stars DESC, player.id", ReadMember, team)
            .Select(static (member, place) => member with { Rank = place + 1 }),
    ];

    public static List<MemberData> Players(Turn turn, List<int> players) =>
        turn.Rows(Member + "WHERE player.id IN (SELECT value FROM json_each($1))", ReadMember, Json.Write(players));

    private static TeamData ReadTeam(SqliteDataReader row) => new(
        row.GetInt32(0), row.GetString(1), row.GetInt32(2), "", row.GetInt32(3), row.GetString(4),
        Member: row.GetInt32(10), Request: row.GetInt32(14), Score: row.GetInt32(11),
        OwnerId: row.GetInt32(6), OwnerName: row.GetString(7), OwnerAvatarId: row.GetInt32(8), OwnerAvatarUrl: row.GetString(9),
        TotalHelpBoost: row.GetInt32(12), TotalHelpHeart: row.GetInt32(13), JoinStatus: row.GetInt32(15), RequireStar: row.GetInt32(5));

    // A device account's user name is its password, so nobody's is told.
    private static MemberData ReadMember(SqliteDataReader row) => new(
        row.GetInt32(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetString(4),
        Leader: row.IsDBNull(5) ? 0 : row.GetInt32(5), BoostPoint: row.GetInt32(6), HeartPoint: row.GetInt32(7), Score: row.GetInt32(2),
        TeamId: row.IsDBNull(8) ? 0 : row.GetInt32(8), AvatarFrame: row.GetInt32(9), Username: "", Rank: 0);
}
