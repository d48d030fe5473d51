using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// After a shift the map goes on by itself: it opens the next level, the due restaurant, or the level whose key is missing.
/// Not when the player has closed a level's screen or chosen another place.
/// </summary>
public sealed partial class ManageLevel
{
    /// <summary>Whether the map may go on by itself. A no of the player holds for this visit at most.</summary>
    public bool isAutoShowLevel { get; set; } = true;

    // A level's screen opens at the end of the frame.
    private Routine? opening;

    /// <summary>A level's screen is about to open.</summary>
    public bool IsOpening => opening is { IsOver: false };

    /// <summary>Opens what comes next, if it is to open by itself.</summary>
    public void CheckToShowAuto()
    {
        var played = GameSetting.Num_LevelsTmp;
        // Whoever plays extra shifts chooses what comes next.
        if (!isAutoShowLevel || GameSetting.isPlayLevelExtra || GameSetting.STATUSGAME != STATUSGAME.SceneMap) return;
        if (played >= Gates.GroupStart(GameSetting.IDWorldMap))
        {
            AutoShowLevelKey();
        }
        else if (played > 0 && GameSetting.CheckFullStarGroup(played))
        {
            // Whoever collects stars goes on with the next ten; whoever plays old levels otherwise chooses them one by one.
            var next = Drag_Level.Skip(GameSetting.GroupStart(played) + 9).FirstOrDefault(static level => level is { unlock: true, numberStar: < 3 });
            if (next is not null) ReShowLevel(next.idLevel);
            else AutoShowLevelKey();
        }
    }

    /// <summary>Opens the next level; at a closed gate the one whose key is missing, at an open one what it opens.</summary>
    public void AutoShowLevelKey()
    {
        // Whoever has to look for a key for the first time is told why.
        if (GameSetting.IsKeyMissing && MoreTutorialBase.Begin(TypeMoreTutorial.TutorialReplay)) return;
        // In a complete world the sign at its end calls, and the player chooses.
        if (Gates.IsComplete(plan.World)) return;
        var next = Gates.Due(GameSetting.IDWorldMap)?.Level ?? NextJob.Find();
        if (next > 0) ReShowLevel(next);
    }

    /// <summary>Opens a level's screen, also again.</summary>
    public void ReShowLevel(int Level) => opening = Run(OpenLevelScreen(Level));

    private IEnumerator OpenLevelScreen(int level)
    {
        // The level's screen would cover what a tap opens in between; and the second tap of two on the store's button must not keep it away.
        var shield = UIController.Instance.Node.AddChild(new Blocker { Stretch = Edges.None });
        yield return Wait.Until(static () => UIMapHandle.Instance is not null);
        yield return Wait.EndOfFrame;
        shield.Destroy();
        ScrollMap(level);
        Drag_Level[level - 1].ClickButton();
    }
}
