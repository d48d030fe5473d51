namespace Zestova.Game.Upgrades;

/// <summary>
/// Everything that can be upgraded in the eight kitchens. Times, prices and what an upgrade costs stand in the
/// "Upgrade" tables; the food that an item belongs to in <see cref="Menu"/>.
/// </summary>
public static class KitchenItems
{
    private static readonly KitchenItem[][] items =
    [
        [],
        // Donuts
        [
            Item(1, 1, ItemKind.Machine, "Donut/Up{0}/JuiceMachine"), // juice machine
            Item(1, 2, ItemKind.Pan, "Donut/Up{0}/DonutPan"), // donut pan
            Item(1, 3, ItemKind.Goods, "Donut/Up{0}/Juice"), // juice
            Item(1, 4, ItemKind.Goods, "Donut/Up{0}/base_sdlv"), // donut
            Item(1, 5, ItemKind.Goods, "Donut/Up{0}/top_solv"), // chocolate
            Item(1, 6, ItemKind.Goods, "Donut/Up{0}/top_chelv"), // topping 1
            Item(1, 7, ItemKind.Goods, "Donut/Up{0}/Top_kemlv"), // strawberry cream
            Item(1, 8, ItemKind.Goods, "Donut/Up{0}/Top_daulv"), // topping 2
            Item(1, 9, ItemKind.Holder, "Donut/Up{0}/storage"), // storage
        ],
        // Breakfast
        [
            Item(2, 1, ItemKind.Machine, "pictures/juice-machine{0}"), // juice machine
            Item(2, 2, ItemKind.Pan, "pictures/pan-egg-{0}"), // egg pan
            Item(2, 3, ItemKind.Pan, "pictures/pancake-{0}"), // pancake pan
            Item(2, 4, ItemKind.Machine, "pictures/cream-machine-{0}"), // yogurt machine
            Item(2, 5, ItemKind.Goods, "pictures/Juice_{0}"), // juice
            Item(2, 6, ItemKind.Goods, "pictures/base-b{0}"), // egg
            Item(2, 7, ItemKind.Goods, "pictures/bread_{0}"), // bread
            Item(2, 8, ItemKind.Goods, "pictures/meat_{0}"), // meat
            Item(2, 9, ItemKind.Goods, "pictures/base-a{0}"), // pancake
            Item(2, 10, ItemKind.Goods, "pictures/jam_{0}"), // jam
            Item(2, 11, ItemKind.Goods, "pictures/fruit_{0}"), // fruit
            Item(2, 12, ItemKind.Goods, "pictures/kem_lv{0}"), // yogurt
            Item(2, 13, ItemKind.Holder, "pictures/dish2-{0}"), // plate 1
            Item(2, 14, ItemKind.Holder, "pictures/dish1-{0}"), // plate 2
        ],
        // Seafood
        [
            Item(3, 1, ItemKind.Machine, "pictures/base_nuoclv{0}"), // juice machine
            Item(3, 2, ItemKind.Pan, "pictures/lo_lv{0}"), // crab pan
            Item(3, 3, ItemKind.Pan, "pictures/noilv{0}"), // lobster pot
            Item(3, 4, ItemKind.Machine, "pictures/maykemlv{0}"), // ice-cream machine
            Item(3, 5, ItemKind.Goods, "pictures/base_cua_lv{0}"), // crab
            Item(3, 6, ItemKind.Goods, "pictures/raulv{0}"), // vegetables
            Item(3, 7, ItemKind.Goods, "pictures/sotlv{0}"), // sauce
            Item(3, 8, ItemKind.Goods, "pictures/base_tomlv{0}"), // lobster
            Item(3, 9, ItemKind.Goods, "pictures/chanhlv{0}"), // lemon
            Item(3, 10, ItemKind.Goods, "pictures/xanhlv{0}"), // lobster sauce
            Item(3, 11, ItemKind.Goods, "pictures/kemlv{0}"), // ice cream
            Item(3, 12, ItemKind.Goods, "pictures/so_lv{0}"), // chocolate
            Item(3, 13, ItemKind.Goods, "pictures/che_lv{0}"), // cherry
            Item(3, 14, ItemKind.Goods, "pictures/nuoc_lv{0}"), // juice
            Item(3, 15, ItemKind.Holder, "pictures/Dia_cua_lv{0}"), // crab plate
            Item(3, 16, ItemKind.Holder, "pictures/Dia_tom_lv{0}"), // lobster plate
        ],
        // Burgers
        [
            Item(4, 1, ItemKind.Machine, "pictures/maynuoc{0}"), // coffee machine
            Item(4, 2, ItemKind.Pan, "pictures/panx{0}"), // burger pan
            Item(4, 3, ItemKind.Pan, "pictures/ss-bepx{0}"), // hot-dog pan
            Item(4, 4, ItemKind.Machine, "pictures/potato-machine{0}"), // fryer
            Item(4, 5, ItemKind.Goods, "pictures/cocnuoc{0}"), // coffee
            Item(4, 6, ItemKind.Goods, "pictures/Base_banh_lv{0}"), // burger bun
            Item(4, 7, ItemKind.Goods, "pictures/meat{0}"), // meat
            Item(4, 8, ItemKind.Goods, "pictures/tomato-{0}"), // tomato
            Item(4, 9, ItemKind.Goods, "pictures/cheese{0}"), // burger vegetable
            Item(4, 10, ItemKind.Goods, "pictures/Base_hotdoglv{0}"), // hot-dog bun
            Item(4, 11, ItemKind.Goods, "pictures/sausage{0}"), // sausage
            Item(4, 12, ItemKind.Goods, "pictures/veges-{0}"), // hot-dog vegetable
            Item(4, 13, ItemKind.Goods, "pictures/sauce-{0}"), // ketchup
            Item(4, 14, ItemKind.Goods, "pictures/potato{0}"), // fries
            Item(4, 15, ItemKind.Holder, "pictures/burger-dish-x{0}"), // burger plate
            Item(4, 16, ItemKind.Holder, "pictures/hotdog-dish-x{0}"), // hot-dog plate
        ],
        // Bistro
        [
            Item(5, 1, ItemKind.Machine, "pictures/nuoc{0}"), // juice machine
            Item(5, 2, ItemKind.Pan, "pictures/bep{0}"), // fish pan
            Item(5, 3, ItemKind.Pan, "pictures/chao{0}"), // duck pan
            Item(5, 4, ItemKind.Machine, "pictures/macaron-machine{0}"), // macaron machine
            Item(5, 5, ItemKind.Holder, "pictures/dish1-{0}"), // duck plate
            Item(5, 6, ItemKind.Holder, "pictures/dish2-{0}"), // fish plate
            Item(5, 7, ItemKind.Goods, "pictures/coc{0}"), // juice
            Item(5, 8, ItemKind.Goods, "pictures/duck{0}"), // duck
            Item(5, 9, ItemKind.Goods, "pictures/potatoes{0}"), // potatoes
            Item(5, 10, ItemKind.Goods, "pictures/bean{0}"), // beans
            Item(5, 11, ItemKind.Goods, "pictures/tuna{0}"), // fish
            Item(5, 12, ItemKind.Goods, "pictures/avocado{0}"), // avocado
            Item(5, 13, ItemKind.Goods, "pictures/caviar{0}"), // caviar
            Item(5, 14, ItemKind.Goods, "pictures/banh-macaron{0}"), // macaron
        ],
        // Tapas
        [
            Item(6, 1, ItemKind.Machine, "pictures/maynuoc{0}"), // juice machine
            Item(6, 2, ItemKind.Pan, "pictures/Chaonuong{0}"), // bread pan
            Item(6, 3, ItemKind.Pan, "pictures/Chao1{0}"), // egg pan
            Item(6, 4, ItemKind.Machine, "pictures/Lo{0}"), // cake machine
            Item(6, 5, ItemKind.Machine, "pictures/Dui{0}"), // ham stand
            Item(6, 6, ItemKind.Holder, "pictures/dia2{0}"), // bread plate
            Item(6, 7, ItemKind.Holder, "pictures/dia1{0}"), // egg plate
            Item(6, 8, ItemKind.Goods, "pictures/cocnuoc{0}"), // juice
            Item(6, 9, ItemKind.Goods, "pictures/trung{0}"), // egg
            Item(6, 10, ItemKind.Goods, "pictures/oliveup{0}"), // olive
            Item(6, 11, ItemKind.Goods, "pictures/cachuaup{0}"), // tomato
            Item(6, 12, ItemKind.Goods, "pictures/Bread{0}"), // bread
            Item(6, 13, ItemKind.Goods, "pictures/Phomai{0}"), // cheese
            Item(6, 14, ItemKind.Goods, "pictures/ThitUp{0}"), // meat
            Item(6, 15, ItemKind.Goods, "pictures/icream2_{0}"), // cake
            Item(6, 16, ItemKind.Goods, "pictures/BlueBerry{0}"), // berry cream
            Item(6, 17, ItemKind.Goods, "pictures/Ocque{0}"), // chocolate
        ],
        // Tavern
        [
            Item(7, 1, ItemKind.Machine, "pictures/may{0}"), // juice machine
            Item(7, 2, ItemKind.Pan, "pictures/noithit{0}"), // meat pan
            Item(7, 3, ItemKind.Pan, "pictures/noicai{0}"), // red-cabbage pan
            Item(7, 4, ItemKind.Machine, "pictures/Lobanh{0}"), // fruit machine
            Item(7, 5, ItemKind.Machine, "pictures/lonuong{0}"), // oven, time only
            Item(7, 6, ItemKind.Holder, "pictures/Dia_lv{0}"), // meat plate
            Item(7, 7, ItemKind.Holder, "pictures/Dia_lv2{0}"), // toast plate
            Item(7, 8, ItemKind.Goods, "pictures/coclv{0}"), // juice
            Item(7, 9, ItemKind.Goods, "pictures/Mf_base1lv{0}"), // meat
            Item(7, 10, ItemKind.Goods, "pictures/lv{0}"), // red cabbage
            Item(7, 11, ItemKind.Goods, "pictures/Mf_toping2lv{0}"), // broccoli
            Item(7, 12, ItemKind.Goods, "pictures/Mf_top1lv{0}"), // dumplings
            Item(7, 13, ItemKind.Goods, "pictures/Sdlv{0}"), // fruit
            Item(7, 14, ItemKind.Goods, "pictures/Brezel_up{0}"), // pretzel
            Item(7, 15, ItemKind.Goods, "pictures/Sd2_top2lv{0}"), // sausage
            Item(7, 16, ItemKind.Goods, "pictures/Sd2_top1lv{0}"), // cheese
        ],
        // Pizza
        [
            Item(8, 1, ItemKind.Pan, "pictures/Juicer{0}"), // juicer
            Item(8, 2, ItemKind.Pan, "pictures/lv{0}"), // pizza oven
            Item(8, 3, ItemKind.Pan, "pictures/Sd2_Baselv{0}"), // base machine
            Item(8, 4, ItemKind.Pan, "pictures/Microwave{0}"), // cannoli machine
            Item(8, 5, ItemKind.Holder, "pictures/PlatePizza{0}"), // pizza plate
            Item(8, 6, ItemKind.Holder, "pictures/ProsciuttoPlate2{0}"), // ham plate
            Item(8, 7, ItemKind.Goods, "pictures/Cup_lv{0}"), // drink
            Item(8, 8, ItemKind.Goods, "pictures/Pizza{0}"), // pizza
            Item(8, 9, ItemKind.Goods, "pictures/Sot{0}"), // sauce
            Item(8, 10, ItemKind.Goods, "pictures/Arugula{0}"), // arugula
            Item(8, 11, ItemKind.Goods, "pictures/BlackOlivering{0}"), // black olives
            Item(8, 12, ItemKind.Goods, "pictures/Mozarella{0}"), // mozzarella
            Item(8, 13, ItemKind.Goods, "pictures/Salami{0}"), // salami
            Item(8, 14, ItemKind.Goods, "pictures/ProsciuttodiParma{0}"), // ham
            Item(8, 15, ItemKind.Goods, "pictures/GreenOlives{0}"), // green olives
            Item(8, 16, ItemKind.Goods, "pictures/BrownOlives{0}"), // brown olives
            Item(8, 17, ItemKind.Goods, "pictures/Cannoli{0}"), // cannoli
        ],
    ];

    public static IReadOnlyList<KitchenItem> ItemDonut => Of(1);
    public static IReadOnlyList<KitchenItem> ItemRes2 => Of(2);
    public static IReadOnlyList<KitchenItem> ItemRes3 => Of(3);
    public static IReadOnlyList<KitchenItem> ItemRes4 => Of(4);
    public static IReadOnlyList<KitchenItem> ItemRes5 => Of(5);
    public static IReadOnlyList<KitchenItem> ItemRes6 => Of(6);
    public static IReadOnlyList<KitchenItem> ItemRes7 => Of(7);
    public static IReadOnlyList<KitchenItem> ItemRes8 => Of(8);

    public static IEnumerable<KitchenItem> All => items.SelectMany(static list => list);

    /// <summary>The items of a restaurant by number; none for a restaurant that isn't there.</summary>
    public static IReadOnlyList<KitchenItem> Of(int restaurant) => restaurant is >= 1 and <= 8 ? items[restaurant] : [];

    public static KitchenItem? Find(int restaurant, int id) => id >= 1 && id <= Of(restaurant).Count ? items[restaurant][id - 1] : null;

    /// <summary>Whether nothing is left to upgrade in a restaurant.</summary>
    public static bool AreComplete(int restaurant) => Of(restaurant).All(static item => item.IsComplete);

    private static KitchenItem Item(int restaurant, int id, ItemKind kind, string picture) => new(restaurant, id, kind, $"kitchen{restaurant}/{picture}");
}
