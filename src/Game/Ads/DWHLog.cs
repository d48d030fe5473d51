namespace Zestova.Game.Ads;

/// <summary>
/// The publisher's log without a publisher: no address is set, so nothing is sent and nothing waits to be sent.
/// What would have been logged can be read in the <see cref="LocalTrace"/>.
/// </summary>
public sealed class DWHLog : ILog
{
    private static DWHLog? log;

    private DWHLog() { }

    public static ILog Log => log ??= new DWHLog();

    public void ActionLog(string from, string to, int time, int priority) =>
        Write("action", ("aFrom", from), ("aTo", to), ("aTime", time), ("priority", priority));

    public void AdsLog(int maxPassedLevel, AdType type, string adWhere) =>
        Write("ads", ("type", type), ("adWhere", adWhere), ("level", maxPassedLevel));

    public void FunnelLog(int maxPassedLevel, string funnelName, string action, int priority) =>
        Write("funnel", ("action", action), ("funnelName", funnelName), ("priority", priority), ("level", maxPassedLevel));

    /// <remarks>The transaction's id and token stay out of the trace: they would prove a purchase to others.</remarks>
    public void InAppLog(int maxPassedLevel, string productId, string currencyCode, string price, string transactionId, string purchaseToken, string where) =>
        Write("iap", ("productId", productId), ("currencyCode", currencyCode), ("price", price), ("where", where), ("level", maxPassedLevel));

    public void LevelLog(int level, int duration, int wave, string difficulty, LevelStatus status) =>
        Write("level", ("level", level), ("duration", duration), ("wave", wave), ("difficulty", difficulty), ("status", status));

    public void PropertyLog(int maxPassedLevel, string name, string value, int priority) =>
        Write("property", ("pName", name), ("pValue", value), ("priority", priority));

    public void ResourceLog(int maxPassedLevel, FlowType flowType, string itemType, string itemId, string currency, long amount) =>
        Write("resource", ("flowType", flowType), ("itemType", itemType), ("itemId", itemId), ("currency", currency), ("amount", amount), ("level", maxPassedLevel));

    public void SessionLog(int maxPassedLevel, int sessionTime, string gameMod) =>
        Write("session", ("sessionTime", sessionTime), ("gameMode", gameMod), ("level", maxPassedLevel));

    private static void Write(string kind, params (string, object)[] fields) => LocalTrace.Write("log", kind, fields);
}
