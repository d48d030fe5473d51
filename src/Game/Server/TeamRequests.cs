using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>The player's own team and its members; a status other than "0" when there is none.</summary>
public sealed class APITeamMe() : APIBase<APITeamMeResult>("team_me");

public sealed class APITeamGetInfo : APIBase<APITeamGetInfoResult>
{
    public APITeamGetInfo(int team) : base("team_get_info") => AddField("team_id", team);
}

/// <summary>
/// Founds a team. The price is taken as soon as the game hears that the server has founded it: from the answer, or from the team, which names its question
/// (<see cref="Settle"/>). Without an answer the player has given it up: from then on the server is only asked whether there was a team all the same.
/// </summary>
public sealed class APICreateTeam() : APIOnce<APIResultBase>("team_create")
{
    private static IEnumerable<(string Key, Unanswered Question)> Open => Unanswered.Own().Where(static kept => kept.Question.Class == nameof(APICreateTeam));

    // Whether the player has tried to found a team since the game has started.
    private static bool hasAsked;

    private bool isAskedAgain;

    /// <param name="price">In gems.</param>
    public APICreateTeam(TeamData team, int price) : this()
    {
        TeamForm.Add(this, team);
        Note = $"{price}";
        hasAsked = true;
    }

    // Whoever has left his team may found one of the same name.
    protected override bool CanHappenTwice => true;

    /// <summary>The server has told which team the player has now: he pays for it, if he hasn't yet.</summary>
    /// <param name="id">The question that has founded it. Empty without a team, and for one that was founded before 31 December 2026.</param>
    internal static void Settle(string id)
    {
        var (key, founding) = Open.FirstOrDefault(kept => kept.Key == Unanswered.Start + id);
        if (founding is not null)
        {
            Unanswered.Settle(key);
            TakePrice(founding.Note);
        }
        // Others may have founded a team that he has left since, and until 31 December 2026 servers told it only when they were asked again.
        if (SocialDataManager.IsLeader && Open.Any()) Unanswered.AskAgainLater();
    }

    internal override void Missed() => SocialDataManager.Instance?.LoadTeamDatas();

    internal override void Take(APIResultBase reply)
    {
        // Asked again, the server may say "no" because the first question is still on its way.
        // None is after a new start of the game, and none founds a team while he leads one.
        if (reply.IsSucessRequest() || !isAskedAgain || !hasAsked || SocialDataManager.IsLeader) base.Take(reply);
    }

    // No server founds a team without a name: it only says whether it has founded this one before.
    protected override void AskAgain()
    {
        isAskedAgain = true;
        data.RemoveAll(static field => field.Key == TeamForm.Name);
        AddField(TeamForm.Name, "");
        base.AskAgain();
    }

    protected override void Pay(APIResultBase reply) => TakePrice(Note);

    private static void TakePrice(string price)
    {
        // Until 31 December 2026 the game knew a team by its name.
        // Such a version on another computer would take the price again for an open question of the same name.
        foreach (var (key, other) in Open) DataUtils.SetString(key, JsonSerializer.Serialize(other with { Form = new(other.Form) { [TeamForm.Name] = "" } }));
        // Some may have been spent since.
        GameConstan.AddGem("Social", "CreateTeam", "CreateTeam", -Math.Min(int.Parse(price), GameConstan.GetGem()));
    }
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

/// <summary>Lets a player into one's own team. His place is taken at once, and free again if the server doesn't say yes.</summary>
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

/// <summary>Teams with a free place.</summary>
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
    public const string Name = "team_name";

    /// <summary>What the owner decides.</summary>
    public static void Add(APIBase request, TeamData team)
    {
        request.AddField(Name, team.name);
        request.AddField("team_avatar_id", team.avatar_id);
        request.AddField("team_avatar_url", "");
        request.AddField("team_type", team.type);
        request.AddField("team_description", team.description);
        request.AddField("require_star", team.require_star);
    }
}
