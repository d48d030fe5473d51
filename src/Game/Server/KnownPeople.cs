using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Server;

/// <summary>Letters and friends as the server has told them.</summary>
public static class KnownPeople
{
    private static List<EmailData>? datasNow;

    private static Dictionary<string, InfoFriends> lstInfoFriendsNow = [];

    extension(GameSetting)
    {
        /// <summary>The player's letters, newest first; null until the server has told them. <see cref="Mails.Load"/> fetches them.</summary>
        public static List<EmailData>? datas { get => datasNow; set => datasNow = value; }

        /// <summary>Friends from the social network who play, by their id there.</summary>
        public static Dictionary<string, InfoFriends> lstInfoFriends { get => lstInfoFriendsNow; set => lstInfoFriendsNow = value; }
    }
}
