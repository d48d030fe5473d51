namespace Zestova.Game.Store;

/// <summary>The way into the store for everybody who lacks something, and back.</summary>
public static class StoreDoor
{
    private const double Moment = 0.5;

    private static double deafUntil;

    /// <summary>
    /// Prices and presents don't listen for a moment after one was taken or explained: the second tap of two wasn't meant for the next.
    /// Nor for a moment after they have come into sight: nobody can have seen them yet.
    /// And never to a finger that came for something else, and taps on where it is, nor to the click that brings the window back. Whatever takes gems, coins or money asks here first.
    /// </summary>
    public static bool IsDeaf => App.Clock.Real < deafUntil || App.Stage.Input.IsUnseen || App.Stage.Input.IsHammering || Window.Current is { IsFirstTap: true };

    /// <param name="closed">Called when the store closes: a screen that has made room for it comes back.</param>
    public static void Open(TAB_IAP tab, Action? closed = null)
    {
        // Its own counters lead to its gems.
        if (ShopController.Instance is { } open) open.OnShowShop(tab);
        else UIController.Instance.InitPopupShop(tab);
        if (ShopController.Instance is { } store) store.Closed += closed;
    }

    /// <summary>Offers gems to somebody who lacks so many.</summary>
    public static void OfferGems(int missing) => UIController.Instance.InitShopAI(missing);

    /// <summary>Something was bought, taken or explained.</summary>
    public static void Rest() => deafUntil = App.Clock.Real + Moment;

    /// <summary>Pays a price in gems. Whoever has too few is offered some: then nothing is paid, and it takes another tap to buy.</summary>
    /// <param name="type">What for, <paramref name="place"/> where and <paramref name="detail"/> exactly what, for the log.</param>
    public static bool Pay(int gems, string type, string place, string detail)
    {
        if (IsDeaf) return false;
        var missing = gems - GameConstan.GetGem();
        if (missing > 0)
        {
            OfferGems(missing);
            return false;
        }
        GameConstan.AddGem(type, place, detail, -gems);
        Rest();
        return true;
    }
}
