using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Zestova.Engine.Text;

/// <summary>The game's own faces, one for each script, and the system's for letters that they lack.</summary>
public static class Fonts
{
    private static readonly Lazy<Face> main = Own("OpenSans-ExtraBold.ttf"), thai = Own("NotoSansThai-Bold.ttf"),
        eastAsian = Own("NotoSansCJK-Bold.otf"), japanese = Own("NotoSansCJKjp-Bold.otf");

    // Whole scripts come from one face: looked for once for each block of 128 letters, and for each letter that it lacks.
    private static readonly ConcurrentDictionary<int, Face> others = new();
    private static readonly string[] preferred = ["Noto Sans CJK SC", "Noto Sans CJK JP", "Noto Sans Thai", "Noto Sans"];

    private static readonly Lazy<List<SKFont>> installed = new(static () =>
    [
        .. preferred.Concat(SKFontManager.Default.FontFamilies)
            .Select(static family => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold))
            .OfType<SKTypeface>()
            .Select(static face => new SKFont(face)),
    ]);

    /// <summary>Without the system's faces all looks the same on every computer, with boxes for the letters that the game lacks.</summary>
    public static bool IsWithoutSystem
    {
        get;
        set
        {
            field = value;
            others.Clear();
        }
    }

    /// <summary>Japanese writes many of the letters that it shares with Chinese in a way of its own.</summary>
    public static bool IsJapanese { get; set; }

    /// <summary>Whether the game's own faces have all letters of a text, whatever the system has.</summary>
    public static bool IsOwn(string text) => text.EnumerateRunes().All(static rune => char.IsControl((char)rune.Value) || OwnFor(rune.Value) is not null);

    public static bool Covers(string text) => text.EnumerateRunes().All(rune => char.IsControl((char)rune.Value) || For(rune.Value).Has(rune.Value));

    internal static Face For(int letter)
    {
        if (letter < 0x250 || char.IsWhiteSpace((char)letter)) return main.Value;
        if (OwnFor(letter) is { } own) return own;
        var face = others.GetOrAdd(letter >> 7, static (_, letter) => Search(letter), letter);
        return face.Has(letter) ? face : others.GetOrAdd(~letter, static (_, letter) => Search(letter), letter);
    }

    /// <summary>For a letter that is meant as an emoji: the face that has the woman. Others have smileys, too, in one color.</summary>
    internal static Face ForPicture(int letter) => For(0x1F469) is var pictures && pictures.Has(letter) ? pictures : For(letter);

    private static Face? OwnFor(int letter)
    {
        if (main.Value.Has(letter)) return main.Value;
        if (letter < 0xE80) return thai.Value.Has(letter) ? thai.Value : null;
        if (IsJapanese && japanese.Value.Has(letter)) return japanese.Value;
        if (eastAsian.Value.Has(letter)) return eastAsian.Value;
        return japanese.Value.Has(letter) ? japanese.Value : null;
    }

    private static Lazy<Face> Own(string file) => new(() =>
    {
        using var stream = typeof(Fonts).Assembly.GetManifestResourceStream(file)!;
        return new Face(SKTypeface.FromStream(stream));
    });

    private static Face Search(int letter)
    {
        if (IsWithoutSystem) return main.Value;
        if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, letter) is { } match) return Known(match, letter);
        if (installed.Value.Find(font => font.ContainsGlyph(letter)) is { } font) return Known(font.Typeface, letter);
        Log.Once($"no face on this system has the letter U+{letter:X4}");
        return main.Value;
    }

    // Emoji of several parts come from several blocks: only in the same face they become one picture.
    private static Face Known(SKTypeface typeface, int letter) =>
        others.Values.FirstOrDefault(face => face.Family == typeface.FamilyName && face.Has(letter)) ?? new Face(typeface);
}

/// <summary>A typeface, what it covers and what shapes its text.</summary>
internal sealed class Face(SKTypeface typeface)
{
    private const int MostKnown = 2000;
    private readonly SKFont probe = new(typeface);
    private readonly ConcurrentDictionary<float, SKFont> fonts = new();
    private readonly SKShaper shaper = new(typeface);
    private readonly Dictionary<(float Size, bool IsToLeft), Dictionary<string, Glyphs>> known = [];

    public string Family { get; } = typeface.FamilyName;

    /// <summary>A face for letters that others lack may have no blank, or one as wide as its pictures.</summary>
    public bool HasBlank { get; } = MeasureBlank(typeface) is > 0 and < 60;

    public bool Has(int letter)
    {
        lock (probe) return probe.GetGlyph(letter) != 0;
    }

    public SKFont At(float size) => fonts.GetOrAdd(size, static (size, typeface) =>
        new SKFont(typeface, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None }, typeface);

    // In hundredths of the letters' size.
    private static float MeasureBlank(SKTypeface typeface)
    {
        using var font = new SKFont(typeface, 100);
        return font.ContainsGlyph(' ') ? font.MeasureText(" ") : 0;
    }

    /// <summary>The shapes of a piece of text; up to 2000 of each size are remembered, so that a counter costs next to nothing.</summary>
    /// <param name="isToLeft">See <see cref="Bidi"/>: marks and pictures have no direction of their own.</param>
    public Glyphs Shape(ReadOnlySpan<char> text, float size, bool isToLeft)
    {
        lock (known)
        {
            if (!known.TryGetValue((size, isToLeft), out var pieces)) known[(size, isToLeft)] = pieces = [];
            var lookup = pieces.GetAlternateLookup<ReadOnlySpan<char>>();
            if (lookup.TryGetValue(text, out var glyphs)) return glyphs;
            if (pieces.Count >= MostKnown) pieces.Clear();
            var copy = text.ToString();
            using var letters = new Buffer { Direction = isToLeft ? Direction.RightToLeft : Direction.LeftToRight };
            letters.AddUtf8(copy);
            letters.GuessSegmentProperties();
            return pieces[copy] = new Glyphs(copy, At(size), shaper.Shape(letters, At(size)));
        }
    }
}
