namespace Zestova.Game.Store;

/// <summary>A product as the store tells it, in the player's own money.</summary>
/// <param name="Currency">ISO code: "USD".</param>
public readonly record struct StoreProduct(string Id, decimal Price, string Currency);

/// <summary>A payment. The store brings it again and again until it was told that the player has got everything.</summary>
/// <param name="Id">The store's own number of it.</param>
public readonly record struct Purchase(string Id, string Product, decimal Price, string Currency);

/// <summary>Why there was no payment.</summary>
public enum PurchaseFailure { Cancelled, Failed }

/// <summary>A store that takes money: the game knows it by these three calls, and is told the rest.</summary>
public interface IStoreService
{
    /// <summary>Asks for the prices, and for payments whose goods have not arrived yet.</summary>
    void Start(IReadOnlyCollection<string> products, IStoreListener game);

    /// <summary>Asks the player for the money.</summary>
    void Buy(string product);

    /// <summary>The goods have arrived and are saved.</summary>
    void Finish(string purchase);
}

/// <summary>What a store tells the game.</summary>
public interface IStoreListener
{
    void OnInitialized(IReadOnlyCollection<StoreProduct> products);

    void OnInitializeFailed(string reason);

    /// <summary>A payment, new or brought again.</summary>
    void ProcessPurchase(Purchase purchase);

    void OnPurchaseFailed(string product, PurchaseFailure reason);
}
