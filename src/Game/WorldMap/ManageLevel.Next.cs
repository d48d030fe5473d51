using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// After a shift the map goes on by itself: it opens the next level, the due restaurant, or the level whose key is missing.
/// Not when the player has just closed such a screen: other screens note here what was done.
/// </summary>
public sealed partial class ManageLevel
{
    /// <summary>What the player did on the way here, step by step.</summary>
    public static List<string> UserinteractSelectLevel = [], UserinteractWinlose = [], UserinteractPopupUnlockgroup = [];

    /// <summary>Goes on even if the played level lies in an older group of ten.</summary>
    public static bool isBreakLevelDifferentGroup;

    /// <summary>A group of ten has just got all its stars: the first level after it comes next.</summary>
    public static bool isAutoFullStar;

    /// <summary>Whether the map may go on by itself.</summary>
    public bool isAutoShowLevel { get; set; } = true;

    /// <summary>Notes a step that starts a record.</summary>
    public static void Note(List<string> record, string step)
    {
        if (record.Count < 3) record.Add(step);
    }

    /// <summary>Something was opened: from now on the map goes on by itself again.</summary>
    public static void Rearm()
    {
        UserinteractPopupUnlockgroup.Clear();
        isBreakLevelDifferentGroup = true;
        if (Instance is { } path) path.isAutoShowLevel = true;
    }

    /// <summary>Opens what comes next, if it is to open by itself.</summary>
    public void CheckToShowAuto()
    {
        var played = GameSetting.Num_LevelsTmp;
        if (!isAutoShowLevel || GameSetting.STATUSGAME != STATUSGAME.SceneMap) return;
        if (played < Gates.GroupStart(GameSetting.IDWorldMap) && !isBreakLevelDifferentGroup) return;
        UserinteractSelectLevel.Clear();
        if (isAutoFullStar)
        {
            isAutoFullStar = false;
            Run(OpenLevelScreen(FirstWithoutStars((played / 10 * 10) + 11)));
            return;
        }
        // The player has only closed what would open again.
        if (UserinteractPopupUnlockgroup is ["OnHide"])
        {
            UserinteractPopupUnlockgroup.Clear();
            isAutoShowLevel = false;
            return;
        }
        AutoShowLevelKey();
    }

    /// <summary>Opens the next level; at a closed gate the one whose key is missing, at an open one what it opens.</summary>
    public void AutoShowLevelKey()
    {
        var next = Gates.Due(GameSetting.IDWorldMap)?.Level ?? NextJob.Find();
        if (next > 0) Run(OpenLevelScreen(next));
    }

    /// <summary>Opens a level's screen again.</summary>
    public void ReShowLevel(int Level) => Run(OpenLevelScreen(Level));

    private static int FirstWithoutStars(int level)
    {
        var newest = GameData.OnGetLevel(0);
        while (level < newest && DataManager.GetLevelStage(GameSetting.IDWorldMap, level) == 3) level++;
        return Math.Min(level, newest);
    }

    private IEnumerator OpenLevelScreen(int level)
    {
        yield return Wait.Until(static () => UIMapHandle.Instance is not null);
        yield return Wait.EndOfFrame;
        if (GameSetting.isPlayLevelExtra) yield break;
        ScrollMap(level);
        Drag_Level[level - 1].ClickButton();
    }
}
