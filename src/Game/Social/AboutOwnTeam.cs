namespace Zestova.Game.Social;

/// <summary>The panel about the player's own team, with the ways to change and to leave it.</summary>
public sealed class AboutOwnTeam : Node
{
    private const float RowWidth = 490;

    public AboutOwnTeam(TeamData team) : base("AboutOwnTeam")
    {
        var isOwner = team.owner_id == DataLoginUtils.SyncUserId;
        var facts = new Column
        {
            Gap = 6,
            Children =
            {
                Fact("social/team", "Social/TeamType", team.Access),
                Fact("social/score", "Social/Score", NumberText.Of(team.score)),
                Fact("social/members", "Social/Members", team.Places),
                Fact("social/help", "Social/Help", NumberText.Of(team.total_help_boost + team.total_help_heart)),
                Fact("ui/icons/star", "Social/RequiredStars", $"{team.require_star}"),
            },
        };
        if (isOwner) facts.Children.Add(new TextButton(Texts.Of("Social/Edit"), "blue", RowWidth, 76, () => Edit(team), "social/edit"));
        Children.Add(new Panel(1000, 600, team.name, static () => UISocialHandle.Instance?.Back())
        {
            Y = -26,
            Children =
            {
                new Picture("ui/card", 380, 478)
                {
                    Position = new Vector2(-268, -13),
                    Children =
                    {
                        new ItemBadgeController(team.avatar_id, 212) { Y = 111 },
                        new Label(team.description, Looks.Body with { Size = 22 }, 330, 96) { Y = -62 },
                        new TextButton(Texts.Of("Social/Leave"), "red", 344, 92, () => AskToLeave(team), "ui/leave") { Y = -173 },
                    },
                },
                new Picture("ui/card", 522, 478) { Position = new Vector2(197, -13), Children = { facts } },
            },
        });
    }

    /// <summary>Leaves the player's team; the screen follows by itself.</summary>
    /// <param name="left">Called once the player has no team.</param>
    public static void LeaveTeam(Action? left = null) => APIServerManager.SendPostAPI(new APITeamLeave(), reply =>
    {
        // Also after a no: the player was out of it already.
        SocialDataManager.Instance?.LoadTeamDatas(() =>
        {
            if (DataLoginUtils.SyncTeamId == 0) left?.Invoke();
        });
    }, waiting: true, retry: true);

    // Nobody misses whoever is alone in his team.
    private static void AskToLeave(TeamData team) =>
        Question.Open("Social/LeaveTitle", team.member > 1 ? "Social/LeaveContent" : "Social/LoseTeam", "Social/Leave", static () => LeaveTeam());

    private static void Edit(TeamData team)
    {
        UISocialHandle.Instance?.Back();
        UISocialHandle.Instance?.Open(new EditTeamInfo(team));
    }

    private static InfoRow Fact(string icon, string term, string value) =>
        new(icon, Texts.Of(term), RowWidth, 64, new Label(value, Looks.Body with { Size = 25 }, 160, 36) { Align = 1 });
}
