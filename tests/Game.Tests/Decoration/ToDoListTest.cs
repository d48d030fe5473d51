namespace Zestova.Game.Tests.Decoration;

/// <summary>The list of what can be built, with its big mission and its inbox.</summary>
public sealed class ToDoListTest : DecorationTest
{
    /// <summary>A hand shows the to-do list to whoever can build something, until he has looked around or changes what is there.</summary>
    [Theory]
    [InlineData(100, true, false)]
    [InlineData(100, true, true)]
    [InlineData(0, false, false)]
    public void WhoeverComesWithEnoughCardsIsShownTheList(int cards, bool isShown, bool isChanging)
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = cards;
        Enter(1);
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene);
        Assert.Equal(isShown, Area.Arrow is { IsAwake: true });
        // A tap that trembles leaves it there.
        PichZoom.instance!.Down(default);
        PichZoom.instance.Moved(new Vector2(1, 1));
        Step();
        Assert.Equal(isShown, Area.Arrow.Alive() is not null);
        if (isChanging) Area.Pick(1);
        else PichZoom.instance.Moved(new Vector2(5, 5));
        Step();
        Assert.Null(Area.Arrow.Alive());
    }

    /// <summary>Gems would do as well, but nobody has said so.</summary>
    [Fact]
    public void WhoeverHasTooFewCardsIsToldWhereToGetMore()
    {
        Start();
        (DataManager.m_DataCurrency.TotalCard, DataManager.m_DataCurrency.Gems) = (0, 99);
        Enter(1);
        SendACard();
        Step(2);
        Assert.Equal(
            (typeof(MoreTicket), null, false, 99),
            (UIController.Instance.Newest?.GetType(), MissionController.Instance, Area.State.IsBuilt(1), GameConstan.GetGem()));
    }

    /// <summary>He may have opened it again, or something else. The card flies for a second, then what it builds leaves the list.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1.3f)]
    public void WhoeverClosesTheListWhileACardFliesChoosesNoLook(float after)
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        SendACard();
        Step(after);
        App.Stage.Input.Press(Key.Escape);
        Step(0.5f);
        Assert.False(CardFlight.IsFlying);
        Tap("List");
        Step(2);
        Assert.Null(SelectOptionController.Instance);
        Assert.Equal((100, 0), (Cards, Area.State.Built));
    }

    [Fact]
    public void WhoeverLooksIntoTheInboxWhileACardFliesChoosesALookAllTheSame()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Services.Add(new SkeletonIRVExample());
        SendACard();
        // It comes from the counter at the top, and until it lands nothing else begins.
        Assert.InRange(EffectController.Instance.ParentEffect.FindFirst<Picture>()!.StagePosition.Y, 150, 300);
        Tap("Chest");
        Assert.Null(ReviewRewardMSB.Instance);
        MissionController.Instance!.Node.FindFirst<TabCard>()!.Show(1);
        // The gift's video would hide the book.
        MissionController.Instance.Node.FindAll<TextButton>().First(static button => button.IsAwake).Tap();
        Step(2);
        Assert.Equal((true, null, null), (SelectOptionController.Instance is not null, MissionController.Instance, App.Stage.Root.FindFirst<PracticeVideo>()));
    }

    [Fact]
    public void WhatWasBuiltIsSeenToCountForTheBigMission()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Choose(1, 1, isPaid: false);
        Step(3);
        Tap("List");
        Step(2);
        Assert.InRange(MissionController.Instance!.Node.FindFirst<LoadingBar>()!.Progress, 0.01f, 0.99f);
        // Until then its chest shows what it will pay.
        var gems = GameConstan.GetGem();
        Tap("Chest");
        Assert.Equal(
            Area.State.Big!.Row.Prizes.Select(static prize => RewardCell.Icon(prize.Kind)),
            ReviewRewardMSB.Instance!.Node.FindFirst<Row>()!.FindAll<Picture>().Select(static picture => picture.Source));
        Assert.Equal(gems, GameConstan.GetGem());
    }

    [Fact]
    public void TheGiftOfTheInboxIsThereAgainWithTheNewDay()
    {
        Start();
        DataManager.m_DataDecorate.NumAdsDecoMissionWatched = 99;
        Enter(1);
        Tap("List");
        Step(1);
        MissionController.Instance!.Node.FindFirst<TabCard>()!.Show(1);
        var gift = MissionController.Instance.Node.FindAll<TextButton>().First(static button => button.IsAwake);
        Assert.False(gift.IsEnabled);
        Time.Advance(TimeSpan.FromHours(12));
        Step();
        Assert.True(gift.IsEnabled);
    }

    /// <summary>One of the gifts that the table names, once for each video, and no more of them than it allows.</summary>
    [Fact]
    public void TheGiftOfTheInboxIsPaidForEachVideo()
    {
        Start();
        Services.Add(new SkeletonIRVExample());
        Enter(1);
        Tap("List");
        Step(1);
        MissionController.Instance!.Node.FindFirst<TabCard>()!.Show(1);
        Step(1);
        var gift = MissionController.Instance.Node.FindAll<TextButton>().First(static button => button.IsAwake);
        // So many that they can't all be the same by chance.
        var rules = Table.AdsDecoMission.Value[0];
        (rules.NumAds, Pace) = (12, 10);
        var gifts = new HashSet<string>();
        for (var left = rules.NumAds; left > 0; left--)
        {
            Assert.True(gift.IsEnabled);
            Tap(gift);
            Step(12);
            gifts.Add(BoxReward2020.Instance!.Node.FindAll<RewardCell>().Single().Face.Source);
            BoxReward2020.Instance.Close();
            Step(1);
        }
        Assert.Equal((false, rules.NumAds), (gift.IsEnabled, Deeds.GetScore((int)Deed.WatchGiftVideo)));
        Assert.Subset(rules.Prizes.Select(static prize => RewardCell.Icon(prize.Kind)).ToHashSet(), gifts);
        Assert.NotEqual(1, gifts.Count);
    }
}
