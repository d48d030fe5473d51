using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Tutorials;

/// <summary>The explanations with which a shift begins.</summary>
public static class TutorialsOfLevels
{
    // The table counts world 2's levels on from 91, so the last ones of world 1 can have no script.
    private const int LevelsBeforeWorld2 = 90;

    /// <summary>The number by which the table knows a level's script; 0 for a level that can have none.</summary>
    public static int ScriptOf(int world, int level) => world == 2 ? level + LevelsBeforeWorld2 : level <= LevelsBeforeWorld2 ? level : 0;

    extension(GameSetting)
    {
        /// <summary>The shift begins: explains what the level brings, then the rule that it is played by, each once.</summary>
        public static void LoadTutorials()
        {
            if (Tutorial.Find(static script => script.Level == ScriptOf(IDWorldMap, Num_Levels)) is { } level) BaseTutorial.Begin(level);
            if (LevelRule.Now is not null) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialCondition);
        }
    }
}
