namespace Zestova.Game.WorldMap;

public sealed partial class LevelScreen
{
    /// <summary>Shows the season points that a win brings, while a season runs and the level still brings some.</summary>
    private static void AddSeasonTag(Panel panel)
    {
        if (!UIController.Has(nameof(UIController.InitSSP)) || Season.Points() is not { } points) return;
        panel.Children.Add(new Row { Position = new Vector2(-272, 216), Gap = 4, Children = { new Picture(PointSeasonPass.Icon, 50, 50), new Label($"+{points}", Looks.Number) } });
    }
}
