namespace Zestova.Game.Server;

/// <summary>How much a question says about who asks.</summary>
public enum Identity
{
    /// <summary>The device alone.</summary>
    Device,

    /// <summary>The device and the player.</summary>
    Short,

    /// <summary>Also how the player is logged in: what nearly all operations want.</summary>
    Full,
}

/// <summary>
/// A question to the game's server; <see cref="APIServerManager.SendPostAPI"/> asks it. Each operation has a class, some of them one line:
/// <code>
/// public sealed class APITeamMe() : APIBase&lt;APITeamMeResult&gt;("team_me");
/// </code>
/// What else goes with it is added by its constructor with <see cref="AddField(string, string)"/>.
/// </summary>
public abstract class APIBase(string protocol, Identity identity)
{
    /// <summary>The operation's name.</summary>
    public string protocol { get; } = protocol;

    /// <summary>The fields beyond those that say who asks.</summary>
    protected List<KeyValuePair<string, string>> data { get; } = [];

    public void AddField(string name, string value) => data.Add(new(name, value));

    public void AddField(string name, int value) => AddField(name, value.ToString());

    /// <summary>The whole form as it is sent now: who asks may have changed since the question was made.</summary>
    public virtual KeyValuePair<string, string>[] GetPostData() =>
        [.. InitPostData().Select(static field => KeyValuePair.Create(field.Name, field.Value)), .. data];

    /// <summary>The fields that say who asks.</summary>
    protected virtual IEnumerable<(string Name, string Value)> InitPostData()
    {
        yield return ("device_id", DataLoginUtils.GetDeviceID());
        if (identity == Identity.Device) yield break;
        // Whoever has signed out has no number before the next login. With 0 the server would take him for the account that he has left.
        var isNobody = (DataLoginUtils.SyncUserId, DataLoginUtils.SyncLoginType) == (0, 0);
        yield return ("user_id", isNobody ? "-1" : DataLoginUtils.SyncUserId.ToString());
        if (identity == Identity.Short) yield break;
        yield return ("username", DataLoginUtils.SyncUserName);
        yield return ("login_type", DataLoginUtils.SyncLoginType.ToString());
    }
}

/// <inheritdoc/>
/// <typeparam name="T">The answer; <see cref="APIResultBase"/> when only success counts.</typeparam>
public abstract class APIBase<T>(string protocol, Identity identity = Identity.Full) : APIBase(protocol, identity) where T : APIResultBase, new()
{
    /// <summary>What has to be over before it is sent.</summary>
    internal virtual Wait? Prepare() => null;

    /// <summary>No answer has come that can be used.</summary>
    internal virtual void Missed() { }

    /// <summary>Gets the server's answer before anybody else does.</summary>
    internal virtual void Take(T reply) { }
}
