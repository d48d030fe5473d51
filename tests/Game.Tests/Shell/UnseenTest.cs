namespace Zestova.Game.Tests.Shell;

/// <summary>
/// Wherever a tap takes something or begins a video, on all screens: for a moment after it has come there, or out from behind a window, it does nothing,
/// because nobody can have seen it yet. Soon afterwards it does.
/// </summary>
public sealed class UnseenTest : GameTest
{
    // Seconds after which the screen stands still, and after which a tap can't or may be meant for what has come below it.
    private const float Calm = 1.5f, Unseen = 0.25f, Seen = 0.8f;

    private static readonly Vector2 corner = new(-638, -358);

    [Fact]
    public void WhatNobodyCanHaveSeenCostsNothing()
    {
        var (wrong, prices) = (new List<string>(), 0);
        foreach (var (path, state) in Templates.Looks.ToArray())
        {
            Open(path, state, Calm);
            var places = Reachable().ConvertAll(Middle);
            foreach (var place in places)
            {
                Open(path, state, Calm);
                if (Tap(place) is not { Length: > 0 } price) continue;
                prices++;
                Open(path, state);
                var early = TapOnceItIsThere(place, Unseen);
                Open(path, state);
                var late = TapOnceItIsThere(place, Seen);
                Open(path, state, Calm);
                Templates.Create("Prefabs/ComingSoon", UIController.Instance.Node);
                Step(Calm);
                UIPopup.InFront!.Close();
                var uncovered = TapOnceItIsThere(place, Unseen);
                if ((early, late, uncovered) != ("", price, ""))
                {
                    wrong.Add($"{path} \"{state}\" {place}: {price}, new \"{early}\", seen \"{late}\", uncovered \"{uncovered}\"");
                }
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        Assert.InRange(prices, 60, 200);
    }

    /// <summary>What a box has held still flies to its counter when nothing else is left of the box. In a shift that has stopped, too.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhatLayBehindAGiftSellsAsSoonAsItHearsAgain(float speed)
    {
        App.Clock.Scale = speed;
        var sold = 0;
        var price = UIController.Instance.Node.AddChild(new Button(() => sold += StoreDoor.IgnoresTap() ? 0 : 1) { Size = new Vector2(100) });
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        Step(3);
        BoxReward2020.Instance!.Close();
        var end = App.Clock.Real + 5;
        while (App.Stage.Input.At(default) != price && App.Clock.Real < end) Step();
        App.Stage.Input.Tap(default);
        Step();
        Assert.Equal(1, sold);
    }

    private void Open(string path, string state, float seconds = 0)
    {
        Restart();
        App.Random = new Random(1);
        ConnectDB.LoadDataGame();
        Services.Add(new SkeletonIRVExample());
        Templates.Prepare(path, state);
        AddGems(500);
        AddCoins(50_000);
        DataManager.m_DataCurrency.TotalCard += 50;
        // The player has asked for it, elsewhere on the screen.
        var door = App.Stage.Root.AddChild(new Button { Size = new Vector2(2), Position = corner });
        door.Tapped = () =>
        {
            door.Destroy();
            Templates.Create(path, UIController.Instance.Node);
        };
        Tap(door, seconds);
    }

    private string TapOnceItIsThere(Vector2 place, float wait)
    {
        var (front, since, end) = ((Button?)null, App.Clock.Real, App.Clock.Real + 5);
        while (App.Clock.Real - since < wait)
        {
            Assert.True(App.Clock.Real < end, $"nothing stays at {place}");
            Step();
            var now = Front(place);
            // It may swing past the place and back.
            if (front is null || (now is not null && now != front)) since = App.Clock.Real;
            front = now ?? front;
        }
        return Tap(place);
    }

    // What the player sees there, also while it hears nothing yet.
    private static Button? Front(Vector2 place) => (UIPopup.InFront?.Node ?? App.Stage.Root).FindAll<Button>().LastOrDefault(button =>
    {
        var (from, to) = (button.ToStage(-button.Pivot * button.Size), button.ToStage((Vector2.One - button.Pivot) * button.Size));
        return button.IsAwake && button.Opacity > 0 && place.X > from.X && place.X < to.X && place.Y > from.Y && place.Y < to.Y;
    });

    /// <summary>What a tap takes.</summary>
    private string Tap(Vector2 place)
    {
        var before = Goods();
        App.Stage.Input.Tap(place);
        Step(0.1f);
        if (AllAdsController.IsShowing) return "a video";
        Step(0.6f);
        return string.Join(", ", Goods()
            .Zip(before, static (now, old) => (Gone: old.Count - now.Count, now.What))
            .Where(static change => change.Gone > 0)
            .Select(static change => $"{change.Gone} {change.What}"));
    }

    private static IEnumerable<(string What, int Count)> Goods()
    {
        var player = DataManager.m_DataCurrency;
        return
        [
            ("gems", player.Gems), ("coins", GameConstan.GetCoin(1)), ("other coins", GameConstan.GetCoin(2)),
            ("cards", player.TotalCard), ("lives", GameConstan.GetHeart()),
            .. Enum.GetValues<BOOST_TYPE>().Select(type => ($"{type}", player.GetBooster(type))),
        ];
    }
}
