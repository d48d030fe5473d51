namespace Zestova.Game.Tests.WorldMap;

/// <summary>The restaurants on the map, and the buttons beside them.</summary>
public sealed class MapRestaurantTest : MapTest
{
    /// <summary>The site's gate is reached, and keys are missing.</summary>
    [Theory]
    [InlineData(15, false)]
    [InlineData(16, true)]
    public void AtItsGateASiteHasTheButtonForUpgrades(int newest, bool isThere)
    {
        WorldMapScene.PlayedUpTo(newest);
        DataManager.GetDataWorld(1).TotalKeys = 12;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var button = ObjectMap.Instance!.Restaurants[1].FindFirst<BtnUpgradeManage>()!;
        Assert.Equal(isThere, button.IsAwake);
        if (!isThere) return;
        Tap(button, 1);
        Assert.IsType<UIRestaurantInfo>(UIController.Instance.Newest);
    }

    [Fact]
    public void TheMapTellsOfACompleteKitchen()
    {
        foreach (var item in KitchenItems.Of(1))
        {
            while (!item.IsComplete) item.Raise();
        }
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var button = ObjectMap.Instance!.Restaurants[0].FindFirst<BtnUpgradeManage>()!;
        Assert.Equal(Texts.Of("Upgrade/Max"), button.FindAll<Label>().Single(static label => label.IsAwake).Text);
    }

    /// <summary>Whoever has come so far in the second world finds the chef beside his level, and the way to the upgrades.</summary>
    [Fact]
    public void TheChefStandsBeforeNoButton()
    {
        WorldMapScene.PlayedUpTo(130, 2);
        Scenes.Open(GameConstan.id_map2);
        Step();
        var map = ManageLevel.Instance!;
        var buttons = map.Sights.FindAll<BtnUpgradeManage>().Select(static button => button.StagePosition).ToArray();
        var chef = map.Node.FindFirst<MCMap>()!;
        for (var level = 1; level <= 130; level++)
        {
            DataManager.GetDataWorld(2).UnlockState = level;
            map.UpdateLevels();
            Assert.DoesNotContain(buttons, button => Vector2.Distance(button, chef.StagePosition + new Vector2(0, 57)) < 60);
        }
    }

    /// <summary>There is newer content for both, and the seventh restaurant is still a building site.</summary>
    [Fact]
    public void OnlyARestaurantThatIsOpenCanBeRenewed()
    {
        WorldMapScene.PlayedUpTo(40, 2);
        ContentPack.Res6.Version = ContentPack.Res7.Version = "2";
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        Assert.Equal([6], ObjectMap.Instance!.Restaurants
            .Where(static house => house.FindAll<Button>().Any(static button => button is { IsActive: true, Face.Source: "map/button-download" }))
            .Select(static house => house.Id));
    }

    /// <summary>The button at the restaurant, and the one that the chooser has for the whole second world.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverCantFetchNewerContentNowIsTold(bool isWorld)
    {
        WorldMapScene.PlayedUpTo(40, 2);
        ContentPack.Res6.Version = ContentPack.Map2.Version = "2";
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        if (isWorld) UIController.Instance.InitPopupWorldMap();
        Step(1);
        App.Stage.Root.FindAll<Button>().Last(static button => button is { IsAwake: true, Face.Source: "map/button-download" }).Tap();
        Step(1);
        Assert.Equal(isWorld ? typeof(UINoInternetMap) : typeof(UINoInternetHandle), UIController.Instance.Newest?.GetType());
    }
}
