namespace Zestova.Game.Server;

/// <summary>Players by their number. The game shows those who come with a team or a ranking.</summary>
public static class SocialDataManagerNames
{
    private static readonly Known<Dictionary<int, MemberData>> known = new(Until.NextAccount);

    extension(SocialDataManager manager)
    {
        public void GetUserData(int userId, Action<MemberData> callBack)
        {
            if (!known.Now.TryGetValue(userId, out var member)) return;
            var (player, own) = (DataLoginUtils.SyncUserId, GameSetting.OwnProfile);
            callBack(userId == player ? member with { name = own.fullname, avatar_id = own.avatar_id, avatar_url = own.avatar_url } : member);
        }

        public void GetMemberDataList(IEnumerable<int> ids)
        {
            var missing = ids.Where(static id => !known.Now.ContainsKey(id)).Distinct().ToList();
            if (missing.Count == 0)
            {
                NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.MEMBER_DATA_LOAD);
                return;
            }
            APIServerManager.SendPostAPI(new APIUserInfoGetList(missing), static reply =>
            {
                foreach (var (id, member) in reply.memberData) known.Now[id] = member;
                NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.MEMBER_DATA_LOAD);
            });
        }
    }
}
