namespace Zestova.Game.Server;

/// <summary>Players as others ask for them: the game itself shows those who come with a team or a ranking.</summary>
public sealed partial class SocialDataManager
{
    private static Dictionary<int, MemberData> dictMemberDatas = [];

    public void GetUserData(int userId, Action<MemberData> callBack)
    {
        if (dictMemberDatas.TryGetValue(userId, out var member)) callBack(member);
    }

    public void GetMemberDataList(IEnumerable<int> ids)
    {
        var missing = ids.Where(static id => !dictMemberDatas.ContainsKey(id)).Distinct().ToList();
        if (missing.Count == 0)
        {
            NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.MEMBER_DATA_LOAD);
            return;
        }
        APIServerManager.SendPostAPI(new APIUserInfoGetList(missing), static reply =>
        {
            foreach (var (id, member) in reply.memberData) dictMemberDatas[id] = member;
            NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.MEMBER_DATA_LOAD);
        });
    }

    private static void ReloadMyProfileData()
    {
        var (id, profile) = (DataLoginUtils.SyncUserId, GameSetting.OwnProfile);
        if (dictMemberDatas.TryGetValue(id, out var own))
            dictMemberDatas[id] = own with { name = profile.fullname, avatar_id = profile.avatar_id, avatar_url = profile.avatar_url };
    }
}
