namespace Zestova.Workbench.Check;

/// <summary>Looks for one kind of mistake in the content. Every class that implements it is asked.</summary>
internal interface IRule
{
    /// <summary>A line for each mistake, with its file first: "tables/Food.json: …".</summary>
    IEnumerable<string> Find(ContentFolder content);
}
