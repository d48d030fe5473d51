using System.Globalization;
using System.Text.RegularExpressions;
using Zestova.Workbench.Play;

namespace Zestova.Workbench;

/// <summary>Says in words what each tap does.</summary>
internal static partial class Taps
{
    /// <summary>
    /// Every button of every screen in every look that it declares, and the Escape key: what the player has, what the server is asked,
    /// and what is shown after it. Videos are watched to their end, and what is to be bought is paid.
    /// What a button does in several looks of a screen is said once.
    /// </summary>
    public static IEnumerable<string> All()
    {
        Easel.StartRecord();
        foreach (var looks in Easel.Looks.GroupBy(static look => look.Name))
        {
            var isScene = Scenes.All.Any(scene => scene.Name == looks.Key);
            var (told, tried) = (new HashSet<string>(), new HashSet<string>());
            foreach (var (name, state) in looks)
            {
                // Popups are also met with a full purse and a server. The buttons of a map are many, and do the same in all its looks.
                var lines = isScene
                    ? Lines(name, state, hasAll: false, tried.Add)
                    : Lines(name, state, hasAll: false).Concat(Lines(name, state, hasAll: true));
                if (lines.Where(told.Add).ToArray() is { Length: > 0 } news) yield return string.Join('\n', news.Prepend(Sights.Title(name, state)));
            }
        }
    }

    private static IEnumerable<string> Lines(string name, string state, bool hasAll, Func<string, bool>? isWanted = null)
    {
        Open();
        var titles = Reachable().Select(Title).Prepend("Escape").ToArray();
        var byItself = Follows(static () => { });
        foreach (var (i, title) in titles.Index())
        {
            if (isWanted?.Invoke(title) == false) continue;
            Open();
            var (saved, shown, hidden) = Follows(() =>
            {
                if (i == 0) App.Stage.Input.Press(Key.Escape);
                else App.Stage.Input.Tap(Easel.Middle(Reachable()[i - 1]));
            });
            var follows = saved.Except(byItself.Saved).ToList();
            if (shown.Except(byItself.Shown).Take(7).ToArray() is { Length: > 0 } come) follows.Add($"shows {string.Join(' ', come)}");
            else if (hidden.Except(byItself.Hidden).Take(2).ToArray() is { Length: > 0 } gone) follows.Add($"hides {string.Join(' ', gone)}");
            yield return $"  {title}: {string.Join(", ", follows)}".TrimEnd();
        }

        void Open()
        {
            Easel.Open(name, state, before: hasAll ? LogIn : null);
            InternetReachabilityVerifier.HasBegun = true;
            Easel.Step(1);
            if (!hasAll) return;
            GameConstan.AddGem("", "", "", 5000);
            GameConstan.AddCoin("", "", "", 500_000);
            Easel.Step(0.5f);
        }
    }

    // The server gives its example of each answer.
    private static void LogIn()
    {
        DataLoginUtils.SyncUserId = 1001;
        using var examples = new StreamReader(typeof(Taps).Assembly.GetManifestResourceStream("examples.txt")!);
        foreach (var example in examples.ReadToEnd().Split("\n\n").Select(static example => example.Trim().Split('\n')))
            FakeServer.Answer(example[0], _ => example[^1]);
    }

    private static (string[] Saved, string[] Shown, string[] Hidden) Follows(Action tap)
    {
        FakeServer.Asked.Clear();
        var (had, saw) = (Belongings.Read(Belongings.Saved), Looks());
        tap();
        Easel.Step(1.5f);
        if (App.Stage.Root.FindFirst<PracticePurchase>() is { } question) App.Stage.Input.Tap(Easel.Middle(question.Node.FindAll<TextButton>()[0]));
        if (App.Stage.Root.FindFirst<PracticeVideo>() is not null) Easel.Step(3);
        Easel.Step(1.5f);
        var (has, sees) = (Belongings.Read(Belongings.Saved), Looks());
        // What is read for the first time gets its first value.
        var changes = Belongings.Changes(had, has).Where(static change => change is not { From: "", To: "0" or "False" or "" });
        return ([.. changes.Select(Say), .. FakeServer.Asked.Select(Say)], [.. sees.Except(saw)], [.. saw.Except(sees)]);
    }

    // Words say most.
    private static string[] Looks() =>
    [
        .. Sights.Words(),
        .. Sights.Seen(App.Stage.Root).OfType<Picture>().Select(Sights.Look).OfType<string>().CountBy(static look => look)
            .Select(static look => $"{look.Key} {look.Value}"),
    ];

    // Who asks is always the same.
    private static string Say((string Operation, IReadOnlyDictionary<string, string> Form) question) => string.Join(
        ' ',
        question.Form.Where(static field => field.Key is not ("user_id" or "username" or "login_type") && field.Value.Length is > 0 and < 30)
            .Select(static field => $"{field.Key}={field.Value}").Prepend($"asks {question.Operation}"));

    private static string Say(Difference change)
    {
        // A question that waits for its answer has a number that is new each time.
        var name = WaitingNumber().Replace(change.Name, "");
        return double.TryParse($"0{change.From}", CultureInfo.InvariantCulture, out var from)
            && double.TryParse(change.To, CultureInfo.InvariantCulture, out var to)
            ? $"{name} {to - from:+0.##;-0.##;0}"
            : $"{name} {(change.To.Length > 30 ? "…" : change.To)}";
    }

    [GeneratedRegex("_[-0-9a-f]{36}")]
    private static partial Regex WaitingNumber();

    private static List<Button> Reachable() => [.. App.Stage.Root.FindAll<Button>().Where(Easel.CanBeTapped)];

    private static string Title(Button button) => string.Join(' ', Sights.Seen(button).Select(Sights.Look).OfType<string>().Take(3));
}
