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
    public void AnItemRisesToItsTopAndNoFurther()
    {
        var pan = KitchenItems.Find(1, 2)!;
        pan.Raise();
        pan.Raise();
        Assert.Equal((3, 3, true), (pan.Level, GameSetting.Pan_Donut_Up, pan.IsComplete));
        Assert.Equal(1, KitchenItems.Find(1, 1)!.Level);
    }

    [Fact]
    public void EachRestaurantsNamesMeanItsOwnItems()
    {
        Action<int>[] raise =
        [
            ManageUpgrade.UpgradeRes1, ManageUpgrade.UpgradeRes2, ManageUpgrade.UpgradeRes3, ManageUpgrade.UpgradeRes4,
            ManageUpgrade.UpgradeRes5, ManageUpgrade.UpgradeRes6, ManageUpgrade.UpgradeRes7, ManageUpgrade.UpgradeRes8,
        ];
        Func<int, int, string?>[] pictures =
        [
            GetSpriteItemUpgrade.SpriteUpgradeRes1, GetSpriteItemUpgrade.SpriteUpgradeRes2,
            GetSpriteItemUpgrade.SpriteUpgradeRes3, GetSpriteItemUpgrade.SpriteUpgradeRes4,
            GetSpriteItemUpgrade.SpriteUpgradeRes5, GetSpriteItemUpgrade.SpriteUpgradeRes6,
            GetSpriteItemUpgrade.SpriteUpgradeRes7, GetSpriteItemUpgrade.SpriteUpgradeRes8,
        ];
        IReadOnlyList<KitchenItem>[] items =
        [
            KitchenItems.ItemDonut, KitchenItems.ItemRes2, KitchenItems.ItemRes3, KitchenItems.ItemRes4,
            KitchenItems.ItemRes5, KitchenItems.ItemRes6, KitchenItems.ItemRes7, KitchenItems.ItemRes8,
        ];
        for (var i = 0; i < 8; i++)
        {
            raise[i](3);
            Assert.Equal((i + 1, 2), (items[i][2].Restaurant, items[i][2].Level));
            Assert.Equal(items[i][2].Look, pictures[i](3, 2));
            Assert.Equal(1, DataUtils.GetInt($"UPGRADE_PROGRESS_RES{i + 1}"));
        }
        Assert.Equal(8, KitchenItems.All.Count(static item => item.Level > 1));
    }
}
