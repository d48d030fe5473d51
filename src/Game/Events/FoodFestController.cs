namespace Zestova.Game.Events;

/// <summary>The food festival: how many wins in a row there are, and the three boxes that they lead to.</summary>
[Template("Prefabs/FoodFest")]
public sealed class FoodFestController : UIPopup
{
    // The bar's groove, from its left end.
    private const float Start = -418, Road = 798;

    // From the middle of a box to a star that stands beside its number.
    private const float BesideBox = 74;

    private readonly Node boxes = new("Boxes") { Y = 32 };
    private readonly TextButton next;

    public FoodFestController() => next = new TextButton("", "green", 350, 140, () => NextJob.Go(this)) { Position = new Vector2(338, -174) };

    protected override Counters Above => Counters.Coins | Counters.Gems | Counters.Lives;

    protected override Node Build()
    {
        Festival.TellOfBoxes();
        var panel = new Panel(null, Close);
        // A box that was taken gets its stamp, and the next festival may begin while the player looks on.
        Follow(static () => (GameSetting.OpenFoodFest, Festival.Boxes.Count(static box => box.IsTaken)), _ => ShowBoxes());
        panel.Children.Insert(1, new Picture("festive/festival-sign")
        {
            Y = 272,
            Children = { new Label(Texts.Of("FoodFest/Title"), Looks.Title with { Size = 46 }, 300, 70) { Y = 6 } },
        });
        panel.Children.Add(
        [
            boxes,
            new TimeCard(static () => Festival.Left, 188, countsBegunDay: true) { Position = new Vector2(431, 214) },
            new Figure("people/host", "wave") { Position = new Vector2(-440, 54), Zoom = 0.74f },
            new Picture("ui/card", 660, 168)
            {
                Position = new Vector2(-190, -174),
                Children = { Line("ui/icons/star", "FoodFest/Content", 36), Line("ui/heart-broken", "FoodFest/Warning", -36) },
            },
            next,
        ]);
        return panel;
    }

    private static Node Line(string icon, string term, float y) => new("Line")
    {
        Y = y,
        Size = new Vector2(610, 64),
        Children =
        {
            new Picture(icon) { Anchor = Spot.Left, X = 26 }.Within(60, 52),
            new Label(Texts.Of(term), Looks.Body with { Size = 20 }, 540, 60) { Corner = Spot.Left, X = 72, Align = 0 },
        },
    };

    private void ShowBoxes()
    {
        next.Label.Text = Texts.Of(Festival.Score >= Festival.Most ? "FoodFest/E_OK" : "FoodFest/E_btn_Play");
        boxes.Children.Clear();
        boxes.Children.Add(new Picture("festive/festival-bar") { Y = -66 });
        if (Festival.Most == 0) return;
        var score = Math.Min(Festival.Score, Festival.Most);
        var reached = Reached(score);
        boxes.Children.Add(new Picture("ui/bar-fill", Road + 20, 24)
        {
            Corner = Spot.Left,
            Anchor = Spot.Center,
            Position = new Vector2(Start, -70),
            FillAmount = reached / (Road + 20),
        });
        foreach (var box in Festival.Boxes) boxes.Children.Add(MakeBox(box, Start + PlaceOf(box.Points)));
        if (score == 0 || Festival.Boxes.Any(box => box.Points == score)) return;
        boxes.Children.Add(new Picture("ui/icons/star", 72, 72)
        {
            Position = new Vector2(Start + reached, -70),
            Children = { new Label($"{score}", Looks.Number with { Size = 26 }) { Y = -2 } },
        });
    }

    private static float PlaceOf(int points) => Road * points / Festival.Most;

    /// <summary>How far along the road the score has come. Between two boxes its star leaves their numbers free.</summary>
    private static float Reached(int score)
    {
        var place = PlaceOf(score);
        if (Festival.Boxes.Any(box => box.Points == score)) return place;
        var first = Festival.Boxes.LastOrDefault(box => box.Points < score) is { } last ? PlaceOf(last.Points) + BesideBox : 0;
        var end = PlaceOf(Festival.Boxes.First(box => box.Points > score).Points) - BesideBox;
        return first < end ? Math.Clamp(place, first, end) : (first + end) / 2;
    }

    private Button MakeBox(FestivalBox box, float x)
    {
        var size = box.Number switch { 1 => 0.9f, 2 => 1.02f, _ => 1.2f };
        var button = new Button { Position = new Vector2(x, -4), Size = new Vector2(160 * size, 170 * size) };
        button.Tapped = () => Tap(box, button);
        var plate = 1 + (0.08f * (box.Number - 1));
        button.Children.Add(
        [
            new Picture("festive/festival-plate")
            {
                Y = -58,
                Zoom = plate,
                Children = { new Label($"{box.Points}", Looks.Number with { Size = 27 }) { Y = -3 } },
            },
            // It grows out of its plate, and leaves the number free.
            new Node("Gift")
            {
                Y = -36,
                Children = { new Figure(box.Picture) { Y = 64 * size, Zoom = size } },
                Components = { new EffectGift { IsOn = box is { IsReached: true, IsTaken: false } } },
            },
        ]);
        if (box.IsTaken) button.Children.Add(new Picture("festive/check-stamp", 68, 68) { Position = new Vector2(56 * size, 46 * size), Rotation = -8 });
        return button;
    }

    private void Tap(FestivalBox box, Node button)
    {
        if (box.IsTaken)
        {
            Bubble.Toggle(button, Texts.Of("FoodFest/E_claimed"), least: 5);
        }
        else if (!box.IsReached)
        {
            ReviewRewardMSB.Show(button, box.Prizes);
        }
        else if (BoxReward2020.Instance is null)
        {
            BoxReward2020.Show(box.Take(), package: box.Picture);
        }
    }

    private static void Played(int score, int taken)
    {
        WorldMapScene.PlayedUpTo(30);
        GameSetting.OpenFoodFest = 61;
        Festival.End.Start(TimeSpan.FromHours(60));
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, score);
        foreach (var box in Festival.Boxes.Take(taken)) DataUtils.SetString(box.Mark, "ok");
    }

    [State]
    private static void Example() => Played(7, 1);

    [State("past a box")]
    private static void Past() => Played(11, 2);

    [State("box to take")]
    private static void Ready() => Played(12, 1);

    [State("done")]
    private static void Done() => Played(20, 3);
}
