namespace Zestova.Game.Statistics;

/// <summary>A service that counts what players do.</summary>
public interface IAnalytics
{
    /// <summary>Gets ready, on a thread of its own; false when it can't.</summary>
    Task<bool> Start();

    /// <param name="parameters">Each an int, a double or a text.</param>
    void LogEvent(string name, (string Key, object Value)[] parameters);

    void SetUserProperty(string name, string value);
}

/// <summary>No service is connected: everything goes to the <see cref="LocalTrace"/>.</summary>
public sealed class LocalAnalytics : IAnalytics
{
    public Task<bool> Start() => Task.FromResult(true);

    public void LogEvent(string name, (string Key, object Value)[] parameters) => LocalTrace.Write("event", name, parameters);

    public void SetUserProperty(string name, string value) => LocalTrace.Write("property", name, ("value", value));
}
