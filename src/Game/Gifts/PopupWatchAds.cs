namespace Zestova.Game.Gifts;

/// <summary>The day's free gifts on a strip of film: a video brings the next one.</summary>
[Template("Prefabs/PopupWatchAds")]
public sealed class PopupWatchAds : UIPopup
{
    /// <summary>So many fit on the strip; longer ladders show the part where the player is.</summary>
    private const int MostShown = 10;

    private readonly Row strip = new() { Gap = 7, Y = 56 };
    private readonly Label words = new("", Looks.Body, 900, 36) { Y = 208 }, gems = new("", Looks.Number with { Size = 34 });
    private readonly Node place = new("Button") { Y = -160 };
    private readonly Picture day = PackLook.Clock(new Countdown(static () => VideoLadder.DayLeft));

    protected override Counters Above => Counters.Coins | Counters.Gems | Counters.Lives;

    protected override Node Build()
    {
        day.Position = new Vector2(356, -156);
        // A rest, or the day, may end while the player looks on.
        Follow(static () => VideoLadder.Paid, ShowStrip);
        Follow(static () => VideoLadder.IsOpen, ShowButton);
        return new Panel(1130, 590, Texts.Of("ButtonWatchAds/Title"), Close)
        {
            Y = -30,
            Children =
            {
                words, new Picture("store/film-strip") { Y = 56, Components = { new TutorialTarget(PosTarget.RewardAds) } }, strip, place,
                new Row
                {
                    Position = new Vector2(-356, -154),
                    Gap = 10,
                    Children = { new Picture("ui/icons/gem", 58, 58), gems },
                    Components = { new TutorialTarget(PosTarget.DiamondAvailable) },
                },
                day,
            },
        };
    }

    protected override void Opened() => MoreTutorialBase.Begin(TypeMoreTutorial.TutorialPopupAds, this);

    private void ShowStrip(int paid)
    {
        var steps = VideoLadder.Steps;
        var first = Math.Min(paid / MostShown * MostShown, Math.Max(0, steps.Count - MostShown));
        strip.Children.Clear();
        strip.Children.Add(steps.Skip(first).Take(MostShown).Select((prize, i) => Step(prize, first + i + 1, paid)));
        var all = steps.Select(static (prize, i) => (prize, i)).Where(static step => step.prize.Kind == REWARD_TYPE.Gems).ToList();
        gems.Text = $"{all.Where(step => step.i < paid).Sum(static step => step.prize.Amount)}/{all.Sum(static step => step.prize.Amount)}";
        // When all are taken, the button counts down the day.
        day.Opacity = paid < steps.Count ? 1 : 0;
    }

    private void ShowButton(bool isOpen)
    {
        words.Text = Texts.Of(isOpen ? "ButtonWatchAds/WatchAdsContent_1" : "ButtonWatchAds/WatchAdsContent_2");
        var button = isOpen
            ? new TextButton(Texts.Of("watch"), "yellow", 340, 100, Watch, "ui/video")
            : new TextButton("", "grey", 340, 100, null, "kitchen1/hud/clock") { IsEnabled = false };
        if (!isOpen) button.Label.Add(new Countdown(static () => VideoLadder.NextIn));
        place.Children.Clear();
        place.Children.Add(button);
    }

    // Every fifth is a large one; what was taken is ticked, the next one shines.
    private static Node Step(Prize prize, int number, int paid)
    {
        var isLarge = number % 5 == 0;
        var isNext = number == paid + 1;
        var size = isLarge ? new Vector2(140, 212) : isNext ? new Vector2(89, 152) : new Vector2(83, 140);
        var cell = new Picture(number <= paid ? "festive/cell-done" : isNext ? "festive/cell-ready" : isLarge ? "festive/cell-paid" : "ui/row", size.X, size.Y);
        if (number > paid && (isLarge || isNext)) cell.Children.Add(new Rays { Y = 18, Zoom = isLarge ? 0.23f : 0.16f });
        var icon = cell.AddChild(new Picture(RewardCell.Icon(prize.Kind)) { Y = isLarge ? 22 : 14 }.Within(isLarge ? 104 : 62, isLarge ? 104 : 62));
        cell.Children.Add(
        [
            new Label(RewardCell.Amount(prize.Kind, prize.Amount), Looks.Number with { Size = isLarge ? 36 : 24 }, size.X - 18, 42) { Y = isLarge ? -70 : -42 },
            new Picture("ui/step") { Y = (size.Y / 2) - 2, Zoom = 0.54f, Children = { new Label($"{number}", Looks.Number with { Size = 36 }) { Y = 2 } } },
        ]);
        if (number <= paid) cell.Children.Add(new Picture("festive/check-stamp") { Position = new Vector2((size.X / 2) - 17, -2), Zoom = 0.56f });
        if (number == VideoLadder.Steps.Count) cell.Add(new TutorialTarget(PosTarget.LastGiftPopupAds));
        if (isNext) icon.ScaleTo(icon.Scale * 1.1f, 0.7f).Ease(Ease.InOutQuad).Loop().RealTime();
        return cell;
    }

    private void Watch()
    {
        if (!VideoLadder.IsOpen) return;
        var promised = VideoLadder.Steps[VideoLadder.Paid];
        AllAdsController.Watch("WatchAds_BtnMap", "Reward_PopupWatchAds", () => BoxReward2020.Show(VideoLadder.PayNext(promised)));
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        for (var step = 0; step < 3; step++) VideoLadder.PayNext();
    }

    [State("resting")]
    private static void Resting()
    {
        for (var step = 0; step < 2; step++) VideoLadder.PayNext();
    }

    [State("complete")]
    private static void Complete()
    {
        for (var step = 0; step < 7; step++) VideoLadder.PayNext();
    }
}
