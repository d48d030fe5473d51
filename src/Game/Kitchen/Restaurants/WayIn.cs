namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>How guests come to the bar, as nodes of the walking grid (<see cref="Common.NodePosition"/>): first from the left, then from the right.</summary>
/// <param name="Street">Along the street to the door.</param>
/// <param name="ToBar">From the door to each of the four places.</param>
public sealed record WayIn(int[][] Street, int[][] ToBar)
{
    public static readonly WayIn FromTheStreet = new(Common.Donut_LstPositionStart, Common.Donut_LstTypeCus0TakeABar);

    /// <summary>One step before the first node.</summary>
    public (int Left, int Right) Start => (Street[0][0] - 1, Street[1][0] + 1);

    /// <summary>How small somebody on the street is.</summary>
    public float Far { get; init; } = 0.5f;

    /// <summary>Steps from the door until somebody has grown to full size.</summary>
    public int Growth { get; init; } = 3;

    /// <summary>Doors whose wings swing open.</summary>
    public bool HasDoors { get; init; }
}
