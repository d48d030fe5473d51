namespace Zestova.Game.Kit;

/// <summary>Large numbers, easy to read at a glance.</summary>
public static class NumberText
{
    /// <summary>"9500", "41 300".</summary>
    public static string Of(int number) => number is > -10_000 and < 10_000 ? $"{number}" : $"{number:#,0}".Replace(',', ' ');
}
