namespace Zestova.Game.Shift;

/// <summary>The ways of customers who come from the street, as nodes of the walking grid (see <see cref="Common.NodePosition"/>).</summary>
public static class Map
{
    /// <summary>Where somebody comes up: two steps before the first node of the way in.</summary>
    public static Vector2 StartPosition(int restaurant, bool isFromLeft)
    {
        var start = WayIn(restaurant).Start;
        return isFromLeft
            ? Common.NodePosition(start.Left) - new Vector2(Common.sizeWidth, 0)
            : Common.NodePosition(start.Right) + new Vector2(Common.sizeWidth, 0);
    }

    /// <summary>Along the street to the door.</summary>
    public static int[] Entry(int restaurant, bool isFromLeft) => WayIn(restaurant).Street[isFromLeft ? 0 : 1];

    /// <summary>From the door to a place at the bar.</summary>
    public static int[] WayToBar(int restaurant, int line) => WayIn(restaurant).ToBar[line];

    /// <summary>The last node of the way in: behind it lies the room.</summary>
    public static bool IsDoorway(int restaurant, int node) => Entry(restaurant, true)[^1] == node || Entry(restaurant, false)[^1] == node;

    public static bool IsDoor(int restaurant, int node) => WayIn(restaurant).HasDoors && node is (DoorEffect.LeftNode or DoorEffect.RightNode);

    public static WayIn WayIn(int restaurant) => Restaurant.Of(restaurant)?.WayIn ?? Kitchen.Restaurants.WayIn.FromTheStreet;
}

/// <summary>The street doors, one on each side, swing open for whoever steps before them. Where nobody comes from the street there are none.</summary>
public sealed class DoorEffect : Component
{
    internal const int LeftNode = 243, RightNode = 232;

    private const float SwingTime = 0.37f;

    private static DoorEffect? instance;

    public static DoorEffect? Intance => instance.Alive();

    /// <summary>The left one for whoever stands in the street: on the screen it is on the right.</summary>
    public required Node DoorLeft { get; init; }

    public required Node DoorRight { get; init; }

    /// <summary>Puts them into the room, if the kitchen has a place for them.</summary>
    public static void Open(ManageRestarant kitchen)
    {
        if (GameSetting._modeMoveCus != ModeMove.MOVE_OUTDOOR || !kitchen.Layout.Has("street-door")) return;
        var place = kitchen.Layout["street-door"];
        var (left, right) = (Make(place), Make(place with { X = -place.X }));
        kitchen.Guests.Children.Add(new Node("Doors") { Components = { new DoorEffect { DoorLeft = left, DoorRight = right } }, Children = { left, right } });
    }

    /// <summary>Opens the door at a node of the grid, and closes it again.</summary>
    public void InitDoor(int nextpos)
    {
        if (nextpos is not (LeftNode or RightNode)) return;
        foreach (var wing in (nextpos == LeftNode ? DoorLeft : DoorRight).Children)
        {
            var leaf = wing.Children[0];
            leaf.ScaleTo(new Vector2(-1, 1), SwingTime).Ease(Ease.Linear);
            leaf.ScaleTo(Vector2.One, SwingTime).Ease(Ease.Linear).Delay(SwingTime + 1);
        }
    }

    protected override void Enabled() => instance = instance.Alive() ?? this;

    private static Picture Make(Vector2 place) => new("kitchen1/street-door") { Position = place, Children = { Wing(1), Wing(-1) } };

    private static Node Wing(int side) => new("Wing")
    {
        Scale = new Vector2(side, 1),
        Children = { new Picture("kitchen1/door-leaf") { Pivot = Spot.Left, Position = new Vector2(-98, -7) } },
    };
}
