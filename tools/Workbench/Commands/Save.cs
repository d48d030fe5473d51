namespace Zestova.Workbench.Commands;

internal sealed class Save : ICommand
{
    public string Help =>
        "LEVEL FOLDER: a player who has come so far; then play on with Zestova --data FOLDER. "
        + $"Level 96 is the second world's first; with {GameWorld.All.Sum(static world => world.Levels) + 1} all are won";

    public int Run(string[] args)
    {
        if (args is not [var level, var folder]) return ICommand.Misused;
        Easel.Start();
        Fresh.Start(folder);
        var number = int.Parse(level);
        var first = GameData.TotalLevels(1);
        if (number > first) WorldMapScene.PlayedUpTo(number - first, 2);
        else WorldMapScene.PlayedUpTo(number);
        App.Preferences.SetInt(PlayerPrefKey.FirstInteraction, 1);
        App.Preferences.SetInt(PlayerPrefKey.WorldMap, GameSetting.IDWorldMap);
        // The first two lessons lead past the map: a beginner has heard them, too.
        for (var won = 1; won < Math.Max(3, number); won++)
        {
            var at = GameWorld.At(won);
            DataManager.SetTutorial($"Tutorial{at.World}{at.Level}", 1);
        }
        if (number > 16) MeetWhatComesToAll();
        App.Preferences.Flush();
        return 0;
    }

    /// <summary>By then everybody has burnt something, got a tip and cooked quickly, and knows all rules and the piggy bank.</summary>
    private static void MeetWhatComesToAll()
    {
        foreach (var lesson in (ReadOnlySpan<TypeMoreTutorial>)
            [TypeMoreTutorial.TutorialBurn, TypeMoreTutorial.TutorialTips, TypeMoreTutorial.TutorialMaxCombo])
        {
            MoreTutorialBase.Skip(lesson);
        }
        foreach (var rule in LevelRule.All) DataManager.SetTutorial(rule.Lesson.Key, 1);
        foreach (var mark in (ReadOnlySpan<string>)[PlayerPrefKey.UNLOCK_PIGGY, PlayerPrefKey.OPEN_PIGGY_FISRT]) App.Preferences.SetString(mark, "Ok");
    }
}
