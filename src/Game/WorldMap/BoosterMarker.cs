namespace Zestova.Game.WorldMap;

/// <summary>Hovers over the level that brings a new booster, until the player has met it.</summary>
public sealed class BoosterMarker : Node
{
    private BoosterMarker(string icon) : base("BoosterMarker")
    {
        Y = 86;
        var bubble = AddChild(new Picture("ui/bubble", 92, 84));
        bubble.Children.Add(new Picture(icon, 50, 50) { Y = 7 });
        Every(3, () => bubble.PunchScale(new Vector2(0.87f, 1.13f), 0.9f), first: 2);
    }

    /// <summary>Marks the levels that are still ahead in the part of the map that can be seen.</summary>
    public static void Place(DragSelectLevel[] levels)
    {
        var newest = GameData.OnGetLevel(0);
        foreach (var number in (ReadOnlySpan<int>)[1, 3, 5, 6, 10, 11, 26])
        {
            var level = GameSetting.LevelUnlockBoost[number] - GameSetting.MaxlevelPass();
            if (level <= newest || level > levels.Length || level >= GameSetting.GetKeyUnlock() || GameSetting.HasTutorial($"{PlayerPrefKey.TUTORIAL_BOOST}{number}")) continue;
            if (levels[level - 1].FindFirst<BoosterMarker>() is null) levels[level - 1].Children.Add(new BoosterMarker($"ui/icons/boost_{number}"));
        }
    }
}
