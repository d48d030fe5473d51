namespace Zestova.Game.Kit;

/// <summary>A reward's cell whose picture can fly to the place where that reward is counted. The reward itself was paid before.</summary>
public sealed class ItemRewardPopup : RewardCell
{
    private const float FlightTime = 0.35f, Behind = 0.1f, Queue = 0.04f;

    private readonly bool isOfAnotherWorld;

    public ItemRewardPopup(REWARD_TYPE type, int value, float size = 150) : base(type, value, size) => (Type_, Value) = (type, value);

    /// <summary>Coins of another world look like those there, and fly nowhere.</summary>
    public ItemRewardPopup(Prize prize, float size = 150) : this(prize.Kind, prize.Amount, size)
    {
        isOfAnotherWorld = prize.IsOfAnotherWorld;
        if (prize is { Kind: REWARD_TYPE.Coins, World: { } world }) Face.Source = CoinPicture.In(world);
    }

    public REWARD_TYPE Type_ { get; }

    public int Value { get; }

    /// <summary>Where a reward is counted, or null. The counter may be out of sight, unless the popup asks for it (<see cref="UIPopup.Above"/>).</summary>
    public static Node? GetPosEnd(REWARD_TYPE type)
    {
        var mini = MiniTopbar.Instance is { show: true } bar ? bar : null;
        return type switch
        {
            REWARD_TYPE.HeartIntiny or REWARD_TYPE.Heart => mini?.imgHeart,
            REWARD_TYPE.Coins => mini?.imgCoin,
            REWARD_TYPE.Gems => mini?.imgGem,
            _ => null,
        } ?? IMapBar.Current?.PlaceOf(type);
    }

    /// <summary>
    /// Empties the cell: its picture flies to its place, where the bars count up, or into a backpack that comes for it.
    /// Coins of another world only fade.
    /// </summary>
    /// <param name="elsewhere">A backpack of the popup's own.</param>
    /// <param name="after">How many leave before it: they follow each other.</param>
    public void Fly(Node? elsewhere = null, int after = 0)
    {
        this.FadeTo(0, 0.2f).RealTime();
        if (!isOfAnotherWorld) FlyCopy(Face, Type_, null, elsewhere, after * Queue);
    }

    /// <summary>The same, while the cell goes on showing what it was.</summary>
    public void FlyCopy(Action? landed = null)
    {
        if (isOfAnotherWorld) landed?.Invoke();
        else FlyCopy(Face, Type_, landed);
    }

    /// <summary>The same from any other picture of a reward.</summary>
    /// <param name="echoes">How many paler pictures of it fly behind it.</param>
    public static void FlyCopy(Picture face, REWARD_TYPE kind, Action? landed = null, Node? elsewhere = null, float delay = 0, int echoes = 0)
    {
        if (kind == REWARD_TYPE.Coins) AudioManage.instance.PlayClickCoin();
        else AudioManage.instance.PlayClickGem();
        var target = GetPosEnd(kind) ?? elsewhere ?? Backpack.Call();
        for (var i = echoes; i > 0; i--) Launch(face, target, delay + (Behind * i), 1 - (0.25f * i));
        var streak = EffectController.Instance.ParentEffect.AddChild(EffectDatas.Streak(kind));
        streak.Position = face.StagePosition;
        streak.ArcTo(target.StagePosition, FlightTime).Delay(delay).RealTime().Then(streak.Stop);
        OnItsWay.SetOut(face, Launch(face, target, delay, landed: () =>
        {
            if (kind == REWARD_TYPE.Coins) AudioManage.instance.PlayRunCoin();
            else AudioManage.instance.PlayRunGem();
            (target as Backpack)?.Catch();
            // What has no counter of its own hops by itself.
            if (kind == REWARD_TYPE.Medal)
            {
                target.PunchScale(new Vector2(1.25f)).RealTime();
                EffectController.Instance.RunEffect(target, EffectName.EffectStar);
            }
            Land(kind);
            landed?.Invoke();
        }));
    }

    private static Picture Launch(Picture face, Node target, float delay, float opacity = 1, Action? landed = null)
    {
        var flying = EffectController.Instance.ParentEffect.AddChild(new Picture(face.Source, face.Width, face.Height)
        {
            Position = face.StagePosition,
            Opacity = opacity,
        });
        flying.Add(new CoinGemEffect()).MoveWithSpeed(
            FlightTime, target, () =>
            {
                flying.Destroy();
                landed?.Invoke();
            }, delay);
        return flying;
    }

    private static void Land(REWARD_TYPE kind)
    {
        EventName? heard = kind switch
        {
            REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => EventName.PlusHeart,
            REWARD_TYPE.Coins => EventName.AnimCoinTopbar,
            REWARD_TYPE.Gems => EventName.AnimGemTopbar,
            _ => null,
        };
        if (heard is { } name) EventDispatcher.Instance.Dispatch(name);
        EventDispatcher.Instance.Dispatch(EventName.UpdateQuatinyBoost);
    }
}
