namespace Zestova.Game.Upgrades;

/// <summary>An upgrade that was on its way has come: a box jumps open, and there is the item in its new look.</summary>
[Template("Prefab/ItemUpgradeDone")]
public sealed class ItemUpgradeDone : UIPopup, IItemUpgradeDone
{
    // Of the item and its box.
    private const float Middle = 46;

    private KitchenItem item = KitchenItems.Find(1, 1)!;
    private bool isShowLevelScreen;

    public void SetInfo(int id, int idRes, bool isLevelScreen)
    {
        if (idRes != 1) GameSetting.CheckLoadBundleRes(idRes);
        item = KitchenItems.Find(idRes, id) ?? item;
        isShowLevelScreen = isLevelScreen;
    }

    /// <summary>On the map the next one that has come follows.</summary>
    protected override void OnClose()
    {
        if (!isShowLevelScreen) Closed += static () => UIMapHandle.Instance?.CheckCompleteUpgrade();
        HidePopup();
    }

    protected override Node Build()
    {
        var animGift = new Figure("ui/icons/gift") { Y = Middle, Zoom = 1.77f };
        var imgItem = new Picture(item.Look) { Y = Middle, Components = { new TutorialTarget(PosTarget.ItemDelivery) } }.Within(230, 190);
        imgItem.Unbox(animGift, AudioManage.instance.PlayUpgrade);
        return new Panel(620, 516, Texts.Of("Upgrade/Done"))
        {
            Children =
            {
                new Rays { Y = Middle, Zoom = 0.62f }, imgItem, animGift,
                new Label(Texts.Of(item.Term), Looks.Body with { Size = 32 }, 500, 44) { Y = -84 },
                new TextButton(Texts.Of("OK"), "green", 240, 92, Close)
                {
                    Sound = AudioManage.Opening, Anchor = Spot.Bottom, Y = 96,
                    Components = { new TutorialTarget(PosTarget.BtnItemDelivered) },
                },
            },
        };
    }

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
