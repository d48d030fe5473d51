namespace Zestova.Game.Server;

/// <summary>
/// What login, chat and teams tell each other and the social screens. Screens listen while they are open:
/// <code>
/// EventManager.onTeamEditEvent += Refresh;
/// Afterwards(() => EventManager.onTeamEditEvent -= Refresh);
/// </code>
/// </summary>
public static class EventManager
{
    private static Questions chats;

    /// <summary>The player is about to sign in with an account.</summary>
    public static event Action? onBeforeLoginEvent;

    /// <summary>A login has worked, or an account was refused: whether it worked, and false.</summary>
    public static event Action<bool, bool>? onAfterLoginEvent;

    /// <summary>Before and after it is decided whether the server's save takes the place of this one.</summary>
    public static event Action? onBeforeChooseDataEvent, onAfterChooseDataEvent;

    /// <summary>The account has changed: what the server has told so far no longer counts.</summary>
    public static event Action? onLogoutEvent;

    /// <summary>The server has told the player's team: as it was known before and as it is now, both null when there is none.</summary>
    public static event Action<TeamData?, TeamData?>? onTeamDataEvent;

    /// <summary>The chat's last messages and all open requests, oldest first.</summary>
    public static event Action<List<MessageData>>? onGetChatCurrentMsgEvent;

    /// <summary>A new message, or one that takes the place of the one with the same request_id.</summary>
    public static event Action<MessageData>? onNewMsgRecieveEvent;

    /// <summary>The team has let the player in, or hasn't.</summary>
    public static event Action<bool>? onAcceptOrRejectEvent;

    /// <summary>Requests that are over, by request_id.</summary>
    public static event Action<List<int>>? onTeamHasRemoveEvent;

    /// <summary>The player has helped, or couldn't: then msg_error is 1, and msg the term that says why.</summary>
    public static event Action<MessageData>? onAcceptItemResultEvent;

    /// <summary>When the player may ask again: for a booster, for lives; and the server's time. All UTC.</summary>
    public static event Action<DateTime, DateTime, DateTime>? onGetRequestTimeEvent;

    public static event Action? onTeamEditEvent;

    /// <summary>The server knows the player's new name or picture.</summary>
    public static event Action? onUserChangeProfile;

    /// <summary>The store knows its prices.</summary>
    public static event Action? onRefreshPriceIAPEvent;

    /// <summary>The letters in <c>GameSetting.datas</c> were fetched, or a gift was paid.</summary>
    public static event Action? onMailEvent;

    /// <summary>The friends who play are in <c>GameSetting.lstInfoFriends</c>.</summary>
    public static event Action? onFriendsEvent;

    public static void RaiseBeforeLoginEvent() => onBeforeLoginEvent?.Invoke();

    public static void RaiseAfterLoginEvent(bool result, bool loginCloud) => onAfterLoginEvent?.Invoke(result, loginCloud);

    public static void RaiseBeforeChooseDataEvent() => onBeforeChooseDataEvent?.Invoke();

    public static void RaiseAfterChooseDataEvent() => onAfterChooseDataEvent?.Invoke();

    public static void RaiseLogoutEvent() => onLogoutEvent?.Invoke();

    public static void RaiseTeamDataEvent(TeamData? oldData, TeamData? newData) => onTeamDataEvent?.Invoke(oldData, newData);

    /// <summary>First asks for the authors' profiles and puts them into the messages. Without an answer these stay as they came.</summary>
    public static void RaiseGetChatCurrentMsgEvent(List<MessageData> datas)
    {
        if (onGetChatCurrentMsgEvent is null) return;
        var (team, chat) = (DataLoginUtils.SyncTeamId, chats.Ask());
        APIServerManager.SendPostAPI(
            new APIGetDataUser(datas.Select(static message => message.user_id).Distinct()),
            reply => Show(reply.Profiles), () => Show([]));

        void Show(Dictionary<int, ChangeProfileParam> profiles)
        {
            // Meanwhile the player may have gone to another team, or seen a newer chat.
            if (DataLoginUtils.SyncTeamId != team || !chats.Hear(chat)) return;
            // What the player has chosen himself may still be on its way to the server.
            foreach (var (player, profile) in profiles.Where(static known => known.Key != DataLoginUtils.SyncUserId)) GameSetting.DicProfile[player] = profile;
            foreach (var message in datas)
            {
                if (!profiles.TryGetValue(message.user_id, out var author)) continue;
                (message.avatar_id, message.avatar_frame, message.fullname, message.avatar_url) =
                    (author.avatar_id, author.avatar_frame, author.fullname, author.avatar_url);
            }
            onGetChatCurrentMsgEvent?.Invoke(datas);
        }
    }

    public static void RaiseNewMsgRecieveEvent(MessageData datas) => onNewMsgRecieveEvent?.Invoke(datas);

    public static void RaiseAcceptOrRejectEvent(bool accept) => onAcceptOrRejectEvent?.Invoke(accept);

    public static void RaiseTeamHasRemoveEvent(List<int> datas) => onTeamHasRemoveEvent?.Invoke(datas);

    public static void RaiseAcceptItemEvent(MessageData datas) => onAcceptItemResultEvent?.Invoke(datas);

    public static void RaiseGetTimeRequestEvent(DateTime boostExpriedTime, DateTime heartExpriedTime, DateTime serverTime) =>
        onGetRequestTimeEvent?.Invoke(boostExpriedTime, heartExpriedTime, serverTime);

    public static void RaiseOnTeamEditEvent() => onTeamEditEvent?.Invoke();

    public static void RaiseOnUserChangeProfileEvent() => onUserChangeProfile?.Invoke();

    public static void RaiseRefreshPriceIAPEvent() => onRefreshPriceIAPEvent?.Invoke();

    internal static void RaiseFriendsEvent() => onFriendsEvent?.Invoke();

    internal static void RaiseMailEvent() => onMailEvent?.Invoke();
}
