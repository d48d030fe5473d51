namespace Zestova.Engine.Sound;

/// <summary>
/// What a source wants of its voices. Only the game writes it, the device's thread reads it; every field is read whole,
/// so that neither ever waits for the other.
/// </summary>
internal sealed class Channel(SoundGroup group)
{
    private volatile float volume = 1, fadeOut;
    private volatile bool isPaused, isLooping;
    private volatile int turn, round;

    /// <summary>Seconds in which stopped voices fall silent.</summary>
    public float FadeOut => fadeOut;

    public float Gain => volume * group.Gain;

    public float Volume { get => volume; set => volume = value; }

    public bool IsPaused { get => isPaused; set => isPaused = value; }

    public bool IsLooping { get => isLooping; set => isLooping = value; }

    /// <summary>Counts what was played as the source's own clip: only the last one may sound.</summary>
    public int Turn => turn;

    /// <summary>Counts the stops: what was started before the last one is over, one-shots too.</summary>
    public int Round => round;

    public void NextTurn(float fade)
    {
        fadeOut = fade;
        turn++;
    }

    public void StopAll(float fade)
    {
        NextTurn(fade);
        round++;
    }
}
