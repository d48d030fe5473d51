namespace Zestova.Workbench.Commands;

internal sealed class Save : ICommand
{
    public string Help => "LEVEL FOLDER: a player who has come so far; then play on with Zestova --data FOLDER. Level 96 is the second world's first; with 226 all are won";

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
        foreach (var lesson in (ReadOnlySpan<string>)["Tutorial11", "Tutorial12"]) DataManager.SetTutorial(lesson, 1);
        App.Preferences.Flush();
        return 0;
    }
}
