namespace Zestova.Game.Publisher;

public enum AdType { Interstitial, Reward }

/// <summary>Whether something came to the player or was spent.</summary>
public enum FlowType { Source, Sink }

public enum LevelStatus { Fail, Pass }

/// <summary>
/// The publisher's log (<see cref="DWHLog.Log"/>). Levels count on through the worlds, but not in the store's own record of a purchase; times are seconds.
/// </summary>
public interface ILog
{
    void ActionLog(string from, string to, int time, int priority);

    void ActionLog(string from, string to, TimeSpan time, int priority) => ActionLog(from, to, (int)time.TotalSeconds, priority);

    void AdsLog(int maxPassedLevel, AdType type, string adWhere);

    void FunnelLog(int maxPassedLevel, string funnelName, string action, int priority);

    void InAppLog(int maxPassedLevel, string productId, string currencyCode, string price, string transactionId, string purchaseToken, string where);

    void LevelLog(int level, int duration, int wave, string difficulty, LevelStatus status);

    void LevelLog(int level, TimeSpan duration, int wave, string difficulty, LevelStatus status) =>
        LevelLog(level, (int)duration.TotalSeconds, wave, difficulty, status);

    void PropertyLog(int maxPassedLevel, string name, string value, int priority);

    void ResourceLog(int maxPassedLevel, FlowType flowType, string itemType, string itemId, string currency, long amount);

    void SessionLog(int maxPassedLevel, int sessionTime, string gameMod);

    void SessionLog(int sessionTime, string gameMod) => SessionLog(0, sessionTime, gameMod);

    void SessionLog(int maxPassedLevel, TimeSpan sessionTime, string gameMod) => SessionLog(maxPassedLevel, (int)sessionTime.TotalSeconds, gameMod);

    void SessionLog(TimeSpan sessionTime, string gameMod) => SessionLog(0, sessionTime, gameMod);
}
