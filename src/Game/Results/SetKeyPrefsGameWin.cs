namespace Zestova.Game.Results;

/// <summary>What a won level changes on the map: its stars, key and card, the next level, and who has finished a restaurant.</summary>
public static class SetKeyPrefsGameWin
{
    // After these the round of a world's bonus levels leaves out the next twenty.
    private static readonly int[][] lastBonusLevels = [[40, 70], [30, 60, 90]];

    /// <summary>Notes a win. Key and card are paid by the win that reaches their star, and never again.</summary>
    /// <param name="levelStage">The stars that the level has now.</param>
    public static (bool HasKey, bool HasCard) SetKeyPrefs(int levelStage)
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        if (GameSetting.IsBonusLevel) MoveBonusLevel(world);

        var (hasKey, hasCard) = (false, false);
        if (!GameSetting.isPlayLevelExtra)
        {
            hasKey = GameSetting.isAddKey;
            hasCard = GameSetting.isAddCard;
            if (hasKey) AddKey(world, level);
            if (hasCard) AddCard();
            DataManager.m_DataCurrency.TotalStars++;
        }
        GameSetting.isShowKey = hasKey;
        GameSetting.isShowCard = hasCard;
        DataManager.SetLevelStage(world, level, levelStage);
        OpenNext(world, level, levelStage);
        return (hasKey, hasCard);
    }

    private static void AddKey(int world, int level)
    {
        DataManager.AddWorldmapKeys(world, 1);
        Deeds.Count(Deed.WinKey);
        CheckCompleteRes(world);
        if (level is >= 31 and <= 60 && GameSetting.CheckFullKeyGroup(level)) MyFirebaseTracking.TrackGetFullKeyGroup(GameSetting.IDRestaurant);
    }

    private static void AddCard()
    {
        Deeds.Count(Deed.WinCard);
        DataManager.m_DataCurrency.TotalCard++;
    }

    private static void OpenNext(int world, int level, int levelStage)
    {
        var last = GameData.TotalLevels(world);
        var next = Math.Min(level + 1, last);
        var data = DataManager.GetDataWorld(world);
        if (GameSetting.isCheck2Day) GameSetting.AttributionShiftEvent("GameWin");
        if (data.UnlockState < next)
        {
            data.UnlockState = next;
            if (GameSetting.isCheck2Day) GameSetting.AttributionLogEvent("Level_Unlock");
            SetMaxLevel(levelStage, next);
        }
        else if (next == last && data.UnlockState == next
            && int.TryParse(DataUtils.GetString(PlayerPrefKey.MAX_LEVEL).Split('-')[0], out var highest) && highest < next)
        {
            SetMaxLevel(levelStage, next);
        }
    }

    /// <summary>The highest level that is open, counted over all worlds, and the stars of the win that opened it.</summary>
    private static void SetMaxLevel(int rank, int level) => DataUtils.SetString(PlayerPrefKey.MAX_LEVEL, $"{level + GameWorld.Now.LevelsBefore}-{rank}");

    /// <summary>Notes once that all keys of a restaurant are found.</summary>
    private static void CheckCompleteRes(int world)
    {
        if (Restaurant.In(world).FirstOrDefault(at => at.Last == DataManager.GetWorldMapKeys(world)) is not { Number: var res }
            || DataUtils.HasKey(PlayerPrefKey.TrackCompleteRes(res)))
        {
            return;
        }
        GameSetting.AttributionLogEvent($"CompleteRes{res}");
        DataUtils.SetString(PlayerPrefKey.TrackCompleteRes(res), "ok");
        MyFirebaseTracking.TrackCompleteRes(res);
    }

    private static void MoveBonusLevel(int world)
    {
        var level = DataUtils.GetInt(PlayerPrefKey.BonusLevelWorld(world));
        var isOver = level >= GameData.TotalLevels(world);
        DataUtils.SetInt(PlayerPrefKey.BonusLevelWorld(world), isOver ? EventLevelPlay.First : level + (lastBonusLevels[world - 1].Contains(level) ? 21 : 1));
    }
}
