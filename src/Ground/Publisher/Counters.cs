namespace Zestova.Game.Publisher;

/// <summary>What was got or spent, where and for what: one sum for each.</summary>
public readonly record struct ResourceInfo(int MaxPassedLevel, FlowType FlowType, string ItemType, string ItemId, string Currency);

/// <summary>Sums up what came and went, so that a shower of coins is one record.</summary>
public static class ResourceCounter
{
    private static Dictionary<ResourceInfo, long> countMap = [];

    public static void Summarize(ResourceInfo what, long amount) => countMap[what] = countMap.GetValueOrDefault(what) + amount;

    /// <summary>Hands out all sums and begins anew.</summary>
    public static List<KeyValuePair<ResourceInfo, long>> FlushCountMap()
    {
        List<KeyValuePair<ResourceInfo, long>> all = [.. countMap];
        countMap.Clear();
        return all;
    }
}

/// <summary>How long the game was in the foreground. The next run tells it.</summary>
public static class PlayTimeCounter
{
    private const string Key = "USER_TOTAL_TIME";

    private static double before;
    private static double? since;

    /// <summary>Seconds of this run.</summary>
    public static int CurrentSessionTimeSec => (int)Played;

    private static double Played => before + ((App.Clock.Real - since) ?? 0);

    public static void Init()
    {
        since = App.Clock.Real;
        if (OrvaneData.GetInt(Key) is > 5 and var last) DWHLog.Log.SessionLog(AnalyticData.MaxLevel, last, Key);
        Save();
    }

    /// <summary>Time in the background doesn't count, also when the game ends there.</summary>
    public static void Pause()
    {
        (before, since) = (Played, null);
        Save();
    }

    public static void Continue() => since = App.Clock.Real;

    public static void Save() => OrvaneData.Save(Key, CurrentSessionTimeSec);
}

/// <summary>The days since the player came first. A new day is told once.</summary>
public static class RetentionCounter
{
    private const string Latest = "LATEST_DATE";

    /// <summary>The first start, by the clock of the computer.</summary>
    public static DateTime FirstLogin => OrvaneData.GetOrSetDate("FIRST_DATE");

    public static DateTime FirstLoginDate => FirstLogin.Date;

    public static int Retention => Math.Max(0, (App.Clock.Now.Date - FirstLoginDate).Days);

    public static void Check()
    {
        if (GameSetting.DaysSince(OrvaneData.GetString(Latest)) == 0) return;
        OrvaneData.Save(Latest, GameSetting.ConvertTimeToString(App.Clock.Now));
        DWHLog.RetentionLog(Retention, FirstLoginDate);
    }
}
