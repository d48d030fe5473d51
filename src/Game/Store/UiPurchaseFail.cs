namespace Zestova.Game.Store;

/// <summary>A purchase came to nothing. One tap tries it again. Whoever has changed their mind isn't told of a failure.</summary>
[Template("Prefabs/UiPurchaseFail")]
public sealed class UiPurchaseFail : UIPopup
{
    /// <summary>What came between: the newest answer of the store.</summary>
    internal static PurchaseFailure Reason { get; set; } = PurchaseFailure.Failed;

    // Kept here: through the counters above, the player may try to buy something else meanwhile.
    private readonly PurchaseAttempt refused = IAPControler.Instance.Refused ?? new(Packs.Helper, Packs.Helper.Product);

    private static bool IsFailure => Reason == PurchaseFailure.Failed;

    protected override Node Build()
    {
        var pack = refused.Pack;
        Node.Add(new WhenSold(pack, HidePopup));
        return MessagePanel.Make(
            IsFailure ? Texts.Of("Purchase/FailTitle") : pack.Title(), Texts.Of("Purchase/FailContent"),
            new Picture(pack.Picture) { IsGrey = IsFailure }.Within(180, 150), Close,
            new TextButton(Texts.Of("Button/Retry"), "green", 260, 92, ClickRetry));
    }

    private void ClickRetry()
    {
        HidePopup();
        IAPControler.Instance.Retry(refused);
    }

    [State]
    private static void Example() => OfferStates.Prepare();

    [State("cancelled")]
    private static void Cancelled() => Reason = PurchaseFailure.Cancelled;
}
