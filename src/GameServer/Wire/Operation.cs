namespace Zestova.GameServer.Wire;

/// <summary>Who may ask for an operation.</summary>
internal enum Asker
{
    /// <summary>A player. If the form has his number, it must be the device's own.</summary>
    Player,

    /// <summary>A device with an account; the form names no player.</summary>
    Device,

    Anybody,
}

/// <summary>Something that the game can ask for. Its work returns the reply's data or ends in a <see cref="Refusal"/>.</summary>
internal sealed record Operation(string Name, Func<Turn, Form, object> Work, Asker Asker = Asker.Player)
{
    public const int UsualSize = 64 * 1024;

    public int MostBytes { get; init; } = UsualSize;

    /// <summary>The form may carry a once_id: sent again after a "yes", it gets the same answer and nothing else happens.</summary>
    public bool Once { get; init; }

    /// <summary>The reply is the data alone, without status.</summary>
    public bool Bare { get; init; }

    /// <summary>Returned by what the asker hears of anyway, because the whole team does.</summary>
    public static readonly object NoAnswer = new();

    /// <summary>All operations; each topic lists its own.</summary>
    public static readonly Dictionary<string, Operation> All = Table(
        Accounts.Operations, Saves.Operations, Profiles.Operations, Mails.Operations, Bulletin.Operations,
        SocialNetwork.Operations, Tournaments.Operations, TeamLists.Operations, Membership.Operations);

    /// <summary>What comes over the socket from players who have announced themselves.</summary>
    public static readonly Dictionary<string, Operation> Events = Table(TeamChat.Events, Helping.Events);

    private static Dictionary<string, Operation> Table(params Operation[][] topics) =>
        topics.SelectMany(static topic => topic).ToDictionary(static operation => operation.Name);
}
