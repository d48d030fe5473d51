namespace Zestova.Game.Tests.Effects;

/// <summary>What pictures and buttons do to be seen, and to answer a finger.</summary>
public sealed class MotionsTest : GameTest
{
    private static readonly Vector2 place = new(40, -20);

    public static TheoryData<string, Action<Node>> Nudges => new()
    {
        { "a badge", static badge => badge.Hop(place) },
        { "an icon", static icon => icon.Wobble() },
        { "a box that has landed", static box => box.Land() },
        { "a tip", static tip => tip.Swing() },
        { "a new kitchen item", static item => item.Add(new UIEffectItem()).PlayEffect() },
        { "a plate", static plate => plate.Add(new ItemClickEffect()).OnClick() },
        { "the wheel's pointer", static pointer => pointer.Add(new ArrowAnim()).PlayAim() },
    };

    public static TheoryData<string, Action<Vector2>> Remarks => new()
    {
        { "a happy face", ExpressionsController.Show },
        { "praise", PlayYummy.PlayAnim },
        { "a combo", static at => FlyEffectComobo.Show(at, step: 5, coins: 12) },
    };

    [Theory]
    [MemberData(nameof(Nudges))]
    public void WhatMovesForAMomentStandsThereAsBefore(string name, Action<Node> nudge)
    {
        var thing = App.Stage.Root.AddChild(new Node(name) { Position = place });
        Step();
        nudge(thing);
        Step(0.1f);
        Assert.NotEqual((place, Vector2.One, 0), (thing.Position, thing.Scale, thing.Rotation));
        Step(1.5f);
        Assert.Equal((place, Vector2.One, 0), (thing.Position, thing.Scale, thing.Rotation));
    }

    /// <summary>Quick hands tap it while it still springs, or take it and put the next one there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlateStaysAsLargeAsItIsHoweverQuicklyItIsTapped(bool isTaken)
    {
        var click = new ItemClickEffect();
        var plate = App.Stage.Root.AddChild(new Node { Components = { click } });
        Step();
        for (var tap = 0; tap < 5; tap++)
        {
            click.OnClick();
            Step(0.1f);
            if (!isTaken) continue;
            plate.IsActive = false;
            plate.IsActive = true;
        }
        Step(1);
        Assert.Equal(Vector2.One, plate.Scale);
    }

    /// <summary>However quickly it is tapped again, also in a window over a shift that stands still.</summary>
    [Theory]
    [InlineData(typeof(UIButtonClickHandle))]
    [InlineData(typeof(UIButtonHandle))]
    [InlineData(typeof(UIClickHandle))]
    [InlineData(typeof(UIClickHandle1))]
    public void AButtonAnswersAFingerAndHasItsSizeAgain(Type motion)
    {
        App.Clock.Scale = 0;
        var usual = new Vector2(0.8f);
        var button = App.Stage.Root.AddChild(new Button(static () => { }) { Size = new Vector2(100), Scale = usual, Components = { Make(motion) } });
        Step();
        var sizes = new HashSet<Vector2>();
        for (var tap = 0; tap < 3; tap++)
        {
            App.Stage.Input.Down(default);
            Step(0.1f);
            sizes.Add(button.Scale);
            App.Stage.Input.Up(default);
            Step(0.1f);
            sizes.Add(button.Scale);
        }
        Assert.True(sizes.Count > 1);
        Step(1);
        Assert.Equal(usual, button.Scale);
    }

    /// <summary>Also when it was hidden as it came. Some of it comes while the shift stands still.</summary>
    [Theory]
    [InlineData(typeof(CircleEffect), 1, 1)]
    [InlineData(typeof(StatePopupAnimation), 1, 1.3f)]
    [InlineData(typeof(AnimFoodBarWait), 1, AnimFoodBarWait.Last)]
    [InlineData(typeof(ScaleBoxGroupIAP), 0, 1)]
    [InlineData(typeof(UIBubbleHandle), 0, 1)]
    public void WhatSpringsUpIsThereInFull(Type motion, float speed, float size)
    {
        App.Clock.Scale = speed;
        var picture = App.Stage.Root.AddChild(new Picture("ui/row") { Components = { Make(motion) } });
        Step(0.15f);
        picture.IsActive = false;
        Step(0.1f);
        picture.IsActive = true;
        Step(1);
        Assert.Equal((new Vector2(size), 1), (picture.Scale, picture.FillAmount));
    }

    [Fact]
    public void APictureThatTurnsAsItComesStandsUpright()
    {
        var picture = App.Stage.Root.AddChild(new Node { Zoom = 0, Rotation = -90, Components = { new AnimationTutEvent() } });
        Step(1);
        Assert.Equal((Vector2.One, 0), (picture.Scale, picture.Rotation));
    }

    /// <summary>A gift that waits, a bubble about a free video, the one button that leads on.</summary>
    [Theory]
    [InlineData(typeof(AnimationButtonScale))]
    [InlineData(typeof(AnimationsMapButon))]
    [InlineData(typeof(ZoomBtn))]
    [InlineData(typeof(AnimbtnResortMap))]
    [InlineData(typeof(AnimationDailyBonus))]
    [InlineData(typeof(AnimBoostGP))]
    [InlineData(typeof(PlayPoin))]
    [InlineData(typeof(WatchVideoBubble))]
    [InlineData(typeof(EffectClock))]
    [InlineData(typeof(EffectGift))]
    [InlineData(typeof(UIEffectButton))]
    public void WhatWaitsForThePlayerNeverStandsStillForLong(Type motion)
    {
        var thing = App.Stage.Root.AddChild(new Node { Components = { Make(motion) } });
        Step(20);
        var looks = new HashSet<(Vector2, Vector2)>();
        for (var tenth = 0; tenth < 50; tenth++)
        {
            Step(0.1f);
            // Nor does it grow and grow.
            Assert.InRange(thing.Scale.X, 0, 2);
            looks.Add((thing.Position, thing.Scale));
        }
        Assert.True(looks.Count > 1, "It stands still.");
    }

    [Theory]
    [InlineData(typeof(AnimationButtonScale))]
    [InlineData(typeof(AnimBoostGP))]
    [InlineData(typeof(EffectClock))]
    [InlineData(typeof(EffectGift))]
    public void WhatNoLongerWaitsStandsThereAsUsual(Type motion)
    {
        var call = Make(motion);
        var thing = App.Stage.Root.AddChild(new Node { Components = { call } });
        for (var time = 0; time < 2; time++)
        {
            call.IsOn = true;
            Step(1.25f);
            Assert.NotEqual(Vector2.One, thing.Scale);
            call.IsOn = false;
            Step(0.5f);
            Assert.Equal((Vector2.One, 0), (thing.Scale, thing.Rotation));
        }
    }

    [Theory]
    [MemberData(nameof(Remarks))]
    public void WhatIsSaidOverSomebodysHeadCanBeReadThereAndGoes(string name, Action<Vector2> say)
    {
        say(place);
        var remark = Assert.Single(EffectController.Instance.ParentEffect.Children);
        var seconds = 0f;
        Until(
            () =>
            {
                if (Vector2.Distance(place, remark.Position) < 70 && remark is { Opacity: > 0.9f, Zoom: > 0.8f and < 1.2f }) seconds += 1f / Pace;
                return remark.IsDestroyed;
            },
            most: 3);
        Assert.True(seconds > 0.4f, $"Nobody can read {name} in {seconds:0.0} seconds.");
    }

    [Fact]
    public void ThreeDotsComeOneAfterTheOtherWhileThePlayerWaits()
    {
        var dots = App.Stage.Root.AddChild(new Node { Components = { new PlayPoin2() }, Children = { new Node(), new Node(), new Node() } });
        List<int> seen = [];
        for (var tenth = 0; tenth < 100; tenth++)
        {
            Step(0.1f);
            var now = dots.Children.Count(static dot => dot.Opacity > 0);
            if (seen.LastOrDefault(-1) != now) seen.Add(now);
        }
        Assert.Equal([0, 1, 2, 3, 0, 1, 2, 3], seen.Take(8));
    }

    [Fact]
    public void AHandThatAsksForTwoTapsTapsTwiceAsOften()
    {
        var (once, twice) = (Count(taps: 1), Count(taps: 2));
        Assert.True(once > 3);
        Assert.InRange(twice, (2 * once) - 1, (2 * once) + 1);

        int Count(int taps)
        {
            var hand = App.Stage.Root.AddChild(new Pointer { Taps = taps }).FindFirst<Picture>()!;
            var (seen, isLifted) = (0, false);
            for (var frame = 0; frame < 600; frame++)
            {
                Step();
                var height = hand.Position.Length();
                if (height > 10) isLifted = true;
                if (!isLifted || height > 3) continue;
                seen++;
                isLifted = false;
            }
            return seen;
        }
    }

    private static Component Make(Type motion) => (Component)Activator.CreateInstance(motion)!;
}
