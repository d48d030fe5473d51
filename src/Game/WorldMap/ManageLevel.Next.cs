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
        if (Instance is { } path) path.isAutoShowLevel = true;
    }

    /// <summary>Opens what comes next, if it is to open by itself.</summary>
    public void CheckToShowAuto()
    {
        var played = GameSetting.Num_LevelsTmp;
        if (!isAutoShowLevel || GameSetting.STATUSGAME != STATUSGAME.SceneMap) return;
        // Who plays old levels again chooses them one by one.
        if (played < Gates.GroupStart(GameSetting.IDWorldMap)) return;
        UserinteractSelectLevel.Clear();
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

    private IEnumerator OpenLevelScreen(int level)
    {
        yield return Wait.Until(static () => UIMapHandle.Instance is not null);
        yield return Wait.EndOfFrame;
        if (GameSetting.isPlayLevelExtra) yield break;
        ScrollMap(level);
        Drag_Level[level - 1].ClickButton();
    }
}
