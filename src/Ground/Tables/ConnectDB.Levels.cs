namespace Zestova.Game.Tables;

/// <summary>Levels: what they ask, who comes, and what they pay in keys and cards.</summary>
public static partial class ConnectDB
{
    /// <summary>
    /// Copies a level of the current restaurant into <see cref="GameSetting"/>. False when there is no such level: it can't be
    /// played, and nothing of the level before is left to play instead.
    /// </summary>
    public static bool LoadInfoGameplay(int idLevels, int tier) => SetDataGameplay(Table.GamePlay(GameSetting.IDRestaurant, tier).Value, idLevels);

    public static bool SetDataGameplay(Dictionary<int, TableGameplay>? tableGameplay, int idLevels)
    {
        var found = tableGameplay?.GetValueOrDefault(idLevels);
        var row = found ?? new TableGameplay();
        GameSetting.Mode_Level = row.Mode;
        GameSetting.Type_Level = row.Type;
        GameSetting.Condition_Level = row.Codition;
        GameSetting.CUS_NUM = GameSetting.CacheTarget = row.CusNum;
        GameSetting.GOAL = row.Goal;
        GameSetting.TIME_CUS = row.TimeWait;
        GameSetting.Bonus3Star = row.RewardGem;
        GameSetting.Recommend_Boost = row.Boost;
        GameSetting.Time_Combo = row.TimeCombo;
        GameSetting.extraTime = row.ExtraTime;
        GameSetting.isHardLevel = row.FlagHard != 0 && row.GemRewardHard != 2;
        GameSetting.isSuperHard = row.GemRewardHard == 2;
        GameSetting.RewardHardLevel = row.GemRewardHard;
        GameSetting.TimeCreateCustomer = row.TimeInit;
        CalcExtraTime();
        return found is not null;
    }

    public static void CalcExtraTime() => GameSetting.calExtraTime = GameSetting.extraTime;

    /// <summary>Loads who comes to a level and what they order. False when nobody does.</summary>
    /// <param name="table">"Cus_Order" with the restaurant and the tier.</param>
    public static bool LoadCusNum(string table, int idLevel)
    {
        GameSetting._infoCusLevel = [];
        foreach (var order in new Rows<List<TableCusOrder>>(name: table)[idLevel])
        {
            GameSetting._infoCusLevel[GameSetting._infoCusLevel.Count] = new InfoCustomer
            {
                IDFood1 = order.IdFood1,
                IDFood2 = order.IdFood2,
                IDFood3 = order.IdFood3,
            };
        }
        GameSetting.Max_Cus = GameSetting._infoCusLevel.Count;
        return GameSetting.Max_Cus > 0;
    }

    /// <summary>What a tier of a level asks for.</summary>
    internal static LEVEL_TYPE GoalOf(int restaurant, int level, int tier) =>
        GameSetting.GoalOf(Table.GamePlay(restaurant, tier).Value.GetValueOrDefault(level)?.Type ?? 0);

    /// <summary>The gems that a win on a tier of a level in the current restaurant pays.</summary>
    public static int GemsOf(int level, int tier) =>
        Table.GamePlay(GameSetting.IDRestaurant, tier).Value.GetValueOrDefault(level) is { } row ? row.RewardGem + row.GemRewardHard : 0;

    /// <summary>The tiers that pay a world's keys and cards, by level; null for a world that has none.</summary>
    public static Dictionary<int, TableControlKey>? LoadIndexRankKey(int mapId) =>
        (mapId switch { 1 => Table.ControlKey_1, 2 => Table.ControlKey_2, 3 => Table.ControlKey_3, _ => null })?.Value;

    /// <summary>The tier whose win pays a level's key.</summary>
    public static int GetKeyLevel(int levelId, int mapId) => LoadIndexRankKey(mapId)?.GetValueOrDefault(levelId)?.Key ?? 1;

    /// <summary>The tier whose win pays a level's card.</summary>
    public static int GetCardLevel(int levelId, int mapId) => LoadIndexRankKey(mapId)?.GetValueOrDefault(levelId)?.Card ?? 1;

    /// <summary>Loads the levels from which a restaurant's foods are there.</summary>
    public static void LoadUnlockFood(int IDRes) => Table.Food[IDRes].Levels.CopyTo(GameSetting.UnlockFood, 1);

    /// <summary>Lists the stars of the current world's levels anew.</summary>
    public static void InitStar()
    {
        if (GameSetting.IDWorldMap is < 1 or > 3) return;
        GameSetting.LstStar = [.. new int[GameWorld.Now.Levels]];
        LoadStarLevel();
    }

    public static void LoadStarLevel()
    {
        var world = GameSetting.IDWorldMap;
        var unlocked = GameData.OnGetLevel();
        for (var i = 0; i < GameSetting.LstStar.Count; i++) GameSetting.LstStar[i] = i < unlocked ? DataManager.GetLevelStage(world, i + 1) : 0;
    }

    public static void LoadControMoveCus() => GameSetting._modeMoveCus = (ModeMove)Table.ControllModeCus.Load().StateMoveCus;
}
