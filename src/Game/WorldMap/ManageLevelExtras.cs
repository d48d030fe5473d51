namespace Zestova.Game.WorldMap;

/// <summary>
/// Extra shifts for players who have won all stars: in each such restaurant one of its levels asks to be played once more. A won one makes
/// room for another, from another group of ten; none comes twice before all had their turn.
/// </summary>
public static class ManageLevelExtras
{
    // Ten levels to a group; restaurant 1 leaves its first five out.
    private const int GroupSize = 10;

    // Where the last one was drawn; null before the first, which may come from any.
    private static readonly Known<int?> currentGroup = new(Until.NextPlayer);

    private static readonly Known<Dictionary<int, int>> levels = new(Until.NextPlayer);

    /// <summary>The extra level of each restaurant that has one. A win takes it out.</summary>
    public static ref Dictionary<int, int> _idlevelExtraRes => ref levels.Now;

    /// <summary>0: none; 1: once all levels of the game have all stars; 2: as soon as a restaurant's have.</summary>
    public static int idModeExtra
    {
        get => DataUtils.GetInt(PlayerPrefKey.ModeExtra, 2);
        set => DataUtils.SetInt(PlayerPrefKey.ModeExtra, value);
    }

    /// <summary>Marks the extra levels on the map, and draws new ones where one is missing.</summary>
    public static void Show(DragSelectLevel[] buttons)
    {
        if (idModeExtra is not (1 or 2) || (idModeExtra == 1 && !GameSetting.CheckFullStarGame())) return;
        foreach (var restaurant in Restaurant.All.Select(static at => at.Number))
        {
            if (!GameSetting.CheckFullStarRes(restaurant)) continue;
            if (!_idlevelExtraRes.TryGetValue(restaurant, out var level)) _idlevelExtraRes[restaurant] = level = Draw(restaurant);
            buttons[level - 1].ChangeUILevelExtra();
        }
    }

    /// <summary>Draws a level that was not drawn before, from another group than the last one if there is a choice.</summary>
    internal static int Draw(int restaurant)
    {
        var (first, last) = GameSetting.LevelsOf(restaurant);
        var count = (last - first + 1) / GroupSize * GroupSize;
        var begin = last - count + 1;
        var all = Enumerable.Range(begin, count);
        var used = Used(restaurant);
        var left = all.Except(used).ToList();
        if (left.Count == 0)
        {
            used.Clear();
            left = [.. all];
        }
        var others = left.Where(level => (level - begin) / GroupSize != currentGroup.Now).ToList();
        var choice = others.Count > 0 ? others : left;
        var drawn = choice[App.Random.Next(choice.Count)];
        currentGroup.Now = (drawn - begin) / GroupSize;
        used.Add(drawn);
        DataUtils.SetString(Key(restaurant), $"[{string.Join(',', used)}]");
        return drawn;
    }

    private static string Key(int restaurant) => $"{PlayerPrefKey.LstLevelExtraRes}{restaurant}";

    // What is no number counts as nothing.
    private static List<int> Used(int restaurant) =>
    [
        .. DataUtils.GetString(Key(restaurant)).Trim('[', ']').Split(',')
            .Select(static text => int.TryParse(text, out var level) ? level : 0)
            .Where(static level => level > 0),
    ];
}
