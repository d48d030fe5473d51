namespace Zestova.Game.Tests.WorldMap;

public sealed class WhereTheMapOpensTest : GameTest
{
    /// <summary>Columns: the level that was just played, and the one in the middle of the map. The newest is 60.</summary>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(20, 20)]
    [InlineData(59, 60)]
    public void TheMapOpensWhereThePlayerWas(int played, int shown)
    {
        WorldMapScene.PlayedUpTo(60);
        // Before that shift he had come from the next world.
        GameSetting.SeclectMap = true;
        Scenes.Open(GameConstan.id_map1);
        Step();
        GameSetting.Num_LevelsTmp = played;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.Equal(0, ManageLevel.Instance!.Drag_Level[shown - 1].StagePosition.X, 1f);
    }

    /// <summary>Also at its very beginning.</summary>
    [Theory]
    [InlineData(900)]
    [InlineData(0)]
    public void AMapIsFoundAsItWasLeftForTheNextWorld(float place)
    {
        WorldMapScene.PlayedUpTo(40, 2);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Offset = place;
        EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
        Step(6);
        Assert.Equal(GameConstan.id_map2, Scenes.CurrentIndex);
        EventDispatcher.Instance.Dispatch(EventName.clickBtnPreviousWorld);
        Step(6);
        Assert.Equal((GameConstan.id_map1, place), (Scenes.CurrentIndex, ManageLevel.Instance.Offset));
    }

    [Fact]
    public void ARestaurantThatWasChosenFromTheOtherWorldStandsInTheMiddle()
    {
        WorldMapScene.PlayedUpTo(75, 2);
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        Tap(ButtonWith("ui/arrow"), 1.5f);
        Tap(App.Stage.Root.FindAll<ItemWorldMap>().Single(static card => card.IDRes == 3), 6);
        Assert.Equal(0, Place(), 1f);
        // The next time the map opens where the player has come to.
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.InRange(MathF.Abs(Place()), 640, float.MaxValue);

        static float Place() => ObjectMap.Instance!.Restaurants.Find(static house => house.Id == 3)!.StagePosition.X;
    }
}
