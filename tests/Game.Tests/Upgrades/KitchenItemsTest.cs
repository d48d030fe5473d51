namespace Zestova.Game.Tests.Upgrades;

public sealed class KitchenItemsTest : GameTest
{
    [Fact]
    public void EveryItemHasAPictureAtEveryLevel() => Assert.Empty(
        from item in KitchenItems.All
        from level in Enumerable.Range(1, 3)
        let picture = item.PictureAt(level)
        where Resources.List(picture).Count == 0
        select picture);

    [Fact]
    public void AnItemRisesToItsTopAndNoFurther()
    {
        var pan = KitchenItems.Find(1, 2)!;
        pan.Raise();
        pan.Raise();
        Assert.Equal((3, 3, true), (pan.Level, GameSetting.Pan_Donut_Up, pan.IsComplete));
        Assert.Equal(1, KitchenItems.Find(1, 1)!.Level);
    }
}
