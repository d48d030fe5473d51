namespace Zestova.Game.Data;

/// <summary>The levels' tutorials, and what the player has seen of all tutorials.</summary>
public static partial class GameSetting
{
    /// <summary>The scripts of the levels that teach something.</summary>
    public static List<StepTut> Tutorial = [];

    public static void LoadJsonTutorials() => Tutorial = Table.Tutorials.Value;

    /// <summary>Whether a tutorial was seen.</summary>
    public static bool HasTutorial(string key) => DataManager.GetTutorial(key) != 0;

    /// <summary>Notes that a tutorial was seen.</summary>
    public static void SetTutorial(string key, int state)
    {
        DataManager.SetTutorial(key, state);
        MyFirebaseTracking.CompleteTutorial(key);
    }
}
