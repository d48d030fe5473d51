namespace Zestova.Game.Daily;

/// <summary>A leaf of the calendar: a day and all that it brings. The seventh is the large one with the chest.</summary>
internal sealed class ItemDailyBonus : Node
{
    private const float HopTime = 0.7f, CountTime = 0.8f, DoubleTime = 0.2f;

    private readonly List<(Prize Prize, Picture Icon, Label Amount)> gifts = [];
    private readonly bool isLast;

    /// <param name="today">The day that the player has come to: earlier ones are stamped.</param>
    public ItemDailyBonus(int id, int today) : base("Day")
    {
        isLast = id == LoginBonus.Days;
        var picture = new Picture(isLast ? "festive/day-7" : id == today ? "festive/day-today" : id < today ? "festive/day-done" : "festive/day");
        Size = picture.Size;
        Children.Add(
        [
            picture,
            new Label(Texts.Of($"Daily{id}"), Looks.Number with { Size = isLast ? 34 : 25 }, isLast ? 240 : 104, 40) { Y = isLast ? 152 : 55 },
        ]);
        if (id == today) Add(new TodayAnimation());
        if (id == today || isLast) Children.Add(new Rays { Y = isLast ? -20 : -22, Zoom = isLast ? 0.31f : 0.2f });
        if (isLast) Children.Add([new Figure("festive/box-3", "wait") { Y = 2, Zoom = 1.22f }, Lamps()]);
        AddGifts(LoginBonus.PrizesOf(id));
        if (id < today) Children.Add(Stamp());
        // Today's numbers come with the greeting.
        foreach (var (_, _, amount) in gifts) amount.IsActive = id != today;
    }

    /// <summary>Today's presents hop, and then their numbers count up.</summary>
    public void Greet()
    {
        foreach (var (prize, icon, amount) in gifts)
        {
            icon.PunchScale(new Vector2(1.2f), HopTime).RealTime().Then(() =>
            {
                amount.IsActive = true;
                Count(prize.Kind, amount, 0, prize.Amount, CountTime);
            });
        }
    }

    /// <summary>The video has doubled everything: that is written beside it for a moment.</summary>
    public void Double()
    {
        var twice = AddChild(new Label("x2", Looks.Number with { Size = 34 }) { Position = isLast ? new Vector2(-110, 24) : new Vector2(-66, -2), Zoom = 0 });
        twice.ScaleTo(1, 0.3f).Ease(Ease.OutBack).RealTime();
        // Nobody doubles the new number once more.
        twice.FadeTo(0, 0.3f).Delay(1.2f).RealTime().Then(twice.Destroy);
        foreach (var (prize, _, amount) in gifts) Count(prize.Kind, amount, prize.Amount, 2 * prize.Amount, DoubleTime);
    }

    /// <summary>Sends every present to where it is counted, and stamps the day.</summary>
    public void Fly()
    {
        foreach (var (prize, icon, _) in gifts) ItemRewardPopup.FlyCopy(icon, prize.Kind);
        var stamp = AddChild(Stamp());
        stamp.Zoom = 0;
        stamp.ScaleTo(1, 0.3f).Ease(Ease.OutBack).RealTime();
    }

    private static void Count(REWARD_TYPE kind, Label amount, int from, int to, float seconds) =>
        amount.Animate(seconds, part => amount.Text = RewardCell.Amount(kind, from + (int)MathF.Round((to - from) * part))).RealTime();

    private static Picture Stamp() => new("festive/check-stamp") { Position = new Vector2(72, -4), Rotation = 8 };

    // A light goes round on the lamps beside the chest, from one to the next.
    private static Node Lamps()
    {
        const float Apart = 50, Half = 146;
        var lamps = new Node("Lamps") { Y = -4 };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var (first, last) = side < 0 ? (-3.4f, 2.4f) : (2.4f, -3.4f);
            var light = lamps.AddChild(new Block(0xFFFFFFFF, 19, 19, 9.5f) { Position = new Vector2(Half * side, first * Apart), Opacity = 0 });
            light.Add(new AutoSnap(new Vector2(0, Apart), lamps));
            light.MoveYTo(last * Apart, 2.4f).Ease(Ease.Linear).Loop(back: false).RealTime();
            light.FadeTo(0.9f, 0.3f).Delay(0.6f).RealTime();
        }
        return lamps;
    }

    private void AddGifts(Prize[] prizes)
    {
        // One present has the leaf for itself; several share it.
        var step = isLast ? 82f : 150f / Math.Max(1, prizes.Length);
        var size = isLast ? 54 : MathF.Min(76, step - 4);
        for (var i = 0; i < prizes.Length; i++)
        {
            var x = (i - ((prizes.Length - 1) / 2f)) * step;
            var icon = new Picture(RewardCell.Icon(prizes[i].Kind)) { Position = new Vector2(x, isLast ? -124 : -11) }.Within(size, size);
            var amount = new Label(RewardCell.Amount(prizes[i].Kind, prizes[i].Amount), Looks.Number with { Size = isLast ? 24 : 26 }, step, 34)
            {
                Position = new Vector2(x, isLast ? -158 : -64),
            };
            Children.Add([icon, amount]);
            gifts.Add((prizes[i], icon, amount));
        }
    }
}
