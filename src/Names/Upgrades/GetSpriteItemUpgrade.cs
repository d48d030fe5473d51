namespace Zestova.Game.Upgrades;

/// <summary>The pictures of the items at a level, by restaurant; null for an item that isn't there.</summary>
public static class GetSpriteItemUpgrade
{
    public static string? SpriteUpgradeRes1(int id, int index) => SpriteUpgradeRes(1, id, index);
    public static string? SpriteUpgradeRes2(int id, int index) => SpriteUpgradeRes(2, id, index);
    public static string? SpriteUpgradeRes3(int id, int index) => SpriteUpgradeRes(3, id, index);
    public static string? SpriteUpgradeRes4(int id, int index) => SpriteUpgradeRes(4, id, index);
    public static string? SpriteUpgradeRes5(int id, int index) => SpriteUpgradeRes(5, id, index);
    public static string? SpriteUpgradeRes6(int id, int index) => SpriteUpgradeRes(6, id, index);
    public static string? SpriteUpgradeRes7(int id, int index) => SpriteUpgradeRes(7, id, index);
    public static string? SpriteUpgradeRes8(int id, int index) => SpriteUpgradeRes(8, id, index);

    /// <summary>That of the current restaurant.</summary>
    public static string? GetSpriteItem(int id, int index) => SpriteUpgradeRes(GameSetting.IDRestaurant, id, index);

    private static string? SpriteUpgradeRes(int restaurant, int id, int index) => KitchenItems.Find(restaurant, id)?.PictureAt(index);
}
