namespace Zestova.Game.Daily;

/// <summary>A row of the day's list: what the task pays, what it asks for, and a button that leads there or pays.</summary>
internal sealed class DailyTaskItem : Node
{
    public const float Space = 72;

    private readonly DailyTaskController screen;
    private readonly DailyTaskObj task;

    public DailyTaskItem(DailyTaskController screen, DailyTaskObj task) : base("Task")
    {
        (this.screen, this.task) = (screen, task);
        Size = new Vector2(1008, Space);
        // It may be completed by what a gift of the list holds, or by gems bought above it.
        Follow(() => Math.Min(Deeds.GetScore(task.idTask), task.Goal), Show);
    }

    /// <summary>Pays the task. The row leaves when the player has seen what it brought.</summary>
    public void ClickBtnClaim()
    {
        if (BoxReward2020.Instance is not null || DailyTasks.Claim(task) is not { } paid) return;
        FindFirst<TextButton>()!.IsEnabled = false;
        screen.AwaitMedal(task.idTask);
        AudioManage.instance.PlayIapSound();
        BoxReward2020.Show([(REWARD_TYPE.Medal, task.Metal), .. paid], () => screen.Take(this));
    }

    /// <summary>To the place where the task can be done.</summary>
    public void checkGO()
    {
        if (screen.HasJustMoved) return;
        screen.ClosedPopupWhenGoUpgade();
        DeedRule.Of(task.idTask).Go();
    }

    private void Show(int score)
    {
        var isDone = task.perDone < 0;
        var isReady = score >= task.Goal;
        var kind = (REWARD_TYPE)task.rewardType;
        Children.Clear();
        Children.Add(
        [
            new Picture(isDone ? "festive/cell-done" : isReady ? "ui/row-on" : "ui/row", Width, Space - 4),
            new Picture(RewardCell.Icon(kind)) { Position = new Vector2(-462, 3) }.Within(40, 40),
            new Label(RewardCell.Amount(kind, task.numReward), Looks.Number with { Size = 23 }, 66, 34) { Align = 0, Position = new Vector2(-399, 2) },
            new Picture(RewardCell.Icon(REWARD_TYPE.Medal)) { Position = new Vector2(-348, 3) }.Within(34, 34),
            new Label($"{task.Metal}", Looks.Number with { Size = 23 }, 26, 34) { Align = 0, Position = new Vector2(-315, 2) },
            new Label(Texts.Of($"DailyTask/DailyName{task.idTask}", task.Goal), Looks.Body with { Size = 23 }, isDone ? 640 : 330, 46)
            {
                Align = 0,
                Position = new Vector2(isDone ? 26 : -129, 2),
            },
        ]);
        if (isDone)
        {
            Children.Add(new Picture("festive/check-stamp") { Position = new Vector2(420, 2), Zoom = 0.76f });
            return;
        }
        var bar = AddChild(new LoadingBar(220)
        {
            Position = new Vector2(146, 2),
            Zoom = 0.8f,
            Progress = (float)score / task.Goal,
            Text = $"{score}/{task.Goal}",
        });
        bar.Style.ChangeStyleText(isReady ? TYPE_TEXT.ButtonGreen : bar.Progress >= 0.4f ? TYPE_TEXT.ButtonBlue : TYPE_TEXT.ButtonGrey);
        Children.Add(isReady
            ? new TextButton(Texts.Of("Clam"), "green", 150, 52, ClickBtnClaim) { Position = new Vector2(420, 2) }
            : new TextButton($"{Texts.Of("Goto")} >>", "blue", 150, 52, checkGO) { Position = new Vector2(420, 2) });
        if (!isReady && DailyTasks.SubstituteOf(task.idTask) is not null) Children.Add(MakeRefresh());
    }

    // A few times a day for a video, then for gems.
    private Button MakeRefresh()
    {
        var price = new Row { X = -26, Pivot = Spot.Right, Gap = 3, Children = { new Picture(TaskSwap.IsVideo ? "ui/video" : "ui/icons/gem").Within(26, 26) } };
        if (!TaskSwap.IsVideo) price.Children.Add(new Label($"{TaskSwap.Gems}", Looks.Number with { Size = 20 }));
        return new Button("festive/button-refresh", ClickbtnRefesh, 43, 43) { Position = new Vector2(312, 2), Children = { price } };
    }

    private void ClickbtnRefesh()
    {
        if (screen.HasJustMoved) return;
        // The player sees what it costs.
        if (!TaskSwap.IsVideo) MiniTopbar.Ask(screen, Counters.Gems);
        TaskSwap.Pay(task.idTask, next =>
        {
            if (!screen.IsDestroyed) screen.Swap(task.idTask, next);
        });
    }
}
