using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>Shows tutorials as their players see them: taps what is asked for, and draws every step before that.</summary>
internal sealed class Tutorial : ICommand
{
    /// <summary>Seconds without a word after which it is over, and for things to come to rest.</summary>
    private const float Silence = 9, Rest = 1.7f;

    private const int FirstOfWorld2 = 91;

    public string Help =>
        "LEVEL [WORLD] | FEATURE | features | levels, then FOLDER [--language German | all]: "
        + "draws every step of a level's tutorial, of a feature's (TutorialShop), or of all, and says what is hidden or too small to read";

    public int Run(string[] args)
    {
        var languages = args.Option("--language") switch { null => ["English"], "all" => Texts.Languages, var one => [one] };
        args = [.. args.TakeWhile(static arg => arg != "--language")];
        if (args.Length < 2 || languages.Except(Texts.Languages).Any()) return ICommand.Misused;
        Easel.Start();
        var wanted =
            int.TryParse(args[0], out var level) ? [Lesson(level, args.Length > 2 ? int.Parse(args[1]) : 1)]
            : args[0] == "levels" ? OfLevels
            : OfFeatures.Where(feature => args[0] == "features" || args[0] == feature.Name).ToArray();
        if (wanted.Length == 0)
        {
            Console.WriteLine($"Occasions.cs names no moment that brings {args[0]}");
            return 1;
        }
        var isFine = true;
        foreach (var language in languages)
        {
            foreach (var (name, bring) in wanted) isFine &= Play(name, bring, language, args[^1]);
        }
        return isFine ? 0 : 1;
    }

    /// <summary>Every lesson by its name, with the moment that brings it.</summary>
    public static (string Name, Action Bring)[] OfLevels =>
    [
        .. Table.Tutorials.Value.Select(static script =>
            script.Level < FirstOfWorld2 ? Lesson(script.Level, 1) : Lesson(script.Level - FirstOfWorld2 + 1, 2)),
    ];

    public static (string Name, Action Bring)[] OfFeatures => [.. Occasions.All.Select(static feature => ($"{feature.Key}", feature.Value))];

    /// <summary>Brings a lesson and does what it asks for. Each of its steps can be looked at before that.</summary>
    public static IEnumerable<int> Steps(Action bring)
    {
        bring();
        var (start, steps) = (App.Clock.Real, 0);
        (string Words, Vector2? Place) shown = default;
        for (var silent = 0f; silent < Silence; silent += 0.1f)
        {
            Easel.Step(0.1f);
            if (!Pupil.IsAsked) continue;
            silent = 0;
            // Things hop into their places first, and words are read.
            var words = Onlooker.Words;
            Easel.Step(Rest);
            if (Onlooker.Words != words) continue;
            var now = (words, TutorialManage.Instance?.AskedFor);
            // While something cooks the same is asked for again: one look is enough.
            if (now != shown) yield return ++steps;
            shown = now;
            if (App.Clock.Real - start > Pupil.LongestTalk) Pupil.Complain();
            Pupil.Obey();
            // What burnt takes two quick taps.
            Easel.Step(0.2f);
            if (now.AskedFor is not null && TutorialManage.Instance?.AskedFor == now.AskedFor) Pupil.Obey();
        }
    }

    private static (string Name, Action Bring) Lesson(int level, int world) => ($"{world}-{level:00}", () => Cook(level, world));

    private static bool Play(string name, Action bring, string language, string folder)
    {
        Easel.Start();
        Texts.Language = language;
        var (last, isFine) = (0, true);
        foreach (var step in Steps(bring))
        {
            var picture = $"{name}-{last = step:00}{(language == "English" ? "" : $".{language}")}";
            using (var image = Easel.Draw(0.1f)) Easel.Save(image, Path.Combine(folder, $"{picture}.png"));
            foreach (var complaint in Onlooker.Complaints())
            {
                Console.WriteLine($"{picture}: {complaint}");
                isFine = false;
            }
        }
        if (last == 0) Console.WriteLine($"{name} has nothing to say");
        return isFine && last > 0;
    }

    private static void Cook(int level, int world)
    {
        DataManager.GetDataWorld(world).UnlockState = level;
        foreach (var booster in (BOOST_TYPE[])[BOOST_TYPE.BOOST4, BOOST_TYPE.BOOST5, BOOST_TYPE.BOOST10]) DataManager.m_DataCurrency.SetBooster(booster, 3);
        ShiftRun.Start(GameSetting.RestaurantOf(world, level), level, 1, hasTutorials: true);
    }
}
