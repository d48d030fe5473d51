namespace Zestova.Engine.Sound;

/// <summary>
/// Music is decoded while it plays: one second is heard while the next is made.
/// The device's thread never waits; where the next second isn't there yet, it gets nothing.
/// </summary>
internal sealed class Tape(SoundClip clip)
{
    private readonly short[][] parts = [new short[2 * Mixer.Rate], new short[2 * Mixer.Rate]];
    private SoundReader? reader;
    private volatile int heard, made, isWorking;
    private int place;

    /// <summary>What comes next, up to the end of the part; after the end of the music its beginning.</summary>
    public ReadOnlySpan<short> Next()
    {
        if (made - heard < 2 && Interlocked.Exchange(ref isWorking, 1) == 0) SoundThread.Do(Work);
        return made == heard ? [] : parts[heard & 1].AsSpan(place);
    }

    public void Pass(int samples)
    {
        place += samples;
        if (place < parts[0].Length) return;
        place = 0;
        heard++;
    }

    private void Work()
    {
        reader ??= new SoundReader(clip);
        for (; made - heard < 2; made++) reader.Read(parts[made & 1]);
        isWorking = 0;
    }
}
