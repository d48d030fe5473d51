using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Engine.Sound;

/// <summary>A sound of the content, and its samples once they are there.</summary>
internal sealed class SoundClip(string name, byte[] text, IWritten written)
{
    private volatile short[]? samples;
    private volatile bool isWanted;

    public string Name => name;

    public byte[] Text => text;

    public bool IsMusic { get; } = written is Score;

    /// <summary>Known from the text, long before the samples are.</summary>
    public float Seconds { get; } = (float)written.Seconds;

    /// <summary>When it last began as a one-shot, by <see cref="Audio.Time"/>.</summary>
    public double LastPlayed { get; set; } = -1;

    /// <summary>Whether its samples belong in memory, not only in the cache.</summary>
    public bool IsWanted { get => isWanted; set => isWanted = value; }

    /// <summary>Left, right, left, right ...; null until it is loaded.</summary>
    public short[]? Samples { get => samples; set => samples = value; }

    public short[] Render() => written.Render().Samples();
}
