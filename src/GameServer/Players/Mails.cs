namespace Zestova.GameServer.Players;

/// <summary>Letters with gifts. A gift is marked as claimed before the game hears of it, and only once.</summary>
internal static class Mails
{
    // Numbers of goods, as in the game's table of rewards.
    private const int Life = 13, Gems = 15;

    private const int Listed = 50, WelcomeGems = 10;

    public static readonly Operation[] Operations =
    [
        new("email_user_get_list", List),
        new("email_user_read", Read),
        new("email_user_claim_gift", Claim) { Once = true },
    ];

    public static void Welcome(Turn turn, int player) =>
        Send(turn, player, "welcome", "Welcome!", "Good to have you in the kitchen.", "Zestova", Gems, WelcomeGems, turn.Now, 30 * Times.Day);

    public static void GiveLife(Turn turn, int player, string helper, long at) =>
        Send(turn, player, "help_heart", "A life for you", $"A life for you from {helper}", "Social", Life, 1, at, 7 * Times.Day);

    public static void GiveBooster(Turn turn, int player, string helper, int booster, long at) =>
        Send(turn, player, "help_boost", "A booster for you", $"A booster for you from {helper}", helper, booster, 1, at, 30 * Times.Day);

    private static void Send(Turn turn, int player, string kind, string title, string content, string sender, int type, int quantity, long at, int lasts)
    {
        turn.Run("INSERT INTO mail(player_id, kind, title, content, sent_by, type, gift, at, expires_at) VALUES ($1, $2, $3, $4, $5, 1, $6, $7, $7 + $8)",
            player, kind, title, content, sender, Json.Write(new[] { new { Type = type, Quantity = quantity } }), at, lasts);
        turn.Tell([player], "email_has_new_result", new { Count = 1 });
    }

    private static object List(Turn turn, Form form) => turn.Rows(
        """
        SELECT id, title, content, at, sent_by, expires_at, type, is_read, gift, kind FROM mail
        WHERE player_id = $1 AND claimed_at IS NULL AND expires_at > $now ORDER BY id DESC LIMIT $2
        """,
        static row => new
        {
            Id = row.GetInt32(0),
            Title = row.GetString(1),
            Content = row.GetString(2),
            TimeSend = Times.Text(row.GetInt64(3)),
            SentBy = row.GetString(4),
            ExpireTime = Times.Text(row.GetInt64(5)),
            EmailType = row.GetInt32(6),
            IsRead = row.GetInt32(7),
            Gift = row.IsDBNull(8) ? null : row.GetString(8),
            TrackingLocation = row.GetString(9),
        }, turn.Me, Listed);

    private static object Read(Turn turn, Form form) =>
        turn.Run("UPDATE mail SET is_read = 1 WHERE id = $1 AND player_id = $2", form.Number("email_id"), turn.Me) == 1 ? Json.Empty : throw Unknown();

    private static object Claim(Turn turn, Form form)
    {
        var mail = form.Number("email_id");
        if (turn.Run(
            "UPDATE mail SET claimed_at = $now, is_read = 1 "
            + "WHERE id = $1 AND player_id = $2 AND claimed_at IS NULL AND expires_at > $now AND gift IS NOT NULL",
            mail, turn.Me) == 1)
        {
            return Json.Empty;
        }
        throw turn.Value<int>("SELECT count(*) FROM mail WHERE id = $1 AND player_id = $2", mail, turn.Me) == 0
            ? Unknown()
            : new Refusal(Why.NotNow, "nothing to claim in this mail");
    }

    private static Refusal Unknown() => new(Why.NoSuchThing, "no such mail");
}
