namespace Zestova.Game.Tables;

/// <summary>
/// What a row of the content tables (<see cref="Table"/>) doesn't say by itself: which one counts for this player, or what the chosen level takes
/// from several. A few are still copied into <see cref="GameSetting"/> when the game begins. Each file of this class holds one topic.
/// </summary>
public static partial class ConnectDB
{
    /// <summary>A list within a text, "3,5,7"; empty for one that is none.</summary>
    internal static List<int> Numbers(string list)
    {
        if (AreLists(list)) return list.Length == 0 ? [] : [.. list.Split(',').Select(int.Parse)];
        Log.Once($"A table holds a list that is none: \"{list}\"");
        return [];
    }

    internal static bool AreLists(params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
        {
            if (text.Length > 0 && !text.Split(',').All(static number => int.TryParse(number, out _))) return false;
        }
        return true;
    }
}
