namespace Zestova.GameServer.Events;

/// <summary>
/// A simulated opponent on one board. How far he gets is a share of the board's strength; he plays some sittings at moments of his own,
/// so his score never falls and needs nobody to count it.
/// </summary>
internal sealed class Rival(Dice dice, EventDates tournament, Board board, int number)
{
    // Whoever scores the board's strength comes tenth of twenty.
    private static readonly double[] shares = [2.8, 2.3, 2, 1.75, 1.55, 1.4, 1.27, 1.16, 1.06, 0.95, 0.85, 0.75, 0.65, 0.55, 0.45, 0.36, 0.28, 0.2, 0.12];

    // People take the places of rivals from the middle outwards.
    private static readonly int[] lastToLeave =
    [
        .. Enumerable.Range(0, shares.Length)
            .OrderByDescending(static place => Math.Abs(place - 9))
            .ThenByDescending(static place => place),
    ];

    private enum Draw
    {
        Who, Step, End, Sittings, Moment,
    }

    /// <summary>As many as there are places left.</summary>
    public static IEnumerable<Place> Fill(Dice dice, EventDates tournament, Board board, int places, long now) =>
        lastToLeave.Take(places).Select(number => new Rival(dice, tournament, board, number).At(now));

    private Place At(long now)
    {
        var end = (int)(board.Strength * shares[number] * (0.96 + (0.08 * Roll(Draw.End))));
        var sittings = 15 + (int)(26 * Roll(Draw.Sittings));
        var (over, last) = (0, tournament.From);
        for (var sitting = 0; sitting < sittings; sitting++)
        {
            var moment = tournament.From + (long)(Roll(Draw.Moment, sitting) * (tournament.To - tournament.From));
            if (moment > now) continue;
            over++;
            last = Math.Max(last, moment);
        }
        return new Place(Player(), end * over / sittings, last);
    }

    // Other players for each board: steps through them that never meet twice.
    private int Player()
    {
        int[] steps = [7, 11, 13, 17, 19, 23, 29, 31];
        var (start, step) = (dice.Roll(tournament.Id, board.Number, (int)Draw.Who), dice.Roll(tournament.Id, board.Number, (int)Draw.Step));
        return 1 + (((int)(start * Settlers.Fewest) + (number * steps[(int)(step * steps.Length)])) % Settlers.Fewest);
    }

    private double Roll(Draw draw, int part = 0) => dice.Roll(tournament.Id, board.Number, number, (int)draw, part);
}
