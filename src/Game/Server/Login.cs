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
/// The start, the map or the first connection calls <see cref="Begin"/>, and the game goes on meanwhile. Screens call <see cref="SignIn"/> and <see cref="SignOut"/>:
/// there the player waits, because first the server must have his save (<see cref="SaveSync.SendFirst"/>).
/// </summary>
public static class Login
{
    // When the server says "I don't know you" within these seconds after a login, another login would change nothing.
    private const float Pause = 10;

    // When the last login has worked. Since then: how many were put off, and whether the server has refused one.
    private static double entered = double.NegativeInfinity;
    private static int tries;
    private static bool isRefused;

    // The account that the player has just chosen, until the server has said "yes" or "no". Before a "yes" nothing changes here.
    private static SocialAccount? wanted;

    public static LoginPhase Phase { get; private set; }

    /// <summary>The player's social network, once there is one.</summary>
    public static ISocialNetwork? Network { get; set; }

    /// <summary>The player has chosen an account, and the server hasn't answered yet, or the game starts anew with it.</summary>
    internal static bool IsSigningIn => wanted is not null || SaveSync.IsStartingAgain;

    /// <summary>Logs in with the account that the player has just chosen, otherwise as the player who was here last.</summary>
    public static void Begin()
    {
        APIServerManager.Instance.Cancel(Begin);
        // While the game starts anew only a newly chosen account logs in: the newer save that it starts with isn't needed then.
        if (Phase == LoginPhase.Asking || (SaveSync.IsStartingAgain && wanted is null)) return;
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

    /// <summary>Lets the player sign in at the social network. An account of another computer brings its own save; this computer's waits until he signs out.</summary>
    public static void SignIn() => Network?.SignIn(static account =>
    {
        if (account is null) return;
        // An account keeps its name where the player has typed its code, or has left the name that was proposed.
        if (account.IsKnown || account.Name == DataLoginUtils.SyncFullName) account = account with { Name = "" };
        SaveSync.SendFirst(() => BeginAs(account));
    });

    /// <summary>The player has closed the window: a late "yes" of the server mustn't sign him in.</summary>
    internal static void GiveUpSignIn()
    {
        wanted = null;
        // Whoever is signed in already may be waiting to sign out: that goes on.
        if (!SocialPlatformManager.IsLoggedIn) SaveSync.Stay();
    }

    /// <summary>Leaves the account and starts the game anew, as this computer's own player. Before that the server must have the account's whole save.</summary>
    public static void SignOut() => SaveSync.SendFirst(static () =>
    {
        // Another account may still wait for its answer: that mustn't sign the player in again.
        wanted = null;
        SaveSync.StartAgain(static () =>
        {
            Network?.SignOut();
            SaveSync.TakeOwn();
            ClearLoginDatas();
            Forget();
            Begin();
        });
    });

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

    private static void BeginAs(SocialAccount account)
    {
        EventManager.RaiseBeforeLoginEvent();
        wanted = account;
        Begin();
    }

    private static void Ask()
    {
        var (account, asker) = (wanted, DataLoginUtils.GetUserName());
        APIServerManager.SendPostAPI(Question(account), reply => Answered(reply, account, asker), () =>
        {
            Phase = LoginPhase.Asked;
            // The chat has said goodbye already.
            if (account is not null) GameSocketManager.Instance?.Stay();
            SaveSync.CantLeave();
            BeginLater();
        }, waiting: SaveSync.IsLeaving);
    }

    private static void Answered(APILoginResult reply, SocialAccount? account, string asker)
    {
        Phase = LoginPhase.Asked;
        // Meanwhile the player has closed the window or signed out. The server takes this device for the wrong player now, and must be told the right one.
        if ((account is not null && wanted != account) || asker != DataLoginUtils.GetUserName())
        {
            Begin();
            return;
        }
        var isIn = reply.IsSucessRequest() && reply.datas.user_id > 0;
        // Only an account that is refused again and again keeps its count: it is tried less and less often.
        if (isIn || DataLoginUtils.SyncLoginType != 1) tries = 0;
        if (account is not null)
        {
            wanted = null;
            if (!isIn)
            {
                SignInRefused(account);
                return;
            }
            // A guest comes together with his save.
            if (account.Token == DataManager.m_DataSocial.ownToken) Become(account, reply.datas);
            else SaveSync.StartAgain(() => Become(account, reply.datas));
        }
        else if (isIn)
        {
            Enter(reply.datas);
        }
        else
        {
            Refused(reply);
        }
        // The player has chosen an account while this login was under way: now it is that one's turn.
        if (wanted is not null) Begin();
    }

    private static void Become(SocialAccount account, LoginData login)
    {
        var social = DataManager.m_DataSocial;
        (social.fbId, social.fbName, social.fbToken) = (account.Id, account.Name, account.Token);
        DataLoginUtils.NotePlayer();
        DataLoginUtils.SyncLoginType = 1;
        Enter(login);
        if (account.Name.Length > 0) GameSetting.SendProfile(GameSetting.OwnProfile with { fullname = account.Name });
    }

    // There is no such account, or the code doesn't fit it. The player stays who he was, here and on the server.
    private static void SignInRefused(SocialAccount account)
    {
        EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
        // The words stand above the field with the code, where the player can correct it.
        TipText.CreateSocialError(account.IsKnown ? "Friends/CodeUnknown" : "Social/UNEXPECTED_ERROR_MSG", App.Stage.Input.Focus as Node);
        SaveSync.GoOnLeaving();
    }

    private static void Refused(APILoginResult reply)
    {
        SaveSync.CantLeave();
        // Only the first refusal is followed by another login at once. A server that refuses each one would be asked without a pause.
        var isAtOnce = !isRefused;
        isRefused = true;
        if (DataLoginUtils.SyncLoginType == 1)
        {
            EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
            // The code doesn't fit the account any more: the game goes on as this device's player.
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
        isRefused = false;
        entered = App.Clock.Real;
        if (GameSetting.TryParseExactFormat(login.server_time, out var time)) TimeUtils.SyncServerTime(time);
        if (login.user_id != DataLoginUtils.SyncUserId) Forget();
        DataLoginUtils.SyncUserId = login.user_id;
        DataLoginUtils.SyncLoginType = Math.Max(0, DataLoginUtils.SyncLoginType);
        var profile = new ChangeProfileParam(login.avatar_id, login.avatar_url, login.fullname, login.avatar_frame);
        // A former server doesn't tell when. Its profile counts as older than the one here; but if it has had that one already, it was changed there since.
        var (at, isLater) = (login.chosen_at ?? 1, login.chosen_at is null && social.ChosenKnownBy.Contains(GameSetting.SERVER_API_BASE_URL, StringComparison.Ordinal));
        // He may have chosen something else on another server, or this one has never heard it.
        var isNews = social.Chosen.At > at && !isLater;
        if (isNews) profile = social.Chosen.Profile;
        else if (at > social.Chosen.At) social.Chosen = (profile, at);
        DataLoginUtils.SyncFullName = profile.fullname;
        DataLoginUtils.ReferralCode = login.ref_code;
        (social.avatarId, social.avatarUrl) = (profile.avatar_id, profile.avatar_url);
        GameSetting.DicProfile[login.user_id] = profile;
        if (isNews) GameSetting.TellProfile();
        SaveSync.Compare(login);
        EventManager.RaiseAfterLoginEvent(result: true, loginCloud: false);
        Mails.Load();
        APIServerManager.CheckSendFriendDataToServer();
        if (SaveSync.IsHere) Unanswered.AskAgain();
        SaveSync.GoOnLeaving();
    }

    private static void ClearLoginDatas()
    {
        var social = DataManager.m_DataSocial;
        social.fbId = social.fbName = social.fbToken = "";
        DataLoginUtils.NotePlayer();
        DataLoginUtils.SyncLoginType = DataLoginUtils.SyncUserId = DataLoginUtils.SyncAllDatas = DataLoginUtils.SyncForceLastDeviceId = 0;
        DataLoginUtils.SyncUserName = DataLoginUtils.SyncLastTime = "";
    }

    // Letters, friends and rankings of one player aren't shown to the next.
    private static void Forget()
    {
        (GameSetting.datas, GameSetting.lstInfoFriends, GameSetting.ItemsLeaderB) = (null, [], []);
        EventManager.RaiseLogoutEvent();
    }
}
