namespace Zestova.Game.Store;

/// <summary>The way into the store for everybody who lacks something, and back.</summary>
public static class StoreDoor
{
    private const double Moment = 0.5;

    // Where something was bought, taken or explained last, and until when another tap there is the second of two quick ones.
    private static (Vector2 Place, double Until) firstTap;

    private static bool IsSecondTap => App.Clock.Real < firstTap.Until && App.Stage.Input.IsStillAt(firstTap.Place);

    /// <summary>
    /// Whether the present tap can't be meant for what it hits. Whatever takes gems, coins, cards, money, a life or the time of a video asks here first.
    /// It isn't meant if it is the second of two quick ones and the first has bought, taken or heard something in the same place,
    /// if what it hits has just come into sight, if the finger came for something else and taps on where that was,
    /// if it may be meant for more words, or if it brings the window back.
    /// </summary>
    /// <param name="isVideo">It may follow the chef's words about it at once: whoever hasn't meant it can close it.</param>
    public static bool IgnoresTap(bool isVideo = false)
    {
        var input = App.Stage.Input;
        // A life that it has just bought may lead right on to a video.
        if (input.HasBought) return false;
        if (!IsSecondTap && !input.IsUnseen && !input.IsHammering && (isVideo || !input.IsForWords) && Window.Current is not { IsFirstTap: true }) return false;
        input.Refuse();
        return true;
    }

    /// <param name="closed">Called when the store closes: a screen that has made room for it comes back.</param>
    public static void Open(TAB_IAP tab, Action? closed = null)
    {
        // Its own counters lead to its gems.
        if (ShopController.Instance is { } open) open.OnShowShop(tab);
        else UIController.Instance.InitPopupShop(tab);
        if (ShopController.Instance is { } store) store.Closed += closed;
    }

    /// <summary>Whether the player can't pay a price in gems. Then he is offered those that he lacks.</summary>
    public static bool LacksGems(int price)
    {
        var missing = price - GameConstan.GetGem();
        if (missing > 0) UIController.Instance.InitShopAI(missing);
        return missing > 0;
    }

    /// <summary>Something was bought, taken or explained: a second quick tap isn't meant for what stands there next.</summary>
    public static void IgnoreSecondTap() => firstTap = (App.Stage.Input.Pointer, App.Clock.Real + Moment);

    /// <summary>Pays a price in gems. Whoever has too few is offered some: then nothing is paid, and it takes another tap to buy.</summary>
    /// <param name="type">What for, <paramref name="place"/> where and <paramref name="detail"/> exactly what, for the log.</param>
    public static bool Pay(int gems, string type, string place, string detail)
    {
        if (IgnoresTap() || LacksGems(gems)) return false;
        GameConstan.AddGem(type, place, detail, -gems);
        IgnoreSecondTap();
        App.Stage.Input.HasBought = true;
        return true;
    }
}
