namespace Zestova.Game.Events;

/// <summary>The tournament's leaderboard. The player's own line stays in sight at the lower edge, and after the end he takes his prize from it.</summary>
[Template("Prefab/EventLeaderBoard")]
public sealed class EventLeaderboard : UIPopup
{
    private const float Row = 78, Rows = 6;

    private readonly LongList list;
    private readonly ItemLeaderboard me;
    private readonly Picture loading = new("ui/spinner") { Position = new Vector2(168, -9) };
    private readonly TextButton btnPlay = new(Texts.Of("FoodFest/E_btn_Play"), "green", 286, 114) { Position = new Vector2(-362, -178) };
    private float scrolled;

    public EventLeaderboard()
    {
        list = new LongList(672, Row * Rows, Row,
            () => new ItemLeaderboard(Claim), static (row, index) => ((ItemLeaderboard)row).Show(index))
        {
            Position = new Vector2(160, -9),
        };
        me = new ItemLeaderboard(Claim) { Position = new Vector2(160, -9 - (Row * (Rows - 1) / 2)) };
    }

    public static EventLeaderboard? Instance => Newest<EventLeaderboard>();

    protected override Counters Above => Counters.None;

    // At most one more than the number that the server names.
    private static int Count => Math.Min(GameSetting.ItemsLeaderB.Count, GameSetting.EventInfo.max_user + 1);

    private static int Mine => GameSetting.ItemsLeaderB.FindIndex(static row => row.user_id == DataLoginUtils.SyncUserId);

    /// <summary>Shows what is known now.</summary>
    public void Refresh()
    {
        list.Count = Count;
        loading.IsActive = Count == 0;
        if (Mine >= 0) me.Show(Mine);
        Pin();
    }

    protected override Node Build()
    {
        btnPlay.Tapped = () => NextJob.Go(this);
        var info = new InfoButton(static () => UIController.Instance.InitPopupTutEvent()) { Position = new Vector2(-234, 204) };
        var time = new TimeCard(static () => Tournament.Left, 270, isOver: static () => Texts.Of("FoodTournament/Finish")) { Y = -64 };
        var cup = new Node("Cup") { X = -362, Children = { new Picture("festive/tournament-cup") { Y = 96 }, time } };
        Follow(static () => Tournament.Left > TimeSpan.Zero, isRunning =>
        {
            btnPlay.IsActive = info.IsActive = isRunning;
            // Alone on its card it stands in the middle.
            cup.Y = isRunning ? 0 : -62;
        });
        var panel = new Panel(Texts.Of("FoodTournament/Title"), Close)
        {
            Children =
            {
                new Picture("ui/card", 326, 494) { Position = new Vector2(-362, -9) },
                cup, info, btnPlay,
                new Picture("ui/card", 714, 494) { Position = new Vector2(168, -9) },
                list, me, loading, new ScrollBar(list),
            },
        };
        Refresh();
        return panel;
    }

    protected override void Enabled()
    {
        base.Enabled();
        loading.Spin(-360, 1.2f).RealTime();
        Tournament.LoadRanking();
        Every(1, Tick, first: 0);
        Every(0.1f, Pin, first: 0);
    }

    private void Tick()
    {
        // The judges count behind closed doors. Whoever leaves anyway needn't know.
        if (!Tournament.IsCounting || IsClosing) return;
        Close();
        UIController.Instance.InitPopupWaitUpDateLeaderBroad();
    }

    /// <summary>The own line is repeated below while it is scrolled out of sight; the list ends above it then.</summary>
    private void Pin()
    {
        // What a gift holds belongs to the place where it lay.
        if (scrolled != list.View.Offset) ReviewRewardMSB.Instance?.Hide();
        scrolled = list.View.Offset;
        var middle = (Mine + 0.5f) * Row;
        var isSeen = middle >= list.View.Offset && middle <= list.View.Offset + (Row * Rows);
        me.IsActive = Mine >= 0 && Mine < Count && !isSeen;
        list.View.Height = Row * (Rows - (me.IsActive ? 1 : 0));
        list.View.Y = (list.Height - list.View.Height) / 2;
    }

    private void Claim()
    {
        if (UINoInternetHandle.Stops()) return;
        APIServerManager.SendPostAPI(
            new APISetUserClaimEvent(GameSetting.EventInfo.id),
            _ => Tournament.ShowWon(GameSetting.rewardInfos.Of(Mine + 1)?.Picture),
            owner: this, waiting: true, retry: true);
    }

    private static void Board(int place)
    {
        FoodTournament.Example();
        string[] names = ["Mila", "Oskar", "Zoe", "Biscuit", "Hugo", "Thảo", "Nova", "pepper77", "Deniz", "Élodie"];
        GameSetting.ItemsLeaderB =
        [
            .. Enumerable.Range(1, 20).Select(rank =>
                new DataItemLeaderBoard(rank == place ? DataLoginUtils.SyncUserId : 100 + rank, 1300 - (rank * 60), rank)),
        ];
        foreach (var row in GameSetting.ItemsLeaderB)
        {
            Tournament.Members[row.user_id] = new MemberData(
                row.user_id, row.rank == place ? "Sophie" : names[row.rank % names.Length],
                avatar_id: row.rank % 2 == 1 ? 3 : 1 + (row.rank * 5 % 6), avatar_frame: 1);
        }
        DataUtils.SetString(PlayerPrefKey.HaveScoreEvent + GameSetting.EventInfo.id, "ok");
    }

    [State]
    private static void Example() => Board(12);

    [State("prize")]
    private static void Over()
    {
        Board(2);
        GameSetting.EventInfo.time_to = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(-1));
    }

    [State("empty")]
    private static void Empty()
    {
        FoodTournament.Example();
        GameSetting.ItemsLeaderB = [];
    }
}
