namespace Zestova.Game.Server;

/// <summary>The player's own team and its members; a status other than "0" when there is none.</summary>
public sealed class APITeamMe() : APIBase<APITeamMeResult>("team_me");

public sealed class APITeamGetInfo : APIBase<APITeamGetInfoResult>
{
    public APITeamGetInfo(int team) : base("team_get_info") => AddField("team_id", team);
}

/// <summary>
/// Founds a team. The price is taken when the server says that it has founded it. Without an answer the question isn't sent again by itself: the player has
/// given it up. But the server may have founded the team all the same, or do it yet: if the player turns out to have it, he pays then (<see cref="Settle"/>).
/// </summary>
public sealed class APICreateTeam() : APIOnce<APIResultBase>("team_create")
{
    private static bool isOnItsWay;

    // The account that has founded and paid a team, until the game has loaded which one it is.
    private static string? founder;

    private readonly int price;

    /// <param name="price">In gems.</param>
    public APICreateTeam(TeamData team, int price) : this()
    {
        TeamForm.Add(this, team);
        this.price = price;
        Note = price.ToString();
    }

    /// <summary>The server has told which team the player has now.</summary>
    internal static void Settle(TeamData team)
    {
        var hasTeam = team.join_status == 0;
        // While the question is on its way, a player without a team may still get one. If he has it already, he pays now, and not once more when the answer comes.
        if (isOnItsWay && !hasTeam) return;
        GiveUp();
        if (!hasTeam) return;
        founder = null;
        var founded = Unanswered.Own(Unanswered.GivenUp).FirstOrDefault(kept => Letters(kept.Question.Form["team_name"]) == Letters(team.name)).Question;
        if (founded is not null && team.owner_id == DataLoginUtils.SyncUserId) TakePrice(int.Parse(founded.Note));
        ForgetOthers();
    }

    internal override Wait? Prepare()
    {
        // A player who has a team can't found another one. So this question costs nothing, should its answer get lost.
        if (DataLoginUtils.SyncTeamId > 0 || founder == DataLoginUtils.Account) Note = "0";
        // The question was given up meanwhile. The player tries again after all, so it is noted as a new one.
        if (!IsOpen) Keep();
        isOnItsWay = true;
        return base.Prepare();
    }

    internal override void Missed()
    {
        isOnItsWay = false;
        SocialDataManager.Instance?.LoadTeamDatas();
    }

    internal override void Take(APIResultBase reply)
    {
        isOnItsWay = false;
        base.Take(reply);
    }

    protected override void AskAgain() => SocialDataManager.Instance?.LoadTeamDatas();

    protected override void Pay(APIResultBase reply)
    {
        ForgetOthers();
        // The full price, also where Prepare has noted none: the player may have left his former team before the question reached the server.
        TakePrice(price);
        founder = DataLoginUtils.Account;
    }

    private static void GiveUp()
    {
        foreach (var (key, _) in Unanswered.Own().Where(static kept => kept.Question.Class == nameof(APICreateTeam))) Unanswered.GiveUp(key);
    }

    // Whoever has a team founds no other.
    private static void ForgetOthers()
    {
        GiveUp();
        foreach (var (key, _) in Unanswered.Own(Unanswered.GivenUp)) DataUtils.DeleteKey(key);
    }

    // Some may have been spent since.
    private static void TakePrice(int price) => GameConstan.AddGem("Social", "CreateTeam", "CreateTeam", -Math.Min(price, GameConstan.GetGem()));

    // The server tidies the blanks of a name.
    private static string Letters(string name) => string.Concat(name.Where(static letter => !char.IsWhiteSpace(letter)));
}

public sealed class APITeamEdit : APIBase<APIResultBase>
{
    public APITeamEdit(TeamData team) : base("team_edit")
    {
        TeamForm.Add(this, team);
        AddField("team_id", team.id);
    }
}

/// <summary>Changes where the player stands. Without an answer it may have happened all the same.</summary>
public abstract class APITeamChange(string protocol) : APIBase<APIResultBase>(protocol)
{
    internal override void Missed() => SocialDataManager.Instance?.LoadTeamDatas();
}

/// <summary>Joins an open team at once; asks a private one.</summary>
public sealed class APITeamJoin : APITeamChange
{
    public APITeamJoin(int team) : base("team_join")
    {
        AddField("team_id", team);
        AddField("confirmed", 1);
    }
}

public sealed class APITeamLeave : APITeamChange
{
    public APITeamLeave() : base("team_leave")
    {
        AddField("team_id", DataLoginUtils.SyncTeamId);
        AddField("confirmed", 1);
    }
}

/// <summary>Takes back the wish to join.</summary>
public sealed class APITeamCancel : APITeamChange
{
    public APITeamCancel(int team) : base("team_request_cancel") => AddField("team_id", team);

    internal override Wait? Prepare()
    {
        // From now on he waits no longer, so nobody can turn him away, even if the answer is lost.
        SocialDataManager.Instance?.ResetData();
        return base.Prepare();
    }
}

/// <summary>Lets a player into one's own team. From now on his place is taken, unless the server says no.</summary>
public sealed class APITeamRequestAccept : APIBase<APIResultBase>
{
    private readonly int player;

    public APITeamRequestAccept(int player) : base("team_request_accept")
    {
        this.player = player;
        AddField("user_id_request", player);
        AddField("team_id", DataLoginUtils.SyncTeamId);
    }

    internal override Wait? Prepare()
    {
        SocialDataManager.Instance?.Newcomers.Add(player);
        return base.Prepare();
    }

    internal override void Missed() => SocialDataManager.Instance?.Newcomers.Remove(player);

    internal override void Take(APIResultBase reply)
    {
        if (!reply.IsSucessRequest()) Missed();
    }
}

public sealed class APITeamRequestReject : APIBase<APIResultBase>
{
    public APITeamRequestReject(int player) : base("team_request_reject")
    {
        AddField("user_id_request", player);
        AddField("team_id", DataLoginUtils.SyncTeamId);
    }
}

/// <summary>Teams that would take the player.</summary>
public sealed class APITeamOfferJoin() : APIBase<APITeamListResult>("team_offer_join");

public sealed class APITeamSearch : APIBase<APITeamListResult>
{
    public APITeamSearch(string name) : base("team_search")
    {
        AddField("name", name);
        AddField("page", 0);
    }
}

public sealed class APITeamTopGlobal : APIBase<APITeamListResult>
{
    public APITeamTopGlobal() : base("team_top_global") => AddField("page", 0);
}

public sealed class APITeamTopCountry : APIBase<APITeamListResult>
{
    public APITeamTopCountry() : base("team_top_country")
    {
        AddField("page", 0);
        AddField("country", GameSetting.COUNTRY_NAME);
    }
}

public sealed class APITeamInfoGetList : APIBase<APITeamInfoGetListResult>
{
    public APITeamInfoGetList(IEnumerable<int> teams) : base("team_info_get_list", Identity.Device) => AddField("team_ids", $"[{string.Join(',', teams)}]");
}

file static class TeamForm
{
    /// <summary>What the founder decides.</summary>
    public static void Add(APIBase request, TeamData team)
    {
        request.AddField("team_name", team.name);
        request.AddField("team_avatar_id", team.avatar_id);
        request.AddField("team_avatar_url", "");
        request.AddField("team_type", team.type);
        request.AddField("team_description", team.description);
        request.AddField("require_star", team.require_star);
    }
}
