namespace Zestova.Game.Daily;

/// <summary>The gifts of the day and of the week, one above the other, for the place that the store keeps for them.</summary>
[Template(BoosterPage.Gifts)]
public sealed class DailyWeeklGifts : Component
{
    protected override void Created() =>
        Node.Children.Add(new Column
        {
            Gap = 8,
            Children = { new DailyWeeklGift(GiftBox.Daily, "festive/box-2"), new DailyWeeklGift(GiftBox.Weekly, "festive/box-3") },
        });

    protected override void Started() => MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDailyWeeklyGift);

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        DataManager.GetDataWorld(1).UnlockState = GiftBox.Level;
        DataUtils.SetString(PlayerPrefKey.WATCH_WEEKLY_GIFT, GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(-45)));
    }
}

/// <summary>One of the boxes: open for a video, or resting and open for gems.</summary>
internal sealed class DailyWeeklGift : Node
{
    private readonly GiftBox gift;
    private readonly Picture card = new("ui/row", 230, 204);
    private readonly Rays light = new() { Y = 18, Zoom = 0.27f };
    private readonly string picture;
    private readonly Figure box;
    private readonly Label title, Content = new("", Looks.Body with { Size = 20 }, 206, 26) { Y = -21 };
    private readonly Node place = new("Open") { Y = -64, Size = new Vector2(176, 50) };

    public DailyWeeklGift(GiftBox gift, string picture) : base("Gift")
    {
        (this.gift, this.picture) = (gift, picture);
        Size = card.Size;
        box = new Figure(picture) { Y = 25, Zoom = 0.42f };
        title = new Label(Texts.Of(gift.Title), Looks.Body with { Size = 22 }, 162, 32) { Position = new Vector2(-11, 73) };
        var info = new InfoButton { Position = new Vector2(94, 72), Zoom = 0.58f };
        info.Tapped = () => Bubble.Toggle(info, Texts.Of(gift.Info), isBelow: true);
        Children.Add([card, light, box, title, info, Content, place]);
        Add(new TutorialTarget(gift == GiftBox.Daily ? PosTarget.dailyGift : PosTarget.weeklyGift));
        if (gift == GiftBox.Daily) place.Add(new TutorialTarget(PosTarget.btnDaily));
        Content.Add(new Countdown(() => gift.Left, write: static left => left > TimeSpan.Zero
            ? $"{Texts.Of("Weekly Gift/ContentCountGift")} {TimeText.Left(left)}"
            : Texts.Of("Weekly Gift/Open_now")));
        Follow(() => gift.Left == TimeSpan.Zero, Show);
    }

    private void Show(bool isFree)
    {
        light.IsActive = isFree;
        card.Source = isFree ? "festive/cell-ready" : "ui/row";
        title.Look = (isFree ? Looks.Number : Looks.Body) with { Size = 22 };
        Content.Look = (isFree ? Looks.Number : Looks.Body) with { Size = 20 };
        box.Play("wait");
        box.Speed = isFree ? 1 : 0;
        place.Children.Clear();
        place.Children.Add(isFree
            ? new TextButton(Texts.Of("Free"), "yellow", 176, 50, Open, "ui/video")
            : new TextButton($"{gift.Gems}", "green", 176, 50, Open, "ui/icons/gem"));
    }

    private void Open() => gift.Open(paid => BoxReward2020.Show(paid, package: picture));
}
