namespace Zestova.Game.Tests.Kitchen;

public sealed class NearMissTest : KitchenTest
{
    /// <summary>Columns: how far above the middle of a thing a hurried finger comes down, and what hears it.</summary>
    [Theory]
    [InlineData(3, "tray-crab", 65, "")]
    [InlineData(3, "tray-crab", 55, "tray-crab")]
    [InlineData(3, "tray-crab", -52, "tray-crab")]
    [InlineData(3, "tray-crab", -60, "tray-lobster")]
    [InlineData(4, "slot4", 60, "slot4")]
    [InlineData(6, "slot1", -44, "slot1")]
    [InlineData(6, "slot1", -46, "slot4")]
    public void ATapBesideAThingMeansTheNearest(int restaurant, string place, float above, string expected)
    {
        Open(restaurant);
        var heard = new List<string>();
        EventDispatcher.Instance.AddListener(EventName.ResetIsClick, (_, thing) => heard.Add(((Component)thing!).Node.Name));
        App.Stage.Input.Tap(Kitchen.Node.Find(place)!.StagePosition + new Vector2(0, above));
        Step();
        Assert.Equal(expected, string.Join(' ', heard));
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
}
