namespace Zestova.Game.Progression;

/// <summary>What the player has earned and not taken yet, for the badges of the map's buttons.</summary>
internal static class Claims
{
    /// <summary>Today's finished tasks, and the gifts for so many. The map's buttons ask before it has begun the day: yesterday's don't count.</summary>
    public static int Tasks => DailyTasks.End.IsOver
        ? 0
        : DailyTasks.List().Count(static task => task.perDone >= 1) + DailyTasks.Gifts.Count(DailyTasks.IsGiftReady);

    public static int Achievements => Daily.Achievements.List().Count(static achievement => achievement.percentDone >= 1);

    /// <summary>Boxes of the food festival that the score has reached.</summary>
    public static int FestivalBoxes => Festival.Boxes.Count(static box => box is { IsReached: true, IsTaken: false });
}
