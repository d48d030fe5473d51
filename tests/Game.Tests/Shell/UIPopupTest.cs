namespace Zestova.Game.Tests.Shell;

public sealed class UIPopupTest : GameTest
{
    [Fact]
    public void TenAtOnceCloseOneByOneAndEachTellsItOnce()
    {
        var gone = 0;
        EventDispatcher.Instance.AddListener(EventName.DestroyPopup, (_, _) => gone++);
        App.Clock.Scale = 0;
        var canvas = UIController.Instance.Node;
        for (var i = 0; i < 10; i++) UIController.Instance.InitPopupError();
        Step(1);
        Assert.Equal(10, canvas.Children.Count);

        for (var left = 9; left >= 0; left--)
        {
            // Twice in a hurry closes one, not two.
            var close = canvas.Children[^1].FindFirst<Panel>()!.Close!;
            close.Tap();
            close.Tap();
            App.Stage.Input.Press(Key.Escape);
            Step(0.3f);
            Assert.Equal((left, 10 - left), (canvas.Children.Count, gone));
        }
    }

    [Fact]
    public void TheNewestThatStaysIsInFront()
    {
        var screens = UIController.Instance;
        screens.InitPopupError();
        screens.InitSetting();
        screens.InitPopupShop(TAB_IAP.GEM);
        Step();
        UIPopup[] open = [.. screens.Node.FindAll<UIPopup>()];
        Assert.Equal([open[2], open[1], open[2]], Newest());
        open[1].Close();
        open[2].Close();
        Assert.Equal([open[0], null, null], Newest());
        open[0].Node.IsActive = false;
        Assert.Equal([null, null, null], Newest());

        static object?[] Newest() => [UIPopup.InFront, UIPopup.Newest<SettingControler>(), UIPopup.Newest<IShopController>()];
    }

    /// <summary>He is signed in just as he closes the invitation, and the game hears of it twice.</summary>
    [Fact]
    public void AnAnswerThatComesWhileItClosesPaysOnce()
    {
        ConnectDB.LoadDataGame();
        UIController.Instance.InitPopupFaceBook();
        Step(1);
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (1, "local-1");
        var gems = GameConstan.GetGem();
        UIPopup.InFront!.Close();
        for (var told = 0; told < 2; told++) EventManager.RaiseAfterLoginEvent(result: true, loginCloud: false);
        Assert.Equal(gems + Prize.Total(Table.FBLogin.Value.Prizes, REWARD_TYPE.Gems), GameConstan.GetGem());
    }

    /// <summary>It would close, and what he had asked for would be forgotten.</summary>
    [Fact]
    public void WhoTriesAgainWithoutAConnectionMayTryOnceMore()
    {
        var tried = 0;
        InternetReachabilityVerifier.HasBegun = false;
        Templates.Create<UINoInternetHandle>("Prefabs/UINoInternetEvent", UIController.Instance.Node, popup => popup.Retry = () => tried++);
        foreach (var (isThere, times) in ((bool, int)[])[(false, 0), (true, 1)])
        {
            InternetReachabilityVerifier.HasBegun = isThere;
            Step(1);
            Tap(ButtonOf("Button/Retry"), 1);
            Assert.Equal((times, isThere), (tried, UINoInternetHandle.Instance is null));
        }
    }

    /// <summary>Somebody writes to his team when a window opens over the chat.</summary>
    [Fact]
    public void WhatIsTypedIntoAWindowStaysOutOfTheFieldBehindIt()
    {
        var field = UIController.Instance.Node.AddChild(new TextField(300, 60));
        Step();
        Tap(field);
        App.Stage.Input.Type("a");
        Step();
        UIController.Instance.InitPopupError();
        Step(1);
        App.Stage.Input.Type("b");
        Step();
        Assert.Equal("a", field.Text);
    }

    /// <summary>The question about play data waits for its answer.</summary>
    [Fact]
    public void EscapeIsSilentWhereItClosesNothing()
    {
        Templates.Create("Startup/Privacy", UIController.Instance.Node);
        Step(1);
        var closing = SoundLibrary.Find(AudioManage.Closing)!;
        var before = closing.LastPlayed;
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.Equal((before, false), (closing.LastPlayed, App.Stage.Root.FindFirst<PolycyControl>()!.IsClosing));
    }

    /// <summary>Closing the window would bring an ad over them.</summary>
    [Fact]
    public void EscapeDoesNothingWhileGiftsFlyHome()
    {
        Services.Add(new SkeletonIRVExample());
        Templates.Prepare("Prefabs/FirstPurchaseEvent", "gift");
        UIController.Instance.InitFirstPurchaseEvent();
        Step(1);
        Tap(ButtonOf("First Purchase Event/FPE3_Btn_Claim"), 0.2f);
        App.Stage.Input.Press(Key.Escape);
        Step(2);
        Assert.Equal((null, true), (UIPopup.InFront, GameSetting.isWatchAds));
    }

    /// <summary>What a prize holds was still said above the window that explains the game, also where that came so soon that the bubble still rose.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0.1f)]
    public void NothingIsSaidAboveIt(float after)
    {
        var about = UIController.Instance.Node.AddChild(new Node("Prize"));
        ReviewRewardMSB.Show(about, [(REWARD_TYPE.Gems, 15)]);
        Step(after);
        UIController.Instance.InitPopupError();
        Step(0.5f);
        Assert.Null(ReviewRewardMSB.Instance);
        Bubble.Toggle(about, "15 gems");
        Step(after);
        UIController.Instance.InitPopupError();
        Step(0.5f);
        Assert.Equal((null, null), (ReviewRewardMSB.Instance, App.Stage.Root.FindFirst<UIWarningHandle>()));
    }

    /// <summary>One box of the festival said what it holds, over the words about the next.</summary>
    [Fact]
    public void OneThingIsExplainedAtATime()
    {
        var (won, next) = (UIController.Instance.Node.AddChild(new Node("Won")), UIController.Instance.Node.AddChild(new Node("Next") { X = 200 }));
        for (var tap = 0; tap < 4; tap++)
        {
            if (tap % 2 == 0) ReviewRewardMSB.Show(next, [(REWARD_TYPE.Gems, 15)]);
            else Bubble.Toggle(won, "You already have this gift!");
            Step(1);
            Assert.Equal((tap % 2 == 0, tap % 2 != 0), (ReviewRewardMSB.Instance is not null, App.Stage.Root.FindFirst<UIWarningHandle>() is not null));
        }
        Tap(App.Stage.Root.FindFirst<UIWarningHandle>()!.Node.FindFirst<Button>(), 1);
        Assert.Null(App.Stage.Root.FindFirst<UIWarningHandle>());
    }

    [Theory]
    [InlineData("before")]
    [InlineData("with it")]
    [InlineData("after")]
    [InlineData("with it, below another one")]
    [InlineData("once the store has answered")]
    [InlineData("after a store that answers at once")]
    public void ItStaysDarkWhileOneWindowGivesWayToTheNext(string opens)
    {
        UIController.Instance.InitPopupError();
        Step(1);
        var window = (UIPopup)UIController.Instance.Newest!;
        if (opens == "before")
        {
            UIController.Instance.InitPopupError();
            Step();
        }
        if (opens == "after") window.Closed = static () => App.Stage.Root.After(0, UIController.Instance.InitPopupError);
        window.Close();
        if (opens.StartsWith("with it", StringComparison.Ordinal)) UIController.Instance.InitPopupError();
        var hasAnother = opens == "with it, below another one";
        if (hasAnother) UIController.Instance.InitPopupError();
        if (opens.Contains("store", StringComparison.Ordinal))
        {
            LoadingIAP.Show();
            if (opens == "once the store has answered") Step(0.5f);
            LoadingIAP.Hide();
            UIController.Instance.InitPopupError();
        }
        var lightest = 1f;
        for (var frame = 0; frame < 60; frame++)
        {
            if (hasAnother && frame == 30) ((UIPopup)UIController.Instance.Newest!).Close();
            Step();
            lightest = MathF.Min(lightest, 1 - UIController.Instance.Node.FindAll<Block>()
                .Where(static block => block.Size == App.Stage.Root.Size)
                .Aggregate(1f, static (light, ground) => light * (1 - ground.Opacity)));
        }
        Assert.InRange(lightest, opens == "after" ? 0.5f : 0.86f, 0.88f);
    }

    /// <summary>Escape takes the gift while the button that doubles it is still held down: no video pays it once more.</summary>
    [Fact]
    public void AButtonThatIsHeldWhileItsScreenClosesIsNotTapped()
    {
        ConnectDB.LoadDataGame();
        Services.Add(new SkeletonIRVExample());
        Templates.Prepare("Prefabs/PopupRewardVideo", "");
        var gift = Templates.Create<PopupWatchVideo>("Prefabs/PopupRewardVideo", UIController.Instance.Node)!;
        Step(1);
        var twice = Middle(gift.Node.FindAll<TextButton>().First(static button => button.Label.Text == "x2"));
        App.Stage.Input.Down(twice);
        Step();
        App.Stage.Input.Press(Key.Escape);
        Step();
        App.Stage.Input.Up(twice);
        Step(1);
        Assert.Equal((true, false), (gift.IsDestroyed, AllAdsController.IsShowing));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void WhatAGiftHoldsGoesWithTheGiftAndWithItsWindow(bool isWindow, int left)
    {
        UIController.Instance.InitPopupError();
        Step(1);
        var window = (UIPopup)UIController.Instance.Newest!;
        var gift = window.Node.FindFirst<TextButton>()!;
        ReviewRewardMSB.Show(gift, [(REWARD_TYPE.Gems, 5)]);
        Step(0.5f);
        Assert.NotNull(ReviewRewardMSB.Instance);
        if (isWindow) window.Close();
        else gift.Destroy();
        Step(0.5f);
        Assert.Equal(left, UIController.Instance.Node.Children.Count);
    }

    [Fact]
    public void WhatAGiftHoldsStaysForTwoQuickTapsAndGoesWithALaterOne()
    {
        App.Clock.Scale = 0;
        UIController.Instance.InitPopupError();
        Step(1);
        var gift = UIController.Instance.Newest!.Node.FindFirst<TextButton>()!;
        foreach (var (pause, isShown) in ((float, bool)[])[(0.1f, true), (1, true), (1, false)])
        {
            ReviewRewardMSB.Show(gift, [(REWARD_TYPE.Gems, 5)]);
            Step(pause);
            Assert.Equal(isShown, ReviewRewardMSB.Instance is not null);
        }
    }

    /// <summary>They would lie over the map until the next tap.</summary>
    [Fact]
    public void WhatWasExplainedGoesByItself()
    {
        var gift = App.Stage.Root.AddChild(new Node("Gift"));
        ReviewRewardMSB.Show(gift, [(REWARD_TYPE.Gems, 5)]);
        Step(1);
        Assert.NotNull(ReviewRewardMSB.Instance);
        Step(5);
        Assert.Null(ReviewRewardMSB.Instance);
        Bubble.Toggle(gift, "5 gems");
        Step(1);
        Assert.NotNull(App.Stage.Root.FindFirst<UIWarningHandle>());
        Step(5);
        Assert.Null(App.Stage.Root.FindFirst<UIWarningHandle>());
    }

    /// <summary>A tap, a key and the map itself may ask for it at once. Whoever has just closed it gets another.</summary>
    [Theory]
    [InlineData(nameof(UIController.InitPopupLeaderBroad))]
    [InlineData(nameof(UIController.InitPopupFaceBook))]
    [InlineData(nameof(UIController.InitDailyBonus))]
    [InlineData(nameof(UIController.InitSSP))]
    [InlineData(nameof(UIController.InitFoodFest))]
    [InlineData(nameof(UIController.InitLevelScreen))]
    [InlineData(nameof(UIController.InitUINoInternetEvent))]
    public void AScreenThatIsAskedForTwiceIsThereOnce(string operation)
    {
        ConnectDB.LoadDataGame();
        Templates.Prepare(UIController.Screens[operation]);
        for (var i = 0; i < 2; i++)
        {
            UIController.Instance.Show(operation);
            Step(0.5f);
        }
        Assert.Single(UIController.Instance.Node.FindAll<UIPopup>()).Close();
        UIController.Instance.Show(operation);
        Step(1);
        Assert.Single(UIController.Instance.Node.FindAll<UIPopup>());
    }

    [Fact]
    public void EachRestaurantShowsItsUpgrades()
    {
        ConnectDB.LoadDataGame();
        foreach (var at in Restaurant.All)
        {
            UIController.Instance.OnShowUpgradeRes(at.Number);
            Step(1);
            Assert.True(PopupUpgrade.Instance is not null, $"restaurant {at.Number} has none");
            PopupUpgrade.Instance.Close();
            Step(1);
        }
    }

    [Fact]
    public void AllScreensOfTheMapAtOnceCloseOneByOne()
    {
        GameSetting.IDWorldMap = 1;
        ConnectDB.LoadDataGame();
        LevelStart.Choose(12);
        var canvas = UIController.Instance.Node;
        foreach (var (operation, path) in UIController.Screens)
        {
            // One stays until there is a connection; others have to be told something.
            var open = typeof(UIController).GetMethod(operation)!;
            if (open.GetParameters().Length == 0
                && Templates.Paths.Contains(path)
                && operation != nameof(UIController.InitNoticeErrorChooseData))
            {
                open.Invoke(UIController.Instance, null);
            }
        }
        Assert.True(canvas.Children.Count > 20);
        for (var i = 0; i < 150 && canvas.Children.Count > 0; i++)
        {
            // Twice in a hurry, as always.
            App.Stage.Input.Press(Key.Escape);
            App.Stage.Input.Press(Key.Escape);
            Step(0.5f);
        }
        Assert.DoesNotContain(canvas.Children, child => child.Get<UIPopup>() is not null);
    }
}
