using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// After a shift the map goes on by itself: it opens the next level, the due restaurant, or the level whose key is missing.
/// Not when the player has just said no to it.
/// </summary>
public sealed partial class ManageLevel
{
    /// <summary>Whether the map may go on by itself: no longer once the player has closed what would open again, until something new is opened.</summary>
    public bool isAutoShowLevel { get; set; } = true;

    /// <summary>Opens what comes next, if it is to open by itself.</summary>
    public void CheckToShowAuto()
    {
        var played = GameSetting.Num_LevelsTmp;
        if (!isAutoShowLevel || GameSetting.STATUSGAME != STATUSGAME.SceneMap) return;
        // Who plays old levels again chooses them one by one, until all stars of their ten are won.
        if (played < Gates.GroupStart(GameSetting.IDWorldMap) && !GameSetting.CheckFullStarGroup(played)) return;
        AutoShowLevelKey();
    }

    /// <summary>Opens the next level; at a closed gate the one whose key is missing, at an open one what it opens.</summary>
    public void AutoShowLevelKey()
    {
        // Who has to look for a key for the first time is told why.
        if (IsKeyMissing && MoreTutorialBase.Begin(TypeMoreTutorial.TutorialReplay)) return;
        var next = Gates.Due(GameSetting.IDWorldMap)?.Level ?? NextJob.Find();
        if (next > 0) Run(OpenLevelScreen(next));
    }

    /// <summary>Opens a level's screen again.</summary>
    public void ReShowLevel(int Level) => Run(OpenLevelScreen(Level));

    private static bool IsKeyMissing =>
        GameData.OnGetLevel(0) == GameSetting.GetKeyUnlock() && DataManager.GetWorldMapKeys(GameSetting.IDWorldMap) < GameSetting.GetKeyUnlock() - 1;

    private IEnumerator OpenLevelScreen(int level)
    {
        yield return Wait.Until(static () => UIMapHandle.Instance is not null);
        yield return Wait.EndOfFrame;
        if (GameSetting.isPlayLevelExtra) yield break;
        ScrollMap(level);
        Drag_Level[level - 1].ClickButton();
    }
}
