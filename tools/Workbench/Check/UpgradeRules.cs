using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>Kitchen upgrades that can't be reached, bring nothing or are never recommended; and those changed by hand, which the next design undoes.</summary>
internal sealed class UpgradeRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content) => Kitchens.All.SelectMany(at => Find(content, at));

    internal static IEnumerable<string> Find(ContentFolder content, KitchenPlan at)
    {
        var file = $"tables/Upgrade{at.Id}.json";
        var ranks = new HashSet<int>();
        var made = new UpgradeTable(at);
        foreach (var (item, rows) in content.Read(Table.Upgrade(at.Id)))
        {
            var right = made.Rows(item, rows[0].NameItem);
            // As the next design has it: nobody should wait for that to hear of a wrong level.
            var unlock = right[0].levelUnlock;
            if (unlock < at.First || unlock > at.Last) yield return $"{file}: item {item} opens at level {unlock}, outside the restaurant";
            // There it would stay closed until somebody taps the gate; the restaurant's own gate is open.
            if (unlock != at.First && new Course(at).GroupStart(unlock) == unlock)
                yield return $"{file}: item {item} opens at the gate of level {unlock}: let its food come with another one in Food.json";
            if (TableFile.List(rows) != TableFile.List(right))
                yield return $"{file}: item {item} isn't what the rules make of its first row, Food.json and Design/Curve.cs: run \"design {at.Id}\"";
            for (var i = 1; i < rows.Count; i++)
            {
                var (before, row) = (rows[i - 1], rows[i]);
                var isBetter = at.IsFood(item) || at.Holds(item) ? row.Index > before.Index : row.Index < before.Index;
                if (!isBetter)
                    yield return $"{file}: upgrade {i} of item {item} brings nothing";
                if (row.Price <= 0)
                    yield return $"{file}: upgrade {i} of item {item} has no price";
                if (row.Recomment is < 1 or > 39 || !ranks.Add(row.Recomment))
                    yield return $"{file}: upgrade {i} of item {item} needs a rank from 1 to 39 of its own";
            }
        }
    }
}
