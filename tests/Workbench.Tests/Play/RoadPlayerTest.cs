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
    [Fact]
    public void NobodyStandsBeforeAWall()
    {
        using var player = new RoadPlayer(1, slowness: 0.9f);
        var road = player.Walk(1, 25).ToList();
        Assert.InRange(road.GroupBy(static step => (step.Level, step.Star)).Max(static tries => tries.Count()), 1, 6);
        Assert.InRange(road.Count, 25, 50);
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
