namespace Zestova.Game.Store;

/// <summary>
/// A screen that offers packs for some time. A price that the player looks at stays, also when its sale ends meanwhile. Only when one was bought,
/// or the store has told its prices, the page is made anew: what stands there is always what is paid.
/// </summary>
public abstract class SalePopup : UIPopup
{
    private readonly Node page = new("Page");
    private string shown = "";

    /// <summary>One is on the screen: no ad comes on top of it, and the result behind it makes way.</summary>
    public static bool IsOpen => App.Stage.Root.FindFirst<SalePopup>() is not null;

    protected abstract IReadOnlyList<Pack> Offered { get; }

    // What is sold is counted above it, and nothing else.
    protected override Counters Above => MiniTopbar.For(Offered.SelectMany(static pack => pack.Prizes));

    /// <summary>Everything on the board that depends on the packs.</summary>
    protected abstract IEnumerable<Node> MakePage();

    [State]
    protected static void Sale() => OfferStates.Prepare();

    /// <summary>Puts the page on a board.</summary>
    protected Panel OnBoard(Panel board)
    {
        Refresh();
        board.Children.Add(page);
        board.Add(new MakesWay());
        return board;
    }

    protected override void Created()
    {
        // The prices come first.
        _ = IAPControler.Instance;
        base.Created();
    }

    protected override void Enabled()
    {
        base.Enabled();
        Every(1, Refresh);
    }

    private void Refresh()
    {
        // On its way out it stays as it is.
        if (IsClosing) return;
        foreach (var pack in Offered) pack.Sale?.Begin();
        var now = $"{GameSetting.isLoadIAPDone} {string.Join(' ', Offered.Select(static pack => pack.Sale?.IsBought()))}";
        if (shown == now) return;
        shown = now;
        page.Children.Clear();
        page.Children.Add(MakePage());
    }
}

/// <summary>One pack on a board of its own: its picture, how long it is there, what is in it, and the price.</summary>
public abstract class OfferPopup : SalePopup
{
    // Seconds until the board is as large as it gets, on its way to its size.
    private const float Largest = 0.25f;

    protected abstract Pack Pack { get; }

    protected sealed override IReadOnlyList<Pack> Offered => [Pack];

    /// <summary>Whoever says no to the welcome or the mega pack after a level isn't asked for a first purchase by the map before the next start.</summary>
    protected override void OnClose()
    {
        if (GameSetting.STATUSGAME == STATUSGAME.SceneGamePlay && Pack != Packs.SuperWelcome) DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 1);
        base.OnClose();
    }

    // After a level it opens under taps and keys that are meant for what leads on.
    protected override float Shield => GameSetting.STATUSGAME == STATUSGAME.SceneGamePlay ? ContinueOffer.QuickHands : 0;

    protected override void Enabled()
    {
        base.Enabled();
        PlayOpening();
    }

    /// <summary>How it sounds. Screens with two packs have no sound of their own.</summary>
    protected virtual void PlayOpening() => AudioManage.instance.PlayIapSound();

    protected override Node Build() => OnBoard(new Panel(1010, 590, Pack.Title(), Close) { Y = -30 });

    protected override IEnumerable<Node> MakePage() =>
    [
        // Without a clock below it the picture stands in the middle.
        new Node("Picture")
        {
            Position = new Vector2(-238, PackLook.Clock(Pack).Any() ? 28 : -20),
            Children = { PackLook.Picture(Pack, 1.22f, -18), PackLook.Badge(Pack, 1.1f).At(-164, 138) },
        },
        .. PackLook.Clock(Pack).At(-238, -196),
        MakeGoods().At(Spot.Center, 226, 62),
        .. PackLook.OldPrice(Pack, 28).At(226, -112),
        IAPItem.Make(Pack, 330, 92, HidePopup).At(Spot.Center, 226, -180),
        new Label(Texts.Of("Purchase/StandIn"), Looks.Small, 446, 24) { Position = new Vector2(226, -243) },
    ];

    private Node MakeGoods()
    {
        var goods = PackLook.Goods(Pack, 446, 292);
        goods.Add(new ScaleBoxGroupIAP { Delay = Largest });
        return goods;
    }
}
