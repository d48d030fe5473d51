namespace Zestova.Game.Tests.WorldMap;

/// <summary>Cars pass by wherever the player looks at the street.</summary>
public sealed class StreetLifeTest : GameTest
{
    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    [InlineData(60)]
    public void TheDonutVanDrivesThroughWithoutAStop(int level)
    {
        WorldMapScene.PlayedUpTo(level);
        MapTutorials.Skip(1, level + 1);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var van = App.Stage.Root.FindFirst<CarDonut>()!.Node;
        var seen = 0;
        for (var tenth = 0; tenth < 300; tenth++)
        {
            var before = van.StagePosition.X;
            Step(0.1f);
            if (MathF.Abs(before) > 640 || MathF.Abs(van.StagePosition.X) > 640) continue;
            seen++;
            Assert.NotEqual(before, van.StagePosition.X);
        }
        Assert.NotEqual(0, seen);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhoLeavesTheMapComesInAtItsOtherEnd(int world)
    {
        Pace = 4;
        var street = App.Stage.Root.AddChild(new StreetLife(MapPlan.Of(world)));
        var travellers = street.Children.Where(static traveller => traveller.Name != "FarLane").ToArray();
        Step();
        for (var frames = 0; frames < 150 * Pace; frames++)
        {
            var before = travellers.Select(static traveller => traveller.X).ToArray();
            Step();
            Assert.All(travellers.Zip(before), static at => Assert.True(at.First.X >= at.Second || at.First.X < 0));
        }
    }

    [Fact]
    public void BoatsKeepTheirPlaceHoweverOftenTheyWereOutOfView()
    {
        var boat = App.Stage.Root.AddChild(new Node { Position = new Vector2(30, 40), Zoom = 0.5f, Components = { new CharMapAniamtion() } });
        for (var visit = 0; visit < 6; visit++)
        {
            Step(0.9f);
            boat.IsActive = false;
            Step(2);
            boat.IsActive = true;
        }
        List<(float Height, float Size)> places = [];
        for (var tenth = 0; tenth < 50; tenth++)
        {
            Step(0.1f);
            places.Add((boat.Y, boat.Zoom));
        }
        Assert.Equal((40, 0.5f), (MathF.Round(places.Max(static at => at.Height), 1), MathF.Round(places.Max(static at => at.Size), 2)));
        Assert.True(places.Min(static at => at.Height) > 29);
    }
}
