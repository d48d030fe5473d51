namespace Zestova.Game.Events;

/// <summary>The rules of the season pass: when it runs, what a level brings, and what is paid when it has ended. Points and steps are in <see cref="PointSeasonPass"/>.</summary>
public static class Season
{
    /// <summary>Levels bring points for so long.</summary>
    private const int Days = 30;

    private static DataSeasonPass Pass => DataManager.GetDataModel().dataSeasonPass;

    private static DateTime? Start => GameSetting.TryParseExactFormat(Pass.SSP_TIME_START, out var start) ? start : null;

    /// <summary>What the countdown shows: it ends after a calendar month, which may be a day before or after the season does.</summary>
    public static TimeSpan Left => Start is { } start && start.AddMonths(1) > App.Clock.UtcNow ? start.AddMonths(1) - App.Clock.UtcNow : TimeSpan.Zero;

    public static bool HasEnded => Start is { } start && start.AddDays(Days) <= App.Clock.UtcNow;

    /// <summary>The marks of a level: how often it was played, won and lost for the pass. Use them at once; the next call is about another one.</summary>
    /// <param name="stage">The star that was played for, 4 for an extra level.</param>
    public static DataSeasonPass OfLevel(int world, int level, int stage) => About($"{world}_{level}{stage}");

    /// <summary>The marks of a step of the pass: what was taken there.</summary>
    public static DataSeasonPass OfStep(int step) => About($"_{step}");

    /// <summary>The points that the chosen level brings now; null where none are shown at all.</summary>
    public static int? Points()
    {
        if (HasEnded || GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SSP) return null;
        var marks = OfLevel(GameSetting.IDWorldMap, GameSetting.Num_Levels, GameSetting.Tier_Level);
        var (isPlayed, isPlayedTwice, isLost) = (marks.SSP_FIRST_PLAY_LEVEL == "OK", marks.SSP_SECOND_PLAYER_LEVEL == "OK", marks.SSP_LOSE_FIRST == "OK");
        if (isPlayed && isPlayedTwice) return null;
        var more = GameSetting.isSuperHard ? 3 : GameSetting.isHardLevel ? 2 : 0;
        if (isPlayed) return PointSeasonPass.PointGoc - 1 + more;
        return isLost ? 0 : PointSeasonPass.PointGoc + more;
    }

    /// <summary>A level was played and not won. Only the first two plays count.</summary>
    public static void CountLoss(int world, int level, int stage)
    {
        var marks = OfLevel(world, level, stage);
        if (marks is { SSP_FIRST_PLAY_LEVEL: "OK", SSP_WIN_FIRST: not "OK", SSP_LOSE_FIRST: not "OK" }) marks.SSP_LOSE_FIRST = "OK";
        if (marks is { SSP_SECOND_PLAYER_LEVEL: "OK", SSP_WIN_SECOND: not "OK", SSP_LOSE_SECOND: not "OK" }) marks.SSP_LOSE_SECOND = "OK";
    }

    /// <summary>Pays what the player reached in a season that has ended, but never took.</summary>
    public static void PayForgotten()
    {
        if (Pass.SSP_TIME_START.Length == 0 || Pass.SSP_CLAIMED_OUTTIME == "OK" || (Start is not null && !HasEnded)) return;
        var isBought = Pass.SSP_PURCHASE == "OK";
        foreach (var (step, rewards) in ConnectDB.SeasonPassRewardData.Where(static row => row.Key <= PointSeasonPass.GetCurrentLevel()))
        {
            var marks = OfStep(step);
            if (isBought && marks.SSP_CLAIM_BUY != "CLAIMED") Pay(rewards[0]);
            if (marks.SSP_CLAIM_FREE != "CLAIMED") Pay(rewards[1]);
        }
        Pass.SSP_CLAIMED_OUTTIME = "OK";
    }

    private static void Pay(Dictionary<int, int> rewards) => Rewards.Grant(Prize.List(rewards.Keys, rewards.Values), "Reward_missionBig");

    private static DataSeasonPass About(string what)
    {
        DataSeasonPassKey.change_key = what;
        return Pass;
    }
}
