namespace Zestova.Game.Tests.WorldMap;

/// <summary>Friends stand at the levels that they have come to.</summary>
public sealed class MapFriendsTest : MapTest
{
    [Fact]
    public void AFriendStandsAtHisLevelAndTellsHisName()
    {
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, "15"), ["b"] = new(8, "Mia", 60, "15"), ["c"] = new(9, "Noah", 90, "103") };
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
        GameSetting.lstInfoFriends = new() { ["a"] = new(7, "Leo", 3, first), ["b"] = new(8, "Mia", 60, second) };
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        foreach (var level in new[] { first, second }) App.Stage.Root.FindAll<LoadAvata>().Single(friend => friend.Friend.level == level).ShowName();
        var levels = ManageLevel.Instance!.Drag_Level;
        Assert.True(levels[3].Order > levels[4].Order && levels[4].Order > levels[5].Order);
    }
}
