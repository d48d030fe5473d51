namespace Zestova.Game.WorldMap;

/// <summary>
/// The sign at the end of the road. It tells what the next world asks for, and leads there once all keys are won. What comes after the
/// second world is still being painted: that one hangs from a balloon and drifts about.
/// </summary>
public sealed class NextWorldSign : Button
{
    // Whoever is far from the end of the second world doesn't see yet that there is one.
    private const int KeysToSee = 90;

    private readonly int world;
    private readonly Pointer hand = new() { Position = new Vector2(20, 0) };

    public NextWorldSign(int world) : base(static () => EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld))
    {
        this.world = world;
        Node sign = world == 1 ? new Picture("map/sign-next") : new Figure("life/sign-soon", "sway") { Zoom = 0.8f };
        Size = sign.Size * sign.Zoom;
        IsActive = world == 1 || DataManager.GetWorldMapKeys(world) >= KeysToSee;
        Children.Add([sign, hand]);
        if (world > 1) Components.Add(new AnimFly { Reach = 0.2f });
        // A reward waits, or a world that nobody has seen yet.
        Follow(() => Gates.IsWorldDone(world) || (world == 1 && Gates.IsComplete(1) && GameData.OnGetLevel(2) == 0), isCalling => hand.IsActive = isCalling);
    }

    protected override void OnShown() => Get<AnimFly>()?.SetPosRanDom();
}
