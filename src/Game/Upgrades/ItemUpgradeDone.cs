namespace Zestova.Game.Upgrades;

/// <summary>An upgrade that was on its way has come: a box jumps open, and there is the item in its new look.</summary>
[Template("Prefab/ItemUpgradeDone")]
public sealed class ItemUpgradeDone : UIPopup, IItemUpgradeDone
{
    private KitchenItem item = KitchenItems.Find(1, 1)!;
    private bool isShowLevelScreen;
    private Picture animGift = null!, imgItem = null!;

    public void SetInfo(int id, int idRes, bool isLevelScreen)
    {
        if (idRes != 1) GameSetting.CheckLoadBundleRes(idRes);
        item = KitchenItems.Find(idRes, id) ?? item;
        isShowLevelScreen = isLevelScreen;
    }

    /// <summary>On the map the next one that has come follows.</summary>
    public override void Close()
    {
        if (IsClosing) return;
        if (!isShowLevelScreen) Closed += static () => UIMapHandle.Instance?.CheckCompleteUpgrade();
        HidePopup();
    }

    protected override Node Build()
    {
        animGift = new Picture("ui/icons/gift", 170, 170) { Y = 30 };
        imgItem = new Picture(item.Look) { Y = 30, Zoom = 0, Components = { new TutorialTarget(PosTarget.ItemDelivery) } }.Within(230, 190);
        return new Panel(620, 556, Texts.Of("Upgrade/Done"))
        {
            Children =
            {
                new Rays { Y = 30, Zoom = 0.7f }, animGift, imgItem,
                new Label(Texts.Of("Upgrade/DoneContent"), Looks.Body, 520, 36) { Y = 168 },
                new Label(Texts.Of(item.Term), Looks.Body with { Size = 32 }, 500, 44) { Y = -100 },
                new TextButton(Texts.Of("OK"), "green", 240, 92, Close) { Anchor = Spot.Bottom, Y = 96, Components = { new TutorialTarget(PosTarget.BtnItemDelivered) } },
            },
        };
    }

    protected override void Opened() => animGift.PunchScale(new Vector2(1.15f, 0.85f), 1).RealTime().Then(() =>
    {
        AudioManage.instance.PlayUpgrade();
        animGift.ScaleTo(0, 0.15f).RealTime();
        imgItem.ScaleTo(1, 0.35f).Ease(Ease.OutBack).RealTime();
        EffectController.Instance.RunEffect(imgItem, EffectName.EffectDefaul);
    });

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
