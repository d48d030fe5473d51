namespace Zestova.Game.Social;

/// <summary>The panel about a team: its members, and the button to join.</summary>
public sealed class AboutTeam : Node
{
    private readonly TeamData team;
    private readonly TextButton join, cancel;

    private AboutTeam(TeamData team, IEnumerable<MemberData> members) : base("AboutTeam")
    {
        this.team = team;
        join = new TextButton(Texts.Of(team.IsPrivate ? "Social/Request" : "Social/Join"), team.IsPrivate ? "blue" : "green", 268, 92, JoinTeam) { Y = -173 };
        cancel = new TextButton(Texts.Of("Social/CancelRequest"), "red", 268, 92, CanceTeam) { Y = -173 };
        var list = new TeamList(574, 340) { Y = -60 };
        list.Show(members.Select((member, i) => new ItemMember(i + 1, member, list.RowWidth)));
        Children.Add(new Panel(1000, 600, team.name, Leave)
        {
            Y = -26,
            Children =
            {
                new Picture("ui/card", 300, 478)
                {
                    Position = new Vector2(-308, -13),
                    Children =
                    {
                        new ItemBadgeController(team.avatar_id, 200) { Y = 111 },
                        new Column
                        {
                            Gap = 8, Y = -51,
                            Children =
                            {
                                new Label(team.Access, Looks.Body, 260, 34),
                                new Row
                                {
                                    Gap = 8,
                                    Children =
                                    {
                                        new Picture("ui/icons/star").Within(38, 38),
                                        new Label($"{team.require_star}", Looks.Body with { Size = 26 }),
                                    },
                                },
                            },
                        },
                        join, cancel,
                    },
                },
                new Picture("ui/card", 602, 478)
                {
                    Position = new Vector2(158, -13),
                    Children =
                    {
                        new Row
                        {
                            Gap = 8, Y = 175,
                            Children =
                            {
                                Fact("social/score", NumberText.Of(team.score), "Social/Score"),
                                Fact("social/members", team.Places, "Social/Members"),
                                Fact("social/help", NumberText.Of(team.total_help_boost + team.total_help_heart), "Social/Help"),
                            },
                        },
                        list,
                    },
                },
            },
        });
        StateButton();
    }

    private static TeamData? Own => SocialDataManager.GetMyTeamData();

    /// <summary>Asks for a team and shows it.</summary>
    public static void Open(int id) => Open(id, static (team, members) => new AboutTeam(team, members));

    /// <summary>Shows the player's own team, with the ways to change and to leave it.</summary>
    public static void OpenOwn() => Open(DataLoginUtils.SyncTeamId, static (team, _) => new AboutOwnTeam(team));

    private static void Open(int id, Func<TeamData, List<MemberData>, Node> panel) => APIServerManager.SendPostAPI(new APITeamGetInfo(id), reply =>
    {
        if (reply.teamDatas is not { } team) TipText.Create("Social/find_team_null");
        else UISocialHandle.Instance?.Open(panel(team, reply.memberDatas));
    }, owner: UISocialHandle.Instance, waiting: true, retry: true);

    private static void Leave() => UISocialHandle.Instance?.Back();

    private static Picture Fact(string icon, string value, string term) => new("ui/row", 186, 100)
    {
        Children =
        {
            new Row
            {
                Gap = 6, Y = 18,
                Children = { new Picture(icon).Within(46, 46), new Label(value, Looks.Number with { Size = 25 }, 106, 40) { Hugs = true } },
            },
            new Label(Texts.Of(term), Looks.Small with { Size = 19 }, 164, 28) { Y = -23 },
        },
    };

    /// <summary>Offers to join, or to take back the wish; neither to whoever is a member.</summary>
    public void StateButton()
    {
        cancel.IsActive = Own is { join_status: 1 } asked && asked.id == team.id;
        join.IsActive = !cancel.IsActive && team.id != DataLoginUtils.SyncTeamId;
    }

    private void JoinTeam()
    {
        if (UINoInternetHandle.Stops()) return;
        if (DataManager.m_DataCurrency.TotalStars < team.require_star) TipText.Create("Social/TipText_dont_have_star", join);
        else if (team.member >= Table.CreateTeam.Value.Member) TipText.Create("this_team_is_full_msg", join);
        else if (Own is not { id: > 0, join_status: 0 }) CallAPIJoinTeam(team);
        else if (!team.IsPrivate) Question.Open("Social/ChangeTitle", "Social/ChangeContent", "Social/Join", LeaveAndJoinTeam);
        else Question.Open("Social/ChangeTitle", "Social/ChangeAndAsk", "Social/Request", LeaveAndJoinTeam);
    }

    // Where the team is open the screen follows into it; otherwise its owner has to answer. A no may only mean that a lost answer was a yes.
    private static void CallAPIJoinTeam(TeamData team, Action? joinedOrAsked = null)
    {
        // Whoever didn't want to wait until he was out of his old team may be cooking by now.
        var isHere = UISocialHandle.Instance is not null;
        APIServerManager.SendPostAPI(new APITeamJoin(team.id), _ => SocialDataManager.Instance?.LoadTeamDatas(() =>
        {
            if (Own?.id == team.id) joinedOrAsked?.Invoke();
            else TipText.CreateSocialError("Social/NotNow");
        }), waiting: isHere, retry: isHere);
    }

    // Out of the old team the screen closes this panel: whoever has to wait for an answer gets it back.
    private void LeaveAndJoinTeam() => AboutOwnTeam.LeaveTeam(() => CallAPIJoinTeam(team, () =>
    {
        if (Own is { join_status: 1 } && UISocialHandle.Instance is not null) Open(team.id);
    }));

    // Perhaps its owner was faster.
    private void CanceTeam() => APIServerManager.SendPostAPI(new APITeamCancel(team.id), static reply =>
    {
        if (reply.IsSucessRequest()) SocialDataManager.Instance?.ResetData();
        SocialDataManager.Instance?.LoadTeamDatas();
    }, waiting: true, retry: true);
}
