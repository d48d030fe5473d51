namespace Zestova.Game.WorldMap;

/// <summary>Hides what it sits on as long as none of its corners is on the screen: what nobody sees needs no moving figures.</summary>
public sealed class Background : Component
{
    private const float Pause = 0.1f;

    /// <summary>How many corners of a node are on the screen.</summary>
    public static int CountCornersVisibleFrom(Node rect)
    {
        var (middle, half, screen) = (rect.StagePosition, rect.Size / 2, App.Stage.Root.Size / 2);
        Vector2[] corners = [middle - half, middle + half, middle + new Vector2(half.X, -half.Y), middle + new Vector2(-half.X, half.Y)];
        return corners.Count(corner => MathF.Abs(corner.X) <= screen.X && MathF.Abs(corner.Y) <= screen.Y);
    }

    public static bool IsVisibleFrom(Node rect) => CountCornersVisibleFrom(rect) > 0;

    public static bool IsFullyVisibleFrom(Node rect) => CountCornersVisibleFrom(rect) == 4;

    protected override void Created() => Every(Pause, CheckInvi, first: 0);

    private void CheckInvi() => Node.IsActive = IsVisibleFrom(Node);
}
