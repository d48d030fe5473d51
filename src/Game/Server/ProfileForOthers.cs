using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Server;

/// <summary>Tells the server how other players are to see this one.</summary>
public static class ProfileForOthers
{
    extension(GameSetting)
    {
        public static string ConvertNewProfileTojson(ChangeProfileParam profile) => System.Text.Json.JsonSerializer.Serialize(profile, APIResultBase.Json);

        /// <summary>The player has chosen what others are to see. He sees it at once; without an answer the next login tells it again.</summary>
        /// <param name="isAwaited">He has chosen it just now: without an answer he is told.</param>
        public static void SendProfile(ChangeProfileParam profile, Action? changed = null, bool isAwaited = false)
        {
            var social = DataManager.m_DataSocial;
            // A wrong clock never makes it older than what he has seen.
            social.Chosen = (profile, Math.Max(new DateTimeOffset(App.Clock.UtcNow).ToUnixTimeSeconds(), social.Chosen.At + 1));
            (social.avatarId, social.avatarUrl) = (profile.avatar_id, profile.avatar_url);
            DicProfile[DataLoginUtils.SyncUserId] = profile;
            GameSetting.TellProfile(changed, isAwaited);
        }

        /// <summary>Tells the server what the player has chosen, here or on another server.</summary>
        internal static void TellProfile(Action? changed = null, bool isAwaited = false)
        {
            var (profile, at) = DataManager.m_DataSocial.Chosen;
            APIServerManager.SendPostAPI(new APIChangeProfile(profile, at), reply =>
            {
                // Meanwhile he may have chosen something else.
                if (!reply.IsSucessRequest() || DataManager.m_DataSocial.Chosen.At != at) return;
                DataManager.m_DataSocial.ChosenKnownBy += $"{SERVER_API_BASE_URL} ";
                DataManager.m_DataSocial.changeProfile = 1;
                DataLoginUtils.SyncFullName = profile.fullname;
                EventManager.RaiseOnUserChangeProfileEvent();
                changed?.Invoke();
            }, waiting: isAwaited, retry: isAwaited);
        }
    }
}
