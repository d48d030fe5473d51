namespace Zestova.Game.Social;

/// <summary>The panel where the owner changes the team.</summary>
public sealed class EditTeamInfo : Node
{
    private readonly TeamForm form;
    private readonly TextButton save;

    public EditTeamInfo(TeamData team) : base("EditTeamInfo")
    {
        form = new TeamForm(team) { Y = -24 };
        save = new TextButton(Texts.Of("OK"), "green", 400, 96, ClickEditTeam) { Y = -216 };
        Children.Add(new Panel(1000, 640, Texts.Of("Social/Edit"), Leave) { Y = -30, Children = { form, save } });
    }

    private static void Leave() => UISocialHandle.Instance?.Back();

    private void ClickEditTeam()
    {
        if (CreateTeam.Fault(form.TeamName) is { } fault)
        {
            TipText.CreateSocialError(fault, save);
            return;
        }
        APIServerManager.SendPostAPI(new APITeamEdit(form.Team), reply =>
        {
            if (reply.IsSucessRequest())
            {
                SocialDataManager.Instance?.LoadTeamDatas();
                Leave();
            }
            else
            {
                TipText.CreateSocialError(reply.status == "2" ? "Social/TipText_name_team_invalid" : "Social/UNEXPECTED_ERROR_MSG", save);
                // He may have left the team on another computer.
                SocialDataManager.Instance?.LoadTeamDatas();
            }
        }, owner: this, waiting: true, retry: true);
    }
}
