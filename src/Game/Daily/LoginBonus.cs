namespace Zestova.Game.Daily;

/// <summary>A present for each day that the player comes back, seven in a row. A missed day begins the row anew.</summary>
public static class LoginBonus
{
    public const int Days = 7;

    private static readonly RewardSource source = new("Reward_DailyBonus") { Money = "DailyBonus_Reward" };

    private static Deadline Last => new(DataCurrency.LastPresent, TimeOf.Local, Rest: TimeSpan.FromDays(1)) { Store = DataManager.m_DataCurrency };

    private static int? DaysSinceLast(TimeSpan ago = default) => GameSetting.DaysSince(DataManager.m_DataCurrency.TimeLoginGame, ago: ago);

    /// <summary>Whether today's present was not taken yet.</summary>
    public static bool IsDue => DaysSinceLast() != 0;

    /// <summary>The day of the row that comes next, 1 to 7.</summary>
    public static int Day => DaysSinceLast() > 1 || DataManager.m_DataCurrency.TimeLoginGame.Length == 0
        ? 1
        : Math.Clamp(DataManager.m_DataCurrency.DayLoginGame, 1, Days);

    public static Prize[] PrizesOf(int day) => Table.DailyBonus[day].Prizes;

    /// <summary>Pays a day's present, once a day.</summary>
    /// <param name="times">2 for whoever has watched the video.</param>
    /// <param name="ago">How long it took: a video may go on past midnight, and the new day has a present of its own.</param>
    /// <returns>What was paid.</returns>
    public static IReadOnlyList<Prize> Claim(int day, int times, TimeSpan ago = default)
    {
        if (DaysSinceLast(ago) == 0) return [];
        Last.Start(-ago);
        DataManager.m_DataCurrency.DayLoginGame = (day % Days) + 1;
        return Rewards.Grant(PrizesOf(day).Select(prize => prize with { Amount = prize.Amount * times }), source);
    }
}
