using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>Better pans: from the level screen to two upgrades; and an upgrade that is still on its way.</summary>
public sealed partial class MoreTutorialBase
{
    private IEnumerator TutorialUpgrade()
    {
        // Quick hands have opened the upgrades above the level screen already.
        if (UIPopup.InFront is LevelScreen level)
        {
            yield return 0.5f;
            yield return Press(PosTarget.ButtonUpgradeLS);
            level.HidePopup();
        }
        step = 1;
        yield return Find(PosTarget.ItemUpgrade);
        // They come out of their boxes.
        yield return 2.5f;
        yield return Press(PosTarget.ItemUpgrade, UIFocusTypeCT.Bubble);
        yield return 0.5f;
        yield return Press(PosTarget.ClickUpgrade);
        // Whoever has upgraded something once knows how.
        Complete();
        yield return 1.2f;
        yield return Press(PosTarget.ItemUpgrade, UIFocusTypeCT.Bubble);
        yield return 0.5f;
        yield return Press(PosTarget.ClickUpgrade);
        yield return 1.2f;
        yield return Press(PosTarget.tabCarrot, UIFocusTypeCT.Circle);
        // The first food comes out of its boxes, too.
        yield return 3f;
        yield return PressOrLeave(PosTarget.ButtonCloseUpgrade, UIFocusTypeCT.Circle);
    }

    private IEnumerator TutorialUpgradeDone()
    {
        yield return 0.5f;
        yield return TapOn(PosTarget.ImgOto, hand: 1, most: 3);
        Complete();
        yield return 1f;
        if (InfoUpgrade.Instance is not { } board || GameConstan.GetGem() < board.gemSpeed) yield break;
        // They are the player's own: he may keep them.
        yield return PressOrLeave(PosTarget.BtnGetNow);
        step++;
        yield return 1f;
        // The new thing itself is seen, too.
        if (PositionTarget.Find(PosTarget.BtnItemDelivered) is null) yield break;
        yield return Ask(tapped =>
            Show(PosTarget.BtnItemDelivered, UIFocusTypeCT.TwoCircle, hand: 0, lit: tapped).SetCircle2(Vector2.One, PosTarget.ItemDelivery));
        Tap(PosTarget.BtnItemDelivered);
    }
}
