using System.Collections;

namespace Zestova.Game.Server;

/// <summary>
/// The change from one player to another: somebody signs in with an account of the social network, or out of it.
/// The steps stand in their order, from <see cref="Begin"/> on, each with the ways out of it.
/// Until the last one nothing is different here, and whoever turns away stays who he is.
/// </summary>
public static class PlayerChange
{
    // Sends the save of whoever leaves, unless he turns away first.
    private static Routine? leaving;
    private static bool isSigningOut;

    /// <summary>The account that <see cref="Login"/> asks the server for, until that has said "yes" or "no".</summary>
    internal static SocialAccount? Wanted { get; private set; }

    /// <summary>The server is asked for the account that the player has chosen, or the game starts anew.</summary>
    internal static bool IsSigningIn => Wanted is not null || SaveSync.IsStartingAgain;

    /// <summary>Lets the player sign in at the social network. Another computer's account brings its own save; this one's waits until he signs out.</summary>
    public static void SignIn() => Login.Network?.SignIn(static account =>
    {
        if (account is null) return;
        // An account keeps its name where the player has typed its code, or has left the name that was proposed.
        if (account.IsKnown || account.Name == DataLoginUtils.SyncFullName) account = account with { Name = "" };
        Begin(account);
    });

    /// <summary>Leaves the account: the game starts anew, as this computer's own player.</summary>
    public static void SignOut() => Begin(null);

    /// <summary>The player has closed the window: a late "yes" of the server mustn't sign him in.</summary>
    internal static void GiveUpSignIn()
    {
        if (!isSigningOut) Stay();
    }

    // The player turns away, or wants something else. If the server takes him for another one by now, Login tells it who he is.
    private static void Stay()
    {
        Wanted = null;
        if (leaving is null or { IsOver: true }) return;
        leaving.Stop();
        APIServerManager.Instance.NoLongerAwait(Stay);
    }

    /// <param name="account">The account that the player has chosen; null to sign out.</param>
    private static void Begin(SocialAccount? account)
    {
        Stay();
        isSigningOut = account is null;
        leaving = APIServerManager.Instance.Run(Leave(account));
    }

    private static IEnumerator Leave(SocialAccount? account)
    {
        // The server gets the whole save of whoever leaves. Without its "yes" he stays, and may try again.
        var isSaved = false;
        var isOwn = account is { IsKnown: false } && account.Token == DataManager.m_DataSocial.ownToken;
        APIServerManager.Instance.Await(Stay);
        yield return SaveSync.SendAll(() => isSaved = true);
        APIServerManager.Instance.NoLongerAwait(Stay);
        if (!isSaved)
        {
            APIServerManager.TryAgain(() => Begin(Chosen()));
        }
        else if (account is null)
        {
            SaveSync.StartAgain(BecomeOwn);
        }
        else
        {
            // The server is asked for the account, again and again until it answers. Nothing covers the window meanwhile: the player may close it.
            EventManager.RaiseBeforeLoginEvent();
            Wanted = Chosen();
            Login.Begin();
        }

        // Meanwhile a login may have found out the own player's code, by which his other computers know him.
        SocialAccount? Chosen() => isOwn ? SocialPlatformManager.AccountOf(DataManager.m_DataSocial.ownToken, account!.Name) : account;
    }

    /// <summary>The server has said "yes" or "no" to the wanted account.</summary>
    internal static void Answered(SocialAccount account, APILoginResult reply)
    {
        Wanted = null;
        if (!reply.IsIn)
        {
            // There is no such account, or the code doesn't fit it. The player stays who he was, here and on the server.
            EventManager.RaiseAfterLoginEvent(result: false, loginCloud: false);
            // The words stand above the field with the code, where the player can correct it.
            TipText.CreateSocialError(account.IsKnown ? "Friends/CodeUnknown" : "Social/UNEXPECTED_ERROR_MSG", App.Stage.Input.Focus as Node);
        }
        // A guest comes together with his save, so the game starts anew.
        else if (account.Token != DataManager.m_DataSocial.ownToken)
        {
            SaveSync.StartAgain(() => Become(account, reply.datas));
        }
        else
        {
            Become(account, reply.datas);
        }
    }

    private static void Become(SocialAccount account, LoginData login)
    {
        var social = DataManager.m_DataSocial;
        (social.fbId, social.fbName, social.fbToken) = (account.Id, account.Name, account.Token);
        DataLoginUtils.SyncLoginType = 1;
        Login.Enter(login);
        if (account.Name.Length > 0) GameSetting.SendProfile(GameSetting.OwnProfile with { fullname = account.Name });
    }

    // This computer's own player is back, with his own save.
    private static void BecomeOwn()
    {
        Login.Network?.SignOut();
        SaveSync.TakeOwn();
        ClearLoginDatas();
        Login.Forget();
        Login.Begin();
    }

    private static void ClearLoginDatas()
    {
        var social = DataManager.m_DataSocial;
        social.fbId = social.fbName = social.fbToken = "";
        DataLoginUtils.SyncLoginType = DataLoginUtils.SyncUserId = DataLoginUtils.SyncAllDatas = DataLoginUtils.SyncForceLastDeviceId = 0;
        DataLoginUtils.SyncUserName = DataLoginUtils.SyncLastTime = "";
        // Until the server has answered, he is seen as he has chosen himself, not as whoever was here.
        var (own, at) = social.Chosen;
        (social.avatarId, social.avatarUrl, DataLoginUtils.SyncFullName) = (own.avatar_id, own.avatar_url, at > 0 ? own.fullname : "");
    }
}
