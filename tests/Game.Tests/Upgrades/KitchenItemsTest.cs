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

    [Fact]
    public void EachKitchenHasItsOwnItemsAndPrices()
    {
        for (var restaurant = 1; restaurant <= 8; restaurant++)
        {
            foreach (var (item, rows) in Table.Upgrade(restaurant).Value)
            {
                for (var level = 1; level <= rows.Count; level++) Assert.Same(rows[level - 1], ConnectDB.UpgradeRow(restaurant, item, level));
                // Beyond its levels an item is as at the nearest one.
                Assert.Same(rows[0], ConnectDB.UpgradeRow(restaurant, item, 0));
                Assert.Same(rows[^1], ConnectDB.UpgradeRow(restaurant, item, rows.Count + 1));
            }
            Table.GemRestConvert[restaurant].Value = restaurant;
            Assert.Equal(restaurant, ConnectDB.GetGemRestConvert(restaurant));
        }
    }
}
