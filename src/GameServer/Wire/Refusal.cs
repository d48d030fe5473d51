namespace Zestova.GameServer.Wire;

/// <summary>Why something isn't done; the numbers are those of a reply's status.</summary>
internal enum Why
{
    /// <summary>Not as things are: claimed already, full, too early.</summary>
    NotNow = 1,
    NameTaken = 2,
    UnknownPlayer = 3,
    NoSuchThing = 4,
    OwnerOnly = 5,

    /// <summary>A field is missing, too long, no number.</summary>
    BadForm = 6,
}

/// <summary>Thrown, it undoes whatever the operation has written; returned as the reply, what was written stays.</summary>
internal sealed class Refusal(Why why, string reason, object? data = null) : Exception(reason)
{
    public Why Why => why;

    public object Reply => data ?? Json.Empty;
}
