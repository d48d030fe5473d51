namespace Zestova.Game.Daily;

/// <summary>The day's tasks, and a road with three gifts for those that were claimed. At midnight it begins anew, also while it is open.</summary>
[Template("Prefabs/DailyTask")]
public sealed class DailyTaskController : UIPopup
{
    private const float RoadWidth = 692, RoadEdge = 8, ClosingUp = 0.5f;

    private readonly LoadingBar process = new(RoadWidth) { Position = new Vector2(-46, 182) };
    private readonly Label txtNumberDone = new("", Looks.Number with { Size = 26 }) { Position = new Vector2(-432, 156) };
    private readonly Column gridView = new("Tasks");
    private readonly ScrollView scrollDaily;
    private readonly TaskGift[] ButtonClaimGift;

    // The tasks as they stood when the list opened, so that none moves under the hand; claimed ones have gone to the end.
    private int[] order = [];
    private double restless;

    public DailyTaskController()
    {
        scrollDaily = new ScrollView(gridView, 1016, 380) { X = -13 };
        ButtonClaimGift = [.. DailyTasks.Gifts.Select(gift => new TaskGift(gift, ClaimGift, () => process.Progress))];
    }

    public static DailyTaskController? Instance => Newest<DailyTaskController>();

    /// <summary>Where the medals of claimed tasks land.</summary>
    public Picture Medal { get; } = new("festive/medal") { Position = new Vector2(-432, 196), Components = { new TodayAnimation() } };

    protected override void OnClose()
    {
        if (BoxReward2020.Instance is not null) return;
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapAds, "Ads inter DailyTask");
    }

    /// <summary>The rows close up, or a new day has brought others: a finger on its way was meant for what stood there before.</summary>
    internal bool HasJustMoved => App.Clock.Real < restless;

    // A medal on its way doesn't count yet.
    private static int Landed => Math.Max(0, DailyTasks.Claimed - (OnItsWay.Of(REWARD_TYPE.Medal) > 0 ? 1 : 0));

    /// <summary>Makes room for the place that a task leads to.</summary>
    public void ClosedPopupWhenGoUpgade() => HidePopup();

    /// <summary>Unpacks a gift that enough tasks were claimed for.</summary>
    public void ClaimGift(int idex)
    {
        if (BoxReward2020.Instance is not null || DailyTasks.ClaimGift(idex) is not { Count: > 0 } paid) return;
        BoxReward2020.Show(paid, package: $"festive/box-{idex + 1}");
    }

    /// <summary>A task was claimed: its medal comes out of the box in a moment, then its row goes to the end.</summary>
    internal void AwaitMedal(int task)
    {
        Medal.Get<TodayAnimation>()!.IsOn = false;
        order = [.. order.Except([task]), task];
    }

    /// <summary>The medal has landed: the road grows. Then the claimed task leaves its place, and those below it close up.</summary>
    internal void Take(Node row)
    {
        if (IsDestroyed) return;
        var from = process.Progress;
        ShowNumber();
        process.Animate(0.5f, part => process.Progress = from + ((((float)Landed / DailyTasks.Number) - from) * part)).RealTime().Then(() =>
        {
            Medal.Get<TodayAnimation>()!.IsOn = OnItsWay.Of(REWARD_TYPE.Medal) == 0;
            ExplainGift();
            restless = App.Clock.Real + ClosingUp;
            row.ScaleTo(0, ClosingUp);
            row.Animate(ClosingUp, part => row.Height = DailyTaskItem.Space * (1 - part)).Then(Refresh);
        });
    }

    /// <summary>Another task stands where this one stood.</summary>
    internal void Swap(int task, int next)
    {
        order = Array.ConvertAll(order, listed => listed == task ? next : listed);
        // A task that was just claimed leaves its place with it.
        restless = App.Clock.Real + ClosingUp;
        Refresh();
    }

    /// <summary>Shows today's tasks as they are now. Those whose reward was taken stand at the end.</summary>
    internal void Refresh()
    {
        gridView.Children.Clear();
        gridView.Children.Add(DailyTasks.List()
            .OrderBy(task => Array.IndexOf(order, task.idTask))
            .Select(task => new DailyTaskItem(this, task)));
        ShowNumber();
        process.Progress = (float)Landed / DailyTasks.Number;
    }

    protected override void Created()
    {
        DailyTasks.CheckDay();
        base.Created();
        Every(1, static () => DailyTasks.CheckDay());
        // The map behind it begins new days, too.
        Follow(static () => DataUtils.GetString(PlayerPrefKey.COUNT_TIME_DAILYTASK), _ => Begin());
    }

    protected override Counters Above => Counters.None;

    protected override void Opened() => ExplainGift();

    protected override Node Build()
    {
        ButtonClaimGift[0].Add(new TutorialTarget(PosTarget.GiftDaily1));
        for (var gift = 0; gift < ButtonClaimGift.Length; gift++) ButtonClaimGift[gift].Position = new Vector2(PlaceOf(DailyTasks.GoalOf(gift)), 207);
        var time = PackLook.Clock(new Countdown(static () => DailyTasks.End.Left), size: 22);
        (time.Position, time.Zoom) = (new Vector2(442, 184), 0.84f);
        return new Panel(Texts.Of("DailyTask/Title"), Close)
        {
            Children =
            {
                process, Medal, txtNumberDone, ButtonClaimGift, time,
                new Label(Texts.Of("DailyContent"), Looks.Small with { Size = 20 }, 640, 28) { Position = new Vector2(-46, 142) },
                new Label(Texts.Of("DailyTime"), Looks.Small with { Size = 18 }, 168, 26) { Position = new Vector2(442, 219) },
                new Picture("ui/card", 1050, 396) { Y = -74, Children = { scrollDaily, new ScrollBar(scrollDaily) } },
            },
        };
    }

    private static float PlaceOf(int tasks) =>
        -46 - (RoadWidth / 2) + RoadEdge
        + ((RoadWidth - (2 * RoadEdge)) * tasks / DailyTasks.Number)
        - (tasks == DailyTasks.Number ? 16 : 0);

    // The day's tasks, from the first one on.
    private void Begin()
    {
        if (order.Length > 0) restless = App.Clock.Real + ClosingUp;
        order = [.. DailyTasks.List().Select(static task => task.idTask)];
        scrollDaily.Offset = 0;
        Refresh();
    }

    private void ExplainGift()
    {
        if (DailyTasks.IsGiftReady(0)) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDailyTask, this);
    }

    private void ShowNumber()
    {
        txtNumberDone.Text = $"{Landed}/{DailyTasks.Number}";
        txtNumberDone.IsActive = Landed < DailyTasks.Number;
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        for (var task = 1; task <= 32; task++) Deeds.AddScore(task, task is 16 or 17 or 18 or 4 ? 5 : 2);
        DailyTasks.CheckDay();
        foreach (var task in DailyTasks.List().Take(3).ToArray()) DataUtils.SetString(PlayerPrefKey.DONE_DAILY_TASK + task.idTask, "ok");
        DataUtils.SetString(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + "0", "Ok");
    }

    [State("gift ready")]
    private static void GiftReady() => DataUtils.DeleteKey(PlayerPrefKey.CLAIM_GIFT_DAILYTASK + "0");

    [State("all done")]
    private static void AllDone()
    {
        for (var task = 1; task <= 32; task++) DataUtils.SetString(PlayerPrefKey.DONE_DAILY_TASK + task, "ok");
    }
}
