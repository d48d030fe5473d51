using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Game.Tests;

public sealed class SoundTextsTest
{
    public static TheoryData<string> Names => [.. Written.Names(isMusic: false), .. Written.Names(isMusic: true)];

    /// <summary>Stations wait for their sounds, so every text must say how long it lasts; a bar of the wrong length throws.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void EverySoundCanBeReadAndHasALength(string name)
    {
        var written = Written.Parse(Written.Read(name)!);
        Assert.True(written.Seconds > 0);
        if (written is Score score) Assert.NotEmpty(Notation.Notes(score));
    }
}
