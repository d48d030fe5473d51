namespace Zestova.GameServer.Teams;

/// <summary>What the game sends over the socket about its team. The author is the player who has announced himself, whatever a message says.</summary>
internal static class TeamChat
{
    private const int LongestText = 299, LastSticker = 99, LastCategory = 4, TextEvery = 3, StickerEvery = 1;

    public static readonly Operation[] Events =
    [
        // Whoever is in a team hears of it; there is nothing to join besides.
        new("team_join_topic", static (_, _) => Json.Empty),
        new("team_leave_topic", static (_, _) => Json.Empty),
        new("team_get_current_message", Current),
        new("team_chat_send_message", Say),
    ];

    private static object Current(Turn turn, Form form)
    {
        var team = Membership.TeamOf(turn);
        if (team == 0) return Array.Empty<MessageData>();
        TeamLife.CatchUp(turn, team);
        return ChatRow.Current(turn, team, isOwner: Membership.OwnerOf(turn, team) == turn.Me);
    }

    private static object Say(Turn turn, Form form)
    {
        var team = Membership.TeamOf(turn);
        if (team == 0) throw new Refusal(Why.NotNow, "no team");
        // A game that hasn't heard its own message sends it again.
        var onceId = Once.Id(form) ?? "";
        if (onceId.Length > 0
            && turn.Value<int>(
                "SELECT id FROM message WHERE team_id = $1 AND player_id = $2 AND once_id = $3",
                team, turn.Me, onceId) is > 0 and var known)
        {
            turn.Tell([turn.Me], ChatRow.Talk, ChatRow.Find(turn, known)!);
            return Operation.NoAnswer;
        }
        var sticker = form.Find("sticker_id") is null or "0" ? 0 : form.Number("sticker_id", 1, LastSticker);
        var text = sticker > 0 ? $"{sticker}" : Clean.Text(form.Text("msg"), LongestText + 1);
        if (text.Length is 0 or > LongestText) throw new Refusal(Why.NotNow, "too long or empty");

        var pause = sticker > 0 ? StickerEvery : TextEvery;
        var isTooSoon = turn.Value<int>(
            "SELECT count(*) FROM message "
            + "WHERE team_id = $1 AND player_id = $2 AND type = -1 AND (sticker_id > 0) = $3 AND at > $now - $4 AND at <= $now",
            team, turn.Me, sticker > 0, pause) > 0;
        if (isTooSoon && turn.Options.Limits) throw new Refusal(Why.NotNow, "too soon");
        TeamLife.CatchUp(turn, team);
        ChatRow.Write(
            turn, team, turn.Me, RowType.Talk, turn.Now, text,
            sticker, sticker > 0 ? form.Number("sticker_cate", 1, LastCategory) : 0, onceId: onceId);
        // The author hears of it as the team does.
        return Operation.NoAnswer;
    }
}
