namespace Zestova.Workbench.Check;

/// <summary>A season pass whose steps can't be counted through.</summary>
internal sealed class SeasonRules : IRule
{
    // A season has thirty days; more points than this nobody wins in them.
    private const int MostPoints = 700;

    public IEnumerable<string> Find(ContentFolder content)
    {
        const string file = "tables/SeasonPass.json";
        var rows = content.Read(Table.SeasonPass);
        var last = content.Read(Table.SeasonPass_LastGift)[0];
        if (last.ID != rows.Count) yield return $"tables/SeasonPass_LastGift.json: the gift is step {rows.Count}, not {last.ID}";
        foreach (var (level, row) in rows)
        {
            if (row.ID != level) yield return $"{file}: row {level} calls itself {row.ID}";
            if (level == 0 ? row.Point != 0 : row.Point < 1) yield return $"{file}: row {level} takes {row.Point} points";
            if (row.TypeBundle is not ("1" or "2" or "3") && (row.TypeRewardBuy.Contains(',') || row.TypeRewardFree.Contains(',')))
            {
                yield return $"{file}: row {level} has several rewards and no box (TypeBundle) for them";
            }
        }
        var points = rows.Values.Sum(row => row.Point) + last.Point;
        if (points > MostPoints) yield return $"{file}: the whole pass takes {points} points, more than a season brings";
    }
}
