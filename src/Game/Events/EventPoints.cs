namespace Zestova.Game.Events;

/// <summary>What a shift brings for season, festival and tournament.</summary>
internal static class EventPoints
{
    /// <summary>A shift begins: its win pays, in the same step as everything else that it brings. Season and festival pay also when they end meanwhile.</summary>
    public static void Begin(Component shift)
    {
        Season.BeginShift();
        var isFestival = Festival.Counts;
        shift.Listen(EventName.WinLevel, (_, result) => Win((WinResult)result!, isFestival));
    }

    private static void Win(WinResult result, bool isFestival)
    {
        result.More.Add((PointSeasonPass.Icon, Season.WinShift()));
        Tournament.WinShift();
        if (isFestival && Festival.AddScore()) UIController.Instance.InitFoodFestNotice();
    }
}
