namespace Zestova.Game.Events;

/// <summary>What a shift brings for season, festival and tournament, and what it costs there when it is lost.</summary>
internal static class EventPoints
{
    /// <summary>A shift begins: its win pays in the same step as all else that it brings. Season and festival pay also when they end meanwhile.</summary>
    public static void Begin(Component shift)
    {
        Season.BeginShift();
        var isFestival = Festival.Counts;
        shift.Listen(EventName.WinLevel, (_, result) => Win((WinResult)result!, isFestival));
    }

    /// <summary>What goes if the running shift is lost or left: both warnings show this.</summary>
    public static IEnumerable<Stake> AtStake => new Stake[]
    {
        new(PointSeasonPass.Icon, "SSP/Points", Season.AtStake),
        new("map/button-tournament", "FoodTournament/Title", Tournament.AtStake),
        new("map/button-festival", Festival.Title, Festival.AtStake) { Warning = nameof(UIController.InitDontGiveUpFF) },
    }.Where(static stake => stake.Points > 0);

    /// <summary>The shift is lost, and with it what was at stake.</summary>
    /// <param name="isLeft">The player has left for the map.</param>
    public static void Lose(bool isLeft)
    {
        Season.LoseShift(isLeft);
        Festival.FallBack();
        // Only a won shift pays these, and its bar stays in sight behind the result.
        if (!isLeft) GameSetting.ScorePlus = 0;
    }

    private static void Win(WinResult result, bool isFestival)
    {
        result.More.Add((PointSeasonPass.Icon, Season.WinShift()));
        Tournament.WinShift();
        if (isFestival && Festival.AddScore()) UIController.Instance.InitFoodFestNotice();
    }
}

/// <summary>Points that go with a shift.</summary>
/// <param name="Name">The event's name, as a term.</param>
internal sealed record Stake(string Icon, string Name, int Points)
{
    /// <summary>What opens before they are given up, where nothing else is at stake.</summary>
    public string Warning { get; init; } = nameof(UIController.InitDontGiveUp);
}
