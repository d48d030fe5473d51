using Zestova.Workbench.Play;

namespace Zestova.Workbench.Tests.Play;

public sealed class RoadPlayerTest
{
    /// <summary>Nobody gets stuck: neither at a gate nor without money for better pans.</summary>
    [Fact]
    public void ANewPlayerCooksTheWayThroughTheWholeWorld()
    {
        using var player = new RoadPlayer(1);
        var road = player.Walk(1, 95).ToList();
        Assert.Equal(Enumerable.Range(1, 95), road.Where(static step => step.Shift.IsWon).Select(static step => step.Level).Distinct().Order());
        Assert.All(Enumerable.Range(1, 95).Select(static level => Gates.At(1, level)).OfType<Opening>(), static gate => Assert.True(Gates.IsOpen(gate)));
        Assert.InRange(road.Count, 95, 200);
    }

    /// <summary>Slow hands without a booster: no level is a wall, and there is always somebody to cook for.</summary>
    [Theory]
    [InlineData(0.9f, 25, 6)]
    // Whoever looks for each thing first.
    [InlineData(2, 25, 6)]
    // Whoever reads everything gets in.
    [InlineData(6.5f, 4, 2)]
    public void NobodyStandsBeforeAWall(float slowness, int level, int tries)
    {
        using var player = new RoadPlayer(2, slowness);
        var road = player.Walk(1, level).Take(level * 2).ToList();
        Assert.Contains(road, step => step.Level == level && step.Shift.IsWon);
        Assert.InRange(road.GroupBy(static step => (step.Level, step.Star)).Max(static tries => tries.Count()), 1, tries);
        Assert.All(road.Where(static step => step.Level > 2), static step => Assert.InRange(step.Shift.Gap, 0, 2));
        Assert.InRange(road.Average(static step => step.Shift.Idle), 0, 0.2);
    }

    /// <summary>Sixty levels with everything that the chef has to say. The player taps what he points at, and plays on by himself otherwise.</summary>
    [Fact]
    public void WhoListensToTheChefIsNeverStuck()
    {
        var (output, complaints) = (Log.Output, new List<string>());
        Log.Output = line =>
        {
            if (line.StartsWith("Tutorial", StringComparison.Ordinal)) complaints.Add(line);
            output(line);
        };
        using var player = new RoadPlayer(1, isCurious: true);
        var road = player.Walk(1, 60).ToList();
        Assert.Equal(60, road.Max(static step => step.Level));
        Log.Output = output;
        Assert.Empty(complaints);
        // All of them were heard on the way.
        TypeMoreTutorial[] heard =
        [
            TypeMoreTutorial.TutorialLevel2, TypeMoreTutorial.TutorialUpgrade, TypeMoreTutorial.TutorialInfinityHeart, TypeMoreTutorial.TutorialDecorate,
            TypeMoreTutorial.TutorialCupcake, TypeMoreTutorial.TutorialShop, TypeMoreTutorial.TutorialSocial,
        ];
        Assert.All(heard, static type => Assert.True(MoreTutorialBase.IsKnown(type), $"{type} never came."));
    }
}
