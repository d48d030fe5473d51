namespace Zestova.Game.Upgrades;

/// <summary>The upgrades of the current restaurant: machines and pans on one tab, food on the other, and on the right what the chosen one brings.</summary>
[Template("Prefabs/UIUpgrade")]
public sealed class PopupUpgrade : UIPopup
{
    /// <summary>Ranks from here on are never recommended.</summary>
    private const int LeastRecommended = 40;

    private static PopupUpgrade? instance;

    private readonly int restaurant = GameSetting.IDRestaurant;
    private readonly SoundSource gameMusic = AudioManage.instance.Music;
    private readonly SoundSource _AudioUpgrade = new() { Group = Audio.Music, Clip = "ZV_Upgrade_50Volume", IsLooping = true, Volume = GameSetting.VolumeUpgrade };
    private List<ItemUpgradeBase> cells = [];
    private InfoUpgrade Info = null!;
    private TabCard tabs = null!;

    public static PopupUpgrade? Instance => instance.Alive();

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

    /// <summary>On the map, news that the upgrades have made come next; after a lost shift the next try does.</summary>
    public override void Close()
    {
        if (LevelFailed.Instance is { } lost) Closed += lost.TryAgain;
        if (UIMapHandle.Instance is not null && LevelScreen.instance is null) Closed += static () => MapOffers.ShowNews();
        HidePopup();
    }

    /// <summary>Shows what was just bought.</summary>
    public void UpdateItem(KitchenItem item)
    {
        var cell = cells.Find(cell => cell.Item == item);
        if (TimedUpgrades.Of(item) is null)
        {
            cell?.OnUpgradeSuccess();
        }
        else
        {
            AudioManage.instance.PlayButtonUpgrade();
            cell?.Refresh();
        }
        Info.Show(item);
        After(0.5f, CheckRecomend);
    }

    /// <summary>An upgrade that was on its way is here. Once the player has seen it, and those that came meanwhile, there is more to buy.</summary>
    public void ShowDone(DataTimeUpgrade upgrade)
    {
        HidePopup();
        UIController.Instance.ShowUpgradeDone(upgrade.IDItem, upgrade.IDRes, isLevelScreen: true);
        UIController.Instance.Newest?.Closed += () =>
        {
            if (ShowNextDone()) return;
            UIController.Instance.OnShowUpgradeRes(restaurant);
            Instance?.tabs.Show(tabs.Shown);
        };
    }

    /// <summary>The first time that something is on its way, the chef explains the van.</summary>
    internal void ExplainWait()
    {
        if (TutorialManage.Instance is { isTutorial: false }) After(0.1f, static () => MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgradeDone));
    }

    protected override Counters Above => Counters.Coins | Counters.Gems;

    protected override Node Build()
    {
        instance = this;
        Node.Components.Add(_AudioUpgrade);
        Node.Components.Add(new ManageItemUpgrade());
        ConnectDB.LoadDataAdsIntertitialAds();
        GameSetting.CheckLoadBundleRes(restaurant);
        Info = new InfoUpgrade(this) { Position = new Vector2(329, -42) };
        var best = Advised ?? Recommended(KitchenItems.Of(restaurant));
        (string, string)[] titles = [(Texts.Of("Upgrade/UpgradeKitchen"), ""), (Texts.Of("Upgrade2"), "")];
        tabs = new TabCard(640, 436, titles, MakePage, first: best is { Kind: ItemKind.Goods } ? 1 : 0) { Position = new Vector2(-204, -42) };
        tabs.Tabs[1].Components.Add(new TutorialTarget(PosTarget.tabCarrot));
        var video = new TextButton($"{Texts.Of("Upgrade/Free")} +{VideoCoins}", "yellow", 300, 60, WatchAds, "ui/video") { Position = new Vector2(329, 212) };
        var panel = new Panel(1128, 624, Texts.Of("Upgrade/Title"), Close) { Y = -40, Children = { tabs, Info, video } };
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

    protected override void Disabled()
    {
        _AudioUpgrade.Stop();
        gameMusic.Resume();
        EventDispatcher.Instance.Dispatch(EventName.TriggerUpgrade, true);
        ObjectMap.Instance?.Refresh();
    }

    // Quick hands may have spent the coins for the lesson by now, or looked at the food.
    private void Teach()
    {
        if (!IsLesson) return;
        ClickTabCook();
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade, this);
    }

    /// <summary>The one among them that the chef recommends, or null.</summary>
    internal static KitchenItem? Recommended(IEnumerable<KitchenItem> items) => items
        .Where(static item => item.IsUnlocked && TimedUpgrades.Of(item) is null && item.Next is { Recomment: > 0 and < LeastRecommended })
        .MinBy(static item => item.Next!.Recomment);

    /// <summary>In the first lesson the player chooses by a tap, so something else is shown before.</summary>
    private bool IsLesson => restaurant == 1 && CanLearn && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE);

    /// <summary>What the window behind has advised. The lesson points at its own.</summary>
    private KitchenItem? Advised =>
        IsLesson || TutorialManage.IsRunning || (LevelScreen.instance is null && GameLost.Instance is null) ? null : NeededUpgrades.OfChosenLevel;

    private Grid MakePage(int tab)
    {
        var items = KitchenItems.Of(restaurant).Where(item => (item.Kind == ItemKind.Goods) == (tab == 1)).ToArray();
        // Two rows, and the more there are, the narrower they stand. A single row stands taller.
        var columns = items.Length switch { <= 6 => 3, <= 8 => 4, <= 10 => 5, _ => 6 };
        var size = new Vector2((604 - ((columns - 1) * 8)) / columns, items.Length <= columns ? 262 : 198);
        cells = [.. items.Select(item => new ItemUpgradeBase(item, size, Choose))];
        CheckRecomend();
        var advised = Advised;
        var first = cells.FindIndex(cell => IsLesson ? cell.Item.IsUnlocked && cell != cells[index] : cell.Item == advised);
        if (cells.Count > 0) Choose(cells[first < 0 ? index : first]);
        return new Grid { Columns = columns, Gap = new Vector2(8), Children = { cells } };
    }

    private void Choose(ItemUpgradeBase chosen)
    {
        foreach (var cell in cells) cell.IsChosen = cell == chosen;
        Info.Show(chosen.Item);
    }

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
        if (IsClosing || (UIController.Instance.Newest == this && ShowNextDone())) return;
        foreach (var wait in Waits) cells.Find(cell => cell.Item.Id == wait.IDItem)?.UpdateTime(wait.Left);
        Info.UpdateStateTime();
    }

    private IEnumerable<DataTimeUpgrade> Waits => TimedUpgrades.All().Values.Where(wait => wait.IDRes == restaurant);

    private bool ShowNextDone()
    {
        // A tutorial must not lose what it points at.
        if (TutorialManage.IsRunning || Waits.FirstOrDefault(static wait => wait.Left == 0) is not { } done || !TimedUpgrades.Finish(done)) return false;
        ShowDone(done);
        return true;
    }

    private static int VideoCoins => ConnectDB.TableRewardIntertitialAds_?.UpgradeCoin ?? 0;

    private void WatchAds() => AllAdsController.Watch("Convert", "Reward_Convert", () =>
        BoxReward2020.Show([(REWARD_TYPE.Coins, Rewards.Grant(REWARD_TYPE.Coins, VideoCoins, new("Convert_Ads") { Item = $"Upgrade_Res{restaurant}", Detail = "" }))]));

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialUpgrade);
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialUpgradeDone);
        DataManager.GetDataWorld(1).UnlockState = 9;
        GameConstan.AddCoin("", "", "", 12450, refresh: true);
    }

    [State("food")]
    private static void Food() => Finish(KitchenItems.Of(1).Where(static item => item.Kind != ItemKind.Goods));

    [State("complete")]
    private static void Complete() => Finish(KitchenItems.Of(1));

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
        DataManager.GetDataRes(8).UnlockRes = "ok";
        Finish(KitchenItems.Of(8).Where(static item => item.Kind != ItemKind.Goods && item.Id < 6));
    }

    private static void Finish(IEnumerable<KitchenItem> items)
    {
        foreach (var item in items)
        {
            while (!item.IsComplete) item.Raise();
        }
    }
}
