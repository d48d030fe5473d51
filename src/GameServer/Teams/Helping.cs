namespace Zestova.GameServer.Teams;

/// <summary>Team mates ask each other for lives and boosters. Each help is a mail to the one who has asked; it costs the helper nothing.</summary>
internal static class Helping
{
    private const int LivesHelpers = 3, BoosterHelpers = 1, HelpsPerDay = 50;

    private const long LivesEvery = 4 * Times.Hour, BoosterEvery = 8 * Times.Hour;

    // Terms of the game's texts.
    private const string Over = "Social/help_over", Done = "Social/help_done";

    public static readonly Operation[] Events =
    [
        new("team_user_request_time", NextTimes),
        new("team_send_request_heart", static (turn, _) => Ask(turn, RowType.AsksForLives, 0)),
        new("team_send_request_boost", static (turn, form) => Ask(turn, RowType.AsksForBooster, form.Number("boost_id"))),
        new("team_accept_request_heart", static (turn, form) => Help(turn, RowType.AsksForLives, form.Number("request_id"))),
        new("team_accept_request_boost", static (turn, form) => Help(turn, RowType.AsksForBooster, form.Number("request_id"))),
    ];

    /// <summary>The boosters that may be asked for.</summary>
    public static readonly int[] Boosters = [1, 3, 5, 6, 7, 8, 9, 10, 11];

    public static int Needed(RowType type) => type switch { RowType.AsksForLives => LivesHelpers, RowType.AsksForBooster => BoosterHelpers, _ => 0 };

    /// <summary>Adds a helper, whose week has one gift more. People get a mail, simulated players are content.</summary>
    public static void Add(Turn turn, int team, MessageData request, int helper, long at)
    {
        turn.Run("UPDATE message SET helpers = json_insert(helpers, '$[#]', $1) WHERE id = $2", $"{helper}", request.RequestId);
        var isLife = request.RequestType == (int)RowType.AsksForLives;
        turn.Run(
            "UPDATE player SET heart_point = iif(help_week = $1, heart_point, 0) + $2, "
            + "boost_point = iif(help_week = $1, boost_point, 0) + $3, help_week = $1 WHERE id = $4",
            Shown.WeekOf(at), isLife ? 1 : 0, isLife ? 0 : 1, helper);
        ChatRow.Tell(turn, team, request.RequestId);
        if (request.UserId <= Accounts.LastSimulated) return;
        var name = turn.Value<string>("SELECT name FROM player WHERE id = $1", helper)!;
        if (isLife) Mails.GiveLife(turn, request.UserId, name, at);
        else Mails.GiveBooster(turn, request.UserId, name, request.ObjectType, at);
    }

    private static object NextTimes(Turn turn, Form form) => new
    {
        Data = new
        {
            TimeServer = Times.Text(turn.Now),
            Boost = Times.Text(MayAskFrom(turn, RowType.AsksForBooster)),
            Heart = Times.Text(MayAskFrom(turn, RowType.AsksForLives)),
        },
    };

    private static long MayAskFrom(Turn turn, RowType type)
    {
        var (from, pause) = type == RowType.AsksForLives
            ? (turn.Value<long>("SELECT heart_from FROM player WHERE id = $1", turn.Me), LivesEvery)
            : (turn.Value<long>("SELECT boost_from FROM player WHERE id = $1", turn.Me), BoosterEvery);
        // Further away than the longest pause: a clock was wrong, and nobody shall wait for it.
        return from > turn.Now + pause ? turn.Now : Math.Max(from, turn.Now);
    }

    private static object Ask(Turn turn, RowType type, int booster)
    {
        var team = Membership.TeamOf(turn);
        if (team == 0) throw new Refusal(Why.NotNow, "no team");
        if (type == RowType.AsksForBooster && !Boosters.Contains(booster)) throw Form.Bad("boost_id");
        if (MayAskFrom(turn, type) > turn.Now) throw new Refusal(Why.NotNow, "too early");
        TeamLife.CatchUp(turn, team);
        if (type == RowType.AsksForLives) turn.Run("UPDATE player SET heart_from = $now + $1 WHERE id = $2", LivesEvery, turn.Me);
        else turn.Run("UPDATE player SET boost_from = $now + $1 WHERE id = $2", BoosterEvery, turn.Me);
        ChatRow.Write(turn, team, turn.Me, type, turn.Now, booster: booster);
        return Json.Empty;
    }

    private static object Help(Turn turn, RowType type, int id)
    {
        var team = Membership.TeamOf(turn);
        if (team != 0) TeamLife.CatchUp(turn, team);
        var isHere = turn.Value<int>("SELECT count(*) FROM message WHERE id = $1 AND team_id = $2 AND type = $3", id, team, (int)type) == 1;
        if (!isHere || ChatRow.Find(turn, id) is not { } request) return new Refusal(Why.NotNow, "", ChatRow.Gone(id, type, Over));

        var me = $"\"{turn.Me}\"";
        var why = request.UserId == turn.Me ? Over
            : request.AcceptedUsers.Contains(me, StringComparison.Ordinal) ? Done
            : request.AcceptedNumber >= request.RequestNumber || HelpedToday(turn, team, me) >= HelpsPerDay ? Over : null;
        if (why is not null) return new Refusal(Why.NotNow, "", request with { Msg = why });

        Add(turn, team, request, turn.Me, turn.Now);
        return ChatRow.Find(turn, id)!;
    }

    // Requests are open for a day, so those still there are those of today.
    private static int HelpedToday(Turn turn, int team, string me) =>
        turn.Value<int>("SELECT count(*) FROM message WHERE team_id = $1 AND expires_at > $now AND instr(helpers, $2) > 0", team, me);
}
