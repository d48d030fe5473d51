namespace Zestova.Game.WorldMap;

public sealed partial class LevelScreen
{
    /// <summary>Shows the season points that a win brings, while a season runs and the level still brings some.</summary>
    private static void AddSeasonTag(Panel panel)
    {
        if (!UIController.Has(nameof(UIController.InitSSP)) || Season.Points() is not { } points) return;
        // In the corner, where no star is.
        panel.Children.Add(new Picture(PointSeasonPass.Icon, 68, 68) { Anchor = Spot.TopLeft, Position = new Vector2(26, -22), Children = { new Label($"+{points}", Looks.Number) { Position = new Vector2(20, -24) } } });
    }
}
