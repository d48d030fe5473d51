using System.Collections;

namespace Zestova.Game.Events;

/// <summary>The season pass: how far the points have come, the road with its gifts, and what the next special one is.</summary>
[Template("Prefabs/SeasonPass")]
public sealed class SeasonPassControl : UIPopup
{
    // Where something is said about a gift, or where one sets out from.
    private readonly Node place = new("Place");
    private readonly LoadingBar bar = new(660) { Position = new Vector2(-130, 196) };
    private readonly Picture left = Badge(-460), right = Badge(200);
    private SeasonRoad road = null!;
    private Node pass = null!;

    // What the screen shows: the locks open when the goods were seen.
    private bool isBought;

    public static SeasonPassControl? Instance => Newest<SeasonPassControl>();

    protected override Counters Above => Counters.Coins | Counters.Gems | Counters.Lives;

    /// <summary>Closes; while the locks are springing open, the first time hurries them.</summary>
    protected override void OnClose()
    {
        if (!road.Hurry()) base.OnClose();
    }

    /// <summary>Offers the paid row to somebody who doesn't have it.</summary>
    public void ShowIAPSeasonPass()
    {
        if (!Season.IsBought) Templates.Create(IAPSeasonPass.Path, UIController.Instance.Node);
    }

    /// <summary>Says something about a gift. The words lie above the road, which cuts off what leaves it.</summary>
    internal void Say(Node about, string text)
    {
        (place.Size, place.StagePosition) = (about.Size, about.StagePosition);
        Bubble.Toggle(place, text, least: 5);
    }

    /// <summary>A gift that was paid flies home from where it lay.</summary>
    internal void Collect(Node from, Prize prize)
    {
        place.StagePosition = from.StagePosition;
        var gift = place.AddChild(new ItemRewardPopup(prize.Kind, prize.Amount) { Opacity = 0 });
        OnItsWay.Add(gift, prize);
        gift.FlyCopy(gift.Destroy);
    }

    protected override Node Build()
    {
        Season.Begin();
        Node.Add(new SeasonVisit());
        road = new SeasonRoad(this) { Y = -66 };
        pass = new Node("Pass") { Position = new Vector2(-433, -179) };
        isBought = Season.IsBought;
        ShowPass();
        Follow(() => !isBought && Season.IsBought && InFront == this, ShowPurchase);
        ShowProgress(road.Level, road.HasNews ? PointSeasonPass.GetPoinLevel(road.Level + 1) - 1 : PointSeasonPass.GetCurrentPoint(road.Level + 1));
        bar.Children.Add(new Tag("x3")
        {
            Position = new Vector2(150, 26),
            IsActive = Season.IsTriple,
            Components = { new PlayPoin { timeDelay = 1, timeDie = 2 } },
        });
        return new Panel(Texts.Of("SSP/Title"), Close)
        {
            Children =
            {
                new Button(TutSeasonpoint.Open) { Position = bar.Position, Size = new Vector2(740, 76) },
                bar, left, right,
                new TimeCard(static () => Season.Left, 206) { Position = new Vector2(362, 196) },
                new InfoButton(HowDoesItWork.Open) { Position = new Vector2(496, 197), Components = { new TutorialTarget(PosTarget.QuestionSSP) } },
                new Picture("ui/card", 1050, 396) { Y = -66 },
                road,
                new Button("ui/row", TutSeasonpoint.Open, 164, 146)
                {
                    Position = new Vector2(-433, 47),
                    Children =
                    {
                        new Picture("ui/icons/gift", 70, 70) { Y = 18 },
                        new Label(Texts.Of("SSP/Free"), Looks.Body with { Size = 27 }, 144, 38) { Y = -40 },
                    },
                },
                pass, place, Marked(PosTarget.freeSSP, 47), Marked(PosTarget.lockSSP, -179),
            },
        };
    }

    protected override void Opened()
    {
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialSSP, this);
        ShowPoints();
    }

    /// <summary>How far the points lead by now.</summary>
    internal void ShowPoints()
    {
        if (PointSeasonPass.isUnlockNextLevel) Run(ShowNewLevel());
        else ShowProgress(road.Level, PointSeasonPass.GetCurrentPoint(road.Level + 1));
        PointSeasonPass.isUnlockNextLevel = false;
    }

    /// <summary>A whole row of gifts, for the chef to point at.</summary>
    private static Node Marked(PosTarget row, float y) => new("Row") { Y = y, Size = new Vector2(1040, 150), Components = { new TutorialTarget(row) } };

    private static Picture Badge(float x) => new(PointSeasonPass.Icon, 77, 77)
    {
        Position = new Vector2(x, 198),
        Children = { new Label("", Looks.Number with { Size = 27 }, 62, 36) { Y = 4 } },
    };

    private void ShowProgress(int level, float points)
    {
        var isAtEnd = !Table.SeasonPass.Value.ContainsKey(level + 1);
        var need = PointSeasonPass.GetPoinLevel(level + 1);
        bar.Progress = points / Math.Max(1, need);
        bar.Text = $"{(int)MathF.Min(points, need)}/{need}";
        right.Source = isAtEnd && points >= need ? PointSeasonPass.Icon : "festive/season-level";
        ((Label)left.Children[0]).Text = $"{level}";
        ((Label)right.Children[0]).Text = isAtEnd ? Texts.Of("MapBar/Max") : $"{level + 1}";
    }

    /// <summary>The bar runs full, and a spark brings the news to the road.</summary>
    private IEnumerator ShowNewLevel()
    {
        while (road.HasNews)
        {
            yield return 0.5f;
            var shown = road.Level;
            var need = PointSeasonPass.GetPoinLevel(shown + 1);
            bar.Animate(0.5f, part => ShowProgress(shown, need - 1 + part)).RealTime();
            yield return 0.6f;
            right.Source = PointSeasonPass.Icon;
            right.PunchScale(new Vector2(1.35f), 0.6f);
            EffectController.Instance.RunEffect(right, EffectName.EffectCollectCoin);
            yield return 0.4f;
            var spark = BG.AddChild(new Picture(PointSeasonPass.Icon, 64, 64) { Position = right.Position });
            spark.MoveToStage(road.Gate, 0.35f).Then(spark.Destroy);
            EffectController.Instance.MoveEffectDotween(EffectName.EffectPoint, right.StagePosition, road.Gate, 0.35f);
            yield return 0.35f;
            AudioManage.instance.PlayRunGem();
            var level = PointSeasonPass.GetCurrentLevel();
            ShowProgress(level, PointSeasonPass.GetCurrentPoint(level + 1));
            yield return road.Reach(level);
        }
    }

    /// <summary>The ticket: for sale, or the player's own; then it explains what leads on.</summary>
    private void ShowPass()
    {
        pass.Children.Clear();
        var card = pass.AddChild(new Button("festive/cell-ready", isBought ? TutSeasonpoint.Open : ShowIAPSeasonPass, 164, 146));
        card.Children.Add(new Picture("festive/season-ticket", 132, 86) { Y = isBought ? 0 : 32, Zoom = isBought ? 1.1f : 1 });
        card.Children.Add(isBought
            ? new Picture("festive/check-stamp", 66, 66) { Position = new Vector2(54, -44) }
            : new Picture("ui/button-green", 140, 60) { Y = -34, Children = { new Label(Texts.Of("Buy"), Looks.Button, 120, 42) { Y = 5 } } });
    }

    // The golden row is the player's now, also where he had closed the offer before its payment came.
    private void ShowPurchase(bool isNew)
    {
        if (!isNew) return;
        isBought = true;
        ShowPass();
        pass.PunchScale(new Vector2(1.15f), 0.6f);
        road.Unlock();
    }

    private static void Played(int level, int more, bool isBought = false)
    {
        WorldMapScene.PlayedUpTo(30);
        var season = DataManager.GetDataModel().dataSeasonPass;
        season.SSP_TIME_START = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(-12));
        season.SSP_POINT = Enumerable.Range(0, level + 1).Sum(PointSeasonPass.GetPoinLevel) + more;
        Season.IsBought = isBought;
        foreach (var step in Table.SeasonPass.Value.Keys)
        {
            Season.SetTaken(step, isPaid: false, step < level);
            Season.SetTaken(step, isPaid: true, isBought && step < level - 1);
        }
    }

    [State]
    private static void Example() => Played(10, 7);

    // The longest amount, on a gift that waits.
    [State("endless lives")]
    private static void Lives() => Played(5, 7);

    [State("bought")]
    private static void Bought() => Played(10, 7, isBought: true);

    [State("end")]
    private static void End() => Played(30, 18, isBought: true);

    [State("new level")]
    private static void NewLevel()
    {
        Played(11, 1);
        PointSeasonPass.isUnlockNextLevel = true;
    }

    [State("new finale")]
    private static void NewFinale()
    {
        Played(30, 0, isBought: true);
        ConnectDB.SetLevelSSPFirstPlay();
        PointSeasonPass.PlusPoint(PointSeasonPass.Finale!.Point);
    }
}
