namespace Zestova.Game.Daily;

/// <summary>A gift on the day's road. A tap shows what is in it, or unpacks it when enough tasks were claimed.</summary>
internal sealed class TaskGift : Button
{
    private readonly int id;
    private readonly Figure box;
    private readonly Rays light = new() { Zoom = 0.24f };
    private readonly Picture stamp = new("festive/check-stamp") { Position = new Vector2(38, 22), Zoom = 0.66f, Components = { new CircleEffect() } };

    /// <param name="claim">Called when it can be unpacked.</param>
    public TaskGift(int id, Action<int> claim)
    {
        this.id = id;
        Size = new Vector2(110, 104);
        Name = $"Gift{id + 1}";
        box = new Figure($"festive/box-{id + 1}") { Y = 6, Zoom = 0.56f };
        Tapped = () =>
        {
            if (DailyTasks.IsGiftReady(id)) claim(id);
            else if (!DailyTasks.IsGiftClaimed(id)) ReviewRewardMSB.Show(this, DailyTasks.PrizesOf(id));
        };
        Components.Add(new UIClickHandle1());
        Children.Add([light, box, new Label($"{DailyTasks.GoalOf(id)}", Looks.Number with { Size = 25 }) { Y = -34 }, stamp]);
        Follow(() => (IsReady, DailyTasks.IsGiftClaimed(id)), Show);
    }

    // A medal on its way doesn't count yet.
    private bool IsReady => BoxReward2020.Instance is null ? DailyTasks.IsGiftReady(id) : light.IsActive && !DailyTasks.IsGiftClaimed(id);

    private void Show((bool IsReady, bool IsClaimed) now)
    {
        (light.IsActive, stamp.IsActive) = now;
        box.Opacity = now.IsClaimed ? 0.75f : 1;
        // A closed box stands still: its first picture is that of the waiting one.
        box.Speed = now.IsReady ? 1 : 0;
        if (box.Clip is null || now.IsReady) box.Play("wait");
    }
}
