namespace Zestova.Workbench.Commands;

/// <summary>Texts never leave their boxes: long ones get smaller. This finds where that goes too far, and where a number or name was left out.</summary>
internal sealed class Fit : ICommand
{
    private const float Least = 0.65f;

    /// <summary>Looks that are meant to be too much for their screen.</summary>
    private const string Hostile = "hostile";

    public string Help => "[LANGUAGES]: opens every screen and names the texts that had to shrink by more than a third, and those with a gap left open";

    public int Run(string[] args)
    {
        if (args.Except(Texts.Languages).Any()) return ICommand.Misused;
        Easel.Start();
        var found = new SortedDictionary<string, (float Fit, string Where)>(StringComparer.Ordinal);
        var looks = Array.FindAll(Easel.Looks, static look =>
            !look.Name.StartsWith("Gallery/", StringComparison.Ordinal) && !look.State.StartsWith(Hostile, StringComparison.Ordinal));
        foreach (var language in args.Length > 0 ? args : Language.All.Where(static language => language.CanBeShown).Select(static language => language.Name))
        {
            foreach (var (name, state) in looks)
            {
                if (!Easel.Open(name, state, language)) continue;
                for (var frame = 0; frame < 40; frame++) App.Step(1 / 20f);
                foreach (var label in Labels(App.Stage.Root))
                {
                    var fit = IsOpen(label.Text) ? 0 : label.Fit;
                    if (fit <= Least) found.TryAdd($"{language}: \"{label.Text}\"", (fit, $"{name} {state}"));
                }
            }
        }
        foreach (var (text, (fit, where)) in found) Console.WriteLine($"{fit,4:0%}  {text} ({where.Trim()})");
        return found.Count > 0 ? 1 : 0;
    }

    // A number or name was left out of it.
    private static bool IsOpen(string text) => text.Contains('{', StringComparison.Ordinal) || text.Contains('|', StringComparison.Ordinal);

    private static IEnumerable<Label> Labels(Node node) =>
        node.Children.Where(static child => child.IsAwake).SelectMany(Labels).Concat(node is Label { Text.Length: > 0 } label ? [label] : []);
}
