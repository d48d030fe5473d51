namespace Zestova.Workbench.Design;

/// <summary>One upgrade that can be bought.</summary>
internal sealed record Upgrade(int Item, int To, int Coins, int Gems, int Wait, int Rank, int From);

/// <summary>What the kitchen items of a restaurant do and cost at each upgrade level.</summary>
internal sealed class UpgradeTable
{
    private readonly KitchenPlan at;
    private readonly Course course;

    public UpgradeTable(KitchenPlan at)
    {
        (this.at, course) = (at, new Course(at));
        // Pans and plates first, the food for them soon after, and the second upgrades when most levels are known.
        var steps = from item in Enumerable.Range(1, at.ItemCount)
                    from to in Enumerable.Range(2, at.Top(item) - 1)
                    orderby course.Debut(item) + (at.IsFood(item) ? 2 : 0) + (to == 3 ? at.Levels * 0.6f : 0), item
                    select (item, to);
        Steps = [.. steps.Select((step, i) => Step(step.item, step.to, i + 1))];
        Table = Enumerable.Range(1, at.ItemCount).ToDictionary(static item => item, item => Rows(item, ""));
    }

    /// <summary>Every upgrade in the order that the game recommends.</summary>
    public IReadOnlyList<Upgrade> Steps { get; }

    /// <summary>All items, as the game knows them.</summary>
    public Dictionary<int, List<TableUpgrade>> Table { get; }

    public static int Price(KitchenPlan at, int item, int upgrade)
    {
        var (price, last) = (at.Value(item), 0);
        for (var to = 1; to <= upgrade; to++) last = price = Math.Max((int)MathF.Round(at.Value(item) * Curve.Price(to)), last + 1);
        return price;
    }

    /// <summary>Every upgrade saves a second.</summary>
    public static int Cook(KitchenPlan at, int item, int upgrade) => at.Value(item) - upgrade + 1;

    public static int Burn(int upgrade) => 7 + upgrade;

    /// <summary>The kitchen that a level row asks for ("3_2,5_3"), as upgrade levels by item.</summary>
    public static int[] Kitchen(KitchenPlan at, string needToUpgrade)
    {
        var kitchen = Enumerable.Repeat(1, at.ItemCount + 1).ToArray();
        foreach (var need in needToUpgrade.Split(',').Select(n => n.Split('_')).Where(n => n.Length == 2)) kitchen[int.Parse(need[0])] = int.Parse(need[1]);
        return kitchen;
    }

    /// <summary>
    /// The kitchen of somebody who buys what the game recommends, as upgrade levels by item:
    /// whoever can't pay the next upgrade yet saves for it, and what was paid may still be on its way.
    /// </summary>
    /// <param name="earned">Coins that each level brought, from the restaurant's first one on.</param>
    public int[] Arrived(float coins, IEnumerable<float> earned)
    {
        var kitchen = Enumerable.Repeat(1, at.ItemCount + 1).ToArray();
        var (level, open) = (at.First, Steps.ToList());
        var paid = new List<(Upgrade Step, int There)>();
        foreach (var income in earned.Append(0))
        {
            while ((at.Id > 1 || level >= Curve.FirstUpgrade) && open.Find(step => step.From <= level) is { } next && next.Coins <= coins)
            {
                coins -= next.Coins;
                open.Remove(next);
                paid.Add((next, level + ((next.Wait + Curve.ShiftTime - 1) / Curve.ShiftTime)));
            }
            coins += income;
            level++;
        }
        foreach (var (step, there) in paid.Where(step => step.There < level)) kitchen[step.Item] = Math.Max(kitchen[step.Item], step.To);
        return kitchen;
    }

    public List<TableUpgrade> Rows(int item, string name) => [.. Enumerable.Range(1, at.Top(item)).Select(level =>
    {
        var step = Steps.FirstOrDefault(s => s.Item == item && s.To == level);
        return new TableUpgrade
        {
            NameItem = name,
            Index = at.IsFood(item) ? Price(at, item, level) : at.Holds(item) ? at.Places(item, level) : Cook(at, item, level),
            TimeBurn = at.Burns(item) ? Burn(level) : 0,
            Slot = at.IsFood(item) || at.FillsPlates(item) ? 0 : at.Places(item, level),
            Type = at.IsFood(item) ? 2 : 1,
            levelUnlock = course.Debut(item),
            Price = step?.Coins ?? 0,
            Price2 = step?.Gems ?? 0,
            Recomment = step?.Rank ?? 0,
            TimeWait = step?.Wait ?? 0,
            GemSpeed = (step?.Wait ?? 0) / Curve.SecondsPerGem,
            Double_Speed_ad = step?.Wait > 0 ? 1 : 0,
        };
    })];

    /// <summary>How much more a food brings by an upgrade than others do: nobody pays as much for nuts as for lobster.</summary>
    private float Worth(int item, int to)
    {
        return Math.Clamp(Gain(item) / (float)Enumerable.Range(1, at.ItemCount).Where(at.IsFood).Average(Gain), 0.5f, 1.5f);

        int Gain(int food) => Price(at, food, to) - Price(at, food, to - 1);
    }

    private Upgrade Step(int item, int to, int rank)
    {
        var isFood = at.IsFood(item);
        var coins = at.Pay * Curve.UpgradeShifts(at.Id, to, isFood, course.Way(course.Debut(item))) * (isFood ? Worth(item, to) : 1);
        return new Upgrade(item, to, (int)MathF.Round(coins / 10) * 10, Curve.UpgradeGems(at.Id, to, isFood),
            at.Top(item) == 2 ? 0 : Curve.UpgradeWait(at.Id, to, course.Way(course.Debut(item))), rank, course.Debut(item));
    }
}
