using Zestova.Workbench.Design;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Tests.Play;

public sealed class LevelPlayerTest
{
    // Finales, where everything that a kitchen has is ordered.
    [Theory]
    [InlineData(1, 15)]
    [InlineData(2, 35)]
    [InlineData(3, 65)]
    [InlineData(4, 95)]
    [InlineData(5, 30)]
    [InlineData(6, 60)]
    [InlineData(7, 90)]
    [InlineData(8, 130)]
    public void EveryKitchenIsPlayedAsOnPaper(int restaurant, int level)
    {
        var row = Row(restaurant, level, tier: 1);
        var tries = Tries(restaurant, level, tier: 1);
        Assert.InRange(tries.Count(attempt => attempt.IsWon), 4, 10);
        // A hard level isn't won at half time.
        Assert.InRange(tries.Average(attempt => attempt.Goal), 1, 1.5);

        var at = Kitchens.Of(restaurant);
        var orders = ContentFolder.Find().Read(Table.CusOrder(restaurant, 1))[level];
        var paper = new Rehearsal(at, UpgradeTable.Kitchen(at, row.NeedToUpgrade), row, orders, hasTips: true);
        var reached = Enumerable.Range(0, tries.Count).Average(player => paper.Play(player).Of(row.Type));
        Assert.InRange(tries.Average(attempt => attempt.Goal) * row.Goal / reached, 0.93, 1.07);
    }

    [Fact]
    public void TheFirstLevelsAreWonByEverybodyAndTheLastStarIsNot()
    {
        // Also by whoever reads everything, and has bought nothing yet.
        var bare = UpgradeTable.Kitchen(Kitchens.Of(1), "0");
        Assert.All(Enumerable.Range(1, 4).SelectMany(level => Tries(1, level, tier: 1, slowness: 6.5f, bare)), attempt => Assert.True(attempt.IsWon));
        Assert.InRange(Tries(1, 15, tier: 3).Count(attempt => attempt.IsWon), 1, 8);
    }

    /// <summary>Combos break while nobody waits: there the quickest earn less than others.</summary>
    [Fact]
    public void TheQuickestReachTheLastStarWhereEveryGuestCounts() =>
        Assert.InRange(Tries(8, 129, tier: 3, slowness: 0).Count(attempt => attempt.IsWon), 8, 10);

    [Fact]
    public void TheSamePlayerPlaysTheSameShift() =>
        Assert.Equal(Tries(1, 9, tier: 3), Tries(1, 9, tier: 3));

    /// <summary>The designer's levels are in no table yet: a row, orders and prices of his own count all the same.</summary>
    [Fact]
    public void WhatIsOnlyTriedIsPlayed()
    {
        var row = new TableGameplay { Level = 9, Type = Goals.Coins, CusNum = 5, Goal = 5000, TimeWait = 60, TimeInit = 2, TimeCombo = 5 };
        var upgrades = new UpgradeTable(Kitchens.Of(1)).Table;
        foreach (var level in upgrades.Values.SelectMany(static rows => rows).Where(static level => level.Type == 2)) level.Index = 1000;
        var juices = Enumerable.Range(0, 5).Select(static _ => new TableCusOrder { IdFood1 = 1 }).ToList();

        Assert.InRange(LevelPlayer.Try(1, row, tier: 1, new Hands(1), draft: new Draft(juices, upgrades)).Goal, 1, 1.02);
    }

    private static List<Attempt> Tries(int restaurant, int level, int tier, float? slowness = null, int[]? kitchen = null)
    {
        var row = Row(restaurant, level, tier);
        return [.. Enumerable.Range(0, 10).Select(player => LevelPlayer.Try(restaurant, row, tier, new Hands(player, slowness), kitchen))];
    }

    private static TableGameplay Row(int restaurant, int level, int tier) => ContentFolder.Find().Read(Table.GamePlay(restaurant, tier))[level];
}
