using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Daily;

/// <summary>The game asks <see cref="Achievements"/>.</summary>
public static class AchievementNames
{
    private static List<AchievementObj> listAchivementObj = [];

    extension(ConnectDB)
    {
        /// <summary>The achievements as <see cref="OnSetdataAchie"/> last saw them.</summary>
        public static List<AchievementObj> ListAchivementObj { get => listAchivementObj; set => listAchivementObj = value; }

        /// <summary>Lists the achievements anew, with the player's progress.</summary>
        public static void OnSetdataAchie() => ConnectDB.ListAchivementObj = Achievements.List();
    }
}
