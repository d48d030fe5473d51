namespace Zestova.Game.Data;

/// <summary>Draws by weight.</summary>
internal static class Lots
{
    /// <summary>The one that a ticket belongs to: the first has as many, from 0 on, as it weighs. The default for a ticket beyond the last one's.</summary>
    public static T? Draw<T>(IEnumerable<T> all, Func<T, int> weight, int ticket)
    {
        foreach (var one in all)
        {
            ticket -= weight(one);
            if (ticket < 0) return one;
        }
        return default;
    }
}
