using Zestova.Game.Data;
using Zestova.Game.Shift;
using Zestova.Game.Tutorials;

namespace Zestova.Workbench.Commands;

/// <summary>Shows a level's tutorial as its player sees it: taps what is asked for, and draws every step before that.</summary>
internal sealed class Tutorial : ICommand
{
    public string Help => "LEVEL FOLDER [WORLD]: draws every step of a level's tutorial";

    public int Run(string[] args)
    {
        if (args.Length < 2 || !int.TryParse(args[0], out var level)) return 2;
        Easel.Start();
        var world = args.Length > 2 ? int.Parse(args[2]) : 1;
        DataManager.GetDataWorld(world).UnlockState = level;
        foreach (var booster in (BOOST_TYPE[])[BOOST_TYPE.BOOST4, BOOST_TYPE.BOOST5, BOOST_TYPE.BOOST10]) DataManager.m_DataCurrency.SetBooster(booster, 3);
        ShiftRun.Start(GameSetting.RestaurantOf(world, level), level, 1, hasTutorials: true);
        for (var picture = 1; picture < 30; picture++)
        {
            // Foods that come with the level hop into their places first.
            using var image = Easel.Draw(1.2f);
            Easel.Save(image, Path.Combine(args[1], $"{world}-{level}-{picture:00}.png"));
            if (TutorialManage.Instance is not { isTutorial: true } tutorial) return 0;
            if (tutorial.AskedFor is { } place) App.Stage.Input.Tap(place);
        }
        return 1;
    }
}
