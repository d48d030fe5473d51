namespace Zestova.Game.Events;

/// <summary>
/// The running food tournament, as the map shows it: first the time left, then the results for whoever took part. What the server is
/// asked for it stands in Tournament.Server.cs.
/// </summary>
public static partial class Tournament
{
    // So long the server counts after the end.
    private static readonly TimeSpan counting = TimeSpan.FromMinutes(5);

    public static TimeSpan Left => Deadline.LeftOf(GameSetting.EventInfo.time_to, TimeOf.Server);

    public static bool IsShown => GameSetting.EventInfo.id != 0 && GameSetting.CheckTimeClaimEvent() && (Left > TimeSpan.Zero || HasScore);

    /// <summary>It is over, and the judges still count.</summary>
    public static bool IsCounting => Left == TimeSpan.Zero && Deadline.LeftOf(GameSetting.EventInfo.time_to, TimeOf.Server, counting) > TimeSpan.Zero;

    /// <summary>The places are final.</summary>
    public static bool IsFinal => GameSetting.EventInfo.id != 0 && Left == TimeSpan.Zero && !IsCounting;

    /// <summary>A prize waits on the leaderboard.</summary>
    public static bool HasPrize => IsFinal && HasScore && !IsSettled(GameSetting.EventInfo.id) && GameSetting.CheckTimeClaimEvent();

    /// <summary>"3 days", "05:07:09", and then "Results".</summary>
    public static string Time => Left == TimeSpan.Zero ? Texts.Of("FoodTournament/Results") : TimeText.Left(Left);

    /// <summary>The player has seen the invitation: his points count.</summary>
    public static bool IsJoined => DataUtils.HasKey(PlayerPrefKey.ShowEvent + GameSetting.EventInfo.id);

    /// <summary>The server knows a score of the player.</summary>
    public static bool HasScore => DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + GameSetting.EventInfo.id);

    /// <summary>The points of the running shift go there if it is won.</summary>
    internal static bool Counts => IsOpen && IsJoined;

    /// <summary>Points that a lost shift costs: its own. Those of earlier ones are the player's.</summary>
    internal static int AtStake => Counts ? GameSetting.ScorePlus : 0;

    private static bool IsOpen => GameData.HasReached(GameSetting.LevelOpenEvent) && GameSetting.EventInfo.id != 0 && GameSetting.CheckTimeEvent();

    /// <summary>The prize of a tournament was paid, or this server has none for the player. Another one may have.</summary>
    internal static bool IsSettled(int id) => DataUtils.HasKey(PlayerPrefKey.CLAIM_REWARD_FT + id) || DataUtils.HasKey(NothingDue($"{id}"));

    internal static string NothingDue(string id) => $"{PlayerPrefKey.CLAIM_REWARD_FT}{id} {DataLoginUtils.Account}";

    /// <summary>Opens what there is to see now.</summary>
    public static void Open()
    {
        var ui = UIController.Instance;
        if (!GameConstan.HasInternet()) ui.InitPopupNoInternetEvents();
        else if (IsCounting) ui.InitPopupWaitUpDateLeaderBroad();
        else if (HasScore) ui.InitPopupLeaderBroad();
        else ui.InitPopupTournament();
    }

    /// <summary>The player has seen what it is about: from now on his points count.</summary>
    public static void Join()
    {
        if (GameSetting.EventInfo.id != 0) DataUtils.SetString(PlayerPrefKey.ShowEvent + GameSetting.EventInfo.id, "Ok");
    }

    /// <summary>Banks the points of a won shift, and sends them.</summary>
    internal static void WinShift()
    {
        // The map invites to it, or shows how the player stands now.
        if (IsOpen) GameSetting.isShowEvent = true;
        // Points that count for nothing aren't shown as won.
        if (!Counts) GameSetting.ScorePlus = 0;
        if (GameSetting.ScorePlus <= 0) return;
        var score = PlayerPrefKey.ScoreEvent + GameSetting.EventInfo.id;
        DataUtils.SetInt(score, DataUtils.GetInt(score) + GameSetting.ScorePlus);
        PushScoreEvent.PushScore();
    }
}
