using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>The player's friends at his social network who play, too.</summary>
public sealed partial class APIServerManager
{
    /// <summary>Tells the server who the friends are, and hears which of them play.</summary>
    internal static void CheckSendFriendDataToServer()
    {
        if (DataLoginUtils.SyncLoginType != 1) return;
        Login.Network?.GetFriends(static friends =>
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
