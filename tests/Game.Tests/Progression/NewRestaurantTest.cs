namespace Zestova.Game.Tests.Progression;

/// <summary>The moment in which a restaurant opens.</summary>
public sealed class NewRestaurantTest : GameTest
{
    /// <summary>The building site is tapped, and a moment later the map button below it, or the notice of an achievement that has just come.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingLeadsAwayWhileARestaurantOpens(bool hasNotice)
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1000);
        var notice = hasNotice ? Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!.Node.FindFirst<TextButton>()! : null;
        Step(0.5f);
        ObjectMap.Instance!.AnimNewRes(2);
        Step(0.1f);
        Tap((notice ?? ButtonMap.Instance!.Find("map")!), 0.5f);
        Assert.Null(UIController.Instance.Newest);
        Step(4);
        Assert.IsType<NewRestaurant>(UIController.Instance.Newest);
    }

    /// <summary>Its rewards still fly.</summary>
    [Fact]
    public void ANewRestaurantStandsThereAsSoonAsTheMapIsSeenAgain()
    {
        WorldMapScene.PlayedUpTo(36);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        UIMapHandle.Instance!.OpenGate(Gates.Due(1)!);
        Step(5);
        var house = ObjectMap.Instance!.Restaurants[2].FindAll<Picture>().Single(static part => part.Source == MapPlan.House(3));
        Assert.False(house.IsAwake);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(0.1f);
        Assert.True(house.IsAwake);
        Assert.DoesNotContain(App.Stage.Root.FindAll<Figure>(), static figure => figure.Name == "opening-ribbon");
    }

    /// <summary>The window that has asked closes, and the counters come back: they told of the gift before it was there.</summary>
    [Fact]
    public void WhatARestaurantBringsIsNotCountedWhileItIsBuilt()
    {
        WorldMapScene.PlayedUpTo(36);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var gems = GameConstan.GetGem();
        UIController.Instance.InitPopupInfoRes(3);
        Step(1);
        Tap(App.Stage.Root.FindFirst<UIRestaurantInfo>()!.Node.FindAll<TextButton>().Last(), 2);
        Assert.True(GameConstan.GetGem() > gems);
        Assert.Equal($"{gems}", ((CurrencyBar)TopBarMap.Instance!.imgGems.Parent!).Text);
    }

    /// <summary>The fireworks are heard alone; the music comes back when the window closes.</summary>
    [Fact]
    public void TheMusicWaitsUntilARestaurantHasOpened()
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.True(AudioManage.instance.Music.IsPlaying);
        ObjectMap.Instance!.AnimNewRes(2);
        Step(5);
        Assert.False(AudioManage.instance.Music.IsPlaying);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        Step(1);
        Assert.True(AudioManage.instance.Music.IsPlaying);
    }
}
