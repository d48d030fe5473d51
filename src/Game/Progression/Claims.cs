namespace Zestova.Game.Progression;

/// <summary>What the player has earned and not taken yet, for the badges of the map's buttons.</summary>
internal static class Claims
{
    private static readonly string[] festivalMarks = [PlayerPrefKey.CLAIM_BOX_FOODFEST1, PlayerPrefKey.CLAIM_BOX_FOODFEST2, PlayerPrefKey.CLAIM_BOX_FOODFEST3];

    /// <summary>Finished tasks of today, and the gifts for so many of them.</summary>
    public static int Tasks => GameSetting.LstDailyObj.Count(static task => task.perDone >= 1) + DailyTasks.Gifts.Count(DailyTasks.IsGiftReady);

    public static int Achievements => Daily.Achievements.List().Count(static achievement => achievement.percentDone >= 1);

    public static bool HasFestivalBoxes => festivalMarks.Any(static mark => !DataUtils.HasKey(mark));

    /// <summary>Boxes of the food festival that the score has reached.</summary>
    public static int FestivalBoxes => ConnectDB.FoodFestData_ is { } row
        ? festivalMarks.Zip([row.Point1, row.Point2, row.Point3]).Count(static box => !DataUtils.HasKey(box.First) && DataUtils.GetInt(PlayerPrefKey.SCORE_FOODFEST) >= box.Second)
        : 0;
}
