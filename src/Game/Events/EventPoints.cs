namespace Zestova.Game.Events;

/// <summary>What a shift brings for season, festival and tournament.</summary>
internal static class EventPoints
{
    /// <summary>A shift begins: its win pays, in the same step as everything else that it brings.</summary>
    public static void Begin(Component shift)
    {
        Season.BeginShift();
        shift.Listen(EventName.WinLevel, static (_, result) => Win((WinResult)result!));
    }

    private static void Win(WinResult result)
    {
        result.More.Add((PointSeasonPass.Icon, Season.WinShift()));
        Tournament.WinShift();
        if (Festival.AddScore()) UIController.Instance.InitFoodFestNotice();
    }
}
