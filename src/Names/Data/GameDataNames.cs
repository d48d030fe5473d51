using static Zestova.Game.Data.GameData;

namespace Zestova.Game.Data;

public static class GameDataNames
{
    extension(GameData)
    {
        public static int TOTAL_LEVEL_RES_1 => 40;
        public static int TOTAL_LEVEL_RES_2 => 40;

        // Upgrade steps of all kitchen items of a restaurant.
        public static int MAX_UPGRADE_RES1 => 16;
        public static int MAX_UPGRADE_RES2 => 28;
        public static int MAX_UPGRADE_RES3 => 32;
        public static int MAX_UPGRADE_RES4 => 32;
        public static int MAX_UPGRADE_RES5 => 28;
        public static int MAX_UPGRADE_RES6 => 34;
        public static int MAX_UPGRADE_RES7 => 32;
        public static int MAX_UPGRADE_RES8 => 34;
        public static int MAX_UPGRADE_RES9 => 0;

        public static float TIME_HOLD_DELAY => 0.5f;

        // Pages on the web: see Links.
        public static string URL_MORE_GAME_1 => "";
        public static string URL_SUBCRIBE => "";

        public static int TOTAL_LEVEL_WORLD1 => TotalLevels(1);
        public static int TOTAL_LEVEL_WORLD2 => TotalLevels(2);
        public static int TOTAL_LEVEL_WORLD3 => TotalLevels(3);

        public static string userFacebookEmail => DataUtils.GetString(PlayerPrefKey.USER_FACEBOOK_EMAIL);
    }
}
