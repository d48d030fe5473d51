namespace Zestova.Game.Tables;

/// <summary>
/// What the levels' tables can ask for: a goal ("Type"), which the game calls a <see cref="LEVEL_TYPE"/>,
/// and a <see cref="LevelRule"/> ("Codition", 0 for none).
/// </summary>
public static class Goals
{
    public const int Coins = 1, Dishes = 2, Likes = 3;
    public const int NoBin = 1, NoBurning = 2, NobodyLeaves = 3;
}
