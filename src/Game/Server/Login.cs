namespace Zestova.Game.Server;

/// <summary>How far the game has come in telling the server who plays here.</summary>
public enum LoginPhase
{
    /// <summary>It hasn't begun: there was no connection yet.</summary>
    Out,

    /// <summary>The server is asked. One login at a time.</summary>
    Asking,

    /// <summary>The server was asked. If it hasn't answered, or has said no, it is asked again after a while.</summary>
    Asked,
}

/// <summary>
/// Who plays here, and the way in and out: by this device, or by the player's account at the social network. The game logs in by itself until it works.
/// Nobody waits for that but who signs in or out, because his save goes first: <see cref="SaveSync.SendFirst"/>.
/// </summary>
public static class Login
{
    // Seconds in which a stranger isn't logged in again: the last login has just changed nothing.
    private const float Pause = 10;

    // When a login has worked; how many were put off since, and whether one was refused.
    private static double entered = double.NegativeInfinity;
    private static int tries;
    private static bool isRefused;

    // Who the player wants to be, once the server has his save. Nothing changes here before it has agreed.
    private static SocialAccount? wanted;

    public static LoginPhase Phase { get; private set; }

    /// <summary>The player's social network, once there is one.</summary>
    public static ISocialNetwork? Network { get; set; }

    /// <summary>The server hasn't answered yet whether he may be the one that he wants to be.</summary>
    internal static bool IsSigningIn => wanted is not null;

    /// <summary>Logs in as whom the player last was, or wants to be.</summary>
    public static void Begin()
    {
        APIServerManager.Instance.Cancel(Begin);
        if (Phase == LoginPhase.Asking) return;
        Phase = LoginPhase.Asking;
        // The first login tells where the player lives.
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

    /// <summary>To some question the server has answered that it doesn't know who asks.</summary>
    internal static void BeginAsStranger()
    {
        if (App.Clock.Real - entered >= Pause) Begin();
    }

    /// <summary>Lets the player sign in at his network, and plays on with that account. What was played so far stays with the player of this device.</summary>
    public static void SignIn(Action? cancelled = null) => Network?.SignIn(account =>
    {
        if (account is null) cancelled?.Invoke();
        else SaveSync.SendFirst(() => BeginAs(account));
    });

    /// <summary>The player has turned away before the server has answered: he isn't somebody else later, out of the blue.</summary>
    internal static void GiveUpSignIn()
    {
        wanted = null;
        // He may be in already, or even on his way out again.
        if (!SocialPlatformManager.IsLoggedIn) SaveSync.Stay();
    }

    /// <summary>
    /// Leaves the account and starts the game anew, as the player of this device. Nothing is taken off this computer before the server has the whole save.
    /// </summary>
    public static void SignOut() => SaveSync.SendFirst(static () =>
    {
        // He may have tried another account, without an answer yet.
        wanted = null;
        Network?.SignOut();
        SaveSync.TakeOwn();
        ClearLoginDatas();
        Forget();
        Begin();
        SaveSync.StartAgain();
    });

    /// <summary>Asks where the player lives, by the region that the computer's settings name.</summary>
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

    /// <param name="account">Who the player wants to be; if nothing is said, who he is.</param>
    internal static APIBase<APILoginResult> Question(SocialAccount? account = null) =>
        account is not null || DataLoginUtils.SyncLoginType == 1 ? new APILoginByFacebook(account) : new APILoginByDevice();

    private static void BeginAs(SocialAccount account)
    {
        EventManager.RaiseBeforeLoginEvent();
        wanted = account;
        Begin();
    }

    private static void Ask()
    {
        var (account, asker) = (wanted, DataLoginUtils.GetUserName());
        APIServerManager.SendPostAPI(Question(account), reply => Answered(reply, account, asker), static () =>
        {
            Phase = LoginPhase.Asked;
            SaveSync.CantLeave();
            BeginLater();
        }, waiting: SaveSync.IsLeaving);
    }

    private static void Answered(APILoginResult reply, SocialAccount? account, string asker)
    {
        Phase = LoginPhase.Asked;
        // He has turned away or signed out meanwhile: the server hears who he is now.
        if ((account is not null && wanted != account) || asker != DataLoginUtils.GetUserName())
        {
            Begin();
            return;
        }
        var isIn = reply.IsSucessRequest() && reply.datas.user_id > 0;
        // An account that is refused again and again is asked for less and less often.
        if (isIn || DataLoginUtils.SyncLoginType != 1) tries = 0;
        if (account is not null)
        {
            wanted = null;
            if (!isIn)
            {
                SignInRefused(account);
                return;
            }
            var social = DataManager.m_DataSocial;
            (social.fbId, social.fbName, social.fbToken) = (account.Id, account.Name, account.Token);
            DataLoginUtils.NotePlayer();
            DataLoginUtils.SyncLoginType = 1;
        }
        if (isIn) Enter(reply.datas);
        else Refused(reply);
        // It was asked for while another login was under way.
        if (wanted is not null) Begin();
    }

    // There is no such account, or it is somebody else's. The player stays who he was, here and on the server.
    private static void SignInRefused(SocialAccount account)
    {
        EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
        // Above the code that was typed: it is to be mended, or belongs to another server.
        TipText.CreateSocialError(account.IsKnown ? "Friends/CodeUnknown" : "Social/UNEXPECTED_ERROR_MSG", App.Stage.Input.Focus as Node);
    }

    private static void Refused(APILoginResult reply)
    {
        SaveSync.CantLeave();
        // Not again and again: a server that always wants another device gets its answer when the time has come.
        var isAtOnce = !isRefused;
        isRefused = true;
        if (DataLoginUtils.SyncLoginType == 1)
        {
            EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
            // The account there is another one's, or its proof no longer holds.
            if (reply.status == "3") DataLoginUtils.SyncLoginType = 0;
            else if (reply.datas.relogin_cloud_as_new == 1) DataLoginUtils.SyncUserId = 0;
            else isAtOnce = false;
        }
        else if (reply.datas.need_create_new_device == 1)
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

    private static void Enter(LoginData login)
    {
        var social = DataManager.m_DataSocial;
        var bringsName = BringsName(login);
        var profile = bringsName ? GameSetting.OwnProfile : new ChangeProfileParam(login.avatar_id, login.avatar_url, login.fullname, login.avatar_frame);
        isRefused = false;
        entered = App.Clock.Real;
        if (GameSetting.TryParseExactFormat(login.server_time, out var time)) TimeUtils.SyncServerTime(time);
        if (login.user_id != DataLoginUtils.SyncUserId) Forget();
        DataLoginUtils.SyncUserId = login.user_id;
        DataLoginUtils.SyncLoginType = Math.Max(0, DataLoginUtils.SyncLoginType);
        DataLoginUtils.SyncFullName = profile.fullname;
        DataLoginUtils.ReferralCode = login.ref_code;
        (social.avatarId, social.avatarUrl) = (profile.avatar_id, profile.avatar_url);
        GameSetting.DicProfile[login.user_id] = profile;
        if (bringsName) GameSetting.SendProfile(profile, () => social.changedAs = "");
        SaveSync.Compare(login);
        EventManager.RaiseAfterLoginEvent(result: true, loginCloud: false);
        Mails.Load();
        APIServerManager.CheckSendFriendDataToServer();
        if (SaveSync.IsHere) Unanswered.AskAgain();
        SaveSync.GoOnLeaving();
    }

    /// <summary>Whether a player known elsewhere has to tell this server the name that he has chosen there.</summary>
    private static bool BringsName(LoginData login)
    {
        var (cameFrom, social) = (DataLoginUtils.Account, DataManager.m_DataSocial);
        if (cameFrom.Length == 0 || DataLoginUtils.IsSaveOfAnother) return false;
        // Here for the first time: this server has made one up for him, or heard that of the computer's own player.
        if (login.sync_last_time.Length == 0) return social.changeProfile == 1 || DataLoginUtils.Guest.Length > 0;
        // This server isn't the one that he has told it, and may know his former one.
        return social.changedAs == cameFrom && !login.sync_last_time.EndsWith(cameFrom, StringComparison.Ordinal);
    }

    private static void ClearLoginDatas()
    {
        var social = DataManager.m_DataSocial;
        social.fbId = social.fbName = social.fbToken = "";
        DataLoginUtils.NotePlayer();
        DataLoginUtils.SyncLoginType = DataLoginUtils.SyncUserId = DataLoginUtils.SyncAllDatas = DataLoginUtils.SyncForceLastDeviceId = 0;
        DataLoginUtils.SyncUserName = DataLoginUtils.SyncLastTime = "";
    }

    // What the server has told one player isn't shown to the next.
    private static void Forget()
    {
        (GameSetting.datas, GameSetting.lstInfoFriends, GameSetting.ItemsLeaderB) = (null, [], []);
        EventManager.RaiseLogoutEvent();
    }
}
