namespace Zestova.Game.Server;

/// <summary>What the login needs of a social network. Whoever brings one sets <see cref="Login.Network"/>.</summary>
public interface ISocialNetwork
{
    /// <summary>Lets the player sign in; null when he did not.</summary>
    void SignIn(Action<SocialAccount?> signedIn);

    void SignOut();

    /// <summary>The ids of the player's friends there.</summary>
    void GetFriends(Action<IReadOnlyCollection<string>> known);
}

/// <param name="Token">Proves that the account is the player's: never show or log it.</param>
/// <param name="IsKnown">He has it already, or says so: it must not be made.</param>
public sealed record SocialAccount(string Id, string Name, string Token, bool IsKnown = false);
