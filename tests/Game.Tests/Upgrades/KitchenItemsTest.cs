namespace Zestova.Game.Tests.Upgrades;

public sealed class KitchenItemsTest : GameTest
{
    [Fact]
    public void EveryItemHasAPictureAtEveryLevel() => Assert.Empty(
        from item in KitchenItems.All
        from level in Enumerable.Range(1, 3)
        let picture = item.PictureAt(level)
        where !Pictures.Exists(picture)
        select picture);

    [Fact]
    public void EveryUpgradeCanBeSeen() => Assert.All(
        KitchenItems.All, static item => Assert.Equal(item.TopLevel, Enumerable.Range(1, item.TopLevel).Select(item.LookAt).Distinct().Count()));

    [Fact]
    public void AnItemRisesToItsTopAndNoFurther()
    {
        var pan = KitchenItems.Find(1, 2)!;
        pan.Raise();
        pan.Raise();
        Assert.Equal((3, true), (pan.Level, pan.IsComplete));
        Assert.Equal(1, KitchenItems.Find(1, 1)!.Level);
    }
}
