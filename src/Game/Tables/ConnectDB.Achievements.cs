namespace Zestova.Game.Tables;

public static partial class ConnectDB
{
    /// <summary>The achievements as <see cref="OnSetdataAchie"/> last saw them.</summary>
    public static List<AchievementObj> ListAchivementObj = [];

    /// <summary>Lists the achievements anew, with the player's progress.</summary>
    public static void OnSetdataAchie() => ListAchivementObj = Achievements.List();
}
