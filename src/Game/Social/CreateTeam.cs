namespace Zestova.Game.Social;

/// <summary>The tab where a player founds a team.</summary>
public sealed class CreateTeam : Node
{
    private const int ShortestName = 3;

    private readonly TeamForm form;
    private readonly TextButton create;

    public CreateTeam() : base("CreateTeam")
    {
        form = new TeamForm(new TeamData(avatar_id: TeamBadge.Usual, require_star: 1), CheckInputTeamName);
        create = new TextButton(Texts.Of("Social/Create"), "green", 642, 104, OnCreateTeam) { Y = -189 };
        var price = new Row
        {
            Gap = 8,
            Children =
            {
                new Picture("ui/icons/gem").Within(54, 54),
                new Label($"{Table.CreateTeam.Value.GemCreate}", Looks.Number with { Size = 38 }),
            },
        };
        create.Label.Parent!.Children.Add(price);
        Children.Add([form, create]);
        CheckInputTeamName();
    }

    /// <summary>The term that says why a name is too short; null when it isn't.</summary>
    public static string? Fault(string name) => name.Length switch
    {
        0 => "Social/TipText_team_create_name_empty",
        < ShortestName => "Social/TipText_team_create_name_invalid",
        _ => null,
    };

    // The button can be tapped all the same: then it says what is missing.
    private void CheckInputTeamName() => create.IsPale = Fault(form.TeamName) is not null;

    private void OnCreateTeam()
    {
        if (StoreDoor.IgnoresTap()) return;
        if (Fault(form.TeamName) is not null)
        {
            UIController.Instance.InitPopupError();
            return;
        }
        var price = Table.CreateTeam.Value.GemCreate;
        if (StoreDoor.LacksGems(price)) return;
        APIServerManager.SendPostAPI(new APICreateTeam(form.Team, price), reply =>
        {
            // The screen follows into the new team, or into the one that the player has already.
            SocialDataManager.Instance?.LoadTeamDatas(() =>
            {
                if (IsDestroyed || reply.IsSucessRequest()) return;
                if (reply.status == "2") TipText.Create("Social/TipText_name_team_invalid", create);
                else TipText.CreateSocialError("Social/UNEXPECTED_ERROR_MSG", create);
            });
        }, waiting: true, retry: true);
    }
}
