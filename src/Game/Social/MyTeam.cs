namespace Zestova.Game.Social;

/// <summary>The tab with the player's team: who is in it, and how much they help.</summary>
public sealed class MyTeam : Node
{
    public MyTeam() : base("MyTeam")
    {
        var header = new Node("Header") { Y = 207 };
        var list = new TeamList(UISocialHandle.PageWidth, 410) { Y = -43 };
        Children.Add([header, list]);
        if (DataLoginUtils.SyncTeamId == 0) return;
        APIServerManager.SendPostAPI(new APITeamGetInfo(DataLoginUtils.SyncTeamId), reply =>
        {
            if (!reply.IsSucessRequest() || reply.teamDatas is not { } team) return;
            header.Children.Add(new Header(team));
            list.Show(reply.memberDatas.Select((member, i) => new ItemMember(i + 1, member, list.RowWidth)));
        }, owner: this, waiting: true, retry: true);
    }

    private sealed class Header : ListRow
    {
        public Header(TeamData team) : base(UISocialHandle.PageWidth, 80, () => UISocialHandle.Instance?.Open(new AboutOwnTeam(team)))
        {
            Add(new ItemBadgeController(team.avatar_id, 66), 66);
            AddArrow();
            AddCount("social/members", team.Places, 124);
            AddName(team.name, 29);
        }
    }
}
