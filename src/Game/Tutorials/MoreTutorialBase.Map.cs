using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>What waits on the map: the next level, gifts that lie beside one, and levels that are worth playing again.</summary>
public sealed partial class MoreTutorialBase
{
    private const int Boosters = 3, MinutesOfLives = 30;

    private IEnumerator TutorialLevel2()
    {
        yield return 1f;
        yield return Press(PosTarget.Level2, UIFocusTypeCT.Circle);
        yield return PressPlay();
    }

    /// <summary>The level screen is open, and its button begins the level.</summary>
    private IEnumerator PressPlay()
    {
        yield return Find(PosTarget.ButtonPlay);
        yield return 0.6f;
        yield return TapOn(PosTarget.ButtonPlay, hand: 1);
        Complete();
        Tap(PosTarget.ButtonPlay);
    }

    /// <summary>A booster for the level screen lies beside the level that brings it; there it is taken along at once.</summary>
    private IEnumerator TutorialBoot(int number, PosTarget level)
    {
        yield return TakeBoosters(number, level);
        Tap(level);
        yield return Find(PositionTarget.SlotOf(number));
        yield return 0.6f;
        yield return Press(PositionTarget.SlotOf(number), UIFocusTypeCT.Circle);
    }

    /// <summary>A booster for the middle of a shift.</summary>
    private IEnumerator TutoralClaimBootGPinMap(int number, PosTarget level)
    {
        yield return TakeBoosters(number, level);
        Tap(level);
    }

    /// <summary>Quick service is only announced: there is no gift with it.</summary>
    private IEnumerator TutorialBoot4()
    {
        yield return TapOn(PosTarget.LevelBoost4, UIFocusTypeCT.Bubble, hand: 1);
        Complete();
    }

    private IEnumerator TutorialInfinityHeart()
    {
        yield return TakeGift(PosTarget.Level4, "ui/icons/heart-infinite", TopBarMap.Instance?.imgHeart, static () =>
        {
            GameSetting.TypeItemOrvane = "Reward_level";
            GameConstan.AddInfinityHeart(MinutesOfLives);
        });
        EventDispatcher.Instance.Dispatch(EventName.FinishFlyHeart);
        yield return 0.4f;
        yield return TapAnywhere(PosTarget.TextTimeHeart, UIFocusTypeCT.Button);
        if (HasStore) StoreDoor.Open(TAB_IAP.BUNDLES);
        else ShowLevelScene();
    }

    /// <summary>The store, where the first cupcakes are free.</summary>
    private IEnumerator TutorialShop()
    {
        if (PositionTarget.Find(PosTarget.ButtonBoot) is null)
        {
            yield return 0.7f;
            yield return Press(PosTarget.ButtonShop, UIFocusTypeCT.Circle);
        }
        step = 1;
        yield return 1f;
        yield return Press(PosTarget.ButtonBoot);
        yield return 1f;
        yield return Press(PosTarget.ButtonBuyBoot);
        yield return 0.3f;
        yield return Press(PosTarget.ButtonTapGem);
        Complete();
    }

    /// <summary>The gate needs a key that was left behind.</summary>
    private IEnumerator TutorialReplay()
    {
        ManageLevel.Instance?.ScrollMap(NextJob.Find());
        yield return 1f;
        yield return TapOn(PosTarget.LevelReplay, UIFocusTypeCT.Circle, hand: 1);
        Complete();
        ShowLevelScene();
    }

    private static bool HasStore => UIController.Has(nameof(UIController.InitPopupShop));

    /// <summary>The map goes on by itself.</summary>
    private static void ShowLevelScene() => ManageLevel.Instance?.AutoShowLevelKey();

    private IEnumerator TakeBoosters(int number, PosTarget level) =>
        TakeGift(level, $"ui/icons/boost_{number}", ButtonMap.Instance?.Find("backpack") ?? TopBarMap.Instance?.imgCard, () =>
        {
            GameSetting.TypeItemOrvane = "Unlock_Boost";
            DataManager.m_DataCurrency.AddBooster(GameSetting.BoostOf(number), Boosters);
        });

    /// <summary>A gift hovers over a level. A tap takes it: it belongs to the player at once, and is then seen flying home.</summary>
    private IEnumerator TakeGift(PosTarget level, string picture, Node? home, Action take)
    {
        yield return Find(level);
        var button = (DragSelectLevel)PositionTarget.Find(level)!;
        ManageLevel.Instance?.ScrollMap(button.idLevel);
        yield return 1f;
        var gift = Node.AddChild(new Picture(picture, 84, 84));
        gift.StagePosition = button.StagePosition + new Vector2(0, 74);
        gift.PunchScale(new Vector2(1.3f), 0.5f);
        yield return TapOn(level, UIFocusTypeCT.Bubble, hand: 1);
        Complete();
        take();
        AudioManage.instance.PlayClickGem();
        yield return gift.ArcTo(home?.StagePosition ?? default, 0.5f);
        gift.Destroy();
        AudioManage.instance.PlayRunGem();
    }
}
