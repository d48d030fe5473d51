namespace Zestova.Game.Daily;

/// <summary>
/// A gift that comes again and again: it opens for a video, then rests, and while it rests it opens for gems.
/// What is in it is drawn from its table; price and rest stand in the table's first row.
/// </summary>
/// <param name="Taken">The preference that keeps when it was opened for a video; missing before the first time.</param>
public sealed record GiftBox(string Taken, string AdPlace, string Source, string Title, string Info, string Detail)
{
    public const int Level = 25;

    public static readonly GiftBox Daily = new(
        PlayerPrefKey.WATCH_DAILY_GIFT, "DailyWeekGift", "Reward_DailyGift",
        "Weekly Gift/Daily", "Weekly Gift/InfoDailyGift", "Buy_daily_gift")
    {
        Rows = static () => Table.GiftDaily.Value.OrderBy(static row => row.Key).Select(static row => (row.Value.Prizes, row.Value.GemBuy, row.Value.Time)),
    };

    public static readonly GiftBox Weekly = new(
        PlayerPrefKey.WATCH_WEEKLY_GIFT, "WeeklyGift", "Reward_WeelyGift",
        "Weekly Gift/Weekly", "Weekly Gift/InfoWeeklyGift", "Buy_weekly_gift")
    {
        Rows = static () => Table.GiftWeekly.Value.OrderBy(static row => row.Key).Select(static row => (row.Value.Prizes, row.Value.GemBuy, row.Value.Time)),
    };

    /// <summary>Whether the player has come far enough for the boxes.</summary>
    public static bool AreThere => GameData.HasReached(Level);

    /// <summary>How long it still rests; nothing when it opens for a video.</summary>
    public TimeSpan Left => Rest.Left;

    /// <summary>The gems that open it while it rests.</summary>
    public int Gems => First.Gems;

    private Func<IEnumerable<(Prize[] Prizes, int Gems, int Time)>> Rows { get; init; } = static () => [];

    private (Prize[] Prizes, int Gems, int Time) First => Rows().FirstOrDefault();

    private Deadline Rest => new(Taken, Rest: TimeSpan.FromMinutes(First.Time));

    /// <summary>Opens it for its price of now.</summary>
    /// <param name="opened">Gets what was paid out.</param>
    public void Open(Action<IReadOnlyList<Prize>> opened)
    {
        if (BoxReward2020.Instance is not null) return;
        if (Left > TimeSpan.Zero)
        {
            // Its rest goes on as before.
            if (StoreDoor.Pay(Gems, "BoostShop", Detail, Detail)) opened(Draw());
            return;
        }
        AllAdsController.Watch(AdPlace, "Reward_DailyWeekGift", () =>
        {
            Rest.Start();
            opened(Draw());
        });
    }

    private IReadOnlyList<Prize> Draw()
    {
        var rows = Rows().Where(static row => row.Prizes.Length > 0).ToArray();
        return rows.Length == 0 ? [] : Rewards.Grant(rows[App.Random.Next(rows.Length)].Prizes, Source);
    }
}
