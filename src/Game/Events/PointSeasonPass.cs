namespace Zestova.Game.Events;

/// <summary>Season points, and how far they lead on the season pass.</summary>
public static class PointSeasonPass
{
    /// <summary>The points of an ordinary level.</summary>
    public const int PointGoc = 2;

    /// <summary>Points have reached a new level of the pass, and the pass has not shown it yet.</summary>
    public static bool isUnlockNextLevel;

    public static int Point
    {
        get => DataManager.GetDataModel().dataSeasonPass.SSP_POINT;
        set => DataManager.GetDataModel().dataSeasonPass.SSP_POINT = value;
    }

    /// <summary>The highest level of the pass that the points reach; everybody begins at level 0.</summary>
    public static int GetCurrentLevel()
    {
        var level = 0;
        var rest = Point;
        while (ConnectDB.SeasonPassData.TryGetValue(level + 1, out var next) && rest >= next.Point)
        {
            rest -= next.Point;
            level++;
        }
        return level;
    }
}
