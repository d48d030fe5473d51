namespace Zestova.Game.Upgrades;

/// <summary>The current restaurant's upgrades: machines and pans on one tab, food on the other. A tap on one opens its <see cref="InfoUpgrade"/>.</summary>
[Template("Prefabs/UIUpgrade")]
public sealed class PopupUpgrade : UIPopup
{
    /// <summary>Ranks from here on are never recommended.</summary>
    private const int LeastRecommended = 40;

    // The item that is open in a picture of the screen.
    private static int example;

    private readonly int restaurant = GameSetting.IDRestaurant;
    private readonly SoundSource gameMusic = AudioManage.instance.Music;
    private readonly SoundSource _AudioUpgrade = new()
    {
        Group = Audio.Music, Clip = "ZV_Upgrade_50Volume", IsLooping = true, Volume = GameSetting.VolumeUpgrade,
    };

    private List<ItemUpgradeBase> cells = [];
    private TabCard tabs = null!;

    public static PopupUpgrade? Instance => Newest<PopupUpgrade>();

    /// <summary>The place of the recommended item on its tab.</summary>
    public int index { get; private set; }

    /// <summary>Whether the player could buy two things for the first kitchen: enough to learn how it is done.</summary>
    public static bool CanLearn
    {
        get
        {
            var prices = KitchenItems.Of(1).Where(static item => item.Kind != ItemKind.Goods && item is { IsUnlocked: true, IsComplete: false })
                .Select(static item => item.Next!.Price).Order().Take(2).ToArray();
            return prices.Length == 2 && prices.Sum() <= GameConstan.GetCoin();
        }
    }

    /// <summary>The tab of machines, pans and plates.</summary>
    public void ClickTabCook() => tabs.Show(0);

    /// <summary>The tab of food.</summary>
    public void ClickTabCarrot() => tabs.Show(1);

    /// <summary>What stands in front of the list goes first. Next comes, on the map, what was delivered meanwhile; after a lost shift, the next try.</summary>
    protected override void OnClose()
    {
        if (InfoUpgrade.Instance is { } info)
        {
            info.Close();
            return;
        }
        if (LevelFailed.Instance is { } lost) Closed += lost.TryAgain;
        if (LevelScreen.instance is null) Closed += static () => UIMapHandle.Instance?.CheckCompleteUpgrade();
        HidePopup();
    }

    /// <summary>Shows what was just bought.</summary>
    public void UpdateItem(KitchenItem item)
    {
        var cell = cells.Find(cell => cell.Item == item);
        if (TimedUpgrades.Of(item) is null) cell?.OnUpgradeSuccess();
        else cell?.Refresh();
        After(0.5f, CheckRecomend);
    }

    /// <summary>An upgrade that was on its way is here: the player sees it.</summary>
    public void ShowDone(DataTimeUpgrade upgrade)
    {
        HidePopup();
        UIController.Instance.ShowUpgradeDone(upgrade.IDItem, upgrade.IDRes, isLevelScreen: false);
    }

    /// <summary>The first time that something is on its way, the chef explains the van.</summary>
    internal void ExplainWait()
    {
        if (TutorialManage.Instance is not { isTutorial: false }) return;
        After(0.1f, static () =>
        {
            // Quick hands may have closed it by now.
            if (InfoUpgrade.Instance is not null) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgradeDone);
        });
    }

    protected override Counters Above => Counters.Coins | Counters.Gems;

    protected override Node Build()
    {
        Node.Components.Add(_AudioUpgrade);
        Node.Components.Add(new ManageItemUpgrade());
        GameSetting.CheckLoadBundleRes(restaurant);
        var best = Advised ?? Recommended(KitchenItems.Of(restaurant));
        (string, string)[] titles = [(Texts.Of("Upgrade/UpgradeKitchen"), LookOf(0)), (Texts.Of("Upgrade2"), LookOf(1))];
        tabs = new TabCard(1050, 440, titles, MakePage, first: best is { Kind: ItemKind.Goods } ? 1 : 0) { Y = -44 };
        tabs.Tabs[1].Components.Add(new TutorialTarget(PosTarget.tabCarrot));
        var panel = new Panel(Texts.Of("Upgrade/Title"), Close) { Children = { tabs } };
        panel.Close!.Components.Add(new TutorialTarget(PosTarget.ButtonCloseUpgrade));
        return panel;
    }

    protected override void Enabled()
    {
        base.Enabled();
        gameMusic.Pause();
        _AudioUpgrade.Play(fade: 0.3f);
        Every(1, CountTime);
        After(0.9f, Teach);
    }

    protected override void Opened()
    {
        if (KitchenItems.Find(restaurant, example) is { } item) Choose(item);
    }

    protected override void Vanish(Action gone)
    {
        InfoUpgrade.Instance?.Close();
        base.Vanish(gone);
    }

    protected override void Disabled()
    {
        _AudioUpgrade.Stop();
        gameMusic.Resume();
        EventDispatcher.Instance.Dispatch(EventName.TriggerUpgrade, true);
        ObjectMap.Instance?.Refresh();
    }

    // Quick hands may have spent the coins for the lesson by now, or look at the food.
    // If they have closed the list, or opened something above it, it comes the next time.
    private void Teach()
    {
        if (!IsLesson || InFront != this) return;
        InfoUpgrade.Instance?.Close();
        ClickTabCook();
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade);
    }

    /// <summary>The one among them that the chef recommends, or null.</summary>
    internal static KitchenItem? Recommended(IEnumerable<KitchenItem> items) => items
        .Where(static item => item.IsUnlocked && TimedUpgrades.Of(item) is null && item.Next is { Recomment: > 0 and < LeastRecommended })
        .MinBy(static item => item.Next!.Recomment);

    /// <summary>The first lesson is still to come, and the player could follow it.</summary>
    private bool IsLesson => restaurant == 1 && CanLearn && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE);

    /// <summary>What the window behind has advised. The lesson points at its own; the one about deliveries, over an item's board, at none.</summary>
    private KitchenItem? Advised =>
        IsLesson || (TutorialManage.IsRunning && InfoUpgrade.Instance is null) || (LevelScreen.instance is null && GameLost.Instance is null)
            ? null
            : NeededUpgrades.OfChosenLevel;

    private KitchenItem[] ItemsOf(int tab) => [.. KitchenItems.Of(restaurant).Where(item => (item.Kind == ItemKind.Goods) == (tab == 1))];

    private string LookOf(int tab) => ItemsOf(tab).FirstOrDefault()?.LookAt(GameConstan.MaxUpgrade) ?? "";

    private Grid MakePage(int tab)
    {
        var items = ItemsOf(tab);
        // A single row stands taller than two.
        var columns = items.Length <= 4 ? items.Length : (items.Length + 1) / 2;
        var size = new Vector2(MathF.Min(236, (1020 - ((columns - 1) * 10)) / columns), items.Length <= columns ? 290 : 204);
        cells = [.. items.Select(item => new ItemUpgradeBase(item, size, Choose))];
        CheckRecomend();
        return new Grid { Columns = columns, Gap = new Vector2(10), Children = { cells } };
    }

    private void Choose(KitchenItem item) => Node.AddChild(new InfoUpgrade(this, item));

    private void CheckRecomend()
    {
        var best = Recommended(cells.Select(static cell => cell.Item));
        index = Math.Max(0, cells.FindIndex(cell => cell.Item == best));
        // Whoever was sent here for one thing isn't told another.
        var tip = Advised ?? best;
        foreach (var cell in cells) cell.IsRecommended = cell.Item == tip;
    }

    private void CountTime()
    {
        // Whoever has something else open above hears of it afterwards.
        if (InFront == this && ShowNextDone()) return;
        foreach (var wait in Waits) cells.Find(cell => cell.Item.Id == wait.IDItem)?.UpdateTime(wait.Left);
        InfoUpgrade.Instance?.UpdateStateTime();
    }

    private IEnumerable<DataTimeUpgrade> Waits => TimedUpgrades.All().Values.Where(wait => wait.IDRes == restaurant);

    private bool ShowNextDone()
    {
        // A tutorial must not lose what it points at.
        if (TutorialManage.IsRunning || Waits.FirstOrDefault(static wait => wait.Left == 0) is not { } done || !TimedUpgrades.Finish(done)) return false;
        ShowDone(done);
        return true;
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialUpgrade);
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialUpgradeDone);
        DataManager.GetDataWorld(1).UnlockState = 9;
        GameConstan.AddCoin("", "", "", 12450);
    }

    [State("food")]
    private static void Food() => Finish(KitchenItems.Of(1).Where(static item => item.Kind != ItemKind.Goods));

    [State("a pan")]
    private static void Pan() => example = 2;

    [State("a machine")]
    private static void Machine()
    {
        KitchenItems.Find(1, 1)!.Raise();
        example = 1;
    }

    [State("locked")]
    private static void Locked() => example = 8;

    [State("complete")]
    private static void Complete()
    {
        Finish(KitchenItems.Of(1));
        example = 1;
    }

    [State("on its way")]
    private static void OnItsWay()
    {
        Complete();
        DataManager.GetDataRes(1).dataUpgrade.SetData(new ModelUpgradeData { id = 1, lvl = 2 });
        ManageUpgrade.Buy(KitchenItems.Find(1, 1)!, 0, 0);
    }

    [State("many items")]
    private static void Many()
    {
        (GameSetting.IDWorldMap, GameSetting.IDRestaurant) = (2, 8);
        DataManager.GetDataWorld(2).UnlockState = 108;
        for (var opened = 5; opened <= 8; opened++) DataManager.GetDataRes(opened).UnlockRes = "ok";
        Finish(KitchenItems.Of(8).Where(static item => item.Kind != ItemKind.Goods || item.Id < 10));
    }

    private static void Finish(IEnumerable<KitchenItem> items)
    {
        foreach (var item in items)
        {
            while (!item.IsComplete) item.Raise();
        }
    }
}
