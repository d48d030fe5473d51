namespace Zestova.Game.Publisher;

/// <summary>
/// The publisher's record of what was played. Every line can be read in the <see cref="LocalTrace"/>; where an address is set, those that
/// pass their checks are sent there, too (<see cref="DwhSender"/>).
/// </summary>
public sealed class DWHLog : ILog
{
    private const int TwoDays = 172800, LongestType = 20;

    private static DWHLog? log;
    private static int session;

    private DWHLog() { }

    public static ILog Log => log ??= new DWHLog();

    public void ActionLog(string from, string to, int time, int priority) => Write(
        "action", "DwhActionLog", [("aFrom", from), ("aTo", to), ("aTime", time), ("priority", priority)],
        priority < 0
            ? "Action priority must not be negative"
            : Length(from, 50, "Action Log from") ?? Length(to, 50, "Action Log to") ?? (time > TwoDays ? "Action time too large" : null));

    public void AdsLog(int maxPassedLevel, AdType type, string adWhere)
    {
        if (Write("ads", "DwhAdsLog", [("type", type), ("adWhere", adWhere), ("level", maxPassedLevel)], Length(adWhere, 50, "Ad Log where")))
        {
            OrvaneData.Count(type == AdType.Interstitial ? "Interstitial_Ad_Count" : "Reward_Ad_Count");
        }
    }

    public void FunnelLog(int maxPassedLevel, string funnelName, string action, int priority)
    {
        var fault = Length(funnelName, 200, "Funnel Log funnelName") ?? Length(action, 200, "Funnel Log action")
            ?? (priority < 0 ? "Funnel priority must not be negative"
            : priority > 0 && !OrvaneData.HasKey($"{funnelName}{priority - 1}") ? "Funnel not created in order in this device instance"
            : OrvaneData.HasKey($"{funnelName}{priority}") ? "This device already joined the funnel" : null);
        if (fault is null) OrvaneData.Save($"{funnelName}{priority}", GameSetting.ConvertTimeToString(App.Clock.Now));
        Write(
            "funnel", "DwhFunnelLog",
            [
                ("action", action), ("funnelName", funnelName), ("priority", priority),
                ("funnelDay", DwhMessage.Date(fault is null ? OrvaneData.GetOrSetDate(funnelName + "0") : App.Clock.Now)),
                ("level", maxPassedLevel),
            ],
            fault);
    }

    /// <remarks>The transaction's id and token stay out of the trace: they would prove a purchase to others.</remarks>
    public void InAppLog(
        int maxPassedLevel, string productId, string currencyCode, string price,
        string transactionId, string purchaseToken, string where)
    {
        Write(
            "iap", "DwhInAppLog",
            [
                ("productId", productId), ("currencyCode", currencyCode), ("price", DwhPrice.Format(price)),
                ("where", where), ("level", maxPassedLevel),
            ],
            Length(where, 200, "InApp Log where"), ("transactionId", transactionId), ("purchaseToken", purchaseToken));
    }

    public void LevelLog(int level, int duration, int wave, string difficulty, LevelStatus status)
    {
        var passed = $"HasPassedLevel{level}";
        var fault = Length(difficulty, 20, "Level difficulty") ?? (OrvaneData.HasKey(passed) ? "Already passed the level before" : null);
        if (!Write(
                "level", "DwhLevelLog",
                [("level", level), ("duration", duration), ("wave", wave), ("difficulty", difficulty), ("status", status)],
                fault)
            || status == LevelStatus.Fail)
        {
            return;
        }
        OrvaneData.Save(passed, GameSetting.ConvertTimeToString(App.Clock.UtcNow));
        if (level > AnalyticData.MaxLevel) OrvaneData.Save("Max_Level", level);
    }

    public void PropertyLog(int maxPassedLevel, string name, string value, int priority) => Write(
        "property", "DwhPropertyLog", [("pName", name), ("pValue", value), ("priority", priority)],
        priority < 0
            ? "Property priority must not be negative"
            : Length(name, 50, "Property Log name") ?? Length(value, 50, "Property Log value"));

    /// <summary>Changes of one kind within a few seconds become one record.</summary>
    public void ResourceLog(int maxPassedLevel, FlowType flowType, string itemType, string itemId, string currency, long amount)
    {
        LocalTrace.Write(
            "log", "resource",
            ("flowType", flowType), ("itemType", itemType), ("itemId", itemId),
            ("currency", currency), ("amount", amount), ("level", maxPassedLevel));
        if (DwhConstants.Domain.Length == 0) return;
        // Some sources have a longer name, or none for the item: what they bring or cost counts all the same.
        var (type, item) = (itemType.Length > LongestType ? itemType[..LongestType] : itemType, itemId.Length == 0 ? itemType : itemId);
        ResourceCounter.Summarize(new ResourceInfo(maxPassedLevel, flowType, type, item, currency), amount);
    }

    public void SessionLog(int maxPassedLevel, int sessionTime, string gameMod)
    {
        var fault = sessionTime <= 5 ? "Session time must be greater than 5" : sessionTime > TwoDays ? "Session time too large" : null;
        // One number for all records of a run.
        if (session == 0 && fault is null) session = OrvaneData.Count("Session_Count") + 1;
        Write("session", "DwhSessionLog", [("sessionTime", sessionTime), ("gameMode", gameMod), ("level", maxPassedLevel), ("sessionId", session)], fault);
    }

    internal static void RetentionLog(int day, DateTime localDate) =>
        Write("retention", "DwhRetentionLog", [("day", day), ("localDate", DwhMessage.Date(localDate))], null);

    /// <summary>A sum of the counter: sent once, and not kept.</summary>
    internal static DataWrapper? MakeResource(ResourceInfo what, long amount)
    {
        var fault = Length(what.ItemType, LongestType, "Resource Log itemType")
            ?? Length(what.ItemId, 50, "Resource Log itemId")
            ?? Length(what.Currency, 20, "Resource Log currency")
            ?? (amount <= 0 ? "Amount must not be negative" : null);
        if (Refuse(fault)) return null;
        return DwhMessage.Wrap(
            "resource", "DwhResourceLog",
            [
                ("flowType", what.FlowType), ("itemType", what.ItemType), ("itemId", what.ItemId),
                ("currency", what.Currency), ("amount", amount), ("level", what.MaxPassedLevel),
            ]);
    }

    /// <param name="fault">Why it isn't to be sent, or null.</param>
    /// <param name="secret">What only the publisher may read.</param>
    /// <returns>Whether it counts.</returns>
    private static bool Write(string kind, string className, (string, object)[] fields, string? fault, params (string, object)[] secret)
    {
        LocalTrace.Write("log", kind, fields);
        if (DwhConstants.Domain.Length == 0) return fault is null;
        if (Refuse(fault)) return false;
        DwhSender.Instance.Add(DwhMessage.Wrap(kind, className, fields.Concat(secret)));
        return true;
    }

    private static bool Refuse(string? fault)
    {
        if (fault is not null) Engine.Log.Write($"Orvane Log detect error : {fault}");
        return fault is not null;
    }

    private static string? Length(string? text, int most, string what) =>
        text is null || text.Length < 2 || text.Length > most ? $"{what} length must be between 2 and {most}" : null;
}
