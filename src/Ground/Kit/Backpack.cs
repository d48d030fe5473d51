namespace Zestova.Game.Kit;

/// <summary>
/// The backpack where the map's is hidden: what is counted nowhere else on the screen flies into it. It comes by itself for an <see cref="ItemRewardPopup"/>
/// that flies. Some popups have their own.
/// </summary>
public sealed class Backpack : Node
{
    // How many are on their way here.
    private int awaited;

    public Backpack() : base("Backpack")
    {
        Position = new Vector2(540, -280);
        Zoom = 0;
        Children.Add(new Picture("map/button-backpack"));
    }

    /// <summary>It comes, or stays, for something that sets out now, and goes once that has landed.</summary>
    internal static Backpack Call()
    {
        var scene = EffectController.Instance.ParentEffect;
        var backpack = scene.Children.OfType<Backpack>().FirstOrDefault() ?? scene.AddChild(new Backpack());
        backpack.awaited++;
        backpack.StopMotion();
        backpack.ScaleTo(1, 0.2f).Ease(Ease.OutBack).RealTime();
        backpack.Leave(0.8f);
        // A window that closes at once brings the map's own back. What is on its way still lands here.
        backpack.Follow(() => backpack.awaited == 0 && ItemRewardPopup.GetPosEnd(REWARD_TYPE.Cupcake) is not null, isBack =>
        {
            if (isBack) backpack.Leave();
        });
        return backpack;
    }

    /// <summary>A popup's own comes if one of these rewards has no other place.</summary>
    public void Await(IEnumerable<REWARD_TYPE> rewards)
    {
        if (rewards.Any(static kind => kind != REWARD_TYPE.Medal && ItemRewardPopup.GetPosEnd(kind) is null))
        {
            this.ScaleTo(1, 0.2f).Ease(Ease.OutBack).RealTime();
        }
    }

    /// <summary>Something has landed in it.</summary>
    public void Catch()
    {
        awaited--;
        this.ScaleThrough((1.22f, 0.07f), (1, 0.15f)).RealTime();
    }

    private void Leave(float wait = 0) => this.ScaleTo(0, 0.2f).Delay(wait).RealTime().Then(Destroy);
}
