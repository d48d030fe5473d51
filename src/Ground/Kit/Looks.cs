namespace Zestova.Game.Kit;

/// <summary>The texts of all screens: dark brown on paper, white with a rim on everything coloured.</summary>
public static class Looks
{
    public const uint Brown = 0xFF7A451D;
    public const uint PaleBrown = 0xFFA5713F;

    /// <summary>A light edge that lifts brown words off the paper.</summary>
    private const uint Paper = 0xFFFFF3D6;

    public static readonly TextLook Title = new() { Size = 50, Drop = 3 };
    public static readonly TextLook Button = new() { Size = 28, Drop = 3 };
    public static readonly TextLook Number = new() { Size = 28 };
    public static readonly TextLook Counter = new() { Size = 23, Drop = 1 };
    public static readonly TextLook Badge = new() { Size = 20, Drop = 1 };
    public static readonly TextLook Body = new() { Size = 24, Color = Brown, Outline = Paper, Rim = 0.07f, Drop = 1 };
    public static readonly TextLook Small = new() { Size = 18, Color = PaleBrown, Outline = 0 };
    public static readonly TextLook Plate = new() { Size = 17, Color = Brown, Outline = 0xFFFFF8E6, Drop = 0 };

    /// <summary>A title that bends with its ribbon.</summary>
    /// <param name="width">That of its label.</param>
    /// <param name="radius">Of the circle that the ribbon is a part of; less than 0 where it hangs.</param>
    public static TextLook OnRibbon(float width, float radius = 1300) => Title with { Curve = width / radius * 180 / MathF.PI };
}
