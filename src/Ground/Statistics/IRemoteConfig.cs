namespace Zestova.Game.Statistics;

/// <summary>A service that holds settings for all players.</summary>
public interface IRemoteConfig
{
    /// <summary>Gets the newest values, on a thread of its own; false when it can't.</summary>
    Task<bool> Fetch();

    /// <summary>A value as text, empty when there is none.</summary>
    string Get(string key);
}

/// <summary>No service is connected, so nothing can be fetched; tests put values in.</summary>
public sealed class LocalRemoteConfig : IRemoteConfig
{
    public Dictionary<string, string> Values { get; } = [];

    public Task<bool> Fetch() => Task.FromResult(Values.Count > 0);

    public string Get(string key) => Values.GetValueOrDefault(key, "");
}
