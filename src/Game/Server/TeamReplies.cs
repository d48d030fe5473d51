using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>A team with its members.</summary>
public class APITeamGetInfoResult : APIResultBase
{
    /// <summary>Null when there is no such team.</summary>
    public TeamData? teamDatas { get; private set; }

    public List<MemberData> memberDatas { get; private set; } = [];

    /// <summary>The question that has founded the team; empty for simulated cooks' teams, and for those of before 31 December 2026.</summary>
    public string once_id { get; private set; } = "";

    // Team and members are texts that hold JSON.
    protected override void Read()
    {
        if (Get<Team>() is not { } team) return;
        teamDatas = Inner<TeamData>(team.team_info) is { id: > 0 } found ? found : null;
        memberDatas = Inner<List<MemberData>>(team.mem) ?? [];
        once_id = team.once_id;
    }

    private static T? Inner<T>(string text) where T : class => text is "" or "{}" or "[]" ? null : JsonSerializer.Deserialize<T>(text, Json);

    private sealed record Team(string team_info = "", string mem = "", string once_id = "");
}

public sealed class APITeamMeResult : APITeamGetInfoResult;

public sealed class APITeamListResult : APIResultBase
{
    public List<TeamData> teamDatas { get; private set; } = [];

    protected override void Read() => teamDatas = Get<List<TeamData>>() ?? [];
}

public sealed class APITeamInfoGetListResult : APIResultBase
{
    public Dictionary<int, TeamData> teamDatas { get; private set; } = [];

    protected override void Read() => teamDatas = GetById<TeamData>();
}

/// <param name="avatar_id">The badge, see <see cref="TeamBadge"/>.</param>
/// <param name="type">0 open to everybody, 1 only on request.</param>
/// <param name="member">How many there are.</param>
/// <param name="total_help_boost">Boosters that its members gave each other this week.</param>
/// <param name="join_status">What the player is to it: -1 nothing, 0 a member, 1 waiting to be let in.</param>
/// <param name="require_star">Stars that one needs to join.</param>
public sealed record TeamData(
    int id = 0, string name = "", int avatar_id = 0, string avatar_url = "", int type = 0, string description = "",
    int member = 0, int request = 0, int score = 0,
    int owner_id = 0, string owner_name = "", int owner_avatar_id = 0, string owner_avatar_url = "",
    int total_help_boost = 0, int total_help_heart = 0, int join_status = -1, int require_star = 0)
{
    public bool IsPrivate => type != 0;

    /// <summary>Who may join, in a word.</summary>
    public string Access => Texts.Of(IsPrivate ? "TEAM_TYPE_PRIVATE" : "TEAM_TYPE_PUBLIC");

    /// <summary>"24/30".</summary>
    public string Places => $"{member}/{Table.CreateTeam.Value.Member}";
}

/// <summary>A player as teams and rankings show him.</summary>
/// <param name="leader">1 for the owner of the team.</param>
/// <param name="boost_point">Boosters given this week.</param>
/// <param name="heart_point">Lives given this week.</param>
public sealed record MemberData(
    int id = 0, string name = "", int star = 0, int avatar_id = 0, string avatar_url = "", int leader = 0,
    int boost_point = 0, int heart_point = 0, int score = 0, int team_id = 0, int avatar_frame = 0, string username = "", int rank = 0);
