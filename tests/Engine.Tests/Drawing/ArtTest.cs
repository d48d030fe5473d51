using Zestova.ContentPacker;

namespace Zestova.Engine.Tests.Drawing;

public sealed class ArtTest
{
    private const string Man = """<g id="body" data-pivot="30 90"><circle cx="30" cy="60" r="25"/></g>""";

    /// <summary>The build says so, and the game never shows half a picture.</summary>
    [Theory]
    [InlineData("<text>Hi</text>", "{}", "can't have a <text>")]
    [InlineData(Man, """{ "idle": { "length": 1, "parts": { "bodi": { "y": [[0, 0]] } } } }""", "moves \"bodi\"")]
    [InlineData(Man, """{ "idle": { "length": 1, "parts": { "body": { "y": [[0, 0]] } } } }""", null)]
    public void WhatAPictureCantShowIsRefused(string drawing, string clips, string? fault)
    {
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        var file = Path.Combine(folder, "man.svg");
        File.WriteAllText(file, $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 100">{drawing}</svg>""");
        File.WriteAllText(Path.ChangeExtension(file, ".json"), clips);

        var error = Record.Exception(() => Art.Add([], "man", file));
        Directory.Delete(folder, recursive: true);

        if (fault is null) Assert.Null(error);
        else Assert.Contains(fault, error?.Message, StringComparison.Ordinal);
    }
}
