using System.Text.Json.Nodes;

namespace Zestova.Game.Server;

/// <summary>The messages to the chat server (Emit…, Send…, Accept…), and what the game does with those that come back (<see cref="Handlers"/>).</summary>
public sealed partial class GameSocketManager
{
    private static IEnumerable<(string Name, JsonNode? Value)> Player =>
    [
        ("login_type", DataLoginUtils.SyncLoginType), ("username", DataLoginUtils.GetUserName()),
        ("user_id", DataLoginUtils.SyncUserId), ("device_id", DataLoginUtils.GetDeviceID()),
    ];

    private static int Team => SocialDataManager.Instance?.teamData?.id ?? 0;

    private (string Name, Action<GameSocketResultBase> Handler)[] Handlers =>
    [
        ("user_connect_socket_result", OnUserConnectSocketResult),
        ("team_chat_send_message_result", static result =>
        {
            if (result.IsSuccess()) OnMessage(result);
            else OnRefused();
        }),
        ("team_has_request_change_result", OnMessage),
        ("team_has_request_remove_result", static result =>
        {
            if (result.Get<List<int>>() is { } ids) EventManager.RaiseTeamHasRemoveEvent(ids);
        }),
        ("team_get_current_message_result", static result =>
        {
            if (result.IsSuccess() && result.Get<List<MessageData>>() is { } all) EventManager.RaiseGetChatCurrentMsgEvent(all);
        }),
        ("team_accept_request_heart_result", OnHelped),
        ("team_accept_request_boost_result", OnHelped),
        ("team_send_request_heart_result", OnAsked),
        ("team_send_request_boost_result", OnAsked),
        ("team_user_request_time_result", OnGetUserRequestTimeResult),
        ("team_accept_request_join_result", static _ => EventManager.RaiseAcceptOrRejectEvent(accept: true)),
        ("team_reject_request_join_result", static _ => EventManager.RaiseAcceptOrRejectEvent(accept: false)),
        ("team_edit_result", static _ => EventManager.RaiseOnTeamEditEvent()),
        ("email_has_new_result", static _ => Mails.Load()),
    ];

    /// <summary>Asks for the chat so far.</summary>
    public void EmitTeamGetCurrentMsg() => EmitSocket("team_get_current_message", ("team_id", Team));

    /// <summary>Asks when the player may ask the team again.</summary>
    public void EmitGetUserRequestTime() => EmitSocket("team_user_request_time", ("team_id", Team));

    /// <summary>Writes to the team. The chat shows the words when the server sends them to everybody, also to the one who wrote them.</summary>
    /// <param name="onceId">An id that comes back with the message. Sent again with the same id, it is still one message.</param>
    public void SendChatMsg(string msg, string onceId = "") => EmitSocket("team_chat_send_message",
        ("team_id", Team), ("request_type", (int)MessageKind.Talk), ("user_id", DataLoginUtils.SyncUserId), ("fullname", DataLoginUtils.SyncFullName),
        ("msg", msg), ("once_id", onceId));

    public void SendStickerMsg(int idsticker, int cateId) => EmitSocket("team_chat_send_message",
        ("team_id", Team), ("request_type", (int)MessageKind.Talk), ("user_id", DataLoginUtils.SyncUserId), ("fullname", DataLoginUtils.SyncFullName),
        ("sticker_id", idsticker), ("sticker_cate", cateId), ("msg", idsticker.ToString()));

    /// <summary>Asks the team for lives.</summary>
    public void SendRequestHearts() => EmitSocket("team_send_request_heart", ("team_id", Team));

    /// <summary>Asks the team for a booster, a <see cref="REWARD_TYPE"/>.</summary>
    public void SendRequestBoost(int boostId) => EmitSocket("team_send_request_boost", ("team_id", Team), ("boost_id", boostId));

    /// <summary>Gives a life to the teammate who has asked for it.</summary>
    public void AcceptRequestHeart(int requestId) => EmitSocket("team_accept_request_heart", ("team_id", Team), ("request_id", requestId));

    public void AcceptRequestBoost(int requestId) => EmitSocket("team_accept_request_boost", ("team_id", Team), ("request_id", requestId));

    private void OnConnectSocket() =>
        EmitSocket("user_connect_socket", [.. Player, ("client_type", Device.Platform), ("client_version", GameConstan.AppVersion)]);

    private void OnUserConnectSocketResult(GameSocketResultBase result)
    {
        isAnnounced = result.IsSuccess();
        if (!isAnnounced)
        {
            Login.BeginLater();
            return;
        }
        // The game has heard no news of the team and of letters while there was no connection. Before the first one the login has just brought the letters.
        SocialDataManager.Instance?.LoadTeamDatas();
        if (TimesOpened++ > 0) Mails.Load();
    }

    // Perhaps the player has left the team on another computer.
    private static void OnRefused() => SocialDataManager.Instance?.LoadTeamDatas();

    private void OnAsked(GameSocketResultBase result)
    {
        if (!result.IsSuccess()) OnRefused();
        EmitGetUserRequestTime();
    }

    private static void OnMessage(GameSocketResultBase result)
    {
        if (result.Get<MessageData>() is { } message) EventManager.RaiseNewMsgRecieveEvent(message);
    }

    private static void OnHelped(GameSocketResultBase result)
    {
        if (!result.IsSuccess()) OnRefused();
        if (result.Get<MessageData>() is not { } message) return;
        message.msg_error = result.IsSuccess() ? 0 : 1;
        EventManager.RaiseAcceptItemEvent(message);
    }

    private static void OnGetUserRequestTimeResult(GameSocketResultBase result)
    {
        var times = result.Get<RequestTimes>();
        times = times?.data ?? times;
        var now = Time(times?.time_server, App.Clock.UtcNow);
        EventManager.RaiseGetTimeRequestEvent(Time(times?.boost, now), Time(times?.heart, now), now);

        static DateTime Time(string? text, DateTime other) => GameSetting.TryParseExactFormat(text, out var time) ? time : other;
    }
}
