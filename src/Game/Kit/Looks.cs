namespace Zestova.Game.Kit;

/// <summary>The texts of all screens: dark brown on paper, white with a rim on everything coloured.</summary>
public static class Looks
{
    public const uint Brown = 0xFF7A3B12;
    public const uint PaleBrown = 0xFFA56A35;

    public static readonly TextLook Title = new() { Size = 50, Drop = 3 };
    public static readonly TextLook Button = new() { Size = 28, Drop = 3 };
    public static readonly TextLook Number = new() { Size = 28 };
    public static readonly TextLook Badge = new() { Size = 20, Drop = 1 };
    public static readonly TextLook Body = new() { Size = 25, Color = Brown, Outline = 0 };
    public static readonly TextLook Small = new() { Size = 19, Color = PaleBrown, Outline = 0 };
}
