using Zestova.Workbench.Design;
using Beat = Zestova.Workbench.Design.Beat;

namespace Zestova.Workbench.Tests.Design;

public sealed class LevelDesignerTest
{
    [Fact]
    public void TheLevelsAreThoseThatTheRulesMake()
    {
        // Hard ones and a finale are among them.
        const int every = 5;
        var content = ContentFolder.Find();
        foreach (var ((tier, level), plan) in new LevelDesigner(Kitchens.Of(1), every).Design().Where(static plan => plan.Key.Level % every == 0))
        {
            var row = content.Read(Table.GamePlay(1, tier))[level];
            var orders = content.Read(Table.CusOrder(1, tier))[level];
            Assert.True(TableFile.List([plan.Row]) + TableFile.List(plan.Orders) == TableFile.List([row]) + TableFile.List(orders),
                $"star {tier} of level {level} differs: run \"dotnet run -c Release --project tools/Workbench -- design\" and commit what it writes");
        }
    }

    /// <summary>Whoever adds goods hears what he still has to write, and where.</summary>
    [Fact]
    public void GoodsWithoutAValueOrALevelAreNamed()
    {
        try
        {
            // Others keep the table that they have read.
            Table.Upgrade(3).Value = Table.Upgrade(3).Value.Where(static item => item.Key != 9).ToDictionary();
            var error = Assert.Throws<InvalidDataException>(static () => new UpgradeTable(new KitchenPlan(3, Pay: 600)));
            Assert.Contains("tables/Upgrade3.json: item 9 ", error.Message, StringComparison.Ordinal);
            Table.Food[3].Food5 = 0;
            error = Assert.Throws<InvalidDataException>(static () => new UpgradeTable(new KitchenPlan(3, Pay: 600)));
            Assert.Contains("tables/Food.json: restaurant 3 needs a level for \"Food5\"", error.Message, StringComparison.Ordinal);
        }
        finally
        {
            Easel.Start();
        }
    }

    [Fact]
    public void EveryNewDishComesAloneAndGently()
    {
        foreach (var at in Kitchens.All)
        {
            var course = new Course(at);
            for (var level = at.First; level <= at.Last; level++)
            {
                if (!course.IsNew(level)) continue;
                var news = Enumerable.Range(1, at.ItemCount).Count(item => at.IsFood(item) && course.Debut(item) == level);
                // A dish brings two new foods at most. Only later kitchens begin with several dishes.
                Assert.InRange(news, 1, at.Id > 1 && level == at.First ? 3 : 2);
                Assert.Equal(Beat.New, course.Beat(level));
                Assert.NotEqual(level, course.GroupEnd(level));
            }
        }
    }
}
