using static Zestova.Game.Data.GameConstan;

namespace Zestova.Game.Data;

public static class GameConstanNames
{
    private static int[] restaurants = [1, 2, 3, 4, 5, 6, 7, 8];
    private static bool lossOfferWasShown;

    extension(GameConstan)
    {
        // The last level of restaurants 1 to 4 in world 1, and of 6 and 7 in world 2.
        public static int level_Rest1 => 15;
        public static int level_Rest2 => 35;
        public static int level_Rest3 => 65;
        public static int level_Rest4 => 95;
        public static int level_Rest5 => 60;
        public static int level_Rest6 => 90;

        public static int IDRes1 => 1;
        public static int IDRes2 => 2;
        public static int IDRes3 => 3;
        public static int IDRes4 => 4;
        public static int IDRes5 => 5;
        public static int IDRes6 => 6;
        public static int IDRes7 => 7;
        public static int IDRes8 => 8;
        public static int IDRes9 => 9;

        public static string isLikeFB => "isLikeFB";
        public static string NameGame => "Zestova";

        public static ref int[] lstIdRestaurant => ref restaurants;

        public static int[] lstIdWorldMap => [.. GameWorld.All.Select(static world => world.Number)];

        /// <summary>The scene of one more map that was never made.</summary>
        public static int id_map4 => 10;

        /// <summary>Whether the store's offer on the loss screen was shown. The game never sets it.</summary>
        public static ref bool _gameLostShow => ref lossOfferWasShown;

        public static string IAP_GEM_NEW
        {
            get => DataUtils.GetString("IAP_GEM_NEW", "gem01");
            set
            {
                if (value.Length > 0) DataUtils.SetString("IAP_GEM_NEW", value);
            }
        }

        /// <summary>For testers: as if nearly all levels had been won.</summary>
        public static void SetFullLevel()
        {
            foreach (var (world, levels) in GameSetting.nearlyAll)
            {
                for (var level = 1; level <= levels; level++) DataManager.SetNewLevelStage(world, level, 3);
                GameData.OnSetLevelUnlock(world, levels);
            }
        }
    }
}
