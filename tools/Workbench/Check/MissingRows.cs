using System.Collections;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>Rows that the game looks up by number and counts on.</summary>
internal sealed class MissingRows : IRule
{
    // They have a row for each restaurant.
    private static readonly string[] ofRestaurants = [nameof(Table.Food), nameof(Table.Revert_Upgrade), nameof(Table.GemRestConvert), nameof(Table.RewardRest)];

    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var table in Shapes.Tables)
        {
            object rows = content.Read((dynamic)table);
            var missing = table.Missing(rows);
            if (rows is IDictionary { Keys: ICollection<int> { Count: > 0 } keys })
            {
                // Many are counted through, so a gap would end them. Only boosters leave out numbers.
                var counted = table.Name == nameof(Table.BoostShop) ? Booster.Numbers : Enumerable.Range(keys.Min(), keys.Count);
                if (ofRestaurants.Contains(table.Name)) counted = counted.Union(Kitchens.All[1..].Select(static at => at.Id));
                missing = missing.Union(counted.Except(keys));
            }
            foreach (var row in missing) yield return $"tables/{table.Name}.json: has no row {row}";
        }
        foreach (var at in Kitchens.All)
        {
            var upgrades = content.Read(Table.Upgrade(at.Id));
            for (var item = 1; item <= at.ItemCount; item++)
            {
                // The design writes the others.
                if (!upgrades.ContainsKey(item)) yield return $"tables/Upgrade{at.Id}.json: item {item} needs a first row with its \"Index\"";
            }
            for (var tier = 1; tier <= 4; tier++)
            {
                var rows = content.Read(Table.GamePlay(at.Id, tier));
                var orders = content.Read(Table.CusOrder(at.Id, tier));
                for (var level = at.First; level <= at.Last; level++)
                {
                    if (!rows.ContainsKey(level))
                        yield return $"tables/GamePlay{at.Id}{tier}.json: has no level {level}";
                    if (orders.GetValueOrDefault(level) is not { Count: > 1 })
                        yield return $"tables/Cus_Order{at.Id}{tier}.json: level {level} needs two customers or more";
                }
            }
        }
    }
}
