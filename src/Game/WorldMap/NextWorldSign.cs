namespace Zestova.Game.WorldMap;

/// <summary>
/// The sign at the end of the road. It tells how many keys the world still asks for, and what it gives for all of them; then it leads to
/// the next one. Behind the second world there is none yet: its sign goes with the reward.
/// </summary>
public sealed class NextWorldSign : Button
{
    private readonly Pointer hand = new() { Position = new Vector2(20, 0) };

    public NextWorldSign(int world) : base(static () => EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld))
    {
        var sign = new Picture("map/sign-next");
        Size = sign.Size;
        Sound = AudioManage.Opening;
        Children.Add([sign, hand]);
        var hasNext = GameWorld.Of(world)!.HasNext;
        // A reward waits, or a world that nobody has seen yet.
        Follow(
            () => Gates.IsWorldDone(world) || (hasNext && Gates.IsComplete(world) && GameData.OnGetLevel(world + 1) == 0),
            isCalling => hand.IsActive = isCalling);
        Follow(
            () => hasNext || DataManager.GetDataWorld(world).RewardWorld == 0,
            isStanding => IsActive = isStanding);
    }
}
