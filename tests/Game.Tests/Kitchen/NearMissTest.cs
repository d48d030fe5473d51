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

    [Fact]
    public void TheSecondOfTwoQuickTapsMayLandBesideAPlateToo()
    {
        Open(3);
        Kitchen.lstStorage[0].Put(2);
        foreach (var above in (float[])[-35, -50])
        {
            App.Stage.Input.Tap(Kitchen.lstStorage[0].Node.StagePosition + new Vector2(0, above));
            Step(0.1f);
        }
        Assert.Equal((0, true), (Plates[0], GameSetting.isItemRecebin));
    }
}
