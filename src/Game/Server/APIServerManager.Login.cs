namespace Zestova.Game.Server;

/// <summary>The login: by this device, or by the player's account at the social network. It is tried again until it works, and the player never waits for it.</summary>
public sealed partial class APIServerManager
{
    private int loginRetryTimes;
    private bool isLoggingIn, isAnotherDevice;
    private double entered = double.NegativeInfinity;

    // What waits for the login. So does the player: it would come out of the blue in the middle of his next shift.
    private Action? loggedIn
    {
        get;
        set
        {
            if (value is null) NoLongerAwait(ForgetNext);
            else if (field is null) Await(ForgetNext);
            field = value;
        }
    }

    private void ForgetNext() => loggedIn = null;

    /// <summary>Whether a login has worked, or was at least begun, since the program started.</summary>
    public static bool isLogin { get; private set; }

    public static bool isCallLogin { get; private set; }

    /// <summary>Logs in as whom the player last was. One attempt at a time.</summary>
    public void DoLogin() => DoLogin(null);

    /// <param name="next">What waits for it. Without an answer the player is told, and may try again.</param>
    private void DoLogin(Action? next)
    {
        loggedIn = next ?? loggedIn;
        isCallLogin = true;
        Cancel(DoLogin);
        if (isLoggingIn) return;
        isLoggingIn = true;
        // The first login tells where the player lives.
        if (GameSetting.COUNTRY_NAME.Length == 0) GetCountry(Send);
        else Send();
    }

    /// <summary>
    /// Leaves the account and starts the game anew, as the player of this device. Nothing is taken off this computer before the server has the whole save.
    /// </summary>
    public void DoLogOut() => SendSave(() =>
    {
        Network?.SignOut();
        newerSave = null;
        // The computer's own player stays what he is.
        if (DataLoginUtils.SaveOwner.Length > 0) DataSyncUtils.ChangeOwner("");
        ClearLoginDatas();
        Forget();
        DoLogin();
        StartAgain();
    });

    /// <summary>Asks where the player lives, by the region that the computer's settings name.</summary>
    public static void GetCountry(Action? known = null) => SendPostAPI(new APICountry(Device.Region), reply =>
    {
        if (reply.countryCode.Length > 0) DataUtils.SetString(PlayerPrefKey.PLAYER_COUNTRY, reply.countryCode);
        if (reply.country.Length > 0)
        {
            GameSetting.COUNTRY_NAME = reply.country;
            DataUtils.SetString(PlayerPrefKey.country, reply.country);
        }
        known?.Invoke();
    }, known);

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

    private static APIBase<APILoginResult> Login(SocialAccount? wanted = null) =>
        wanted is not null || DataLoginUtils.SyncLoginType == 1 ? new APILoginByFacebook(wanted) : new APILoginByDevice();

    private void Send()
    {
        var (wanted, asker) = (signingIn, DataLoginUtils.GetUserName());
        SendPostAPI(Login(wanted), reply => Answered(reply, wanted, asker), () =>
        {
            isLoggingIn = false;
            if (loggedIn is { } next) TryAgain(next);
            loggedIn = null;
            DoRetryLogin();
        }, waiting: loggedIn is not null);
    }

    private void Answered(APILoginResult reply, SocialAccount? wanted, string asker)
    {
        isLoggingIn = false;
        // He has turned away or signed out meanwhile: the server hears who he is now.
        if ((wanted is not null && signingIn != wanted) || asker != DataLoginUtils.GetUserName())
        {
            DoLogin();
            return;
        }
        var isIn = reply.IsSucessRequest() && reply.datas.user_id > 0;
        // An account that is refused again and again is asked for less and less often.
        if (isIn || DataLoginUtils.SyncLoginType != 1) loginRetryTimes = 0;
        if (wanted is not null)
        {
            signingIn = null;
            if (!isIn)
            {
                SignInRefused(wanted);
                return;
            }
            var social = DataManager.m_DataSocial;
            (social.fbId, social.fbName, social.fbToken) = (wanted.Id, wanted.Name, wanted.Token);
            DataLoginUtils.NotePlayer();
            DataLoginUtils.SyncLoginType = 1;
        }
        if (isIn) Enter(reply.datas);
        var next = loggedIn;
        loggedIn = null;
        if (isIn)
        {
            next?.Invoke();
        }
        else
        {
            Refused(reply);
            if (next is not null) TryAgain(next);
        }
        // It was asked for while another login was under way.
        if (signingIn is not null) DoLogin();
    }

    // There is no such account, or it is somebody else's. The player stays who he was, here and on the server.
    private static void SignInRefused(SocialAccount wanted)
    {
        EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
        // Above the code that was typed: it is to be mended, or belongs to another server.
        TipText.CreateSocialError(wanted.IsKnown ? "Friends/CodeUnknown" : "Social/UNEXPECTED_ERROR_MSG", App.Stage.Input.Focus as Node);
    }

    private void Refused(APILoginResult reply)
    {
        // Not again and again: a server that always wants another device gets its answer when the time has come.
        var isAtOnce = !isAnotherDevice;
        isAnotherDevice = true;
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
        if (isAtOnce) DoLogin();
        else DoRetryLogin();
    }

    /// <summary>Logs in after a while, a little longer each time.</summary>
    internal void DoRetryLogin()
    {
        if (IsWaiting(DoLogin)) return;
        var delays = APIConstants.DEFAULT_TIME_RETRY;
        After(delays[Math.Min(loginRetryTimes++, delays.Length - 1)], DoLogin);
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

    private void Enter(LoginData login)
    {
        var social = DataManager.m_DataSocial;
        var bringsName = BringsName(login);
        var profile = bringsName ? GameSetting.OwnProfile : new ChangeProfileParam(login.avatar_id, login.avatar_url, login.fullname, login.avatar_frame);
        isLogin = true;
        isAnotherDevice = false;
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
        TakeSave(login);
        EventManager.RaiseAfterLoginEvent(result: true, loginCloud: false);
        Mails.Load();
        CheckSendFriendDataToServer();
        if (newerSave is null) Unanswered.AskAgain();
    }
}
