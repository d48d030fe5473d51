using System.Collections;

namespace Zestova.Game.Store;

/// <summary>
/// Stands in for a store: its prices are those of the table "StorePrices", it says plainly that no money is taken, and takes none. It can also
/// play the days on which a real one is slow, says no, or brings a payment twice. Like a real one it keeps payments until their goods have arrived.
/// </summary>
public sealed class PracticeStore : Singleton<PracticeStore>, IStoreService
{
    /// <summary>How the preference of a payment begins; its number follows.</summary>
    internal const string Receipt = PlayerPrefKey.PracticeReceipt;

    private const string Currency = "USD";

    private IStoreListener? game;

    /// <summary>Seconds of real time from the player's yes to the answer.</summary>
    public float Delay { get; set; } = 0.4f;

    /// <summary>Whether it can be reached.</summary>
    public bool IsOpen { get; set; } = true;

    /// <summary>Brings each payment twice.</summary>
    public bool Stutters { get; set; }

    public void Start(IReadOnlyCollection<string> products, IStoreListener game)
    {
        this.game = game;
        if (!IsOpen)
        {
            game.OnInitializeFailed("it is closed today");
            return;
        }
        Log.Once("The store is a practice store: no money is taken.");
        game.OnInitialized([.. products.Select(static product => new StoreProduct(product, Price(product), Currency))]);
        foreach (var receipt in App.Preferences.Keys.Where(static key => key.StartsWith(Receipt, StringComparison.Ordinal)).ToArray())
            this.InvokeSafe(() => Deliver(receipt), Delay);
    }

    public void Buy(string product)
    {
        // Its dialog keeps taps away, and the ground behind it is dark enough.
        LoadingIAP.Hide();
        if (Templates.Create<PracticePurchase>("Store/PracticePurchase", UIController.Instance.Node, dialog => dialog.Product = product) is { } dialog)
            Run(Await(dialog));
    }

    public void Finish(string purchase) => DataUtils.DeleteKey(Receipt + purchase);

    /// <summary>The player has said yes: from now on the payment can't get lost.</summary>
    internal void Pay(string product)
    {
        var receipt = Receipt + Guid.NewGuid();
        DataUtils.SetString(receipt, product);
        this.InvokeSafe(() => Deliver(receipt), Delay);
        if (Stutters) this.InvokeSafe(() => Deliver(receipt), Delay);
    }

    internal void Refuse(string product, PurchaseFailure reason) => game?.OnPurchaseFailed(product, reason);

    // Another scene may open before the player has answered.
    private IEnumerator Await(PracticePurchase dialog)
    {
        yield return Wait.Until(() => dialog.IsDestroyed);
        if (!dialog.IsClosing) Refuse(dialog.Product, PurchaseFailure.Cancelled);
    }

    private static decimal Price(string product) => (decimal)Table.StorePrices.Value.GetValueOrDefault(product);

    private void Deliver(string receipt)
    {
        if (DataUtils.GetString(receipt) is { Length: > 0 } product)
            game?.ProcessPurchase(new Purchase(receipt[Receipt.Length..], product, Price(product), Currency));
    }
}
