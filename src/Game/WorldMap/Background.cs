namespace Zestova.Game.WorldMap;

/// <summary>Hides what it sits on as long as none of its corners is on the screen: what nobody sees needs no moving figures.</summary>
public sealed class Background : Component
{
    private const float Pause = 0.1f;

    /// <summary>How many corners of a node are on the screen.</summary>
    public static int CountCornersVisibleFrom(Node rect)
    {
        var (middle, half, screen) = (rect.StagePosition, rect.Size / 2, App.Stage.Root.Size / 2);
        return new[] { new Vector2(-1, -1), new Vector2(-1, 1), new Vector2(1, 1), new Vector2(1, -1) }
            .Count(corner => Vector2.Abs(middle + (half * corner)) is var at && at.X <= screen.X && at.Y <= screen.Y);
    }

    public static bool IsVisibleFrom(Node rect) => CountCornersVisibleFrom(rect) > 0;

    public static bool IsFullyVisibleFrom(Node rect) => CountCornersVisibleFrom(rect) == 4;

    protected override void Created() => Every(Pause, CheckInvi, first: 0);

    private void CheckInvi() => Node.IsActive = IsVisibleFrom(Node);
}
