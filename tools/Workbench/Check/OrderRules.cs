using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>Orders that no kitchen can serve: dishes that aren't sold, or not yet.</summary>
internal sealed class OrderRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var foods = content.Read(Table.Food);
        foreach (var at in Kitchens.All)
        {
            var opens = foods[at.Id].Levels;
            for (var tier = 1; tier <= 4; tier++)
            {
                var table = Table.CusOrder(at.Id, tier);
                foreach (var (level, orders) in content.Read(table))
                {
                    foreach (var order in orders)
                    {
                        int[] dishes = [order.IdFood1, order.IdFood2, order.IdFood3];
                        if (dishes[0] == 0 || (dishes[1] == 0 && dishes[2] != 0))
                            yield return $"tables/{table.Name}.json: a customer of level {level} leaves out a dish";
                        foreach (var dish in dishes.Where(dish => dish != 0))
                        {
                            if (Menu.Items(at.Id, dish).Length == 0)
                                yield return $"tables/{table.Name}.json: level {level} orders dish {dish}, which isn't sold";
                            else if (Opens(at.Id, dish, opens) > level)
                                yield return $"tables/{table.Name}.json: level {level} orders dish {dish} before it is unlocked";
                        }
                    }
                }
            }
        }
    }

    private static int Opens(int restaurant, int dish, int[] foods)
    {
        var level = 0;
        foreach (var item in Menu.Items(restaurant, dish)) level = Math.Max(level, foods.ElementAtOrDefault(Menu.Food(restaurant, item) - 1));
        return level;
    }
}
