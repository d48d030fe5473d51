using static Zestova.Game.Upgrades.KitchenItems;

namespace Zestova.Game.Upgrades;

/// <summary>Each restaurant's items. The game asks <see cref="Of"/>.</summary>
public static class KitchenItemsNames
{
    extension(KitchenItems)
    {
        public static IReadOnlyList<KitchenItem> ItemDonut => Of(1);
        public static IReadOnlyList<KitchenItem> ItemRes2 => Of(2);
        public static IReadOnlyList<KitchenItem> ItemRes3 => Of(3);
        public static IReadOnlyList<KitchenItem> ItemRes4 => Of(4);
        public static IReadOnlyList<KitchenItem> ItemRes5 => Of(5);
        public static IReadOnlyList<KitchenItem> ItemRes6 => Of(6);
        public static IReadOnlyList<KitchenItem> ItemRes7 => Of(7);
        public static IReadOnlyList<KitchenItem> ItemRes8 => Of(8);
    }
}
