namespace Zestova.Game.Publisher;

/// <summary>What the publisher's record remembers between runs: counters, dates and what could not be sent. It belongs to this computer.</summary>
public static class OrvaneData
{
    private static Preferences? values;

    private static Preferences Values => values ??= Open();

    public static bool HasKey(string key) => Values.Has(key);

    public static int GetInt(string key) => Values.GetInt(key);

    public static string GetString(string key) => Values.GetString(key);

    /// <summary>The date (local time) kept under a key; today's for a missing or broken one, which is then kept.</summary>
    public static DateTime GetOrSetDate(string key)
    {
        if (GameSetting.TryParseExactFormat(GetString(key), out var date)) return date;
        Save(key, GameSetting.ConvertTimeToString(App.Clock.Now));
        return App.Clock.Now;
    }

    public static void Save(string key, int value) => Values.SetInt(key, value);

    public static void Save(string key, string value) => Values.SetString(key, value);

    /// <summary>Adds one, and hands out what there was before.</summary>
    public static int Count(string key)
    {
        var before = GetInt(key);
        Save(key, before + 1);
        return before;
    }

    /// <summary>Writes what has changed, behind the game's back.</summary>
    public static void SaveData() => Values.SaveBehind();

    /// <summary>Writes it now: the program ends.</summary>
    public static void Flush() => Values.Flush();

    // No reason to end the game: it counts anew, and leaves the file alone.
    private static Preferences Open()
    {
        try
        {
            return new Preferences(App.DataFolder is { } folder ? Path.Combine(folder, "data", "Sdk", "Data.txt") : null);
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Error("The publisher's record can't be opened", error);
            return new Preferences(null);
        }
    }
}

/// <summary>How far the player has come and how many ads he has seen, as the publisher counts it.</summary>
public static class AnalyticData
{
    public static int MaxLevel => OrvaneData.GetInt("Max_Level");

    public static int InterstitialAdCount => OrvaneData.GetInt("Interstitial_Ad_Count");

    public static int RewardAdCount => OrvaneData.GetInt("Reward_Ad_Count");
}
