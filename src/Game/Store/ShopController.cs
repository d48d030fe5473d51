namespace Zestova.Game.Store;

/// <summary>The store: bundles and gems for money, boosters for gems. Whoever was sent here goes back when it closes (<see cref="StoreDoor"/>).</summary>
[Template("Prefabs/Shop")]
public sealed class ShopController : UIPopup, IShopController
{
    private static TAB_IAP firstTab = TAB_IAP.BUNDLES;

    private readonly Picture notice = new("map/badge")
    {
        Anchor = Spot.TopRight, Position = new Vector2(-8, -8), Children = { new Label("!", Looks.Badge with { Size = 17 }) },
    };

    private TabCard? tabs;
    private Button btnClose = null!;
    private TAB_IAP first = firstTab;

    // The chef explains the store without it. It doesn't come when he has done so: all prices would move.
    private readonly bool hasLimited = !IsLesson && !TutorialManage.IsRunning;

    /// <summary>The store on the screen, or null.</summary>
    public static ShopController? Instance => Newest<ShopController>();

    protected override Counters Above => Counters.Coins | Counters.Gems;

    public void OnShowShop(TAB_IAP tabIAP)
    {
        first = tabIAP;
        tabs?.Show((int)tabIAP);
    }

    protected override void OnClose()
    {
        // The player goes back to the map: he is offered gems for a video.
        if (Closed is null && IsGemVideoLeft) Closed = UIController.Instance.InitIAPAds;
        HidePopup();
    }

    protected override void Created()
    {
        _ = IAPControler.Instance;
        base.Created();
        // A gift of the day or the week waits there.
        Follow(static () => OfferTimes.HasGift, hasGift => notice.IsActive = hasGift);
    }

    // Its close button comes after the counters.
    protected override void Opened()
    {
        btnClose.ScaleThrough((1.1f, 0.1f), (1, 0.1f)).RealTime();
        if (IsLesson) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialShop, this);
    }

    protected override Node Build()
    {
        tabs = new TabCard(1050, 440,
        [
            (Texts.Of("Shop/Bundles"), "ui/icons/gift"),
            (Texts.Of("Shop/Gems"), "ui/icons/gem"),
            (Texts.Of("Shop/Boosters"), "ui/icons/boost_8"),
        ], MakePage, (int)first)
        {
            Y = -44,
        };
        tabs.Tabs[(int)TAB_IAP.BUNDLES].Add(new TutorialTarget(PosTarget.ButtonTapGem));
        tabs.Tabs[(int)TAB_IAP.BOOST].Add(new TutorialTarget(PosTarget.ButtonBoot));
        tabs.Tabs[(int)TAB_IAP.BOOST].Children.Add(notice);
        var panel = new Panel(Texts.Of("Shop/Title"), Close)
        {
            Children = { tabs, new Label(Texts.Of("Purchase/StandIn"), Looks.Small, 212, 48) { Position = new Vector2(391, 206), Align = 1 } },
        };
        btnClose = panel.Close!;
        btnClose.Zoom = 0;
        return panel;
    }

    private Node MakePage(int tab) => (TAB_IAP)tab switch
    {
        TAB_IAP.BUNDLES => new ShopPage(
            Bundles().Select(static offer => (Node)new ItemShopBundle(offer))
                .Append(new TextButton(Texts.Of("Shop/More"), "blue", 320, 68, ShowMore)),
            columns: 1),
        TAB_IAP.GEM => new Grid("Gems")
        {
            Columns = 4, Gap = new Vector2(6, 8),
            Children = { Packs.GemsOnSale.Select(static pack => new ItemShopGem(pack)) },
        },
        _ => new BoosterPage(),
    };

    private void ShowMore() => OnShowShop(TAB_IAP.GEM);

    // First what is there for some time only.
    private IEnumerable<Func<Pack?>> Bundles()
    {
        if (hasLimited) yield return static () => Packs.Limited;
        if (Packs.FeatureOnOffer() is not null) yield return Packs.FeatureOnOffer;
        foreach (var combo in Packs.Combos.Where(HasGoods)) yield return () => combo;
    }

    /// <summary>Whether anything is in it: a newer table may leave a pack empty.</summary>
    private static bool HasGoods(Pack pack) => pack.Prizes.Length > 0;

    /// <summary>Whoever finds the store on level 10 or 11, before the chef shows it, is led through it at once.</summary>
    private static bool IsLesson =>
        GameSetting.STATUSGAME == STATUSGAME.SceneMap && GameData.OnGetLevel() is (10 or 11) && !MoreTutorialBase.IsKnown(TypeMoreTutorial.TutorialShop);

    private static bool IsGemVideoLeft =>
        GameSetting.STATUSGAME == STATUSGAME.SceneMap && VideoOffer.FreeGems.IsOpen
        && !App.Stage.Root.FindAll<UIPopup>().Any(static popup => popup is not ShopController && popup.Node.IsAwake);

    [State]
    private static void Example()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        DataManager.m_DataCurrency.Gems = 125;
        DataManager.GetDataWorld(1).Coins = 12450;
        GameData.OnSetLevelUnlock(1, 40);
    }

    [State("gems")]
    private static void Gems() => firstTab = TAB_IAP.GEM;

    [State("boosters")]
    private static void Boosters() => firstTab = TAB_IAP.BOOST;
}
