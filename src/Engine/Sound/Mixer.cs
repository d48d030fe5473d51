namespace Zestova.Engine.Sound;

/// <summary>Adds up all voices. The game's thread starts them, the device's thread mixes them; neither waits for the other.</summary>
internal sealed class Mixer
{
    /// <summary>Frames (left and right) a second, and the most that are mixed at once.</summary>
    public const int Rate = 48000, Block = 512;

    private readonly Voice[] voices = [.. Enumerable.Range(0, 48).Select(_ => new Voice())];
    private readonly Limiter limiter = new();
    private volatile bool isPaused;

    public bool IsPaused { get => isPaused; set => isPaused = value; }

    /// <summary>Starts a voice. When all of them are busy nobody would hear one more.</summary>
    public void Play(SoundClip clip, Channel channel, bool isOnce, float fadeIn = 0)
    {
        if (clip.Samples is null && !clip.IsMusic) SoundThread.Do(clip.Load);
        Array.Find(voices, static v => !v.IsBusy)?.Start(clip, channel, isOnce, fadeIn);
    }

    /// <summary>Fills a buffer (left, right, left, right ...) with what is heard next.</summary>
    public void Mix(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            var block = stereo[..Math.Min(stereo.Length, Block * 2)];
            block.Clear();
            foreach (var voice in voices)
            {
                if (voice.IsBusy) voice.Mix(block, isPaused);
            }
            limiter.Apply(block);
            stereo = stereo[block.Length..];
        }
    }
}
