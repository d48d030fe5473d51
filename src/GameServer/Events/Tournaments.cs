namespace Zestova.GameServer.Events;

/// <summary>The weekly tournament: points from won shifts, a board of twenty, a reward by place. And the festival's dates.</summary>
internal static class Tournaments
{
    private const int MostPoints = 5000, PointsPerMinute = 40, Rivals = 19;

    // Numbers of goods, as in the game's table of rewards.
    private const int InfiniteLives = 0, MoreTime = 8, SecondChance = 9, Coins = 14, Gems = 15;

    public static readonly Operation[] Operations =
    [
        new("event_fsc_get_event_info_this_week", static (turn, _) => EventDates.Festival(turn.Now) is { } festival
            ? new { festival.Id, TimeTo = Times.Text(festival.To), Status = 1, TimeFrom = Times.Text(festival.From) } : Json.Empty, Asker.Anybody),
        new("event_ft_get_current", Current, Asker.Anybody),
        new("event_ft_get_reward", Rewards, Asker.Anybody),
        new("event_ft_get_leaderboard", Places),
        new("event_ft_get_leaderboard_final", Places),
        new("event_ft_add_multi", AddPoints) { Once = true },
        new("event_ft_claiming_reward", Claim) { Once = true },
    ];

    // By the last place that gets them.
    private static readonly (int Last, string Gift)[] gifts =
    [
        (1, Gift((Gems, 30), (InfiniteLives, 120), (SecondChance, 2))),
        (2, Gift((Gems, 20), (InfiniteLives, 60), (MoreTime, 1))),
        (3, Gift((Gems, 15), (InfiniteLives, 60))),
        (7, Gift((Gems, 8), (InfiniteLives, 30))),
        (20, Gift((Coins, 300))),
    ];

    private static object Current(Turn turn, Form form) => EventDates.Tournament(turn.Now) is { } tournament
        ? new[]
        {
            new
            {
                tournament.Id, Status = 1, TimeTo = Times.Text(tournament.To), TimeFrom = Times.Text(tournament.From), EventName = "Food tournament",
                MaxUser = Rivals, JoinRequire = 0, TimeShowTo = Times.Text(tournament.ShownUntil),
            },
        }
        : Array.Empty<object>();

    private static object Rewards(Turn turn, Form form) => new
    {
        Known(turn, form.Number("event_id")).Id,
        Rank1 = gifts[0].Gift, Rank2 = gifts[1].Gift, Rank3 = gifts[2].Gift, RankTo7 = gifts[3].Gift, RankTo20 = gifts[4].Gift,
    };

    private static object Places(Turn turn, Form form)
    {
        var tournament = Known(turn, form.Number("event_id"));
        return Board.Of(turn, tournament).Places(turn, tournament).Select((place, at) => new
        {
            UserId = place.Player, place.Score, Rank = at + 1, IsClaimed = place.IsClaimed && place.Player == turn.Me ? 1 : 0,
        }).ToList();
    }

    private static object AddPoints(Turn turn, Form form)
    {
        var points = form.Object("list_score");
        var id = Form.Whole(Form.Member(points, "event_id")) ?? throw Form.Bad("event_id");
        var isNumber = points.TryGetProperty("score", out var score) && score.ValueKind == JsonValueKind.Number;
        if (!isNumber || !score.TryGetInt64(out var more) || more < 1) throw Form.Bad("score");
        var tournament = Known(turn, id);
        if (tournament != EventDates.Tournament(turn.Now) || turn.Now >= tournament.PointsUntil) throw new Refusal(Why.NotNow, "the tournament is over");

        var board = Board.Of(turn, tournament);
        turn.Run("INSERT INTO board VALUES ($1, $2, $3) ON CONFLICT DO NOTHING", tournament.Id, board.Number, board.Strength);
        // Nobody serves faster.
        var most = PointsPerMinute * (((turn.Now - tournament.From) / Times.Minute) + 1);
        turn.Run(
            """
            INSERT INTO score VALUES ($1, $2, $3, min($4, $5), $now, NULL)
            ON CONFLICT DO UPDATE SET score = min(score + $4, $5), at = iif(score < $5, $now, at)
            """, tournament.Id, turn.Me, board.Number, Math.Min(more, MostPoints), most);
        return Json.Empty;
    }

    private static object Claim(Turn turn, Form form)
    {
        var tournament = Known(turn, form.Number("event_id"));
        if (turn.Now < tournament.Final) throw new Refusal(Why.NotNow, "the tournament isn't over");
        if (turn.Now >= tournament.ClaimedUntil) return Json.Empty;
        if (turn.Run("UPDATE score SET claimed_at = $now WHERE event_id = $1 AND player_id = $2 AND claimed_at IS NULL", tournament.Id, turn.Me) == 0)
        {
            return Json.Empty;
        }

        var rank = Board.Of(turn, tournament).Places(turn, tournament).FindIndex(place => place.Player == turn.Me) + 1;
        return new { UserId = turn.Me, IsClaimed = 1, RewardGift = gifts.First(gift => rank <= gift.Last).Gift };
    }

    private static EventDates Known(Turn turn, int id) =>
        EventDates.Tournament(id) is { } tournament && tournament.From <= turn.Now ? tournament : throw new Refusal(Why.NoSuchThing, "no such tournament");

    private static string Gift(params (int Type, int Quantity)[] goods) => Json.Write(goods.Select(static good => new { good.Type, good.Quantity }).ToList());
}
