namespace Zestova.Workbench.Check;

/// <summary>Goals and prizes that have to grow from one step to the next.</summary>
internal sealed class Rising : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var (id, row) in content.Read(Table.Achievement))
        {
            int[] goals = [row.Level1, row.Level2, row.Level3, row.Level4, row.Level5];
            if (row.NumAchivement is < 1 or > 5 || !Rises(goals[..Math.Clamp(row.NumAchivement, 1, 5)]))
                yield return $"tables/Achievement.json: the goals of row {id} don't rise";
            if (id == Achievements.LevelsOfWorld1 && goals.Max() > GameData.TotalLevels(1))
                yield return $"tables/Achievement.json: the first world has {GameData.TotalLevels(1)} levels";
        }
        var fest = content.Read(Table.FoodFest);
        if (!Rises(fest.Point1, fest.Point2, fest.Point3)) yield return "tables/FoodFest.json: the points of the boxes don't rise";
        var combo = content.Read(Table.CoinCombo);
        if (!Rises(combo.Combo3, combo.Combo4, combo.Combo5, combo.Combo6, combo.Combo7, combo.Combo8))
            yield return "tables/CoinCombo.json: longer combos don't pay more";
        var piggy = content.Read(Table.PiggyData);
        if (!Rises(piggy.GemPiggyMin, piggy.GemPiggyMax)) yield return "tables/PiggyData.json: the bank opens when it is full";
        var shop = content.Read(Table.Shop);
        if (!Rises([.. new[] { 1, 2, 3, 4, 5, 6, 17, 18 }.Select(pack => shop[pack].Gems2)])) yield return "tables/Shop.json: larger gem packs don't hold more";
    }

    private static bool Rises(params int[] steps) => steps[0] > 0 && steps.Zip(steps.Skip(1)).All(pair => pair.First < pair.Second);
}
