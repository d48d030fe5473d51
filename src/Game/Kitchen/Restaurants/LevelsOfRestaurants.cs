using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>Which levels, stars and keys belong to which restaurant.</summary>
public static class LevelsOfRestaurants
{
    extension(GameSetting)
    {
        /// <summary>Notes the restaurant and the group of ten around a level, for statistics; 0 is the level to play next.</summary>
        public static void SetLevelStartEndGroup(int currentLevel)
        {
            var level = currentLevel == 0 ? LevelFindKey : currentLevel;
            if (GameSetting.RestaurantOf(IDWorldMap, level) is > 0 and var res) IDResTracking = res;
            LevelStartGroup = GroupStart(level);
            LevelEndGroup = LevelStartGroup + 10;
        }

        /// <summary>The level played last as purchases name it ("Res1_2_14"); before the first one since the start, the level to play next.</summary>
        public static string LastPlayedLevel(int? restaurant = null)
        {
            if (Num_LevelsTmp != 0) return MyFirebaseTracking.PlayedLevel(Num_LevelsTmp, restaurant);
            GameSetting.SetLevelStartEndGroup(0);
            return $"Res{IDResTracking}_{DataManager.GetLevelStage(IDWorldMap, LevelFindKey)}_{LevelFindKey}";
        }

        /// <summary>Whether a restaurant of the current world has all its stars.</summary>
        public static bool CheckFullStarRes(int res) =>
            Kitchen.Restaurants.Restaurant.Of(res) is { } at && at.World == IDWorldMap && HasAllStars(at.World, at.First, at.Last);

        /// <summary>The levels of a restaurant in its world.</summary>
        public static (int First, int Last) LevelsOf(int res) => Kitchen.Restaurants.Restaurant.Of(res) is { } at ? (at.First, at.Last) : default;

        /// <summary>The restaurant that a level belongs to; those beyond the end to the last one. 0 for a world without restaurants.</summary>
        public static int RestaurantOf(int world, int level) =>
            Kitchen.Restaurants.Restaurant.In(world).LastOrDefault(at => level >= at.First || at.First == 1)?.Number ?? 0;

        /// <summary>Keys found in a restaurant: they fill one after the other. Also sets <see cref="StatusAllRes"/>.</summary>
        public static int GetCurrentKeyRes(int res)
        {
            if (Kitchen.Restaurants.Restaurant.Of(res) is not { } at) return 0;
            var keys = GameWorld.All.Sum(static world => DataManager.GetWorldMapKeys(world.Number));
            var before = at.First - 1 + GameWorld.Of(at.World)!.LevelsBefore;
            var share = at.Last - at.First + 1;
            var found = Math.Max(0, keys - before);
            var open = found >= share ? res + 1 : res;
            StatusAllRes = [.. Enumerable.Range(0, 10).Select(id => id >= 1 && id <= open ? 1 : 0)];
            return res == Kitchen.Restaurants.Restaurant.All.Count ? found : Math.Min(found, share);
        }

        /// <summary>The world of a restaurant.</summary>
        public static int CheckWoldMap(int idres) =>
            Kitchen.Restaurants.Restaurant.All[Math.Clamp(idres, 1, Kitchen.Restaurants.Restaurant.All.Count) - 1].World;
    }
}
