namespace Zestova.Game.Events;

/// <summary>
/// The rules of the season pass: when it runs, what its steps give, and what is paid when it has ended; in Season.Shift.cs what a shift brings or costs.
/// Points and steps are counted in <see cref="PointSeasonPass"/>.
/// </summary>
public static partial class Season
{
    /// <summary>Levels bring points for so long.</summary>
    private const int Days = 30;

    private static readonly RewardSource source = new("Reward_missionBig") { Lives = "Season" };
    private static readonly RewardSource finale = source with { Lives = "GiftSSp" };
    private static readonly RewardSource forgotten = source with { Lives = "ReawrdSSP" };

    private static DataSeasonPass Pass => DataManager.GetDataModel().dataSeasonPass;

    private static Deadline End => new(PlayerPrefKey.SSP_TIME_START, Rest: TimeSpan.FromDays(Days)) { Store = Pass };

    /// <summary>What the countdown shows.</summary>
    public static TimeSpan Left => End.Left;

    /// <summary>Levels bring points.</summary>
    public static bool IsRunning => End.IsAhead;

    public static bool HasEnded => End.IsOver;

    /// <summary>Something waits that the player only has to take, on the road or behind its end.</summary>
    public static bool HasGifts
    {
        get
        {
            var reached = Enumerable.Range(0, PointSeasonPass.GetCurrentLevel() + 1);
            if (IsReached(PointSeasonPass.FinaleLevel)) reached = reached.Append(PointSeasonPass.FinaleLevel);
            return reached.Any(static step => CanTake(step, isPaid: false) || CanTake(step, isPaid: true));
        }
    }

    /// <summary>The paid row belongs to the player.</summary>
    public static bool IsBought
    {
        get => Pass.SSP_PURCHASE == "OK";
        internal set => Pass.SSP_PURCHASE = value ? "OK" : "";
    }

    /// <summary>The paid row was bought. Where it is delivered after the season's end, it pays what was reached.</summary>
    internal static void Buy()
    {
        IsBought = true;
        PayForgotten();
    }

    /// <summary>The player has come far enough to see the season: his thirty days begin.</summary>
    public static void Begin()
    {
        if (!End.IsSet) End.Start();
    }

    /// <summary>What a step gives: those of the road from 0 on, and the finale behind them.</summary>
    public static IReadOnlyList<Prize> Gifts(int step, bool isPaid) =>
        Table.SeasonPass.Value.TryGetValue(step, out var row) ? isPaid ? row.Paid : row.Free : isPaid ? PointSeasonPass.FinaleGifts : [];

    public static bool IsReached(int step) => Table.SeasonPass.Value.ContainsKey(step)
        ? step <= PointSeasonPass.GetCurrentLevel()
        : PointSeasonPass.IsFinaleReached || Pass.GetString(TakenAt(step, isPaid: true), "").Length > 0;

    /// <summary>The finale stays reached, also when a newer pass is longer.</summary>
    internal static void KeepFinale()
    {
        var mark = TakenAt(PointSeasonPass.FinaleLevel, isPaid: true);
        if (PointSeasonPass.IsFinaleReached && Pass.GetString(mark, "").Length == 0) Pass.SetString(mark, "REACHED");
    }

    public static bool IsTaken(int step, bool isPaid) => Pass.GetString(TakenAt(step, isPaid), "") == "CLAIMED";

    internal static void SetTaken(int step, bool isPaid, bool isTaken) => Pass.SetString(TakenAt(step, isPaid), isTaken ? "CLAIMED" : "");

    /// <summary>The player only has to take it.</summary>
    public static bool CanTake(int step, bool isPaid) => (!isPaid || IsBought) && IsReached(step) && !IsTaken(step, isPaid) && Gifts(step, isPaid).Count > 0;

    /// <summary>Pays a step's gift, once, and says what was paid. Nothing while it isn't the player's.</summary>
    public static IReadOnlyList<Prize> Take(int step, bool isPaid) => Take(step, isPaid, step == PointSeasonPass.FinaleLevel ? finale : source);

    private static IReadOnlyList<Prize> Take(int step, bool isPaid, RewardSource from)
    {
        if (!CanTake(step, isPaid)) return [];
        SetTaken(step, isPaid, isTaken: true);
        return Rewards.Grant(Gifts(step, isPaid), from);
    }

    /// <summary>
    /// Pays what the player reached in a season that has ended, but never took. The finale isn't part of it. Every start looks again: the pass
    /// may arrive late, or the season has only ended for a clock that was wrong.
    /// </summary>
    public static void PayForgotten()
    {
        if (!HasEnded) return;
        foreach (var step in Table.SeasonPass.Value.Keys)
        {
            Take(step, isPaid: true, forgotten);
            Take(step, isPaid: false, forgotten);
        }
        if (Pass.SSP_CLAIMED_OUTTIME.Length == 0) Pass.SSP_CLAIMED_OUTTIME = "OK";
    }

    /// <summary>Saves know the finale as number 31, however long the pass is by now. A level of that number has another mark.</summary>
    private static string TakenAt(int step, bool isPaid)
    {
        var mark = step == PointSeasonPass.FinaleLevel ? "31" : step == 31 ? "Level31" : $"{step}";
        return $"SSP_CLAIM_{(isPaid ? "BUY" : "FREE")}_{mark}";
    }
}
