namespace Zestova.Game.WorldMap;

/// <summary>Hovers over the level that brings a new booster, or infinite lives, until the player has met them.</summary>
public sealed class BoosterMarker : Node
{
    private const int FirstInfiniteLives = 4;

    /// <summary>Over a level that stands higher the bubble would hide behind the map's buttons, and below are houses: there it stands beside.</summary>
    private const float Highest = 30;

    /// <param name="side">-1: on the left of the level, 1: on the right, 0: above it.</param>
    private BoosterMarker(string icon, string tutorial, int side) : base("BoosterMarker")
    {
        Position = side == 0 ? new Vector2(0, 86) : new Vector2(75 * side, 0);
        // There is less room on the road, up to the next level.
        if (side != 0) Zoom = 0.72f;
        var bubble = AddChild(new Picture("ui/bubble", 92, 84) { Rotation = -90 * side });
        bubble.Children.Add(new Picture(icon, 50, 50) { Y = 7, Rotation = -bubble.Rotation });
        Every(3, () =>
        {
            if (GameSetting.HasTutorial(tutorial)) Destroy();
            else bubble.Wobble();
        }, first: 2);
    }

    /// <summary>Marks the next level and those still ahead in the part of the map that can be seen.</summary>
    public static void Place(DragSelectLevel[] levels)
    {
        var newest = GameData.OnGetLevel();
        var boosters = BoosterLesson.All.Select(static lesson => (lesson.FirstLevel, lesson.Mark, $"ui/icons/boost_{lesson.Number}"));
        foreach (var (first, tutorial, icon) in boosters.Append((FirstInfiniteLives, PlayerPrefKey.TUTORIAL_HEART, "ui/icons/heart-infinite")))
        {
            var level = first - GameWorld.Now.LevelsBefore;
            if (level < newest || level > levels.Length || level >= GameSetting.GetKeyUnlock() || GameSetting.HasTutorial(tutorial)) continue;
            if (levels[level - 1].FindFirst<BoosterMarker>() is not null) continue;
            // Friends stand on the right of a level, and the cook on the left of the player's own.
            levels[level - 1].Children.Add(new BoosterMarker(icon, tutorial, side: levels[level - 1].Y <= Highest ? 0 : level == newest ? 1 : -1));
        }
    }
}
