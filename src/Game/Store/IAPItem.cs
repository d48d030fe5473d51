namespace Zestova.Game.Store;

/// <summary>A price to tap: what stands on it is what is paid.</summary>
public static class IAPItem
{
    // A light runs over buttons from this width on.
    private const float Large = 300;

    /// <param name="bought">Called when the player has seen the goods, wherever he has bought them.</param>
    public static TextButton Make(Pack pack, float width, float height, Action? bought = null)
    {
        // Its price may change while the button is on the screen; whoever offers it then makes a new one.
        var product = pack.Product;
        var button = new TextButton("", "green", width, height);
        button.Tapped = () =>
        {
            if (!StoreDoor.IgnoresTap()) IAPControler.Instance.BuyProductID(pack, product);
        };
        if (bought is not null) button.Add(new WhenSold(pack, bought));
        button.Label.Components.Add(new PriceTag(product));
        // Behind the price: that can be read all the time.
        if (width >= Large) button.Children.Insert(button.Children.Count - 1, new Shine(button));
        return button;
    }
}

/// <summary>Writes a product's price on a label; while the store hasn't told any, "Buy".</summary>
public sealed class PriceTag(string product) : Component
{
    protected override void Created() => _ = IAPControler.Instance;

    protected override void Enabled()
    {
        EventManager.onRefreshPriceIAPEvent += Show;
        Afterwards(() => EventManager.onRefreshPriceIAPEvent -= Show);
        Show();
    }

    private void Show() => ((Label)Node).Text = GameSetting.isLoadIAPDone ? GameSetting.getIAPPriceText(product) : Texts.Of("Buy");
}

/// <summary>Calls back when goods of a pack were bought and seen: here, in the store above, or earlier, where the payment took its time.</summary>
internal sealed class WhenSold(Pack pack, Action call) : Component
{
    // Each restaurant has its own welcome.
    private readonly string note = pack.Note();

    protected override void Created()
    {
        IAPControler.Sold += Hear;
        Afterwards(() => IAPControler.Sold -= Hear);
    }

    private void Hear(Order order)
    {
        if ((order.Pack, order.Note) == (pack.Name, note)) call();
    }
}
