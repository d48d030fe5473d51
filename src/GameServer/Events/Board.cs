namespace Zestova.GameServer.Events;

/// <summary>Somebody's score and when he reached it.</summary>
internal sealed record Place(int Player, int Score, long At, bool IsClaimed = false);

/// <summary>Up to ten people who play against each other; rivals fill the other places. Its strength is fixed when it is made.</summary>
internal sealed record Board(int Number, int Strength)
{
    private const int Rows = 20, MostPeople = 10, Weakest = 150, Strongest = 3000, Usual = 400;

    /// <summary>The asker's own, or the one that he would come to.</summary>
    public static Board Of(Turn turn, EventDates tournament)
    {
        var own = turn.Value<int>("SELECT board FROM score WHERE event_id = $1 AND player_id = $2", tournament.Id, turn.Me);
        var newest = own != 0 ? own : turn.Value<int>("SELECT max(number) FROM board WHERE event_id = $1", tournament.Id);
        var hasRoom = own != 0 || turn.Value<int>("SELECT count(*) FROM score WHERE event_id = $1 AND board = $2", tournament.Id, newest) < MostPeople;
        if (newest != 0 && hasRoom)
        {
            return new Board(newest, turn.Value<int>("SELECT strength FROM board WHERE event_id = $1 AND number = $2", tournament.Id, newest));
        }

        var last = turn.Value<int>("SELECT score FROM score WHERE player_id = $1 AND event_id < $2 ORDER BY event_id DESC LIMIT 1", turn.Me, tournament.Id);
        return new Board(newest + 1, last == 0 ? Usual : Math.Clamp(last, Weakest, Strongest));
    }

    /// <summary>Everybody in the order that decides the reward: more points, then who had them first.</summary>
    public List<Place> Places(Turn turn, EventDates tournament)
    {
        var places = turn.Rows("SELECT player_id, score, at, claimed_at IS NOT NULL FROM score WHERE event_id = $1 AND board = $2",
            static row => new Place(row.GetInt32(0), row.GetInt32(1), row.GetInt64(2), row.GetBoolean(3)), tournament.Id, Number);
        // Whoever has no points yet sees himself at the end.
        if (!places.Exists(place => place.Player == turn.Me)) places.Add(new Place(turn.Me, 0, long.MaxValue));
        if (turn.Options.Simulated) places.AddRange(Rival.Fill(turn.Dice, tournament, this, Rows - places.Count, Math.Min(turn.Now, tournament.To)));
        return [.. places.OrderByDescending(static place => place.Score).ThenBy(static place => place.At).ThenBy(static place => place.Player)];
    }
}
