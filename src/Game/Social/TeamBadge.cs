namespace Zestova.Game.Social;

/// <summary>A team's badge: five choices, each from 1. The server keeps them as one number with two digits for each.</summary>
public readonly record struct TeamBadge(int Shape, int Icon, int Border, int Core, int IconColor)
{
    public const int Shapes = 12, Icons = 10, Colors = 20;

    /// <summary>The badge of a team that has chosen none yet.</summary>
    public const int Usual = 1010102;

    /// <summary>Icons from this one on take a colour; those before it have their own.</summary>
    private const int FirstDyed = 6;

    private static int lastIconColor;

    public int Id => (((((((Shape * 100) + Icon) * 100) + Border) * 100) + Core) * 100) + IconColor;

    public bool HasIconColor => Icon >= FirstDyed;

    /// <summary>Reads a number. Older ones have no colour for the icon: they take that of the last badge that had one. Null for what is no badge.</summary>
    public static TeamBadge? Of(int id)
    {
        if (id < 1000) return null;
        if (id < 100_000_000) id = (int)Math.Min(((long)id * 100) + lastIconColor, int.MaxValue);
        else lastIconColor = id % 100;
        return new TeamBadge(id / 100_000_000, id / 1_000_000 % 100, id / 10_000 % 100, id / 100 % 100, id % 100);
    }

    public static TeamBadge Random()
    {
        return new TeamBadge(Roll(Shapes), Roll(Icons), Roll(Colors), Roll(Colors), Roll(Colors));

        static int Roll(int most) => App.Random.Next(most) + 1;
    }
}
