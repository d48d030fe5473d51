using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Tutorials;

/// <summary>The explanations with which a shift begins.</summary>
public static class TutorialsOfLevels
{
    // The table counts world 2's levels on from 91, so the last five of world 1 can have no script.
    private const int LevelsBeforeWorld2 = 90;

    extension(GameSetting)
    {
        /// <summary>The shift begins: explains what the level brings, then the rule that it is played by, each once.</summary>
        public static void LoadTutorials()
        {
            var entry = IDWorldMap == 2 ? Num_Levels + LevelsBeforeWorld2 : Num_Levels <= LevelsBeforeWorld2 ? Num_Levels : 0;
            if (Tutorial.Find(script => script.Level == entry) is { } level) BaseTutorial.Begin(level);
            if (LevelRule.Now is not null) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialCondition);
        }
    }
}
