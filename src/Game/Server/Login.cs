namespace Zestova.Game.Server;

/// <summary>
/// How far the game has come in telling the server who plays here: Out → Asking → Asked. From there it goes back to Asking after a while if the server
/// hasn't answered or has said "no", and at once when somebody signs in or out or a save is refused.
/// </summary>
public enum LoginPhase
{
    /// <summary>There was no connection yet.</summary>
    Out,

    /// <summary>A login waits for the server's answer. There is only one at a time.</summary>
    Asking,

    /// <summary>The last login is over, whether it has worked or not.</summary>
    Asked,
}

/// <summary>
/// Tells the server who plays here: this computer's own player, known by the device's id, or whoever has signed in with an account of the social network.
/// The start, the map or the first connection calls <see cref="Begin"/>, and the game goes on meanwhile.
/// How he becomes another player tells <see cref="PlayerChange"/>.
/// </summary>
public static class Login
{
    // When the server says "I don't know you" within these seconds after a login, another login would change nothing.
    private const float Pause = 10;

    // When the last login has worked. Since then: how many were put off, and whether the server has refused one.
    private static double entered = double.NegativeInfinity;
    private static int tries;
    private static bool isRefused;

    public static LoginPhase Phase { get; private set; }

    /// <summary>The player's social network, once there is one.</summary>
    public static ISocialNetwork? Network { get; set; }

    /// <summary>There was no answer to the last login, or a "no" to the player who is here. A "no" to another account changes nothing.</summary>
    internal static bool HasFailed { get; private set; }

    /// <summary>Logs in with the account that the player has just chosen, otherwise as the player who was here last.</summary>
    public static void Begin()
    {
        APIServerManager.Instance.Cancel(Begin);
        // While the game starts anew only a newly chosen account logs in: the newer save that it starts with isn't needed then.
        if (Phase == LoginPhase.Asking || (SaveSync.IsStartingAgain && PlayerChange.Wanted is null)) return;
        Phase = LoginPhase.Asking;
        // A login also tells the country, so the first one has to find it out.
        if (GameSetting.COUNTRY_NAME.Length == 0) Locate(Ask);
        else Ask();
    }

    /// <summary>Logs in after a while, a little longer each time.</summary>
    internal static void BeginLater()
    {
        if (APIServerManager.Instance.IsWaiting(Begin)) return;
        var delays = APIConstants.DEFAULT_TIME_RETRY;
        APIServerManager.Instance.After(delays[Math.Min(tries++, delays.Length - 1)], Begin);
    }

    /// <summary>Called when the server has answered a question with "I don't know you".</summary>
    internal static void BeginAsStranger()
    {
        if (App.Clock.Real - entered >= Pause) Begin();
    }

    /// <summary>Asks the server for the name of the country that the computer's settings say.</summary>
    internal static void Locate(Action? known = null) => APIServerManager.SendPostAPI(new APICountry(Device.Region), reply =>
    {
        if (reply.countryCode.Length > 0) DataUtils.SetString(PlayerPrefKey.PLAYER_COUNTRY, reply.countryCode);
        if (reply.country.Length > 0)
        {
            GameSetting.COUNTRY_NAME = reply.country;
            DataUtils.SetString(PlayerPrefKey.country, reply.country);
        }
        known?.Invoke();
    }, known);

    /// <param name="account">The account that the player has just chosen; null to log in as the player who was here last.</param>
    internal static APIBase<APILoginResult> Question(SocialAccount? account = null) =>
        account is not null || DataLoginUtils.SyncLoginType == 1 ? new APILoginByFacebook(account) : new APILoginByDevice();

    private static void Ask()
    {
        var (account, asker) = (PlayerChange.Wanted, DataLoginUtils.GetUserName());
        APIServerManager.SendPostAPI(Question(account), reply => Answered(reply, account, asker), () =>
        {
            (Phase, HasFailed) = (LoginPhase.Asked, true);
            // The player stays: the chat, which has said goodbye for him already, comes back.
            if (account is not null) GameSocketManager.Instance?.Stay();
            BeginLater();
        }, waiting: SaveSync.IsSendingAll);
    }

    private static void Answered(APILoginResult reply, SocialAccount? account, string asker)
    {
        Phase = LoginPhase.Asked;
        // Meanwhile the player has closed the window or signed out. The server takes this device for the wrong player now, and must be told the right one.
        if ((account is not null && account != PlayerChange.Wanted) || asker != DataLoginUtils.GetUserName())
        {
            Begin();
            return;
        }
        // Only an account that is refused again and again keeps its count: it is tried less and less often.
        if (reply.IsIn || DataLoginUtils.SyncLoginType != 1) tries = 0;
        if (account is not null) PlayerChange.Answered(account, reply);
        else if (reply.IsIn) Enter(reply.datas);
        else Refused(reply);
        // The player has chosen an account while this login was under way: now it is that one's turn.
        if (PlayerChange.Wanted is not null) Begin();
    }

    private static void Refused(APILoginResult reply)
    {
        HasFailed = true;
        // Only the first refusal is followed by another login at once. A server that refuses each one would be asked without a pause.
        var isAtOnce = !isRefused;
        isRefused = true;
        if (DataLoginUtils.SyncLoginType == 1)
        {
            EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
            // The code doesn't fit the account any more, or there is no such account: the game goes on as this device's player.
            // A save that waits to take the place of the one here isn't his.
            if (reply.status is "3" or "4") (DataLoginUtils.SyncLoginType, SaveSync.Phase) = (0, SavePhase.Unknown);
            else if (reply.datas.relogin_cloud_as_new == 1) DataLoginUtils.SyncUserId = 0;
            else isAtOnce = false;
        }
        // Only the game's own server may ask for that: by the device's id all others know the player.
        else if (reply.datas.need_create_new_device == 1 && LocalServer.OfOthers() is null)
        {
            DataLoginUtils.CreateNewDeviceID();
        }
        else
        {
            isAtOnce = false;
        }
        if (isAtOnce) Begin();
        else BeginLater();
    }

    /// <summary>The server has let the player in: whoever is here, or whoever has just taken his place.</summary>
    internal static void Enter(LoginData login)
    {
        var social = DataManager.m_DataSocial;
        isRefused = HasFailed = false;
        entered = App.Clock.Real;
        if (GameSetting.TryParseExactFormat(login.server_time, out var time)) TimeUtils.SyncServerTime(time);
        if (login.user_id != DataLoginUtils.SyncUserId) Forget();
        DataLoginUtils.SyncUserId = login.user_id;
        DataLoginUtils.SyncLoginType = Math.Max(0, DataLoginUtils.SyncLoginType);
        var profile = new ChangeProfileParam(login.avatar_id, login.avatar_url, login.fullname, login.avatar_frame);
        // Until 29 December 2026 servers didn't tell when. Such a profile counts as older than the one here,
        // but if that server has had the one here already, it was changed there since.
        var (at, isLater) = (
            login.chosen_at ?? 1,
            login.chosen_at is null && social.ChosenKnownBy.Contains(GameSetting.SERVER_API_BASE_URL, StringComparison.Ordinal));
        // He may have chosen something else on another server, or this one has never heard it.
        var isNews = social.Chosen.At > at && !isLater;
        if (isNews) profile = social.Chosen.Profile;
        else if (at > social.Chosen.At) social.Chosen = (profile, at);
        DataLoginUtils.SyncFullName = profile.fullname;
        DataLoginUtils.ReferralCode = login.ref_code;
        (social.avatarId, social.avatarUrl) = (profile.avatar_id, profile.avatar_url);
        GameSetting.DicProfile[login.user_id] = profile;
        if (isNews) GameSetting.TellProfile();
        if (DataLoginUtils.SyncLoginType == 0) SocialPlatformManager.FindOwnCode(login.sync_last_time);
        SaveSync.Compare(login);
        EventManager.RaiseAfterLoginEvent(result: true, loginCloud: false);
        Mails.Load();
        APIServerManager.CheckSendFriendDataToServer();
        if (SaveSync.IsHere) Unanswered.AskAgain();
    }

    /// <summary>Letters, friends and rankings of one player aren't shown to the next.</summary>
    internal static void Forget()
    {
        Until.NextAccount.Comes();
        EventManager.RaiseLogoutEvent();
    }
}
