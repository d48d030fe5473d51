namespace Zestova.Game.Social;

/// <summary>A team to choose.</summary>
public sealed class ItemTeamJoin : ListRow
{
    public ItemTeamJoin(TeamData team, float width) : base(width, 80, () => AboutTeam.Open(team.id))
    {
        Add(new ItemBadgeController(team.avatar_id, 62), 62);
        AddArrow();
        AddCount("social/members", team.Places, 124);
        AddName(team.name, 27);
    }
}

/// <summary>A team in a ranking.</summary>
public sealed class ItemTeamAbout : ListRow
{
    public ItemTeamAbout(int rank, TeamData team, float width) : base(width, 66, () => AboutTeam.Open(team.id), team.id == DataLoginUtils.SyncTeamId)
    {
        AddRank(rank);
        Add(new ItemBadgeController(team.avatar_id, 52), 52);
        AddCount("social/score", NumberText.Of(team.score), 140);
        AddCount("social/members", team.Places, 124, 22);
        AddName(team.name, 25);
    }
}

/// <summary>A member of a team.</summary>
public sealed class ItemMember : ListRow
{
    public ItemMember(int rank, MemberData member, float width) : base(width, 76, null, member.id == DataLoginUtils.SyncUserId)
    {
        AddRank(rank);
        Add(SocialResouces.GetMemberAvatar(member.id, member.avatar_id, member.avatar_url, member.avatar_frame, 64), 64);
        AddCount("ui/icons/star", NumberText.Of(member.score), 112);
        AddCount("social/help", NumberText.Of(member.boost_point + member.heart_point), 80);
        AddName(member.name);
    }
}
