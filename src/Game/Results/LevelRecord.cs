namespace Zestova.Game.Results;

/// <summary>What the publisher and the ads want to know about a level that is over.</summary>
internal static class LevelRecord
{
    /// <param name="tag">The screen it comes from, in the log.</param>
    /// <param name="stage">Which of the level's stars was played for.</param>
    public static void Write(string tag, int stage, LevelStatus status)
    {
        if (!OrvaneMain.InitComplete) return;
        var level = GameSetting.Num_Levels + GameWorld.Now.LevelsBefore;
        var seconds = (int)GameSetting.ducation;
        DWHLog.Log.LevelLog(level, seconds, 0, $"Star{stage}", status);
        Log.Write($"Orvane{tag} :{{ level: {level} ducation: {seconds} ''  Star: Star{stage} LevelStatus : {status} }}");
        GameSetting.ducation = 0;
    }

    /// <summary>Counts the end of a level towards the next ad, for everybody who hasn't bought them away.</summary>
    public static void CountForAds()
    {
        if (!DataManager.m_DataCurrency.IsFreeOfAds) DataUtils.SetInt(PlayerPrefKey.MaxAdsEndgameTemp, DataUtils.GetInt(PlayerPrefKey.MaxAdsEndgameTemp) + 1);
    }

    /// <summary>Counts a way back to the map, or another try: the no-ads offer comes back after ten of them.</summary>
    public static void CountForNoAds()
    {
        if (GameSetting.showNoAds && GameSetting.NoAdsCount >= 1) GameSetting.NoAdsCount = GameSetting.NoAdsCount == 10 ? 0 : GameSetting.NoAdsCount + 1;
    }
}
