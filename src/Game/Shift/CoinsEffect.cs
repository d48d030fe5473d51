namespace Zestova.Game.Shift;

/// <summary>A coin on the counter, which only testers can lay there. Whoever taps it has it, and a star carries it to the goal.</summary>
public sealed class CoinsEffect : Button
{
    private const float Flight = 0.8f;

    private readonly int bonus;

    public CoinsEffect(int bonus) : base(CoinPicture.Goal)
    {
        this.bonus = bonus;
        Tapped = DestroyCoins;
    }

    /// <summary>Lays one on the counter of the running shift.</summary>
    public static void Drop() => GameManage.Instance?.Node.Children.Add(new CoinsEffect(10) { Y = -100 });

    /// <summary>Takes it. Where dishes are counted it is worth nothing.</summary>
    public void DestroyCoins()
    {
        if (!IsActive || TopBar.instance is not { } bar) return;
        IsActive = false;
        if (GameSetting.GoalType != LEVEL_TYPE.DISH) GameSetting.Current_Coins += bonus;
        var (from, to) = (StagePosition, bar.posEffect.StagePosition);
        var star = EffectController.Instance.ParentEffect.AddChild(new Picture("ui/icons/star", 48, 48) { Position = from });
        // It swings out to the other side first.
        star.FollowTo([new Vector2(from.X + (to.X > from.X ? -166 : 144), float.Lerp(from.Y, to.Y, 0.3f)), to], Flight).Then(() =>
        {
            star.Destroy();
            EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, bonus);
        });
    }
}

/// <summary>Likes without a served dish: for testers, who want to see them fly.</summary>
public static class ManageLike
{
    /// <summary>Lets one fly from a place at the bar, where likes are the goal.</summary>
    public static void ShowLikeEffect(int IndexLine)
    {
        if (GameSetting.GoalType != LEVEL_TYPE.LIKE || GameManage.Instance?.lstBar[IndexLine].ObjCustomerCurrent is not { } guest) return;
        EventDispatcher.Instance.Dispatch(EventName.FlyLikeGameplay, guest.StatusObj.TimeLest.imgLike2);
    }
}
