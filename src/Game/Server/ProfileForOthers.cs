using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Server;

/// <summary>Tells the server how other players are to see this one.</summary>
public static class ProfileForOthers
{
    extension(GameSetting)
    {
        public static string ConvertNewProfileTojson(ChangeProfileParam profile) => System.Text.Json.JsonSerializer.Serialize(profile, APIResultBase.Json);

        /// <summary>Tells the server what other players are to see. It counts once the server has it; without an answer the next login tells it again.</summary>
        /// <param name="isAwaited">The player has chosen it just now: without an answer he is told.</param>
        public static void SendProfile(ChangeProfileParam profile, Action? changed = null, bool isAwaited = false)
        {
            DataManager.m_DataSocial.Untold = profile;
            DataManager.m_DataSocial.untoldAs = DataLoginUtils.Account;
            APIServerManager.SendPostAPI(new APIChangeProfile(profile), reply =>
            {
                if (DataManager.m_DataSocial.Untold == profile) DataManager.m_DataSocial.untoldAs = "";
                if (!reply.IsSucessRequest()) return;
                DicProfile[DataLoginUtils.SyncUserId] = profile;
                (DataManager.m_DataSocial.avatarId, DataManager.m_DataSocial.avatarUrl, DataManager.m_DataSocial.changeProfile) = (profile.avatar_id, profile.avatar_url, 1);
                DataManager.m_DataSocial.changedAs = DataLoginUtils.Account;
                DataLoginUtils.SyncFullName = profile.fullname;
                EventManager.RaiseOnUserChangeProfileEvent();
                changed?.Invoke();
            }, waiting: isAwaited, retry: isAwaited);
        }
    }
}
