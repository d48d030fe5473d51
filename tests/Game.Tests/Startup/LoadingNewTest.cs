namespace Zestova.Game.Tests.Startup;

public sealed class LoadingNewTest : GameTest
{
    [Fact]
    public void TheFirstOfTwoTapsDecidesAndTheScreenGivesWay()
    {
        ConnectDB.LoadDataGame();
        Scenes.Open(GameConstan.id_map1);
        Step(0.1f);
        var arrivals = 0;
        EventDispatcher.Instance.AddListener(EventName.SwitchScene, (_, _) => arrivals++);
        var loading = LoadingNew.Instance;
        LevelStart.Choose(1);
        loading.LoadingData(GameConstan.id_MainScene);
        loading.LoadingData(GameConstan.id_map1);
        Step(0.2f);
        Assert.True(loading.isStartLoading);
        Assert.Equal(GameConstan.id_map1, Scenes.CurrentIndex);
        Step(1);
        Assert.False(loading.isStartLoading);
        Assert.Equal((GameConstan.id_MainScene, true, 0), (Scenes.CurrentIndex, loading.imgLoading.IsActive, arrivals));
        // A bar fills only at the start, and while something is downloaded.
        Assert.False(loading.imgLoading.FindFirst<LoadingBar>()!.IsAwake);
        Step(2);
        Assert.Equal((false, 1), (loading.imgLoading.IsActive, arrivals));
    }

    [Fact]
    public void AMapThatCanBeSeenCanBeTappedAndTheNextSwitchKeepsItsScreen()
    {
        ConnectDB.LoadDataGame();
        LevelStart.Choose(1);
        Scenes.Open(GameConstan.id_MainScene);
        Step(0.1f);
        var loading = LoadingNew.Instance;
        loading.LoadingData(GameConstan.id_map1);
        Step(1.7f);
        Assert.True(loading.imgLoading.IsActive);
        var level = ManageLevel.Instance!.Drag_Level[0];
        Assert.Equal(level, App.Stage.Input.At(level.StagePosition));
        loading.LoadingData(GameConstan.id_MainScene);
        Step(0.3f);
        Assert.True(loading.imgLoading.IsActive);
        Assert.Equal(loading.imgLoading, App.Stage.Input.At(level.StagePosition));
    }

    /// <summary>Otherwise the first one would come with a jerk, just when the player has tapped Play.</summary>
    [Fact]
    public async Task TheLoadingScreenIsDrawnWhileTheGameStarts()
    {
        // A size that nothing else has asked for.
        const float scale = 0.37f;
        await StartScene.Prepare(scale);
        Assert.All(new LoadingScreen().FindAll<Picture>().Select(static picture => picture.Source), static name =>
            Assert.True(Pictures.Has(name, Sprite.Natural(Pictures.Size(name), scale).Pixels, isGrey: false, Pictures.NoTint), name));
    }

    [Fact]
    public void EachTipIsReadAtSomeTime()
    {
        var tips = new HashSet<string>();
        var label = new Label("", Looks.Number, 1050, 76) { Components = { new ControlLoading() } };
        App.Stage.Root.Children.Add(label);
        Step();
        for (var look = 0; look < 1000; look++)
        {
            label.IsActive = !label.IsActive;
            tips.Add(label.Text);
        }
        Assert.Equal(Enumerable.Range(1, 99).Select(static tip => $"Tips/Tip{tip}").Where(Texts.Has).Select(Texts.Of).Order(), tips.Order());
    }

    [Fact]
    public void WhateverIsPlayedADishIsOnTheLoadingScreen()
    {
        for (var level = 1; level <= GameData.TotalLevels(1); level++)
        {
            GameData.OnSetLevelUnlock(1, level);
            for (var restaurant = 1; restaurant <= 8; restaurant++)
            {
                GameSetting.IDRestaurant = restaurant;
                for (var look = 0; look < 10; look++) Assert.True(Pictures.Exists($"title/dish-{RandomFoodLoading.Choose(isFromMap: true)}"));
            }
        }
    }

    [Fact]
    public void TheLogoStandsAboveTheDish()
    {
        var screen = new LoadingScreen();
        screen.ShowPicture(3);
        var (logo, dish) = (Find("title/logo"), Find("title/dish-3"));
        Assert.True(logo.Y - (logo.Height * logo.Zoom / 2) > dish.Y + (dish.Height * dish.Zoom));

        Picture Find(string name) => screen.FindAll<Picture>().First(picture => picture.Source == name);
    }

    /// <summary>A gift may arrive in that very moment: its box would open behind the loading screen.</summary>
    [Fact]
    public void NothingOpensOnAMapThatIsBeingLeft()
    {
        WorldMapScene.PlayedUpTo(12);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        LevelScreen.instance?.Close();
        Step(1);
        Assert.True(UIMapHandle.IsQuiet);
        LoadingNew.Instance.LoadingData(AreaDoor.Garden);
        Step();
        Assert.False(UIMapHandle.IsQuiet);
    }

    /// <summary>
    /// Whoever comes back to his computer may have played on elsewhere:
    /// then the game starts once more, before anything was seen of the title.
    /// </summary>
    [Theory]
    [InlineData(1f / 60)]
    [InlineData(0.1f)]
    public void AScreenThatHasHardlyBegunToFadeCoversTheNextSwitch(float pause)
    {
        ConnectDB.LoadDataGame();
        Scenes.Open(GameConstan.id_map1);
        Step(0.1f);
        var loading = LoadingNew.Instance;
        loading.LoadingData(GameConstan.id_StartScene);
        Until(() => !loading.isStartLoading);
        Step(pause);
        loading.LoadingData(GameConstan.id_StartScene);
        for (var frame = 0; frame < 30; frame++)
        {
            Step();
            Assert.InRange(loading.imgLoading.Opacity, 0.8f, 1);
        }
    }

    /// <summary>Not while the way leads through the garden in the tenth level.</summary>
    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void AnOfferMayComeAgainAfterTheGarden(int level, bool mayCome)
    {
        WorldMapScene.PlayedUpTo(level);
        Scenes.Open(AreaDoor.Garden);
        Step(0.1f);
        GameSetting.FeaturePack = 1;
        LoadingNew.Instance.LoadingData(GameConstan.id_map1);
        Step(2);
        Assert.Equal((GameConstan.id_map1, mayCome ? 0 : 1), (Scenes.CurrentIndex, GameSetting.FeaturePack));
    }

    /// <summary>Not before the scene behind it is there.</summary>
    [Fact]
    public void ATapTakesTheScreenAwayThatFades()
    {
        ConnectDB.LoadDataGame();
        Scenes.Open(GameConstan.id_map1);
        Step(0.1f);
        LevelStart.Choose(1);
        var loading = LoadingNew.Instance;
        loading.LoadingData(GameConstan.id_MainScene);
        for (var taps = 0; taps < 30 && loading.isStartLoading; taps++)
        {
            App.Stage.Input.Tap(default);
            Step(0.1f);
        }
        Assert.Equal((GameConstan.id_MainScene, true), (Scenes.CurrentIndex, LoadingNew.IsHiding));
        App.Stage.Input.Tap(default);
        Step(0.3f);
        Assert.False(loading.imgLoading.IsActive);
    }
}
