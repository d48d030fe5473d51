using Zestova.Workbench.Check;

namespace Zestova.Workbench.Commands;

/// <summary>Checks the content by the rules in Check/.</summary>
internal sealed class Check : ICommand
{
    public string Help => "looks for mistakes in tables, texts and documents, and for missing pictures and sounds";

    public int Run(string[] args)
    {
        var found = Rules.Find(ContentFolder.Find());
        found.ForEach(Console.WriteLine);
        if (found.Count == 0) Console.WriteLine("All is well.");
        return found.Count > 0 ? 1 : 0;
    }
}
