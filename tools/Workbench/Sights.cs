using System.Text.RegularExpressions;
using Zestova.Engine.Figures;
using Zestova.Workbench.Commands;
using Zestova.Workbench.Play;

namespace Zestova.Workbench;

/// <summary>Says in words what players see.</summary>
internal static partial class Sights
{
    /// <summary>
    /// Every screen in every look that it declares, and every step of the chef's lessons:
    /// its name, then a line for each thing that stands by itself, with its place. Last come a screen's later words, or what a lesson hides.
    /// </summary>
    public static IEnumerable<string> All()
    {
        Easel.StartRecord();
        foreach (var (name, state) in Easel.Looks)
        {
            Easel.Open(name, state);
            Easel.Step(1.5f);
            var title = Title(name, state);
            var (look, words) = (Describe(title, App.Stage.Root), Words());
            Easel.Step(2.5f);
            var later = Words().Except(words).ToArray();
            yield return later.Length > 0 ? $"{look}\n  later {string.Join(' ', later)}" : look;
            if (GameManage.Instance is null) continue;
            // By now guests wait in the kitchen, and something was cooked.
            Easel.Step(11.5f);
            yield return Describe($"{title}, later", App.Stage.Root);
        }
        foreach (var (name, bring) in Tutorial.OfLevels.Concat(Tutorial.OfFeatures))
        {
            Easel.StartAtNoon();
            foreach (var step in Tutorial.Steps(bring))
                yield return string.Join('\n', Onlooker.Complaints().Prepend(Describe($"{name}, step {step}", TutorialManage.Instance!.Node)));
        }
    }

    /// <summary>What a look of a screen is called in the records.</summary>
    public static string Title(string name, string state) => state.Length > 0 ? $"{name}, {state}" : name;

    /// <summary>All words in the window, but for clocks, which always go on.</summary>
    public static string[] Words() =>
        [.. Seen(App.Stage.Root).OfType<Label>().Where(IsInWindow).Select(Look).OfType<string>().Where(static word => !Clock().IsMatch(word))];

    [GeneratedRegex(@"\d:\d\d")]
    private static partial Regex Clock();

    private static string Describe(string name, Node screen) => string.Join('\n', Lines(screen).Prepend(name));

    private static IEnumerable<string> Lines(Node screen)
    {
        var line = new List<string>();
        foreach (var node in Seen(screen))
        {
            if (node is Button or Panel or Pointer or Figure or Picture { Children.Count: > 1 })
            {
                if (line.Count > 0) yield return string.Join(' ', line);
                line.Clear();
            }
            if (!IsInWindow(node) || Look(node) is not { } look) continue;
            if (line.Count == 0) line.Add($"  {Ten(node.StagePosition.X)},{Ten(node.StagePosition.Y)}");
            line.Add(node.Scale.X < 0 ? $"{look} (mirrored)" : look);
        }
        if (line.Count > 0) yield return string.Join(' ', line);
    }

    /// <summary>Everything in it that isn't hidden.</summary>
    public static IEnumerable<Node> Seen(Node node) => node.IsAwake && node.Opacity > 0 ? node.Children.SelectMany(Seen).Prepend(node) : [];

    private static bool IsInWindow(Node node) => Vector2.Abs(node.StagePosition) - node.Size is { X: < 640, Y: < 360 };

    /// <summary>Says how a thing looks; null where there is nothing to say. The game's version isn't named: it changes with each release.</summary>
    public static string? Look(Node node) => node switch
    {
        Label { Text.Length: > 0 } label when label.Text != GameConstan.AppVersion => $"\"{label.Text.ReplaceLineEndings(" ")}\"",
        Picture { Source.Length: > 0, Tint: not Pictures.NoTint } picture => $"{picture.Source} #{picture.Tint:X}",
        Picture { Source.Length: > 0, FillAmount: < 1 } picture => $"{picture.Source} {(int)(100 * picture.FillAmount)}%",
        Picture { Source.Length: > 0 } picture => picture.Source,
        Figure { Clip: not null } figure => $"{figure.Name} {figure.Clip}",
        LoadingBar bar => $"{(int)(100 * bar.Progress)}%",
        // What the chef lights up.
        Spotlight { Holes.Count: > 0 } dark => $"lit {string.Join(" and ", dark.Holes.Select(static hole => $"{Ten(hole.Center.X)},{Ten(hole.Center.Y)}"))}",
        Button { IsEnabled: false } => "(off)",
        { IsGrey: true } => "(grey)",
        _ => null,
    };

    // Whole numbers lie beside the edges between two tens: a place reads the same whatever processor has worked it out.
    private static float Ten(float place) => 10 * MathF.Floor((place + 3.3f) / 10);
}
