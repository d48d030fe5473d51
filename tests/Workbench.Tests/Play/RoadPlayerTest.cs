using Zestova.Game.Progression;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Tests.Play;

public sealed class RoadPlayerTest
{
    [Fact]
    public void ANewPlayerCooksTheWayToTheSecondRestaurantAndPastTheFirstLandmark()
    {
        var road = new RoadPlayer(1).Walk(26).ToList();
        Assert.True(Gates.IsOpen(2));
        Assert.Equal(Enumerable.Range(1, 26), road.Where(static step => step.IsWon).Select(static step => step.Level).Distinct().Order());
        Assert.InRange(road.Count, 25, 60);
    }
}
