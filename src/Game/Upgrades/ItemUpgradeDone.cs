namespace Zestova.Game.Upgrades;

/// <summary>Upgrades that were on their way have come: boxes jump open, and there are the items in their new looks.</summary>
[Template("Prefab/ItemUpgradeDone")]
public sealed class ItemUpgradeDone : UIPopup, IItemUpgradeDone
{
    // So many come with one van.
    private const int Most = 4;

    private readonly List<KitchenItem> items = [];
    private bool isShowLevelScreen;

    public void SetInfo(int id, int idRes, bool isLevelScreen)
    {
        isShowLevelScreen = isLevelScreen;
        Add(id, idRes);
    }

    /// <summary>On the map the next ones that have come follow.</summary>
    public override void Close()
    {
        if (IsClosing) return;
        if (!isShowLevelScreen) Closed += static () => UIMapHandle.Instance?.CheckCompleteUpgrade();
        HidePopup();
    }

    protected override Node Build()
    {
        if (items.Count == 0) Add(1, 1);
        while (items.Count < Most && TimedUpgrades.Done(GameSetting.IDWorldMap) is { } more && TimedUpgrades.Finish(more)) Add(more.IDItem, more.IDRes);
        var isAlone = items.Count == 1;
        var size = isAlone ? new Vector2(500, 190) : new Vector2(190, 130);
        var things = new Row { Gap = 10, Y = isAlone ? -2 : 0, Children = { items.Select((item, i) => Make(item, size, i == 0)) } };
        return new Panel(items.Count > 2 ? 900 : 620, 556, Texts.Of("Upgrade/Done"))
        {
            Children =
            {
                new Rays { Y = 30, Zoom = 0.7f }, things,
                new Label(Texts.Of("Upgrade/DoneContent"), Looks.Body, 520, 36) { Y = 168 },
                new TextButton(Texts.Of("OK"), "green", 240, 92, Close) { Sound = AudioManage.Opening, Anchor = Spot.Bottom, Y = 96, Components = { new TutorialTarget(PosTarget.BtnItemDelivered) } },
            },
        };
    }

    private static Node Make(KitchenItem item, Vector2 size, bool isFirst)
    {
        var box = new Figure("ui/icons/gift") { Y = 32, Zoom = size.Y * 0.0093f };
        var look = new Picture(item.Look) { Y = 32 }.Within(MathF.Min(230, size.X), size.Y);
        if (isFirst) look.Add(new TutorialTarget(PosTarget.ItemDelivery));
        look.Unbox(box, isFirst ? AudioManage.instance.PlayUpgrade : static () => { });
        var name = new Label(Texts.Of(item.Term), Looks.Body with { Size = size.X > 200 ? 32 : 22 }, size.X, size.X > 200 ? 44 : 56) { Y = size.X > 200 ? -98 : -76 };
        return new Node("Delivered") { Size = size, Children = { look, box, name } };
    }

    private void Add(int id, int restaurant)
    {
        if (restaurant != 1) GameSetting.CheckLoadBundleRes(restaurant);
        if (KitchenItems.Find(restaurant, id) is { } item) items.Add(item);
    }

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;

    [State("four at once")]
    private static void Four()
    {
        GameSetting.IDWorldMap = 1;
        for (var item = 2; item <= 4; item++) TimedUpgrades.Start(KitchenItems.Find(1, item)!, new TableUpgrade());
    }
}
