namespace Zestova.GameServer.Players;

/// <summary>
/// A player's numbers as others see them, as SQL over the table player. Those of simulated players grow by themselves, as their number and the clock say:
/// by up to 5 stars each day, 25 lives and 5 boosters each week. What they really give in their team comes on top.
/// </summary>
internal static class Shown
{
    /// <summary>Three for each level there is; nobody is believed to have more.</summary>
    public const int MostStars = 675;

    public static readonly string Star =
        $"(CASE player.simulated WHEN 0 THEN player.star ELSE min({MostStars}, player.star + max(0, $now - player.made_at) / 86400 * (player.id % 6)) END)";

    public const string Hearts =
        "(iif(player.help_week = " + Week + ", player.heart_point, 0)"
        + " + iif(player.simulated, (player.id * 31 + " + Week + " * 17) % 26 * " + PartOfWeek + ", 0))";

    public const string Boosters =
        "(iif(player.help_week = " + Week + ", player.boost_point, 0)"
        + " + iif(player.simulated, (player.id * 13 + " + Week + " * 7) % 6 * " + PartOfWeek + ", 0))";

    // The same number as WeekOf, of the present time.
    private const string Week = "(($now - 345600) / 604800)";

    // Only at the end of a product: by itself it is 0, because SQL divides whole numbers.
    private const string PartOfWeek = "(($now - 345600) % 604800) / 604800";

    /// <summary>The number of a time's week, as help_week keeps it. The first Monday of 1970 was its fifth day.</summary>
    public static long WeekOf(long time) => (time - (4 * Times.Day)) / Times.Week;
}
