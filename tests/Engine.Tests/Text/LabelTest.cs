using SkiaSharp;
using Zestova.Engine.Tests.Drawing;

namespace Zestova.Engine.Tests.Text;

public sealed class LabelTest : DrawingTest
{
    private static readonly View view = new(640, 360);

    /// <summary>The chef's words come letter by letter, as they are read, and end where they would have stood at once.</summary>
    [Theory]
    [InlineData("Enjoy your meal, and come back soon!")]
    [InlineData("ที่นี่\u200Bอร่อย ไปกัน")]
    [InlineData("שף דקות אבגדה", true)]
    [InlineData("请稍等，饭菜马上就来")]
    public void ATextThatWritesItselfStaysInItsPlace(string text, bool isToLeft = false)
    {
        var label = new Label(text, TextLook.Default with { Size = 60 }, 600, 300) { Align = 0 };
        var whole = Draw(label);
        // Each letter fades in while three more come.
        label.LettersShown = label.Letters + 3;
        Assert.Equal(0, Differences(whole.Bytes, Draw(label).Bytes));
        label.LettersShown = 4;
        var (all, some) = (Columns(whole, 0, view.PixelHeight), Columns(Draw(label), 0, view.PixelHeight));
        Assert.Equal(isToLeft, some[0] > all[0] + 10);
        Assert.Equal(!isToLeft, some[^1] < all[^1] - 10);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    [InlineData(1)]
    public void EachLineStandsAtItsSide(float align)
    {
        var picture = Draw(new Label("One\nLonger one", null, 400) { Align = align });
        foreach (var top in (int[])[0, view.PixelHeight / 2])
        {
            var line = Columns(picture, top, view.PixelHeight / 2);
            // The box reaches from pixel 220 to 420.
            Assert.Equal(float.Lerp(220, 420, align), float.Lerp(line[0], line[^1], align), 4f);
        }
    }

    [Theory]
    [InlineData("X", 0)]
    [InlineData("X", 300)]
    [InlineData("X\nX", 300)]
    public void ATextStandsInTheMiddleOfItsBox(string text, float height)
    {
        var picture = Draw(new Label(text, TextLook.Default with { Size = 60 }, 300, height));
        var rows = Enumerable.Range(0, picture.Height).Where(y => picture.GetPixel(320, y).Red > 128).ToArray();
        Assert.InRange((rows[0] + rows[^1]) / 2, 178, 184);
    }

    [Theory]
    [InlineData("Restaurant")]
    [InlineData("きれいなところ")]
    public void AWordIsRatherALittleSmallerThanCutInTwo(string text)
    {
        var word = new Label(text);
        var label = new Label(word.Text, null, word.Width * 0.85f, 300);
        Assert.InRange(label.TextSize.Y / word.Height, 0.7f, 0.95f);
    }

    [Fact]
    public void ALabelThatHugsIsAsWideAsItsTextNeeds()
    {
        var label = new Label("Ann", null, 300);
        Assert.Equal(300, label.Width);
        label.Hugs = true;
        var width = label.Width;
        Assert.InRange(width, 20, 100);
        label.Text = "Somebody whose name is much longer than that";
        Assert.InRange(label.Width, 150, 301);
        label.Text = "Ann";
        Assert.Equal(width, label.Width);
    }

    /// <summary>What is being written fills its lines; elsewhere no word is left alone on the last one.</summary>
    [Theory]
    [InlineData(0, 0.95f, 1)]
    [InlineData(0.5f, 0.5f, 0.75f)]
    public void LinesAreEvenWhereNobodyWrites(float align, float least, float most)
    {
        var words = string.Join(' ', Enumerable.Repeat("on", 8));
        var room = new TextBlock(words, TextLook.Default).TextWidth;
        var label = new Label(words + " on", null, room + 1) { Align = align };
        Assert.InRange(label.TextSize.X / room, least, most);
    }

    [Fact]
    public void AShadowLiesBelowItsTextWhichHasItsOwnColour()
    {
        var look = TextLook.Default with { Outline = 0, Shadow = 0xFFFF0000, ShadowPlace = new Vector2(0, -60), IsRich = true };
        var picture = Draw(new Label("<color=#00ff00>X</color>", look));
        var (text, shadow) = (Rows(SKColors.Lime), Rows(SKColors.Red));
        Assert.InRange(shadow[0] - text[0], 28, 32);

        int[] Rows(SKColor color) => [.. Enumerable.Range(0, picture.Height).Where(y => picture.GetPixel(320, y) == color)];
    }

    [Theory]
    [InlineData("a<color=#ff0000>b<size=40>c</size></color>d", "a 28 FFFFFFFF, b 28 FFFF0000, c 40 FFFF0000, d 28 FFFFFFFF")]
    [InlineData("<color=00FF00><color=#0000ff80>a</color>b</color></color>c", "a 28 800000FF, b 28 FF00FF00, c 28 FFFFFFFF")]
    [InlineData("<b>a</b><SIZE = 12.5>b</size>", "a 28 FFFFFFFF, b 12.5 FFFFFFFF")]
    public void MarksColourAndSizeWhatStandsBetweenThem(string text, string expected)
    {
        var parts = Markup.Parse(text, TextLook.Default with { IsRich = true });
        Assert.Equal(expected, string.Join(", ", parts.Select(static part => FormattableString.Invariant($"{part.Text} {part.Size} {part.Color:X8}"))));
    }

    private static SKBitmap Draw(Label label)
    {
        if (label.Parent is null) Root.Children.Add([new Block(0xFF000000, 1280, 720), label]);
        App.Step(1);
        using var paper = new Paper(view);
        paper.Draw();
        return paper.Pixels.Copy();
    }

    // Those in which a part of the text is seen.
    private static int[] Columns(SKBitmap picture, int top, int height) =>
        [.. Enumerable.Range(0, picture.Width).Where(x => Enumerable.Range(top, height).Any(y => picture.GetPixel(x, y).Red > 128))];
}
