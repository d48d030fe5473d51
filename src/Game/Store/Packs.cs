namespace Zestova.Game.Store;

/// <summary>Everything that is sold for money, one line each (offers in Packs.Offers.cs); what is in it stands in the content tables.</summary>
public static partial class Packs
{
    public static IReadOnlyList<Pack> Gems { get; } =
    [
        GemPack(1, static () => GameConstan.IAP_GEM_PACK1),
        GemPack(2, static () => GameConstan.IAP_GEM_PACK2),
        GemPack(3, static () => GameConstan.IAP_GEM_PACK3),
        GemPack(4, static () => GameConstan.IAP_GEM_PACK4),
        GemPack(5, static () => GameConstan.IAP_GEM_PACK5),
        GemPack(6, static () => GameConstan.IAP_GEM_PACK6),
        GemPack(7, static () => GameConstan.IAP_GEM_PACK7),
        GemPack(8, static () => GameConstan.IAP_GEM_PACK8),
    ];

    /// <summary>Those that hold gems: a newer table may leave a heap nothing but the lives that come with it.</summary>
    public static IEnumerable<Pack> GemsOnSale => Gems.Where(static heap => Prize.Total(heap.Prizes, REWARD_TYPE.Gems) > 0);

    public static IReadOnlyList<Pack> Combos { get; } =
    [
        Combo(1, static () => GameConstan.IAP_COMBO1, "IAP14", "helper", "pink"),
        Combo(2, static () => GameConstan.IAP_COMBO2, "IAP15", "first", "green"),
        Combo(3, static () => GameConstan.IAP_COMBO3, "IAP16", "limited", "gold"),
        Combo(4, static () => GameConstan.IAP_COMBO4, "IAP17", "feature-3", "teal"),
        Combo(5, static () => GameConstan.IAP_COMBO5, "IAP23", "super", "gold"),
        Combo(6, static () => GameConstan.IAP_COMBO6, "IAP24", "mega", "blue"),
    ];

    public static IEnumerable<Pack> All =>
    [
        .. Gems, .. Combos, Welcome, SuperWelcome, Mega, Limited, .. Kits, Helper, .. Features,
        NoAds, OnlyNoAds, PiggyBank, SeasonPass,
    ];

    /// <summary>The pack that a product pays; null for one that this version of the game doesn't sell.</summary>
    public static Pack? Of(string product) => All.FirstOrDefault(pack => pack.Full() == product || pack.Low?.Invoke() == product);

    /// <summary>The pack of that <see cref="Pack.Name"/>, or null.</summary>
    public static Pack? Named(string name) => All.FirstOrDefault(pack => pack.Name == name);

    /// <summary>What the table says of a heap of gems.</summary>
    public static TableShop RowOf(Pack heap) => GemRow(Gems.ToList().IndexOf(heap) + 1);

    /// <summary>What is said of the one that most choose, and of the one that holds most for its price.</summary>
    public static string? Praise(Pack pack) =>
        pack == Gems[2] || pack == Combos[1] ? Texts.Of("IAP21") : pack == Gems[7] || pack == Combos[3] ? Texts.Of("IAP10") : null;

    // The two largest heaps have come later: their rows are 17 and 18.
    private static TableShop GemRow(int number) => Table.Shop[number > 6 ? number + 10 : number];

    // Coins and boosters in a heap's row aren't sold: its card in the store has no room for them.
    private static Pack GemPack(int number, Func<string> product) => new(
        $"IAP_GEMPACK{number}", "shop_gem", product,
        () => GemRow(number).Prizes.Where(static prize => prize.Kind is REWARD_TYPE.Gems or REWARD_TYPE.HeartIntiny))
    {
        // Reports write the two smallest heaps in another way.
        Names = new($"IAP_GEMPACK{number}") { Report = number < 3 ? $"IAP_GEM_PACK{number}" : $"IAP_GEMPACK{number}" },
        Title = () => Texts.Of("Product/Gems", ("count", GemRow(number).Gems2)),
        Picture = $"ui/gems-{number}",
    };

    private static Pack Combo(int number, Func<string> product, string title, string picture, string stage) => new(
        $"IAP_COMBO{number}", "shop_bundle", product, () => Table.Shop[number + 6].Prizes)
    {
        Names = new($"IAP_COMBO{number}") { Sold = $"Combo{number}" },
        Title = () => Texts.Of(title),
        Picture = $"store/pack-{picture}",
        Stage = stage,
    };
}
