using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>The player's account at a social network, and the friends there who play, too.</summary>
public sealed partial class APIServerManager
{
    /// <summary>The player's social network, once there is one.</summary>
    public static ISocialNetwork? Network { get; set; }

    // Who the player wants to be, and as whom he is logging in, once the server has his save. Nothing changes here before it has agreed.
    private static SocialAccount? chosen, signingIn;

    /// <summary>The server hasn't answered yet whether he may be that one.</summary>
    internal static bool IsSigningIn => signingIn is not null;

    /// <summary>Lets the player sign in there, and plays on with that account. What was played so far stays with the player of this device.</summary>
    public void LoginByFacebook(Action? cancelled = null) => Network?.SignIn(account =>
    {
        chosen = account;
        if (account is null) cancelled?.Invoke();
        else SendSave(() => LoginFacebookCallBack(account));
    });

    /// <summary>The player has turned away before the server has answered: he isn't somebody else later, out of the blue.</summary>
    internal static void GiveUpSignIn() => chosen = signingIn = null;

    private void LoginFacebookCallBack(SocialAccount account)
    {
        if (chosen != account) return;
        EventManager.RaiseBeforeLoginEvent();
        signingIn = account;
        DoLogin();
    }

    /// <summary>Tells the server who the friends are, and hears which of them play.</summary>
    internal static void CheckSendFriendDataToServer()
    {
        if (DataLoginUtils.SyncLoginType != 1) return;
        Network?.GetFriends(static friends =>
        {
            if (friends.Count == 0) return;
            var ids = JsonSerializer.Serialize(friends);
            SendPostAPI(new APIFriendFaceBookAdd(ids), reply =>
            {
                if (reply.IsSucessRequest()) SendPostAPI(new APIUserInfoGetListFB(ids), SendAPIGetAllFriend);
            });
        });
    }

    private static void SendAPIGetAllFriend(APIUserInfoGetListFBResult reply)
    {
        if (!reply.IsSucessRequest() || DataLoginUtils.SyncLoginType != 1) return;
        GameSetting.lstInfoFriends = reply.userInfoList.Values.ToDictionary(static friend => friend.username);
        SocialDataManager.Instance?.GetTeamDataList(reply.userInfoList.Values.Select(static friend => friend.team_id), EventManager.RaiseFriendsEvent);
        EventManager.RaiseFriendsEvent();
    }
}
