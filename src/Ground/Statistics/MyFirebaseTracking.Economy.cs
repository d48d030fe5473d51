namespace Zestova.Game.Statistics;

/// <summary>Coins, gems, boosters and the store.</summary>
public static partial class MyFirebaseTracking
{
    /// <summary>Gems came or went; called after the change, by <see cref="GameConstan.AddGem"/> alone.</summary>
    public static void TrackGemChange(string changeType, string desc, string detail, int value_change) =>
        SendChange("GemChange", changeType, desc, detail, value_change, GameConstan.GetGem());

    /// <summary>Coins came or went; called after the change, by <see cref="GameConstan.AddCoin"/> alone.</summary>
    public static void TrackCoinChange(string changeType, string desc, string detail, int value_change) =>
        SendChange("CoinChange", changeType, desc, detail, value_change, GameConstan.GetCoin());

    /// <summary>Something was bought with gems.</summary>
    public static void ClickBuyItem(string ItemID, string ItemName, bool isPremium) => SendFromLevel("ClickBuyItem",
        ("StoreName", ""), ("isPremium", isPremium), ("item_id", ItemID), ("item_name", ItemName));

    /// <summary>A purchase that had failed is tried again.</summary>
    public static void RetryClick(string ItemName, float price) => SendFromLevel("Retry_IAP_Click",
        ("StoreName", ""), ("item_name", ItemName), ("price", price), ("user_id", DataLoginUtils.SyncUserId), ("Is_Tester", GameSetting.StateTestButton));

    /// <param name="isRetry">It had failed before.</param>
    public static void BuyItemSucessfully(string ItemID, string ItemName, bool isPremium, float price, int isOffer, int gem, bool isRetry) =>
        SendFromLevel(isRetry ? "Retry_Buy_Item_Sucessfully" : "BuyItemSucessfully",
            ("StoreName", ""), ("isPremium", isPremium), ("item_id", ItemID), ("item_name", ItemName), ("isOffer", isOffer), ("gem", gem),
            ("price", price), ("user_id", DataLoginUtils.SyncUserId), ("is_Tester", GameSetting.StateTestButton));

    /// <param name="price">In the player's currency.</param>
    public static void TrackBuyIAP(decimal price) => Send($"buy_success_{price}do", ("price", (int)price));

    /// <inheritdoc cref="TrackBuyIAP"/>
    public static void TrackInAppPurchase(decimal price) => Send("in_app_purchase_custom", ("price", (int)price));

    /// <summary>How much the player has spent in all, after each purchase.</summary>
    public static void SendEventTypeUser()
    {
        var total = DataManager.m_DataCurrency.TotalPurchases;
        Send(total switch { > 10 => "User_PurUnlimited", >= 5 => "User_PurchaseVIP", _ => "User_Purchase" },
            ("user_id", DataLoginUtils.SyncUserId), ("total_price", total));
    }

    /// <summary>A pack was bought.</summary>
    public static void TrackBuyIAPRes(Change coin, Change gem, Change boost, string IAP_PackageName)
    {
        Send($"Buy_IAP_Rest{GameSetting.IDResTracking}_Lv{GameSetting.LevelStartGroup}_to_Lv{GameSetting.LevelEndGroup}",
            ("res_id", GameSetting.IDResTracking), ("LevelFirst", GameSetting.LevelStartGroup), ("LevelEnd", GameSetting.LevelEndGroup),
            ("Server_user_id", Text(DataLoginUtils.SyncUserId)),
            ("Coin_before", coin.Before), ("Coin_change", coin.Amount), ("Coin_after", coin.After),
            ("Gem_before", gem.Before), ("Gem_change", gem.Amount), ("Gem_after", gem.After),
            ("QuantityBoost_Before", boost.Before), ("QuantityBoost_change", boost.Amount), ("QuantityBoost_After", boost.After),
            ("IAP_PackageName", IAP_PackageName), ("Is_tester", GameSetting.isUserTest));
        if (GameSetting.IDResTracking == 4) Send("Purchase_Rest4", ("is_tester", GameSetting.isUserTest));
    }

    /// <summary>The gift for the first purchase was taken.</summary>
    public static void TrackClaimFPE(Change gem, Change boost) => Send("First_Purchase_Event_FPE_Claim",
        ("Boost_before", boost.Before), ("Boost_change", boost.Amount), ("Boost_after", boost.After),
        ("Gem_before", gem.Before), ("Gem_change", gem.Amount), ("Gem_after", gem.After),
        ("Server_user_id", Text(DataLoginUtils.SyncUserId)), ("is_tester", GameSetting.isUserTest));

    /// <summary>
    /// A level as purchases name it: its restaurant, the star that it is played for, its number ("Res1_2_14").
    /// Where all stars are won, that is a fourth.
    /// </summary>
    public static string PlayedLevel(int level, int? restaurant = null) =>
        $"Res{restaurant ?? GameSetting.IDRestaurant}_{DataManager.GetLevelStage(GameSetting.IDWorldMap, level) + 1}_{level}";

    /// <summary>Boosters were bought with gems.</summary>
    /// <param name="Location">Where: the game's state, "Gamepause" or "GameLose".</param>
    /// <param name="LaslevelPlayed">"Res" with restaurant, stage and level: "Res2_1_7".</param>
    /// <param name="Detail">The booster's name among the rewards.</param>
    /// <param name="is_use">It was used at once.</param>
    public static void SpendCurrencyBoost(string Location, string LaslevelPlayed, string Detail, Change quantity, Change gem, bool is_use) => Send("Buy_Boost",
        ("Location", Location), ("Last_Level_Played", LaslevelPlayed), ("Detail", Detail),
        ("Quantity_before", quantity.Before), ("Quantity_change", quantity.Amount), ("Quantity_after", quantity.After),
        ("Gem_before", gem.Before), ("Gem_change", gem.Amount), ("Gem_after", gem.After),
        ("Server_user_id", Text(DataLoginUtils.SyncUserId)), ("is_tester", GameSetting.isUserTest), ("is_Use", is_use));

    /// <summary>A kitchen upgrade was paid.</summary>
    public static void SpenCurrencyUpgrade(string LaslevelPlayed, string Detail, Change coin, Change gem) => Send("Buy_Upgrade",
        ("Last_Level_Played", LaslevelPlayed), ("Detail", Detail),
        ("coin_before", coin.Before), ("coin_change", coin.Amount), ("coin_after", coin.After),
        ("Gem_before", gem.Before), ("Gem_change", gem.Amount), ("Gem_after", gem.After),
        ("Server_user_id", Text(DataLoginUtils.SyncUserId)), ("is_tester", GameSetting.isUserTest));

    private static void SendChange(string name, string changeType, string desc, string detail, int change, int after)
    {
        (string, object?)[] fields =
        [
            ("change_type", changeType), ("desc", desc), ("detail", GameSetting.isPlayLevelExtra ? "LevelExtra" : detail),
            ("value_change_new", change), ("value_after", after), ("value_before", after - change),
        ];
        var location = GameSetting.STATUSGAME switch { STATUSGAME.SceneMap => "MAP", STATUSGAME.SceneGamePlay => "GAMEPLAY", _ => null };
        Send(name, location is null ? fields : [.. fields, ("location", location)]);
    }
}
