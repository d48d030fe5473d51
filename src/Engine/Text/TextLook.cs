namespace Zestova.Engine.Text;

/// <summary>How a text looks. Change one with <c>look with { Size = 40 }</c>. Colours are 0xAARRGGBB.</summary>
public sealed record TextLook
{
    /// <summary>The usual white with a dark rim, readable on everything.</summary>
    public static readonly TextLook Default = new();

    /// <summary>The letters' size in canvas units; a label with a box makes it smaller where the text needs it.</summary>
    public float Size { get; init; } = 28;

    public uint Color { get; init; } = 0xFFFFFFFF;

    /// <summary>The colour of the rim around the letters; 0 for none.</summary>
    public uint Outline { get; init; } = 0xFF4A2511;

    /// <summary>How thick the rim is, as a part of the size.</summary>
    public float Rim { get; init; } = 0.11f;

    /// <summary>How far the rim is drawn out downwards, so that the letters seem to stand up.</summary>
    public float Drop { get; init; } = 2;

    /// <summary>The colour of a second copy behind the text; 0 for none.</summary>
    public uint Shadow { get; init; }

    /// <summary>Where the shadow lies, y up.</summary>
    public Vector2 ShadowPlace { get; init; } = new(0, -3);

    /// <summary>From one line to the next, as a part of the size.</summary>
    public float LineHeight { get; init; } = 1.2f;

    /// <summary>Bends the line upwards in the middle (degrees from one end of its box, or of its text, to the other); 0 is straight.</summary>
    public float Curve { get; init; }

    /// <summary>Understands marks in the text: &lt;color=#ff8800&gt; &lt;size=40&gt; and their ends.</summary>
    public bool IsRich { get; init; }

    internal float Reach => (Outline == 0 ? 0 : (Rim * Size) + Drop) + (Shadow == 0 ? 0 : ShadowPlace.Length()) + 2 + (Curve == 0 ? 0 : Size);
}
