namespace Zestova.GameServer.Teams;

/// <summary>Teams and players to look at.</summary>
internal static class TeamLists
{
    private const int Offered = 10, Found = 20, Ranked = 50, LastPage = 1000;

    public static readonly Operation[] Operations =
    [
        new("team_me", Mine),
        new("team_get_info", static (turn, form) => About(turn, form.Number("team_id"))),
        new("team_offer_join", static (turn, _) => Roster.WithRoom(turn, Offered)),
        new("team_search", Search),
        new("team_top_global", static (turn, form) => Roster.Best(turn, null, Page(form) * Ranked, Ranked)),
        new("team_top_country", static (turn, form) => Roster.Best(turn, Countries.Known(form.Text("country")), Page(form) * Ranked, Ranked)),
        new("team_info_get_list", static (turn, form) => Json.Keyed(Roster.Find(turn, form.Ids("team_ids")), static team => team.Id), Asker.Device),
        new("user_info_get_list", static (turn, form) => Json.Keyed(Roster.Players(turn, form.Ids("user_ids")), static player => player.Id)),
    ];

    private static object Mine(Turn turn, Form form)
    {
        var team = Membership.TeamOf(turn);
        if (team != 0) return About(turn, team);
        var asked = Asked();
        if (asked != 0) TeamLife.CatchUp(turn, asked);
        // The owner may just have let him in, or turned him away.
        if (Asked() != asked) return Mine(turn, form);
        if (Roster.Find(turn, asked) is { } waitsFor) return new { TeamInfo = Json.Write(waitsFor), Mem = "[]" };
        // Returned, not thrown: that he was turned away stays written.
        return new Refusal(Why.NotNow, "no team");

        int Asked() => turn.Value<int>("SELECT asked_team_id FROM player WHERE id = $1", turn.Me);
    }

    private static object About(Turn turn, int team)
    {
        TeamLife.CatchUp(turn, team);
        if (Roster.Find(turn, team) is not { } found) throw Membership.NoSuchTeam();
        // The founder's game may have missed the answer to that question.
        return new
        {
            TeamInfo = Json.Write(found),
            Mem = Json.Write(Roster.Members(turn, team)),
            OnceId = turn.Value<string>("SELECT once_id FROM team WHERE id = $1", team),
        };
    }

    private static object Search(Turn turn, Form form)
    {
        var name = Clean.Text(form.Text("name"), Membership.MostOfName);
        return name.Length > 0 ? Roster.Named(turn, name, Page(form) * Found, Found) : throw Form.Bad("name");
    }

    private static int Page(Form form) => form.Number("page", 0, LastPage);
}
