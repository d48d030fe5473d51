namespace Zestova.Game.Data;

/// <summary>What the bars find out by themselves.</summary>
public static class ManagerHeartNames
{
    extension(ManagerHeart)
    {
        public static string strNumHeart => $"{GameConstan.GetHeart()}";

        public static bool isActivetxtHeart => !ManagerHeart.isActiveinfinityHeart;

        /// <summary>Seconds of infinite lives.</summary>
        public static int countTimeHeart => ManagerHeart.SecondsLeft(GameSetting.InfiniteLives.Left);
    }
}
