namespace Zestova.Game.Tests.Decoration;

/// <summary>The recipe book, from which each thing gets its look.</summary>
public sealed class LooksTest : DecorationTest
{
    /// <summary>Six looks in all are free for a video, in both areas together; after those, or without a connection, gems pay.</summary>
    [Fact]
    public void TheFirstLooksCostAVideo()
    {
        Start();
        Table.AdsDecoMission.Value[1].NumAds = 6;
        (DataManager.m_DataCurrency.TotalCard, DataManager.m_DataCurrency.Gems) = (100, 30);
        Enter(2);
        for (var thing = 1; thing <= 7; thing++) Area.Choose(thing, 1, isPaid: false);
        Assert.Equal(OfferKind.Gems, LookOffer.Of(Area.State, 1, 2).Kind);
        Services.Add(new SkeletonIRVExample());
        for (var thing = 1; thing <= 7; thing++)
        {
            Assert.Equal(thing <= 6 ? OfferKind.Video : OfferKind.Gems, LookOffer.Of(Area.State, thing, 3).Kind);
            Area.Pick(thing);
            SeeBook();
            TakeLook(3);
            Step(12);
            var gems = thing <= 6 ? 30 : 30 - Area.State.Price(thing).Gem;
            Assert.Equal((gems, true, 3), (GameConstan.GetGem(), Area.State.Owns(thing, 3), Area.State.Look(thing)));
        }
        Enter(1);
        Area.Choose(1, 1, isPaid: false);
        Assert.Equal(OfferKind.Gems, LookOffer.Of(Area.State, 1, 3).Kind);
    }

    [Fact]
    public void ALookThatIsFreeCostsNothingWhenTheConnectionGoes()
    {
        Start();
        (DataManager.m_DataCurrency.TotalCard, DataManager.m_DataCurrency.Gems) = (100, 30);
        Enter(1);
        Area.Choose(1, 1, isPaid: false);
        Services.Add(new SkeletonIRVExample());
        Area.Pick(1);
        SeeBook();
        InternetReachabilityVerifier.HasBegun = false;
        TakeLook(3);
        Step(3);
        Assert.Equal((30, false), (GameConstan.GetGem(), Area.State.Owns(1, 3)));
        Assert.NotNull(App.Stage.Root.FindFirst<UINoInternetHandle>());
    }

    /// <summary>As after a click that has brought the window back: the recipe book stays open for the next one.</summary>
    [Fact]
    public void NoCardIsPaidWhileNothingIsSold()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Pick(1);
        SeeBook();
        App.Stage.Input.Move(Find("Choose").StagePosition);
        Step();
        StoreDoor.IgnoreSecondTap();
        TakeLook(1);
        Assert.Equal((100, true), (Cards, SelectOptionController.Instance is not null));
        Step(1);
        TakeLook(1);
        Assert.True(Cards < 100);
    }

    /// <summary>When the book opens, the right-hand page is still folded onto the middle one.</summary>
    [Fact]
    public void ATapOnTheMiddlePageMeansThatPage()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Pick(1);
        Step(0.2f);
        Tap(App.Stage.Root.FindAll<LookPage>()[1], 1);
        Assert.Equal(2, SelectOptionController.Instance!.Option);
    }

    [Fact]
    public void ATapOnTheThingItselfTakesNoLookBackThatIsTriedOn()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Choose(1, 1, isPaid: false);
        Step(3);
        Area.Pick(1);
        SeeBook();
        SelectOptionController.Instance!.SetOption(3);
        App.Stage.Input.Tap(Area.lstClone[0].ToStage(new Vector2(0, 100)));
        Step(1);
        Assert.Equal(3, SelectOptionController.Instance!.Option);
        // When the book closes, the look that was bought stands there again, alone.
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.Equal((1, 1), (Area.lstClone[0].option, Area.lstClone[0].Children.Count));
        // What was only tried on has gone.
        Area.Pick(2);
        Step(1);
        Assert.True(Area.lstClone[1].IsActive);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.False(Area.lstClone[1].IsActive);
    }

    /// <summary>The gate stands, the path behind it lies flat.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatIsBeingChosenMovesInEachLook(int thing)
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        for (var built = 1; built <= thing; built++) Area.Choose(built, 1, isPaid: false);
        Area.Pick(thing);
        Step(1.1f);
        SelectOptionController.Instance!.SetOption(3);
        var shown = Area.lstClone[thing - 1].Children[^1];
        var before = (shown.Scale, shown.Opacity);
        Step(0.15f);
        Assert.NotEqual(before, (shown.Scale, shown.Opacity));
        // When the book closes, it stands still.
        App.Stage.Input.Press(Key.Escape);
        for (var part = 0; part < 10; part++)
        {
            Step(0.15f);
            shown = Area.lstClone[thing - 1].Children[^1];
            Assert.Equal((Vector2.One, 1), (shown.Scale, shown.Opacity));
        }
    }
}
