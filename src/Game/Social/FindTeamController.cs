namespace Zestova.Game.Social;

/// <summary>The panel that finds teams by their name.</summary>
public sealed class FindTeamController : Node
{
    private readonly TextField input = new(680, 64, Texts.Of("Social/SearchHint")) { MaxLength = 12 };
    private readonly TextButton search;
    private readonly TeamList found = new(912, 436) { Y = -82 };

    public FindTeamController() : base("FindTeam")
    {
        search = new TextButton(Texts.Of("Social/Search"), "green", 220, 74, OnSearchClick) { Position = new Vector2(346, 200), IsPale = true };
        input.Position = new Vector2(-116, 200);
        input.Submitted = _ => OnSearchClick();
        input.Changed = text => search.IsPale = text.Trim().Length == 0;
        Children.Add(new Panel(1000, 640, Texts.Of("Social/Search"), static () => UISocialHandle.Instance?.Back())
        {
            Y = -30, Children = { input, search, found },
        });
    }

    protected override void OnShown()
    {
        if (input.Text.Length == 0) input.Focus();
    }

    private void OnSearchClick()
    {
        if (input.Text.Trim() is not { Length: > 0 } name)
        {
            TipText.Create("Social/enter_name_search", search);
            return;
        }
        found.Clear();
        input.Finish();
        APIServerManager.SendPostAPI(new APITeamSearch(name), reply =>
        {
            if (reply.teamDatas.Count == 0) TipText.Create("Social/find_team_null", search);
            else found.Show(reply.teamDatas.Select(team => new ItemTeamJoin(team, found.RowWidth)));
        }, owner: this, waiting: true, retry: true);
    }
}
