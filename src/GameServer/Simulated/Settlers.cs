namespace Zestova.GameServer.Simulated;

/// <summary>Makes the simulated players, so that somebody is there when the first person comes.</summary>
internal static class Settlers
{
    /// <summary>So many there are at least, once a world has begun.</summary>
    public const int Fewest = 300;

    private const int TeamsPerCountry = 3, SmallestTeam = 8, LargestTeam = 14, WithoutTeam = 6;

    // Eight of them, every 37th, are everybody's friends in the social network's stand-in.
    private const int SocialEvery = 37, Social = 8;

    private enum Draw
    {
        Name, Avatar, Look, Frame, Star, Size, Badge,
    }

    /// <summary>The home countries, when the world begins.</summary>
    public static void Begin(Turn turn)
    {
        if (turn.Value<int>("SELECT max(id) FROM player WHERE simulated = 1") > 0) return;
        foreach (var people in People.Home) Settle(turn, people.Country);
        for (var friend = 1; friend <= Social; friend++)
        {
            turn.Run("UPDATE player SET social_id = $1 WHERE id = $2", $"local-{friend * SocialEvery:x8}", friend * SocialEvery);
        }
    }

    /// <summary>Gives a country its simulated players, unless it has them or the numbers for them are used up.</summary>
    public static void Settle(Turn turn, string country)
    {
        if (!turn.Options.Simulated
            || turn.Value<int>("SELECT count(*) FROM player WHERE id <= $1 AND country = $2", Accounts.LastSimulated, country) > 0)
        {
            return;
        }
        var next = turn.Value<int>("SELECT max(id) FROM player WHERE id <= $1", Accounts.LastSimulated) + 1;
        if (next + WithoutTeam + (TeamsPerCountry * LargestTeam) > Accounts.LastSimulated) return;

        var people = People.Of(country);
        var names = new Queue<string>(Enumerable.Range(0, people.Names.Length)
            .OrderBy(name => turn.Dice.Roll(next, (int)Draw.Name, name))
            .Select(name => people.Names[name]));
        var free = people.Teams
            .Where(name => turn.Value<int>("SELECT id FROM team WHERE name_key = $1", name.ToUpperInvariant()) == 0)
            .Take(TeamsPerCountry)
            .ToArray();
        for (var i = 0; i < WithoutTeam; i++) next = Add(turn, next, names, country, team: null);
        for (var i = 0; i < free.Length; i++)
        {
            // The last of them asks who wants to join. All have lived for two days when the first person looks in.
            var team = turn.Value<int>(
                """
                INSERT INTO team(name, name_key, badge, type, description, require_star, owner_id, country, made_at, lived_to)
                VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $now, $now - $9) RETURNING id
                """,
                free[i], free[i].ToUpperInvariant(), Badge(turn, next), i == free.Length - 1 ? 1 : 0, people.Hello, i * 20, next, country, TeamLife.Longest);
            for (var size = turn.Dice.Between(SmallestTeam, LargestTeam + 1, next, (int)Draw.Size); size > 0; size--)
            {
                next = Add(turn, next, names, country, team);
            }
        }
    }

    private static int Add(Turn turn, int id, Queue<string> names, string country, int? team)
    {
        var name = names.Dequeue();
        // Namesakes are told apart by a number.
        names.Enqueue($"{name.TrimEnd("0123456789".ToCharArray())}{turn.Dice.Between(2, 100, id, (int)Draw.Name)}");
        var luck = turn.Dice.Roll(id, (int)Draw.Star);
        // Most have a picture of their own (3): the game has a face for each of them.
        var avatar = turn.Dice.Between(0, 2, id, (int)Draw.Avatar) == 0 ? 3 : turn.Dice.Between(1, 7, id, (int)Draw.Look);
        var frame = turn.Dice.Between(0, 5, id, (int)Draw.Frame) == 0 ? 2 : 1;
        turn.Run(
            """
            INSERT INTO player(id, simulated, name, country, avatar_id, avatar_frame, star, team_id, team_since, made_at, seen_at)
            VALUES ($1, 1, $2, $3, $4, $5, $6, $7, $now, $now, $now)
            """, id, name, country, avatar, frame, 10 + (int)(600 * luck * luck), team);
        return id + 1;
    }

    // Two digits each: shape, picture and three colours.
    private static int Badge(Turn turn, int id)
    {
        int Pick(int last, int part) => turn.Dice.Between(1, last + 1, id, (int)Draw.Badge, part);
        return (((((((Pick(12, 0) * 100) + Pick(10, 1)) * 100) + Pick(20, 2)) * 100) + Pick(20, 3)) * 100) + Pick(20, 4);
    }
}
