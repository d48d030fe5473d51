namespace Zestova.GameServer.Players;

/// <summary>
/// A player's numbers as others see them, as SQL over the table player. People's are stored, those of simulated players
/// follow from their number and the clock: up to 5 stars more each day, up to 25 lives and 5 boosters given each week.
/// </summary>
internal static class Shown
{
    public const int MostStars = 675;

    // The first Monday of 1970 was its fifth day.
    public const string Week = "(($now - 345600) / 604800)";

    public const string Star = "(CASE player.simulated WHEN 0 THEN player.star ELSE min(675, player.star + max(0, $now - player.made_at) / 86400 * (player.id % 6)) END)";

    public const string Hearts = "(CASE player.simulated WHEN 0 THEN iif(player.help_week = " + Week + ", player.heart_point, 0) ELSE (player.id * 31 + " + Week + " * 17) % 26 * " + PartOfWeek + " END)";

    public const string Boosters = "(CASE player.simulated WHEN 0 THEN iif(player.help_week = " + Week + ", player.boost_point, 0) ELSE (player.id * 13 + " + Week + " * 7) % 6 * " + PartOfWeek + " END)";

    // Only at the end of a product: by itself it is 0, because SQL divides whole numbers.
    private const string PartOfWeek = "(($now - 345600) % 604800) / 604800";
}
