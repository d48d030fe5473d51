namespace Zestova.Game.Kit;

/// <summary>The backpack of a popup that hides the map's: what is counted nowhere else on the screen flies into it. Until then it isn't seen.</summary>
public sealed class Backpack : Node
{
    public Backpack() : base("Backpack")
    {
        Position = new Vector2(540, -280);
        Zoom = 0;
        Children.Add(new Picture("map/button-backpack"));
    }

    /// <summary>One for a popup that stays: it goes again once these rewards have landed.</summary>
    public static Backpack Visit(IEnumerable<REWARD_TYPE> rewards)
    {
        var backpack = EffectController.Instance.ParentEffect.AddChild(new Backpack());
        backpack.Await(rewards);
        backpack.ScaleTo(0, 0.2f).Delay(1.2f).RealTime().Then(backpack.Destroy);
        return backpack;
    }

    /// <summary>Comes if one of these rewards has no other place.</summary>
    public void Await(IEnumerable<REWARD_TYPE> rewards)
    {
        if (rewards.Any(static kind => kind != REWARD_TYPE.Medal && ItemRewardPopup.GetPosEnd(kind) is null)) this.ScaleTo(1, 0.2f).Ease(Ease.OutBack).RealTime();
    }

    /// <summary>Something has landed in it.</summary>
    public void Catch() => this.ScaleThrough((1.22f, 0.07f), (1, 0.15f)).RealTime();
}
