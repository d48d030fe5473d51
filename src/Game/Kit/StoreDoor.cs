namespace Zestova.Game.Kit;

/// <summary>The way into the store for everybody who lacks something, and back. Until there is a store, a short notice stands in.</summary>
public static class StoreDoor
{
    /// <param name="closed">Called when the store closes: a screen that has made room for it comes back.</param>
    public static void Open(TAB_IAP tab, Action? closed = null)
    {
        if (UIController.Has(nameof(UIController.InitPopupShop))) UIController.Instance.InitPopupShop(tab);
        else Notice.ComingSoon();
        if (UIController.Instance.Newest is { } store) store.Closed += closed;
    }

    /// <summary>Offers gems to somebody who lacks so many.</summary>
    public static void OfferGems(int missing)
    {
        if (UIController.Has(nameof(UIController.InitShopAI))) UIController.Instance.InitShopAI(missing);
        else Notice.Show(Texts.Of("ShopAI/Title"), Texts.Of("ContentComingsoon"));
    }

    /// <summary>Pays a price in gems. Who has too few is offered some: then nothing is paid, and it takes another tap to buy.</summary>
    /// <param name="type">What for, <paramref name="place"/> where and <paramref name="detail"/> exactly what, for the log.</param>
    public static bool Pay(int gems, string type, string place, string detail)
    {
        var missing = gems - GameConstan.GetGem();
        if (missing > 0) OfferGems(missing);
        else GameConstan.AddGem(type, place, detail, -gems, refresh: true);
        return missing <= 0;
    }
}
