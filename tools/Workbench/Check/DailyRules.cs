namespace Zestova.Workbench.Check;

/// <summary>Daily tasks that would share a score, and days of the login bonus that show less than they pay.</summary>
internal sealed class DailyRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        const string tasks = "tables/DailyTask.json";
        var groups = content.Read(Table.DailyTask);
        var all = groups.Values.SelectMany(group => group).ToList();
        foreach (var task in all.GroupBy(task => task.IdTask).Where(same => same.Count() > 1))
            yield return $"{tasks}: task {task.Key} stands in two places";
        foreach (var task in all.Where(task => !Enum.IsDefined(Deeds.Of(task.IdTask)) || task.Goal < 1))
            yield return $"{tasks}: task {task.IdTask} can't be done";
        foreach (var (group, _) in groups.Where(group => group.Value.Count < 2))
            yield return $"{tasks}: group {group} has nothing to change a task for";
        if (groups[1][0].IdTask != 1)
            yield return $"{tasks}: group 1 has to begin with task 1";
        foreach (var (set, boxes) in content.Read(Table.DailyTaskGif).Where(set => set.Value.Count != 3))
        {
            yield return $"tables/DailyTaskGif.json: set {set} has {boxes.Count} boxes instead of 3";
        }

        foreach (var (day, row) in content.Read(Table.DailyBonus))
        {
            var kinds = new[] { row.Coins, row.Gems, row.intHeart, row.Boost }.Count(amount => amount > 0);
            if (day == 7 ? row.Coins * row.Gems * row.intHeart == 0 : kinds != 1)
                yield return $"tables/DailyBonus.json: day {day} shows {(day == 7 ? "coins, gems and lives" : "one gift")}";
        }
    }
}
