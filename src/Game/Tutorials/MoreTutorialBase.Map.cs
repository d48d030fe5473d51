using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>What waits on the map: the next level, gifts that lie beside one, and levels that are worth playing again.</summary>
public sealed partial class MoreTutorialBase
{
    private const int MinutesOfLives = 30;

    /// <summary>What a tutorial has to give; nothing for most.</summary>
    public static Prize GiftOf(TypeMoreTutorial type) =>
        type == TypeMoreTutorial.TutorialInfinityHeart ? (REWARD_TYPE.HeartIntiny, MinutesOfLives) : BoosterLesson.Of(type)?.Gift ?? default;

    /// <summary>Gives a tutorial's gift to somebody who had no time for the explanation. Nothing if he has it already.</summary>
    public static IReadOnlyList<Prize> GiveWithoutWords(TypeMoreTutorial type)
    {
        if (GiftOf(type) is not { Amount: > 0 } gift || ScriptOf(type) is not { } script || GameSetting.HasTutorial(script.Key)) return [];
        GameSetting.SetTutorial(script.Key, 1);
        return Rewards.Grant([gift], "Unlock_Boost");
    }

    private IEnumerator TutorialLevel2()
    {
        ManageLevel.Instance?.ScrollMap(2);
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

    /// <summary>A booster lies beside the level that brings it.</summary>
    private IEnumerator TutoralClaimBootGPinMap(PosTarget level)
    {
        yield return TakeGift(level, Backpack, "Unlock_Boost");
        Tap(level);
    }

    /// <summary>One for the level screen is taken along at once.</summary>
    private IEnumerator TutorialBoot(BoosterLesson lesson)
    {
        yield return TutoralClaimBootGPinMap(lesson.Target);
        var slot = BoosterRow.TargetOf(lesson.Number);
        // Without a life the tap has brought the offer of one, and that can be used at once.
        if (slot == PosTarget.NONE || !GameSetting.HasLife) yield break;
        yield return Find(slot);
        yield return 0.6f;
        yield return Press(slot, UIFocusTypeCT.Circle);
    }

    /// <summary>Announces quick service, without a gift. Nothing in the game begins it.</summary>
    private IEnumerator TutorialBoot4()
    {
        yield return TapOn(PosTarget.LevelBoost4, UIFocusTypeCT.Bubble, hand: 1);
        Complete();
    }

    private IEnumerator TutorialInfinityHeart()
    {
        yield return TakeGift(PosTarget.Level4, TopBarMap.Instance?.imgHeart, "Reward_level");
        EventDispatcher.Instance.Dispatch(EventName.FinishFlyHeart);
        yield return 0.4f;
        yield return TapAnywhere(PosTarget.TextTimeHeart, UIFocusTypeCT.Button);
        StoreDoor.Open(TAB_IAP.BUNDLES);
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

    /// <summary>A new world has coins of its own. For a while the old ones still buy something.</summary>
    private IEnumerator TutorialNewCoin()
    {
        yield return 1f;
        Complete();
        yield return TapAnywhere(PosTarget.imgCoinTopbar, UIFocusTypeCT.Button);
        if (PositionTarget.Find(PosTarget.btnExchangeCoin) is null) yield break;
        yield return Press(PosTarget.btnExchangeCoin, UIFocusTypeCT.Circle);
    }

    /// <summary>The map goes on by itself.</summary>
    private static void ShowLevelScene() => ManageLevel.Instance?.AutoShowLevelKey();

    private static Node? Backpack => TopBarMap.Instance?.PlaceOf(REWARD_TYPE.Cupcake);

    /// <summary>A gift hovers over a level. A tap on either takes it: it belongs to the player at once, and is then seen flying home.</summary>
    /// <param name="source">Where it comes from, for the log.</param>
    private IEnumerator TakeGift(PosTarget level, Node? home, string source)
    {
        yield return Find(level);
        var button = (DragSelectLevel)PositionTarget.Find(level)!;
        ManageLevel.Instance?.ScrollMap(button.idLevel);
        yield return 1f;
        // What has announced it opens.
        button.FindFirst<BoosterMarker>()?.Destroy();
        var gift = Node.AddChild(new Button(RewardCell.Icon(GiftOf(type).Kind), width: 68, height: 68) { Sound = "" });
        gift.StagePosition = button.StagePosition + new Vector2(0, 91);
        gift.PunchScale(new Vector2(1.3f), 0.5f);
        yield return Ask(tapped => Show(level, UIFocusTypeCT.Bubble, hand: 1, lit: gift.Tapped = tapped));
        gift.Tapped = null;
        step++;
        Complete();
        OnItsWay.Add(gift, Rewards.Grant([GiftOf(type)], source));
        AudioManage.instance.PlayClickGem();
        yield return gift.ArcTo(home?.StagePosition ?? default, 0.5f);
        gift.Destroy();
        AudioManage.instance.PlayRunGem();
    }
}
