namespace Zestova.Game.Kitchen;

/// <summary>Where customers walk, on a grid of nodes that are counted from the lower left, row by row.</summary>
public static partial class Common
{
    public const int sizeMapX = 28;
    public const float posX = -1036.8f, posY = -396, sizeWidth = 76.8f, sizeHeight = 72;

    /// <summary>Customers at the two left seats leave here, the others on the right. Whoever doesn't come over the grid comes from there, too.</summary>
    public static Vector2 posEndLeft => new(-880, -130);

    public static Vector2 posEndRight => posEndLeft * new Vector2(-1, 1);

    // From the door to each of the four seats, and from the street to the door; two restaurants have doors of their own.
    public static readonly int[][] Donut_LstTypeCus0TakeABar =
        [[176, 148, 120, 119, 118], [176, 148, 120, 121, 122], [187, 159, 131, 130, 129, 128, 127, 126], [187, 159, 131, 130]];

    public static readonly int[][] Donut_LstPositionStart = [[200, 201, 202, 203, 204], [219, 218, 217, 216, 215]];

    public static readonly int[][] Donut_LstTypeCus0TakeABar_Res6 =
        [[177, 149, 121, 120, 119, 118], [177, 149, 121, 122], [186, 158, 130, 129, 128, 127, 126], [186, 158, 130]];

    public static readonly int[][] Donut_LstPositionStart_Res6 = [[200, 201, 202, 203, 204, 205], [219, 218, 217, 216, 215, 214]];

    public static readonly int[][] Donut_LstTypeCus0TakeABar_Res1 =
        [[205, 177, 149, 121, 120, 119, 118], [205, 177, 149, 121, 122], [214, 186, 158, 130, 129, 128, 127, 126], [214, 186, 158, 130]];

    public static readonly int[][] Donut_LstPositionStart_Res1 = [[228, 229, 230, 231, 232, 233], [247, 246, 245, 244, 243, 242]];

    /// <summary>Seconds for each step of <see cref="WayIn.Growth"/>, while somebody who comes in grows to full size.</summary>
    public static float TimeWalkCus { get => DataUtils.GetFloat(nameof(TimeWalkCus), 0.25f); set => DataUtils.SetFloat(nameof(TimeWalkCus), value); }

    /// <summary>Canvas units a second on a straight way, in or out.</summary>
    public static float SpeedCusOut { get => DataUtils.GetFloat(nameof(SpeedCusOut), 300); set => DataUtils.SetFloat(nameof(SpeedCusOut), value); }

    /// <summary>Where a node of the grid lies on the canvas.</summary>
    public static Vector2 NodePosition(int node) => new(posX + (node % sizeMapX * sizeWidth), posY + (node / sizeMapX * sizeHeight));
}
