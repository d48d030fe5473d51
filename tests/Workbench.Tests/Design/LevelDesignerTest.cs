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
            Assert.True(TableFile.Single(plan.Row) + TableFile.List(plan.Orders) == TableFile.Single(row) + TableFile.List(orders),
                $"star {tier} of level {level} differs: run \"workbench design\" and commit what it writes");
        }
    }

    [Fact]
    public void GoodsThatTheDesignerDoesNotKnowAreNamed()
    {
        var at = Kitchens.Of(3);
        var error = Assert.Throws<InvalidDataException>(() => new Course(at with { Values = at.Values[..^1] }));
        Assert.Contains("restaurant 3 has 16 kitchen items", error.Message, StringComparison.Ordinal);
        Assert.Throws<InvalidDataException>(() => new Course(at with { Opens = at.Opens[..^1] }));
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
                // Only a new kitchen begins with more than one dish.
                Assert.InRange(news, 1, at.Id > 1 && level == at.First ? 3 : 2);
                Assert.Equal(Beat.New, course.Beat(level));
                Assert.NotEqual(level, course.GroupEnd(level));
            }
        }
    }
}
