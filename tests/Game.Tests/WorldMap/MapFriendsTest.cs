namespace Zestova.Game.Tests.WorldMap;

/// <summary>Friends stand at the levels that they have come to.</summary>
public sealed class MapFriendsTest : GameTest
{
    [Fact]
    public void AFriendStandsAtHisLevelAndTellsHisName()
    {
        WorldMapScene.PlayedUpTo(16);
        var inTheSecondWorld = $"{GameData.TotalLevels(1) + 8}";
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, "15"), ["b"] = new(8, "Mia", 60, "15"), ["c"] = new(9, "Noah", 90, inTheSecondWorld) };
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        var friend = App.Stage.Root.FindAll<LoadAvata>().Single();
        Assert.Equal("Mia", friend.Friend.name);
        Tap(friend.Node, 1);
        Assert.Equal((true, true), (friend.isHideName, LevelScreen.instance is null));

        // He plays on, and is seen only where he is now.
        GameSetting.lstInfoFriends = new() { ["b"] = new(8, "Mia", 61, "16") };
        EventManager.RaiseFriendsEvent();
        Step();
        Assert.Equal("Level16", App.Stage.Root.FindAll<LoadAvata>().Single().Node.Parent!.Name);
    }

    /// <summary>A name reaches to the next level, whichever of the two was tapped first.</summary>
    [Theory]
    [InlineData("4", "5")]
    [InlineData("5", "4")]
    public void TheNamesOfTwoNeighboursCanBeRead(string first, string second)
    {
        WorldMapScene.PlayedUpTo(16);
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, first), ["b"] = new(8, "Mia", 60, second) };
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        foreach (var level in new[] { first, second }) App.Stage.Root.FindAll<LoadAvata>().Single(friend => friend.Friend.level == level).ShowName();
        var levels = ManageLevel.Instance!.Drag_Level;
        Assert.True(levels[3].Order > levels[4].Order && levels[4].Order > levels[5].Order);
    }

    /// <summary>Both stand beside a level that lies high: the bubble hid the friend.</summary>
    [Theory]
    [InlineData(Booster.Cupcake)]
    [InlineData(Booster.TurboStove)]
    [InlineData(Booster.CoolPans)]
    [InlineData(Booster.EasyCombo)]
    public void AFriendIsSeenAlsoWhereANewBoosterLies(int booster)
    {
        var (world, level) = GameWorld.At(Table.BoostShop[booster].LevelUnlock);
        WorldMapScene.PlayedUpTo(level - 2, world);
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, $"{level + GameWorld.Now.LevelsBefore}") };
        Scenes.Open(world == 1 ? GameConstan.id_map1 : GameConstan.id_map2);
        Step(2);
        var button = ManageLevel.Instance!.Drag_Level[level - 1];
        var marker = button.FindFirst<BoosterMarker>()!;
        Assert.InRange(Vector2.Distance(marker.Position, button.Find("Friend")!.Position), 60, 200);
        // The bubble points at the level, and what is in it stands upright.
        var picture = marker.FindAll<Picture>().Last();
        Assert.True(picture.ToStage(Vector2.UnitY).Y > picture.ToStage(default).Y);
    }
}
