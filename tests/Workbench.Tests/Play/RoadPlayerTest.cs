using Zestova.Game.Progression;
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
        Assert.Equal(Enumerable.Range(1, 95), road.Where(static step => step.IsWon).Select(static step => step.Level).Distinct().Order());
        Assert.All([2, 3, 4], static restaurant => Assert.True(Gates.IsOpen(restaurant)));
        Assert.All(Gates.LandmarksOf(1), static landmark => Assert.True(Gates.IsOpen(landmark)));
        Assert.InRange(road.Count, 95, 200);
    }
}
