using SkiaSharp;

namespace Zestova.Engine.Text;

/// <summary>
/// A text on the screen. Without a box it is as large as its text. With one it breaks its lines to fit the width,
/// and a text that is still too large is made smaller, down to a size of 8.
/// </summary>
public sealed class Label : Sprite
{
    private const float LeastWhole = 0.75f;

    private readonly bool hasWidth;
    private readonly bool hasHeight;
    private readonly float mostWidth;
    private bool hugs;
    private string text;
    private TextLook look;
    private float align = 0.5f;
    private float? shown;
    private TextBlock? block;

    public Label(string text, TextLook? look = null, float width = 0, float height = 0) : base("Label")
    {
        this.text = text;
        this.look = look ?? TextLook.Default;
        hasWidth = width > 0;
        mostWidth = width;
        hasHeight = height > 0;
        Size = new Vector2(width, height);
        Changed();
    }

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            Changed();
        }
    }

    public TextLook Look
    {
        get => look;
        set
        {
            if (look == value) return;
            look = value;
            Changed();
        }
    }

    /// <summary>0 left, 0.5 middle, 1 right.</summary>
    public float Align
    {
        get => align;
        set
        {
            align = value;
            Changed();
        }
    }

    /// <summary>With a box: no wider than its text needs, so that a row can put it close to its neighbours.</summary>
    public bool Hugs
    {
        get => hugs;
        set
        {
            hugs = value;
            Changed();
        }
    }

    /// <summary>How many letters are shown, for a text that writes itself; all where it is null.</summary>
    public float? LettersShown
    {
        get => shown;
        set
        {
            if (shown == value) return;
            shown = value;
            Renew();
        }
    }

    /// <summary>How many letters the text has, without marks.</summary>
    public int Letters => Block.Letters;

    /// <summary>What is left of the look's size, so that the text fits into its box: 1 is all.</summary>
    public float Fit => Block.Size / look.Size;

    /// <summary>How large the text is inside its box.</summary>
    public Vector2 TextSize => new(Block.TextWidth, Block.Height);

    protected internal override bool HasLook => base.HasLook && text.Length > 0;

    protected internal override float Bleed => look.Reach;

    private TextBlock Block => block ??= Make();

    protected override SKImage Render(SKSizeI pixels, float scale, bool isGrey) => Raster.Draw(
        pixels.Width, pixels.Height, (this, scale, isGrey), static (canvas, what) =>
        {
            var (label, scale, isGrey) = what;
            using var grey = isGrey ? new SKPaint { ColorFilter = Pictures.Filter(isGrey) } : null;
            if (grey is not null) canvas.SaveLayer(grey);
            canvas.Scale(scale);
            canvas.Translate(label.Bleed, label.Bleed + ((label.Height - label.Block.Height) / 2));
            label.Block.Draw(canvas, label.shown);
        });

    private void Changed()
    {
        block = null;
        Renew();
        if (!hasWidth || !hasHeight || hugs) Size = new Vector2(hasWidth && !hugs ? Width : Block.Width, hasHeight ? Height : Block.Height);
    }

    private TextBlock Make()
    {
        var room = !hasWidth ? 0 : hugs ? mostWidth : Width;
        var size = look.Size;
        // A field's text grows downwards, letter by letter.
        var isEven = align == 0.5f || hasHeight;
        var made = new TextBlock(text, look, room, align, isEven);
        // Rather a little smaller than a word cut in two, but not while somebody writes.
        if (isEven && made.CutsWords && room > made.LongestWord * LeastWhole)
        {
            size *= 0.99f * room / made.LongestWord;
            made = new TextBlock(text, look with { Size = size }, room, align, isEven);
        }
        while (room > 0 && size > 8 && (made.TextWidth > room + 1 || (hasHeight && made.Height > Height + (size * 0.15f))))
        {
            size = MathF.Max(8, MathF.Min(size * 0.94f, made.TextWidth > room ? size * room / made.TextWidth : size));
            made = new TextBlock(text, look with { Size = size }, room, align, isEven);
        }
        return hugs && made.TextWidth < room ? new TextBlock(text, look with { Size = size }, made.TextWidth + 0.5f, align, isEven) : made;
    }
}
