using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

/// <summary>When a sprite keeps its pixels, stretches them, orders others or makes them at once.</summary>
public sealed class SpritePixelsTest
{
    private static readonly (string Case, SpritePixels Known, PixelStep Next)[] cases =
    [
        ("rests", Picture(100, 100), PixelStep.Keep),
        ("drifts", Picture(100, 100) with { IsScaled = true }, PixelStep.Keep),
        ("light that grows", Picture(100, 300) with { IsSoft = true }, PixelStep.Keep),
        ("light that shrinks", Picture(300, 200) with { IsSoft = true }, PixelStep.Order),

        ("new", Picture(0, 300), PixelStep.Make),
        ("new, and grows", Picture(0, 300, before: 250), PixelStep.Stretch),
        ("new, and grows to a size that is there", Picture(0, 300, before: 250) with { AreThere = true }, PixelStep.Make),

        ("grows", Picture(200, 300, before: 250) with { IsScaled = true }, PixelStep.Stretch),
        ("has grown", Picture(200, 300), PixelStep.Order),
        ("has grown, and others did before", Picture(200, 300) with { AreThere = true }, PixelStep.Make),
        ("small one has grown", Picture(50, 90), PixelStep.Make),
        ("breathes", Picture(200, 203, before: 201) with { IsScaled = true }, PixelStep.Order),
        ("large one breathes", Picture(400, 403, before: 401) with { IsScaled = true }, PixelStep.Stretch),
        ("dips to nearly nothing", Picture(200, 20) with { IsScaled = true, AreThere = true }, PixelStep.Stretch),
        ("stays next to nothing", Picture(200, 20), PixelStep.Make),

        ("new text", Text(0, 300), PixelStep.Make),
        ("text breathes", Text(200, 203, before: 201) with { IsScaled = true }, PixelStep.Stretch),
        ("text has just grown", Text(200, 300) with { IsGrowing = true }, PixelStep.Stretch),
        ("text rests", Text(200, 300), PixelStep.Make),
    ];

    public static TheoryData<string> Cases => [.. cases.Select(static one => one.Case)];

    [Theory]
    [MemberData(nameof(Cases))]
    public void WhatBecomesOfThePixels(string name)
    {
        var (_, known, next) = Array.Find(cases, one => one.Case == name);
        Assert.Equal(next, known.Next);
    }

    // Squares, which were as large when they were last looked at where nothing else is said.
    private static SpritePixels Text(int now, int wanted, int? before = null) =>
        new(new SKSizeI(now, now), new SKSizeI(wanted, wanted)) { Before = new SKSizeI(before ?? wanted, before ?? wanted) };

    private static SpritePixels Picture(int now, int wanted, int? before = null) =>
        Text(now, wanted, before) with { IsShared = true };
}
