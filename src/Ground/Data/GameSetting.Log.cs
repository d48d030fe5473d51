namespace Zestova.Game.Data;

/// <summary>How the game's state is called in logs and statistics, and the events that are no more than a line there.</summary>
public static partial class GameSetting
{
    /// <summary>Why the next boosters or infinite lives are given or taken, for the log; set before each.</summary>
    public static string TypeItemOrvane = "";

    /// <summary>Where the player is, for the log.</summary>
    public static string ItemIdOrvaneSDK() => STATUSGAME switch
    {
        STATUSGAME.SceneDecorate => "Decorate_",
        STATUSGAME.SceneGamePlay => "GamePlay_",
        _ => "Map_",
    };

    /// <summary>A booster's name in the log.</summary>
    public static string CheckNameBoost(BOOST_TYPE type) => Booster.Of(type)?.Log ?? "HelpingHand";

    /// <summary>An event for the social network.</summary>
    public static void OnLogEvent(string eventName, int data) => LocalTrace.Write("social", eventName, (eventName, data));

    /// <summary>A purchase, for the social network.</summary>
    public static void OnLogPurchase(double amount, string currency) => LocalTrace.Write("social", "Purchase", ("amount", amount), ("currency", currency));

    /// <summary>An event for whoever wants to know what brought the player here. He takes texts alone.</summary>
    public static void AttributionLogEvent(string eventName, params (string Key, object Value)[] more) => LocalTrace.Write(
        "attribution", eventName,
        [("LevelUnlock", $"{DataManager.GetWorldmapLevels(IDWorldMap)}"), .. more.Select(static field => (field.Key, (object)$"{field.Value}"))]);

    /// <summary>The same with how the shift went.</summary>
    public static void AttributionShiftEvent(string eventName, params (string, object)[] more) => AttributionLogEvent(
        eventName,
        [
            ("Level", Num_Levels), ("Coin", Current_Coins), ("Dishes", Current_Dishes),
            ("Likes", Current_Likes), ("TypeLeve", Type_Level), ("Goal", GOAL), .. more,
        ]);
}
