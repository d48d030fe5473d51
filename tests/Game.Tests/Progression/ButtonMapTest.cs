namespace Zestova.Game.Tests.Progression;

/// <summary>The round buttons of the map.</summary>
public sealed class ButtonMapTest : GameTest
{
    private static readonly Vector2 corner = new(-52, 54);

    [Fact]
    public void AButtonComesAndGoesAndTheOthersCloseUp()
    {
        var (level, waiting, left) = (0, 2, TimeSpan.FromDays(2));
        var map = Show(
            new("shop", MapCorner.MyThings) { When = () => level >= 5 },
            new("backpack", MapCorner.MyThings, nameof(UIController.InitSetting)) { Waiting = () => waiting },
            new("mail", MapCorner.MyThings) { Left = () => left });
        Assert.Null(map.Find("shop"));
        Assert.Equal(corner, map.Find("backpack")!.Position);
        Assert.Contains("2", Words(map.Find("backpack")!));
        Assert.Contains(Texts.Of("SSP/main_days", 2), Words(map.Find("mail")!));

        (level, waiting, left) = (5, 0, TimeSpan.Zero);
        Step(2);
        Assert.Equal(corner, map.Find("shop")!.Position);
        Assert.Equal(corner - new Vector2(96, 0), map.Find("backpack")!.Position);
        Assert.Empty(Words(map.Find("backpack")!));
        Assert.Null(map.Find("mail"));

        ((Button)map.Find("backpack")!).Tap();
        Assert.IsType<SettingControler>(UIController.Instance.Newest);
    }

    /// <summary>The piggy bank could be bought once more in the second after its payment had come.</summary>
    [Fact]
    public void WhatHasJustGoneCanNoLongerBeOpened()
    {
        var isThere = true;
        var button = (Button)Show(new MapButton("piggy", MapCorner.Offers, nameof(UIController.InitSetting)) { When = () => isThere }).Find("piggy")!;
        isThere = false;
        button.Tap();
        Assert.Null(UIController.Instance.Newest);
    }

    /// <summary>A letter from another server may bring any number of boosters, and they stay in the save.</summary>
    [Fact]
    public void CountlessBoostersKeepNoneOfThemAway()
    {
        var player = DataManager.m_DataCurrency;
        (player.Boost1, player.Boost3) = (int.MaxValue, int.MaxValue);
        Assert.NotNull(Show([.. MapButtons.All]).Find("settings"));
    }

    [Fact]
    public void NothingOfThemIsLeftOverAPopup()
    {
        string[] four = ["settings", "piggy", "video", "kit"];
        var map = Show([.. four.Select(static name => new MapButton(name, MapCorner.Offers))]);
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        Step(1);
        Assert.All(four, name => Assert.True(map.Find(name)!.StagePosition.X > (App.Stage.Root.Width / 2) + 30));
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi);
        Step(1);
        Assert.Equal((App.Stage.Root.Width / 2) - 52, map.Find("settings")!.StagePosition.X);
    }

    /// <summary>While another screen is open they wait outside the game, where a narrower window has a frame.</summary>
    [Fact]
    public void NothingOfThemCanBeTappedBesideTheGame()
    {
        App.Stage.View = new View(1024, 768);
        WorldMapScene.LivelyDay(30);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        UIController.Instance.InitSetting();
        Step(1);
        Tap(ButtonMap.Instance!.Find("shop"), 1);
        Assert.IsType<SettingControler>(UIController.Instance.Newest);
    }

    /// <summary>None leads nowhere, none leaves the map without its buttons.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(60)]
    public void EveryButtonOpensItsScreenAndComesBack(int level)
    {
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.LivelyDay(level);
        MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        // Teams need a server, once they are open. The menu opens no screen.
        var others = level < GameSetting.LEVEL_UNLOCK_SOCIAL ? ["decorate", "menu"] : new[] { "decorate", "menu", "team" };
        var buttons = App.Stage.Root.FindAll<RoundButton>().Where(button => button.IsAwake && !others.Contains(button.Line.Name)).ToArray();
        Assert.Contains(buttons, static button => button.Line.Name == "settings");
        foreach (var button in buttons)
        {
            Tap(button, 1);
            var popup = UIController.Instance.Newest as UIPopup;
            Assert.True(popup is not null, $"{button.Line.Name} opens nothing");
            popup.HidePopup();
            Step(1);
            Assert.True(ButtonMap.Instance!.Showing && UIController.Instance.Newest is null, $"{button.Line.Name} doesn't come back");
            Assert.True(TopBarMap.Instance!.imgCard.StagePosition.Y < 340, $"the counters don't come back after {button.Line.Name}");
        }
    }

    /// <summary>
    /// What lies in it is there when the player comes to the map, goes at two quick taps, comes back at the next one,
    /// and goes when the backpack opens.
    /// </summary>
    [Fact]
    public void TheMenuFoldsItsButtonsAway()
    {
        WorldMapScene.LivelyDay(30);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var map = ButtonMap.Instance!;
        string[] inside = ["achievements", "backpack"];
        var places = inside.Select(name => map.Find(name)!.Position).ToArray();
        Tap(map.Find("menu"), 0.2f);
        Tap(map.Find("menu"), 2);
        Assert.All(inside, name => Assert.Null(map.Find(name)));
        // What is won now has a place to fly to all the same.
        Assert.Equal(map.Find("menu"), TopBarMap.Instance!.PlaceOf(REWARD_TYPE.Cupcake));
        Tap(map.Find("menu"), 2);
        Assert.Equal(places, inside.Select(name => map.Find(name)!.Position));
        Assert.All(inside, name => Assert.Equal(Vector2.One, map.Find(name)!.Scale));
        Tap(map.Find("achievements"), 2);
        Assert.IsType<AchievementControl>(UIController.Instance.Newest).Close();
        Step(2);
        Assert.Equal(Vector2.One, map.Find("achievements")!.Scale);
        Tap(map.Find("backpack"), 2);
        Assert.IsType<BackpackController>(UIController.Instance.Newest).Close();
        Step(2);
        Assert.All(inside, name => Assert.Null(map.Find(name)));
    }

    [Fact]
    public void TheBackpackTellsHowManyBoostersAreInIt()
    {
        WorldMapScene.LivelyDay(30);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        DataManager.m_DataCurrency.AddBooster(BOOST_TYPE.BOOST6, 2);
        Step(2);
        Assert.Equal([$"{DataManager.m_DataCurrency.TotalBoost()}"], Words(ButtonMap.Instance!.Find("backpack")!));
        // Also where the menu folds up while it still counts.
        DataManager.m_DataCurrency.AddBooster(BOOST_TYPE.BOOST6, 20);
        EventDispatcher.Instance.Dispatch(EventName.DestroyPopup);
        Step(0.1f);
        ButtonMap.Instance.ToggleMenu();
        Step(1);
        ButtonMap.Instance.ToggleMenu();
        Step(1);
        Assert.Equal([$"{DataManager.m_DataCurrency.TotalBoost()}"], Words(ButtonMap.Instance.Find("backpack")!));
    }

    /// <summary>The number that came with the first of them stayed at 0.</summary>
    [Fact]
    public void TheFirstBoostersAreCountedToo()
    {
        var boosters = 0;
        var backpack = Show(new MapButton("backpack", MapCorner.MyThings) { Amount = () => boosters }).Find("backpack")!;
        Assert.Empty(Words(backpack));
        boosters = 3;
        Step(2);
        Assert.Equal(["3"], Words(backpack));
    }

    /// <summary>The backpack of the window that brought them has counted them already.</summary>
    [Fact]
    public void WhatCameWhileTheButtonsWereAwayIsNotCountedAgain()
    {
        var boosters = 3;
        var backpack = Show(new MapButton("backpack", MapCorner.MyThings) { Amount = () => boosters }).Find("backpack")!;
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        boosters = 20;
        Step(2);
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi);
        List<string> told = [];
        for (var tenth = 0; tenth < 20; tenth++)
        {
            told.AddRange(Words(backpack));
            Step(0.1f);
        }
        Assert.Equal(["20"], told.Distinct());
    }

    private ButtonMap Show(params MapButton[] lines)
    {
        var map = App.Stage.Root.AddChild(new Node { Size = App.Stage.Root.Size }).Add(new ButtonMap(lines));
        Step(1);
        return map;
    }

    private static IEnumerable<string> Words(Node button) => button.FindAll<Label>().Where(static label => label.IsAwake).Select(static label => label.Text);

    [Fact]
    public void GemsOfThePiggyBankAreCountedFromTheFirstToThoseThatFillIt()
    {
        var gems = 0;
        var piggy = Show(new MapButton("piggy", MapCorner.Offers)
        {
            Amount = () => gems, AmountIcon = "ui/icons/gem", AmountWords = () => gems == 50 ? "Full!" : null,
        }).Find("piggy")!;
        Assert.Equal(["0"], Words(piggy));
        gems = 50;
        List<string> told = [];
        for (var tenth = 0; tenth < 30; tenth++)
        {
            Step(0.1f);
            told.AddRange(Words(piggy));
        }
        Assert.Equal(["0", "10", "20", "30", "40", "Full!"], told.Distinct());
    }

    [Fact]
    public void EndlessLivesTakeNoTaps()
    {
        WorldMapScene.PlayedUpTo(12);
        GameConstan.AddInfinityHeart(30);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var heart = TopBarMap.Instance!.imgHeart;
        Assert.NotSame(heart.Parent, App.Stage.Input.At(heart.StagePosition));
        Time.Advance(TimeSpan.FromMinutes(31));
        Step(1);
        Assert.Same(heart.Parent, App.Stage.Input.At(heart.StagePosition));
    }

    [Fact]
    public void NoneHidesWhatTheBarAboveExplains()
    {
        Templates.Prepare("Map1", "end");
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Tap(App.Stage.Root.FindFirst<TopBarMap>()!.Node.FindFirst<Button>(), 1);
        var bubble = App.Stage.Root.FindFirst<UIWarningHandle>()!.Node.FindFirst<Button>()!;
        Assert.Equal(bubble, App.Stage.Input.At(bubble.ToStage(new Vector2(-110, 0))));
    }
}
