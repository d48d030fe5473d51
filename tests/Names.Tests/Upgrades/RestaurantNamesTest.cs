namespace Zestova.Game.Tests.Upgrades;

public sealed class RestaurantNamesTest : GameTest
{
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
            KitchenItems.Of(1), KitchenItems.Of(2), KitchenItems.Of(3), KitchenItems.Of(4),
            KitchenItems.Of(5), KitchenItems.Of(6), KitchenItems.Of(7), KitchenItems.Of(8),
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
