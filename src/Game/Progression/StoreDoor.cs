namespace Zestova.Game.Progression;

/// <summary>The way into the store for everybody who lacks something. Until there is a store, a short notice stands in.</summary>
public static class StoreDoor
{
    public static void Open(TAB_IAP tab)
    {
        if (UIController.Has(nameof(UIController.InitPopupShop))) UIController.Instance.InitPopupShop(tab);
        else Notice.ComingSoon();
    }

    /// <summary>Offers gems to somebody who lacks so many.</summary>
    public static void OfferGems(int missing)
    {
        if (UIController.Has(nameof(UIController.InitShopAI))) UIController.Instance.InitShopAI(missing);
        else Notice.Show(Texts.Of("ShopAI/Title"), Texts.Of("ContentComingsoon"));
    }
}
