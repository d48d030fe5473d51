using Zestova.Workbench.Check;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Tests.Check;

public sealed class UpgradeRulesTest
{
    /// <summary>The second restaurant has the levels 16 to 35, and a gate at level 26.</summary>
    [Theory]
    [InlineData("\"Food8\": 30", "\"Food8\": 36", "opens at level 36, outside the restaurant")]
    [InlineData("\"Food1\": 16", "\"Food1\": 15", "opens at level 15, outside the restaurant")]
    [InlineData("\"Food7\": 27", "\"Food7\": 26", "opens at the gate of level 26")]
    public void WhatAFoodNeedsOpensWithinItsRestaurant(string right, string wrong, string finding)
    {
        var food = ContentFolder.Find().Text("tables/Food.json");
        Assert.Contains(right, food, StringComparison.Ordinal);
        var content = ContentFolder.Find(new Dictionary<string, string?> { ["tables/Food.json"] = food.Replace(right, wrong, StringComparison.Ordinal) });
        // Whoever designs upgrades asks the game's own table.
        Table.Food.Value = content.Read(Table.Food);
        try
        {
            Assert.Contains(UpgradeRules.Find(content, new KitchenPlan(2, Kitchens.Of(2).Pay)), line => line.Contains(finding, StringComparison.Ordinal));
        }
        finally
        {
            Table.Food.Load();
        }
    }
}
