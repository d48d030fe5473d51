namespace Zestova.Game.Data;

/// <summary>
/// What holds for a whole world. Saves and tables know it by its number. Its levels begin with 1; where they are counted on from world to world
/// (boosters, friends, statistics), the second world's first level is 96.
/// </summary>
/// <param name="Gate">The level at which its first gate stands; another one follows every ten levels.</param>
/// <param name="Map">The scene of its map; 0 while it is only announced.</param>
public sealed record GameWorld(int Number, int Levels, int Gate, int Map = 0)
{
    /// <summary>Those that players can go to.</summary>
    public static readonly GameWorld[] All =
    [
        new(1, Levels: 95, Gate: 16, GameConstan.id_map1),
        new(2, Levels: 130, Gate: 11, GameConstan.id_map2),
    ];

    private static readonly GameWorld[] known = [.. All, new(3, Levels: 90, Gate: 11)];

    /// <summary>The one that the player is in.</summary>
    public static GameWorld Now => Of(GameSetting.IDWorldMap) ?? All[0];

    /// <summary>One can go on to another one.</summary>
    public bool HasNext => Number < All.Length;

    /// <summary>Levels of the worlds before it.</summary>
    public int LevelsBefore => Of(Number - 1) is { } before ? before.LevelsBefore + before.Levels : 0;

    /// <summary>Also finds the one that is announced.</summary>
    public static GameWorld? Of(int number) => number >= 1 && number <= known.Length ? known[number - 1] : null;

    /// <summary>The world of a level that is counted on from world to world, and its number there.</summary>
    public static (int World, int Level) At(int counted)
    {
        var world = known[^1];
        while (counted <= world.LevelsBefore && Of(world.Number - 1) is { } before) world = before;
        return (world.Number, counted - world.LevelsBefore);
    }
}
