namespace Zestova.Game.WorldMap;

public sealed partial class LevelScreen
{
    /// <summary>Shows the season points that a win brings, while a season runs and the level still brings some.</summary>
    private static void AddSeasonTag(Panel panel)
    {
        if (Season.Points() is not { } points) return;
        // In the corner, where no star is.
        var tag = panel.AddChild(new Picture("ui/chip", 108, 46)
        {
            Anchor = Spot.TopLeft, Position = new Vector2(38, -14),
            Children = { new Picture(PointSeasonPass.Icon, 64, 64) { X = -36 }, new Label($"+{points}", Looks.Number with { Size = 27 }) { X = 22 } },
        });
        panel.Follow(static () => Season.HasEnded, hasEnded => tag.IsActive = !hasEnded);
    }
}
