namespace Zestova.Game.Store;

/// <summary>Where a real store would ask for money: it names the price, and says that none is taken.</summary>
[Template("Store/PracticePurchase")]
public sealed class PracticePurchase : UIPopup
{
    public string Product { get; set; } = GameConstan.IAP_GEM_PACK1;

    protected override void OnClose() => Refuse(PurchaseFailure.Cancelled);

    protected override Node Build()
    {
        var price = GameSetting.getIAPPriceText(Product);
        var pack = Packs.Of(Product);
        var words = new Column
        {
            Gap = 12,
            Children =
            {
                new Label(Texts.Of("Purchase/StandInBuy", ("product", pack?.Title() ?? Product), ("price", price)), Looks.Body with { Size = 30 }, 380, 84),
                new Label(Texts.Of("Purchase/StandIn"), Looks.Small with { Size = 21 }, 380, 52),
            },
        };
        return Panel.Around(
            Texts.Of("Shop/Title"), Close,
            new Row { Gap = 20, Children = { new Picture(pack?.Picture ?? "ui/icons/gift").Within(210, 170), words } },
            new TextButton(price, "green", 280, 96, Pay),
            QaMode.IsOn ? new TextButton("Fail", "red", 160, 96, () => Refuse(PurchaseFailure.Failed)) : null);
    }

    protected override void Enabled()
    {
        base.Enabled();
        // In front of whatever asked for it.
        Node.Order = 41;
    }

    private void Pay()
    {
        if (StoreDoor.IgnoresTap()) return;
        // The counters stay as dark as the rest.
        imgBlack.Order = Node.Order;
        HidePopup();
        LoadingIAP.Show();
        PracticeStore.Instance.Pay(Product);
    }

    private void Refuse(PurchaseFailure reason)
    {
        HidePopup();
        PracticeStore.Instance.Refuse(Product, reason);
    }

    [State]
    private static void Example()
    {
        ConnectDB.LoadDataGame();
        _ = IAPControler.Instance;
    }
}
