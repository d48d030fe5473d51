namespace Zestova.Workbench.Design;

/// <summary>Who comes to a level, and for what.</summary>
internal sealed class Customers
{
    private readonly KitchenPlan at;
    private readonly Random luck;
    private readonly List<(int Dish, float Weight)> menu = [];
    private readonly int newest;
    private readonly float size;

    public Customers(KitchenPlan at, Course course, int level, float size, int tier, Beat beat, Random luck)
    {
        (this.at, this.luck, this.size) = (at, luck, size);
        // What people like today, by what the dish begins with.
        var taste = Enumerable.Range(0, at.ItemCount + 1).Select(_ => 0.3f + (1.4f * luck.NextSingle())).ToArray();
        for (var dish = 1; dish <= Menu.Count(at.Id); dish++)
        {
            var debut = course.DishDebut(dish);
            if (debut > level) continue;
            // The drink is dish 1 everywhere, and needs no introduction beside another one.
            if (debut == level && beat == Beat.New && newest <= 1) newest = dish;
            // Everybody wants what is new, and the plain things a little less each time.
            var weight = debut == level ? 5f : level - debut < 4 ? 2 : 1;
            menu.Add((dish, weight * taste[Kind(dish)] * (tier > 1 ? 0.5f + (0.3f * Menu.Items(at.Id, dish).Length) : 1)));
        }
    }

    public List<TableCusOrder> Orders(int count)
    {
        var orders = new List<TableCusOrder>();
        while (orders.Count < count)
        {
            // The first customer introduces the new dish.
            var dishes = orders.Count == 0 && newest > 0 ? [newest] : Order(orders.Count);
            var order = new TableCusOrder { IdFood1 = dishes[0], IdFood2 = dishes.ElementAtOrDefault(1), IdFood3 = dishes.ElementAtOrDefault(2) };
            if (menu.Count > 1 && orders.Count > 0 && IsSame(orders[^1], order)) continue;
            orders.Add(order);
        }
        return orders;
    }

    private List<int> Order(int number)
    {
        // The first two are in no hurry to overwhelm anybody.
        var most = number < 2 ? 1 : size > 1.5f ? 3 : 2;
        var dishes = new List<int> { Pick(0) };
        while (dishes.Count < most && luck.NextSingle() < (size - 1) / (most - 1) * (dishes.Count == 1 ? 1.25f : 0.75f)) dishes.Add(Pick(dishes[^1]));
        return dishes;
    }

    /// <summary>A dish by its weight; beside another one rather something of another kind.</summary>
    private int Pick(int beside)
    {
        var choice = menu.ConvertAll(m => (m.Dish, Weight: beside > 0 && Kind(m.Dish) == Kind(beside) ? m.Weight * 0.3f : m.Weight));
        var point = luck.NextSingle() * choice.Sum(c => c.Weight);
        return choice.First(c => (point -= c.Weight) <= 0 || c.Dish == choice[^1].Dish).Dish;
    }

    private int Kind(int dish) => Menu.Items(at.Id, dish)[0];

    private static bool IsSame(TableCusOrder a, TableCusOrder b) => (a.IdFood1, a.IdFood2, a.IdFood3) == (b.IdFood1, b.IdFood2, b.IdFood3);
}
