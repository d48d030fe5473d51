namespace Zestova.Engine.Sound;

/// <summary>
/// Music stays in the cache and is read while it plays: one second is heard while the next is fetched.
/// The device's thread never waits; where the next second isn't there yet, it gets nothing.
/// </summary>
internal sealed class Tape(SoundClip clip) : IThreadPoolWorkItem
{
    private readonly short[][] parts = [new short[2 * Mixer.Rate], new short[2 * Mixer.Rate]];
    private readonly int[] lengths = new int[2];
    private volatile int heard, fetched, isFetching;
    private int place, from;

    /// <summary>What comes next, up to the end of the part; after the end of the music its beginning.</summary>
    public ReadOnlySpan<short> Next()
    {
        if (fetched - heard < 2 && Interlocked.Exchange(ref isFetching, 1) == 0) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        return fetched == heard ? [] : parts[heard & 1].AsSpan(place, lengths[heard & 1] - place);
    }

    public void Pass(int samples)
    {
        place += samples;
        if (place < lengths[heard & 1]) return;
        place = 0;
        heard++;
    }

    void IThreadPoolWorkItem.Execute()
    {
        while (fetched - heard < 2)
        {
            var count = SoundCache.Read(clip, from, parts[fetched & 1]);
            if (count == 0)
            {
                SoundLibrary.Load(clip);
                break;
            }
            lengths[fetched & 1] = count;
            from = from + count < clip.Length ? from + count : 0;
            fetched++;
        }
        isFetching = 0;
    }
}
