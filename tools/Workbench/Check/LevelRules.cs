using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>Levels that ask for what the game doesn't know, or that nobody could play.</summary>
internal sealed class LevelRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content) =>
        from at in Kitchens.All
        from tier in Enumerable.Range(1, 4)
        from row in content.Read(Table.GamePlay(at.Id, tier))
        from fault in Faults(at, row.Key, row.Value)
        select $"tables/GamePlay{at.Id}{tier}.json: level {row.Key} {fault}";

    private static IEnumerable<string> Faults(KitchenPlan at, int level, TableGameplay row)
    {
        if (row.Level != level) yield return $"calls itself {row.Level}";
        if (row.Type is < 1 or > 3) yield return $"has a goal of kind {row.Type}";
        if (row.Codition != 0 && LevelRule.Of(row.Codition) is null) yield return $"has a rule {row.Codition}, which nobody knows";
        if (row.Goal < 1 || row.TimeWait < 5 || row.TimeInit < 1 || row.TimeCombo < 1) yield return "lacks a goal, patience, arrivals or a combo time";
        // So the number alone tells customers from seconds.
        if (row.Mode == 0 ? row.CusNum is < 1 or >= 30 : row.CusNum < 30) yield return row.Mode == 0 ? "needs 1 to 29 customers" : "needs 30 seconds or more";
        if (row.Boost != -1 && !BoosterRow.Numbers.Contains(row.Boost)) yield return $"recommends booster {row.Boost}, which has no place on the level screen";
        foreach (var need in row.NeedToUpgrade == "0" ? [] : row.NeedToUpgrade.Split(','))
        {
            var isRight = need.Split('_') is [var item, var to] && int.TryParse(item, out var id) && int.TryParse(to, out var upgrade)
                && id >= 1 && id <= at.ItemCount && upgrade >= 2 && upgrade <= at.Top(id);
            if (!isRight) yield return $"counts on the upgrade \"{need}\", which can't be bought";
        }
    }
}
