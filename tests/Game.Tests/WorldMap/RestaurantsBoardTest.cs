namespace Zestova.Game.Tests.WorldMap;

/// <summary>The board at the map's lower edge that leads from one restaurant to another.</summary>
public sealed class RestaurantsBoardTest : GameTest
{
    [Theory]
    [InlineData(14, false)]
    [InlineData(40, true)]
    public void ABoardLeadsToTheOtherRestaurants(int newest, bool isThere)
    {
        WorldMapScene.PlayedUpTo(newest);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var handle = App.Stage.Root.FindAll<Button>().Single(static button => button.Name == "Restaurants");
        Assert.Equal(isThere, handle.IsActive);
        if (!isThere) return;
        Tap(handle, 1);
        // Between two houses, and then on one.
        App.Stage.Input.Tap((Middle(House(1)) + Middle(House(2))) / 2);
        Step(1);
        Assert.True(UINaviagteButtonHandle.Instance!.isShown);
        Tap(House(1), 0.1f);
        Tap(House(1), 1);
        Assert.Equal((0, false), (ManageLevel.Instance!.Offset, UINaviagteButtonHandle.Instance.isShown));
    }

    /// <summary>Level 36 is the closed gate of restaurant 3. It can be opened, or waits for a key that level 3 still has.</summary>
    [Theory]
    [InlineData(40, false, 3)]
    [InlineData(36, false, 2)]
    [InlineData(36, true, 1)]
    public void AHandPointsAtTheRestaurantThatThePlayerWorksIn(int newest, bool isKeyMissing, int restaurant)
    {
        WorldMapScene.PlayedUpTo(newest);
        if (isKeyMissing)
        {
            DataManager.SetNewLevelStage(1, 3, 1);
            DataManager.GetDataWorld(1).TotalKeys--;
        }
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UINaviagteButtonHandle.Instance!.ToggleButton();
        Step(1);
        Assert.Equal(
            Enumerable.Range(1, 4).Select(house => house == restaurant),
            Enumerable.Range(1, 4).Select(static house => House(house).FindFirst<Pointer>()!.IsActive));
        Assert.All(Enumerable.Range(1, 4), static house => Assert.Equal(
            Gates.IsOpen(house) ? [] : [MapPlan.House(house), "ui/lock"],
            House(house).FindAll<Picture>().Where(static part => part.IsGrey || part.Source == "ui/lock").Select(static part => part.Source)));
    }

    /// <summary>After a win the next level opens by itself: not over the board, but once that has gone. Whoever only looks at it stays where he is.</summary>
    [Fact]
    public void TheMapGoesOnWhenTheBoardOfRestaurantsHasGone()
    {
        WorldMapScene.PlayedUpTo(40);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame, MapOffers.AreOff) = (39, 39, false, true);
        App.Stage.Input.HasMouse = true;
        Scenes.Open(GameConstan.id_map1);
        Step(0.1f);
        var place = ManageLevel.Instance!.Offset;
        Tap(App.Stage.Root.FindAll<Button>().Single(static button => button.Name == "Restaurants"), 2);
        Assert.Equal((true, null, place), (UINaviagteButtonHandle.Instance!.isShown, LevelScreen.instance, ManageLevel.Instance.Offset));
        App.Stage.Input.Press(Key.Escape);
        Step(2);
        Assert.False(UINaviagteButtonHandle.Instance.isShown);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>
    /// The first world isn't complete, its reward waits, or was taken; behind the second one there is none yet.
    /// The player has just won a level, and the next one would open by itself.
    /// </summary>
    [Theory]
    [InlineData(1, 40, 0, typeof(UnlockNewWorld), 1)]
    [InlineData(1, WorldMapScene.BeyondTheLast, 0, typeof(UnlockNewWorld), 1)]
    [InlineData(1, WorldMapScene.BeyondTheLast, 1, null, 2)]
    [InlineData(2, 40, 0, typeof(ComingSoon), 2)]
    public void BehindTheHousesTheBoardLeadsToWhatComesNext(int world, int newest, int reward, Type? window, int leadsTo)
    {
        WorldMapScene.PlayedUpTo(newest, world);
        DataManager.GetDataWorld(world).RewardWorld = reward;
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = Math.Min(newest - 1, GameData.TotalLevels(world));
        GameSetting.isFirstTimeLoginGame = false;
        App.Stage.Input.HasMouse = true;
        Scenes.Open(world);
        Step(0.1f);
        UINaviagteButtonHandle.Instance!.ToggleButton();
        Step(1);
        var map = ManageLevel.Instance!;
        Tap(House(1 + (4 * (world - 1))).Parent!.Children[^1], 1);
        Assert.Equal((window, map.Range, false), (UIController.Instance.Newest?.GetType(), map.Offset, UINaviagteButtonHandle.Instance.isShown));
        UIPopup.InFront?.Close();
        Step(6);
        Assert.Equal((leadsTo, null), (Scenes.CurrentIndex, LevelScreen.instance));
    }

    /// <summary>The player has chosen another language. A closed restaurant says so, and then he chooses an open one.</summary>
    [Fact]
    public void WhatTheBoardOfRestaurantsSaysGoesWithIt()
    {
        WorldMapScene.PlayedUpTo(40);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        I18nManager.Instance.ChangeLanguage("German");
        UINaviagteButtonHandle.Instance!.ToggleButton();
        Step(1);
        foreach (var house in (int[])[4, 3])
        {
            Tap(House(house), 1);
            Assert.Equal(house == 4, App.Stage.Root.FindAll<Label>().Any(static label => label.IsAwake && label.Text == Texts.Of("RestaurantLocked2")));
        }
    }

    /// <summary>The player has just come to the gate of restaurant 3, with all its keys, and looks around. Nobody sends him to collect more.</summary>
    [Fact]
    public void TheBoardOpensARestaurantWhoseKeysAreThere()
    {
        WorldMapScene.PlayedUpTo(36);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UINaviagteButtonHandle.Instance!.ToggleButton();
        Step(1);
        Tap(House(3), 1);
        Assert.Equal((true, false), (Gates.IsOpen(3), UINaviagteButtonHandle.Instance.isShown));
        Until(() => UIController.Instance.Newest is NewRestaurant);
    }

    /// <summary>A notice comes to the same place, and a window sends all buttons away.</summary>
    [Fact]
    public void TheBoardsHandleMakesWay()
    {
        WorldMapScene.PlayedUpTo(40);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var handle = App.Stage.Root.FindAll<Button>().Single(static button => button.Name == "Restaurants");
        Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node);
        Step(1);
        Assert.Equal((true, true), (achievementNotice.Showing, handle.Y <= -handle.Height / 2));
        Step(7);
        Assert.Equal((false, true), (achievementNotice.Showing, handle.Y > 0));
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        Step(1);
        Assert.True(handle.Y <= -handle.Height / 2);
    }

    private static Button House(int restaurant) => App.Stage.Root.FindAll<Button>().Single(button =>
        button.Children.OfType<Picture>().Any(picture => picture.Width == 130 && picture.Source == MapPlan.House(restaurant)));
}
