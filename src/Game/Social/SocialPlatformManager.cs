using System.Security.Cryptography;
using System.Text;

namespace Zestova.Game.Social;

/// <summary>
/// Stands in for a social network, and says so to the player: friends are everybody who has signed in on the same game server.
/// An account is a code of twenty letters. Whoever types it on another computer plays on there.
/// </summary>
public sealed class SocialPlatformManager : ISocialNetwork
{
    private const int CodeLength = 20;
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>Whether the player is signed in.</summary>
    public static bool IsLoggedIn => DataLoginUtils.SyncLoginType == 1 && DataManager.m_DataSocial.fbId.Length > 0;

    /// <summary>The player's code in groups of five, easy to copy by hand.</summary>
    public static string Code => string.Join('-', DataManager.m_DataSocial.fbToken.Chunk(5).Select(static group => new string(group)));

    /// <summary>The account of a code; null when it can't be one.</summary>
    public static SocialAccount? AccountOf(string code, string name)
    {
        var letters = new string([.. code.ToUpperInvariant().Where(Letters.Contains)]);
        if (letters.Length != CodeLength) return null;
        // The id is seen by friends and must not betray the code.
        var id = Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes($"id {letters}")))[..8];
        return new SocialAccount($"local-{id}", name, letters);
    }

    /// <summary>For whoever types none. It stays the same on this computer: with another one he would be another player after signing out.</summary>
    public static string OwnCode()
    {
        var social = DataManager.m_DataSocial;
        if (social.ownToken.Length == 0) social.ownToken = RandomNumberGenerator.GetString(Letters, CodeLength);
        return social.ownToken;
    }

    /// <summary>Words to pass on, with the address where friends find this server if others can reach it. No network carries them.</summary>
    public static void Invite()
    {
        var words = Texts.Of("Friends/InviteText");
        Notice.Show(Texts.Of("Friends/Invite"), LocalServer.Meeting is { } address ? $"{words}\n{address}" : words);
    }

    public void SignIn(Action<SocialAccount?> signedIn) => SignInPopup.Open(signedIn);

    /// <summary>
    /// There is nothing to sign out of. But until 24 December 2026 no code was noted for this computer's own player:
    /// the next login tells whether this one is his (<see cref="FindOwnCode"/>).
    /// </summary>
    public void SignOut()
    {
        var social = DataManager.m_DataSocial;
        // The save here says who he is at the server, if it is his.
        social.Left = social.ownToken.Length == 0 && !DataLoginUtils.IsSaveOfAnother ? (social.fbToken, DataLoginUtils.Account) : ("", "");
    }

    /// <summary>This computer's own player has logged in. If it is he who has signed out before, the code was his.</summary>
    /// <param name="mark">That of his save at the server.</param>
    internal static void FindOwnCode(string mark)
    {
        var social = DataManager.m_DataSocial;
        var (code, account) = social.Left;
        if (account.Length == 0) return;
        if (code.Length > 0 && mark.EndsWith(account, StringComparison.Ordinal)) social.ownToken = code;
        social.Left = ("", "");
    }

    public void GetFriends(Action<IReadOnlyCollection<string>> known) => APIServerManager.SendPostAPI(new APISocialFriends(), reply =>
    {
        if (reply.IsSucessRequest()) known([.. reply.friends.Select(static friend => friend.id)]);
    });
}
