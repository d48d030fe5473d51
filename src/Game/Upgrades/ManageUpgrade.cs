namespace Zestova.Game.Upgrades;

/// <summary>Sells upgrades. What is paid and what the player gets for it are saved in the same step: no stop of the game comes in between.</summary>
public static class ManageUpgrade
{
    public static bool OnCheckUpgradePrice(int coin, int gem) => GameConstan.GetCoin() >= coin && GameConstan.GetGem() >= gem;

    /// <summary>Buys an item's next level, which comes at once or later. False when nothing was bought, and nothing paid.</summary>
    /// <param name="coin">The coins that the player pays.</param>
    /// <param name="gem">All gems that he pays: the upgrade's own, and those in place of missing coins.</param>
    public static bool Buy(KitchenItem item, int coin, int gem)
    {
        if (item.Next is not { } next || TimedUpgrades.Of(item) is not null || !OnCheckUpgradePrice(coin, gem)) return false;
        AddCoinsGem(item.Restaurant, item.Id, coin, gem);
        if (next.TimeWait > 0)
        {
            TimedUpgrades.Start(item, next);
            return true;
        }
        item.Raise();
        // The statistics never had those of the other three.
        if (item.Restaurant is not (5 or 7 or 8)) Tracking(item, coin, gem);
        return true;
    }

    /// <summary>An upgrade that was on its way has come: the item has its next level.</summary>
    public static void UpgradeRes(int id, int idRes) => KitchenItems.Find(idRes, id)?.Raise();

    /// <summary>Takes what an upgrade costs.</summary>
    internal static void AddCoinsGem(int restaurant, int item, int coins, int gems)
    {
        Deeds.Count(Deed.BuyUpgrade);
        if (coins > 0) GameConstan.AddCoin("Upgrade", $"Upgrade_Res{restaurant}", $"Item_{item}", -coins);
        if (gems > 0) GameConstan.AddGem("Upgrade", $"Upgrade_Res{restaurant}", $"Item_{item}", -gems);
        Deeds.Count(Deed.SpendCoinsOnUpgrades, coins);
    }

    private static void Tracking(KitchenItem item, int coin, int gem)
    {
        var (coins, gems) = (GameConstan.GetCoin(), GameConstan.GetGem());
        MyFirebaseTracking.SpenCurrencyUpgrade(
            GameSetting.LastPlayedLevel(item.Restaurant), $"Res{item.Restaurant}Item{item.Id}_{item.Now.NameItem}",
            new(coins + coin, -coin), new(gems + gem, -gem));
    }
}
