namespace Zestova.Game.Effects;

/// <summary>A butterfly that has lost its way into the room: after half a minute it crosses it, once.</summary>
public sealed class ButterflyEffect : Component
{
    private const float Waits = 30, Flight = 15, Size = 0.6f;

    // From beyond one edge of the widest window to beyond the other.
    private static readonly Vector2[] way = [new(-820, 150), new(-430, 236), new(-200, 168), new(30, 240), new(260, 176), new(470, 246), new(820, 190)];

    protected override void Started() => After(Waits, () =>
    {
        var butterfly = Node.AddChild(new Figure("life/butterfly", "fly") { Position = way[0], Zoom = Size });
        butterfly.FollowTo(way[1..], Flight).Then(butterfly.Destroy);
    });
}
