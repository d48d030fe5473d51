using System.Collections;

namespace Zestova.Game.Store;

/// <summary>
/// Stands between the game and the store. A tap on a price starts a purchase; its payment is answered with the goods: once, and with those that
/// were shown, also when it comes late, twice, or after the game has ended in between.
/// </summary>
public sealed partial class IAPControler : Singleton<IAPControler>, IStoreListener
{
    // The products that wait for their payment.
    private static HashSet<string> pending = [];
    private IStoreService? service;

    public IStoreService Service
    {
        get => service ??= PracticeStore.Instance;
        set => service = value;
    }

    /// <summary>A purchase waits for its payment.</summary>
    public static bool IsBuying => pending.Count > 0;

    /// <summary>Somebody has seen what he had bought, or is too busy to (<see cref="WhenSold"/>).</summary>
    internal static event Action<Order>? Sold;

    /// <summary>Another computer's save may have taken the place of the one here: what was paid for on this one and isn't in it is paid into it.</summary>
    public void PayMissing()
    {
        Note(Payments.TakeMissing().SelectMany(Pay));
    }

    /// <summary>The newest purchase that came to nothing.</summary>
    public PurchaseAttempt? Refused { get; private set; }

    /// <summary>Asks the store again if it hasn't answered yet.</summary>
    public void DoReInit()
    {
        if (!GameSetting.isLoadIAPDone) Service.Start(Table.StorePrices.Value.Keys, this);
    }

    /// <summary>Starts a purchase: the seller's tap.</summary>
    /// <param name="product">The one whose price was shown.</param>
    public void BuyProductID(Pack pack, string product)
    {
        // The goods of the last one are still on the screen.
        if (BoxReward2020.Instance is not null) return;
        // Whoever has looked at its price isn't asked for a first purchase by the map, bought or not: that waits for the next start.
        if (pack == Packs.Limited) DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 1);
        isRetry = false;
        Start(new(pack, product));
    }

    /// <summary>A purchase once more.</summary>
    public void Retry(PurchaseAttempt refused)
    {
        isRetry = true;
        MyFirebaseTracking.RetryClick(Order.Of(refused.Pack, refused.Product).Names.Retried ?? refused.Pack.Name, GameSetting.getIAPPriceInt(refused.Product));
        Start(refused);
    }

    void IStoreListener.OnInitialized(IReadOnlyCollection<StoreProduct> products)
    {
        foreach (var (id, price, currency) in products)
        {
            GameSetting.IAP_Currency = Currencies.GetCurrencySymbol(currency);
            GameSetting._priceDictionary[id] = (float)price;
            GameSetting.localPriceDictionary[id] = Currencies.Label(price, currency);
        }
        GameSetting.localPriceArray = [.. products.Select(static product => GameSetting.localPriceDictionary[product.Id])];
        GameSetting.isLoadIAPDone = true;
        EventManager.RaiseRefreshPriceIAPEvent();
    }

    void IStoreListener.OnInitializeFailed(string reason) => Log.Write($"The store doesn't answer: {reason}");

    void IStoreListener.ProcessPurchase(Purchase purchase)
    {
        pending.Remove(purchase.Product);
        LoadingIAP.Hide();
        if (!Payments.IsAnswered(purchase.Id) && Payments.Note(purchase.Id))
        {
            if (Order.Take(purchase.Product) is not { } order)
            {
                // A newer version of the game may know it: the store keeps the payment.
                Log.Write($"Nothing is sold as \"{purchase.Product}\"");
                Payments.Forget(purchase.Id);
                return;
            }
            var before = new Balances();
            // Its buyer may have signed out meanwhile: it waits for him, and only his save will know it.
            var isHere = order.Buyer == DataLoginUtils.SaveOwner;
            if (!isHere) Payments.Forget(purchase.Id);
            var paid = isHere ? Pay(order) : [];
            Payments.Keep(purchase.Id, order);
            Report(order, purchase, before);
            var goods = Note(paid, Packs.Of(purchase.Product)?.Package);
            if (isHere && !IsPlayerBusy) goods.Show(Tell);
            else if (isHere) Tell();

            void Tell() => Sold?.Invoke(order);
        }
        Run(Finish(purchase.Id));
    }

    void IStoreListener.OnPurchaseFailed(string product, PurchaseFailure reason)
    {
        pending.Remove(product);
        Refused = Packs.Of(product) is { } pack ? new(pack, product) : null;
        LoadingIAP.Hide();
        MyFirebase.TrackEvent(
            "Purchase_Fail", ("product_id", product), ("has_internet", $"{GameConstan.HasInternet()}"),
            ("reason", $"{reason}"), ("Price", $"{GameSetting.getIAPPriceInt(product)}"));
        // He does something else by now.
        if (LoadingNew.IsShown || GameManage.IsBusy) return;
        if (!GameConstan.HasInternet()) UIController.Instance.InitUINoInternetEvent();
        UiPurchaseFail.Reason = reason;
        UIController.Instance.InitUiPurchaseFail();
    }

    protected override void Created() => DoReInit();

    // Nobody has an eye for his goods there, or something else would open in front of them: the map shows them as soon as it is quiet.
    private static bool IsPlayerBusy =>
        GameSetting.STATUSGAME == STATUSGAME.SceneDownload || LoadingNew.IsShown || GameManage.IsBusy || TutorialManage.IsRunning || AllAdsController.IsShowing
        || UIPopup.InFront switch
        {
            null => GameSetting.STATUSGAME == STATUSGAME.SceneGamePlay || UIMapHandle.Instance is not null,
            var window => window is PracticePurchase,
        };

    private static Unseen Note(IEnumerable<Prize> paid, string? package = null) => Unseen.Add(paid, nameof(UIController.InitRewardIAP2020Popup), package);

    private void Start(PurchaseAttempt attempt)
    {
        GameSetting.OnLogEvent("Click_BuyIAP", 0);
        if (!GameConstan.HasInternet() || !GameSetting.isLoadIAPDone)
        {
            UIController.Instance.InitUINoInternetEvent();
            return;
        }
        if (!GameSetting.localPriceDictionary.ContainsKey(attempt.Product))
        {
            Log.Write($"The store has no price for \"{attempt.Product}\"");
            return;
        }
        LoadingIAP.Show();
        // Whoever taps twice pays once.
        if (!pending.Add(attempt.Product)) return;
        Order.Of(attempt.Pack, attempt.Product).Keep(attempt.Product);
        Service.Buy(attempt.Product);
    }

    // Goods, marks and the payment's number are saved together, or not at all.
    private static Prize[] Pay(Order order)
    {
        var pack = Packs.Named(order.Pack);
        var paid = Rewards.Grant(
            order.Prizes,
            new("Buy_IAP") { Money = "BUY_IAP", Lives = "Buy Iap", Item = order.Names.Goods, Detail = order.Names.Detail },
            order.World);
        pack?.Bought?.Invoke(order.Note);
        SyncPriceIAP(order.Price);
        return [.. paid];
    }

    private IEnumerator Finish(string purchase)
    {
        yield return Wait.Until(static () => App.Preferences.IsSaved);
        Service.Finish(purchase);
    }
}

/// <summary>What the player wants to buy: the pack, and the product whose price was shown.</summary>
public sealed record PurchaseAttempt(Pack Pack, string Product);
