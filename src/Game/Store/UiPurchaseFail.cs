namespace Zestova.Game.Store;

/// <summary>A purchase came to nothing. One tap tries it again.</summary>
[Template("Prefabs/UiPurchaseFail")]
public sealed class UiPurchaseFail : UIPopup
{
    public override NamePopups GetNamePopup() => NamePopups.UiPurchaseFail;

    protected override Node Build() => MessagePanel.Make(
        Texts.Of("Purchase/FailTitle"), Texts.Of("Purchase/FailContent"), new Picture("store/pack-helper") { IsGrey = true }.Within(180, 150), Close,
        new TextButton(Texts.Of("Button/Retry"), "green", 260, 92, ClickRetry));

    private void ClickRetry()
    {
        if (IsClosing) return;
        HidePopup();
        IAPControler.Instance.Retry();
    }
}
