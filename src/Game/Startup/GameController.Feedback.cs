using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>What a shift shows for its earnings: coins, dishes and likes pop up over the counter and fly to the goal, which then shows them.</summary>
public sealed partial class GameController
{
    private const float ShowAfter = 0.9f, FlyAfter = 0.6f, Flight = 0.3f, TipFalls = 1, TipStays = 2;

    /// <summary>Where the last tip was laid down.</summary>
    public Vector2 positionTips { get; private set; }

    // Behind the popups of the shift.
    private static Node? Canvas => Scenes.Current?.Find("Canvas");

    private void InitCoinTips(EventName name, object? data)
    {
        if (data is not (int amount, Vector2 place, bool isPosMachine) || Canvas is not { } canvas) return;
        GameSetting.Coins_Tip += amount;
        positionTips = place;
        var tip = new ItemCoinTipDW(amount);
        var node = Put(canvas, place, tip);
        // The very first one isn't swept into the apron yet: the chef has a word to say about it.
        if (MoreTutorialBase.IsKnown(TypeMoreTutorial.TutorialTips)) AudioManage.instance.PlayGetCoins();
        else AudioManage.instance.PlayClickCoin();
        tip.RunAnimCoinTips(amount < 2, isPosMachine);
        node.Add(new TutorialTarget(PosTarget.coinTips));
        node.Run(Stay());

        IEnumerator Stay()
        {
            yield return TipFalls;
            MoreTutorialBase.Begin(TypeMoreTutorial.TutorialTips);
            // Whoever is told about it sees afterwards how much it is.
            yield return Wait.Until(static () => !TutorialManage.IsRunning);
            yield return TipStays;
            // Tips count towards the goal where that is coins.
            if (GameSetting.GoalType == LEVEL_TYPE.COIN) EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, amount);
            node.Destroy();
        }
    }

    private void InitCoinPriceFood(EventName name, object? data)
    {
        if (data is not (int price, Vector2 place) || Canvas is not { } canvas) return;
        var label = new ItemCoinTipDW(price);
        PopUp(Put(canvas, place, label), label.imgCoin, price);
    }

    private void InitDishDW(EventName name, object? data)
    {
        if (data is not Vector2 place || Canvas is not { } canvas) return;
        var label = new ItemPlusDishDW();
        var node = Put(canvas, place, label);
        // It stays behind when the plate flies.
        label.txtNumDish.IsActive = false;
        node.After(ShowAfter, () => label.txtNumDish.IsActive = true);
        node.After(ShowAfter + FlyAfter, () => label.txtNumDish.IsActive = false);
        AudioManage.instance.PlayClickDish();
        PopUp(node, label.imgDish, 1);
    }

    private void InitLikeFly(EventName name, object? data)
    {
        if (data is not Picture like || Canvas is not { } canvas) return;
        var place = like.StagePosition;
        var copy = new Picture(like.Source, like.Width, like.Height) { Zoom = like.Zoom };
        canvas.Children.Insert(0, copy);
        copy.StagePosition = place;
        var (size, largest) = (like.Zoom, like.Zoom * 3.2f);
        // The first one of a shift would be blurred where it is largest.
        _ = Pictures.Prepare([like.Source], App.Stage.View.Scale * largest);
        copy.After(0.3f, () =>
        {
            copy.Y -= 15;
            copy.ScaleThrough((largest, 0.2f), (size * 2.5f, 0.2f), (size * 2.8f, 0.2f), (size, 0.2f));
        });
        copy.After(1.1f, () => Fly(copy, copy, 1));
    }

    private static Node Put(Node canvas, Vector2 place, Component label)
    {
        var node = new Node(label.GetType().Name);
        canvas.Children.Insert(0, node);
        node.StagePosition = place;
        node.Add(label);
        return node;
    }

    private static void PopUp(Node node, Node icon, int coins)
    {
        var size = icon.Zoom;
        icon.Zoom = 0;
        node.After(ShowAfter, () => icon.ScaleThrough((size * 1.15f, 0.1f), (size * 0.9f, 0.1f), (size * 1.05f, 0.1f), (size * 0.95f, 0.1f), (size, 0.1f)));
        node.After(ShowAfter + FlyAfter, () => Fly(node, icon, coins));
    }

    private static void Fly(Node node, Node icon, int coins)
    {
        if (TopBar.instance is not { } bar) return;
        var goal = bar.posEffect.StagePosition;
        EffectController.Instance.MoveEffectDotween(EffectName.EffectLineLight, icon.StagePosition, goal, Flight);
        EffectController.Instance.MoveEffectDotween(EffectName.EffectFollowLineV2, icon.StagePosition, goal, Flight);
        icon.MoveToStage(goal, Flight).Then(() =>
        {
            AudioManage.instance.PlayRunCoin();
            if (GameSetting.GoalType == LEVEL_TYPE.DISH) EffectController.Instance.RunEffectTransForm(goal, EffectName.EffectPointDishDW);
            EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, GameSetting.GoalType == LEVEL_TYPE.COIN ? coins : 1);
            node.Destroy();
        });
    }
}
