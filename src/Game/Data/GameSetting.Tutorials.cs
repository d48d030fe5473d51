namespace Zestova.Game.Data;

/// <summary>The levels' tutorials, and what the player has seen of all tutorials.</summary>
public static partial class GameSetting
{
    // Entries from here on belong to world 2.
    private const int LevelsBeforeWorld2 = 90;

    /// <summary>The scripts of the levels that teach something.</summary>
    public static List<StepTut> Tutorial = [];

    public static void LoadJsonTutorials() => Tutorial = ConnectDB.Tutorials();

    /// <summary>The shift begins: explains what the level brings, then the rule that it is played by, each once.</summary>
    public static void LoadTutorials()
    {
        var entry = IDWorldMap == 2 ? Num_Levels + LevelsBeforeWorld2 : Num_Levels <= LevelsBeforeWorld2 ? Num_Levels : 0;
        if (Tutorial.Find(script => script.Level == entry) is { } level) BaseTutorial.Begin(level);
        if (Condition_Level is >= 1 and <= 3) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialCondition);
    }

    /// <summary>Whether a tutorial was seen.</summary>
    public static bool HasTutorial(string key) => DataManager.GetTutorial(key) != 0;

    /// <summary>Notes that a tutorial was seen.</summary>
    public static void SetTutorial(string key, int state)
    {
        DataManager.SetTutorial(key, state);
        MyFirebaseTracking.CompleteTutorial(key);
    }
}
