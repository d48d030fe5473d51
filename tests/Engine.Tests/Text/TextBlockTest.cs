using SkiaSharp;

namespace Zestova.Engine.Tests.Text;

public sealed class TextBlockTest : EngineTest
{
    private const string Long = "A text that is much too long for the little box it has to live in";

    [Theory]
    [InlineData(Long)]
    [InlineData("Donaudampfschifffahrtsgesellschaftskapitän")]
    [InlineData("Шеф-повар приготовил самые вкусные пончики в городе")]
    [InlineData("one\ntwo\nthree\nfour")]
    public void NoLabelEverLeavesItsBox(string text)
    {
        var label = new Label(text, TextLook.Default with { Size = 40 }, 200, 60);
        App.Stage.Root.Children.Add(label);
        Assert.Equal(new Vector2(200, 60), label.Size);
        Assert.InRange(label.TextSize.X, 1, 201);
        Assert.InRange(label.TextSize.Y, 1, 66);
        Assert.InRange(label.Fit, 0.2f, 0.95f);
    }

    [Theory]
    [InlineData(40)]
    [InlineData(-40)]
    public void TheLettersOfACurvedLineLeanEquallyToBothSides(float curve)
    {
        var block = new TextBlock("HHHHH", TextLook.Default with { Size = 60, Outline = 0, Curve = curve });
        using var bitmap = new SKBitmap((int)block.Width, (int)block.Height + 120);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(0, 60);
        block.Draw(canvas);
        var (first, last) = (Foot(0) - Foot(1), Foot(9) - Foot(8));
        Assert.InRange(first - last, -1, 1);
        Assert.Equal(Math.Sign(curve), Math.Sign(first));

        // How low one of the ten legs reaches.
        int Foot(int leg) => Enumerable.Range(0, bitmap.Height).Last(y =>
            Enumerable.Range(leg * bitmap.Width / 10, bitmap.Width / 10).Any(x => bitmap.GetPixel(x, y).Alpha > 128));
    }

    [Fact]
    public void LinesBreakBetweenWords()
    {
        var line = new TextBlock("one", TextLook.Default).Height;
        var block = new TextBlock("one two three", TextLook.Default, new TextBlock("one two", TextLook.Default).Width + 1);
        Assert.InRange(block.Height / line, 1.9f, 2.1f);
        Assert.True(new TextBlock("one two three", TextLook.Default).Height < block.Height);
    }

    // The box holds the first half and a little of the second.
    [Theory]
    [InlineData("ไหม\u200Bไหม", 2)]
    [InlineData("กาา\u200Bาาา", 2)]
    [InlineData("ไหมไหม", 1)]
    [InlineData("ไหมไหมไหมไหมไหมไหมไหมไหมไหมไหม", 2)]
    [InlineData("กาาาาาาาาาาาาาาาาาาาาาาาาาาาาา", 2)]
    [InlineData("กกกกกกกกกกกกกกก1กกกกกกกกกกกกกก", 2)]
    [InlineData("😀😀😀😀😀😀😀😀😀😀😀😀😀😀", 2)]
    [InlineData("?!?!?!?!?!?!?!!!!!!!!!!!!!!!!!", 2)]
    [InlineData("わーーーーーーーーーーーーーーーーーーーーーーーーーーーーー", 2)]
    [InlineData("好好", 2)]
    [InlineData("好!", 1)]
    public void ScriptsWithoutSpacesBreakWhereTheyMay(string text, int lines)
    {
        var word = new TextBlock(text[..(text.Length / 2)], TextLook.Default);
        Assert.Equal(lines, MathF.Round(new TextBlock(text, TextLook.Default, word.Width * 1.2f).Height / word.Height));
    }

    [Fact]
    public void WhatHasNoEndIsBrokenAlsoWhereAWordFollows() =>
        Assert.InRange(new TextBlock($"{new string('ก', 30)} ok", TextLook.Default, 100).TextWidth, 1, 100);

    [Fact]
    public void ALineBreakAfterABrokenWordCountsOnce()
    {
        var endless = new string('ก', 30);
        var line = new TextBlock("ok", TextLook.Default).Height;
        Assert.Equal(new TextBlock(endless, TextLook.Default, 100).Height + line, new TextBlock($"{endless}\nok", TextLook.Default, 100).Height, 0.1f);
    }

    [Fact]
    public void LettersThatJoinDoSoAlsoWhereALongWordMayGoOnInTheNextLine()
    {
        var text = Markup.Parse("السلامعليكمورحمةاللهوبركاته", TextLook.Default);
        var (word, parts) = (Assert.Single(Splitter.Split(text)).Glyphs, Splitter.Split(text, anywhere: true));
        Assert.InRange(parts.Count, 20, 27);
        Assert.Equal(word.Ids, parts.AsEnumerable().Reverse().SelectMany(static part => part.Glyphs.Ids));
        Assert.Equal(word.Width, parts.Sum(static part => part.Glyphs.Width), 0.1f);
    }

    [Theory]
    [InlineData("กกกกกกกกกกกกกกก12.50กกกกกกกกกก", 15, 5)]
    [InlineData("กกกกกกกกกกกกกกกMüllerกกกกกกกกกก", 15, 6)]
    [InlineData("กกกกกกกกกกกกกกกไกกกกกกกกกกกก", 15, 2)]
    [InlineData("ab🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪", 2, 4)]
    public void NumbersNamesSyllablesAndFlagsStayWholeWhereLinesMayEndAnywhere(string text, int start, int length) =>
        Assert.Contains(Splitter.Split(Markup.Parse(text, TextLook.Default), anywhere: true), word => (word.Start, word.Glyphs.Length) == (start, length));

    // Lines that may never begin, or end, where the box would have it.
    [Theory]
    [InlineData("Plus de vie ! Demande", "Plus de vie", "Plus de")]
    [InlineData("Нажми «Играть» — и вперёд", "Нажми «Играть»", "Нажми")]
    [InlineData("Мы у плиты", "у плиты", "Мы")]
    [InlineData("а а а а а а", "а а а а", "а а а")]
    [InlineData("к приключению", "приключению", "к")]
    [InlineData("레벨 2를 탭", "레벨 2", "레벨")]
    [InlineData("Chef Hero\u00A0IV", "Chef Hero", "Chef")]
    [InlineData("In 25\u00A0minutes", "25 minutes", "In")]
    [InlineData("タップして作ろう", "タップして作", "タップして")]
    [InlineData("タップして、このステージで使おう", "タップして、このステージ", "タップして、")]
    [InlineData("このステージ", "ステージ", "この")]
    [InlineData("请稍等，饭菜马上就来", "请稍等，饭菜马", "请稍等，")]
    [InlineData("请稍等“饭菜马上就来”", "请稍等“饭菜马上", "请稍等“饭菜")]
    [InlineData("ทำ\u200Bอาหาร\u200Bแล้ว ไป\u200Bกัน", "ทำ\u200Bอาหาร\u200Bแล้ว", "ทำ\u200Bอาหาร\u200Bแล้ว")]
    [InlineData("とてもきれい「はい」", "とてもきれい「", "とてもきれい")]
    [InlineData("新しい「深呼吸」で", "新しい「深呼吸」", "新しい")]
    [InlineData("אבגד ב-252525", "אבגד ב-25", "אבגד")]
    [InlineData("این بازی\u200Cهای", "این بازی\u200C", "این")]
    public void WhatBelongsTogetherStaysOnALine(string text, string room, string first)
    {
        var box = new TextBlock(room, TextLook.Default).TextWidth + 2;
        Assert.Equal(
            new TextBlock($"{first}\n{text[first.Length..].Trim()}", TextLook.Default, box).TextWidth,
            new TextBlock(text, TextLook.Default, box).TextWidth,
            0.1f);
    }

    // The expected text lists the letters as they are seen, from left to right. The shaper turns brackets around.
    [Theory]
    [InlineData("אבג דהו", "והד גבא")]
    [InlineData("שף anna 25 דקות", "תוקד anna 25 ףש")]
    [InlineData("anna אבג דהו bob", "anna והד גבא bob")]
    [InlineData("رمز 12-34!", "!34-12 زمر")]
    [InlineData("אב (גד) xy", "xy )דג( בא")]
    [InlineData("3:45 אב\nab ג", "בא 3:45\nab ג")]
    [InlineData("אב 5$", "5$ בא")]
    [InlineData("אב 25-30", "25-30 בא")]
    [InlineData("زمر ١٢:٣٤", "١٢:٣٤ رمز")]
    [InlineData("אב xy (zw)", "xy (zw) בא")]
    [InlineData("אב (xy)", ")xy( בא")]
    [InlineData("ab אב (!)", "ab בא (!)")]
    [InlineData("only left to right 5!", "only left to right 5!")]
    public void ArabicAndHebrewAreReadFromTheRight(string text, string seen)
    {
        var levels = Bidi.Levels(text);
        var start = 0;
        var lines = text.Split('\n').Select(line =>
        {
            int[] order = [.. Enumerable.Range(start, line.Length)];
            start += line.Length + 1;
            Bidi.Order(order, i => levels[i]);
            return string.Concat(order.Select(i => text[i]));
        });
        Assert.Equal(seen, string.Join('\n', lines));
    }

    [Theory]
    [InlineData("אב (!", "!)")]
    [InlineData("אב 😀", "😀")]
    public void AmongHebrewWordsMarksAreTurnedAroundAndPicturesStayWhole(string text, string last)
    {
        Assert.Equal(Last(last), Last(text));

        static ushort[] Last(string text) => Splitter.Split(Markup.Parse(text, TextLook.Default))[^1].Glyphs.Ids;
    }

    [Fact]
    public void TheCaretGoesAsTheLettersDo()
    {
        foreach (var plain in new[] { "cook", "Привет", "Thảo", "١٢٣" }) Assert.Equal(Carets(plain).Distinct().Order(), Carets(plain));
        const string text = "אבג דהו זחט";
        Assert.Equal(Carets(text).Distinct().OrderDescending(), Carets(text));
        Assert.InRange(Carets(text)[^1], -1, 1);
        // Broken into lines, each is as wide as its letters.
        Assert.Equal(new TextBlock("אבג\nדהו\nזחט", TextLook.Default).TextWidth, new TextBlock(text, TextLook.Default, 1).TextWidth, 0.1f);

        // Where it breaks by itself, it begins as far to the right.
        var room = new TextBlock("אבג דהו ז", TextLook.Default).Width;
        Assert.Equal(Caret("אבג דהו\nזחט"), Caret(text), 0.1f);

        float Caret(string text) => new TextBlock(text, TextLook.Default, room, isEven: false).Caret(1).X;

        static List<float> Carets(string text) => [.. Enumerable.Range(1, text.Length).Select(letter => new TextBlock(text, TextLook.Default).Caret(letter).X)];
    }

    [Theory]
    [InlineData("<color=#ff0000>red</color> <size=40>large</size>", "red large")]
    [InlineData("1 < 2 <and> 3", "1 < 2 <and> 3")]
    [InlineData("one<br>two", "one\ntwo")]
    public void MarksAreNoLetters(string rich, string plain)
    {
        var look = TextLook.Default with { IsRich = true };
        Assert.Equal(plain, string.Concat(Markup.Parse(rich, look).Select(static part => part.Text)));
        Assert.Equal(plain.Length, new TextBlock(rich, look).Letters);
    }

    /// <summary>The Japanese face has 夢, but neither の nor a blank.</summary>
    [Fact]
    public void ABlankIsNarrowBehindEveryLetter()
    {
        Fonts.IsJapanese = true;
        var blanks = new[] { "の", "夢" }
            .Select(static letter =>
                new TextBlock($"{letter} I", TextLook.Default).TextWidth - new TextBlock($"{letter}I", TextLook.Default).TextWidth)
            .ToList();
        Fonts.IsJapanese = false;
        Assert.Equal(blanks[0], blanks[1], 2.0);
    }

    [Fact]
    public void ALineIsAsHighAsItsLargestWord() => Assert.Equal(
        new TextBlock("b", TextLook.Default with { Size = 60 }).Height,
        new TextBlock("a <size=60>b</size> c", TextLook.Default with { IsRich = true }).Height);

    /// <summary>Thai piles signs upon its letters. A ribbon is no higher than its line: they would touch its edge.</summary>
    [Fact]
    public void HighLettersStandLowerOnARibbon()
    {
        var look = TextLook.Default with { Curve = 10 };
        Assert.True(new TextBlock("ที่", look).Height > new TextBlock("ก", look).Height + 1);
    }

    // Each letter begins as a single sign, and a laugh has nothing else.
    [Fact]
    public void KoreanSignsHaveTheFaceOfTheLetters() => Assert.True(Fonts.IsOwn("ㅎ하한 ㅋㅋㅋ ㅠㅠ"));

    /// <summary>A face may have some smileys and lack their neighbors.</summary>
    [Theory]
    [InlineData(0x2200, 0x2C00)]
    [InlineData(0x1F300, 0x1F680)]
    public void ALetterThatAnyFaceHasIsDrawn(int first, int end)
    {
        var faces = SKFontManager.Default.FontFamilies
            .Select(static family => new SKFont(SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold)))
            .ToList();
        Assert.DoesNotContain(
            Enumerable.Range(first, end - first),
            letter => !Fonts.Covers(char.ConvertFromUtf32(letter)) && faces.Exists(face => face.ContainsGlyph(letter)));
    }

    /// <summary>Where two faces have a smiley, the one in color draws it, with or without the mark that asks for it.</summary>
    [Fact]
    public void ASmileyNeedsNoMark()
    {
        Assert.Equal(new TextBlock("😀\uFE0F", TextLook.Default).TextWidth, new TextBlock("😀", TextLook.Default).TextWidth);
        // Half of it would be an empty box.
        Assert.Equal(
            Fonts.ForPicture(0x1F600).Shape("😀", TextLook.Default.Size, isToLeft: false).Ids,
            Assert.Single(Splitter.Split(Markup.Parse("😀", TextLook.Default))).Glyphs.Ids);
    }

    /// <summary>Chinese and Japanese share the letter, not its shape.</summary>
    [Theory]
    [InlineData("直", false)]
    [InlineData("海", false)]
    [InlineData("か", true)]
    public void JapaneseIsDrawnInItsOwnWay(string letter, bool isAlike)
    {
        Assert.Equal(isAlike, Drawn(letter, false).AsSpan().SequenceEqual(Drawn(letter, true)));

        static byte[] Drawn(string letter, bool isJapanese)
        {
            Fonts.IsJapanese = isJapanese;
            using var bitmap = new SKBitmap(40, 50);
            using var canvas = new SKCanvas(bitmap);
            new TextBlock(letter, TextLook.Default).Draw(canvas);
            Fonts.IsJapanese = false;
            return bitmap.Bytes;
        }
    }
}
