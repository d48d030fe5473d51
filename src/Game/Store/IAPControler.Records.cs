namespace Zestova.Game.Store;

/// <summary>What a purchase leaves behind in the player's own books and in the statistics.</summary>
public sealed partial class IAPControler
{
    /// <summary>Whoever has spent more than this sees no more ads between screens.</summary>
    private const float FreeOfAds = 5;

    private static bool isRetry;

    /// <summary>Adds a purchase to what the player has spent, in dollars.</summary>
    public static void SyncPriceIAP(float price)
    {
        var player = DataManager.m_DataCurrency;
        player.TotalPurchases += price;
        player.CountPurchase++;
        if (player.TotalPurchases > FreeOfAds) player.NoAds = "ok";
        // The statistics have always counted a purchase twice; their numbers stay comparable.
        SetMoney();
        SetMoney();
        GameSetting.OnLogEvent("Custom_Purchase", (int)price);
    }

    /// <summary>Tells the statistics what kind of buyer the player is now.</summary>
    public static void SetMoney()
    {
        MyFirebaseTracking.SendEventTypeUser();
        GetTypeCustomer();
    }

    /// <summary>Notes what kind of buyer the player is.</summary>
    public static void GetTypeCustomer()
    {
        var player = DataManager.m_DataCurrency;
        if (player.TotalPurchases > 0) player.TypeUser = $"{(player.TotalPurchases > 10 ? "VIPC" : "PUR_")}{player.TotalPurchases:0.##}";
        MyFirebaseTracking.SetUserProperties("VipUser", player.TypeUser);
    }

    private static void Report(Order order, Purchase purchase, Balances before)
    {
        if (!GameSetting.isUserTest)
        {
            // Once as the store's, and below as the seller's.
            DWHLog.Log.InAppLog(GameData.OnGetLevel(), purchase.Product, purchase.Currency, $"{purchase.Price}", purchase.Id, "", "Shop");
            GameSetting.AttributionLogEvent(
                "af_purchase", ("af_currency", purchase.Currency), ("af_revenue", $"{purchase.Price}"),
                ("af_quantity", "1"), ("af_content_type", "category_a"));
        }
        GameSetting.AttributionLogEvent("Day_Start_buy_IAP", ("Day_Start", $"{GameSetting.CheckActiveGame()}"));
        GameSetting.OnLogPurchase((double)purchase.Price, purchase.Currency);
        MyFirebaseTracking.TrackBuyIAP(purchase.Price);
        MyFirebaseTracking.TrackInAppPurchase(purchase.Price);
        var pack = Packs.Named(order.Pack);
        // A heap of gems is counted without what the store adds to it.
        var gems = pack is not null && Packs.Gems.Contains(pack) ? Packs.RowOf(pack).Gems : Prize.Total(order.Prizes, REWARD_TYPE.Gems);
        MyFirebaseTracking.BuyItemSucessfully(order.Names.Sold, order.Names.SoldAs ?? order.Names.Sold, isPremium: true, order.Price, 0, gems, isRetry);
        // This one has always been told twice.
        if (pack == Packs.Helper) MyFirebaseTracking.BuyItemSucessfully("BuyHelperPack", purchase.Product, isPremium: true, order.Price, 0, gems, isRetry);
        isRetry = false;
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        var after = new Balances();
        MyFirebaseTracking.TrackBuyIAPRes(
            new Change(before.Coins, after.Coins - before.Coins),
            new Change(before.Gems, after.Gems - before.Gems),
            new Change(before.Boosters, after.Boosters - before.Boosters),
            order.Names.Report);
        // The limited pack has a row in the store, too.
        logOrvane(purchase, pack == Packs.Limited && ShopController.Instance is not null ? Packs.Combos[0].Place : pack?.Place ?? "");
    }

    private static void logOrvane(Purchase purchase, string place)
    {
        var level = GameSetting.STATUSGAME == STATUSGAME.SceneGamePlay ? GameSetting.Num_Levels : GameData.OnGetLevel(GameSetting.IDWorldMap);
        DWHLog.Log.InAppLog(
            level + GameWorld.Now.LevelsBefore, purchase.Product, purchase.Currency, $"{purchase.Price}", purchase.Id, "",
            AdsPlace.WithScreens(place));
    }

    /// <summary>What the player has at this moment.</summary>
    private readonly record struct Balances(int Coins, int Gems, int Boosters)
    {
        public Balances() : this(GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.m_DataCurrency.TotalBoost()) { }
    }
}
