namespace Zestova.Game.Tests.Kit;

/// <summary>Short words that come with a tap and go by themselves.</summary>
public sealed class ExplanationsTest : GameTest
{
    /// <summary>
    /// Columns: what is tapped, each with the seconds until the next tap, and the words that are read at the end of them.
    /// A coin and a card are explained, a gift shows what is in it, and the ground has nothing to say.
    /// </summary>
    [Theory]
    [InlineData("coin 0.1, coin 1", "Coin", "Coin")]
    [InlineData("coin 1, coin 0.1, coin 1", "Coin", "", "Coin")]
    [InlineData("coin 1, card 1, card 1, card 1", "Coin", "Card", "", "Card")]
    [InlineData("coin 1, ground 0.5, coin 1, ground 4", "Coin", "", "Coin", "")]
    [InlineData("coin 1.7", "Coin")]
    [InlineData("coin 2.2", "")]
    [InlineData("gift 0.1, gift 1, gift 1, gift 1", "x7", "x7", "", "x7")]
    [InlineData("gift 1, coin 1, gift 1, gift 6", "x7", "Coin", "x7", "")]
    [InlineData("gift 4.5, ground 1", "x7", "")]
    public void OneIsReadAtATimeAndATapOnTheSameTakesItAway(string taps, params string[] read)
    {
        Notice.Show("", "");
        Step(1);
        var window = App.Stage.Root.FindFirst<Notice>()!.Node;
        var things = new Dictionary<string, Node>();
        foreach (var (name, x) in ((string, float)[])[("coin", -400), ("card", 0), ("gift", 400), ("ground", 600)])
        {
            var thing = things[name] = window.AddChild(new Button("ui/row", null, 60, 60) { Position = new Vector2(x, 250) });
            if (name != "ground") ((Button)thing).Tapped = () => Explain(thing, name);
        }
        var seen = new List<string>();
        foreach (var tap in taps.Split(", "))
        {
            var words = tap.Split(' ');
            // A finger rests for a moment.
            App.Stage.Input.Down(Middle(things[words[0]]));
            Step(0.05f);
            App.Stage.Input.Up(Middle(things[words[0]]));
            Step(float.Parse(words[1]));
            seen.Add(string.Join(' ', App.Stage.Root.FindAll<PopupBase>()
                .Where(static bubble => bubble is UIWarningHandle or ReviewRewardMSB && bubble.Node.IsAwake)
                .Select(static bubble => bubble.Node.FindFirst<Label>()!.Text)));
        }
        Assert.Equal(read, seen);

        static void Explain(Node thing, string name)
        {
            if (name == "gift") ReviewRewardMSB.Show(thing, [(REWARD_TYPE.Cupcake, 7)]);
            else Bubble.Toggle(thing, name == "coin" ? "Coin" : "Card");
        }
    }

    /// <summary>It comes by itself: nobody looks there at once.</summary>
    [Fact]
    public void AnExplanationThatNobodyAskedForOutlivesATap()
    {
        Notice.Show("", "");
        Step(1);
        var window = App.Stage.Root.FindFirst<Notice>()!.Node;
        Bubble.Toggle(window, "Coin", least: 4);
        var seen = new List<bool>();
        foreach (var seconds in (float[])[1, 2.5f, 1.5f])
        {
            Step(seconds);
            seen.Add(App.Stage.Root.FindAll<UIWarningHandle>().Any(static bubble => bubble.Node.IsAwake));
            App.Stage.Input.Tap(new Vector2(600, 300));
        }
        Assert.Equal([true, true, false], seen);
    }

    [Fact]
    public void AnExplanationGoesWithWhatItWasSaidOf()
    {
        Notice.Show("", "");
        Step(1);
        var window = App.Stage.Root.FindFirst<Notice>()!.Node;
        var list = window.AddChild(new ScrollView(new Node { Size = new Vector2(100, 800) }, 100, 400));
        var row = list.Content.AddChild(new Node { Size = new Vector2(50) });
        Action[] ends = [() => list.ScrollTo(50), () => row.IsActive = false, static () => Notice.Show("", "")];
        foreach (var end in ends)
        {
            row.IsActive = true;
            Bubble.Toggle(row, "Coin");
            Step(1);
            var bubble = App.Stage.Root.FindAll<UIWarningHandle>().Single(static bubble => bubble.Node.IsAwake);
            end();
            Step(0.1f);
            Assert.False(bubble.Node.IsAwake);
            Step(1);
        }
    }

    [Fact]
    public void WhatIsInAGiftIsToldUntilTheGiftGoesOrIsCovered()
    {
        var gift = App.Stage.Root.AddChild(new Node());
        foreach (var end in (Action[])[static () => Notice.Show("", ""), gift.Dismiss])
        {
            ReviewRewardMSB.Show(gift, [(REWARD_TYPE.Cupcake, 7)]);
            Step(1);
            Assert.NotNull(ReviewRewardMSB.Instance);
            end();
            Step(0.1f);
            Assert.Null(ReviewRewardMSB.Instance);
        }
    }

    /// <summary>Also near the edges of the screen.</summary>
    [Theory]
    [InlineData(-600, 200)]
    [InlineData(0, 0)]
    [InlineData(600, -300)]
    public void WhatIsExplainedIsSeenBelowItsExplanation(float x, float y)
    {
        var chest = App.Stage.Root.AddChild(new Node { Position = new Vector2(x, y), Size = new Vector2(60) });
        Action[] explanations =
        [
            () => Bubble.Toggle(chest, "A long explanation of what is in it"),
            () => ReviewRewardMSB.Show(chest, [(REWARD_TYPE.Gems, 100), (REWARD_TYPE.HeartIntiny, 90), (REWARD_TYPE.Cupcake, 7)]),
        ];
        foreach (var explain in explanations)
        {
            explain();
            Step(1);
            var board = App.Stage.Root.FindAll<Picture>().Single(static picture => picture.IsAwake && picture.Source == "ui/tooltip");
            var size = board.Size / 2;
            Assert.InRange(Middle(board).X, size.X - 640, 640 - size.X);
            Assert.InRange(Middle(board).Y - size.Y, y + 10, y + 70);
            foreach (var words in board.Parent!.FindAll<Label>())
                Assert.InRange(MathF.Abs(Middle(words).X - Middle(board).X) + (words.TextSize.X / 2), 0, size.X);
            // Its tip points down.
            Assert.Equal(1, board.Scale.Y);
        }
    }

    /// <summary>They drift away from what was tapped, on the screen, and stay until they are read. Those of a second tap take their place.</summary>
    [Theory]
    [InlineData(TipDirection.Up, 0, 1)]
    [InlineData(TipDirection.Down, 0, -1)]
    [InlineData(TipDirection.Left, -1, 0)]
    [InlineData(TipDirection.Right, 1, 0)]
    public void ATipDriftsAwayAndIsAlone(TipDirection direction, float x, float y)
    {
        var button = App.Stage.Root.AddChild(new Node { Position = new Vector2(600, 100), Size = new Vector2(60) });
        TipText.CreateSocialError("The first tap", button, direction);
        Step(0.1f);
        Assert.Equal("social/notice-bad", App.Stage.Root.FindFirst<TipText>()!.Node.FindFirst<Picture>()!.Source);
        var words = new string('m', 60);
        TipText.Create(words, button, direction);
        Step();
        var tip = App.Stage.Root.FindAll<TipText>().Single().Node;
        Assert.Equal((words, "social/notice-good"), (tip.FindFirst<Label>()!.Text, tip.FindFirst<Picture>()!.Source));
        Assert.InRange(tip.X + (tip.Children[0].Width / 2), 500, 632);
        var from = tip.Position;
        Assert.InRange(from.Y, 140, 160);
        var (came, letters) = (App.Clock.Real, words.Length);
        Until(() => tip.Opacity < 1);
        Assert.True(App.Clock.Real - came > 3, $"Nobody reads {letters} letters in {App.Clock.Real - came:0.0} seconds.");
        var drift = tip.Position - from;
        Assert.InRange(drift.Length(), 20, 100);
        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), Vector2.Normalize(drift)), 0.1f);
        Assert.Equal(1, tip.Zoom);
        Until(() => tip.IsDestroyed, most: 1);
    }
}
