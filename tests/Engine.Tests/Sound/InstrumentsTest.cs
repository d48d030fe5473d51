using Zestova.ContentPacker.Synthesis;

namespace Zestova.Engine.Tests.Sound;

public sealed class InstrumentsTest
{
    private static readonly ILookup<string, string> recorded = typeof(Instruments).Assembly.GetManifestResourceNames()
        .Where(static file => file.Contains('/')).ToLookup(static file => file.Split('/')[0], static file => file.Split('/')[1]);

    /// <summary>Names are all that tells the band what was recorded: a wrong one would be out of tune, and nobody would say so.</summary>
    [Fact]
    public void EachRecordedNoteHasThePitchThatItsNameSays()
    {
        Assert.Equal(Instruments.All.Keys.Order(), recorded.Select(static folder => folder.Key).Order());
        var notes = recorded.SelectMany(static folder => folder.Where(static note => char.IsLetter(note[0])), static (folder, note) => (folder.Key, note));
        Assert.All(notes, static at =>
        {
            var key = Notation.Key(at.note);
            var sound = Instruments.All[at.Key].Play(key, again: false);
            var hertz = Player.Hertz(key);
            var (tone, below) = (Around(sound, hertz), Around(sound, hertz / 2));
            Assert.Equal(0, 12 * Math.Log2(Pitch(tone) / hertz), 0.3);
            Assert.True(tone.Sum(static x => x * x) > below.Sum(static x => x * x), "it sounds an octave lower");
        });
    }

    private static float[] Around(float[] sound, double hertz) =>
        Blocks.Filter(Blocks.Filter([.. sound.Take(Blocks.Rate * 3 / 4)], true, _ => hertz, 0.2), true, _ => hertz, 0.2);

    private static double Pitch(float[] tone)
    {
        var waves = Enumerable.Range(2000, tone.Length - 2001).Where(i => tone[i] < 0 && tone[i + 1] >= 0).ToArray();
        // Reeds beat: where they cancel each other out, a few waves are too short.
        var lengths = waves.Skip(16).Zip(waves, static (end, start) => end - start).Order().ToArray();
        return 16.0 * Blocks.Rate / lengths[lengths.Length / 2];
    }
}
