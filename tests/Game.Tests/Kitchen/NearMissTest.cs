namespace Zestova.Game.Tests.Kitchen;

public sealed class NearMissTest : KitchenTest
{
    /// <summary>A hurried finger comes down in the gap between two rows.</summary>
    [Theory]
    [InlineData(3, "tray-crab", "tray-lobster")]
    [InlineData(5, "slot1", "slot4")]
    [InlineData(6, "slot1", "slot4")]
    public void ATapBetweenTwoThingsMeansTheNearer(int restaurant, string back, string front)
    {
        Open(restaurant);
        var (upper, lower) = (Edge(back, Spot.Bottom), Edge(front, Spot.Top));
        Assert.Equal([back, front], new[] { 0.4f, 0.6f }.Select(way => HeardAt(Vector2.Lerp(upper, lower, way))));
    }

    [Theory]
    [InlineData(3, "tray-crab")]
    [InlineData(4, "slot4")]
    public void OnlyATapCloseToAThingMeansIt(int restaurant, string last)
    {
        Open(restaurant);
        Assert.Equal([last, ""], new[] { 10, 30 }.Select(above => HeardAt(Edge(last, Spot.Top) + new Vector2(0, above))));
    }

    /// <summary>
    /// Two quick taps throw a dish away, but not when one of them lands beside it: it may have been meant for the neighbour.
    /// Columns: how far above the plate's middle they land.
    /// </summary>
    [Theory]
    [InlineData(-35, -20, true)]
    [InlineData(-35, -50, false)]
    [InlineData(-50, -35, false)]
    [InlineData(-50, -50, false)]
    public void NobodyLosesADishByTapsBesideIt(float first, float second, bool isThrown)
    {
        Open(3);
        Kitchen.lstStorage[0].Put(2);
        foreach (var above in new[] { first, second })
        {
            App.Stage.Input.Tap(Kitchen.lstStorage[0].Node.StagePosition + new Vector2(0, above));
            Step(0.1f);
        }
        Assert.Equal((isThrown ? 0 : 2, isThrown), (Plates[0], GameSetting.BrokenRules[Goals.NoBin]));
    }

    /// <summary>The machine stands right beside what the last guest orders.</summary>
    [Fact]
    public void WhoHitsAnOrderBesideTheMachineHitsTheMachineTheNextTime()
    {
        Open("1, 1, 1, 1", static () => KitchenStates.Prepare(2));
        var order = Seat(4).MaxBy(static guest => guest.Node.StagePosition.X)!.StatusObj.LstImgProduct[0];
        // It is there in its whole size.
        Step(1);
        var heard = new List<string>();
        EventDispatcher.Instance.AddListener(EventName.ResetIsClick, (_, thing) => heard.Add(((Component)thing!).Node.Name));
        var edge = order.ToStage(new Vector2(order.Width / 2, 0));
        foreach (var beside in new[] { -2, 18 })
        {
            App.Stage.Input.Tap(edge + new Vector2(beside, 0));
            Step(0.2f);
        }
        Assert.Equal(["machine-yogurt"], heard);
    }

    private static Vector2 Edge(string place, Vector2 spot)
    {
        var thing = Kitchen.Node.Find(place)!;
        return thing.ToStage((spot - thing.Pivot) * thing.Size);
    }

    private string HeardAt(Vector2 point)
    {
        var heard = "";
        EventDispatcher.Instance.AddListener(EventName.ResetIsClick, (_, thing) => heard += ((Component)thing!).Node.Name);
        App.Stage.Input.Tap(point);
        Step(1);
        return heard;
    }
}
