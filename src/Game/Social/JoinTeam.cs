namespace Zestova.Game.Social;

/// <summary>The tab with teams that have room, and the way to all others.</summary>
public sealed class JoinTeam : Node
{
    public JoinTeam() : base("JoinTeam")
    {
        var list = new TeamList(UISocialHandle.PageWidth, 420, "Social/NoOffers") { Y = -41 };
        Children.Add(
        [
            new TextButton(
                Texts.Of("Social/Search"), "blue", UISocialHandle.PageWidth, 76,
                static () => UISocialHandle.Instance?.Open(new FindTeamController()), "social/search")
            {
                Y = 209,
            },
            list,
        ]);
        APIServerManager.SendPostAPI(new APITeamOfferJoin(), reply =>
        {
            if (reply.IsSucessRequest()) list.Show(reply.teamDatas.Select(team => new ItemTeamJoin(team, list.RowWidth)));
        }, owner: this, waiting: true, retry: true);
    }
}
