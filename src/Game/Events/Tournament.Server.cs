namespace Zestova.Game.Events;

/// <summary>What the server tells of the tournament, and the prizes of those that are over.</summary>
public static partial class Tournament
{
    /// <summary>Prizes of so many tournaments before this one are looked for: the server keeps them for four weeks.</summary>
    internal const int Remembered = 4;

    // Each tournament leaves marks in the save. Those of so many tournaments stay.
    private const int MostMarked = 20;

    private static readonly string[] marks =
        [PlayerPrefKey.ShowEvent, PlayerPrefKey.ScoreEvent, PlayerPrefKey.HaveScoreEvent, PlayerPrefKey.CLAIM_REWARD_FT];

    private static Questions questions;

    /// <summary>Names and pictures of those on the leaderboard.</summary>
    public static Dictionary<int, MemberData> Members { get; private set; } = [];

    /// <summary>Asks which tournament there is, what it pays and how it stands.</summary>
    /// <param name="hasCome">The player has just come to the map: prizes that he never took are paid, too.</param>
    /// <param name="failed">Called when an answer is missing.</param>
    public static void Load(bool hasCome = true, Action? failed = null)
    {
        if (GameSetting.OpenFoodTournament == 0) return;
        APIServerManager.SendPostAPI(new APIGetEventTournamentInfo(), reply =>
        {
            if (!reply.IsSucessRequest() || reply.eventTournamentInfos.FindLast(static entry => entry.status != 0) is not { } tournament) return;
            if (tournament.id != GameSetting.EventInfo.id) (GameSetting.ItemsLeaderB, GameSetting.isShowEvent) = ([], true);
            GameSetting.EventInfo = tournament;
            ClearMarks();
            EventLeaderboard.Instance?.Refresh();
            LoadPrizes(failed);
            LoadRanking(failed);
            if (hasCome) TakeForgotten();
        }, failed);
    }

    /// <summary>Asks for the leaderboard. Until the answer is there, the old one stays.</summary>
    public static void LoadRanking(Action? failed = null)
    {
        var (id, number) = (GameSetting.EventInfo.id, questions.Ask());
        APIBase<APIGetEventLeaderBResult> question = IsFinal ? new APIGetListEventLeaderBFinal(id) : new APIGetListEventLeaderB(id);
        APIServerManager.SendPostAPI(question, reply =>
        {
            if (!reply.IsSucessRequest() || id != GameSetting.EventInfo.id || !questions.Hear(number)) return;
            GameSetting.ItemsLeaderB = [.. reply.itemLeaderboards.OrderByDescending(static row => row.score)];
            var own = reply.itemLeaderboards.Find(static row => row.user_id == DataLoginUtils.SyncUserId);
            if (own is { score: > 0 })
            {
                DataUtils.SetString(PlayerPrefKey.HaveScoreEvent + id, "ok");
                DataUtils.SetString(PlayerPrefKey.ShowEvent + id, "Ok");
            }
            else if (own is not null)
            {
                // Here nothing counts that he has won at another server, or too late.
                DataUtils.DeleteKey(PlayerPrefKey.HaveScoreEvent + id);
            }
            EventLeaderboard.Instance?.Refresh();
            LoadMembers();
        }, failed);
    }

    /// <summary>A prize was paid; the map shows it when it is quiet.</summary>
    internal static void Won(IEnumerable<Prize> paid)
    {
        Unseen.Add(paid, nameof(UIController.InitFoodTournamentReward));
        EventLeaderboard.Instance?.Refresh();
    }

    /// <summary>Shows the newest prize to a player who waits for it.</summary>
    /// <param name="package">What he has tapped.</param>
    internal static void ShowWon(string? package)
    {
        if (Unseen.Newest(nameof(UIController.InitFoodTournamentReward)) is { } won) (won with { Package = package }).Show();
    }

    // Those nearest to this tournament or to the newest one keep their marks. A server's date may be wrong: ahead it brings next year's,
    // behind it takes the last ones for far away, and another server would pay their prizes again.
    private static void ClearMarks()
    {
        var newest = App.Preferences.Keys.Select(MarkedBy).DefaultIfEmpty().Max();
        var far = App.Preferences.Keys.GroupBy(MarkedBy)
            .Where(static tournament => tournament.Key > 0)
            .OrderBy(tournament => Math.Min(Math.Abs((long)tournament.Key - GameSetting.EventInfo.id), newest - tournament.Key))
            .Skip(MostMarked);
        foreach (var key in far.SelectMany(static keys => keys).ToArray()) DataUtils.DeleteKey(key);
    }

    // The tournament that a preference is a mark of; 0 for all other preferences.
    private static int MarkedBy(string key) =>
        Array.Find(marks, mark => key.StartsWith(mark, StringComparison.Ordinal)) is { } mark
        && int.TryParse(key[mark.Length..].Split(' ')[0], out var id) ? id : 0;

    private static void LoadPrizes(Action? failed) => APIServerManager.SendPostAPI(new APIEventRewardInfo(GameSetting.EventInfo.id), static reply =>
    {
        if (reply.IsSucessRequest() && reply.eventRewardInfos is { } prizes) GameSetting.rewardInfos = prizes;
    }, failed);

    private static void LoadMembers()
    {
        var players = GameSetting.ItemsLeaderB.Select(static row => row.user_id).ToList();
        if (players.Count == 0) return;
        APIServerManager.SendPostAPI(new APIUserInfoGetList(players), static reply =>
        {
            if (!reply.IsSucessRequest()) return;
            Members = reply.memberData;
            EventLeaderboard.Instance?.Refresh();
        });
    }

    // Of the tournament that is still shown, the player takes his prize himself. Only the server knows for sure in which others he took part:
    // the save that knew may have been lost on another computer.
    private static void TakeForgotten()
    {
        if (DataLoginUtils.Account.Length == 0) return;
        var id = GameSetting.EventInfo.id;
        var former = Enumerable.Range(id - Remembered, Remembered + (GameSetting.CheckTimeClaimEvent() ? 0 : 1));
        foreach (var forgotten in former.Where(static old => old > 0 && !IsSettled(old))) APIServerManager.SendPostAPI(new APISetUserClaimEvent(forgotten));
    }
}
