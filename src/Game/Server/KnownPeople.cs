using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Server;

/// <summary>Letters and friends as the server has told them.</summary>
public static class KnownPeople
{
    private static readonly Known<Told> told = new(Until.NextAccount);

    extension(GameSetting)
    {
        /// <summary>The player's letters, newest first; null until the server has told them. <see cref="Mails.Load"/> fetches them.</summary>
        public static ref List<EmailData>? datas => ref told.Now.Letters;

        /// <summary>Friends from the social network who play, by their id there.</summary>
        public static ref Dictionary<string, InfoFriends> lstInfoFriends => ref told.Now.Friends;
    }

    private sealed class Told
    {
        public List<EmailData>? Letters;
        public Dictionary<string, InfoFriends> Friends = [];
    }
}
