namespace Zestova.Game.Statistics;

/// <summary>
/// Most events and properties of the player that analytics knows, one method each: call it where the thing happens.
/// Names of events and fields are those that the reports use, misspelt ones too. Numbers go as numbers where a method
/// passes an int, and as text where it says <see cref="Text"/>.
/// </summary>
public static partial class MyFirebaseTracking
{
    /// <summary>Restaurant, time of playing (1 to 3) and level: "2_1_7".</summary>
    private static string LevelCode(int level)
    {
        var stars = DataManager.GetLevelStage(GameSetting.IDWorldMap, level);
        return $"{GameSetting.IDRestaurant}_{Math.Min(stars, 2) + 1}_{level}";
    }

    private static string SceneName => Scenes.Current?.Name ?? "";

    private static void Send(string name, params (string, object?)[] fields) => MyFirebase.TrackEvent(name, fields);

    /// <summary>Sends an event that begins with where the player is.</summary>
    private static void SendFromLevel(string name, params (string, object?)[] fields) => Send(name,
    [
        ("level", GameSetting.Num_Levels), ("res_id", GameSetting.IDRestaurant), ("res_level_id", "0"), ("sceneName", SceneName), .. fields,
    ]);

    private static string Text(int number) => number.ToString();

    private static string WithoutBlanks(string text) => text.Replace(' ', '_');
}

/// <summary>What an amount was, and what was added to it or taken away.</summary>
public readonly record struct Change(int Before, int Amount)
{
    public int After => Before + Amount;
}
