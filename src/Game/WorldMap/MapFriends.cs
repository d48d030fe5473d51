namespace Zestova.Game.WorldMap;

/// <summary>Friends who have signed in, too, stand beside the level that they have reached. A tap tells the name.</summary>
public sealed class MapFriends(DragSelectLevel[] levels) : Component
{
    protected override void Enabled()
    {
        EventManager.onFriendsEvent += Place;
        Afterwards(() => EventManager.onFriendsEvent -= Place);
        Place();
    }

    // Their levels are counted through both worlds. Where several stand on one, the one with most stars is seen.
    private void Place()
    {
        var friends = GameSetting.lstInfoFriends.Values
            .ToLookup(static friend => int.TryParse(friend.level, out var level) ? level - GameWorld.Now.LevelsBefore : 0);
        foreach (var level in levels) level.ShowFriendLevel(friends[level.idLevel].MaxBy(static friend => friend.star));
    }
}
