using Zestova.Workbench.Design;

namespace Zestova.Workbench.Commands;

/// <summary>Do the shifts of a restaurant pay for its kitchen? Plays every level on paper and adds up.</summary>
internal sealed class Economy : ICommand
{
    private const int Players = 20;

    public string Help => "income of every restaurant against the cost of its upgrades";

    public int Run(string[] args)
    {
        var content = ContentFolder.Find();
        Console.WriteLine("            coins a shift        coins in all three   upgrades                        shifts for one");
        Console.WriteLine("restaurant  star 1  star 2  star 3                    steps   coins    gems   of income   first   second");
        foreach (var at in Kitchens.All)
        {
            var upgrades = content.Read(Table.Upgrade(at.Id));
            var income = Enumerable.Range(1, 3).Select(tier => Income(content, at, tier)).ToList();
            var steps = upgrades.Values.SelectMany(rows => rows.Skip(1)).ToList();
            var cost = steps.Sum(step => step.Price);
            var all = income.Sum() * at.Levels;
            var first = upgrades.Values.Average(rows => rows[1].Price) / income[0];
            var second = upgrades.Values.Where(rows => rows.Count > 2).Average(rows => rows[2].Price) / income[1];
            Console.WriteLine(
                $"{at.Id,10}  {income[0],6:0}  {income[1],6:0}  {income[2],6:0}  {all,18:0}  {steps.Count,6}  {cost,6}  "
                + $"{steps.Sum(step => step.Price2),6}  {cost / all,9:0%}  {first,6:0.0}  {second,7:0.0}");
        }
        return 0;
    }

    /// <summary>What a won or lost shift of this tier brings on average, with the upgrades that its levels ask for.</summary>
    private static float Income(ContentFolder content, KitchenPlan at, int tier)
    {
        var orders = content.Read(Table.CusOrder(at.Id, tier));
        return content.Read(Table.GamePlay(at.Id, tier)).Values.Average(level =>
        {
            var rehearsal = new Rehearsal(
                at, UpgradeTable.Kitchen(at, level.NeedToUpgrade), level, orders[level.Level], Curve.HasTips(at.World, level.Level, tier));
            return (float)Enumerable.Range(0, Players).Average(seed => rehearsal.Play(seed).Coins);
        });
    }
}
