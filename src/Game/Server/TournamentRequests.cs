using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>The tournament's leaderboard.</summary>
public sealed class APIGetListEventLeaderB : APIBase<APIGetEventLeaderBResult>
{
    public APIGetListEventLeaderB(int id) : base("event_ft_get_leaderboard", Identity.Short) => AddField("event_id", id);
}

public sealed class APIGetEventLeaderBResult : APIResultBase
{
    public List<DataItemLeaderBoard> itemLeaderboards { get; private set; } = [];

    protected override void Read() => itemLeaderboards = Get<List<DataItemLeaderBoard>>() ?? [];
}

/// <summary>A player's place in a tournament.</summary>
/// <param name="is_claimed">1 once his reward was taken; only ever in the asker's own row.</param>
public sealed record DataItemLeaderBoard(int user_id = 0, int score = 0, int rank = 0, int is_claimed = 0);

/// <summary>
/// Adds points to the player's score. As soon as they are sent, they no longer count among those that wait here:
/// from then on the question carries them, and they arrive once.
/// </summary>
public sealed class APISendScoreEvent() : APIOnce<APIResultBase>("event_ft_add_multi", Identity.Short)
{
    private readonly int id, sent;
    private bool isTaken;

    public APISendScoreEvent(int id, int score) : this()
    {
        (this.id, sent) = (id, score);
        Note = $"{id}";
        AddField("list_score", JsonSerializer.Serialize(new ScroreEventInfo(id, score)));
    }

    // The next shift may bring as many points.
    protected override bool CanHappenTwice => true;

    internal override Wait? Prepare()
    {
        var saved = base.Prepare();
        if (sent > 0 && !isTaken) DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, Math.Max(0, DataUtils.GetInt(PlayerPrefKey.ScoreEvent + id) - sent));
        isTaken = true;
        return saved;
    }

    // The points belong to the server alone, so no save has to remember them.
    protected override bool Pays(APIResultBase reply) => false;

    protected override void Pay(APIResultBase reply)
    {
        DataUtils.SetString(PlayerPrefKey.HaveScoreEvent + Note, "ok");
        // While the date was ahead for a start, this tournament may have been over already, and nothing due.
        DataUtils.DeleteKey(Tournament.NothingDue(Note));
        // After an evening without a server there are many: the last one of this tournament looks at its board.
        if (Note == $"{GameSetting.EventInfo.id}"
            && !Unanswered.Own().Any(kept => kept.Question.Class == nameof(APISendScoreEvent) && kept.Question.Note == Note))
        {
            Tournament.LoadRanking();
        }
    }

    // Too late, or counted long ago without our hearing so: in case of doubt the player has taken part, and his prize is asked for.
    protected override void Refuse(APIResultBase reply) => Pay(reply);

    private sealed record ScroreEventInfo(int event_id, int score);
}
