namespace Zestova.Game.Shift;

/// <summary>
/// A shift without a window, for tests and for the player that tries all levels:
/// <code>
/// var shift = ShiftRun.Start(restaurant: 1, level: 7, tier: 1);
/// while (!GameManage.HasStopped) { shift.Step(0.1f); if (…) shift.Stations[5].RestaurantAction(); }
/// </code>
/// The player's state (upgrades, boosters, how far they have come) is what the stores hold: set it before.
/// </summary>
public sealed class ShiftRun
{
    private ShiftRun() { }

    public int Goal => GameSetting.GOAL;

    /// <summary>What counts for the goal, so far.</summary>
    public int Reached => GameSetting.GoalScore;

    /// <summary>Who is here, in the order in which they came.</summary>
    public IReadOnlyList<CustomerObject> Customers => GameSetting.LstCustomerCreate;

    /// <summary>Pans, machines, ingredients and the bin; <see cref="ItemClickBase.RestaurantAction"/> taps one.</summary>
    public IReadOnlyList<ItemClickBase> Stations => GameManage.Instance?.LstItemClick ?? [];

    /// <summary>The places for dishes; <see cref="StorageBase.OnClickServe"/> taps one.</summary>
    public IReadOnlyList<StorageBase> Plates => GameManage.Instance?.lstStorage ?? [];

    /// <summary>Loads a level of a restaurant, as the level screen does. False when there is none.</summary>
    /// <param name="level">Its number in the world.</param>
    /// <param name="tier">1 to 3, or 4 for an extra level.</param>
    public static bool Load(int restaurant, int level, int tier)
    {
        ConnectDB.LoadDataGame();
        return Choose(restaurant, level, tier);
    }

    /// <summary>The same from the tables as they are now, also with numbers that are only tried.</summary>
    public static bool Choose(int restaurant, int level, int tier)
    {
        GameSetting.IDRestaurant = restaurant;
        GameSetting.IDWorldMap = GameSetting.CheckWoldMap(restaurant);
        (GameSetting.Num_Levels, GameSetting.isPlayLevelExtra) = (level, tier == 4);
        ConnectDB.LoadUnlockFood(restaurant);
        Common.LoadFoodPrice(restaurant);
        return ConnectDB.LoadInfoGameplay(level, tier) && ConnectDB.LoadCusNum(Table.CusOrder(restaurant, tier).Name, level);
    }

    /// <summary>Loads a level and runs it until the kitchen is open.</summary>
    /// <param name="hasTutorials">Whether the chef explains what is new: he waits for the player's taps.</param>
    public static ShiftRun Start(int restaurant, int level, int tier, bool hasTutorials = false)
    {
        if (!Load(restaurant, level, tier)) throw new ArgumentException($"there is no level {level} of tier {tier} in restaurant {restaurant}");
        return Start(hasTutorials);
    }

    /// <summary>Runs the chosen level until the kitchen is open.</summary>
    public static ShiftRun Start(bool hasTutorials = false)
    {
        Scenes.Open(GameConstan.id_MainScene);
        return Join(hasTutorials);
    }

    /// <summary>The shift that the game's own screens have begun.</summary>
    public static ShiftRun Join(bool hasTutorials = false)
    {
        var shift = new ShiftRun();
        shift.Step(0);
        if (!hasTutorials) TutorialManage.Instance?.Node.Destroy();
        for (var i = 0; i < 100 && GameManage.Phase == ShiftPhase.Closed; i++) shift.Step(0.1f);
        return shift;
    }

    /// <summary>Lets the shift run on. Steps of up to a tenth of a second hardly change how it goes.</summary>
    public void Step(float seconds) => App.Step(seconds);
}
