namespace Zestova.Game.Data;

/// <summary>What the player has done today, counted for every daily task, drawn or not.</summary>
public static class Deeds
{
    // Tasks that ask for the same deed as another one.
    private static readonly Dictionary<int, Deed> twins = new()
    {
        [10] = Deed.WatchGiftVideo, [15] = Deed.ServeDish, [17] = Deed.WinCard, [25] = Deed.KeepGuestWaiting, [28] = Deed.WinLevel, [30] = Deed.BuildDecoration,
    };

    /// <summary>The player has done something.</summary>
    public static void Count(Deed deed, int number = 1)
    {
        AddScore((int)deed, number);
        foreach (var (task, asked) in twins)
        {
            if (asked == deed) AddScore(task, number);
        }
    }

    /// <summary>What a task asks for.</summary>
    internal static Deed Of(int task) => twins.GetValueOrDefault(task, (Deed)task);

    public static int GetScore(int task) => DataUtils.GetInt(PlayerPrefKey.SCORE_TASK + task);

    public static void AddScore(int task, int number) => DataUtils.SetInt(PlayerPrefKey.SCORE_TASK + task, GetScore(task) + number);
}
