namespace Zestova.Game.Tests.Effects;

/// <summary>Small things that move by themselves.</summary>
public sealed class LifeTest : GameTest
{
    [Fact]
    public void ABubbleDriftsAboutItsPlaceForEver()
    {
        var bubble = App.Stage.Root.AddChild(new Node { Position = new Vector2(300, 0) });
        var drift = bubble.Add(new AnimFly());
        Step();
        drift.SetPosRanDom();
        var places = new HashSet<Vector2>();
        for (var leg = 0; leg < 6; leg++)
        {
            Step(15);
            // Whenever the map is shown again, it sets out anew.
            if (leg == 3) drift.SetPosRanDom();
            Assert.InRange(bubble.X, 150, 450);
            Assert.InRange(bubble.Y, 50, 150);
            places.Add(bubble.Position);
        }
        Assert.True(places.Count > 3);
    }

    /// <summary>From either side it crosses the whole street, whatever side it came from before.</summary>
    [Fact]
    public void TheDonutVanComesAgainAndAgain()
    {
        var van = App.Stage.Root.AddChild(new Node { Components = { new CarDonut() } });
        for (var drive = 0; drive < 10; drive++)
        {
            Until(() => MathF.Abs(van.X) > 900, most: 15);
            Until(() => MathF.Abs(van.X) < 60, most: 15);
            var before = van.X;
            Step();
            Assert.True(van.X > before == van.Scale.X > 0, "It drives backwards.");
        }
    }

    [Fact]
    public void AGiftPopsWhenItWasTakenAndComesBack()
    {
        var gift = App.Stage.Root.AddChild(AnimbubbleFree.Make());
        Step();
        var bubble = gift.Get<AnimbubbleFree>()!;
        var jiggles = 0;
        gift.Ended += _ => jiggles++;
        bubble.Fill(true);
        Step(9);
        Assert.Equal((true, 2), (gift.IsActive, jiggles));
        bubble.Fill(false);
        Step(0.1f);
        Assert.Equal("pop", gift.Clip);
        Step(1);
        Assert.False(gift.IsActive);
        bubble.Fill(true);
        Step(0.1f);
        Assert.Equal((true, "jiggle"), (gift.IsActive, gift.Clip));
        // The next gift comes while the bubble still pops.
        bubble.Fill(false);
        Step(0.1f);
        bubble.Fill(true);
        Step(1);
        Assert.True(gift.IsActive);
    }

    [Fact]
    public void AShakenViewComesToRestWhereItWasGoing()
    {
        var view = App.Stage.Root.AddChild(new Node()).Add(new CameraControl());
        Step();
        view.Move(200, 0);
        Shake();
        Step(2);
        Assert.Equal(new Vector2(200, 0), view.Node.Position);

        view.SetPosition(50, 0);
        Shake();
        Step(2);
        Assert.Equal(new Vector2(50, 0), view.Node.Position);

        Shake();
        view.Move(100, 0);
        Step(2);
        Assert.Equal(new Vector2(150, 0), view.Node.Position);

        void Shake()
        {
            view.Shake(9, 7, 420);
            Step(0.1f);
            Assert.NotEqual(0, view.Node.Y);
        }
    }

    [Fact]
    public void ThreeFishFollowEachOtherByTurnsAtTwoPlaces()
    {
        var school = App.Stage.Root.AddChild(new Node { Components = { new AnimFishFlyController() } });
        foreach (var (seconds, places) in ((float, float[])[])
            [
                (1.1f, [0]), (0.5f, [0, 0]), (0.5f, [0, 0, 0]),
                (2, [100, 0, 0]), (1, [100, 100, 100]), (3, [0, 0, 0]),
            ])
        {
            Step(seconds);
            Assert.Equal(places, school.Children.Where(static fish => fish.IsActive).Select(static fish => fish.X));
        }
    }

    [Fact]
    public void ARopeEndsAtTheBoatWhereverThatDrifts()
    {
        var boat = App.Stage.Root.AddChild(new Node { Position = new Vector2(300, -40) });
        var rope = App.Stage.Root.AddChild(new Node
        {
            Size = new Vector2(100, 3), Pivot = Spot.Left, Position = new Vector2(100, 60), Components = { new RotateToTarget(boat, new Vector2(-20, 5)) },
        });
        boat.MoveTo(260, 90, 9);
        for (var tenth = 0; tenth < 12; tenth++)
        {
            Step(0.1f);
            Assert.Equal(0, Vector2.Distance(boat.StagePosition + new Vector2(-20, 5), rope.ToStage(new Vector2(100, 0))), 1f);
        }
    }

    /// <summary>From lamp to lamp: it shines in none of the gaps between them.</summary>
    [Fact]
    public void ALightOnAGridGoesInSteps()
    {
        var lamps = App.Stage.Root.AddChild(new Node { Position = new Vector2(7, 11) });
        var light = lamps.AddChild(new Node { Position = new Vector2(5, 40), Components = { new AutoSnap(new Vector2(0, 20), lamps) } });
        light.MoveYTo(-40, 1).Ease(Ease.Linear);
        var places = new List<Vector2>();
        for (var frame = 0; frame < 70; frame++)
        {
            Step();
            places.Add(light.Position);
        }
        Assert.Equal([40, 20, 0, -20, -40], places.Select(static place => MathF.Round(place.Y, 2)).Distinct());
        Assert.All(places, static place => Assert.Equal(5, place.X, 0.01f));
    }

    [Theory]
    [InlineData("garden/fountain-1", true)]
    [InlineData("garden/bench-1", false)]
    public void WhatHasClipsMoves(string name, bool moves) => Assert.Equal(moves, Being.Look(name) is Figure);

    [Theory]
    [InlineData("swan", "swim")]
    [InlineData("leaping-fish", "leap")]
    public void AnimalsLiveWhereTheyWerePut(string name, string clip)
    {
        new Being(name, clip, 0.7f, [new(10, 20)]).Live(App.Stage.Root, new Vector2(300, 0));
        Assert.Equal(new Vector2(310, 20), App.Stage.Root.Children[^1].Position);
    }

    [Fact]
    public void ASwanLooksWhereItSwims()
    {
        new Being("swan", "swim", 0.7f, [new(0, 0), new(-80, 0)], 3).Live(App.Stage.Root);
        var swan = App.Stage.Root.Children[^1];
        for (var round = 0; round < 2; round++)
        {
            Until(() => swan.X < -60);
            Assert.True(swan.Scale.X < 0);
            Until(() => swan.X > -20);
            Assert.True(swan.Scale.X > 0);
        }
    }

    /// <summary>Into the distance, one at a time.</summary>
    [Fact]
    public void CarsDriveAwayAndGrowSmaller()
    {
        var road = App.Stage.Root.AddChild(new Node { Components = { new Careffect(new(-128, 174), new(-256, 198), 0.26f, 0.16f) } });
        for (var drive = 0; drive < 3; drive++)
        {
            for (var tenths = 0; tenths < 200 && road.Children.Count == 0; tenths++) Step(0.1f);
            var car = Assert.Single(road.Children);
            var (place, size) = (car.Position, car.Scale);
            Assert.True(size.X < 0, "It drives backwards.");
            Step(1);
            Assert.Equal((true, true), (car.X < place.X, car.Scale.Y < size.Y));
            for (var tenths = 0; tenths < 200 && !car.IsDestroyed; tenths++) Step(0.1f);
            Assert.Empty(road.Children);
        }
    }

    [Fact]
    public void SnowFallsAndBeginsAnewAtTheTop()
    {
        var snow = App.Stage.Root.AddChild(new Snow());
        Step();
        for (var second = 0; second < 25; second++)
        {
            var heights = snow.Children.Select(static flake => flake.Y).ToArray();
            Step(1);
            Assert.All(snow.Children.Zip(heights), static flake => Assert.True(flake.First.Y < flake.Second || flake.First.Y > 250));
        }
    }

    [Fact]
    public void AComboSaysHowLongItIsAndWhatItPays() =>
        Assert.Equal(["x5", "+12"], FlyEffectComobo.Show(default, step: 5, coins: 12).FindAll<Label>().Select(static label => label.Text));

    [Fact]
    public void ALongerComboIsLargerAndTheLongestByFar()
    {
        var sizes = Enumerable.Range(3, 6).Select(static step => FlyEffectComobo.Show(default, step, coins: 1).FindFirst<Label>()!.Look.Size).ToArray();
        Assert.Equal(sizes.Order(), sizes);
        Assert.True(sizes[5] > 1.2f * sizes[4]);
    }

    [Fact]
    public void ALongerComboTakesThePlaceOfTheLastOneAtTheSameGuest()
    {
        var (first, other) = (FlyEffectComobo.Show(default, step: 3, coins: 4), FlyEffectComobo.Show(new Vector2(200, 0), step: 4, coins: 6));
        var second = FlyEffectComobo.Show(default, step: 5, coins: 9);
        Step(0.2f);
        Assert.Equal((0, 1, 1), (first.Opacity, other.Opacity, second.Opacity));
    }

    [Fact]
    public void WhoeverHasSaidHisLineStandsThere()
    {
        var guide = App.Stage.Root.AddChild(new Figure("people/guide", "idle") { Components = { new UICharacterHandle() } });
        Step();
        guide.Play("say", loop: false);
        Step(0.1f);
        Assert.Equal("say", guide.Clip);
        Step(guide.LengthOf("say"));
        Assert.Equal("idle", guide.Clip);
    }

    [Fact]
    public void WordsLeadOnWhenAllOfThemStandThere()
    {
        var next = App.Stage.Root.AddChild(new Node());
        var text = App.Stage.Root.AddChild(new Label("Tap it: <b", Looks.Body));
        var typing = text.Add(new UIEffect(next));
        Step(0.1f);
        // What is said begins anew.
        typing.Type();
        Step(0.1f);
        Assert.Equal(0, next.Opacity);
        Assert.InRange(text.LettersShown!.Value, 1, 9);
        Step(0.2f);
        Assert.Equal((1, null), (next.Opacity, text.LettersShown));
    }

    /// <summary>An empty window would keep all taps from the map.</summary>
    [Fact]
    public void ABoardOfKitsTakesItsWindowWithIt()
    {
        Templates.Prepare("Prefabs/Starter_Kits", "");
        var window = Templates.Create<UIPopup>("Prefabs/Starter_Kits", UIController.Instance.Node)!;
        Step(2);
        window.HidePopup();
        Step(1);
        Assert.True(window.IsDestroyed);
    }

    [Fact]
    public void ATitleThatRollsInStandsThereInFull()
    {
        var rolling = new RollingTextFade();
        var title = App.Stage.Root.AddChild(new Label("All yours!", Looks.Title) { Components = { rolling } });
        Step(0.1f);
        Assert.True(!rolling.isCompleteText && title.LettersShown < 10);
        Step(1);
        Assert.Equal((true, null), (rolling.isCompleteText, title.LettersShown));
    }

    [Fact]
    public void ANumberCountsOnFromWhatItShows()
    {
        var count = new CountingLabel();
        var label = App.Stage.Root.AddChild(new Label("", Looks.Plate, 100, 30) { Components = { count } });
        Step();
        count.SetValue(50);
        Assert.False(count.IsCounting);
        count.CountTo(60);
        Step(0.5f);
        Assert.InRange(int.Parse(label.Text), 51, 59);
        count.SetValue(50);
        Step(0.3f);
        Assert.Equal("50", label.Text);

        // Hidden meanwhile, it shows all of it at once.
        count.CountTo(60);
        Step(0.5f);
        label.IsActive = false;
        Assert.Equal(("60", false), (label.Text, count.IsCounting));
    }
}
