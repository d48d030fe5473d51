namespace Zestova.Game.Server;

/// <summary>Players by their number. The game shows those who come with a team or a ranking.</summary>
public static class SocialDataManagerNames
{
    private static Dictionary<int, MemberData> known = [];
    private static int asker;

    /// <summary>Whom the server has told of since the player is here.</summary>
    private static Dictionary<int, MemberData> Known
    {
        get
        {
            if (asker != DataLoginUtils.SyncUserId) (known, asker) = ([], DataLoginUtils.SyncUserId);
            return known;
        }
    }

    extension(SocialDataManager manager)
    {
        public void GetUserData(int userId, Action<MemberData> callBack)
        {
            if (!Known.TryGetValue(userId, out var member)) return;
            var own = GameSetting.OwnProfile;
            callBack(userId == asker ? member with { name = own.fullname, avatar_id = own.avatar_id, avatar_url = own.avatar_url } : member);
        }

        public void GetMemberDataList(IEnumerable<int> ids)
        {
            var missing = ids.Where(static id => !Known.ContainsKey(id)).Distinct().ToList();
            if (missing.Count == 0)
            {
                NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.MEMBER_DATA_LOAD);
                return;
            }
            APIServerManager.SendPostAPI(new APIUserInfoGetList(missing), static reply =>
            {
                foreach (var (id, member) in reply.memberData) Known[id] = member;
                NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.MEMBER_DATA_LOAD);
            });
        }
    }
}
