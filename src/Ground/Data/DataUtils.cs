namespace Zestova.Game.Data;

/// <summary>
/// The preferences by their names (<see cref="PlayerPrefKey"/>). They go with the player's save to the server,
/// but for those that <see cref="DataSyncUtils"/> keeps on this device. What is set here doesn't send the save by itself:
/// it goes along when one of the player's stores (<see cref="DataManagerBase"/>) changes.
/// </summary>
public static class DataUtils
{
    public static void SetInt(string k, int v) => App.Preferences.SetInt(k, v);

    public static void SetFloat(string k, float v) => App.Preferences.SetFloat(k, v);

    public static void SetString(string k, string v) => App.Preferences.SetString(k, v);

    public static int GetInt(string k, int v = 0) => App.Preferences.GetInt(k, v);

    public static float GetFloat(string k, float v = 0) => App.Preferences.GetFloat(k, v);

    public static string GetString(string k, string v = "") => App.Preferences.GetString(k, v);

    public static bool HasKey(string k) => App.Preferences.Has(k);

    public static void DeleteKey(string k) => App.Preferences.Delete(k);
}

/// <summary>Flags among the preferences.</summary>
public static class PlayerPrefsX
{
    public static void SetBool(string name, bool booleanValue) => DataUtils.SetInt(name, booleanValue ? 1 : 0);

    public static bool GetBool(string name, bool defaultValue = false) => DataUtils.HasKey(name) ? DataUtils.GetInt(name) == 1 : defaultValue;
}
