using System.Text.RegularExpressions;

namespace Zestova.Game.Tests.Decoration;

public sealed partial class BuildingTest : GameTest
{
    private readonly List<string> saves = [];

    private static DecorateController Area => DecorateController.Instance!;

    private static int Cards => DataManager.m_DataCurrency.TotalCard;

    /// <summary>Both areas from the bare ground to their last thing, by taps alone.</summary>
    [Fact]
    public void TheCardsOfAllLevelsBuildEverythingAndNothingIsPaidTwice()
    {
        Start();
        DataManager.m_DataCurrency.Gems = 60;
        for (var world = 1; world <= 2; world++)
        {
            for (var level = 1; level <= GameData.TotalLevels(world); level++)
            {
                GameSetting.IDWorldMap = world;
                GameSetting.Num_Levels = level;
                for (var stage = 1; stage <= 3; stage++) SetKeyPrefsGameWin.SetKeyPrefs(stage);
                while (new AreaState(world).Open is [var next, ..] && Cards >= next.Card) Build(world, next.ID);
            }
            var area = new AreaState(world);
            Assert.Equal((area.Things, true), (area.Built, area.Big is null));
            Enter(world);
            Assert.Equal(world == 2 ? 1 : 0, App.Stage.Root.FindAll<Aquarium>().Count);
            UIController.Instance.InitMissionNew();
            MissionController.Instance!.Node.FindFirst<TabCard>()!.Show(1);
            Assert.DoesNotContain(MissionController.Instance.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Decorate/MissionPage12"));
        }
        Assert.True(Cards is >= 0 and <= 3, $"{Cards} cards are left over: either the levels bring too many, or what is built costs too few.");

        // Whatever was on the disk at any moment holds each payment whole.
        Assert.InRange(saves.Count, 100, 1000);
        foreach (var save in saves)
        {
            Fresh.Start();
            File.WriteAllText(Path.Combine(Folder, "preferences.json"), save);
            Start();
            CheckBalances();
        }
    }

    /// <summary>Six looks in all are free for a video, in both areas together; after those, or without a connection, gems pay.</summary>
    [Fact]
    public void TheFirstLooksCostAVideo()
    {
        Start();
        (DataManager.m_DataCurrency.TotalCard, DataManager.m_DataCurrency.Gems) = (100, 30);
        Enter(2);
        for (var thing = 1; thing <= 7; thing++) Area.Choose(thing, 1, isPaid: false);
        Assert.Equal(OfferKind.Gems, LookOffer.Of(Area.State, 1, 2).Kind);
        Services.Add(new SkeletonIRVExample());
        for (var thing = 1; thing <= 7; thing++)
        {
            Assert.Equal(thing <= 6 ? OfferKind.Video : OfferKind.Gems, LookOffer.Of(Area.State, thing, 3).Kind);
            Area.Pick(thing);
            Step(1.2f);
            TakeLook(3);
            Step(12);
            var gems = thing <= 6 ? 30 : 30 - Area.State.Price(thing).Gem;
            Assert.Equal((gems, true, 3), (GameConstan.GetGem(), Area.State.Owns(thing, 3), Area.State.Look(thing)));
        }
    }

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
        Step(0.6f);
        // The gift's video would hide the book.
        Tap(MissionController.Instance.Node.FindAll<TextButton>().First(static button => button.IsAwake), 2);
        Assert.Equal((true, null, null), (SelectOptionController.Instance is not null, MissionController.Instance, App.Stage.Root.FindFirst<PracticeVideo>()));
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

    /// <summary>From the list to the photo of the whole garden.</summary>
    [Fact]
    public void BuildingTheLastThingIsHeard()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 1000;
        Enter(1);
        for (var thing = 1; thing < Area.State.Things; thing++) Area.Choose(thing, 1, isPaid: false);
        Step(3);
        var heard = Hear(() =>
        {
            SendACard();
            Step(1.2f);
            // The list's counter falls as soon as the card flies, before it is paid.
            Assert.Equal($"{Cards - Area.State.Price(Area.State.Things).Card}", MissionController.Instance!.Node.FindFirst<CurrencyBar>()!.Number.Text);
            Step(2);
            TakeLook(1);
            Step(3);
        });
        Assert.Equal("Pop-open key_collect Magic snd_BtnNormal Win-Game", heard);
    }

    /// <summary>As after a click that has brought the window back: the recipe book stays open for the next one.</summary>
    [Fact]
    public void NoCardIsPaidWhileNothingIsSold()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Pick(1);
        Step(1.2f);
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
        Step(1.2f);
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

    [Fact]
    public void ALookThatIsFreeCostsNothingWhenTheConnectionGoes()
    {
        Start();
        (DataManager.m_DataCurrency.TotalCard, DataManager.m_DataCurrency.Gems) = (100, 30);
        Enter(1);
        Area.Choose(1, 1, isPaid: false);
        Services.Add(new SkeletonIRVExample());
        Area.Pick(1);
        Step(1.2f);
        InternetReachabilityVerifier.HasBegun = false;
        TakeLook(3);
        Step(3);
        Assert.Equal((30, false), (GameConstan.GetGem(), Area.State.Owns(1, 3)));
        Assert.NotNull(App.Stage.Root.FindFirst<UINoInternetHandle>());
    }

    [Fact]
    public void NoTapKeepsThePhotoOfTheWholeGardenAway()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 1000;
        Enter(1);
        for (var thing = 1; thing <= Area.State.Things; thing++) Area.Choose(thing, 1, isPaid: false);
        Step(0.5f);
        Tap(ButtonMap.Instance!.Find("map")!);
        Step(4);
        Assert.IsType<CongratDecorate>(UIController.Instance.Newest).Close();
        Step(1);
        // Another look is nothing new.
        Area.Choose(1, 2, isPaid: true);
        Step(4);
        Assert.Null(App.Stage.Root.FindFirst<CongratDecorate>());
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

    /// <summary>The gate falls into its place, the path unrolls.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatWasBuiltIsSeenWhole(int thing)
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Choose(thing, 1, isPaid: false);
        Step(3);
        var shown = Area.lstClone[thing - 1].Children[^1];
        Assert.Equal((Vector2.One, default, 1), (shown.Scale, shown.Position, shown.Opacity));
    }

    /// <summary>Quick hands tap it while it still falls.</summary>
    [Fact]
    public void WhatWasJustBuiltStandsOnTheGroundInEachLook()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Assert.True(Area.Choose(1, 1, isPaid: true));
        Step(0.25f);
        Area.Pick(1);
        Step(0.1f);
        SelectOptionController.Instance!.SetOption(3);
        // The dust has settled.
        Step(3);
        Assert.Equal(default, Area.lstClone[0].Children[^1].Position);
    }

    /// <summary>It comes a moment after the last thing was chosen, once and never again. The player is about to tap something in the garden.</summary>
    [Fact]
    public void ThePhotoOfAllThatWasBuiltStaysForATapThatWasMeantForTheGarden()
    {
        UIController.Instance.InitCongratDecorate();
        foreach (var isGone in (bool[])[false, true])
        {
            Step(0.2f);
            App.Stage.Input.Tap(new Vector2(300, 60));
            Step(1);
            Assert.Equal(isGone, App.Stage.Root.FindFirst<CongratDecorate>() is null);
        }
    }

    [Fact]
    public void BothEndsOfTheHarbourPassByInItsPhoto()
    {
        Templates.Prepare("Prefabs/CongratDecorate", "harbour");
        UIController.Instance.InitCongratDecorate();
        Step();
        var photo = App.Stage.Root.FindAll<Node>().First(static node => node.Name == "Photo").Children[0];
        var places = new List<float>();
        for (var tenths = 0; tenths < 300; tenths++)
        {
            places.Add(photo.X);
            Step(0.1f);
        }
        Assert.Equal((photo.Width - photo.Parent!.Width) / 2, places.Max(), 1f);
        Assert.Equal(-places.Max(), places.Min(), 1f);
    }

    [GeneratedRegex("\"Rewarded\":true")]
    private static partial Regex Claimed();

    /// <summary>What the player has is what he won, less what stands there.</summary>
    private static void CheckBalances()
    {
        var (cards, gems) = (6, 60);
        for (var world = 1; world <= 2; world++)
        {
            cards += Enumerable.Range(1, GameData.TotalLevels(world)).Count(level => GameSetting.CheckCardDone(world, level));
            var area = new AreaState(world);
            for (var thing = 1; thing <= area.Things; thing++)
            {
                if (!area.IsBuilt(thing)) continue;
                cards -= area.Price(thing).Card;
                gems -= area.Price(thing).Gem * (Enumerable.Range(1, 3).Count(look => area.Owns(thing, look)) - 1);
            }
            var claimed = Claimed().Count(DataManager.m_DataDecorate.GetString(world == 1 ? "Processmsb" : "Processmsb2"));
            gems += ConnectDB.BigMissions(world).OrderBy(static row => row.Key).Take(claimed)
                .Sum(static row => row.Value.Prizes.Where(static prize => prize.Kind == REWARD_TYPE.Gems).Sum(static prize => prize.Amount));
        }
        Assert.Equal((cards, gems), (Cards, GameConstan.GetGem()));
    }

    private void Start()
    {
        Restart(Folder);
        ConnectDB.LoadDataGame();
        MoreTutorialBase.SkipAll();
    }

    private void Enter(int area)
    {
        Scenes.Open(area == 1 ? 3 : 5);
        Step(0.2f);
    }

    /// <summary>Closes the game and starts it again.</summary>
    private void Restart(int area)
    {
        var before = (Cards, GameConstan.GetGem(), Area.State.Built);
        var world = GameSetting.IDWorldMap;
        App.Preferences.Flush();
        Start();
        GameSetting.IDWorldMap = world;
        Enter(area);
        Assert.Equal(before, (Cards, GameConstan.GetGem(), Area.State.Built));
    }

    private void Build(int area, int thing)
    {
        Enter(area);
        var cards = Cards;
        SendACard();
        Step(3);
        var look = 1 + (thing % 3);
        TakeLook(look);
        Assert.Equal((cards - Area.State.Price(thing).Card, look), (Cards, Area.State.Look(thing)));
        Step(2.5f);
        App.Stage.Root.FindFirst<CongratDecorate>()?.Close();
        Step(0.5f);
        if (thing % 5 == 0) ChangeLook(thing, 1 + ((thing + 1) % 3));
        if (Area.State.Big is { IsDone: true }) Claim();
        Restart(area);
    }

    /// <summary>Begins the first thing of the list: its card sets out.</summary>
    private void SendACard()
    {
        Tap("List");
        Step(1);
        Tap(MissionController.Instance!.lstItemmissionClone[0].btnDoit);
    }

    private void ChangeLook(int thing, int look)
    {
        var gems = GameConstan.GetGem() - Area.State.Price(thing).Gem;
        if (gems < 0) return;
        var item = Area.lstClone[thing - 1];
        PichZoom.instance!.Camera.Look(item.Middle, 16);
        // Some of it can always be hit, whatever stands before it.
        var places =
            from x in Enumerable.Range(-6, 13)
            from y in Enumerable.Range(-6, 13)
            select item.ToStage(new Vector2(x * item.Width, (y + 6) * item.Height) / 13);
        App.Stage.Input.Tap(places.First(place => App.Stage.Input.At(place) == item));
        Step(1.5f);
        TakeLook(look);
        Assert.Equal((gems, look), (GameConstan.GetGem(), Area.State.Look(thing)));
        Step(1);
    }

    private void TakeLook(int look)
    {
        Tap(App.Stage.Root.FindAll<LookPage>()[look - 1]);
        Tap("Choose");
    }

    private void Claim()
    {
        Tap("List");
        Step(1);
        Tap("Chest");
        Step(3);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.Equal((null, null), (BoxReward2020.Instance, MissionController.Instance));
    }

    private static Button Find(string name) => App.Stage.Root.FindAll<Button>().Last(button => button.Name == name);

    private void Tap(string name) => Tap(Find(name));

    /// <summary>Taps, and keeps what is on the disk after each frame that follows.</summary>
    private void Tap(Node node)
    {
        App.Stage.Input.Tap(node.StagePosition);
        for (var frame = 0; frame < 6; frame++)
        {
            Step();
            App.Preferences.Flush();
            if (File.ReadAllText(Path.Combine(Folder, "preferences.json")) is var save && save != saves.LastOrDefault()) saves.Add(save);
        }
    }
}
