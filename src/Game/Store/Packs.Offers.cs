namespace Zestova.Game.Store;

/// <summary>What is offered for some time, each time with its own marks.</summary>
public static partial class Packs
{
    private const string Yes = "OK";

    /// <summary>Offered after some levels, in each restaurant but the first: this one, then <see cref="SuperWelcome"/>, then <see cref="Mega"/>.</summary>
    public static Pack Welcome { get; } = OfRestaurant(
        "IAP_WELCOMEPACK_SALE", "popup_welcome", PlayerPrefKey.BUY_STARTER_PACK, PlayerPrefKey.COUNT_DOWN_TIMER_STARTERPACK, hours: 24,
        low: static () => GameConstan.IAP_WELCOMEPACK_SALE, full: static () => GameConstan.IAP_WELCOMEPACK,
        static () => Table.Shop[13].Prizes) with
    {
        Names = new("IAP_STARTERPARK") { Sold = "IAP_WELCOMEPACK_SALE", Report = "IAP_STARTERPARK_SALESOFF" },
        Title = static () => Texts.Of("Offer/Welcome"),
    };

    public static Pack SuperWelcome { get; } = OfRestaurant(
        "IAP_SUPER_WELCOMEPACK_SALE", "popup_supperWelcome", PlayerPrefKey.BUY_SPECIAL_OFFER, PlayerPrefKey.COUNT_DOWN_TIMER_SPECIAL_OFFER, hours: 48,
        low: static () => GameConstan.IAP_SUPER_WELCOMEPACK_SALE, full: static () => GameConstan.IAP_SUPER_WELCOMEPACK,
        static () => Table.Shop[14].Prizes) with
    {
        Names = new("IAP_SUPER_WELCOMEPACK_SALE") { Report = "IAP_SPECIAL_OFFER_SALEOFF" },
        Title = static () => Texts.Of("Offer/SuperWelcome"),
        Picture = "store/pack-super",
        Stage = "pink",
    };

    public static Pack Mega { get; } = OfRestaurant(
        "IAP_MEGA_PACK", "popup_megaWelcome", PlayerPrefKey.BUY_MEGA_PACK, PlayerPrefKey.COUNT_DOWN_TIMER_MEGA_PACK, hours: 48,
        low: static () => GameConstan.IAP_MEGA_WELCOMEPACK_SALE, full: static () => GameConstan.IAP_MEGA_WELCOMEPACK,
        static () => Table.Shop[16].Prizes) with
    {
        Title = static () => Texts.Of("Offer/Mega"),
        Picture = "store/pack-mega",
        Stage = "blue",
    };

    /// <summary>In one sale after the other until it was bought, and then at its full price.</summary>
    public static Pack Limited { get; } = OnSale(
        "IAP_Bundle1", "popup_limited",
        low: static () => GameConstan.IAP_LimatedSale, full: static () => GameConstan.IAP_Bundle1,
        new(
            static () => PlayerPrefKey.COUNT_DOWN_TIMER_LIMITED_OFFER, static () => 75,
            static () => DataUtils.HasKey(PlayerPrefKey.BuyBundle1_Sale))
        {
            Returns = static () => true,
        },
        static () => Table.Bundle[1].Prizes) with
    {
        LowNames = new("IAP_LimatedSale") { Sold = "IAP_Bundle1_Sale" },
        Title = static () => Texts.Of("IAP2"),
        Picture = "store/pack-starter",
        Stage = "blue",
        Bought = static _ => DataUtils.SetString(PlayerPrefKey.BuyBundle1_Sale, "Ok"),
    };

    /// <summary>The two kits; each has its own time.</summary>
    public static IReadOnlyList<Pack> Kits { get; } =
    [
        Kit(1, low: static () => GameConstan.IAP_StarterKit1_Sale, full: static () => GameConstan.IAP_StarterKit1) with
        {
            Title = static () => Texts.Of("Shop10"), Picture = "store/pack-starter", Stage = "pink",
        },
        Kit(2, low: static () => GameConstan.IAP_StarterKit2_Sale, full: static () => GameConstan.IAP_StarterKit2) with
        {
            Title = static () => Texts.Of("Shop11"), Picture = "store/pack-starter-2", Stage = "blue",
        },
    ];

    /// <summary>Some gems and a booster.</summary>
    public static Pack Helper { get; } = new(
        "IAP_HELPER_PACK", "pupop_HelperPack", static () => GameConstan.IAP_HELPER_PACK, static () => Table.Shop[15].Prizes)
    {
        Title = static () => Texts.Of("Offer/Helper"), Picture = "store/pack-helper", Stage = "teal",
    };

    /// <summary>Three packs that follow each other.</summary>
    public static IReadOnlyList<Pack> Features { get; } =
    [
        Feature(1, static () => GameConstan.IAP_FEATURE_PACK1_SALE, static () => GameConstan.IAP_FEATURE_PACK1, "green"),
        Feature(2, static () => GameConstan.IAP_FEATURE_PACK2_SALE, static () => GameConstan.IAP_FEATURE_PACK2, "pink"),
        Feature(3, static () => GameConstan.IAP_FEATURE_PACK3_SALE, static () => GameConstan.IAP_FEATURE_PACK3, "teal"),
    ];

    /// <summary>The one of the three whose turn it is; null before the first. When its time is over, the next one follows, and the last one stays.</summary>
    public static Pack? FeatureOnOffer()
    {
        if (!HasReachedFeature(1)) return null;
        var id = Math.Clamp(DataUtils.GetInt(PlayerPrefKey.IDPack, 1), 1, Features.Count);
        // One may have been bought before its turn, on another computer.
        while (!Features[id - 1].Sale!.IsOpen && (id < Features.Count || !Features[id - 1].Sale!.IsBought()))
        {
            DataUtils.SetInt(PlayerPrefKey.IDPack, id = Math.Min(id + 1, Features.Count));
            DataUtils.DeleteKey(PlayerPrefKey.COUNT_DOWN_TIME);
        }
        Features[id - 1].Sale!.Begin();
        // A newer table may leave it empty: nobody pays for nothing.
        return Features[id - 1].Prizes.Length > 0 ? Features[id - 1] : null;
    }

    /// <summary>Whether the player has reached the level that one of the three asks for.</summary>
    public static bool HasReachedFeature(int id) => GameData.OnGetLevel(1) >= Table.FeaturePack[id].LevelUnlock;

    /// <summary>No ads, and some more; and that alone.</summary>
    public static Pack NoAds { get; } = new(
        "IAP_NoAds", "pupop_Noads", static () => GameConstan.IAP_REMOVE_ADS,
        static () => [(REWARD_TYPE.NoAds, 1), .. Prize.List(Table.NoAdsIAP.Value.LstIDBoost, Table.NoAdsIAP.Value.LstQuantityReward)])
    {
        Names = new("Buy IapNoAds") { Detail = "Buy IapNoAds", Sold = "IAPNoAds", Report = "NoAds" },
        Title = static () => Texts.Of("Product/NoAds"), Picture = "store/no-ads", Stage = "night",
        Low = static () => GameConstan.IAP_REMOVE_ADS_SALE,
        Bought = static _ => DataUtils.SetString(PlayerPrefKey.Buy_NoAds, "Ok"),
    };

    public static Pack OnlyNoAds { get; } = NoAds with
    {
        Name = "IAPNoAds",
        Full = static () => GameConstan.IAP_REMOVE_ADS_NORMAL,
        Contents = static () => [(REWARD_TYPE.NoAds, 1)],
        Low = null,
    };

    /// <summary>All gems that were saved. The payment remembers the round: a late one must not close the next.</summary>
    public static Pack PiggyBank { get; } = new(
        "IAP_GEM_PIGY", "popup_PiggyBank", static () => GameConstan.IAP_PiggyBank,
        static () => [(REWARD_TYPE.Gems, DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT))])
    {
        Names = new("IAP_GEM_PIGY") { Sold = "PiggyBank", SoldAs = "PIGGYBANK", Retried = "IAP_GEM_PIGGY" },
        Title = static () => Texts.Of("Product/PiggyBank"), Picture = "ui/piggy-3", Stage = "blue", Package = "ui/piggy",
        Note = static () => DataUtils.GetString(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK),
        Bought = static round =>
        {
            if (round == DataUtils.GetString(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK)) DataUtils.SetString(PlayerPrefKey.BUY_PIGGY, "Ok");
        },
    };

    private static Pack OfRestaurant(
        string name, string place, string bought, string time, int hours,
        Func<string> low, Func<string> full, Func<IEnumerable<Prize>> contents) =>
        new(name, place, full, contents)
        {
            Low = low,
            StaysLow = true,
            Sale = new(
                () => PlayerPrefKey.OfRestaurant(time, $"{GameSetting.IDRestaurant}"),
                () => hours,
                () => DataUtils.HasKey(PlayerPrefKey.OfRestaurant(bought, $"{GameSetting.IDRestaurant}"))),
            Note = static () => $"{GameSetting.IDRestaurant}",
            Bought = restaurant => DataUtils.SetString(PlayerPrefKey.OfRestaurant(bought, restaurant), Yes),
        };

    /// <summary>One that has a lower price during a sale, and its own afterwards.</summary>
    private static Pack OnSale(string name, string place, Func<string> low, Func<string> full, Sale sale, Func<IEnumerable<Prize>> contents) =>
        new(name, place, full, contents) { Low = low, Sale = sale, DiscountStep = 5 };

    private static Pack Kit(int number, Func<string> low, Func<string> full) =>
        OnSale(
            $"IAP_StarterKit{number}", "popup_starterKit", low, full,
            new(
                () => $"{PlayerPrefKey.CountDownSPKit}{number}1", () => Table.StarterKit[number].Times,
                () => DataUtils.HasKey(PlayerPrefKey.BuyStarterKitPack(number)))
            {
                Returns = () => Table.StarterKit[number].Offer != DataUtils.GetInt($"{PlayerPrefKey.ControllSaleof_Pack}{number}"),
            },
            () => Table.StarterKit[number].Prizes) with
        {
            LowNames = new($"IAP_StarterKit{number}_Sale") { Retried = $"IAP_StarterKit{number}_Sale", Report = $"IAP_StarterKit{number}" },
            Bought = _ => DataUtils.SetString(PlayerPrefKey.BuyStarterKitPack(number), Yes),
        };

    private static Pack Feature(int number, Func<string> low, Func<string> full, string stage)
    {
        var done = PlayerPrefKey.FeaturePackBuy(number);
        return OnSale(
            $"IAP_FeaturePack{number}", "pupop_featurePack", low, full,
            new(static () => PlayerPrefKey.COUNT_DOWN_TIME, () => Table.FeaturePack[number].TimeCountDown, () => DataUtils.HasKey(done)) { Clock = TimeOf.Utc },
            () => Table.FeaturePack[number].Prizes) with
        {
            Names = new($"IAP_FeaturePack{number}") { Detail = $"Buy_IAP_Feature{number}", Retried = "IAP_FeaturePack", Report = "FeaturePack" },
            Title = static () => Texts.Of("Offer/Feature"),
            Picture = $"store/pack-feature-{number}",
            Stage = stage,
            Bought = _ =>
            {
                DataUtils.SetString(done, "Ok");
                if (DataUtils.GetInt(PlayerPrefKey.IDPack, 1) != number) return;
                DataUtils.SetInt(PlayerPrefKey.IDPack, Math.Min(number + 1, Features.Count));
                DataUtils.DeleteKey(PlayerPrefKey.COUNT_DOWN_TIME);
            },
        };
    }
}
