namespace Zestova.Game.Social;

/// <summary>The tab with the best teams, of the world or of the player's country.</summary>
public sealed class RatingController : Node
{
    private readonly TeamList list = new(UISocialHandle.PageWidth, 430) { Y = -36 };
    private readonly Choice choice;

    public RatingController() : base("Rating")
    {
        var cell = new Vector2(437, 62);
        var country = $"Country/{GameSetting.COUNTRY_NAME}";
        choice = new Choice(cell, 2,
        [
            Choice.Word("ui/globe", Texts.Of("Social/World"), cell.X),
            Choice.Word("ui/icons/star", Texts.Of(Texts.Has(country) ? country : "Social/Country"), cell.X),
        ], scope =>
        {
            // The teams that are shown stay.
            if (!UINoInternetHandle.Stops()) Show(scope);
        })
        {
            Y = 217,
        };
        Children.Add([choice, list]);
        Show(0);
    }

    private void Show(int scope)
    {
        choice.Chosen = scope;
        list.Clear();
        APIBase<APITeamListResult> question = scope == 0 ? new APITeamTopGlobal() : new APITeamTopCountry();
        APIServerManager.SendPostAPI(question, reply =>
        {
            if (reply.IsSucessRequest()) list.Show(reply.teamDatas.Select((team, i) => new ItemTeamAbout(i + 1, team, list.RowWidth)));
        }, owner: this, waiting: true, retry: true);
    }
}
