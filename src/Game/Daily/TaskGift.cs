namespace Zestova.Game.Daily;

/// <summary>A gift on the day's road. A tap shows what is in it, or unpacks it when enough tasks were claimed.</summary>
internal sealed class TaskGift : Button
{
    private readonly int id;
    private readonly Func<float> road;
    private readonly Node box;
    private readonly EffectGift call = new() { IsOn = false };
    private readonly Picture stamp = new("festive/check-stamp") { Position = new Vector2(38, 22), Zoom = 0.66f, Components = { new CircleEffect() } };

    /// <param name="claim">Called by a tap when it can be unpacked.</param>
    /// <param name="road">How far the road is filled, from 0 to 1.</param>
    public TaskGift(int id, Action<int> claim, Func<float> road)
    {
        (this.id, this.road) = (id, road);
        Size = new Vector2(110, 104);
        Name = $"Gift{id + 1}";
        box = new Node("Box") { Y = 6, Children = { new Figure($"festive/box-{id + 1}", "wait") { Zoom = 0.56f, Speed = 0 } }, Components = { call } };
        Tapped = () =>
        {
            if (DailyTasks.IsGiftReady(id)) claim(id);
            else ReviewRewardMSB.Show(this, DailyTasks.PrizesOf(id));
        };
        Components.Add(new UIClickHandle1());
        Children.Add([box, new Label($"{DailyTasks.GoalOf(id)}", Looks.Number with { Size = 25 }) { Y = -34 }, stamp]);
        Follow(() => (IsReady, DailyTasks.IsGiftClaimed(id)), Show);
    }

    // The road has to reach it first.
    private bool IsReady => DailyTasks.IsGiftReady(id) && road() >= (float)DailyTasks.GoalOf(id) / DailyTasks.Number;

    private void Show((bool IsReady, bool IsClaimed) now)
    {
        (call.IsOn, stamp.IsActive) = now;
        (IsEnabled, IsGrey) = (!now.IsClaimed, false);
        box.Opacity = now.IsClaimed ? 0.75f : 1;
    }
}
