namespace Zestova.Game.Tests.WorldMap;

public sealed class WorldMapTest : GameTest
{
    private static IEnumerable<int> Seen => App.Stage.Root.FindAll<ItemWorldMap>()
        .Where(static restaurant => MathF.Abs(restaurant.StagePosition.X) < 520)
        .Select(static restaurant => restaurant.IDRes);

    [Fact]
    public void ArrowsTurnFromOneWorldToTheOther()
    {
        WorldMapScene.PlayedUpTo(48);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        Assert.Equal([1, 2, 3, 4], Seen);
        TapArrow();
        Assert.Equal([5, 6, 7, 8], Seen.Take(4));
        TapArrow();
        Assert.Equal([1, 2, 3, 4], Seen);
    }

    /// <summary>The next world's card was as large.</summary>
    [Fact]
    public void OnlyTheOpenRestaurantsCardIsLarger()
    {
        WorldMapScene.PlayedUpTo(48);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        var cards = App.Stage.Root.FindAll<Button>().Where(static card => card is ItemWorldMap or ItemSeparateWorld).ToArray();
        var largest = cards.MaxBy(static card => card.Height * card.Zoom)!;
        Assert.Equal(3, Assert.IsType<ItemWorldMap>(largest).IDRes);
        Assert.Single(cards.Except([largest]).Select(static card => card.Height * card.Zoom).Distinct());
    }

    /// <summary>The first world is complete and its reward paid. In the second one a restaurant lacks its last key.</summary>
    [Fact]
    public void TheMapButtonShowsHowFarThePlayerIsInBothWorlds()
    {
        WorldMapScene.PlayedUpTo(90, 2);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Tap(ButtonMap.Instance!.Find("map"), 1);
        var words = App.Stage.Root.FindAll<Label>().Select(static label => label.Text).ToArray();
        Assert.Contains($"89/{GameData.TotalLevels(2)}", words);
        Assert.Contains("29/30", words);
    }

    /// <summary>He has just won a level, and the next one would open by itself.</summary>
    [Fact]
    public void WhoeverHasChosenARestaurantStaysThere()
    {
        WorldMapScene.PlayedUpTo(40);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (39, 39, false);
        App.Stage.Input.HasMouse = true;
        Scenes.Open(GameConstan.id_map1);
        Step(0.1f);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        Tap(App.Stage.Root.FindAll<ItemWorldMap>().First(), 4);
        Assert.Equal((null, 0), (LevelScreen.instance, ManageLevel.Instance!.Offset));
    }

    /// <summary>
    /// To the level to play next, also behind the notice that a restaurant is still closed; to the reward that waits before the second world;
    /// and from the first world's map to the second one.
    /// </summary>
    [Theory]
    [InlineData(40, 1, 3, typeof(LevelScreen), 1)]
    [InlineData(40, 1, 4, typeof(LevelScreen), 1)]
    [InlineData(WorldMapScene.BeyondTheLast, 1, 5, typeof(UnlockNewWorld), 1)]
    [InlineData(75, 2, 7, null, 2)]
    [InlineData(75, 2, 8, null, 2)]
    public void ACardLeadsToWhatCanBeDoneThere(int newest, int world, int restaurant, Type? window, int scene)
    {
        WorldMapScene.PlayedUpTo(newest, world);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        if (restaurant > 4) TapArrow();
        Tap(App.Stage.Root.FindAll<ItemWorldMap>().Single(card => card.IDRes == restaurant), 1);
        if (UIController.Instance.Newest is Notice notice) Tap(ButtonOf("Play", notice.Node));
        Step(6);
        Assert.Equal((window, scene), (UIController.Instance.Newest?.GetType(), Scenes.CurrentIndex));
    }

    // There is one at a time: the way back, or the way on.
    private void TapArrow() => Tap(ButtonWith("ui/arrow"), 1.5f);
}
