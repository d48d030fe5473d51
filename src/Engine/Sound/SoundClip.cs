using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Engine.Sound;

/// <summary>A sound of the content, and its samples once they are there.</summary>
internal sealed class SoundClip(string name, byte[] text, IWritten written)
{
    private volatile short[]? samples;
    private volatile bool isWanted;
    private volatile int length;

    public string Name => name;

    public byte[] Text => text;

    /// <summary>A newer pack says it otherwise than the game's own.</summary>
    public bool IsNewer { get; init; }

    public bool IsMusic { get; } = written is Score;

    /// <summary>Known from the text, long before the samples are.</summary>
    public float Seconds { get; } = (float)written.Seconds;

    /// <summary>Semitones by which it may be higher or lower each time it is played once.</summary>
    public double Vary { get; } = written is Effect effect ? effect.Vary : 0;

    /// <summary>When it last began as a one-shot, by <see cref="Audio.Time"/>.</summary>
    public double LastPlayed { get; set; } = -1;

    /// <summary>Whether it must be ready to play: every effect, and the last few pieces of music.</summary>
    public bool IsWanted { get => isWanted; set => isWanted = value; }

    /// <summary>Left, right, left, right ...; null until it is loaded, and always for music that is read from the cache.</summary>
    public short[]? Samples
    {
        get => samples;
        set
        {
            samples = value;
            length = value?.Length ?? 0;
        }
    }

    /// <summary>How many samples there are, in memory or in the cache; 0 until it can play.</summary>
    public int Length { get => length; set => length = value; }

    public Recording Render() => written.Render();
}
