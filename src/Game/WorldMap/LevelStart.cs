namespace Zestova.Game.WorldMap;

/// <summary>From the map into a kitchen: chooses a level, reads what its tables say, and starts the shift.</summary>
public static class LevelStart
{
    /// <summary>Whether there is a kitchen to play in.</summary>
    public static bool HasKitchen(int restaurant) => Templates.Exists($"Prefab/Restaurant/Restaurant{restaurant}");

    /// <summary>Makes a level the chosen one and reads its tables. False when it can't be played.</summary>
    /// <param name="isExtra">An extra shift has a tier of its own.</param>
    public static bool Choose(int level, bool isExtra = false, bool isBonus = false)
    {
        GameSetting.IDRestaurant = GameSetting.RestaurantOf(GameSetting.IDWorldMap, level);
        (GameSetting.Num_Levels, GameSetting.isPlayLevelExtra, GameSetting.IsBonusLevel) = (level, isExtra, isBonus);
        var tier = isExtra ? 4 : GameSetting.StarPlayedFor;
        GameSetting.CheckLoadBundleRes(GameSetting.IDRestaurant);
        return HasKitchen(GameSetting.IDRestaurant)
            && ConnectDB.LoadCusNum(Table.CusOrder(GameSetting.IDRestaurant, tier).Name, level)
            && ConnectDB.LoadInfoGameplay(level, tier);
    }

    /// <summary>Starts the shift of the chosen level.</summary>
    public static void Play()
    {
        var restaurant = GameSetting.IDRestaurant;
        DataUtils.SetInt(PlayerPrefKey.CountPlayLevel, DataUtils.GetInt(PlayerPrefKey.CountPlayLevel) + 1);
        DataUtils.DeleteKey(PlayerPrefKey.BurnCondition);
        TimedUpgrades.Deliver();
        ConnectDB.LoadUnlockFood(restaurant);
        Common.LoadFoodPrice(restaurant);
        if (DataManager.GetDataRes(restaurant).PlayLevelBeginRes.Length == 0)
        {
            DataManager.GetDataRes(restaurant).PlayLevelBeginRes = "ok";
            if (restaurant > 1) MyFirebaseTracking.TrackStartRes(restaurant);
        }
        SaveSync.LookElsewhere();
        LoadingNew.Instance.LoadingData(GameConstan.id_MainScene);
    }
}
