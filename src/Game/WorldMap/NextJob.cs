namespace Zestova.Game.WorldMap;

/// <summary>The level that is worth playing next. Every "find" and "next" button of the map's popups leads there.</summary>
public static class NextJob
{
    /// <summary>Another level than the chosen one is worth playing next.</summary>
    internal static bool IsElsewhere => Level is > 0 and var level && (GameSetting.IsBonusLevel || level != GameSetting.Num_Levels);

    private static int Level => Find() is > 0 and var level
        ? level
        : Array.FindLast(ManageLevel.Instance?.Drag_Level ?? [], static button => button.isLevelExtra)?.idLevel ?? 0;

    /// <summary>
    /// The newest level; before a closed gate the first one whose key is missing. In a complete world only stars are left to win: those nearest before
    /// the level that was chosen last, then those behind it. 0 when nothing is left to do.
    /// </summary>
    public static int Find()
    {
        GameSetting.SetlevelKey();
        var world = GameSetting.IDWorldMap;
        var next = GameSetting.LevelFindKey;
        if (!Gates.IsComplete(world) && DataManager.GetLevelStage(world, next) < 3) return next;
        var newest = GameData.OnGetLevel(world);
        var chosen = GameSetting.Num_Levels > 0 ? Math.Min(GameSetting.Num_Levels, newest) : newest;
        return Enumerable.Range(1, chosen).Reverse()
            .Concat(Enumerable.Range(chosen + 1, newest - chosen))
            .FirstOrDefault(level => DataManager.GetLevelStage(world, level) < 3);
    }

    /// <summary>Goes there and taps it. Whoever has won all stars goes to the last extra level on the road.</summary>
    public static void Go()
    {
        if (Level is > 0 and var level) ManageLevel.Instance?.ReShowLevel(level);
    }

    /// <summary>The same from a popup, which makes room.</summary>
    public static void Go(UIPopup popup)
    {
        popup.HidePopup();
        Go();
    }

    /// <summary>The button of a popup that asks for keys: it leads to the next one.</summary>
    public static TextButton MakeKeyButton(UIPopup popup) => new(Texts.Of("FindKey/Button"), "green", 300, 100, () => Go(popup), "ui/icons/key");
}
