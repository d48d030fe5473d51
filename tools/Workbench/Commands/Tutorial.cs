using Zestova.Game.Data;
using Zestova.Game.Shell;
using Zestova.Game.Shift;
using Zestova.Game.Tutorials;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>Shows tutorials as their players see them: taps what is asked for, and draws every step before that.</summary>
internal sealed class Tutorial : ICommand
{
    /// <summary>Seconds without a word after which it is over, and for things to come to rest.</summary>
    private const float Silence = 9, Rest = 1.2f;

    public string Help => "LEVEL [WORLD] | FEATURE | features, then FOLDER [--language German]: draws every step of a level's tutorial, of a feature's (TutorialShop), or of those of all features";

    public int Run(string[] args)
    {
        var language = "English";
        if (Array.IndexOf(args, "--language") is >= 0 and var at) (language, args) = (args[at + 1], [.. args[..at], .. args[(at + 2)..]]);
        if (args.Length < 2) return 2;
        var folder = args[^1];
        if (int.TryParse(args[0], out var level)) return Play($"{(args.Length > 2 ? args[1] : "1")}-{level}", () => Cook(level, args.Length > 2 ? int.Parse(args[1]) : 1));
        var isFine = true;
        foreach (var (type, bring) in Occasions.All)
        {
            if (args[0] == "features" || args[0] == $"{type}") isFine &= Play($"{type}", bring) == 0;
        }
        return isFine ? 0 : 1;

        int Play(string name, Action bring)
        {
            Easel.Start();
            Texts.Language = language;
            bring();
            var pictures = 0;
            for (var silent = 0f; silent < Silence && pictures < 30; silent += 0.1f)
            {
                Step(0.1f);
                if (!Pupil.IsAsked) continue;
                silent = 0;
                // Things hop into their places first, and words are read.
                Step(Rest);
                using (var image = Easel.Draw(0.1f)) Easel.Save(image, Path.Combine(folder, $"{name}-{++pictures:00}{(language == "English" ? "" : $".{language}")}.png"));
                var asked = TutorialManage.Instance!.AskedFor;
                Pupil.Obey();
                // What burnt takes two quick taps.
                Step(0.2f);
                if (asked is not null && TutorialManage.Instance?.AskedFor == asked) Pupil.Obey();
            }
            if (pictures == 0) Console.WriteLine($"{name} has nothing to say");
            return pictures is > 0 and < 30 ? 0 : 1;
        }
    }

    private static void Cook(int level, int world)
    {
        DataManager.GetDataWorld(world).UnlockState = level;
        foreach (var booster in (BOOST_TYPE[])[BOOST_TYPE.BOOST4, BOOST_TYPE.BOOST5, BOOST_TYPE.BOOST10]) DataManager.m_DataCurrency.SetBooster(booster, 3);
        ShiftRun.Start(GameSetting.RestaurantOf(world, level), level, 1, hasTutorials: true);
    }

    private static void Step(float seconds)
    {
        for (var frames = (int)(seconds * 60); frames > 0; frames--) App.Step(1 / 60f);
    }
}
